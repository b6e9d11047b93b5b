using Velmarin.Game.Foundation;

namespace Velmarin.Later.UiToolkit;

/// <summary>Shows pictures one after another on its object, once or again and again.</summary>
public sealed class SpriteSheet : UpdateInEditorCore
{
    private float m_CurrentTime; // in frames
    private int m_lastIndex = -1;
    private bool m_Completed;

    public required IReadOnlyList<Sprite> m_Sprites { get; init; }

    /// <summary>Pictures a second.</summary>
    public int _Fps { get; init; } = 30;
    public bool _Loop { get; init; } = true;

    /// <summary>Shows nothing after the last one.</summary>
    public bool _EndFrameDisable { get; init; }
    public bool _EndFrameSetActiveFalse { get; init; }

    /// <summary>A negative one leaves the start to chance.</summary>
    public int _StartFrame { get; init; }

    /// <summary>Begins anew whenever it is enabled.</summary>
    public bool AutoStart { get; init; } = true;

    public void GotoAndPlay(int frame)
    {
        (m_CurrentTime, m_Completed, m_lastIndex) = (frame, false, frame);
        SetExactFrame(frame);
    }

    public void GotoAndPlayRandom() => GotoAndPlay(World.Current.EffectRandom.Int(0, m_Sprites.Count));

    /// <summary>Back to the start.</summary>
    public void SetFrame()
    {
        if (_StartFrame < 0)
            GotoAndPlayRandom();
        else
            GotoAndPlay(_StartFrame);
    }

    /// <summary>One that isn't there changes nothing.</summary>
    public void SetExactFrame(int frame)
    {
        if (frame >= 0 && frame < m_Sprites.Count)
            Show(m_Sprites[frame]);
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        if (AutoStart)
            SetFrame();
    }

    protected override void OnUpdate()
    {
        if (m_Completed || m_Sprites.Count == 0)
            return;
        m_CurrentTime += GetDeltaTime() * _Fps;
        if (m_CurrentTime >= m_Sprites.Count)
        {
            m_CurrentTime = _Loop ? 0 : m_Sprites.Count - 1;
            m_Completed = !_Loop;
        }

        var frame = (int)m_CurrentTime;
        if (frame != m_lastIndex)
            SetExactFrame(m_lastIndex = frame);
        if (m_Completed && _EndFrameDisable)
            Show(null);
        if (m_Completed && _EndFrameSetActiveFalse)
            Object.Active = false;
    }

    private void Show(Sprite? sprite)
    {
        if (Object.Get<ImageGraphic>() is { } image)
            (image.Sprite, image.Enabled) = (sprite ?? image.Sprite, sprite is not null); // without one it would be a plain area
        else
            Object.Get<SpriteGraphic>()?.Sprite = sprite;
    }
}

/// <summary>Shows the cells of one texture one after another, from the upper left one on. All with the same settings run in step.</summary>
public sealed class SpriteSheetShaderUV : UpdateInEditor
{
    private int m_lastIndex = -1;

    public int colCount { get; init; } = 4;
    public int rowCount { get; init; } = 4;

    /// <summary>The first cell.</summary>
    public int rowNumber { get; init; }
    public int colNumber { get; init; }
    public int totalCells { get; init; } = 16;

    /// <summary>Cells a second.</summary>
    public int fps { get; init; } = 30;

    private TextureGraphic? Picture => field ??= Object.Get<TextureGraphic>();

    protected override void UpdateInternal()
    {
        var index = (int)(GetTime() * fps) % totalCells;
        if (index == m_lastIndex || Picture is not { } picture)
            return;
        m_lastIndex = index;
        var cell = new Vector2(1f / colCount, 1f / rowCount);
        var (column, row) = (index % colCount + colNumber, index / colCount + rowNumber);
        picture.Tiling = cell;
        picture.Offset = new(column * cell.X, 1 - (row + 1) * cell.Y);
    }
}
