using Velmarin.Game.Foundation;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>Shows the eyes' jackpot and how far they are collected: above the machine's reels, and on its tile in the lobby.</summary>
public sealed class TigerEyeScript : Component
{
    private const float EyeSeconds = 1.8f;
    private const float RestSeconds = 0.5f;

    private TigersCollectingVo? tigersData;

    /// <summary>None on a tile.</summary>
    public TextHelper? JackpotText { get; init; }
    public required TextHelper EyeCountText { get; init; }

    /// <summary>None on a tile.</summary>
    public TigerBigAnimation? _TigerBigAnimation { get; init; }

    /// <summary>Answers a new eye each time it is switched on.</summary>
    public Component? _Animator { get; init; }

    /// <summary>On a tile: what is seen while there are eyes.</summary>
    public SceneObject? Badge { get; init; }

    public void Init(TigersCollectingVo data)
    {
        tigersData = data;
        EyeCountText.SetNumber(data.JackpotCounter);
        JackpotText?.SetNumber(data.Jackpot);
    }

    public void RefreshJackpot() => JackpotText?.SetNumberWithAnimation(tigersData!.Jackpot, 6);

    /// <summary>The jackpot was paid: both begin anew.</summary>
    public void RefreshClear()
    {
        JackpotText?.SetNumberWithAnimation(tigersData!.Jackpot, 0.1f);
        EyeCountText.SetNumberWithAnimation(tigersData!.JackpotCounter, 0.1f);
    }

    /// <summary>The tiger brings an eye, and the counter answers.</summary>
    public IEnumerator<Wait> AddTigerEyeWithAnimation()
    {
        SoundModelNew.Instance?.Play(SoundIds.SymbolCollected);
        _TigerBigAnimation?.Animate();
        yield return Wait.Seconds(EyeSeconds);
        RefreshJackpot();
        EyeCountText.SetNumber(tigersData!.JackpotCounter);
        _Animator?.Enabled = false;
        _Animator?.Enabled = true;
        yield return Wait.Seconds(RestSeconds);
        _TigerBigAnimation?.Clear();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        JackpotText?.SetPrefix("$");
        JackpotText?._clearZero = true;
        EyeCountText.SetSuffix($"/{TigerEyes.Needed}");
        _TigerBigAnimation?.Clear();
    }

    /// <summary>A tile follows each time the lobby comes back.</summary>
    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (Badge is null)
            return;
        Init(TigerEyes.Find(SlotsFactory.SlotDefTigers));
        Badge.Active = tigersData!.JackpotCounter > 0;
    }
}
