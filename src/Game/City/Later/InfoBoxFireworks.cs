/*
 * Lets two sliders edit the delay and the interval of one building's record. SetInfo must come
 * first: it takes the record and sets the sliders from it, then RefreshView limits the delay,
 * writes both values back and saves.
 */
using Velmarin.Rules.City;

namespace Velmarin.Game.City;

/// <summary>Sets the beat of a building's fireworks. No building has any at present.</summary>
public sealed class InfoBoxFireworks : Component
{
    private FireworksBuildingVO? m_FireworksBuildingVO;

    /// <summary>When they go off, within the interval of the other slider. Both in seconds.</summary>
    public required Slider _FireworksSlider { get; init; }
    public required Label _FireworksSliderText { get; init; }
    public required Slider _FireworksTimeSlider { get; init; }
    public required Label _FireworksTimeSliderText { get; init; }

    public void SetInfo(string uniqId)
    {
        // Without a record the field becomes null, and RefreshView then does nothing.
        m_FireworksBuildingVO = BuildingFactory.GetVO<FireworksBuildingVO>(uniqId);
        if (m_FireworksBuildingVO is not { } record)
            return;
        _FireworksTimeSlider.Value = record.TimeInterval;
        _FireworksSlider.Value = record.Synchronization;
        RefreshView();
    }

    public void RefreshView()
    {
        if (m_FireworksBuildingVO is not { } record)
            return;
        // The delay can't exceed the interval: with an interval of 5, a delay of 8 becomes 5.
        _FireworksSlider.Max = _FireworksTimeSlider.Value;
        _FireworksSlider.Value = MathF.Min(_FireworksSlider.Value, _FireworksSlider.Max);
        (record.Synchronization, record.TimeInterval) = ((int)_FireworksSlider.Value, (int)_FireworksTimeSlider.Value);
        _FireworksSliderText.Text = $"DELAY:{_FireworksSlider.Value} s";
        _FireworksTimeSliderText.Text = $"SPEED:{_FireworksTimeSlider.Value} s";
        // Saves at each refresh, the one from SetInfo included.
        BuildingFactory.GetStorage().Save();
    }
}
