namespace Velmarin.Rules.Services;

/// <summary>The advert settings of the start scene.</summary>
public sealed class AdsSetupVo;
