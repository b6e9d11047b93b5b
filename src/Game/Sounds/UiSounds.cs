namespace Velmarin.Game.Sounds;

/// <summary>What windows, switches and notices play.</summary>
public static class UiSounds
{
    public const string WindowOpens = "popup-open";
    public const string WindowCloses = "popup-close";
    public const string SwitchOn = "switch-on";
    public const string SwitchOff = "switch-off";

    /// <summary>Not possible now.</summary>
    public const string Refused = "error-soft";
    public const string Notice = "notice";

    /// <summary>Of a timer.</summary>
    public const string LastSeconds = "timer-tick";
    public const string CardTurns = "card-flip";

    /// <summary>One of many baskets tells what it held.</summary>
    public const string BasketOpens = "basket-opens";

    /// <summary>One row of a list after another.</summary>
    public const string RowChanges = "row-changes";
}
