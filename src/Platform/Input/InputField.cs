/*
 * Edits one line of text from the keys, typed characters and pointer events that PointerInput
 * passes on. Player edits go through Replace, which writes Text, places the caret and then raises
 * Changed; arrow keys and the pointer go through MoveTo. Both finish in Moved, which restarts the
 * blink, scrolls the label and announces the new look. Caret and anchor are indices into Text and
 * are equal when nothing is selected. The graphic that HandleCreated adds to the label's object
 * reads this state to draw selection and caret.
 */
using System.Globalization;

namespace Velmarin.Platform;

/// <summary>A line of text that the player writes: caret, selection, clipboard; Enter submits.</summary>
public sealed class InputField : Widget
{
    private int anchor; // where the selection began; the caret is its other end
    /// <summary>
    /// The label's x when the text is not shifted, read in HandleCreated; KeepCaretInSight measures
    /// its shift from here.
    /// </summary>
    private float restingX;

    /// <summary>Shows the text; on an object of its own below the field. A text wider than its rectangle moves with the caret.</summary>
    public required Label Label
    {
        get;
        init
        {
            field = value;
            value.Tags = value.Wrap = false;
            // An object initializer may set Text before Label; that setter finds no label yet, so
            // the text is handed over here.
            value.Text = Text;
        }
    }

    public string Text
    {
        get;
        set
        {
            value ??= "";
            if (field == value)
                return;
            field = value;
            (Caret, anchor) = (Math.Min(Caret, value.Length), Math.Min(anchor, value.Length));
            // The label needs the new text first, because KeepCaretInSight measures positions on
            // it.
            Label?.Text = value;
            KeepCaretInSight();
            LookChanged.Dispatch();
        }
    } = "";

    /// <summary>Most characters that can be typed; 0 = no limit.</summary>
    public int MaxLength { get; set; }

    /// <summary>Where Enter and Tab lead in a form; without one Enter submits.</summary>
    public InputField? Next { get; set; }

    public bool Focused
    {
        get => World.Current.Input.Focus == this;
        set
        {
            // Writing false counts only for the field that has the focus, so it can't take the
            // focus from another one.
            if (value)
                World.Current.Input.Focus = this;
            else if (Focused)
                World.Current.Input.Focus = null;
        }
    }

    /// <summary>Caret and selection as indices into the text.</summary>
    public int Caret { get; private set; }
    public int SelectionStart => Math.Min(Caret, anchor);
    public int SelectionEnd => Math.Max(Caret, anchor);

    /// <summary>The player changed the text; code that writes it does not raise it.</summary>
    public Signal<string> Changed { get; } = new();
    public Signal<string> Submitted { get; } = new();

    internal double CaretMovedAt { get; private set; }

    internal void FocusChanged()
    {
        // The field that loses the focus is told too, and it may be destroyed by then.
        if (!IsDestroyed)
            LookChanged.Raise(this);
    }

    internal void Insert(string typed)
    {
        if (!Interactable)
            return;
        var clean = string.Concat(typed.Where(letter => !char.IsControl(letter)));
        // Typing replaces the selection, so selected characters count as free: with MaxLength 10
        // and 9 characters, 3 of them selected, room is 10 - (9 - 3) = 4. It is negative when code
        // wrote a longer text.
        var room = MaxLength > 0 ? MaxLength - (Text.Length - (SelectionEnd - SelectionStart)) : int.MaxValue;
        // A cut between the two halves of a surrogate pair moves one back, so no half character
        // gets in.
        if (clean.Length > room)
            clean = clean[..(room > 0 && char.IsHighSurrogate(clean[room - 1]) ? room - 1 : Math.Max(0, room))];
        // With nothing left to insert, the selection stays instead of being deleted.
        if (clean.Length > 0)
            Replace(SelectionStart, SelectionEnd, clean);
    }

    internal void KeyDown(in InputEvent e)
    {
        if (!Interactable)
            return;
        switch (e.Key)
        {
            // Has to stand before the plain Enter case, which would submit instead. Tab without a
            // Next does nothing.
            case Key.Enter or Key.Tab when Next is not null:
                Next.Focused = true;
                break;
            case Key.Enter:
                // The focus goes first, so a listener of Submitted can give it back.
                Focused = false;
                Submitted.Raise(Text, this);
                break;
            case Key.Left:
                // Without Shift a selection collapses to its left edge: with 2 to 5 selected the
                // caret goes to 2.
                MoveTo(SelectionEnd > SelectionStart && !e.Shift ? SelectionStart : Before(Caret), e.Shift);
                break;
            case Key.Right:
                MoveTo(SelectionEnd > SelectionStart && !e.Shift ? SelectionEnd : After(Caret), e.Shift);
                break;
            case Key.Home:
                MoveTo(0, e.Shift);
                break;
            case Key.End:
                MoveTo(Text.Length, e.Shift);
                break;
            case Key.Backspace:
                // Without a selection SelectionEnd is the caret; at index 0 the range is empty and
                // Replace returns at once.
                Replace(SelectionEnd > SelectionStart ? SelectionStart : Before(Caret), SelectionEnd, "");
                break;
            case Key.Delete:
                Replace(SelectionStart, SelectionEnd > SelectionStart ? SelectionEnd : After(Caret), "");
                break;
            case Key.A when e.Control:
                (anchor, Caret) = (0, Text.Length);
                Moved();
                break;
            case Key.C or Key.X when e.Control && SelectionEnd > SelectionStart:
                World.Current.Outside.Desktop.Clipboard = Text[SelectionStart..SelectionEnd];
                if (e.Key == Key.X)
                    Replace(SelectionStart, SelectionEnd, "");
                break;
            case Key.V when e.Control:
                Insert(World.Current.Outside.Desktop.Clipboard);
                break;
        }
    }

    /// <summary>
    /// PointerPress asks this before a scroll view takes over, so dragging in a focused field
    /// selects text.
    /// </summary>
    internal override bool KeepsDrags => Focused;

    internal override void PointerDown(Vector2 world)
    {
        Focused = true;
        MoveTo(IndexAt(world), keepSelection: false);
    }

    internal override void PointerMoved(Vector2 world)
    {
        if (Focused && IndexAt(world) is var index && index != Caret)
            MoveTo(index, keepSelection: true);
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        Label.Object.Add(new FieldCaret(this));
        restingX = Label.Object.Rect?.AnchoredPosition.X ?? 0;
    }

    protected override void HandleDisabled()
    {
        World.Current.Input.Leave(this);
        base.HandleDisabled();
    }

    private void Replace(int from, int to, string with)
    {
        if (from == to && with.Length == 0)
            return;
        Text = string.Concat(Text.AsSpan(0, from), with, Text.AsSpan(to));
        // Set after Text, whose setter only clamps them: "X" over 1 to 3 of "abcd" gives "aXd"
        // with both at 2.
        Caret = anchor = from + with.Length;
        Moved();
        Changed.Raise(Text, this);
    }

    private void MoveTo(int index, bool keepSelection)
    {
        Caret = index;
        if (!keepSelection)
            anchor = index;
        Moved();
    }

    private void Moved()
    {
        CaretMovedAt = World.Current.Clock.RealTime;
        KeepCaretInSight();
        LookChanged.Raise(this);
    }

    private void KeepCaretInSight()
    {
        if (Label?.Owner?.Rect is not { Width: > 0 } rect)
            return;
        var (room, caret) = (rect.Area, Label.XOf(Caret));
        // Changes the present shift only as far as the caret needs. With room from -50 to 50 and
        // the caret at 110, a shift of 0 becomes -60.
        var shift = Math.Clamp(rect.AnchoredPosition.X - restingX, room.X - caret, room.Right - caret);
        // Leaves no gap beside a long text, and brings one that fits back to 0.
        shift = Math.Clamp(shift, MathF.Min(0, room.Right - Label.XOf(Text.Length)), MathF.Max(0, room.X - Label.XOf(0)));
        rect.AnchoredPosition = rect.AnchoredPosition with { X = restingX + shift };
    }

    // What the player sees as one character may take several.
    private int After(int index) => index < Text.Length ? index + StringInfo.GetNextTextElementLength(Text, index) : index;

    private int Before(int index)
    {
        // Text elements can only be measured forwards, so this walks from the start and keeps the
        // last boundary before the index.
        var before = 0;
        for (var at = 0; at < index; at = After(at))
            before = at;
        return before;
    }

    private int IndexAt(Vector2 world)
    {
        var x = Label.Object.ToLocal(new Vector3(world, 0)).X;
        var (nearest, distance) = (0, float.MaxValue);
        // Tries each boundary including the end, so an empty text gives 0; on a tie the earlier
        // one wins.
        for (var at = 0; ; at = After(at))
        {
            var away = MathF.Abs(Label.XOf(at) - x);
            if (away < distance)
                (nearest, distance) = (at, away);
            if (at == Text.Length)
                return nearest;
        }
    }
}

/// <summary>Draws selection and blinking caret over a field's label.</summary>
internal sealed class FieldCaret(InputField field) : Graphic
{
    private const float Width = 2;
    private const double BlinkSeconds = 0.5;
    private static readonly Rgba Selection = new(0.45f, 0.75f, 1, 0.35f);

    protected internal override void Draw(DrawList list)
    {
        if (!field.Focused)
            return;
        var label = field.Label;
        var middle = label.Object.Rect?.Area.Center.Y ?? 0;
        var height = label.Size * 1.1f;
        var (from, to) = (label.XOf(field.SelectionStart), label.XOf(field.SelectionEnd));
        Color = Selection;
        if (to > from)
            AddRect(list, null, new(from, middle - height / 2, to - from, height), new(0, 0, 1, 1));
        Color = Rgba.White;
        // Counted from the last move, so the caret shows for the first half second after it, then
        // hides for the next.
        if ((World.Current.Clock.RealTime - field.CaretMovedAt) % (BlinkSeconds * 2) < BlinkSeconds)
            AddRect(list, null, new(label.XOf(field.Caret) - Width / 2, middle - height / 2, Width, height), new(0, 0, 1, 1));
    }
}
