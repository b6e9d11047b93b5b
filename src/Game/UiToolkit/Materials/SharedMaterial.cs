namespace Velmarin.Game.UiToolkit;

/// <summary>
/// One material for each blend mode, shared by all pictures without effects of their own, so that they are drawn
/// together. Tints lie in the pictures' own colours, and clips are cut by the scene layer: the same material serves
/// plain, tinted and masked pictures.
/// </summary>
public sealed class SharedMaterial
{
    public static SharedMaterial Instance => World.Current.Get<SharedMaterial>();

    public Material NO_ALPHA => field ??= Load("NoAlpha");
    public Material ALPHA => field ??= Load("Alpha");
    public Material ADDITIVE => field ??= Load("Additive");
    public Material MULTIPLY => field ??= Load("Multiply");
    public Material OVERLAY => field ??= Load("Overlay");

    public Material GetFast(BlendModeFast.BlendMode mode) => mode switch
    {
        BlendModeFast.BlendMode.NoAlpha => NO_ALPHA,
        BlendModeFast.BlendMode.Additive => ADDITIVE,
        BlendModeFast.BlendMode.Multiply => MULTIPLY,
        BlendModeFast.BlendMode.Overlay => OVERLAY,
        _ => ALPHA,
    };

    private static Material Load(string name) => World.Current.Resources.Load<Material>("Materials/Default/" + name)!;
}
