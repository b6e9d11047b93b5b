/*
 * Gives ListaTopScript a method for each of four skins, which hands a fixed TopBarSkin to SetSkin,
 * and passes the piggy's normal-state animation on to the bar's own component.
 */
using Velmarin.Game.TopBar;

namespace Velmarin.Later.TopBar;

/// <summary>Skins of the top bar that no screen takes yet.</summary>
public static class LaterTopBar
{
    extension(ListaTopScript bar)
    {
        public void SetSkinPurple() => bar.SetSkin(TopBarSkin.Purple);
        public void SetSkinGold() => bar.SetSkin(TopBarSkin.Golden);
        public void SetSkinRed() => bar.SetSkin(TopBarSkin.Red);
        public void SetSkinNone() => bar.SetSkin(TopBarSkin.Non);
        public void AnimationNormalStatePigy() => bar._PiggyTopListaComponent.AnimationNormalStatePigy();
    }
}
