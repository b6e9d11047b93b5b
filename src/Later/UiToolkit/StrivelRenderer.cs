using Velmarin.Game.Foundation;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>
/// Draws a line through points, each with a width and a colour of its own, with a texture along it. Lines of the same
/// kind share their material.
/// </summary>
public sealed class StrivelRenderer : Component
{
    private MeshGraphic? graphic;

    /// <summary>The points are places in the world, not on its object.</summary>
    public bool useWorldSpace { get; init; }

    /// <summary>Each corner halves its angle; else it leans towards the corner before it.</summary>
    public bool useStraightTangent { get; init; }

    /// <summary>Built once: it then turns itself off and stays seen.</summary>
    public bool isStatic { get; init; }

    /// <summary>What follows its values in every frame.</summary>
    public bool updateVerts { get; set; } = true;
    public bool updateUvs { get; set; } = true;
    public bool updateColors { get; set; } = true;

    /// <summary>The texture's place along the line, in units, and across it.</summary>
    public float offsetU { get; set; }
    public float offsetV { get; set; }

    /// <summary>How often the texture comes in a unit of the line, and across it.</summary>
    public float tilingU { get; set; } = 1;
    public float tilingV { get; set; } = 1;

    public List<StrivelPoint> points { get; init; } = [];
    public Rgba colorTint { get; set; } = Rgba.White;
    public float widthMultiplier { get; set; } = 1;
    public StrivelMeshBuffer lineMeshBuffer { get; } = new();

    /// <summary>To come more than once along the line it must repeat itself. None: the colours alone.</summary>
    public Texture? _Texture { get; set; }

    /// <summary>The colours dye the texture.</summary>
    public bool _Colorize { get; set; }
    public bool _BlendModeAdd { get; set; }
    public int _LayerOrder { get; set; }

    /// <summary>Call it after a change of texture, blending or order.</summary>
    public void Refresh()
    {
        var shared = SharedMSTOld.Instance;
        var mesh = GetMeshRenderer();
        (mesh.Mesh, mesh.Texture, mesh.Order) = (lineMeshBuffer.Mesh, _Texture, _LayerOrder);
        mesh.Material = (_Colorize, _BlendModeAdd) switch
        {
            (true, true) => shared.MATERIAL_DEFAULT_COLORIZE_ADD,
            (true, false) => shared.MATERIAL_DEFAULT_COLORIZE_NORMAL,
            (false, true) => shared.MATERIAL_DEFAULT_ADD,
            _ => shared.MATERIAL_DEFAULT_NORMAL,
        };
    }

    public MeshGraphic GetMeshRenderer() => graphic ??= Object.Get<MeshGraphic>() ?? Object.Add<MeshGraphic>();

    public void UpdateCompleteLine() => Update(vertices: true, uvs: true, colors: true);

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        Refresh();
        GetMeshRenderer().Enabled = true;
    }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        if (points.Count == 0)
            points.AddRange([new() { pos = new(0, 1) }, new() { pos = new(0, 2) }]);
        UpdateCompleteLine();
        Enabled = !isStatic;
    }

    protected override void Step()
    {
        base.Step();
        Update(updateVerts, updateUvs, updateColors);
    }

    protected override void HandleDisabled()
    {
        if (!isStatic)
            GetMeshRenderer().Enabled = false;
        base.HandleDisabled();
    }

    private void Update(bool vertices, bool uvs, bool colors)
    {
        if (vertices)
            lineMeshBuffer.UpdateVertices(points, useWorldSpace ? Object : null, useStraightTangent, widthMultiplier);
        if (uvs)
            lineMeshBuffer.UpdateUVs(points, new(offsetU, offsetV), new(tilingU, tilingV));
        if (colors)
            lineMeshBuffer.UpdateColors(points, colorTint);
    }
}

/// <summary>Lets the line on its object swell and shrink.</summary>
public sealed class StrivelRendererAnimator : UpdateInEditor
{
    private float m_CurrentT;
    private StrivelRenderer? m_StrivelRenderer;

    public bool _AnimationWidtth { get; set; }

    /// <summary>From the first width to the second and back.</summary>
    public Vector2 _Width { get; set; } = new(1, 0.5f);

    /// <summary>Seconds there and back.</summary>
    public float _Time { get; set; } = 1;

    protected override void UpdateInternal()
    {
        m_StrivelRenderer ??= Object.Get<StrivelRenderer>();
        if (!_AnimationWidtth || m_StrivelRenderer is null)
            return;
        m_CurrentT = (m_CurrentT + GetDeltaTime() / _Time) % 1;
        m_StrivelRenderer.widthMultiplier = float.Lerp(_Width.X, _Width.Y, MathF.Sin(m_CurrentT * MathF.PI));
    }
}
