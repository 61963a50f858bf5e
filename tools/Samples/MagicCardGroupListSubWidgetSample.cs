/*
 * Enters the row with the ID of the card that has the longest ActiveLimit in the table; among
 * equals, the first one wins.
 */
using GameConfig;
using Vexa.Game.Lobby;

namespace Vexa.Samples;

internal sealed class MagicCardGroupListSubWidgetSample : Sample<MagicCardGroupListSubWidget>
{
    /// <summary>The largest combination.</summary>
    internal static int Combination => TableManager.Instance.Config.TbMagicCardList.DataList.MaxBy(static card => card.ActiveLimit.Length)!.ID;

    protected override void Fill(MagicCardGroupListSubWidget row) => row.OnEnter(Combination);
}
