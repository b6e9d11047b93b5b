namespace Velmarin.Later.TopBar;

/// <summary>A button that remembers whether something is to be seen.</summary>
public sealed class HideShowPanel : Component
{
    public required Button _ShowHideButton { get; init; }
    public bool _Showed { get; private set; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _ShowHideButton.Clicked.Add(Click);
    }

    private void Click() => _Showed = !_Showed;
}
