namespace Velmarin.Game.SlotEngine;

/// <summary>Which plug-in has marked a symbol: its cell then looks and moves as that plug-in wants.</summary>
public enum ModuleType
{
    Non = 0,
    Collecting = 1,
    FeatureGame = 2,
}

/// <summary>What one reel shows in one spin.</summary>
public sealed class CylinderSetup
{
    /// <summary>0 is the leftmost reel.</summary>
    public int Index;

    /// <summary>The reel's part of the outcome, the bottom row first.</summary>
    public List<DefaultCylinder.CylinderItemSetting> FinalItems = [];

    /// <summary>What passes by before.</summary>
    public List<DefaultCylinder.CylinderItemSetting> RotateItems = [];

    /// <summary>Comes to rest hidden above the top row.</summary>
    public DefaultCylinder.CylinderItemSetting LastItem = new();
}
