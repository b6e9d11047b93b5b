namespace Velmarin.Content;

/// <summary>Gives texts that stand together one size, that of the longest, once they are first seen.</summary>
public sealed class EvenTexts : Component
{
    public required Label[] Labels { get; init; }

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        var size = Labels.Min(label => label.Size);
        foreach (var label in Labels)
            label.MaxSize = size;
    }
}
