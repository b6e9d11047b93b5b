namespace Velmarin.Game.Store;

/// <summary>Shows what is bought. Heads of offers stand in a gold frame, all else stands free.</summary>
public sealed class GoodsView : Component
{
    public required ImageGraphic Picture { get; init; }

    /// <summary>Behind and around the head of an offer.</summary>
    public required SceneObject[] Framing { get; init; }

    /// <summary>Of a picture that stands free.</summary>
    public required float Height { get; init; }
    public required Vector2 HeadSize { get; init; }

    /// <summary>One for each kind, each on a parent that is shown with it; none where the window tells the amount itself.</summary>
    public IReadOnlyDictionary<GoodsKind, Label> Texts { get; init; } = new Dictionary<GoodsKind, Label>();

    public void Show(Goods goods)
    {
        ShowPicture(goods.Picture);
        foreach (var (kind, text) in Texts)
            (text.Text, text.Object.Parent!.Active) = (goods.Text, kind == goods.Kind);
    }

    public void ShowPicture(string picture)
    {
        var isHead = picture.StartsWith("offers/", StringComparison.Ordinal);
        var size = isHead ? HeadSize : new(Height);
        Picture.Sprite = World.Current.Resources.Sprite(picture);
        Picture.KeepAspect = true;
        Picture.Object.Rect!.SetSize(size.X, size.Y);
        foreach (var part in Framing)
            part.Active = isHead;
    }
}
