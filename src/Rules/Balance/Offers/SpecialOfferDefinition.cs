using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.Balance;

/// <summary>One offer: the popup that shows it, and when it may.</summary>
/// <param name="screen">The popup's path.</param>
public sealed class SpecialOfferDefinition(
    string specialOfferId, List<List<Condition>>? condition, string screen, float timeDuration = 0, bool continueAction = false)
{
    /// <summary>Players' records are saved under it.</summary>
    public string _SpecialOfferId = specialOfferId;

    /// <summary>The offer may be shown while all conditions of one of the lists hold; none: always.</summary>
    public List<List<Condition>>? _Condition = condition;
    public string Screen = screen;

    /// <summary>Seconds that the offer stays once it was shown; 0 for no countdown.</summary>
    public float _TimeDuration = timeDuration;

    /// <summary>The category of what it sells; none when its popup chooses. A countdown ends when something of it was bought.</summary>
    public string? Sells { get; init; }

    /// <summary>May follow another offer's popup.</summary>
    public bool _ContinueAction = continueAction;

    /// <summary>The full screens on which a running offer is shown again.</summary>
    public string[] allowedScreens = [ScreenPaths.Lobby, ScreenPaths.Machine];

    public SpecialOfferDefinition(string specialOfferId, List<Condition> condition, string screen, float timeDuration = 0, bool continueAction = false)
        : this(specialOfferId, [condition], screen, timeDuration, continueAction)
    {
    }

    public SpecialOfferDefinition(string specialOfferId, Condition condition, string screen, float timeDuration = 0, bool continueAction = false)
        : this(specialOfferId, [[condition]], screen, timeDuration, continueAction)
    {
    }

    public SpecialOfferDefinition SetRunningScreensOverride(params string[] screens)
    {
        allowedScreens = screens;
        return this;
    }
}
