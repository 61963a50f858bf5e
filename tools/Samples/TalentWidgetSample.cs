/*
 * Replaces the saved talents and reloads the module from them, then enters the page and presses a
 * talent that is ready.
 */
using Vexa.Engine.UI;
using Vexa.Framework;
using Vexa.Game.Lobby;
using Vexa.Game.Player;

namespace Vexa.Samples;

internal sealed class TalentWidgetSample : Sample<TalentWidget>
{
    protected override void Fill(TalentWidget page)
    {
        SettingComponent.Instance.SetObject<object>("ModuleData_TalentModule", new TalentData { UnLockIndexDic = { [TalentType.Normal] = 11, [TalentType.Vital] = 5 } });
        var talents = GameDataManager.Instance.TalentModule;
        // InitData must follow the write above, or the module would keep its earlier talents.
        talents.InitData();
        talents.Changed.Raise();
        page.OnEnter(default, reEnter: false);
        // With no visible button marked ready, nothing is pressed.
        page.Node.GetAll<Button>(includeHidden: false).FirstOrDefault(static button => button.Node.FindDeep("m_go_Ready")?.Active == true)?.Clicked.Raise();
    }
}
