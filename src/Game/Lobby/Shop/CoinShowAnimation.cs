namespace Velmarin.Game.Lobby;

/// <summary>Heaps a pack's coins up, one by one and the lowest first, until its finished picture takes their place.</summary>
public sealed class CoinShowAnimation : Graphic
{
    private const float Flash = 1.5f;
    private const float FlashSeconds = 0.12f;
    private const float DropHeight = 26;

    /// <summary>For each coin how many lie before it.</summary>
    private int[] turns = [];
    private float time;

    public required Sprite Sprite { get; init; }

    /// <summary>In the order in which they are drawn.</summary>
    public required PileCoin[] Coins { get; init; }

    /// <summary>Seconds between two coins.</summary>
    public required float Pause { get; init; }

    /// <summary>What holds the coins, before and behind them.</summary>
    public required SceneObject[] Holders { get; init; }
    public required SceneObject Finished { get; init; }

    /// <summary>Only what holds the coins is there.</summary>
    public void Hide()
    {
        time = float.NegativeInfinity;
        SetFinished(false);
    }

    /// <summary>The first coin comes.</summary>
    public void Show() => time = 0;

    /// <summary>All coins are there.</summary>
    public void Finish() => SetFinished(true);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        turns = new int[Coins.Length];
        var lowestFirst = Enumerable.Range(0, Coins.Length).OrderBy(i => Coins[i].Y).ToArray();
        for (var turn = 0; turn < lowestFirst.Length; turn++)
            turns[lowestFirst[turn]] = turn;
    }

    protected override void Step()
    {
        base.Step();
        time += (float)World.Current.Clock.Delta;
        if (time > Coins.Length * Pause + FlashSeconds)
            Finish();
    }

    protected override void Draw(DrawList list)
    {
        ref readonly var matrix = ref Object.WorldMatrix;
        for (var i = 0; i < Coins.Length; i++)
        {
            var age = time - turns[i] * Pause;
            if (age < 0)
                continue;
            var fresh = MathF.Max(0, 1 - age / FlashSeconds);
            var coin = Coins[i];
            var (sin, cos) = MathF.SinCos(float.DegreesToRadians(coin.Angle));
            var right = new Vector2(cos, sin) * (Sprite.Size.X * coin.Width / 100);
            var up = new Vector2(-sin, cos) * (Sprite.Size.Y * coin.Height / 100);
            var start = new Vector2(coin.X, coin.Y + fresh * fresh * DropHeight) - right * Sprite.Pivot.X - up * Sprite.Pivot.Y;
            var light = 1 + Flash * fresh;
            var color = new Vector4(light, light, light, 1 - fresh * fresh);
            var uv = Sprite.Uv;
            var corners = list.Quad(Sprite.Texture, Material, uv);
            corners[0] = new(Vector2.Transform(start, matrix), new(uv.X, uv.Y), color);
            corners[1] = new(Vector2.Transform(start + right, matrix), new(uv.Right, uv.Y), color);
            corners[2] = new(Vector2.Transform(start + right + up, matrix), new(uv.Right, uv.Top), color);
            corners[3] = new(Vector2.Transform(start + up, matrix), new(uv.X, uv.Top), color);
        }
    }

    private void SetFinished(bool isFinished)
    {
        Enabled = !isFinished;
        Finished.Active = isFinished;
        foreach (var holder in Holders)
            holder.Active = !isFinished;
    }
}

/// <summary>A coin's place in the pile, its turn in degrees, and its size in per cent of the sprite's.</summary>
public readonly record struct PileCoin(int X, int Y, int Angle, int Width, int Height);
