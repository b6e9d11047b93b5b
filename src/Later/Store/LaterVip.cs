using Velmarin.Rules.Store;

namespace Velmarin.Later.Store;

/// <summary>Shows the tier without a new one.</summary>
public static class LaterVip
{
    extension(VipService vip)
    {
        public void ShowTierUp() => vip.SIGNAL_TIER_UP.Dispatch(0);
    }
}
