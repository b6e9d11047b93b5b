using Velmarin.Game.Screens;
using Velmarin.Rules.Foundation;

namespace Velmarin.Desktop.Days;

// A child has the game for a moment, or a cat walks over the keys.
internal sealed partial class DayPlayer
{
    private static readonly Key[] Keys = [Key.Back, Key.Enter, Key.Space, Key.Tab];

    /// <summary>Presses what reacts, mostly, in quick succession and without sense. Only the program isn't left.</summary>
    private void Fidget()
    {
        List<Component> targets = [];
        for (var i = chance.Int(20, 80); i > 0; i--)
        {
            targets.Clear();
            game.FindAll(targets);
            targets.RemoveAll(item => item is not (Widget or ClickArea));
            if (game.Find("Exit/Panel/No") is { } stay)
                game.Tap(stay);
            else if (targets.Count == 0 || chance.Int(0, 8) == 0)
                game.Press(Keys[chance.Int(0, Keys.Length)]);
            else
                game.Tap(targets[chance.Int(0, targets.Count)].Object);
            game.Run(chance.Float(0, 1));
        }

        GoOn();
        if (ScreenHolder.Instance.currentScreenItem?.GetPathId() != ScreenPaths.Lobby)
            ScreenHolder.Instance.ShowScreen(ScreenPaths.Lobby);
        GoOn();
    }
}
