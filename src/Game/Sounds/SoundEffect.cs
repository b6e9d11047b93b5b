using Velmarin.Game.Foundation;

namespace Velmarin.Game.Sounds;

/// <summary>
/// Plays a random one of its sounds when its object is enabled, disabled or clicked: each by its file's name, or as
/// "&lt;Group&gt;" with the name of a group. One that is only enabled while it is made stays silent. It doesn't ask for the
/// sound switch; that one silences everything anyway.
/// </summary>
public sealed class SoundEffect : BeginningComponent
{
    private const string GroupMark = "<Group>";

    public IReadOnlyList<string> _OnActivateSounds { get; init; } = [];
    public IReadOnlyList<string> _OnDeactivateSounds { get; init; } = [];
    public IReadOnlyList<string> _OnEventSounds { get; init; } = [];
    public bool _UseCustomVolume { get; init; }
    public float _Volume { get; init; } = 1;

    public void PlayOnEnable() => PlayOneOf(_OnActivateSounds);
    public void PlayOnDisable() => PlayOneOf(_OnDeactivateSounds);
    public void EventSound() => PlayOneOf(_OnEventSounds);

    protected override void HandleFirstActive()
    {
        base.HandleFirstActive();
        Object.Get<Button>()?.Clicked.Add(EventSound);
    }

    protected override void Begin() => PlayOnEnable();

    protected override void HandleDisabled()
    {
        if (HasBegun)
            PlayOnDisable();
        base.HandleDisabled();
    }

    private void PlayOneOf(IReadOnlyList<string> names)
    {
        if (names.Count == 0 || names[World.Current.EffectRandom.Int(0, names.Count)] is not { Length: > 0 } name)
            return;
        if (Find(name) is { } sound)
            World.Current.Audio.Play(sound, new SoundOptions { Volume = _UseCustomVolume ? _Volume : sound.Volume });
        else
            World.Current.Log.Error($"There is no sound {name}.");
    }

    private static Sound? Find(string name) => name.Contains(GroupMark, StringComparison.Ordinal)
        ? SoundModelNew.Instance?.GetClipOfGroup(name.Replace(GroupMark, "", StringComparison.Ordinal))
        : LoadResourcesCache.Instance.Load<Sound>("Sound/" + name);
}
