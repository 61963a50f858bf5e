/*
 * Passes when the asset check returns no complaints; otherwise shows them.
 */
namespace Vexa.Studio.Tests;

[Collection("Assets")]
public sealed class AssetTests
{
    [Fact]
    public void Every_template_timeline_and_figure_can_be_made() => Assert.Equal("", string.Join("\n", AssetCheck.Run()));
}
