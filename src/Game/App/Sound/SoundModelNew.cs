namespace Velmarin.Game.App;

/// <summary>Plays and stops all sounds and music by their ids.</summary>
public sealed partial class SoundModelNew : Component
{
    /// <summary>The click of every button.</summary>
    public const string Click = "802121d8-83df-4d74-aca7-caeffc51bb90";

    /// <summary>None before it is made.</summary>
    public static SoundModelNew? Instance => World.Current.Peek<SoundModelNew>();

    /// <summary>Nothing for an empty or unknown id, and while the player has switched sounds off.</summary>
    public void Play(string? audioId, Action<AudioData>? onPlayed = null)
    {
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
