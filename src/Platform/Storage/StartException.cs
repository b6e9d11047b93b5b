namespace Velmarin.Platform;

/// <summary>The game can't start here; the message is one sentence for the player. The program shows it and ends with code 1.</summary>
public sealed class StartException(string message, Exception? cause = null) : Exception(message, cause);
