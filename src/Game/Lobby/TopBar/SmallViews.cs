using System.Globalization;
using Velmarin.Game.App;

namespace Velmarin.Game.Lobby;

/// <summary>Shows the player's level.</summary>
public sealed class PlayerLevelView : Component
{
    public required Label PlayerLevel { get; init; }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        PlayerLevel.Text = ProfileHelper.GetPlayerLevel().ToString(CultureInfo.CurrentCulture);
    }
}

/// <summary>Holds its object's picture at one place in the order of drawing, whoever moves it.</summary>
public sealed class MeshOrder : Component
{
    private Graphic? graphic;

    public int SortLayer { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        graphic = Object.Get<Graphic>();
        Hold();
    }

    protected override void Step()
    {
        base.Step();
        Hold();
    }

    private void Hold()
    {
        if (graphic is not null)
            graphic.Order = SortLayer;
    }
}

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
