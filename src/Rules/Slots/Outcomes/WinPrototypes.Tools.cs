using System.Text;

namespace Velmarin.Rules.Slots;

// For people who look into a machine's data.
public sealed partial class WinPrototypes
{
    /// <summary>A machine's settings as its file holds them; none without a file.</summary>
    public static SlotSettings? GetSettingsFromFile(string dataId) => LoadData<SlotSettings>(GetSaveName(dataId, SlotSettings));

    /// <summary>Outcomes from their readable text; none from a missing one.</summary>
    public static List<WinPrototypeVo> JsonDeserialize(string path) =>
        World.Current.Resources.Catalogue.Bytes(path) is { } text ? WinPrototypeJsonConverter.Read(Encoding.UTF8.GetString(text.Span)) : [];

    /// <summary>Orders the wins of prepared machines from small to large.</summary>
    public void SortPrototypesByBetWinMultiplier(params ReadOnlySpan<string> dataIds)
    {
        foreach (var dataId in dataIds)
            SlotsData[dataId].WinPrototypes.Sort((a, b) => a.BetWinMultiplier.CompareTo(b.BetWinMultiplier));
    }
}
