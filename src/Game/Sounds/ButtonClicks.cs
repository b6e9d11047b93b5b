using System.Runtime.CompilerServices;
using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Sounds;

/// <summary>Binds a button once: each press plays the click, is reported and runs the handler.</summary>
internal static class ButtonClicks
{
    /// <summary>
    /// Reports each press as "Owner/Handler"; a lambda needs a name of its own. What presses the button in the player's
    /// place (the back key, a timer) calls <see cref="Button.Click"/>.
    /// </summary>
    public static void OnClick(this Button button, object owner, Action handler, [CallerArgumentExpression(nameof(handler))] string name = "")
    {
        if (name.Contains("=>", StringComparison.Ordinal))
            throw new ArgumentException("Name the handler for the report.", nameof(name));
        button.Clicked.Add(() =>
        {
            Report(owner, name);
            handler();
        });
    }

    /// <summary>Reports nothing: for handlers that report what they do themselves.</summary>
    public static void OnClick(this Button button, Action handler) => button.Clicked.Add(() =>
    {
        SoundModelNew.Instance?.Play(SoundIds.Click);
        handler();
    });

    /// <summary>For presses that don't come from a button, or that count only at times.</summary>
    public static void Report(object owner, string handler)
    {
        SoundModelNew.Instance?.Play(SoundIds.Click);
        Reports.ButtonClicked.Dispatch($"{owner.GetType().Name}/{handler}");
    }
}
