using Velmarin.Game.Cashout;

namespace Velmarin.Game.SystemPopups;

/// <summary>
/// The one code that works: it opens and closes the demonstration of play cash, and chooses how its stand-in answers. It
/// reaches nothing of the player's own.
/// </summary>
public static class RewardLayerCode
{
    public const string Name = "rewardlayer";

    /// <summary>What a typed line did; none when it is another code.</summary>
    public static string? Answer(string line) =>
        line.Split(' ', StringSplitOptions.TrimEntries | StringSplitOptions.RemoveEmptyEntries) is [var name, .. var words]
        && name.Equals(Name, StringComparison.OrdinalIgnoreCase)
            ? Run(words is [var word] ? word.ToLowerInvariant() : "")
            : null;

    /// <summary>Opens or closes the demonstration of play cash, or chooses how its service answers from now on.</summary>
    public static string Run(string answer)
    {
        if (World.Current.Outside.StandIns?.RewardCash is not { } service)
            return "No stand-in here";
        if (answer is "open" or "close")
        {
            (service.IsAllowed, service.Mood) = (answer == "open", Mood.Succeed);
            CashoutController.Instance.Connect(null);
            return $"Reward layer: {answer}";
        }

        (Mood Mood, RewardPick? Pick)? chosen = answer switch
        {
            "chance" => (Mood.Succeed, null),
            "direct" => (Mood.Succeed, RewardPick.Direct),
            "advert" => (Mood.Succeed, RewardPick.Advert),
            "paid" => (Mood.Succeed, RewardPick.NoPopup),
            "declined" => (Mood.Refuse, null),
            "silent" => (Mood.Silent, null),
            "failed" => (Mood.Fail, null),
            _ => null,
        };
        if (chosen is not { } mode)
            return "open, close, chance, direct, advert, paid, declined, silent or failed";
        (service.Mood, service.Pick) = mode;
        return $"Reward answers: {answer}";
    }
}
