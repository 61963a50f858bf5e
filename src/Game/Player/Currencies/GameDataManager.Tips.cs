using GameConfig;
using GameConfig.Enum;
using Vexa.Game.UI;

namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public static void ShowMessageTip(MessageTip tip) => UIManager.Instance.ShowMessageTip<MessageTipView>(view => view.Init((int)tip));

    public static void ShowMessageTip(string tip) => UIManager.Instance.ShowMessageTip<MessageTipView>(view => view.Init(tip));

    /// <summary>Tells the player what he has too little of.</summary>
    public static void ShowPropNotEnoughTip(int id)
    {
        if (TableManager.Instance.Config.TbExternalPropItem.GetOrDefault(id) is not { } item)
        {
            ShowMessageTip(MessageTip.NotEnoughtItem);
            return;
        }
        var name = LocalizationMgr.Instance.GetText(item.Name);
        UIManager.Instance.ShowMessageTip<MessageTipView>(view => view.Init("{0}不足", name));
    }

    public static void ShowPropNotEnoughTip(PropDefine prop) => ShowPropNotEnoughTip((int)prop);
}
