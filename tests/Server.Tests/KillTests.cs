/*
 * Kills the server at random moments while a client keeps saving, and starts it again on the same
 * folder. Each round first checks what the previous kill left, so answered and sent live across
 * all rounds.
 */
using System.Text.Json.Nodes;
using Vexa.Tests;

namespace Vexa.Server.Tests;

public sealed class KillTests
{
    [Fact]
    public async Task Killed_at_any_moment_it_restarts_with_every_answered_save()
    {
        var folder = Directory.CreateTempSubdirectory("vexa-kill").FullName;
        var chance = new Random(11);
        var answered = 0;
        var sent = 0;
        for (var round = 0; round < 10; round++)
        {
            using var server = new ServerProcess(folder);
            using var client = new TestClient(server.Address, ServerProcess.Key);
            await client.Login("device");
            var archive = await client.Load();
            var stored = archive.Length == 0 ? 0 : int.Parse(JsonNode.Parse(archive)!["Number"]!.GetValue<string>());
            // The save under way at the kill may or may not have been stored: with 5 answered and
            // 6 sent, both 5 and 6 are right.
            Assert.InRange(stored, answered, sent);
            var enough = answered + 2;
            var saving = SaveOn();
            // A save loop that has failed ends the wait too, which would otherwise never finish.
            while (answered < enough && !saving.IsCompleted)
                await Task.Delay(1);
            await Task.Delay(chance.Next(100));
            server.Kill();
            await Assert.ThrowsAnyAsync<Exception>(() => saving);

            async Task SaveOn()
            {
                while (true)
                {
                    sent++;
                    Assert.Equal(0, await client.Save(("Number", sent.ToString()), ("Filler", new string('x', 50_000))));
                    answered = sent;
                }
            }
        }
        Directory.Delete(folder, recursive: true);
    }
}
