namespace Velmarin.Rules.Player;

/// <summary>Who played on this device, oldest first.</summary>
public sealed class CookieVo
{
    public List<string> UserIds = [];

    public CookieVo()
    {
    }

    public CookieVo(string lastUserId) => UserIds = [lastUserId];
}
