/*
 * Plays a clip by its position in the player's states.
 */
using Velmarin.Game.Foundation;

namespace Velmarin.Later.Foundation;

/// <summary>Clips by number.</summary>
public static class LaterAnimation
{
    extension(AnimationHelper)
    {
        public static void PlayOnIndex(ClipPlayer player, int index)
        {
            // The cast makes a negative index huge, so one comparison rejects both ends.
            if ((uint)index < (uint)player.States.Count)
                player.Play(player.States[index].Name);
        }
    }
}
