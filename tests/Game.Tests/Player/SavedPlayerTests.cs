/*
 * Loads each sample save, writes it back and compares the records, so that a sample cannot drift
 * away from the classes that read it.
 */
using Newtonsoft.Json.Linq;
using Vexa.Samples;

namespace Vexa.Game.Tests.Player;

public sealed class SavedPlayerTests : PlayerFixture
{
    [Theory]
    [InlineData(SavedPlayers.New)]
    [InlineData(SavedPlayers.Middle)]
    [InlineData(SavedPlayers.Rich)]
    public void A_saved_player_names_only_what_the_game_keeps_and_can_play_on(string name)
    {
        var authored = SavedPlayers.Read(name, Now);
        Load(name);
        var save = Save();
        Assert.All(authored, record =>
        {
            // A record's key must be a class name, with or without the ModuleData_ prefix.
            Assert.Contains(typeof(Game.Player.GameDataManager).Assembly.GetTypes(), type => record.Key is var key && (key == type.Name || key == "ModuleData_" + type.Name));
            // A field the game does not know is lost on loading, so its path would be missing from
            // the new save.
            Assert.Empty(NamesOf(JObject.Parse(record.Value)).Except(NamesOf(JObject.Parse(save[record.Key]))));
        });
        // Passes if the game starts again two days later without an error.
        Restart(save, TimeSpan.FromDays(2));
    }

    private static IEnumerable<string> NamesOf(JObject record) => record.Descendants().OfType<JProperty>().Select(static field => field.Path);
}
