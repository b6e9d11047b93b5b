using Velmarin.Game.Tournaments;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;
using Velmarin.Rules.Tournaments;

namespace Velmarin.Later.Tournaments;

/// <summary>What no tournament asks yet.</summary>
public static class LaterTournaments
{
    extension(LoopHelper)
    {
        /// <summary>None before it is made.</summary>
        public static LoopHelper? Instance => World.Current.Peek<LoopHelper>();
    }

    extension(SocialHelper)
    {
        /// <summary>The tournament type that a timer belongs to.</summary>
        public static string GetTypeFromTimerId(string id) => id.Replace(SocialHelper.JACKPOT_SOCIAL_TIMER_PREFIX, "", StringComparison.Ordinal);

        public static float SimpleEaseOut(float x)
        {
            x = Math.Clamp(x, 0, 1);
            return x * (2 - x);
        }
    }

    extension(SocialTestConfig config)
    {
        public void SaveLog() => FileSaveHelper.Save("GameplaySocialLog.txt", config.Log);

        public void ClearLog()
        {
            config.Log.Clear();
            config.SaveLog();
        }
    }

    extension(SocialTestConfig)
    {
        public static void ResetSocialHistory() => PlayerProfile.Current.SocialHistory.Clear();
    }
}

/// <summary>The invented opponents of the running world.</summary>
public static class LaterOpponents
{
    extension(OponentsHelper)
    {
        /// <summary>None before it is made.</summary>
        public static OponentsHelper? Instance => World.Current.Peek<OponentsHelper>();
    }
}
