using System.Text.Json.Serialization;
using Velmarin.Game.Screens;

namespace Velmarin.Game.SlotFeatures;

/// <summary>A notice within the game, waiting or shown.</summary>
[JsonDerivedType(typeof(JackpotNotificationVo), "jackpot")]
public class NotificationVo
{
    /// <summary>The view that shows it. It stays as long as that lives.</summary>
    public SceneObject? TargetGo { get; set; }

    public bool IsActive;
    public bool SaveToProfile;

    /// <summary>Seconds left; -1: until its view is gone.</summary>
    public float StayTime = -1;

    /// <summary>While it is the first one shown, so many may be seen together.</summary>
    public int MaxPerScreen = 1;

    /// <summary>All must hold for it to be shown.</summary>
    public List<NotifCondition> Conditions = [];

    /// <summary>Whether it tells the same.</summary>
    public virtual bool Equals(NotificationVo target) => target.GetType() == GetType();

    /// <summary>Somebody has won a jackpot.</summary>
    public sealed class JackpotNotificationVo : NotificationVo
    {
        public string JackpotID = "";
        public double WinBase;

        /// <summary>The player has just won it: the base is the whole sum.</summary>
        public bool IsOwnWin;

        /// <summary>It reached its end: the name is an invented one.</summary>
        public bool IsExpired;

        public override bool Equals(NotificationVo target) => base.Equals(target) && ((JackpotNotificationVo)target).JackpotID == JackpotID;
    }
}
