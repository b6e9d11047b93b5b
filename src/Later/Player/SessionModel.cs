namespace Velmarin.Later.Player;

/// <summary>Values of the present run.</summary>
public sealed class SessionModel
{
    public int V;
    public long _CurrencySessionMax;

    public static SessionModel Instance => World.Current.Get<SessionModel>();
}
