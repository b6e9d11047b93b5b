namespace Velmarin.Later.Player;

/// <summary>The player's social log-in. A desktop has none: he keeps no name and no picture from there.</summary>
public sealed class FacebookScript : Component
{
    public static FacebookScript? Instance => World.Current.Peek<FacebookScript>();

    public string FirstName { get; set; } = "";
    public string LastName { get; set; } = "";
    public Sprite? ProfilePictureSprite { get; set; }
    public Signal SignalFbProfileChanged { get; } = new();

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
