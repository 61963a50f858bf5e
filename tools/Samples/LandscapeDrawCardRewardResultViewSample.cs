/*
 * Shows the result of a draw of ten pieces.
 */
using GameConfig.Enum;
using Vexa.Game.Flow;
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class LandscapeDrawCardRewardResultViewSample : Sample<LandscapeDrawCardRewardResultView>
{
    private static readonly int[] Finds = [3001005, 3001014, 3001026, 3001037, 3001030, 3001013, 3001020, 3001009, 3001035, 3001021];

    /// <summary>
    /// The qualities cycle through the enum values 0 to 3: place 5 gets 5 % 4 = 1.
    /// </summary>
    protected override void Fill(LandscapeDrawCardRewardResultView window) =>
        window.Show(4, [.. Finds.Select(static (item, place) => new SettlePropInfo(item, 1, (PropQuality)(place % 4)))]);
}
