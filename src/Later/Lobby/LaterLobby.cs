/*
 * Gives lobby classes extra members that pass straight on to code elsewhere. No state is kept
 * here, so a change of behaviour belongs in the classes called.
 */
using Velmarin.Game.Lobby;
using Velmarin.Rules.Wheels;

namespace Velmarin.Later.Lobby;

/// <summary>What the lobby can do beyond its present need.</summary>
public static class LaterLobby
{
    extension(JokerFriendScript joker)
    {
        // The joker before the dot is not read: these three act on the one JokerFriend, whichever
        // script they are called on.
        public void Activate() => JokerFriend.Activate();
        public void FreeActivation() => JokerFriend.FreeActivation();
        public void Deactivate() => JokerFriend.Deactivate();
    }

    extension(JokerFriendScript)
    {
        public static bool IsJokerFriendActiveZone() => JokerFriend.IsActive;
        public static bool IsJokerFriendDeactiveZone() => JokerFriend.CanReturn;
    }

    extension(ShopPopupView shop)
    {
        /// <summary>Shows once more what VIP points the packs bring.</summary>
        public void SetVipPointsAnimation()
        {
            foreach (var item in shop.ShopItemList)
                item.SetVipAnimOnce();
        }
    }

    extension(SlotGamesScroller)
    {
        // The scroller is just the name to call it by; the item redraws itself.
        public static void RedrawItem(SlotGameItem item) => item.Redraw();
    }
}
