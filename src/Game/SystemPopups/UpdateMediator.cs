using Velmarin.Game.Player;
using Velmarin.Game.Services;
using Velmarin.Rules.Balance;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Gifts;
using Velmarin.Rules.Player;
using Velmarin.Rules.Wallet;

namespace Velmarin.Game.SystemPopups;

/// <summary>Decides about the popup that asks for a newer version, and pays its reward once that version runs.</summary>
public sealed class UpdateMediator
{
    private bool _wasShowOnceInStartup;
    private bool _wasAskedToUpdate;

    public static UpdateMediator Instance => World.Current.Get<UpdateMediator>();

    private static UserProfileVo Profile => PlayerProfile.Current;

    /// <summary>The server's configuration asks for a newer version than this one. Asked once a run.</summary>
    public bool TryToShowUpdateVersionWindow()
    {
        if (_wasAskedToUpdate || SettingsConstats.APP_VERSION >= ServerModel.Instance.CurrentServerConfig.UpdateRequiredVersion)
            return false;
        return _wasAskedToUpdate = true;
    }

    public bool TryToShowRewardFromUpdate()
    {
        if (SettingsConstats.APP_VERSION < Profile.UpdateCanBeRewardedVersion)
            return false;
        AnalyticsWrapper.TrackUpdateNewVersion("reward");
        return true;
    }

    public void OnUpdateButtonClick()
    {
        Profile.UpdateStartVersion = SettingsConstats.APP_VERSION;
        Profile.UpdateCanBeRewardedVersion = ServerModel.Instance.CurrentServerConfig.UpdateRequiredVersion;
        PlayerProfile.Store();
        AnalyticsWrapper.TrackUpdateNewVersion("click");
    }

    public void OnCollectRewardClick() => GiftBook.TakeUpdateReward(ServerModel.Instance.CurrentServerConfig.UpdateReward);

    /// <summary>Free spins for players who were away for long, asked once a run.</summary>
    public bool CanAddFreeSpins()
    {
        var products = AllDefinitions.InAppPurchases;
        if (!_wasShowOnceInStartup && products.FreeSpinsStartLevel < ProfileHelper.GetPlayerLevel())
            return false;
        _wasShowOnceInStartup = true;
        var hours = UserModel.Instance.LastLoginDelaySeconds / 3600f;
        return hours >= IntervalHelper.GetBaseInterval(hours, products.FreeSpinsCount());
    }
}
