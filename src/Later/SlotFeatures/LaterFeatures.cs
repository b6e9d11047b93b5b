using Velmarin.Game.SlotFeatures;

namespace Velmarin.Later.SlotFeatures;

/// <summary>What no feature of a machine asks yet.</summary>
public static class LaterFeatures
{
    extension(CardItemScript card)
    {
        public void SetAlpha(float alpha) => card.Image.Color = card.Image.Color.Fade(alpha);
    }

    extension(JackpotContainer jackpot)
    {
        public bool IsLocked() => jackpot.m_locked;
    }
}
