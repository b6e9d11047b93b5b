/*
 * Reads each table from the State of the current World at every access, so tables belong to a
 * world and a replaced one is seen at once.
 */
namespace Velmarin.Game.Definitions;

/// <summary>The way to all balance tables of this run.</summary>
public static partial class AllDefinitions
{
    public static Economy Economy => Tables.Economy;
    public static PlayerRideOld PlayerRideOld => Tables.PlayerRideOld;
    public static BooksSlot BooksSlot => Tables.BooksSlot;

    private static State Tables => World.Current.Get<State>();

    private sealed partial class State
    {
        public Economy Economy { get; set; } = new();
        public PlayerRideOld PlayerRideOld { get; set; } = new();
        public BooksSlot BooksSlot { get; set; } = new();
    }
}
