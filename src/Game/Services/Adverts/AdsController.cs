namespace Velmarin.Game.Services;

/// <summary>Shows adverts where the rules allow them.</summary>
public sealed class AdsController : Component
{
    /// <summary>None before it is made.</summary>
    public static AdsController? Instance => World.Current.Peek<AdsController>();

    public AdsSetupVo? Setup { get; set; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
    }
}
