using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Game.UiToolkit;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.TopBar;

/// <summary>
/// Lets coins fly that the balance has already: the shown balance rises with each one that lands.
/// </summary>
public sealed partial class EffectHelper : Component
{
    private const string BurstCoin = "Prefabs/CoinPoolable";
    private const string SineCoin = "Prefabs/CoinPoolableSine";

    /// <summary>Between two coins of a stream.</summary>
    private const float StreamInterval = 0.18f;
    private const float CountSeconds = 0.4f;

    // The coins of an amount follow its size against the bets of this machine.
    private const string MeasuringMachine = SlotsFactory.SlotDefMultiplay;

    /// <summary>The last landing sound: four take turns, so that a shower of coins doesn't rattle.</summary>
    private int m_Landing;

    private int flying;

    /// <summary>None before it is made.</summary>
    public static EffectHelper? Instance => World.Current.Peek<EffectHelper>();

    /// <summary>Coins are on their way from a burst.</summary>
    public bool IsFlying => flying > 0;

    /// <summary>A coin has landed with its share.</summary>
    public Signal<long> Landed { get; } = new();

    /// <summary>Coins that the player has already fly to the shown balance; none when there are none.</summary>
    public void FlyToBalance(long coins, Vector3 from, bool playSound = true)
    {
        if (coins > 0)
            FlyCoins(coins, from, ListaTopScript.Instace?.GetCoinPosition() ?? from, playSound: playSound);
    }

    /// <summary>Coins burst out and fly to the goal. A count of -1 follows from the amount.</summary>
    public void FlyCoins(
        long currencyValue, Vector3 startPosition, Vector3 endPosition, float initScale = 1, long overrideCoinsCount = -1, bool playSound = true)
    {
        if (playSound)
            PlayPickSound();
        SendBurst(currencyValue, overrideCoinsCount, startPosition, endPosition, initScale);
    }

    /// <summary>
    /// Moves an amount between two counters of the caller, crediting nothing: each landing coin tells the sum so far and its
    /// own share, the last one completes.
    /// </summary>
    public void ReplaceSoftCurrency(
        long currentCoin, float time, bool randomType, Vector3 startPosition, Vector3 endPosition, Action<long, long> refreshCurrencyInfo, Action completedAnimation)
    {
        PlayPickSound();
        var count = (long)MathF.Ceiling(time / StreamInterval);
        var (total, landed) = (0L, 0L);
        SendStream(
            currentCoin,
            count,
            share =>
            {
                total += share;
                refreshCurrencyInfo(total, share);
                if (++landed == count) // the sum alone may be reached early, or several times
                    completedAnimation();
            },
            coin =>
            {
                var type = randomType ? CoinMotion.Random.Int(MoveWithSine.Sideways, MoveWithSine.Scattered + 1) : MoveWithSine.Sagging;
                coin.Init(startPosition, endPosition, 1, type);
            });
    }

    /// <summary>How many coins fly for an amount: 1 to 26.</summary>
    public long GetTotalCoins(long currencyValue)
    {
        var level = ProfileHelper.GetPlayerLevel();
        var minBet = (float)ProfileHelper.GetMinBetByPlayerLevel(level, MeasuringMachine);
        var most = MathF.Max(ProfileHelper.GetMaxBetByPlayerLevel(level, MeasuringMachine), 5000) * 45 / minBet;
        var part = currencyValue > 0 ? MathF.Log(currencyValue / minBet) / MathF.Log(most) : 0;
        return (long)(1 + 25 * Math.Clamp(part, 0, 1));
    }

    public void PlayPickSound() => SoundModelNew.Instance?.Play(SoundIds.CoinPicked);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    /// <summary>The last coin carries the rest.</summary>
    private static long GetShare(long value, long count, long index)
    {
        var share = value / count;
        return index == count - 1 ? value - (count - 1) * share : share;
    }

    private void SendBurst(long currencyValue, long overrideCoinsCount, Vector3 startPosition, Vector3 endPosition, float initScale)
    {
        var count = Math.Max(1, overrideCoinsCount == -1 ? GetTotalCoins(currencyValue) : overrideCoinsCount);
        var spread = count >= 4 ? 1 : 0.3f;
        for (var i = 0L; i < count; i++)
        {
            var share = GetShare(currencyValue, count, i);
            flying++;
            CallBackManager.Instance.AddCallBack(CoinMotion.Random.Value() * spread, () =>
            {
                if (TakeCoin<MoveFromCircle>(BurstCoin) is not { } coin)
                {
                    Arrive();
                    return;
                }

                coin.SIGNAL_COMPLETED.AddOnce(() =>
                {
                    PlayLandingSound();
                    Arrive();
                });
                coin.Init(startPosition, endPosition, initScale);
            });

            void Arrive()
            {
                flying--;
                Land(share);
            }
        }
    }

    /// <summary>Coins fly one after another; answers the seconds until the last one starts.</summary>
    public float StreamCoins(long value, Vector3 startPosition, Vector3 endPosition, float initScale = 1)
    {
        PlayPickSound();
        var count = GetTotalCoins(value);
        SendStream(value, count, Land, coin => coin.Init(startPosition, endPosition, initScale, MoveWithSine.Sideways));
        return count * StreamInterval;
    }

    private void SendStream(long value, long count, Action<long> land, Action<MoveWithSine> start)
    {
        for (var i = 0L; i < count; i++)
        {
            var share = GetShare(value, count, i);
            CallBackManager.Instance.AddCallBack((i + 1) * StreamInterval, () =>
            {
                if (TakeCoin<MoveWithSine>(SineCoin) is not { } coin)
                {
                    land(share);
                    return;
                }

                coin.SIGNAL_COMPLETED.AddOnce(() =>
                {
                    PlayLandingSound();
                    land(share);
                });
                start(coin);
            });
        }
    }

    private T? TakeCoin<T>(string path)
        where T : Component
    {
        var coin = ObjectFactoryGO._getNewObject(path);
        coin?.SetParent(Object);
        return coin?.Get<T>();
    }

    private void Land(long share)
    {
        ListaTopScript.Instace?.AddSoftVirutalCurrency(share, CountSeconds);
        Landed.Dispatch(share);
    }

    private void PlayLandingSound()
    {
        m_Landing = m_Landing % 4 + 1;
        if (World.Current.Resources.Load<Sound>($"Sound/coin-land-{m_Landing}") is { } sound)
            World.Current.Audio.Play(sound, new SoundOptions { Volume = 0.5f });
    }
}
