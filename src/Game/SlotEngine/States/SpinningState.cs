/*
 * Drives the reels from spin start to rest. The constructor prepares the reels and subscribes to
 * their signals, and OnEnter starts them and fills timeToStop, the shared countdown. OnUpdate runs
 * the countdown and tells a reel to stop when its time is used up; a press of the spin button only
 * shortens those times. The reels answer through signals, and the state is finished once as many
 * have completed as the engine has.
 */
using Velmarin.Rules.Player;

namespace Velmarin.Game.SlotEngine;

/// <summary>Runs the reels and brings them to rest on the outcome, one after another.</summary>
public sealed partial class SpinningState : SlotState
{
    private readonly FeatureGame? featureGame;
    private readonly Collecting? collecting;
    /// <summary>
    /// Seconds left per reel, by the same index as engine.Cylinders.
    /// </summary>
    private readonly float[] timeToStop;
    private SpinningSetup spinningSetup;
    private CylinderSetup[] cylindersSetup;
    private int landedCount;
    private int finishedCount;

    public SpinningState(MasterEngine engine, FeatureGame? featureGame, Collecting? collecting)
        : base(engine)
    {
        this.featureGame = featureGame;
        this.collecting = collecting;
        spinningSetup = engine.SpinningSetup;
        timeToStop = new float[engine.Cylinders.Count];
        cylindersSetup = new CylinderSetup[engine.Cylinders.Count];
        for (var i = 0; i < cylindersSetup.Length; i++)
            cylindersSetup[i] = new() { Index = i };
        foreach (var reel in engine.Cylinders)
        {
            reel.Init(engine.CylinderPrefab, engine._itemHeight, Rows, createStaticItems: true);
            reel.SignalLanded.Add(ReelLanded);
            reel.SignalRotationFinished.Add(SpinValecSequenceComplete);
        }

        ShowAnyLoser();
        FirstSpins.Instance.Load();
    }

    /// <summary>The device's first spins, up to 7.</summary>
    public static int tutorialCount => FirstSpins.Instance.Count;

    private int Rows => engine.SlotData.SlotStettings.Size.y;

    public SpinningSetup GetSpinningSetup() => engine.SpinningSetup;

    protected override void OnEnter()
    {
        base.OnEnter();
        landedCount = finishedCount = 0;
        spinningSetup = GetSpinningSetup();
        SetupCylinders(engine.LastPrototype);
        for (var i = 0; i < engine.Cylinders.Count; i++)
        {
            engine.Cylinders[i].Rotate(spinningSetup.CylindersSetup[i].Speed);
            timeToStop[i] = spinningSetup.CylindersSetup[i].Duration(i);
        }

        engine.IsSpinning = true;
    }

    protected override void OnUpdate()
    {
        base.OnUpdate();
        for (var i = 0; i < timeToStop.Length; i++)
        {
            var reel = engine.Cylinders[i];
            // A reel that is already stopping keeps its remaining time and isn't told to stop
            // again.
            if (reel.IsFinnishingRotation || reel.SpinCompleted)
                continue;
            timeToStop[i] -= (float)World.Current.Clock.Delta;
            if (timeToStop[i] <= 0)
                reel.Stop();
        }
    }

    protected override void OnSpinPressed()
    {
        if (CheckDisableAutospin())
            return;
        base.OnSpinPressed();
        // Zeroed times make OnUpdate stop the running reels on its next pass; nothing is stopped
        // here directly.
        if (spinningSetup.SkipType == ESpinningSkipType.Immediate)
            Array.Clear(timeToStop);
        else if (spinningSetup.SkipType == ESpinningSkipType.Sequential)
            SkipToNext();
    }

    protected override void OnExit()
    {
        base.OnExit();
        engine.RefreshTimeScale(false);
        engine.IsSpinning = false;
        Array.Fill(timeToStop, -1);
        FirstSpins.Instance.Save();
    }

    /// <summary>
    /// Takes the shortest remaining time off the positive ones, so the next reel stops at the next
    /// update and the others keep their distances: 0.5, 1.0 and 1.5 become 0, 0.5 and 1.0. With no
    /// running reel left to hurry, least stays at MaxValue and nothing changes.
    /// </summary>
    private void SkipToNext()
    {
        var least = float.MaxValue;
        for (var i = 0; i < timeToStop.Length; i++)
        {
            var reel = engine.Cylinders[i];
            if (!reel.IsFinnishingRotation && !reel.SpinCompleted && timeToStop[i] > 0)
                least = Math.Min(least, timeToStop[i]);
        }

        for (var i = 0; i < timeToStop.Length; i++)
        {
            if (timeToStop[i] > 0 && least < float.MaxValue)
                timeToStop[i] -= least;
        }
    }

    /// <summary>
    /// Listeners get true only with the last landing: with five reels, four times false, then true.
    /// This needs the reset in OnEnter.
    /// </summary>
    private void ReelLanded(DefaultCylinder reel) => engine.OnCylinderStop.Dispatch(++landedCount == engine.Cylinders.Count);

    private void SpinValecSequenceComplete(DefaultCylinder reel)
    {
        finishedCount++;
        IsFinished = finishedCount == engine.Cylinders.Count;
    }
}
