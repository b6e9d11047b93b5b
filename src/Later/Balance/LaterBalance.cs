/*
 * Attaches extra members to the economy, event, machine and factory types, so they are called as
 * if those types declared them. The economy and event members return constants, while the others
 * work on the machine passed in or on the shared SlotsFactory.DefinitionsList.
 */
using Velmarin.Rules.Balance;

namespace Velmarin.Later.Balance;

/// <summary>Questions to the tables that nobody asks yet.</summary>
public static class LaterBalance
{
    extension(Economy economy)
    {
        // The 1f keeps the division in floats, about 0.071; two integers would give 0.
        public float GetIncomeHourlyPercBasic() => 1f / 14;
    }

    extension(GameEventDefinition definition)
    {
        public GameEventType EventType => GameEventType.MiniEvent;

        /// <summary>The lobby's tile.</summary>
        public string SlotID => "MiniEvents";
    }

    extension(SlotsDefinition machine)
    {
        // Changes the given machine itself and returns that same object for chaining.
        public SlotsDefinition SetSoundTrack(Sound targetAudio)
        {
            machine._Soundtrack = targetAudio;
            return machine;
        }
    }

    extension(SlotsFactory)
    {
        public static SlotsDefinition? GetSlotDefinitionIdByLevelPrefabId(string levelPrefabId) =>
            SlotsFactory.DefinitionsList.Find(machine => machine._LevelPrefabId == levelPrefabId);

        /// <summary>Registers machines that share a jackpot, and answers the display for their common tile.</summary>
        public static JackpotDisplayDef[] AddJackpotSlotsDefinitions(List<SlotsDefinition> definitionsList, string jackpotId)
        {
            // Appends without comparing ids, so call it once for each list.
            SlotsFactory.DefinitionsList.AddRange(definitionsList);
            return [.. definitionsList.Select(machine => new JackpotDisplayDef(machine._SlotId, jackpotId, machine._LevelNeed))];
        }
    }
}

public enum GameEventType
{
    MiniEvent = 0,
    LiveOps = 1,
}
