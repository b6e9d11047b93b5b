namespace Velmarin.Game.Definitions;

/// <summary>The main balance table. Table numbers become coins when they are multiplied by <see cref="ECO_MULTIPLIER"/>.</summary>
public partial class Economy
{
    public long ECO_MULTIPLIER = 100;

    // The experience curve.
    public int MAX_PLAYER_LEVEL_DEFINED = 1000;
    public long EXP_OFFSET;
    public float EXP_BASE = 500;
    public long LEVEL_POINT = 100;

    public long EXP_POINT => ECO_MULTIPLIER * 20_000_000;

    public virtual Economy Init() => this;
}
