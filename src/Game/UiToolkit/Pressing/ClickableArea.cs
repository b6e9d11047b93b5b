/*
 * Checks the pointer against the ClickArea in each step itself and dispatches DOWN, UP and CLICK
 * from that.
 */
namespace Velmarin.Game.UiToolkit;

/// <summary>Notices presses over its click area also when something in front takes them.</summary>
public sealed class ClickableArea : Component
{
    private bool m_MouseDown;

    public Signal CLICK { get; } = new();
    public Signal DOWN { get; } = new();
    public Signal UP { get; } = new();

    protected override void Step()
    {
        var input = World.Current.Input;
        if (Object.Get<ClickArea>() is not { } area)
            return;
        if (input.Pressed && area.Contains(input.Position))
        {
            m_MouseDown = true;
            DOWN.Dispatch();
        }

        if (!input.Released)
            return;
        // Read before it is cleared: a click needs a press that began here. Clearing comes before
        // the area check, so a release outside ends the press too.
        var began = m_MouseDown;
        m_MouseDown = false;
        if (!area.Contains(input.Position))
            return;
        UP.Dispatch();
        if (began)
            CLICK.Dispatch();
    }
}
