namespace Velmarin.Game.Lobby;

// Shows the opening again, as after a change of the city.
public sealed partial class LuckyWheelPopUpView
{
    public void RefreshNormal() => Replay(EPostAnim.None);
    public void RefreshStatusUpgrd() => Replay(EPostAnim.CityUpgraded);
    public void RefreshWheelUpgrd() => Replay(EPostAnim.WheelUpgraded);
    public void AnimateFireworks(string notification) => _CityStatusProgress.ShowNotice(notification);

    private void Replay(EPostAnim post)
    {
        UpdateSprites(WheelSpriteLvl);
        Open(post, CityLvl, WheelSpriteLvl);
    }
}
