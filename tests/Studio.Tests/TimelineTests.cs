using System.Reflection;
using Vexa.Engine;

namespace Vexa.Studio.Tests;

/// <summary>Reads all authored timelines and films with the clips that engine and game know.</summary>
[Collection("Assets")]
public sealed class TimelineTests
{
    public static TheoryData<string> Paths => [.. Baked.Paths.Where(static path => path.EndsWith(AssetEndings.Timeline) || path.EndsWith(AssetEndings.Movie))];

    [Theory, MemberData(nameof(Paths))]
    public void A_timeline_names_nothing_that_is_missing(string path)
    {
        Assembly.Load("Vexa.Game");
        var timeline = path.EndsWith(AssetEndings.Movie) ? Baked.Find<Movie>(path).Timeline : Baked.Find<Timeline>(path);
        Assert.True(timeline.Duration > 0);
    }
}
