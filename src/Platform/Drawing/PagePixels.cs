using System.Runtime.InteropServices;

namespace Velmarin.Platform;

/// <summary>
/// Room for a page of baked art on its way from the disk to the card: tens of megabytes that live for a moment. Outside the collected
/// heap they cause no collections.
/// </summary>
internal sealed unsafe class PagePixels : IDisposable
{
    private readonly int size;
    private void* start;

    public PagePixels(int size)
    {
        this.size = size;
        start = NativeMemory.Alloc((nuint)size);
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
        NativeMemory.Free(start);
        start = null;
    }
}
