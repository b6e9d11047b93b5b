/*
 * Proves for whole record types that one unreadable value costs only itself. Damage writes a
 * record as JSON, finds each value in it and, one at a time, gives that value another kind, stores
 * the text and reads it through SimpleLocalStorage. The result has to equal what the same JSON
 * gives with that value left out. Places supplies the values to damage, nested ones included.
 */
using System.Collections;
using System.Text.Json;
using System.Text.Json.Nodes;
using Velmarin.Rules.City;
using Velmarin.Rules.Foundation;
using Velmarin.Rules.Player;

namespace Velmarin.Rules.Tests.Player;

/// <summary>A field whose kind has changed, by damage or by an update, costs nothing but itself.</summary>
public sealed class DamagedRecordTests
{
    [Fact]
    public void Any_field_of_another_kind_leaves_all_others()
    {
        using var driver = new Driver();
        // Places passes over nulls, so the two nested objects are filled in to have their fields
        // damaged too. The lower bounds keep the test from passing with hardly any values found.
        Assert.InRange(Damage(new UserProfileVo("me") { CurrentPiggydefinition = new(), VipServiceData = new() }), 150, 1_000);
        Assert.InRange(Damage(StartingCity.DEFAULT_CITY), 20, 10_000);
        Assert.InRange(Damage(new GameStateVO()), 5, 1_000);
        Assert.Equal(Platform.Damage.Part, driver.World.Storage.Damage);

        driver.World.Storage.Settings.Set("UserProfileVo", """{"SessionCounter":"one"}""");
        Assert.Equal(1, PlayerProfile.Read()!.SessionCounter); // nobody who was stored is new
    }

    /// <summary>Damages one field after the other; answers how many there were.</summary>
    private static int Damage<T>(T record)
    {
        foreach (var field in typeof(T).GetFields())
        {
            // Empty lists get one default entry, as otherwise nothing inside them would be
            // damaged. Strings are left out because they have no parameterless constructor.
            if (field.GetValue(record) is IList { Count: 0 } list && list.GetType().GetGenericArguments()[0] is var entry && entry != typeof(string))
                list.Add(Activator.CreateInstance(entry));
        }

        var text = SavedJson.Write(record);
        // Paths are kept instead of nodes, because each pass parses the text afresh and has to
        // find the same place in new trees.
        var places = Places(JsonNode.Parse(text)!).Select(node => node.GetPath()).ToList();
        foreach (var place in places)
        {
            var (damaged, without) = (JsonNode.Parse(text)!, JsonNode.Parse(text)!);
            var node = Places(damaged).Single(node => node.GetPath() == place);
            // Text becomes a number, and everything else, whole objects and lists included,
            // becomes text, so the kind differs in each case.
            node.ReplaceWith(JsonNode.Parse(node.GetValueKind() == JsonValueKind.String ? "5" : "\"five\""));
            node = Places(without).Single(node => node.GetPath() == place);
            // A field is removed by its name, a list entry from its list: a damaged entry is
            // expected to vanish, not to become a default one.
            _ = node.Parent is JsonObject parent ? parent.Remove(node.GetPropertyName()) : node.Parent!.AsArray().Remove(node);

            World.Current.Storage.Settings.Set("record", damaged.ToJsonString());
            // Comparing the written JSON covers all saved fields at once, without needing equality
            // on the records.
            Assert.Equal(SavedJson.Write(SavedJson.Read<T>(without.ToJsonString())), SavedJson.Write(SimpleLocalStorage.Get<T>("record")));
            // The damaged text must survive unchanged under a second key, while the record's own
            // key is written anew.
            Assert.Equal(damaged.ToJsonString(), World.Current.Storage.Settings.Text("record.damaged"));
            Assert.True(SavedJson.TryRead<T>(World.Current.Storage.Settings.Text("record"), out _)); // the next start finds it sound
        }

        return places.Count;
    }

    // All values below a node, of lists the first entry; nothing where nothing stands.
    private static IEnumerable<JsonNode> Places(JsonNode node) => node switch
    {
        JsonObject record => record.Where(field => field.Value is not null).SelectMany(field => Places(field.Value!).Prepend(field.Value!)),
        JsonArray { Count: > 0 } list => Places(list[0]!).Prepend(list[0]!),
        _ => [],
    };
}
