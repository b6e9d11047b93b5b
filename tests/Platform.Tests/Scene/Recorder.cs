/*
 * Turns the protected hooks of a component into text and actions that a test can check. Ordinary
 * hooks go through Note, which writes into the list shared with the test and then runs the action
 * hung in On under the same word. The step hooks go through NoteStep, which leaves the list alone
 * unless NotesSteps is set.
 */
namespace Velmarin.Platform.Tests;

/// <summary>Writes down every hook that it gets, and does what a test asks inside one of them.</summary>
internal sealed class Recorder(string name, List<string> notes) : Component
{
    /// <summary>
    /// Keyed by the word that is noted, such as "enabled" or "step"; a hook without an entry just
    /// has no action.
    /// </summary>
    public Dictionary<string, Action> On { get; } = [];
    public bool NotesSteps { get; init; }

    protected override void HandleCreated() => Note("created");
    protected override void HandleEnabled() => Note("enabled");
    protected override void HandleFirstActive() => Note("first");
    protected override void HandleDisabled() => Note("disabled");
    protected override void HandleDestroyed() => Note("destroyed");
    protected override void HandleQuit() => Note("quit");
    protected override void HandlePause(bool paused) => Note(paused ? "paused" : "resumed");
    protected override void StepBefore() => NoteStep("before");
    protected override void Step() => NoteStep("step");
    protected override void StepAfter() => NoteStep("after");
    protected override void StepLate() => NoteStep("late");
    protected override void StepFixed() => NoteStep("fixed");

    /// <summary>
    /// Steps come each frame and would flood lists that tests compare exactly. Either branch runs
    /// the action once, since Note does so itself.
    /// </summary>
    private void NoteStep(string what)
    {
        if (NotesSteps)
            Note(what);
        else
            On.GetValueOrDefault(what)?.Invoke();
    }

    private void Note(string what)
    {
        // Written before the action runs, so what the action sets off is noted after its cause.
        notes.Add($"{name} {what}");
        On.GetValueOrDefault(what)?.Invoke();
    }
}
