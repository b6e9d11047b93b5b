/*
 * Grows a hint bubble out of nothing and shrinks it again at the next press. Show picks the text
 * and is held back by the limits of the onboarding table; Step watches the input and calls Hide.
 * isShown turns false as soon as the shrinking starts, so Show may interrupt it.
 */
using Velmarin.Rules.Balance;
using Velmarin.Rules.City;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>Tells a new player what his gems are for, or the way back to the machines. Any press hides it.</summary>
public sealed class BackSlotsButtonInfo : Component
{
    private bool isShown;
    private int currentSessionShowCount;

    public required SceneObject Bubble { get; init; }
    public required Label Text { get; init; }

    public void Show()
    {
        var onboarding = AllDefinitions.Onboarding;
        if (isShown || ProfileHelper.GetPlayerSession() > onboarding.GO_BACK_TO_MENU_FROM_CITY_INFO_SESSIONS
            || currentSessionShowCount > onboarding.GO_BACK_TO_MENU_FROM_CITY_INFO_IMPRESSIONS_PER_SESSION)
            return;
        currentSessionShowCount++;
        isShown = true;
        // One destroyed building that can be bought is enough for the hint about ruins.
        Text.Text = BuildingFactory.GetBuildingVo().Exists(building => building.IsDestoroyed && CityRules.CanBuy(building.BuildingDefinitionId))
            ? "Tap a ruin:\nyour gems\nrepair it."
            : "Play on!\nThe machines\nare waiting.";
        Tweens.Kill(Bubble);
        Bubble.Active = true;
        Bubble.LocalScale = Vector3.Zero;
        Bubble.ScaleTo(1, 0.5f).Ease(Ease.OutBack);
    }

    public void Hide()
    {
        // Step calls this at every press, which mustn't restart the shrinking.
        if (!isShown)
            return;
        isShown = false;
        Tweens.Kill(Bubble);
        Bubble.LocalScale = Vector3.One;
        // The bubble stays active until it has shrunk; Show kills this tween first, or its end
        // could switch off a bubble just reopened.
        Bubble.ScaleTo(0, 0.5f).Ease(Ease.OutQuart).OnEnd(() => Bubble.Active = false);
    }

    protected override void Step()
    {
        base.Step();
        if (World.Current.Input.Pressed)
            Hide();
    }
}
