using System.Diagnostics;
using System.Text.Json.Nodes;

namespace Vexa.Server.Tests;

public sealed class KillTests
{
    private const string Key = "0123456789abcdefghijkl";

    [Fact]
    public async Task Killed_at_any_moment_it_restarts_with_every_answered_save()
    {
        var folder = Directory.CreateTempSubdirectory("vexa-kill").FullName;
        var chance = new Random(11);
        var answered = 0;
        var sent = 0;
        for (var round = 0; round < 10; round++)
        {
            using var server = Start(folder, out var address);
            using var client = new TestClient(address, Key);
            await client.Login("device");
            var archive = await client.Load();
            var stored = archive.Length == 0 ? 0 : int.Parse(JsonNode.Parse(archive)!["Number"]!.GetValue<string>());
            Assert.InRange(stored, answered, sent);
            var deadline = Task.Delay(chance.Next(5, 120));
            var saving = SaveOn();
            await deadline;
            server.Kill();
            await Assert.ThrowsAnyAsync<Exception>(() => saving);
            await server.WaitForExitAsync();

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
        Assert.True(answered > 10);
        Directory.Delete(folder, recursive: true);
    }

    private static Process Start(string folder, out string address)
    {
        var program = Path.Combine(AppContext.BaseDirectory, "Vexa.Server.dll");
        var start = new ProcessStartInfo("dotnet", [program, "--data", folder, "--port", "0"]) { RedirectStandardOutput = true };
        start.Environment["VEXA_ENVELOPE_KEY"] = Key;
        var server = Process.Start(start)!;
        address = server.StandardOutput.ReadLine()!.Split(' ')[^1];
        return server;
    }
}
