/*
 * Puts effects, flights and conditions to work one after another on a ToyField and collects a
 * picture of each on one sheet. Run goes through three lists, toys, kinds of flight and occasions,
 * and prepares the field anew for every entry so that none starts from what the last one left. The
 * host, the game and the resource helper must stand before the field is made, and the field is
 * disposed before GameRun.End.
 */
using GameConfig;
using GameConfig.Enum;
using Vexa.Engine.Hosts;
using Vexa.Framework;
using Vexa.Game.Battle.Rules;
using Vexa.Samples;
using VexaAOT;

namespace Vexa.Studio;

/// <summary>Shows every kind of effect, flight and condition at work on one sheet.</summary>
internal sealed class ToysCommand : ICommand
{
    /// <summary>Half of what the camera shows from bottom to top.</summary>
    private const float Near = 2.6f;

    private const float FlightSeconds = 0.25f;

    public string Name => "toys";

    public string Arguments => "SHEET.png [KIND …]";

    public string Help => "shows each kind of effect, flight and condition at work on a small field, or those that you name";

    public int Run(string[] arguments)
    {
        if (arguments.Length == 0)
        {
            Console.Error.WriteLine($"./studio {Name} {Arguments}");
            return 2;
        }
        using var host = new HeadlessHost(new HostSettings { PackagedFolder = Baked.Packs, Width = 1152, Height = 576 });
        host.Drawing.IsOn = true;
        GameRun.Begin(host);
        VexaResourcesLoader.SetResourceHelper(host.Scene.Add("Resources").Add<DefaultResLoaderHelper>());
        var sheet = new FilmSheet();
        using (var field = new ToyField(host))
        {
            ToyField.Services.CameraService.Size = Near;
            // With the sheet's path as the only argument everything is shown; otherwise a kind
            // must be named, spelled exactly as in the enum.
            foreach (var toy in Toy.All.Where(toy => arguments.Length == 1 || arguments.Contains($"{toy.Kind}")))
            {
                field.Prepare(toy);
                // Looked at before the effect, and again when the caption is put together after
                // the steps, so the caption tells the change, such as "100 > 80".
                var before = toy.Look(field);
                field.Do(toy);
                host.StepSeconds(toy.Seconds);
                sheet.Add($"{toy.Kind}: {toy.Shows} {before:0.##} > {toy.Look(field):0.##}", host.TakePicture());
            }
            foreach (var (flight, _) in MarkedClasses<FlightAttribute, BulletMoveType>.All.Where(one => arguments.Length == 1 || arguments.Contains($"{one.Kind}")))
            {
                // The first toy serves merely to set up the field here; its effect isn't done.
                field.Prepare(Toy.All[0]);
                // Takes the first bullet in the table that flies this way. First throws if there
                // is none, so each marked flight needs a row.
                field.Fire(TableManager.Instance.Config.InBullet.DataList.First(row => row.MoveType == flight).ID);
                host.StepSeconds(FlightSeconds);
                sheet.Add($"A bullet that flies as {flight}", host.TakePicture());
            }
            foreach (var occasion in Occasion.All.Where(one => arguments.Length == 1 || arguments.Contains($"{one.Kind}")))
            {
                field.Prepare(Toy.All[0]);
                // The caption is worked out before the picture is taken, so the picture shows the
                // field after Await has run.
                sheet.Add($"{occasion.Kind} {(field.Await(occasion) ? "is heard" : "passes unheard")}", host.TakePicture());
            }
        }
        sheet.Write(arguments[0]);
        GameRun.End();
        return 0;
    }
}
