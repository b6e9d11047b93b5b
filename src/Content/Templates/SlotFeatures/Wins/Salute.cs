/*
 * Plays three firework sounds, the first at once and the others after 0.7 and 1.4 seconds;
 * disabling the component cancels those still waiting, so none is heard after its object has gone.
 */
using Velmarin.Game.Sounds;

namespace Velmarin.Content;

/// <summary>What is heard when a great sum stands there: three fireworks.</summary>
public sealed class Salute : Component
{
    private const float Apart = 0.7f;

    public void Fire()
    {
        SoundModelNew.Instance?.Play("firework-1");
        Invoke(FireSecond, Apart);
        Invoke(FireLast, 2 * Apart);
    }

    protected override void HandleDisabled()
    {
        CancelInvoke(FireSecond);
        CancelInvoke(FireLast);
        base.HandleDisabled();
    }

    private static void FireSecond() => SoundModelNew.Instance?.Play("firework-2");

    private static void FireLast() => SoundModelNew.Instance?.Play("firework-3");
}
