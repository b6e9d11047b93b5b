using Velmarin.Rules.Balance;

namespace Velmarin.Game.Lobby;

/// <summary>A value of the table of tiers; on gold in the column of the player's tier.</summary>
public sealed class VipModuleTableUI : Component
{
    public required Label ValueText { get; init; }

    /// <summary>Gold, over the plain ground.</summary>
    public required SceneObject SelectedImage { get; init; }
    public required TextStyle Style { get; init; }
    public required TextStyle SelectedStyle { get; init; }

    public bool IsSelected { get; private set; }

    public void Init(string text, bool selected)
    {
        IsSelected = selected;
        ValueText.Text = text;
        ValueText.Style = selected ? SelectedStyle : Style;
        SelectedImage.Active = selected;
    }
}

/// <summary>The head of a tier's column: badge and name.</summary>
public sealed class VipTierTableUI : Component
{
    public required VipModuleTableUI Name { get; init; }
    public required ImageGraphic TierImage { get; init; }

    public void Init(VipTier tier, bool selected)
    {
        TierImage.Sprite = World.Current.Resources.Sprite(tier.Icon);
        Name.Init(tier.Name.ToUpperInvariant(), selected);
    }
}
