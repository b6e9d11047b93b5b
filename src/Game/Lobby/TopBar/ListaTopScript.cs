namespace Velmarin.Game.Lobby;

/// <summary>The bar with the player's coins, gems and level above the lobby and the machines.</summary>
public sealed class ListaTopScript : Component;
