using Velmarin.Game.SlotEngine;

namespace Velmarin.Content;

/// <summary>A tiger in the colours of one of the bonus games, which gallops while it moves.</summary>
public sealed class RunningTiger : Component
{
    private const float Swing = 25;
    private const float StrideSeconds = 0.35f;

    private static readonly Vector2 Size = new(576, 380);

    // From the back. The places are those of the joints within the whole picture.
    private static readonly (string Name, Vector2 Joint, float Swing)[] Parts =
    [
        ("tail", new(132, 188), 0.35f),
        ("leg-hind-far", new(174, 206), -0.8f),
        ("leg-front-far", new(362, 206), 0.8f),
        ("body", new(284, 180), 0),
        ("leg-hind", new(194, 170), 1),
        ("leg-front", new(364, 186), -1),
        ("head", new(424, 150), 0.15f),
    ];

    private static readonly string[] Colours = ["runner", "runner-white", "runner-black"];

    private readonly SpriteGraphic[] parts = new SpriteGraphic[Parts.Length];

    /// <summary>Makes the tiger; the place is the middle of its picture.</summary>
    public static RunningTiger AddTo(SceneObject parent, Vector2 at, float scale)
    {
        var root = parent.AddBox("Tiger", at, default);
        root.LocalScale = new(scale, scale, 1);
        var tiger = new RunningTiger();
        for (var i = 0; i < Parts.Length; i++)
        {
            var (name, joint, _) = Parts[i];
            tiger.parts[i] = root.AddSprite($"machines/tigers/runner-{name}", new(joint.X - Size.X / 2, Size.Y / 2 - joint.Y));
        }

        return root.Add(tiger);
    }

    /// <summary>Takes the colours of a bonus game.</summary>
    public void SetGame(int game)
    {
        for (var i = 0; i < parts.Length; i++)
            parts[i].Sprite = World.Current.Resources.Sprite($"machines/tigers/{Colours[game]}-{Parts[i].Name}");
    }

    /// <summary>Stretched out again and again, and in the end.</summary>
    public void Gallop(int strides)
    {
        for (var i = 0; i < parts.Length; i++)
        {
            var part = parts[i].Object;
            Tweens.Kill(part);
            part.LocalAngle = 0;
            if (Parts[i].Swing != 0)
                part.AngleTo(Swing * Parts[i].Swing, StrideSeconds / 2).Ease(Ease.InOutSine).Loops(strides * 2, backAndForth: true).Id(MasterEngine.TweensId);
        }
    }
}
