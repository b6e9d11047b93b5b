/*
 * Queues notices and plays them through one card, so a second one waits until the first has slid
 * out. Tell hands a notice to the Due delegate, which points at this view's queue from its
 * creation to its destruction; the checks in Step take the same way. Step counts down the time of
 * a visible card or, when the card is inactive, takes the next notice for Show. A tap, the end of
 * the time and Drop all lead to Leave, whose slide switches the card off and so lets the next one
 * in.
 */
using Velmarin.Game.Sounds;
using Velmarin.Rules.Player;

namespace Velmarin.Game.Dialogs;

/// <summary>
/// Shows notices that are due, one after another, as a card that slides in from above; a tap sends it away. Some of its
/// own tell, once a run, that the disk refuses to store and that something saved was damaged.
/// </summary>
public sealed class NoticeView : Component
{
    /// <summary>
    /// The slide in counts towards this time: of 5 seconds the card rests for about 4.65.
    /// </summary>
    private const float ShownSeconds = 5;
    private const float SlideSeconds = 0.35f;
    private readonly Queue<Notice> waiting = new();
    /// <summary>
    /// Real seconds until the card leaves by itself; 0 while it slides out, which marks it as
    /// already dismissed.
    /// </summary>
    private double left;
    private bool isDiskTold;
    private bool isFileTold;
    private bool isDamageTold;

    public required SceneObject Card { get; init; }
    public required Button Tap { get; init; }
    public required Label Title { get; init; }
    public required Label Text { get; init; }

    /// <summary>One picture for each category; those of unknown ones show "default".</summary>
    public required IReadOnlyDictionary<string, SceneObject> Pictures { get; init; }

    /// <summary>Local heights of the card.</summary>
    public required float ShownY { get; init; }
    public required float HiddenY { get; init; }

    /// <summary>A word of the game itself.</summary>
    public static void Tell(string title, string text, string category = "default") =>
        World.Current.Outside.Notifications.Due?.Invoke(new(0, title, text, category));

    /// <summary>What was told under this title isn't news any more.</summary>
    public static void TakeBack(string title) => World.Current.Peek<NoticeView>()?.Drop(title);

    protected override void HandleCreated()
    {
        base.HandleCreated();
        World.Current.Set(this);
        Card.Active = false;
        Tap.Clicked.Add(Leave);
        // Until this is set, Tell finds no receiver and its notice is dropped, not kept for later.
        World.Current.Outside.Notifications.Due = waiting.Enqueue;
    }

    protected override void HandleDestroyed()
    {
        World.Current.Outside.Notifications.Due = null;
        base.HandleDestroyed();
    }

    protected override void Step()
    {
        base.Step();
        if (!isDiskTold && World.Current.Storage.WasRefused)
        {
            isDiskTold = true;
            Tell("Progress isn't saved", "The disk seems to be full. Everything will be saved as soon as there's room.");
        }
        else if (!isDiskTold && !isFileTold && World.Current.Storage.WasFileRefused)
        {
            isFileTold = true;
            Tell("Not everything is saved", "One of the game's files can't be written. Your coins are safe.");
        }

        if (!isDamageTold && PlayerProfile.IsComplete && World.Current.Storage.Damage is > Damage.None and var damage)
        {
            isDamageTold = true;
            Tell("Saved game repaired", damage switch
            {
                Damage.Part => "Part of it was damaged and starts over. Everything else is safe.",
                Damage.Older => "The damaged part was restored from an earlier copy.",
                _ => "It was damaged, and starts over. The damaged part is kept in the game's folder.",
            });
        }

        if (Card.Active)
        {
            // Only the frame that crosses zero calls Leave. During the slide out left is 0, so the
            // test stops at its first half and the slide isn't restarted.
            if (left > 0 && (left -= World.Current.Clock.RealDelta) <= 0)
                Leave();
        }
        else if (waiting.TryDequeue(out var next))
        {
            Show(next);
        }
    }

    private void Drop(string title)
    {
        // One full turn of the queue, with the count taken before it starts: A, B, A without A
        // leaves B, and the rest keep their order.
        for (var i = waiting.Count; i > 0; i--)
        {
            if (waiting.Dequeue() is var next && next.Title != title)
                waiting.Enqueue(next);
        }

        if (Card.Active && left > 0 && Title.Text == title)
            Leave();
    }

    private void Show(Notice notice)
    {
        (Title.Text, Text.Text) = (notice.Title, notice.Text);
        var category = Pictures.ContainsKey(notice.Category) ? notice.Category : "default";
        foreach (var (name, picture) in Pictures)
            picture.Active = name == category;
        left = ShownSeconds;
        Card.LocalPosition = Card.LocalPosition with { Y = HiddenY };
        Card.Active = true;
        SoundModelNew.Instance?.Play(UiSounds.Notice);
        Card.LocalYTo(ShownY, SlideSeconds).Ease(Ease.OutBack).Unscaled();
    }

    private void Leave()
    {
        left = 0;
        Tweens.Kill(Card);
        // The card stays active until the slide ends, which keeps Step from showing the next
        // notice over it.
        Card.LocalYTo(HiddenY, SlideSeconds).Ease(Ease.InQuad).Unscaled().OnEnd(() => Card.Active = false);
    }
}
