namespace Velmarin.Later.UiToolkit;

/// <summary>Shows one object after another, the next at each click of the button on its own object.</summary>
public sealed class ClickSwitchGameObject : Component
{
    private int index;
    private SceneObject? m_current;

    public IReadOnlyList<SceneObject> Objects { get; init; } = [];

    /// <summary>Tells the place of the one shown, from 0 on.</summary>
    public Label? Textik { get; init; }

    public void Click()
    {
        if (Objects.Count == 0)
            return;
        index %= Objects.Count;
        SetGameObject(Objects[index]);
        if (Textik is not null)
            Textik.Text = $"{index}";
        index++;
    }

    public void SetGameObject(SceneObject item)
    {
        if (m_current is not null)
            m_current.Active = false;
        m_current = item;
        item.Active = true;
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Object.Get<Button>()?.Clicked.Add(Click);
    }
}
