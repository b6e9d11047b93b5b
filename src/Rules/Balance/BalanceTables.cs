namespace Velmarin.Rules.Balance;

/// <summary>All balance tables as one test group sees them. Group 0 has the plain ones.</summary>
public sealed class BalanceTables(int group = 0)
{
    public Economy Economy { get; } = (group is 15 or 16 ? new EconomyC() : new Economy()).Init();
    public Advertisements Advertisements { get; } = (group is 14 or 16 ? new AdvertisementsA() : new Advertisements()).Init();
    public InAppPurchases InAppPurchases { get; } = (group is 15 or 16 ? new InAppPurchasesC() : new InAppPurchases()).Init();
    public PlayerRideOld PlayerRideOld { get; } = new PlayerRideOld().Init();
    public JackpotSlot JackpotSlot { get; } = new JackpotSlot().Init();
    public AngelSlot AngelSlot { get; } = new AngelSlot().Init();
    public DevilSlot DevilSlot { get; } = new DevilSlot().Init();
    public BooksSlot BooksSlot { get; } = new();
    public SocialConfig Social { get; } = new SocialConfig().Init();

    // Its amounts need the economy's scale.
    public Onboarding Onboarding => field ??= new Onboarding(Economy).Init();
}
