using System.Text;
using Velmarin.Rules.Slots;

namespace Velmarin.Later.Slots;

/// <summary>Other ways to read and order stored outcomes.</summary>
public static class LaterOutcomes
{
    extension(WinPrototypes outcomes)
    {
        /// <summary>Orders the wins of prepared machines from small to large.</summary>
        public void SortPrototypesByBetWinMultiplier(params ReadOnlySpan<string> dataIds)
        {
            foreach (var dataId in dataIds)
                outcomes.SlotsData[dataId].WinPrototypes.Sort((a, b) => a.BetWinMultiplier.CompareTo(b.BetWinMultiplier));
        }
    }

    extension(WinPrototypes)
    {
        /// <summary>A machine's settings as its file holds them; none without a file.</summary>
        public static SlotSettings? GetSettingsFromFile(string dataId) => WinPrototypes.LoadData<SlotSettings>(WinPrototypes.GetSaveName(dataId, WinPrototypes.SlotSettings));

        /// <summary>Outcomes from their readable text; none from a missing one.</summary>
        public static List<WinPrototypeVo> JsonDeserialize(string path) =>
            World.Current.Resources.Catalogue.Bytes(path) is { } text ? WinPrototypeJsonConverter.Read(Encoding.UTF8.GetString(text.Span)) : [];
    }
}
