using Velmarin.Game.City;
using Velmarin.Rules.City;

namespace Velmarin.Later.City;

/// <summary>Sets the beat of a building's fireworks. No building has any at present.</summary>
public sealed class InfoBoxFireworks : AInfoBoxBuilding
{
    private FireworksBuildingVO? m_FireworksBuildingVO;

    /// <summary>When they go off, within the interval of the other slider. Both in seconds.</summary>
    public required Slider _FireworksSlider { get; init; }
    public required Label _FireworksSliderText { get; init; }
    public required Slider _FireworksTimeSlider { get; init; }
    public required Label _FireworksTimeSliderText { get; init; }

    protected override void FirstSetOnChange()
    {
        m_FireworksBuildingVO = null; // the sliders move to the record, not the record to them
        if (BuildingFactory.GetVO<FireworksBuildingVO>(m_SelectedUniqId) is not { } record)
            return;
        _FireworksTimeSlider.Value = record.TimeInterval;
        _FireworksSlider.Max = record.TimeInterval;
        _FireworksSlider.Value = record.Synchronization;
        m_FireworksBuildingVO = record;
    }

    protected override void RefreshView(BuildingDefinition definition, BuildingVO building)
    {
        if (m_FireworksBuildingVO is not { } record)
            return;
        _FireworksSlider.Max = _FireworksTimeSlider.Value;
        _FireworksSlider.Value = MathF.Min(_FireworksSlider.Value, _FireworksSlider.Max);
        var (delay, interval) = ((int)_FireworksSlider.Value, (int)_FireworksTimeSlider.Value);
        _FireworksSliderText.Text = $"DELAY:{delay} s";
        _FireworksTimeSliderText.Text = $"SPEED:{interval} s";
        if ((record.Synchronization, record.TimeInterval) == (delay, interval))
            return;
        (record.Synchronization, record.TimeInterval) = (delay, interval);
        BuildingFactory.GetStorage().MarkChanged();
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        _FireworksSlider.Changed.Add(_ => RefreshView());
        _FireworksTimeSlider.Changed.Add(_ => RefreshView());
    }
}
