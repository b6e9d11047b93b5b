/*
 * Works out places from the buildings' left and right edges along one axis. BestPositionToBuild
 * has SplitInDimension cut the layer into covered and empty stretches, takes both ends of a gap
 * that is wide enough, and lets Squeeze try a narrower one against the neighbours' remaining
 * allowance. Of all candidates the one nearest to 0 wins. AcceptCollisionRange is the only state;
 * GetSpace turns it into the distance that neighbours keep during a drag, 6.8 for widths of 10 and
 * 6.
 */
using Velmarin.Rules.Foundation;

namespace Velmarin.Rules.City;

/// <summary>Finds room on a layer. Buildings may overlap a little, so a gap that is too narrow can do.</summary>
public sealed partial class BuildingPositionEngine
{
    /// <summary>The share of a building that others may cover; two neighbours overlap by half of it, measured on the narrower one.</summary>
    public float AcceptCollisionRange { get; set; } = 0.4f;

    /// <summary>The free place nearest to the layer's origin.</summary>
    public PositionToBuilding BestPositionToBuild(float buildingWidthSize, float leftDimensionX, float rightBDimensionX, List<BuildingObject> buildings)
    {
        var half = buildingWidthSize / 2;
        var candidates = new List<float>();
        if (buildings.Count == 0)
        {
            candidates.Add((leftDimensionX + rightBDimensionX) / 2);
        }
        else
        {
            var collisions = GetBuildingCollisionInfo(buildings, IgnoreBuilding: null);
            foreach (var gap in SplitInDimension(leftDimensionX, rightBDimensionX, GetAllLines(buildings, ignoreBuilding: null))._EmptyPlaces)
            {
                if (gap.GetLength() >= buildingWidthSize)
                {
                    // Both ends are offered, so the new building touches an edge of the gap. With
                    // a width of 10, a gap from -10 to 30 gives -5 and 25, and -5 is taken.
                    candidates.Add(gap._LeftX + half);
                    candidates.Add(gap._RightX - half);
                }
                else if (Squeeze(buildingWidthSize, gap, collisions, buildings) is { } x && !float.IsNaN(x))
                {
                    // NaN must stay out: it sorts below every number, so MinBy would choose it.
                    candidates.Add(x);
                }
            }
        }

        return candidates.Count == 0 ? default : new(true, candidates.MinBy(MathF.Abs)); // the first of equals
    }

    public static List<Line> GetAllLines(List<BuildingObject> buildings, BuildingObject? ignoreBuilding) =>
        [.. buildings.Where(building => building != ignoreBuilding).Select(building => new Line(building.LeftX(), building.RightX()))];

    public static DimensionInfo SplitInDimension(float startX, float endX, List<Line> lines)
    {
        var (left, right) = (MathF.Min(startX, endX), MathF.Max(startX, endX));
        var info = new DimensionInfo();
        var free = left; // the first place that nothing covers yet
        foreach (var line in MergeLinesInPlane(lines))
        {
            if (!MathHelper.FasterLineSegmentIntersectionPlane(line._LeftX, line._RightX, left, right))
                continue;
            var covered = new Line(MathF.Max(left, line._LeftX), MathF.Min(right, line._RightX));
            if (line._LeftX > left)
                info._EmptyPlaces.Add(new(free, covered._LeftX));
            info._FullPlace.Add(covered);
            free = covered._RightX;
        }

        if (free < right)
            info._EmptyPlaces.Add(new(free, right));
        // Callers get at least one empty place: under complete cover it is the whole stretch,
        // while the covered share still tells that it is full.
        if (info._EmptyPlaces.Count == 0)
            info._EmptyPlaces.Add(new(left, right));
        info._FullPlacePercent = GetLengthLines(info._FullPlace) / (right - left);
        return info;
    }

    /// <summary>Joins what meets, from left to right. Touching ends meet.</summary>
    public static List<Line> MergeLinesInPlane(List<Line> lines)
    {
        var merged = new List<Line>();
        // Sorted by left end, a line can only meet the last merged one. The larger right end is
        // kept because a line may lie inside it: 0 to 10, 2 to 5 and 10 to 12 become 0 to 12.
        foreach (var line in lines.Select(line => new Line(MathF.Min(line._LeftX, line._RightX), MathF.Max(line._LeftX, line._RightX))).OrderBy(line => line._LeftX))
        {
            if (merged.Count > 0 && merged[^1] is var last && line._LeftX <= last._RightX)
                merged[^1] = last with { _RightX = MathF.Max(last._RightX, line._RightX) };
            else
                merged.Add(line);
        }

        return merged;
    }

    public static float GetLengthLines(List<Line> lines) => lines.Sum(line => line.GetLength());

    public static BuildingCollisionInfo GetBuildingCollisionInfo(List<BuildingObject> buildings, BuildingObject? IgnoreBuilding)
    {
        var info = new BuildingCollisionInfo();
        foreach (var building in buildings)
        {
            // The share of this building that the others hide together, not pair by pair; Squeeze
            // needs it to see how much more it can bear.
            if (building != IgnoreBuilding)
                info._CollisionInfo[building] = GetCover(building.LeftX(), building.RightX(), buildings.Where(other => other != building && other != IgnoreBuilding));
        }

        return info;
    }

    public static BuildingCollisionInfo.Info GetBuildingCollisionInfo(float leftAX, float rightAX, List<BuildingObject> buildings) =>
        GetCover(leftAX, rightAX, buildings);

    /// <summary>The middle of a new building that reaches into the neighbours of a gap as far as they still allow; not a number when that isn't far enough.</summary>
    public float GetPossiblePosition(
        float newWidth, float leftWidth, float leftX, float leftPercent, float rightWidth, float rightX, float rightPercent, Line emptyPlace, List<BuildingObject> buildings)
    {
        // What this neighbour can still give, in units of length; a width of 0, as for a layer's
        // end, gives nothing.
        var freeLeft = (1 - MathHelper._getTBasic(leftPercent, AcceptCollisionRange, limit: true)) * leftWidth;
        var freeRight = (1 - MathHelper._getTBasic(rightPercent, AcceptCollisionRange, limit: true)) * rightWidth;
        var over = newWidth - emptyPlace.GetLength();
        // Squeeze asks only for gaps that are too narrow, so what is missing is above 0. Past this
        // check the sum is at least as large, and the divisions below never meet a zero.
        if (over > freeLeft + freeRight)
            return float.NaN;
        // Each side gives in proportion to its allowance. For a width of 10 in a gap from 0 to 8,
        // with allowances of 3 and 1, the edges become -1.5 and 8.5 and the middle 3.5.
        var left = leftX - over * freeLeft / (freeLeft + freeRight);
        var right = rightX + over * freeRight / (freeLeft + freeRight);
        var x = (left + right) / 2;
        // The neighbours' allowances say nothing of the new building's own cover, so it is
        // measured here against the whole list.
        var covered = GetBuildingCollisionInfo(x - newWidth / 2, x + newWidth / 2, buildings)._Percent;
        return covered <= AcceptCollisionRange ? x : float.NaN;
    }

    /// <summary>The smallest distance between the middles of two neighbours.</summary>
    public float GetSpace(BuildingObject current, BuildingObject next) =>
        current.Width() / 2 + next.Width() / 2 - MathF.Min(current.Width(), next.Width()) * AcceptCollisionRange * 0.5f;

    private float Squeeze(float width, Line gap, BuildingCollisionInfo collisions, List<BuildingObject> buildings)
    {
        // A layer's end gives no way.
        var (left, right) = (new Side(0, gap._LeftX, 1), new Side(0, gap._RightX, 1));
        var hasNeighbour = false;
        foreach (var (building, info) in collisions._CollisionInfo)
        {
            // Gaps don't know their neighbours; they are found again by the edge they share. When
            // several buildings end at the same edge, the one visited last counts.
            if (MathHelper.IsEquel(info._RightX, gap._LeftX))
                left = new(building.Width(), info._RightX, info._Percent);
            else if (MathHelper.IsEquel(info._LeftX, gap._RightX))
                right = new(building.Width(), info._LeftX, info._Percent);
            else
                continue;
            hasNeighbour = true;
        }

        return hasNeighbour
            ? GetPossiblePosition(width, left.Width, left.X, left.Percent, right.Width, right.X, right.Percent, gap, buildings)
            : float.NaN;
    }

    private static BuildingCollisionInfo.Info GetCover(float left, float right, IEnumerable<BuildingObject> others)
    {
        // Takes the building itself as the stretch to split, so the covered share is relative to
        // its own width.
        List<Line> lines = [.. others.Select(other => new Line(other.LeftX(), other.RightX()))];
        return new(SplitInDimension(left, right, lines)._FullPlacePercent, left, right);
    }

    private readonly record struct Side(float Width, float X, float Percent);
}
