/*
 * Enters the row with the combination that MagicCardGroupListSubWidgetSample picks, so both
 * previews agree.
 */
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class MagicCardGroupListSub2WidgetSample : Sample<MagicCardGroupListSub2Widget>
{
    protected override void Fill(MagicCardGroupListSub2Widget row) => row.OnEnter(MagicCardGroupListSubWidgetSample.Combination);
}
