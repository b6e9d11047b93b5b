using System.Runtime.InteropServices;

namespace Velmarin.Platform;

/// <summary>
/// Asks whether PulseAudio's server is there, or what speaks its language. The sound library can't be asked: each time that it
/// finds none, it keeps memory and an open file.
/// </summary>
internal static partial class PulseServer
{
    private const string Library = "libpulse.so.0";
    private const int StartNone = 1, Ready = 4; // the states after it are failures

    /// <summary>Throws without the library; waits as long as the server does.</summary>
    public static bool Answers()
    {
        var loop = NewLoop();
        var context = NewContext(GetApi(loop), null);
        var state = Connect(context, null, StartNone, 0) < 0 ? Ready + 1 : 0;
        while (state < Ready)
        {
            _ = Iterate(loop, 1, 0);
            state = GetState(context);
        }

        Disconnect(context);
        Release(context);
        Free(loop);
        return state == Ready;
    }

    [LibraryImport(Library, EntryPoint = "pa_mainloop_new")]
    private static partial nint NewLoop();

    [LibraryImport(Library, EntryPoint = "pa_mainloop_get_api")]
    private static partial nint GetApi(nint loop);

    [LibraryImport(Library, EntryPoint = "pa_mainloop_iterate")]
    private static partial int Iterate(nint loop, int block, nint result);

    [LibraryImport(Library, EntryPoint = "pa_mainloop_free")]
    private static partial void Free(nint loop);

    [LibraryImport(Library, EntryPoint = "pa_context_new", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint NewContext(nint api, string? name);

    [LibraryImport(Library, EntryPoint = "pa_context_connect", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Connect(nint context, string? server, int flags, nint spawn);

    [LibraryImport(Library, EntryPoint = "pa_context_get_state")]
    private static partial int GetState(nint context);

    [LibraryImport(Library, EntryPoint = "pa_context_disconnect")]
    private static partial void Disconnect(nint context);

    [LibraryImport(Library, EntryPoint = "pa_context_unref")]
    private static partial void Release(nint context);
}
