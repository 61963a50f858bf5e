/*
 * Shows the navigation row with key 1001001, so the tables must be loaded first.
 */
using GameConfig;
using Vexa.Game.UI;

namespace Vexa.Samples;

internal sealed class InsufficientNavigationViewSample : Sample<InsufficientNavigationView>
{
    protected override void Fill(InsufficientNavigationView window) => window.Show(TableManager.Instance.Config.TbInsufficientNavigation[1001001]);
}
