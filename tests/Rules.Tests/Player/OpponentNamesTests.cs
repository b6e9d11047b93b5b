/*
 * Draws from OpponentNames until its supply is used up, to check that names do not repeat early,
 * and that faces are stable and differ from the player's.
 */
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tests.Player;

public sealed class OpponentNamesTests
{
    [Fact]
    public void Each_name_comes_once_before_any_comes_again()
    {
        using var driver = new Driver();
        // Exactly as many draws as there are names, so the next draw can only be a repeat.
        var names = Enumerable.Range(0, InventedPlayers.FaceByName.Count).Select(_ => OpponentNames.Instance.GetRandomName(2)).ToList();
        Assert.True(names.Count > 400);
        Assert.Equal(names.Count, names.Distinct().Count());
        Assert.Contains(OpponentNames.Instance.GetRandomName(2), names);
        Assert.All(names, name => Assert.True(name.Length <= 18 && OpponentNames.IsTrueName(name)));
        var faces = names.Select(OpponentNames.GetFace).Distinct().ToList();
        Assert.Equal(47, faces.Count);
        Assert.DoesNotContain(OpponentNames.GetFace(OpponentNames.GetPlayerName()), faces);

        // An argument of 0 gives an anonymous name, which still gets a face, the same one at each
        // call.
        var nobody = OpponentNames.Instance.GetRandomName(0);
        Assert.Matches("^Anonymous_[0-9]{4}$", nobody);
        Assert.InRange(OpponentNames.GetFace(nobody), 1, 48);
        Assert.Equal(OpponentNames.GetFace(nobody), OpponentNames.GetFace(nobody));
    }
}
