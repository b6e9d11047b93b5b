namespace Velmarin.Platform;

internal enum ChangeKind { Setting, AllSettings, File, AllFiles }

/// <summary>One write on its way to the disk. No value removes the entry; a file's value is its bytes.</summary>
internal readonly record struct Change(ChangeKind Kind, string Name, object? Value)
{
    public bool IsSetting => Kind <= ChangeKind.AllSettings;
}
