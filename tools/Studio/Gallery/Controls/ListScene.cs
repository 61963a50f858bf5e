/*
 * Fills three list views through callbacks that derive a cell's whole content from its index, so
 * no list of data is kept. Each Show method sets its callbacks before it calls Show with the
 * number of cells. The carousel also gets a Fade, which restyles the shown cells in every late
 * step.
 */
using System.Numerics;
using Vexa.Engine;
using Vexa.Engine.Drawing;
using Vexa.Engine.Text;
using Vexa.Engine.UI;

namespace Vexa.Studio;

internal sealed class ListScene : ControlScene
{
    private const int LeagueSize = 10;

    private static readonly string[] Icons = ["gift", "crown", "star", "map", "lock", "trophy", "skull", "clock", "eye"];
    private static readonly string[] Chapters = ["map", "lobby-battle", "lobby-challenge", "lobby-artifact", "lobby-card", "lobby-hero"];

    public override string Name => "lists";

    protected override string Template => "Lists";

    protected override void Start(Node top)
    {
        ShowRanking(Part<ListView>(top, "Ranking/View"));
        ShowBag(Part<ListView>(top, "Bag/View"));
        ShowChapters(Part<ListView>(top, "Carousel"));
    }

    private static void ShowRanking(ListView list)
    {
        // This test must match the one in Fill, which looks for different labels in a "League"
        // cell and in a "Row".
        list.SampleOf = static index => index % LeagueSize == 0 ? "League" : "Row";
        list.Fill = static (index, cell, _) =>
        {
            if (index % LeagueSize == 0)
            {
                Part<Label>(cell, "Name").Text = $"League {index / LeagueSize + 1}";
                return;
            }
            // Takes off the headings up to here, so that places run on across leagues: index 9 is
            // place 9, index 10 is a heading, and index 11 is place 10.
            var place = index - index / LeagueSize;
            Part<Label>(cell, "Place").Text = place.ToString();
            Part<Label>(cell, "Name").Text = $"Hero {place * 7919 % 1000}";
            // The last index, 1999, is place 1800 and still has a power of 34,000.
            Part<Label>(cell, "Power").Text = (250_000 - place * 120).ToString("N0");
        };
        list.Show(2000);
    }

    private static void ShowBag(ListView list)
    {
        list.Fill = static (index, cell, _) =>
        {
            Part<Image>(cell, "Icon").Sprite = Baked.Find<Sprite>($"UI/{Icons[index % Icons.Length]}");
            Part<Label>(cell, "Count").Text = $"x{index + 1}";
        };
        list.Show(100);
    }

    private static void ShowChapters(ListView list)
    {
        list.Fill = static (index, cell, _) =>
        {
            Part<Image>(cell, "Icon").Sprite = Baked.Find<Sprite>($"UI/{Chapters[index % Chapters.Length]}");
            Part<Label>(cell, "Name").Text = $"Chapter {index + 1}";
        };
        // Fade looks for the ListView on its own node, so it has to be added to the list's node.
        list.Node.Add<Fade>();
        list.Show(12);
        list.SnapTo(3, glides: false);
    }

    /// <summary>What stands aside is small and pale.</summary>
    private sealed class Fade : Component
    {
        protected override void OnLate()
        {
            var list = Get<ListView>()!;
            foreach (var (index, cell) in list.Shown)
            {
                // A cell in the centre has 1, one at a distance of 400 has 0.5, and from 480 on it
                // stays at 0.4.
                var nearness = Math.Clamp(1 - Math.Abs(list.DistanceToCentre(index)) / 800, 0.4f, 1);
                cell.Scale = new Vector2(nearness);
                cell.Get<PanelGroup>()!.Alpha = nearness;
            }
        }
    }
}
