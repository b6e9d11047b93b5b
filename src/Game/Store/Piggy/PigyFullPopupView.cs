/*
 * Adds to the shared piggy popup a sound once it has slid in, and reports that tell an automatic
 * opening from one the player asked for.
 */
using System.Diagnostics.CodeAnalysis;
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Store;

namespace Velmarin.Game.Store;

/// <summary>Nothing more fits into the piggy bank.</summary>
[ScreenViewPath(ScreenPaths.PiggyFull)]
[method: SetsRequiredMembers]
public sealed class PigyFullPopupView(PiggyPopupParts parts) : PiggyPopupView(parts)
{
    public override void Init()
    {
        var offers = SpecialOfferManager.Instance;
        // Set before base.Init, which already sends the "show" report with this suffix; clearing
        // the flag keeps it from marking the next opening too.
        GetAutoInfo = offers.AutoShowPiggy ? "_auto" : "";
        offers.AutoShowPiggy = false;
        base.Init();
    }

    protected override void FadeInComplete()
    {
        base.FadeInComplete();
        SoundModelNew.Instance?.Play(SoundIds.PiggyFull);
    }

    protected override void ReportFreeBreak() => Report("click");
}
