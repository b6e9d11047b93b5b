using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Game.SystemPopups;

namespace Velmarin.Later.City;

/// <summary>A building that names those who made the game. None does at present.</summary>
public sealed class BuildingCredits : Component
{
    public required Button _PlaySlots { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _PlaySlots.Clicked.Add(ShowCredits);
    }

    private static void ShowCredits()
    {
        SoundModelNew.Instance?.Play(SoundIds.CreditsOpen);
        ScreenHolder.Instance.ShowScreen<CreditsPopupView>();
    }
}
