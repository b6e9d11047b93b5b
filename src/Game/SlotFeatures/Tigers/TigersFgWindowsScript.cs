using System.Globalization;
using Velmarin.Game.Foundation;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The windows of the tigers bonus: the choice of a tiger, and the whole win.</summary>
public sealed class TigersFgWindowsScript : FeatureWindows
{
    private const float ChoiceUnlocks = 0.6f;
    private const float CollectUnlocks = 3;

    private MasterEngine engine = null!;
    private TigersFeatureGame featureGame = null!;

    public required SceneObject FeatureGameStartWindow { get; init; }
    public required SceneObject FeatureGameEndWindow { get; init; }
    public required Button ButtonCollectWin { get; init; }
    public required TextHelper FeatureGameEndWindowText { get; init; }

    /// <summary>One for each bonus game, in their order.</summary>
    public required List<GameStartSettingsData> GameStartButtonSettings { get; init; }

    /// <summary>The whole win is about to be told, for the game of that number.</summary>
    public Signal<int> OnEnd { get; } = new();

    public void Init(MasterEngine engine, TigersFeatureGame featureGame)
    {
        (this.engine, this.featureGame) = (engine, featureGame);
        for (var i = 0; i < GameStartButtonSettings.Count; i++)
        {
            var (game, button) = (i, GameStartButtonSettings[i]);
            foreach (var text in button.CountInfoTexts)
                text.Text = featureGame.Games[game].NumberOfSpins.ToString(CultureInfo.CurrentCulture);
            Add(FeatureGameStartWindow, button.ClaimButton, () => featureGame.ShowBonusStartWindowComplete(game));
        }

        FeatureGameEndWindowText.SetPrefix("$");
        Add(FeatureGameEndWindow, ButtonCollectWin, featureGame.ShowBonusEndWindowComplete);
    }

    public void ShowBonusStartWindow()
    {
        Open(FeatureGameStartWindow, ChoiceUnlocks);
        if (LevelEngineBoss.Instance is { IS_AUTO_TEST_MODE: true })
            CallBackManager.Instance.AddCallBack(ChoiceUnlocks + 2, GameStartButtonSettings[^1].ClaimButton.Click);
    }

    /// <summary>In auto-spin it collects by itself.</summary>
    public void ShowBonusEndWindow()
    {
        OnEnd.Dispatch(featureGame.bonusGameType);
        CountUp(Open(FeatureGameEndWindow, CollectUnlocks), FeatureGameEndWindowText, engine.CurrentWin).CallAt(CollectUnlocks, () =>
        {
            if (engine.IsAutoSpin)
                ButtonCollectWin.Click();
        });
    }

    /// <summary>A bonus game's button, and the texts that tell its free spins.</summary>
    public sealed class GameStartSettingsData
    {
        public required Button ClaimButton { get; init; }
        public required List<Label> CountInfoTexts { get; init; }
    }
}
