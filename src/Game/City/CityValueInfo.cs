/*
 * Draws a small debug panel with the city's daily income, the gems spent and the gems held, and a
 * button that adds 1,000 gems to the balance.
 */
using Velmarin.Rules.City;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.City;

/// <summary>The city in numbers, and gems, for developers.</summary>
public sealed class CityValueInfo : Component
{
    protected override void DrawDebug(DebugGui gui)
    {
        // Each row lies 22 below the last: labels at 150, 172 and 194, the button at 216. A new
        // row must move the button down.
        const float Left = 10, Width = 300, Line = 22, Top = 150;
        gui.Label(new(Left, Top, Width, Line), $"City Income:{CityHelper.GetCityInfo().DailySoftCurrencyIncomeTotal:#,##0}");
        gui.Label(new(Left, Top + Line, Width, Line), $"Extra 1 Spent:{PlayerProfile.Current.ExtraCurrency1Spent:#,##0}");
        gui.Label(new(Left, Top + 2 * Line, Width, Line), $"Extra 1 Currenty:{ProfileHelper.GetCurrencyById(CurrencyID.EXTRA_CURRENCY_1):#,##0}");
        if (gui.Button(new(Left, Top + 3 * Line, 120, 30), "+1000"))
#pragma warning disable RS0030 // no player sees this
            GiftBook.GiveToTester(CurrencyID.EXTRA_CURRENCY_1, 1_000);
#pragma warning restore RS0030
    }
}
