/*
 * Keeps one page alive under Holder and replaces it when a button is pressed, going round at both
 * ends.
 */
namespace Velmarin.Content;

/// <summary>Shows one page of the gallery at a time.</summary>
public sealed class PageTurner : Component
{
    private SceneObject? page;
    private int index;

    public required SceneObject Holder { get; init; }
    public required string[] Paths { get; init; }
    public required Button Back { get; init; }
    public required Button Next { get; init; }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        // Adding the length keeps the number from going negative: with 10 pages, 0 leads to 9.
        Back.Clicked.Add(() => Show(index + Paths.Length - 1));
        Next.Clicked.Add(() => Show(index + 1));
        Show(0);
    }

    private void Show(int wanted)
    {
        index = wanted % Paths.Length;
        page?.Destroy();
        page = World.Current.Resources.Load<Template>(Paths[index])!.Create(Holder);
    }
}
