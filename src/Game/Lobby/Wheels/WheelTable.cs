using Velmarin.Game.Sounds;
using Velmarin.Game.Wheels;

namespace Velmarin.Game.Lobby;

/// <summary>The prizes beside a wheel, the greatest on top. They roll in from the last to the first; the won one steps forward.</summary>
public sealed class WheelTable : Component
{
    private Vector3[] places = [];

    public required WheelTableItem[] _Items { get; init; }

    /// <summary>The frame behind the won row.</summary>
    public required SceneObject Selector { get; init; }

    /// <summary>Texts of the won row.</summary>
    public required TextStyle WonStyle { get; init; }

    /// <summary>Seconds between two rows, each later by this.</summary>
    public float Rhythm { get; init; } = 0.16f;

    /// <summary>What a field pays, without the bonus; 0 for one without a row.</summary>
    public long GetCurrency(int id) => Find(id)?._Currency ?? 0;

    /// <summary>Puts the prizes in, counted up from nothing as the rows roll in, or from what stood there.</summary>
    public void Fill(List<int> ids, Func<int, long> prize, Func<long, long> addBonus, bool rollIn)
    {
        Selector.Active = false;
        for (var i = 0; i < _Items.Length && i < ids.Count; i++)
        {
            var row = _Items[i];
            if (!rollIn)
                (row.Object.LocalPosition, row.Object.LocalScale) = (places[i], Vector3.One);
            (row._Id, row._Currency) = (ids[i], prize(ids[i]));
            var late = (_Items.Length - i) * Rhythm;
            var delay = late * 0.6f + (rollIn ? 0 : (_Items.Length - i) * 0.2f);
            if (rollIn)
                RollIn(row.Object, places[i], late);
            if (rollIn)
                row._TextHelper.SetNumber(0);
            row._TextHelper.SetNumberWithAnimation(addBonus(row._Currency), late * 0.5f, delay);
            (row._IconDynamicMaterialAnimator.GlobalTimeSettings.Duration, row._IconDynamicMaterialAnimator.GlobalTimeSettings.FirstDelay) = (late, delay);
            row._IconDynamicMaterialAnimator.ResetTimers();
        }
    }

    /// <summary>The same prizes with the bonus of this moment.</summary>
    public void Refresh(Func<long, long> addBonus)
    {
        foreach (var row in _Items)
        {
            row._TextHelper.StopTweeen();
            row._TextHelper.SetNumber(addBonus(row._Currency));
        }
    }

    /// <summary>Lets each row take the colours of the wheel, from the last to the first.</summary>
    public void SetFont(SCityLevelFont usual, SCityLevelFont font)
    {
        for (var i = 0; i < _Items.Length; i++)
        {
            var label = _Items[i]._TextHelper.Text!;
            var late = (_Items.Length - i) * Rhythm;
            (label.Style, label.Color) = (usual.fontMaterial, usual.fontColor.Fade(0.6f));
            label.FadeTo(1, late * 0.3f).Delay(late * 0.6f + 0.15f).Target(label.Object).OnStart(() =>
            {
                label.Style = font.fontMaterial;
                SoundModelNew.Instance?.Play(UiSounds.RowChanges);
            });
            (_Items[i]._TextNumberLeft.Style, _Items[i]._TextNumberLeft.Color) = (font.indexFontMaterial, font.indexFontColor);
        }
    }

    /// <summary>The won row grows over the others: inwards, for rows stand on their outer ends.</summary>
    public void Select(int id)
    {
        foreach (var row in _Items)
        {
            Tweens.Kill(row.Object, finish: true);
            if (row._Id != id)
                row.Object.ScaleTo(0.7f, 0.5f);
        }

        if (Find(id) is not { } won)
            return;
        won.Object.ScaleXTo(1.5f, 1.35f).Ease(Ease.OutElastic);
        won.Object.ScaleYTo(1.5f, 1).Ease(Ease.OutElastic);
        Selector.SetParent(Face(won));
        Selector.LocalPosition = Vector3.Zero;
        Selector.LocalScale = Vector3.One;
        Selector.ToBack();
        Selector.Active = true;
        won.Object.ToFront();
        won._TextHelper.Text!.Style = won._TextNumberLeft.Style = WonStyle;
    }

    protected override void HandleCreated()
    {
        base.HandleCreated();
        places = [.. _Items.Select(row => row.Object.LocalPosition)];
    }

    private static SceneObject Face(WheelTableItem row) => row.Object.Children[0];

    private WheelTableItem? Find(int id) => Array.Find(_Items, row => row._Id == id);

    private static void RollIn(SceneObject row, Vector3 place, float late)
    {
        Tweens.Kill(row);
        row.ToFront();
        row.LocalPosition = place + new Vector3(-128, -512, 0);
        row.LocalScale = new(0.1f, 0.1f, 1);
        row.ScaleTo(1, 0.6f).Delay(late * 0.3f + 0.15f);
        row.LocalXTo(place.X, 0.7f).Delay(late * 0.3f);
        row.LocalYTo(place.Y, 0.5f).Delay(late * 0.3f);
    }
}
