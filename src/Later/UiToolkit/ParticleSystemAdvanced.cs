using Velmarin.Game.UiToolkit;

namespace Velmarin.Later.UiToolkit;

/// <summary>Gives the particles of its object a picture and one of four ways to be drawn. Their materials are shared by all.</summary>
public sealed class ParticleSystemAdvanced : Component
{
    private Particles? m_ParticleSystem;

    /// <summary>The object is gone once all particles are.</summary>
    public bool _AutoDestroy { get; init; } = true;
    public bool _BlendModeAdd { get; set; }

    /// <summary>The picture counts as grey and takes the particles' colours.</summary>
    public bool _Colorize { get; set; } = true;

    /// <summary>None: the particles are drawn as they were.</summary>
    public Sprite? _Texture { get; set; }

    public void Refresh()
    {
        if (m_ParticleSystem is not { } system || _Texture is null)
            return;
        system.Setup = system.Setup with { Sprite = _Texture, Frames = [] };
        var shared = SharedMSTOld.Instance;
        system.Material = (_Colorize, _BlendModeAdd) switch
        {
            (true, true) => shared.MATERIAL_DEFAULT_COLORIZE_ADD,
            (true, false) => shared.MATERIAL_DEFAULT_COLORIZE_NORMAL,
            (false, true) => shared.MATERIAL_DEFAULT_ADD,
            _ => shared.MATERIAL_DEFAULT_NORMAL,
        };
    }

    protected override void HandleEnabled()
    {
        base.HandleEnabled();
        m_ParticleSystem = Object.Get<Particles>();
        if (_AutoDestroy)
            m_ParticleSystem?.WhenDone = WhenDone.Destroy;
        Refresh();
    }

    protected override void HandleDisabled()
    {
        m_ParticleSystem?.Material = null;
        base.HandleDisabled();
    }
}

/// <summary>Pulls all particles that were on and below its object at the start.</summary>
public sealed class ParticleGravity : Component
{
    private readonly List<Particles> systems = [];

    /// <summary>Units a second, gained each second.</summary>
    public float x { get; set; }
    public float y { get; set; } = -1;

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Object.GetAll(systems, inactiveToo: true);
    }

    protected override void Step()
    {
        base.Step();
        var gravity = new Vector2(x, y);
        foreach (var system in systems)
        {
            if (system.Setup.Gravity != gravity)
                system.Setup = system.Setup with { Gravity = gravity };
        }
    }
}
