using Velmarin.Rules.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Ways to set timers that nothing takes yet.</summary>
public static class LaterTiming
{
    extension(TimeManager timers)
    {
        public void ExpiredAll()
        {
            foreach (var timer in timers.GetRunningIds())
                timers.SetExpiredIfRunning(timer._Id);
        }

        /// <summary>Restarts every running timer with this time.</summary>
        public void SetAllRuningToTime(float time)
        {
            foreach (var timer in timers.GetRunningIds())
                timers.CreateTimer(timer._Id, time);
            timers.Refresh(immediately: false);
        }
    }

    extension(TimerInfoVO timer)
    {
        public float Duration => timer._Duration;
    }
}
