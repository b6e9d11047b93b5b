namespace Velmarin.Game.Lobby;

/// <summary>A kind of tile in the lobby's grid: how many lists it covers side by side, and how many cells along each.</summary>
public sealed record PrefabDefinition(string _Id, Template _Prefab, int Lists, int Cells);

/// <summary>Places tiles on a grid of four lists, each at the highest free place.</summary>
public sealed class TileGrid
{
    public const int Lists = 4;
    public const int Cells = 150;

    private readonly bool[,] isTaken = new bool[Lists, Cells];

    /// <summary>Takes the first place that fits, cell by cell; a tile that fits nowhere stands at the beginning.</summary>
    public (int List, int Cell) Place(PrefabDefinition size)
    {
        for (var cell = 0; cell + size.Cells <= Cells; cell++)
        {
            for (var list = 0; list + size.Lists <= Lists; list++)
            {
                if (!IsFree(list, cell, size))
                    continue;
                Take(list, cell, size);
                return (list, cell);
            }
        }

        return (0, 0);
    }

    private bool IsFree(int list, int cell, PrefabDefinition size)
    {
        for (var i = 0; i < size.Lists; i++)
        {
            for (var j = 0; j < size.Cells; j++)
            {
                if (isTaken[list + i, cell + j])
                    return false;
            }
        }

        return true;
    }

    private void Take(int list, int cell, PrefabDefinition size)
    {
        for (var i = 0; i < size.Lists; i++)
        {
            for (var j = 0; j < size.Cells; j++)
                isTaken[list + i, cell + j] = true;
        }
    }
}
