using Velmarin.Game.Foundation;
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.SlotFeatures;

namespace Velmarin.Game.SlotFeatures;

/// <summary>The view of a notice: somebody has won a jackpot. One of them makes the others and gives each a place of its own.</summary>
public sealed class JackpotNotification : Component
{
    private const float InventedName = 0.3f; // else a number
    private const float AwayX = -1200;
    private const float FirstY = 145;
    private const float Distance = 120;

    /// <summary>Places from above; true is free.</summary>
    private readonly List<bool> m_Positions = [];

    // Of a view.
    public AnimationBasic? _AnimationBasic { get; init; }
    public Label? _PriceText { get; init; }
    public Label? _NameText { get; init; }

    // Of the one that makes them.
    public Template? Grand { get; init; }
    public Template? Major { get; init; }
    public Template? Minor { get; init; }

    /// <summary>Of others it tells what the jackpot is worth now.</summary>
    public SceneObject ShowNotification(NotificationVo.JackpotNotificationVo notice) => CreateNotification(
        notice.IsOwnWin ? notice.WinBase : JackpotNoticeRules.GetAmount(notice.JackpotID, MasterEngine.Instance?.Bet ?? 0, World.Current.EffectRandom),
        notice.IsExpired ? OpponentNames.Instance.GetRandomName(InventedName) : OpponentNames.DEFAULT_PLAYER_NAME,
        JackpotManazer.Instance.GetJackpotDefinition(notice.JackpotID)._JackpotType);

    /// <summary>The view leaves by itself.</summary>
    public SceneObject CreateNotification(double win, string name, int type)
    {
        var template = type switch
        {
            JackpotManazer.TYPE_MINOR => Minor,
            JackpotManazer.TYPE_MAJOR => Major,
            _ => Grand,
        };
        var view = template!.Create<JackpotNotification>(ScreenHolder.Instance.Object);
        view._NameText!.Text = name + " win:";
        view._PriceText!.Text = StringHelper.FormatCurrency(win, true);
        var place = m_Positions.IndexOf(true);
        if (place >= 0)
        {
            m_Positions[place] = false;
        }
        else
        {
            place = m_Positions.Count;
            m_Positions.Add(false);
        }

        view.Object.LocalPosition = new(AwayX, FirstY - Distance * place, 0);
        view._AnimationBasic!.SIGNAL_ANIMATION_COMPLETED += Leave;
        return view.Object;

        void Leave(object? sender, EventArgs e)
        {
            view._AnimationBasic.SIGNAL_ANIMATION_COMPLETED -= Leave;
            m_Positions[place] = true;
            view.Object.Destroy();
        }
    }
}
