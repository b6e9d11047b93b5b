namespace Velmarin.Platform;

/// <summary>Pointer, wheel and back key of the frame, and the road of each press to its target. The position is in world units.</summary>
public sealed class PointerInput
{
    private const float WheelStep = 0.1f;
    private const float EchoSeconds = 0.25f;
    private const float EchoDistance = 40;
    private const double LongestFrame = 0.05;
    private readonly Locks locks = new();
    private readonly List<ScrollView> scrollViews = [];
    private readonly KeyPress keyPress = new();
    private List<InputEvent> waiting = [];
    private List<InputEvent> current = [];
    private PointerPress press;
    private InputField? focus;
    private bool backHeld;
    private Vector2 tapPlace;
    private double sinceTap = double.MaxValue;
    private Vector2 echoPlace;
    private double echoLeft;

    public Vector2 Position { get; private set; }

    /// <summary>True for the one frame of the press.</summary>
    public bool Pressed { get; private set; }
    public bool Down { get; private set; }

    /// <summary>True for the one frame of the release; a short click has both in one frame.</summary>
    public bool Released { get; private set; }

    /// <summary>0.1 a notch, up positive.</summary>
    public float Wheel { get; private set; }

    /// <summary>Escape, true for the frame of the press.</summary>
    public bool BackPressed { get; private set; }

    public Fingers Fingers { get; } = new();

    /// <summary>The thing in front under the pointer is a widget or a graphic that stops it, not a click area. Right at any time.</summary>
    public bool OverInterface => PointerTargets.Find(World.Current, Position) is { Front: not null, Target: not ClickArea };

    /// <summary>A text field has the focus: the window should deliver typed text.</summary>
    public bool WantsText => Focus is not null;

    internal InputField? Focus
    {
        get => focus is { ActiveAndEnabled: true } ? focus : null;
        set
        {
            if (focus == value)
                return;
            var before = focus;
            focus = value;
            before?.FocusChanged();
            value?.FocusChanged();
        }
    }

    public bool IsBlocked => locks.IsHeld;

    /// <summary>No press begins while any living owner blocks.</summary>
    public void Block(IDestroyable owner) => locks.Set(owner, isHeld: true);

    public void Unblock(IDestroyable owner) => locks.Set(owner, isHeld: false);

    /// <summary>
    /// What the player has tapped goes or is covered: for a moment another press at that place was still meant for it and
    /// reaches nothing, so that the second of two fast taps doesn't hit what comes there.
    /// </summary>
    public void IgnoreEcho()
    {
        if (sinceTap < EchoSeconds)
            (echoPlace, echoLeft) = (tapPlace, EchoSeconds);
    }

    /// <summary>The press that runs was meant for something else, such as two fingers: nobody hears of its end.</summary>
    public void CancelPress()
    {
        press.Cancel();
        Down = false;
    }

    /// <summary>Takes what the window or a test saw; it counts in the next frame, in order.</summary>
    public void Feed(in InputEvent e) => waiting.Add(e);

    /// <summary>Start of a frame: edges, then pointer events on click areas and widgets.</summary>
    internal void BeginFrame()
    {
        (current, waiting) = (waiting, current);
        waiting.Clear();
        var passed = Math.Min(World.Current.Clock.RealDelta, LongestFrame); // taps made during a long frame arrive after it
        (sinceTap, echoLeft) = (sinceTap + passed, echoLeft - passed);
        keyPress.Translate(current, isFree: !press.IsDown && !IsBlocked && Focus is null);
        Fingers.Read(current);
        ReadEdges();
        var end = Position;
        foreach (var e in current)
        {
            try
            {
                Handle(e);
            }
            catch (Exception error)
            {
                World.Current.Log.Report(error, $"Input {e.Kind}");
            }
        }

        Position = end;
    }

    /// <summary>Before the late steps: scroll views move on and report.</summary>
    internal void ReportScrolls()
    {
        var delta = (float)World.Current.Clock.Delta;
        for (var i = 0; i < scrollViews.Count; i++)
            scrollViews[i].Advance(delta);
    }

    /// <summary>A field that was switched off does not get the focus back by itself.</summary>
    internal void Leave(InputField field)
    {
        if (focus == field)
            Focus = null;
    }

    internal void Add(ScrollView view) => scrollViews.Add(view);

    // Kept in order; one that goes while they report is at worst missed for a frame.
    internal void Remove(ScrollView view) => scrollViews.Remove(view);

    // All edges are known before the first listener runs.
    private void ReadEdges()
    {
        (Pressed, Released, BackPressed, Wheel) = (false, false, false, 0);
        var blocked = IsBlocked;
        foreach (var e in current)
        {
            switch (e.Kind)
            {
                case InputKind.Move:
                    Position = e.Position;
                    break;
                case InputKind.Press when !blocked && !IsEcho(e):
                    Position = e.Position;
                    Pressed = Down = true;
                    break;
                case InputKind.Release:
                    Position = e.Position;
                    if (Down)
                        (tapPlace, sinceTap) = (Position, 0);
                    Released |= Down;
                    Down = false;
                    break;
                case InputKind.Wheel when !blocked:
                    Wheel += e.Amount * WheelStep;
                    break;
                case InputKind.KeyDown when e.Key == Key.Back:
                    BackPressed |= !backHeld;
                    backHeld = true;
                    break;
                case InputKind.KeyUp when e.Key == Key.Back:
                    backHeld = false;
                    break;
            }
        }
    }

    private void Handle(in InputEvent e)
    {
        var world = World.Current;
        switch (e.Kind)
        {
            case InputKind.Move:
                Position = e.Position;
                press.MoveTo(e.Position);
                break;
            case InputKind.Press when !press.IsDown && !IsBlocked && !IsEcho(e):
                Position = e.Position;
                if (world.Debug.TakePress(e.Position))
                    break;
                Begin(PointerTargets.Find(world, e.Position));
                break;
            case InputKind.Release:
                Position = e.Position;
                press.MoveTo(e.Position);
                press.End(e.Position);
                break;
            case InputKind.Wheel when !IsBlocked:
                Scroll(PointerTargets.Find(world, Position).Front?.Object, e.Amount);
                break;
            case InputKind.KeyDown:
                Focus?.KeyDown(e);
                break;
            case InputKind.Text when e.Text is not null:
                Focus?.Insert(e.Text);
                break;
            case InputKind.Focus:
                world.SetFocus(e.On);
                break;
            case InputKind.Minimised:
                world.SetPaused(e.On);
                break;
        }
    }

    private bool IsEcho(in InputEvent e) => echoLeft > 0 && Vector2.Distance(e.Position, echoPlace) < EchoDistance;

    private void Begin(in PointerHit hit)
    {
        if (hit.Target != focus)
            Focus = null;
        press = PointerPress.Begin(hit, Position);
        press.Tell();
    }

    private static void Scroll(SceneObject? from, float notches)
    {
        for (; from is not null; from = from.Parent)
        {
            if (from.Get<ScrollView>() is { ActiveAndEnabled: true, Interactable: true } view && view.TurnWheel(notches))
                return;
        }
    }
}
