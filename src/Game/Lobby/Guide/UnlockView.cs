using Vexa.Engine;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>A door of the game has opened: which one, and what lies behind it.</summary>
public sealed partial class UnlockView : UIWindow
{
    private static readonly Dictionary<string, (string Title, string Desc, string Icon)> doors = new()
    {
        ["0"] = ("商店", "商店", "lobby_shop_foucs"), ["1"] = ("背包", "背包", "lobby_bag_focus"), ["4"] = ("天赋", "科技", "lobby_talent_focus"),
        ["5"] = ("任务", "任务", "tb_rw"), ["6"] = ("七日任务", "七日活动挑战", "tb_qrhd"), ["7"] = ("新手礼包", "新手礼包", "tb_xbbd"),
        ["8"] = ("首充礼包", "首充礼包", "tb_czlb"), ["9"] = ("月卡", "月卡", "tb_yk"), ["10"] = ("基金", "基金", "tb_mxjj"),
    };

    private Action? _callBack;

    public override string UIPath => "Lobby/GuideView/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    public void Init(string type, Action callBack)
    {
        _callBack = callBack;
        if (doors.TryGetValue(type, out var door))
        {
            m_text_title.Text = Say(door.Title) + Say("解锁");
            m_text_desc.Text = Say(door.Desc);
            m_img_unlcokIcon.Sprite = IconMgr.Instance.Lobby.Get(door.Icon);
        }
        m_img_unlcokIcon.Get<Animator>()!.Play("pop", 0, 0);
    }

    public override void Close()
    {
        var done = _callBack;
        _callBack = null;
        base.Close();
        done?.Invoke();
    }

    private static string Say(string text) => LocalizationMgr.Instance.GetText(text, TextSheet.UI);
}
