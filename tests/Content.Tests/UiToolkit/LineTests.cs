/*
 * Checks that a line lays its picture between two points, with the place, scale and angle that its
 * modes ask for, and that its end glides to a new position.
 */
using System.Numerics;
using Velmarin.Game.UiToolkit;

namespace Velmarin.Content.Tests.UiToolkit;

public sealed class LineTests : IDisposable
{
    private readonly Driver driver = new(seams => seams with { Catalogue = GameContent.Catalogue });

    public void Dispose() => driver.Dispose();

    [Theory]
    [InlineData(CustomLineRenderer.ScaleMode.TRANSFORM, CustomLineRenderer.Align.LEFT, 0, 200)]
    [InlineData(CustomLineRenderer.ScaleMode.TRANSFORM, CustomLineRenderer.Align.RIGHT, 200, 200)]
    [InlineData(CustomLineRenderer.ScaleMode.SPRITE, CustomLineRenderer.Align.CENTER, 100, 4)]
    public void A_picture_is_stretched_between_two_places(CustomLineRenderer.ScaleMode mode, CustomLineRenderer.Align align, float y, float scale)
    {
        // 50 by 1 pixels of 4 bytes each make the 200 bytes.
        using var texture = Texture.From(new Pixels(50, 1, new byte[200]));
        var picture = driver.World.Scene.Create("Picture");
        picture.Add(new SpriteGraphic { Sprite = new(texture) });
        var line = driver.World.Scene.Create("Line").Add(new CustomLineRenderer { _Line = picture, _ScaleMode = mode, _SourceAlign = align });
        line.SetPositions(default, new(0, 100), 0);
        // Moves the end from 100 to 200 within one second.
        line.SetPositions(default, new(0, 200), 1);
        driver.RunSeconds(0.5);
        // The motion slows towards its end: halfway in time it is at 100 + 100 × sin 45° = 170.7,
        // not at 150.
        Assert.Equal(170.7f, line._EndPosition.Y, 2f);
        driver.RunSeconds(0.6);

        Assert.Equal(new Vector3(0, y, 0), picture.LocalPosition);
        // The length is 200: TRANSFORM takes it as the scale, SPRITE divides it by the 50 pixels
        // and gets 4.
        Assert.Equal((scale, 90), (picture.LocalScale.X, picture.Angle));
    }
}
