using Velmarin.Game.Player;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Later.Player;

/// <summary>Other doors to the player's account.</summary>
public static class LaterPlayer
{
    extension(AINamesGenerator)
    {
        /// <summary>So many different ones.</summary>
        /// <exception cref="ArgumentOutOfRangeException">There are fewer.</exception>
        public static List<string> GetRandomNames(int count)
        {
            if (count > (InventedPlayers.Women.Length + InventedPlayers.Men.Length) * InventedPlayers.Families.Length)
                throw new ArgumentOutOfRangeException(nameof(count), "Asking for more random names than there actually are!");
            var names = new HashSet<string>();
            while (names.Count < count)
                names.Add(AINamesGenerator.GetRandomName());
            return [.. names];
        }
    }

    extension(GameModel game)
    {
        /// <summary>Settled name of <see cref="GameModel.Store"/> and <see cref="GameModel.MarkChanged"/>.</summary>
        public void Save(bool instantSave)
        {
            if (instantSave)
                game.Store();
            else
                game.MarkChanged();
        }
    }

    extension(UserModel user)
    {
        /// <summary>Settled name of <see cref="PlayerProfile.MarkChanged"/>.</summary>
        public void SaveProfile() => PlayerProfile.MarkChanged();

        /// <summary>Settled name of <see cref="PlayerProfile.Store"/>.</summary>
        public void SaveUserProfile() => PlayerProfile.Store();

        /// <summary>Empty when nobody played here.</summary>
        public string GetCookieLastuserId() => PlayerStart.Instance.LastUserId;

        public void CheckCrashProtection() => PlayerStart.CheckCrashProtection();
        public void SaveCookie() => PlayerStart.Instance.SaveCookie(user.GetCurrentUserId());
        public void LastLoginSecondsRecount() => PlayerStart.Instance.LastLoginSecondsRecount();
    }
}
