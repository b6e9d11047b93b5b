namespace Velmarin.Game.City;

// Ways to guide the view that nothing takes at present.
public sealed partial class CityBuilderScene
{
    private const float DefaultZoom = 0.9f;

    private bool m_EnableUserScroll = true;
    private bool m_EnableUserMovingBuilding = true;

    /// <summary>The middle of the city, seen from a little afar.</summary>
    public void SetDefaultView()
    {
        SetZoom(DefaultZoom);
        SetViewPort(0);
    }

    public void AnimateZoom(float zoom, float time) => AnimateTo(Content.AnchoredPosition.X, zoom, time);

    /// <summary>Brings a place of the content into the middle.</summary>
    public void AnimatePosition(float positionToMove) => AnimateTo(positionToMove, _GlobalZoom, ShowSeconds);

    /// <summary>What the player's hand may do: pan and zoom the view, and move buildings.</summary>
    public void EnableRights(bool enableUserScroller, bool enableMovingBuilding)
    {
        EndDrag();
        (m_EnableUserScroll, m_EnableUserMovingBuilding) = (enableUserScroller, enableMovingBuilding);
        _ScrollRect.StopMovement();
        _ScrollRect.Horizontal = enableUserScroller;
    }
}
