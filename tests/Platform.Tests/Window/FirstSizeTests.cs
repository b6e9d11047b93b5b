namespace Velmarin.Platform.Tests;

public sealed class FirstSizeTests
{
    [Theory]
    [InlineData(1920, 1040, 1, 540, 960)]
    [InlineData(3840, 2080, 2, 1080, 1920)] // a dense screen
    [InlineData(1920, 1040, 1.25, 551, 980)] // a little of that scale has room
    [InlineData(1366, 728, 1, 382, 680)] // a small laptop, its title bar included
    [InlineData(600, 2000, 3, 600, 1066)] // upright: the width decides
    [InlineData(1920, 1040, 0.75, 540, 960)] // small letters don't shrink the game
    [InlineData(0, 0, 1, 135, 240)] // a desktop that doesn't know its room
    public void A_first_window_is_as_large_as_meant_or_fits(int freeWidth, int freeHeight, float scale, int width, int height) =>
        Assert.Equal((width, height), FirstSize.Fit(540, 960, scale, freeWidth, freeHeight));
}
