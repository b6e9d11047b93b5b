namespace Velmarin.Platform;

/// <summary>How the game's thread waits for work that others do.</summary>
public static class TaskWaiting
{
    /// <summary>Waits until a task has ended, however it ended: it never throws, and never runs the task here.</summary>
    public static void WaitForEnd(this Task task) => Task.WhenAny(task).Wait();
}
