using Velmarin.Rules.Foundation;

namespace Velmarin.Game.Sounds;

/// <summary>What a button's handler does first.</summary>
internal static class ButtonClicks
{
    /// <summary>Plays the click and reports the handler as "Class/Method".</summary>
    public static void Report(object owner, string handler)
    {
        SoundModelNew.Instance?.Play(SoundModelNew.Click);
        Reports.ButtonClicked.Dispatch($"{owner.GetType().Name}/{handler}");
    }
}
