namespace Velmarin.Content;

/// <summary>The looks of a spin button: of Spin, Stop and Collect one is active at a time.</summary>
/// <param name="Hint">That a hold spins on and on.</param>
public sealed record SpinButton(Button Button, SceneObject Spin, SceneObject Stop, SceneObject Collect, Label CollectText, Label Hint);

/// <summary>The great button of the machines, and the red one that doubles a win.</summary>
public static class SpinButtons
{
    /// <summary>In a machine it stands at (270, 848) on the bottom plate.</summary>
    public static SpinButton AddSpinButton(this SceneObject parent, string name, Vector2 at, bool recess = true)
    {
        const float Size = 178;
        if (recess)
            parent.AddSprite("ui/spin-recess", at);
        var (button, face) = parent.AddPlainButton(name, at, new(Size), OffLook.Dim);
        button.TakesKeys = true;
        var glow = face.AddSprite("ui/spin-glow-green");
        glow.Material = KitMaterials.Light;
        glow.Object.Add(new Breathing());
        face.AddSprite("ui/spin-ring");
        var plates = new List<ButtonPlate>();
        var hints = new List<Label>();
        var spin = Look("Spin", "green", "SPIN", 60, "HOLD FOR AUTO");
        var stop = Look("Stop", "red", "STOP", 60, "AUTO");
        var collect = Look("Collect", "gold", "COLLECT", 40, "");
        stop.Active = collect.Active = false;
        collect.Add(new Calling { Face = face });
        button.Object.Get<ButtonLook>()!.Plates = [.. plates];
        return new(button, spin, stop, collect, collect.GetInChildren<Label>(inactiveToo: true)!, hints[0]);

        SceneObject Look(string look, string color, string word, float size, string hint)
        {
            var part = face.AddBox(look, default, new(152));
            var dome = part.AddBox("Dome", default, new(152));
            plates.Add(Buttons.AddPlate(dome, $"ui/spin-dome-{color}", "ui/spin-dome-grey"));
            var style = color == "green" ? TextStyles.OnGreen : color == "red" ? TextStyles.OnRed : TextStyles.OnGold;
            part.AddText(word, style, size, new(0, hint.Length > 0 ? 4 : 0), new(132, 76));
            if (hint.Length > 0)
                hints.Add(part.AddText(hint, style, 13, new(0, -38)));
            return part;
        }
    }

    /// <summary>Offers to double a win, in the socket at the right of a machine's controls: (490, 882).</summary>
    public static Button AddDoubleButton(this SceneObject parent, string name, Vector2 at)
    {
        var (button, face) = parent.AddPlainButton(name, at, new(70), OffLook.Grey);
        button.Object.Get<ButtonLook>()!.Plates = [Buttons.AddPlate(face, "ui/round-red-70", "ui/round-grey-70")];
        face.AddText("×2", TextStyles.OnRed, 30, new(0, 1));
        button.CallEachTime(delay: 0.1f); // after COLLECT
        return button;
    }
}
