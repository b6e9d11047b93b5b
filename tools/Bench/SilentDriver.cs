using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;

namespace Velmarin.Bench;

/// <summary>Takes the driver's share out of a measurement: handing over and drawing do nothing, all else is real.</summary>
internal static unsafe class SilentDriver
{
    private static readonly nint Nothing = NativeLibrary.GetExport(NativeLibrary.Load("libc.so.6"), "abs"); // further arguments are harmless

    public static nint Find(string name) =>
        name is "glDrawElements" or "glBufferData" or "glBufferSubData" ? Nothing : SDL3.SDL_GL_GetProcAddress(name);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static nint FindForBareLoop(byte* name) => Find(Marshal.PtrToStringUTF8((nint)name)!);

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    public static nint FindReal(byte* name) => SDL3.SDL_GL_GetProcAddress(name);
}

/// <summary>A window whose driver can be silent and that never shows its picture.</summary>
internal sealed class BenchDevice(GameWindow window, bool isSilent) : IGraphicsDevice
{
    (int Width, int Height) IGraphicsDevice.PixelSize => ((IGraphicsDevice)window).PixelSize;
    bool IGraphicsDevice.IsShown => ((IGraphicsDevice)window).IsShown;

    nint IGraphicsDevice.FindFunction(string name) => isSilent ? SilentDriver.Find(name) : ((IGraphicsDevice)window).FindFunction(name);

    ISecondContext? IGraphicsDevice.OpenSecond() => ((IGraphicsDevice)window).OpenSecond();

    void IGraphicsDevice.Present()
    {
    }
}
