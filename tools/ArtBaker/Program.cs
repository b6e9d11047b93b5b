// Draws the art: ArtBaker SOURCE-FOLDER PACK-FOLDER LIST DRAWING-SOURCES...
// Each folder with a drawing on the list becomes one pack under the same path. The sources that draw and the drawing library's
// version are part of every picture's key.
// ArtBaker icon FOLDER FILE writes the program's icon.
using System.Diagnostics;
using System.Reflection;
using SkiaSharp;
using Svg.Skia;
using Velmarin.ArtBaker;

if (args is ["icon", var drawings, var icon])
{
    Icon.Write(drawings, icon);
    return 0;
}

var (art, packs, list, drawingSources) = (args[0], args[1], args[2], args[3..]);
var drawingKey = Drawing.Hash(string.Concat([.. drawingSources.Select(File.ReadAllText), Version<SKCanvas>(), Version<SKSvg>()]));

var watch = Stopwatch.StartNew();
var folders = File.ReadLines(list)
    .Select(file => Path.GetDirectoryName(file)!)
    .Distinct()
    .ToDictionary(folder => Path.Combine(packs, Path.GetRelativePath(art, folder)) + ".art");
var (drawn, changed, failed) = (0, 0, 0);

// Three folders at a time: one's packing overlaps the others' drawing, and memory stays within a gigabyte.
Parallel.ForEach(folders, new ParallelOptions { MaxDegreeOfParallelism = 3 }, folder =>
{
    try
    {
        if (Pack.Bake(folder.Value, folder.Key, drawingKey) is not { } count)
            return;
        Interlocked.Add(ref drawn, count);
        Interlocked.Increment(ref changed);
    }
    catch (Exception error) when ((error as AggregateException)?.InnerException is ArtException || error is ArtException)
    {
        var fault = error as ArtException ?? (ArtException)error.InnerException!;
        Console.WriteLine($"{Path.GetFullPath(fault.File)} : error ART: {fault.Message}"); // the build's own form, with its place
        Interlocked.Increment(ref failed);
    }
});

if (Directory.Exists(packs))
{
    foreach (var pack in Directory.GetFiles(packs, "*.art", SearchOption.AllDirectories))
    {
        if (!folders.ContainsKey(pack))
            File.Delete(pack); // its folder is gone
    }
}

if (failed > 0)
    return 1;

if (changed > 0)
    Console.WriteLine($"Art: {drawn} pictures drawn, {changed} packs written in {watch.Elapsed.TotalSeconds:0.0} s");
return 0;

static string? Version<T>() => typeof(T).Assembly.GetCustomAttribute<AssemblyInformationalVersionAttribute>()?.InformationalVersion;
