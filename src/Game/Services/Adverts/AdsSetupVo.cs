namespace Velmarin.Game.Services;

/// <summary>The advert settings of the start scene.</summary>
public sealed class AdsSetupVo;
