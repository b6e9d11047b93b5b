namespace Velmarin.Content;

/// <summary>Lets a part of a feature's window look otherwise when nothing was won.</summary>
public sealed class WinOrNothing : WindowPart
{
    /// <summary>Called each time the window comes, with true for a win.</summary>
    public required Action<bool> Show { get; init; }

    protected override void Begin() => Show(Windows is not { IsSumZero: true });
}
