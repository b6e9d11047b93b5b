namespace Velmarin.Game.SlotEngine;

/// <summary>Takes a settings record when it is of its own kind.</summary>
public interface IConfigurable
{
    bool SetConfig(object asset);
}

public interface ISwitchable
{
    void Enable(bool on);
}

/// <summary>An effect on a symbol cell, set up and switched by the cell's animation settings.</summary>
public interface IAnimToolCylinder : IConfigurable, ISwitchable;
