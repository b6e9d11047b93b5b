namespace Velmarin.Game.UiToolkit;

/// <summary>The material that all pictures behind popups and windows share.</summary>
public sealed class SharedMSTOld
{
    /// <summary>One a run.</summary>
    public static SharedMSTOld Instance => World.Current.Get<SharedMSTOld>();

    public Material MATERIAL_BASIC_TINT => field ??= new("vq/fast/Tint");
}
