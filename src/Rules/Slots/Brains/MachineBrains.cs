namespace Velmarin.Rules.Slots;

/// <summary>All brain tables by data id.</summary>
public static class MachineBrains
{
    /// <summary>A machine's tables, made anew; none when the id has none.</summary>
    public static List<WinExpectationVo>? Create(string dataId) => dataId switch
    {
        "Sizzling" => WinExpectationVo.CreateWinExpectationsSizzling(),
        "Books" => WinExpectationVo.CreateWinExpectationsBooks(),
        "Books6" => WinExpectationVo.CreateWinExpectationsBooks6(),
        "Multiplay81" => WinExpectationVo.CreateWinExpectationsMultiplay81(),
        "TigersNew" => WinExpectationVo.CreateWinExpectationsTigers(),
        "Lepricon" => WinExpectationVo.CreateWinExpectationsLepricon(),
        "SizzlingJackpotNew" => WinExpectationVo.CreateWinExpectationsSizzlingJackpot(),
        "AztecJackpot" => WinExpectationVo.CreateWinExpectationsAztecJackpot(),
        "Social" => WinExpectationVo.CreateWinExpectationsSocial(),
        "AngelNew" => WinExpectationVo.CreateWinExpectationsAngel(),
        "DevilNew" => WinExpectationVo.CreateWinExpectationsDevil(),
        "JokerPlus2New" => WinExpectationVo.CreateWinExpectationsJokerPlus2(),
        "GoldRoyalNew" => WinExpectationVo.CreateWinExpectationsGoldRoyal(),
        "ChipRunnerNew" => WinExpectationVo.CreateWinExpectationsChipRunner(),
        "MegaJokerNew" => WinExpectationVo.CreateWinExpectationsMegaJoker(),
        "JewelleryNew" => WinExpectationVo.CreateWinExpectationsJewellery(),
        "LuckyNew" => WinExpectationVo.CreateWinExpectationsLucky(),
        "DeepSeaNew" => WinExpectationVo.CreateWinExpectationsDeepSea(),
        "Aphrodite" => WinExpectationVo.CreateWinExpectationsAphrodite(),
        "GoldenPyramid" => WinExpectationVo.CreateWinExpectationsBooks(),
        "Vampire" => WinExpectationVo.CreateWinExpectationsVampire(),
        _ => null,
    };
}
