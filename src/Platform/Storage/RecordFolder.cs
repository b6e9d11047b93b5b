using System.Runtime.InteropServices;

namespace Velmarin.Platform;

/// <summary>The record files on the disk. Each is there whole, old or new, whatever happens in between.</summary>
internal sealed partial class RecordFolder(string folder)
{
    private const string Unfinished = "~"; // no record's name can hold it

    /// <summary>Reads all files; what can't be read is named and left out.</summary>
    public Dictionary<string, byte[]> ReadAll(Action<string> warn)
    {
        var files = new Dictionary<string, byte[]>();
        Directory.CreateDirectory(folder);
        Read(new DirectoryInfo(folder));
        return files;

        void Read(DirectoryInfo place)
        {
            foreach (var entry in place.EnumerateFileSystemInfos())
            {
                var name = Path.GetRelativePath(folder, entry.FullName).Replace(Path.DirectorySeparatorChar, '/');
                if (entry.LinkTarget is not null || !RecordFiles.IsName(name))
                    continue;
                try
                {
                    if (entry is DirectoryInfo inner)
                        Read(inner);
                    else
                        files[name] = File.ReadAllBytes(entry.FullName);
                }
                catch (Exception error) when (error is IOException or UnauthorizedAccessException)
                {
                    warn($"The file {name} can't be read: {error.Message}");
                }
            }
        }
    }

    /// <summary>None when there is no such file.</summary>
    public byte[]? Read(string name)
    {
        var path = Path.Combine(folder, name);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    public void Write(string name, byte[] bytes)
    {
        var path = Path.Combine(folder, name);
        MakeRoom(name);
        WriteWhole(path, bytes);
    }

    public void Delete(string name)
    {
        var file = new FileInfo(Path.Combine(folder, name));
        if (!file.Exists)
            return;
        file.Delete();
        FlushFolder(file.DirectoryName!);
    }

    /// <summary>Deletes everything inside, links themselves but not what they point to; a locked file is named and stays.</summary>
    public void Clear(Action<string> warn)
    {
        if (Directory.Exists(folder))
            Empty(new DirectoryInfo(folder));

        void Empty(DirectoryInfo place)
        {
            foreach (var entry in place.GetFileSystemInfos())
            {
                try
                {
                    var inner = entry.LinkTarget is null ? entry as DirectoryInfo : null;
                    if (inner is null)
                    {
                        File.Delete(entry.FullName);
                        continue;
                    }

                    Empty(inner);
                    inner.Delete();
                }
                catch (Exception error) when (error is IOException or UnauthorizedAccessException)
                {
                    warn($"{entry.Name} can't be deleted: {error.Message}");
                }
            }

            FlushFolder(place.FullName);
        }
    }

    /// <summary>Replaces a file by one that is on the disk before it takes the name.</summary>
    public static void WriteWhole(string path, ReadOnlySpan<byte> bytes, UnixFileMode? mode = null)
    {
        using (var file = File.OpenHandle(path + Unfinished, FileMode.Create, FileAccess.Write))
        {
            if (mode is not null && !OperatingSystem.IsWindows())
                File.SetUnixFileMode(file, mode.Value);
            RandomAccess.Write(file, bytes, 0);
            RandomAccess.FlushToDisk(file);
        }

        File.Move(path + Unfinished, path, overwrite: true);
        FlushFolder(Path.GetDirectoryName(path)!);
    }

    // A stranger's file or link in the place of a folder, or a folder in the place of the file, would stop the writer for good.
    private void MakeRoom(string name)
    {
        var place = folder;
        foreach (var part in name.Split('/')[..^1])
        {
            place = Path.Combine(place, part);
            if (new FileInfo(place).LinkTarget is not null)
                File.Delete(place);
            else if (File.Exists(place))
                File.Move(place, place + ".damaged", overwrite: true);
        }

        Directory.CreateDirectory(place);
        var path = Path.Combine(folder, name);
        if (Directory.Exists(path))
            Directory.Move(path, Free(path + ".damaged"));
    }

    private static string Free(string path)
    {
        while (Path.Exists(path))
            path += "d";
        return path;
    }

    // Without this a power cut may take a rename back and upset the order of the writes. .NET opens no folders.
    private static void FlushFolder(string path)
    {
        if (!OperatingSystem.IsLinux())
            return;
        var handle = Open(path, 0);
        if (handle < 0)
            return;
        _ = Sync(handle);
        _ = Close(handle);
    }

    [LibraryImport("libc", EntryPoint = "open", StringMarshalling = StringMarshalling.Utf8)]
    private static partial int Open(string path, int flags);

    [LibraryImport("libc", EntryPoint = "fsync")]
    private static partial int Sync(int handle);

    [LibraryImport("libc", EntryPoint = "close")]
    private static partial int Close(int handle);
}
