namespace Vexa.Game.Lobby;

/// <summary>A door of the game has opened: which one, and what lies behind it.</summary>
public sealed partial class UnlockView : UIWindow
{
    private static readonly Dictionary<string, (string Title, string Desc, string Icon)> doors = new()
    {
        ["0"] = ("商店", "商店", "lobby_shop_foucs"), [Bag] = ("背包", "背包", "lobby_bag_focus"), ["4"] = ("天赋", "科技", "lobby_talent_focus"),
        ["5"] = ("任务", "任务", "tb_rw"), ["6"] = ("七日任务", "七日活动挑战", "tb_qrhd"), ["7"] = ("新手礼包", "新手礼包", "tb_xbbd"),
        ["8"] = ("首充礼包", "首充礼包", "tb_czlb"), ["9"] = ("月卡", "月卡", "tb_yk"), ["10"] = ("基金", "基金", "tb_mxjj"),
        ["11"] = ("游猎", "", "door_patrol"), ["12"] = ("挑战", "", "door_challenge"), ["13"] = ("卡牌", "", "door_cards"), ["14"] = ("锻造", "", "door_forging"),
        ["15"] = ("宝石", "", "door_gems"), ["16"] = ("宠物", "", "door_pets"), ["17"] = ("翅膀", "", "door_wings"), ["18"] = ("神器", "", "door_artifacts"),
    };

    /// <summary>It has been open since the first win; by the second there is something in it to show.</summary>
    private const string Bag = "1";

    private Action? _callBack;

    public override string UIPath => "Lobby/GuideView/";

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalHaveClose;

    /// <param name="words">What lies behind the door; without them it only has its name.</param>
    public void Init(string type, Action callBack, string words = "")
    {
        _callBack = callBack;
        if (doors.TryGetValue(type, out var door))
        {
            m_text_title.Text = Say(door.Title) + (type == Bag ? "" : Say("解锁"));
            m_text_desc.Text = Say(words.Length > 0 ? words : door.Desc);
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

    protected override void OnVisible() => PlaySound("Lobby/unlock");

    protected override void OnRegisterEvent() => m_btn_BottomClose.Clicked.Add(() => Show(false));

    private static string Say(string text) => LocalizationMgr.Instance.GetText(text, TextSheet.UI);
}
