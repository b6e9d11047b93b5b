/*
 * Lends the Graphic on its object a material of the subclass's shader while enabled, and gives the
 * earlier one back on disabling. Subclasses write their values into that material in Refresh,
 * which runs at each enabling, and through the Set helpers.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Game.UiToolkit;

/// <summary>Draws the picture on its object by a shader of its own while it is enabled.</summary>
public abstract class PictureEffect(string shader) : UpdateInEditor
{
    private static readonly ShaderValue MaskTexture = "_MainTex2";
    private static readonly ShaderValue MaskPart = "_MaskPart";

    private Graphic? picture;
    private Material? usual;
    private Material? own;

    /// <summary>
    /// Made at first use, then kept through disabling until destruction.
    /// </summary>
    protected Material Material => own ??= new Material(shader);

    /// <summary>Hands all settings to the shader.</summary>
    public abstract void Refresh();

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        // Before the swap, so the material has its settings when the picture gets it.
        Refresh();
        picture = Object.Get<Graphic>();
        if (picture is null)
            return;
        usual = picture.Material;
        picture.Material = Material;
    }

    protected override void HandleDisabled()
    {
        // Takes back only its own: a material set by someone else meanwhile stays.
        if (picture is not null && picture.Material == own)
            picture.Material = usual;
        base.HandleDisabled();
    }

    protected override void HandleDestroyed()
    {
        own?.Dispose();
        base.HandleDestroyed();
    }

    protected void SetBlend(bool add)
    {
        Material.Set(BlendModeFast.MySrcMode, 5);
        Material.Set(BlendModeFast.MyDstMode, add ? 1 : 10);
    }

    /// <summary>The picture whose alpha cuts this one.</summary>
    protected void SetMask(Sprite mask)
    {
        var part = mask.Uv;
        Material.Set(MaskTexture, mask.Texture);
        Material.Set(MaskPart, new Vector4(part.X, part.Y, part.Width, part.Height));
    }

    protected void Set(ShaderValue name, Vector2 value) => Material.Set(name, new Vector4(value, 0, 0));
}
