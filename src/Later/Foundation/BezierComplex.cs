namespace Velmarin.Later.Foundation;

/// <summary>A chain of cubic Bezier curves through nodes; one time from 0 to 1 runs over the whole chain.</summary>
public sealed class BezierComplex
{
    public Vector3[] nodes = [];

    /// <summary>Each node's control point before it.</summary>
    public Vector3[] handlesA = [];

    /// <summary>Each node's control point after it.</summary>
    public Vector3[] handlesB = [];

    /// <summary>The middle of nowhere for a time outside 0 to 1 and for fewer than two nodes.</summary>
    public Vector3 GetPointAtTime(float t)
    {
        if (!Covers(t))
            return Vector3.Zero;
        var i = GetSegmentAtTime(ref t);
        return t == 0 ? nodes[i] : CalculatePosition(t, nodes[i], handlesB[i], handlesA[i + 1], nodes[i + 1]);
    }

    public Vector3 GetTangentAtTime(float t)
    {
        if (!Covers(t))
            return Vector3.Zero;
        var i = GetSegmentAtTime(ref t);
        if (t == 0)
            return i == nodes.Length - 1 ? nodes[i] - handlesA[i] : handlesB[i] - nodes[i];
        return CalculateTangent(t, nodes[i], handlesB[i], handlesA[i + 1], nodes[i + 1]);
    }

    /// <summary>Answers the segment and makes t the time within it.</summary>
    public int GetSegmentAtTime(ref float t)
    {
        var along = t * (nodes.Length - 1);
        var segment = (int)along;
        t = along - segment;
        return segment;
    }

    public static Vector3 CalculatePosition(float t, Vector3 p0, Vector3 p1, Vector3 p2, Vector3 p3)
    {
        var u = 1 - t;
        return u * u * u * p0 + 3 * u * u * t * p1 + 3 * u * t * t * p2 + t * t * t * p3;
    }

    public static Vector3 CalculateTangent(float t, Vector3 p0, Vector3 h0, Vector3 h1, Vector3 p1)
    {
        var u = 1 - t;
        return 3 * u * u * (h0 - p0) + 6 * u * t * (h1 - h0) + 3 * t * t * (p1 - h1);
    }

    /// <summary>A row for each segment: its two nodes, then the control points after the first and before the second. None without a segment.</summary>
    public Vector3[][]? GetBezierInHandlesFormat() => nodes.Length < 2
        ? null
        : [.. Enumerable.Range(0, nodes.Length - 1).Select(i => new[] { nodes[i], nodes[i + 1], handlesB[i], handlesA[i + 1] })];

    public int GetNumberOfSegment() => Math.Max(nodes.Length - 1, 0);

    public void DeleteAllNodes() => nodes = handlesA = handlesB = [];

    public void DeleteNode(int i)
    {
        if (!IsNode(i, "DELETE a node"))
            return;
        nodes = nodes.RemoveAt(i);
        handlesA = handlesA.RemoveAt(i);
        handlesB = handlesB.RemoveAt(i);
    }

    public void InsertNode(int i, Vector3 p, Vector3 h1, Vector3 h2)
    {
        if (i < 0 || i > nodes.Length)
        {
            World.Current.Log.Error($"No node can be inserted at {i}. Max node index : {nodes.Length}");
            return;
        }

        nodes = [.. nodes[..i], p, .. nodes[i..]];
        handlesA = [.. handlesA[..i], h1, .. handlesA[i..]];
        handlesB = [.. handlesB[..i], h2, .. handlesB[i..]];
    }

    /// <summary>The handles go with their node.</summary>
    public void MoveNode(Vector3 p, int i)
    {
        if (!IsNode(i, "MOVE a node"))
            return;
        var way = p - nodes[i];
        nodes[i] = p;
        handlesA[i] += way;
        handlesB[i] += way;
    }

    public void MoveHandle(Vector3 p, int i, bool handleA)
    {
        if (IsNode(i, "MOVE an handle"))
            (handleA ? handlesA : handlesB)[i] = p;
    }

    private bool Covers(float t) => t is >= 0 and <= 1 && nodes.Length >= 2;

    private bool IsNode(int i, string wish)
    {
        if ((uint)i < (uint)nodes.Length)
            return true;
        World.Current.Log.Error(
            $"You are  trying to {wish} which does not exist. Max node index : {nodes.Length - 1} . Index wanted : {i}");
        return false;
    }
}
