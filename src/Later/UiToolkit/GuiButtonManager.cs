namespace Velmarin.Later.UiToolkit;

/// <summary>A column of plain buttons over the game for developers. They show with the other debug controls.</summary>
public static class GuiButtonManager
{
    public static void AddButton(string text, Action action) => Init().AddButton(text, action);

    /// <summary>The first call makes the column.</summary>
    public static GuiLayerView Init() =>
        World.Current.Peek<GuiLayerView>() ?? World.Current.Scene.Create("~DynamicDebug").Add<GuiLayerView>();
}

public sealed class GuiLayerView : Component
{
    private const float Width = 0.25f * Screen.Width;
    private const float Height = 0.05f * Screen.Height;
    private readonly List<(string Text, Action Action)> m_buttons = [];

    public void AddButton(string text, Action action) => m_buttons.Add((text, action));

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }

    protected override void DrawDebug(DebugGui gui)
    {
        for (var i = 0; i < m_buttons.Count; i++)
        {
            if (gui.Button(new RectF(10, 10 + 1.25f * Height * i, Width, Height), m_buttons[i].Text))
                m_buttons[i].Action();
        }
    }
}
