using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tournaments;

/// <summary>A tournament as the game sees it: who stands where, what there is to win, how long it goes on.</summary>
public sealed class TournamentController
{
    /// <summary>The part of the opponents that have names; the others are numbers.</summary>
    private const float TrueNames = 0.8f;

    private readonly SocialData store;

    internal TournamentController(TournamentDataVo data, SocialData store)
    {
        (Data, this.store) = (data, store);
        foreach (var player in data.Players)
            player.Tournament = this;
    }

    public TournamentDataVo Data { get; }

    /// <summary>Seconds, as of the latest tick.</summary>
    public float TimeLeft { get; set; }

    /// <summary>Its opponents are playing in the background.</summary>
    public bool WorkInProgress { get; set; }

    /// <summary>The latest job has played a step.</summary>
    public bool Changed { get; set; }

    private static float StepSeconds => AllDefinitions.Social.JACKPOT_SOCIAL_PLAYER_UPDATE;

    /// <summary>A record that can be played, with one player who is real.</summary>
    public static bool IsValid(TournamentDataVo data, string type) =>
        data.Type == type && data.TimerLength > 0 && data.Players.Count(player => player.IsRealPlayer()) == 1;

    /// <summary>Starts the timer with a part of the whole length; with 0 nothing happens.</summary>
    public void SetupTimer(float progress)
    {
        if (progress <= 0)
            return;
        Data.StartTime = new(TimeManager.Instance.GetCurrentTime());
        TimeManager.Instance.CreateTimer(GetTimerId(), Data.TimerLength * progress);
        TimeLeft = SocialJob.GetRemainingTime(this); // with none left the opponents would play to the end at once
    }

    public string GetTimerId() => SocialHelper.JACKPOT_SOCIAL_TIMER_PREFIX + Data.Type;

    /// <summary>The prize pool, or what a player's present place brings from it.</summary>
    public long GetJackpot(PlayerData? player = null)
    {
        var share = player is null ? 1 : store.JackpotWinTables.GetValueOrDefault(Data.Players.IndexOf(player));
        if (share == 0)
            return 0;
        var pool = Data.InitialJackpot;
        foreach (var each in Data.Players)
            pool += (long)(AllDefinitions.Social.JACKPOT_PERCENT_PER_PLAYER * each.TotalBet);
        return player is null ? pool : (long)(share * pool);
    }

    public float StepsToFloatNormalized(int steps) => TournamentSimulation.StepsToFloatNormalized(Data, steps, StepSeconds);

    public int FloatToStepsNormalized(float length) => (int)MathF.Floor(MathF.Floor(Data.TimerLength / StepSeconds) * length);

    /// <summary>The part that has passed, whatever the name says: 0 at the start, 1 at the end.</summary>
    public float GetRemainingTimeNormalized() => Math.Clamp((Data.TimerLength - TimeLeft) / Data.TimerLength, 0, 1);

    /// <summary>The opponents have played exactly as long as the tournament goes on.</summary>
    public bool IsUpToDate() => TournamentSimulation.StepsDue(Data, TimeLeft, StepSeconds) == Data.Step;

    /// <summary>Those who have started by now, and the player from the beginning.</summary>
    public List<PlayerData> GetConnectedPlayers()
    {
        var passed = GetRemainingTimeNormalized();
        return Data.Players.FindAll(player => player.FromTime < passed || player.IsRealPlayer());
    }

    /// <summary>The player's place from 0, among all or among those who have started; -1 when he isn't there.</summary>
    public int GetPlayerIndex(bool onlyConnected) => (onlyConnected ? GetConnectedPlayers() : Data.Players).FindIndex(player => player.IsRealPlayer());

    public PlayerData GetPlayer() => Data.Players.Find(player => player.IsRealPlayer())!;

    /// <summary>The place from 0 that the player is led to.</summary>
    public int GetTargetPos() => TournamentSimulation.GetTargetPos(Data);

    public int GetTotalPlayers() => Data.Players.Count;

    public bool IsUserPlaying() => GetPlayer().GetPoints() > 0;

    /// <summary>Names the opponents that have no name yet. To be called before anybody sees them.</summary>
    public void NameOpponents()
    {
        foreach (var player in Data.Players)
        {
            if (player.Nick.Length == 0)
                player.Nick = OpponentNames.Instance.GetRandomName(TrueNames);
        }
    }

    /// <summary>Writes what the player has taken part in; of other tournaments nothing is worth a file.</summary>
    public void Save()
    {
        if (Data.Joined >= 0)
            LocalStorage.Save(Data, SocialHelper.JACKPOT_SOCIAL_SAVEID + Data.Type);
    }
}
