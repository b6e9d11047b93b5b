using System.Runtime.InteropServices;

namespace Velmarin.Platform;

/// <summary>
/// Room for a page of baked art on its way from the disk to the card: tens of megabytes that live for a moment. Outside the collected
/// heap they cause no collections, lie in large memory pages and go back to the system at once.
/// </summary>
internal sealed unsafe class PagePixels : IDisposable
{
    private const nuint SmallPage = 4 << 10;
    private const nuint LargePage = 2 << 20;
    private readonly int size;
    private void* start;

    public PagePixels(int size)
    {
        this.size = size;
        start = NativeMemory.AlignedAlloc((nuint)size, (nuint)size < LargePage ? SmallPage : LargePage);
    }

    // A page that was unpacked ahead may never be asked for.
    ~PagePixels() => Free();

    public Span<byte> Span => start is null ? throw new ObjectDisposedException(nameof(PagePixels)) : new(start, size);

    public void Dispose()
    {
        Free();
        GC.SuppressFinalize(this);
    }

    private void Free()
    {
        NativeMemory.AlignedFree(start);
        start = null;
    }
}
