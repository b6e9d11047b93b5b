using System.Globalization;
using Velmarin.Rules.Slots;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SlotEngine;

/// <summary>The developer's switches for machines. A normal run leaves them all off.</summary>
public sealed class LevelEngineBoss : Component
{
    /// <summary>Every gamble wins.</summary>
    public bool RISK_ALWAYS_WIN;

    /// <summary>Bets a fixed part of the coins, and windows answer themselves.</summary>
    public bool IS_AUTO_TEST_MODE;
    public bool IS_LOG_ENABLED;
    public float _timeScaleMultiplier = 1;
    public int _testCurrentSpin;
    public int _testTotalSpins = 100;

    /// <summary>The part of the coins that a test bets.</summary>
    public float _testPercStavka = 1;

    /// <summary>The win that <see cref="ZadelNasobok"/> asks for, in bets.</summary>
    public float _testNasobok = 1;
    public readonly List<string> Logs = [];

    /// <summary>None before it is made.</summary>
    public static LevelEngineBoss? Instance => World.Current.Peek<LevelEngineBoss>();

    public bool TestZadelNasobok { get; set; }
    public bool TestZadelFeatureGame { get; set; }

    /// <summary>While set, the outcome of every spin.</summary>
    public WinPrototypeVo? WinPrototype { get; set; }

    /// <summary>Spins once for <see cref="_testNasobok"/>.</summary>
    public void ZadelNasobok()
    {
        TestZadelNasobok = true;
        MasterEngine.Instance?.SpinButtonClick();
        TestZadelNasobok = false;
    }

    /// <summary>Spins once into the feature game.</summary>
    public void ZadelFeatureHru()
    {
        TestZadelFeatureGame = true;
        MasterEngine.Instance?.SpinButtonClick();
        TestZadelFeatureGame = false;
    }

    public void AddSpinLog(long bet, long totalWin)
    {
        if (!IS_LOG_ENABLED)
            return;
        var coins = ProfileHelper.GetSoftCurrency();
        var line = string.Create(
            CultureInfo.InvariantCulture,
            $"{Logs.Count} {_testCurrentSpin} {coins + bet} {bet} {totalWin} {coins + totalWin} {ProfileHelper.GetPlayerLevel()}");
        Logs.Add(line);
        World.Current.Log.Info(line);
        if (_testCurrentSpin < _testTotalSpins)
            _testCurrentSpin++;
        else
            EndTest();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    private void EndTest()
    {
        MasterEngine.Instance?.StopAutoSpin();
        IS_AUTO_TEST_MODE = IS_LOG_ENABLED = false;
        _testCurrentSpin = _testTotalSpins = 0;
        _timeScaleMultiplier = 1;
        MasterEngine.Instance?.RefreshTimeScale(false);
        World.Current.Log.Error("-----TEST COMPLETE-----");
    }
}
