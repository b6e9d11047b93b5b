/*
 * Adds short calls to the slot engine's types that forward to, or combine, members which these
 * types already have. The symbol helpers read the machine in MasterEngine.Instance and need one to
 * be open, while the engine helpers work on the engine they are called on. No state is kept here.
 */
using Velmarin.Game.Screens;
using Velmarin.Game.SlotEngine;
using Velmarin.Game.Sounds;
using Velmarin.Rules.Slots;

namespace Velmarin.Later.SlotEngine;

/// <summary>What no machine asks of its engine yet.</summary>
public static class LaterMachine
{
    extension(Collecting collecting)
    {
        public void SpinPressed() => collecting.OnSpinPressed();
    }

    extension(DefaultCylinder reel)
    {
        // Wraps the plain numbers in settings; the type of the converted list picks the reel's own
        // method, so this does not call itself.
        public void SetRotateItems(List<int> types) => reel.SetRotateItems(types.ConvertAll(type => new DefaultCylinder.CylinderItemSetting(type)));
    }

    extension(DefaultCylinderItem cell)
    {
        // False without a sound model or without sounds on the cell; one playing sound in any
        // entry is enough for true.
        public bool IsPlayingAudio() =>
            SoundModelNew.Instance is { } sounds && cell.AllSoundData.Exists(entry => entry.Sounds.Exists(sound => sounds.IsPlaying(sound.Id)));
    }

    extension(DefaultCylinderItem)
    {
        /// <summary>The symbols of the open machine.</summary>
        public static SymbolsData SymbolsData() => MasterEngine.Instance!.GraphicSo.Symbols;

        /// <summary>The next symbol's number; the smallest one after the last.</summary>
        public static int GetNextSymbol(int symbol)
        {
            // Steps by number and not by place in the list, so the order of the data does not
            // matter: with types 1 to 9, 4 gives 5 and 9 gives 1. An empty list makes Max throw.
            var types = DefaultCylinderItem.SymbolsData().Data.ConvertAll(entry => entry.Type);
            return symbol + 1 > types.Max() ? types.Min() : symbol + 1;
        }
    }

    extension(MasterEngine engine)
    {
        public bool GetIsButtonsDisabled() => engine.IsSpinning || engine.IsAutoSpin || engine.IsWin;

        public WinPrototypeVo? GetPrototypeByBrainType(int brainType)
        {
            // The same data id serves both lookups, so the multiplier and the outcome belong to
            // the same machine.
            var dataId = engine.SlotsDefinition.SlotDataLevelPrefabId;
            return WinPrototypes.Instance.GetPrototype(BrainScript.Instance.GetMultiplierByBrainType(brainType, dataId), dataId);
        }
    }

    extension(PopupWait)
    {
        public static Wait Show<T>(Component host)
            where T : ScreenView => PopupWait.Show(host, ScreenHolder.GetPathId<T>());
    }
}
