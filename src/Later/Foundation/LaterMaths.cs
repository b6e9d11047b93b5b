using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Geometry that nothing reckons with yet.</summary>
public static class LaterMaths
{
    extension(MathHelper)
    {
        /// <summary>Depth doesn't count.</summary>
        public static bool EqVector(Vector3 vec1, Vector3 vec2, EqualseType type = EqualseType.ALL) => type switch
        {
            EqualseType.VER => MathHelper.IsEquel(vec1.Y, vec2.Y),
            EqualseType.HOR => MathHelper.IsEquel(vec1.X, vec2.X),
            EqualseType.ALL => MathHelper.IsEquel(vec1.X, vec2.X) && MathHelper.IsEquel(vec1.Y, vec2.Y),
            _ => false,
        };

        public static float _getT(float tStart, float tEnd, float tCurrent) => (tCurrent - tStart) / (tEnd - tStart);
        public static bool IsRange(int found, int from, int to) => from <= found && found <= to;

        /// <summary>The remainder by a whole turn, with the sign of the angle.</summary>
        public static float NormalizeAngle(float radians) => radians % 360;

        /// <summary>Only the widths count.</summary>
        public static bool FasterLineSegmentIntersectionPlane(Vector3 PointA, Vector3 PointB, Vector3 PointC, Vector3 PointD) =>
            MathHelper.FasterLineSegmentIntersectionPlane(PointA.X, PointB.X, PointC.X, PointD.X);

        /// <summary>The unit direction from start to goal; up when they coincide.</summary>
        public static Vector3 VectorDirectionFromPosition(Vector3 start, Vector3 goal)
        {
            var (sin, cos) = MathF.SinCos(MathF.Atan2(goal.X - start.X, goal.Y - start.Y));
            return new(sin, cos, 0);
        }

        /// <summary>A normal of a direction.</summary>
        public static Vector3 PrepDirection(bool negative, Vector3 direction) =>
            negative ? new(-direction.Y, direction.X, 0) : new(direction.Y, -direction.X, 0);

        /// <summary>Where two lines cross; none for parallel ones. With lines set, both stretches must hold the point.</summary>
        public static Vector2? _lineLineColistion(Vector2 LinePointA, Vector2 LinePointB, Vector2 LinePointD, Vector2 LinePointC, bool lines)
        {
            var (a, b, c, d) = (LinePointA, LinePointB, LinePointC, LinePointD);
            var denominator = (b.Y - a.Y) * (d.X - c.X) - (a.X - b.X) * (c.Y - d.Y);
            if (denominator == 0)
                return null;
            var e = a.Y * b.X - a.X * b.Y;
            var f = d.Y * c.X - d.X * c.Y;
            var point = new Vector2((a.X - b.X) * f - e * (d.X - c.X), e * (c.Y - d.Y) - (b.Y - a.Y) * f) / denominator;
            return lines && !(IsBetween(a, b) && IsBetween(c, d)) ? null : point;

            bool IsBetween(Vector2 from, Vector2 to)
            {
                var length = Vector2.DistanceSquared(from, to);
                return Vector2.DistanceSquared(point, from) <= length && Vector2.DistanceSquared(point, to) <= length;
            }
        }

        /// <summary>Whether a point lies in a rectangle that is widened by the tolerance.</summary>
        public static bool _getRecRange(Vector2 requestPoint, Vector2 rectTopLeft, Vector2 rectBottomRight, float tolerance)
        {
            var from = rectTopLeft - new Vector2(tolerance);
            var to = rectBottomRight + new Vector2(tolerance);
            return IsInside(requestPoint.X, from.X, to.X) && IsInside(requestPoint.Y, from.Y, to.Y);

            static bool IsInside(float value, float a, float b) => value > MathF.Min(a, b) && value < MathF.Max(a, b);
        }

        /// <summary>A zigzag from start to goal; the first side is drawn by chance.</summary>
        public static Vector3[] CurvePointsBetween(Vector3 start, Vector3 goal, float bouncOffset, int bouncesNumber) =>
            MathHelper.CurvePointsBetween(start, goal, new Vector2(bouncOffset), bouncesNumber);

        /// <summary>The same with an offset drawn for each point.</summary>
        public static Vector3[] CurvePointsBetween(Vector3 start, Vector3 goal, Vector2 bouncOffset, int bouncesNumber)
        {
            var random = World.Current.EffectRandom;
            var points = new Vector3[bouncesNumber + 2];
            (points[0], points[^1]) = (start, goal);
            var way = new Vector2(goal.X - start.X, goal.Y - start.Y);
            var direction = way == Vector2.Zero ? Vector3.Zero : new Vector3(Vector2.Normalize(way), 0);
            var side = random.Int(0, 2) == 0;
            for (var i = 1; i <= bouncesNumber; i++, side = !side)
            {
                points[i] = MathHelper._pointOnLine(start, goal, i / (bouncesNumber + 1f))
                    + MathHelper.PrepDirection(side, direction) * random.Float(bouncOffset.X, bouncOffset.Y);
            }

            return points;
        }
    }
}

public enum EqualseType { VER = 0, HOR = 1, ALL = 2 }
