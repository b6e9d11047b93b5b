using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>What the shop offers: a building with its income and price, or the level that opens it.</summary>
public sealed class CityShopItem : Component
{
    public required BuildingDefinition m_Definition { get; init; }
    public required Button _BuyButton { get; init; }
    public required Button _NeedLevelButton { get; init; }
    public required Label _TotalText { get; init; }
    public required Label _NeedLevelText { get; init; }

    /// <summary>Shown below the level that opens it; not for decorations, whose card has the level in its place.</summary>
    public required SceneObject _Locked { get; init; }

    public required SceneObject Level { get; init; }

    /// <summary>What it pays; not for decorations.</summary>
    public required InComeScript _InComeScript { get; init; }
    public required Label _CurrencyText { get; init; }
    public required SceneObject _CurrencyBarSale { get; init; }
    public required Label _CurrencyOldPriceText { get; init; }

    /// <summary>In place of the price when the city has all it may hold.</summary>
    public required SceneObject Owned { get; init; }

    /// <summary>While the building is a ruin: in place of buying it.</summary>
    public required Button RepairButton { get; init; }
    public required Label RepairPrice { get; init; }
    public required SceneObject[] ShownAsRuin { get; init; }
    public required SceneObject[] ShownIntact { get; init; }

    public string _BuildingDefinitionId => m_Definition._BuildingDefinitionId;

    public void Redraw()
    {
        var count = CityHelper.GetCount(_BuildingDefinitionId);
        var isRuin = CityHelper.GetRuin(_BuildingDefinitionId) is not null;
        var isOpen = ProfileHelper.GetPlayerLevel() >= m_Definition._UnlockOnPlayerLevel;
        var isLeft = count < m_Definition._TimesBuy;
        _TotalText.Text = $"{count}/{m_Definition._TimesBuy}";
        _BuyButton.Object.Active = isOpen && isLeft;
        Owned.Active = isOpen && !isLeft && !isRuin;
        foreach (var part in ShownAsRuin)
            part.Active = isRuin;
        foreach (var part in ShownIntact)
            part.Active = !isRuin;
        _NeedLevelButton.Object.Active = Level.Active = !isOpen;
        _Locked.Active = !isOpen && !m_Definition.IsDecoration;
        _NeedLevelText.Text = $"{m_Definition._UnlockOnPlayerLevel}";

        _InComeScript.SetShopInComeDefinition(isOpen ? BuildingFactory.GetDefinition<InComeBuildingDefinition>(_BuildingDefinitionId) : null);
        if (isRuin)
            _InComeScript._InComeTimeText?.Text = "ONCE REPAIRED";
        else if (Owned.Active && CityHelper.GetIncomeBuilding(CityHelper.GetFirstUniqId(_BuildingDefinitionId)!, daily: false) is { Income: > 0 } own)
            _InComeScript.SetupCurrency(own);

        var price = m_Definition.GetBuildingPrice()[0];
        _CurrencyText.Text = RepairPrice.Text = StringHelper.FormatCurrency(price._Value, prefix: false);
        _CurrencyBarSale.Active = price.HaveSale && isOpen && isLeft;
        _CurrencyOldPriceText.Text = StringHelper.FormatCurrency(price.OldValue, prefix: false);
    }
}

/// <summary>A tab of the shop. The open one is wide and has its name.</summary>
public sealed class MenuButton : Component
{
    private bool m_Selected;

    public required Button _Button { get; init; }
    public required SceneObject _Selected { get; init; }
    public required SceneObject _Normal { get; init; }

    /// <summary>Stands from this x on; answers its width.</summary>
    public float SetSelected(bool selected, float x)
    {
        (_Selected.Active, _Normal.Active) = (selected, !selected);
        var width = (selected ? _Selected : _Normal).Rect!.Width;
        var rect = Object.Rect!;
        rect.SetSize(width, rect.Height);
        rect.AnchoredPosition = new(x + width / 2, rect.AnchoredPosition.Y);
        if (selected && !m_Selected)
        {
            Tweens.Kill(_Selected);
            _Selected.LocalScale = new(0.8f, 0.8f, 1);
            _Selected.ScaleTo(1, 0.3f).Ease(Ease.OutBack);
        }

        m_Selected = selected;
        return width;
    }
}
