/*
 * Keys into the sound definitions: SoundModelNew.GetAudio compares them as exact strings with the
 * Id of each AudioData, so a constant and its entry in the data have to change together. An id
 * that no group holds plays nothing and is logged as an error. The type of the group that holds
 * the entry, not the name used here, decides whether it is handled as music or as an effect.
 */
namespace Velmarin.Game.Sounds;

/// <summary>The sounds with settled ids. Those made later have a plain name for their id.</summary>
public static class SoundIds
{
    /// <summary>
    /// SoundModelNew asks for this one when it first becomes active. If the sound is off then and
    /// the entry stands in a music group, the request is kept and carried out once the player turns
    /// the sound on.
    /// </summary>
    public const string LobbyMusic = "1aa53b33-32f1-419a-974a-200e13605073";
    /// <summary>
    /// If such an entry stands in a MusicRandom group, the id only selects the group: the piece
    /// heard may be another one of it, while MusicAskedFor still holds the entry asked for.
    /// </summary>
    public const string SmallCityMusic = "bd40bd16-9581-45c8-ba1c-97c0b9821799";
    public const string RichCityMusic = "84b913f6-6c6d-4882-9ff1-fa2eb76230d8";
    public const string Click = "802121d8-83df-4d74-aca7-caeffc51bb90";
    public const string CoinPicked = "f0f173c3-58f1-4324-947a-167e9dc2516f";
    public const string RewardOpens = "96b9c9a7-ff28-479b-9b90-847b8df120c5";
    public const string WheelStops = "526e5fb4-90f2-4135-9ed1-4832f40e6605";
    public const string NewLook = "e7da6b37-691c-425a-9230-b47ec781797f";
    public const string CityStatusRises = "17991833-df78-44bb-87a7-6754d7ef5ab3";
    public const string PiggyBursts = "82bb8ddb-45ae-4294-83c9-0400bf4827d1";
    public const string PiggyFull = "8da11167-70a8-4f50-996a-afabd9f54af6";
    public const string GambleAtMaximum = "e2fbb244-79e7-426c-99b2-70285885dfe9";
    public const string WheelStarts = "11d3b87d-1b17-444a-973b-ee0f8d6374e3";
    public const string FeatureStep = "e4046af1-64c0-460a-afde-9c86c380b17c";
    public const string FeatureEnds = "9f1faff9-3e77-4e28-a34c-52f37387611c";
    public const string ChipRunnerLine = "b7b0fd40-e772-49c6-becd-ff4a24fe8970";
    public const string ChipRunnerPress = "f8a365a1-081a-4ee9-8f51-8c75d22419c7";
    public const string SymbolCollected = "e62cecf2-0ccc-48fd-b1b3-d462b573c3f7";
    public const string CardDrawn = "a306bc15-8d29-4672-8fab-f13da86a5c34";
    public const string GambleLost = "f5244da8-6ed5-4fe9-a5ab-6218eb974f47";
    public const string GambleWon = "c8e15d31-6b91-4890-b274-c3f213494b74";
    public const string CardLands = "a1961f80-ada3-4b3e-8e77-cb2f39b3f7ed";
    public const string Cancelled = "d7cdfe74-5975-4816-804b-750986157ebd";
    public const string ProgressFull = "4edb95c9-c59b-49bd-a758-9c023fcee089";
    public const string CreditsOpen = "632bf8c7-f1f1-442c-9fee-4b788fa8cdf7";
    public const string BuildingBought = "f6ca5276-6e3b-454a-be4a-cbdd1524096f";
    public const string BuildingPlaced = "ebd655cd-fb17-4292-84ec-5d8c7e8194d8";
    public const string BuildingUpgraded = "d99b920e-5ef7-4d72-ae0a-37738e20093f";
    public const string BuildingTapped = "5d483912-931a-472a-8da3-e5e925feba54";
    public const string BuildingLifted = "42acd5c9-1dc8-4368-9ab3-bc80e69ce2bf";
    public const string BuildingDropped = "8852e00c-fd17-4eea-b19b-3420ece90484";
    public const string BuildingSold = "b7e9275e-6a11-41dd-bc3b-2286def34b4f";
}
