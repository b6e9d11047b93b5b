/*
 * Plays music and sounds as a machine's events come in. The constructor hooks the handlers up and
 * starts the soundtrack; each handler then asks GetCurrentAudioData anew, so a feature game's
 * sounds take over as soon as it is active. While a win waits, winWaits is set and the collect
 * music runs until a collect, a win event or the timed StopWaiting ends it. Deinit has to be
 * called at the end.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Slots;

namespace Velmarin.Game.SlotEngine;

/// <summary>Plays a machine's music and sounds as its spins go by.</summary>
public sealed class MasterEngineAudioController
{
    private const float WaitingSeconds = 12; // nearly three rounds of its music, then that fades

    private readonly MasterEngine myEngine;
    private readonly FeatureGame? myFeature;
    private bool winWaits;

    public MasterEngineAudioController(MasterEngine engine, FeatureGame? feature)
    {
        myEngine = engine;
        myFeature = feature;
        engine.OnSpinStart.Add(OnSpinStart);
        engine.OnCylinderStop.Add(OnCylinderStop);
        engine.OnWin.Add(OnPreWin);
        engine.OnCollect.Add(OnCollect);
        engine.OnWinWaits.Add(OnWinWaits);
        engine.OnFeatureEnd.Add(OnFeatureEnd);
        ScreenHolder.Instance.SIGNAL_CLOSE_POPUP.Add(OnPopupClosed);
        Play(GetCurrentAudioData().SoundtrackMusic);
    }

    /// <summary>
    /// Mirrors the constructor: a handler added there must be removed here, or the engine and the
    /// shared ScreenHolder go on calling this object.
    /// </summary>
    public void Deinit()
    {
        myEngine.OnSpinStart.Remove(OnSpinStart);
        myEngine.OnCylinderStop.Remove(OnCylinderStop);
        myEngine.OnWin.Remove(OnPreWin);
        myEngine.OnCollect.Remove(OnCollect);
        myEngine.OnWinWaits.Remove(OnWinWaits);
        myEngine.OnFeatureEnd.Remove(OnFeatureEnd);
        ScreenHolder.Instance.SIGNAL_CLOSE_POPUP.Remove(OnPopupClosed);
        OnSpinEnd(); // it loops
    }

    /// <summary>The active feature game's own sounds, else the machine's.</summary>
    public MasterEngineAudioData GetCurrentAudioData() => myFeature is { IsActive: true, Audio: { } audio } ? audio : myEngine.Audio;

    private void OnSpinStart(MasterEngine.SpinType type) => Play(GetCurrentAudioData().SpinSound);

    private void OnCylinderStop(bool isFinished)
    {
        // The spin sound runs on while single reels stop and is ended only with the finishing one.
        if (isFinished)
            OnSpinEnd();
        Play(GetCurrentAudioData().SpinStopSound);
    }

    private void OnSpinEnd() => SoundModelNew.Instance?.StopSfx(GetCurrentAudioData().SpinSound.Id);

    private void OnPreWin(WinInfo info)
    {
        // EndSpinState dispatches OnWin when it is left; by then the win has been claimed and
        // nothing waits. Without a win the music stays as it is.
        winWaits = false;
        if (info.Win > 0)
            Play(GetCurrentAudioData().SoundtrackMusic);
    }

    private void OnCollect()
    {
        winWaits = false;
        Play(GetCurrentAudioData().CollectSound);
        Play(GetCurrentAudioData().SoundtrackMusic);
    }

    private void OnFeatureEnd() => Play(GetCurrentAudioData().SoundtrackMusic);

    private void OnWinWaits()
    {
        winWaits = true;
        PlayWaiting();
    }

    private void PlayWaiting()
    {
        Play(GetCurrentAudioData().CollectMusic);
        // Drops the timer of an earlier call, so that closing a popup gives the full 12 seconds
        // again instead of being cut short by the old one.
        myEngine.CancelInvoke(StopWaiting);
        myEngine.Invoke(StopWaiting, WaitingSeconds);
    }

    // The player takes his time.
    private void StopWaiting()
    {
        var sounds = GetCurrentAudioData();
        // The win may be collected by now, or other music asked for; then the timer must not cut
        // in. Without a sound model the comparison with null ends here too.
        if (!winWaits || SoundModelNew.Instance?.MusicAskedFor?.Id != sounds.CollectMusic.Id)
            return;
        winWaits = false;
        Play(sounds.SoundtrackMusic);
    }

    private void OnPopupClosed(ScreenItem item, bool closeAll)
    {
        var screens = ScreenHolder.Instance;
        // Closing one of two stacked popups changes nothing; the music is chosen when the last is
        // gone and the machine is the current screen.
        if (screens.openedPopups.Count > 0 || screens.currentScreenItem?.GetPathId() != ScreenPaths.Machine)
            return;
        // After StopWaiting has run, winWaits is false, so a popup closed later brings the
        // soundtrack and not the collect music.
        if (winWaits && myEngine.CurrentWin > 0) // it may have been gambled away
            PlayWaiting();
        else
            Play(GetCurrentAudioData().SoundtrackMusic);
    }

    private static void Play(MasterEngineAudioData.SoundId sound) => SoundModelNew.Instance?.Play(sound.Id);
}
