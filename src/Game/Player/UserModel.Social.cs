using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Player;

// The social log-in, which a desktop has none of.
public sealed partial class UserModel
{
    /// <summary>Connects or disconnects. A desktop has no social log-in: nothing opens, and nothing waits for it.</summary>
    public void FacebookButtonClick()
    {
        _initProfileCounterWithoutLoginButtonClick = 0;
        if (!PlayerProfile.Current.IsAnonymous)
            LogOut();
    }

    public void LogOut() => FirebaseScript.Instance?.SignOut();

    public void LogOutComplete()
    {
        LocalStorage.ClearAllREFACTORING();
        LoginAnonymous();
    }
}
