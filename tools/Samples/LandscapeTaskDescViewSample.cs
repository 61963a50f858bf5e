/*
 * Shows the first sorted task of group 3, which must exist and have at least one task.
 */
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class LandscapeTaskDescViewSample : Sample<LandscapeTaskDescView>
{
    protected override void Fill(LandscapeTaskDescView window) => window.SetTaskDetail(GameDataManager.Instance.TaskModule.GetGroupDetailById(3)!.GetSortTaskDetails()[0]);
}
