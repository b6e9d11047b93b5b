using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotEngine;

public interface ISwitchable
{
    void Enable(bool on);
}

/// <summary>An effect on a symbol cell, set up and switched by the cell's animation settings.</summary>
public interface IAnimToolCylinder : IConfigurable, ISwitchable;
