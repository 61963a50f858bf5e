namespace Vexa.Game.Player;

public sealed partial class GameDataManager
{
    public static void ShowMessageTip(MessageTip tip) => UIManager.Instance.ShowMessageTip<MessageTipView>(view => view.Init((int)tip));

    public static void ShowMessageTip(string tip) => UIManager.Instance.ShowMessageTip<MessageTipView>(view => view.Init(tip));

    /// <summary>Tells the player what he has too little of, and where he can get it, if there are such places.</summary>
    public static void ShowPropNotEnoughTip(int id)
    {
        AudioMgr.Instance.Play(AudioType.Sound, $"Sound/Common/{SoundRes.Sound_Deny}{AssetEndings.Sound}");
        if (InsufficientNavigationView.IsAtHome && TableManager.Instance.Config.TbInsufficientNavigation.GetOrDefault(id) is { } ways && InsufficientNavigationView.WaysTo(ways).Length > 0)
        {
            UIManager.Instance.ShowWindow<InsufficientNavigationView>(view => view.Show(ways));
            return;
        }
        if (TableManager.Instance.Config.TbExternalPropItem.GetOrDefault(id) is not { } item)
        {
            ShowMessageTip(MessageTip.NotEnoughtItem);
            return;
        }
        var name = LocalizationMgr.Instance.GetText(item.Name);
        UIManager.Instance.ShowMessageTip<MessageTipView>(view => view.Init("{0}不足", name));
    }

    public static void ShowPropNotEnoughTip(PropDefine prop) => ShowPropNotEnoughTip((int)prop);

    /// <summary>Explains an item. Where it was tapped does not matter.</summary>
    public static void ShowInfoBubble(Vector3 pos, int ID, Action? callBack = null, Vector3 offset = default, string expandStr = "") =>
        UIManager.Instance.ShowWindow<InfoBubbleView>(view => view.Init(ID, callBack, expandStr));

    /// <summary>Says something in the player's language beside what he tapped in the lobby.</summary>
    public static void ShowSimpleInfoBubble(Vector3 pos, string info, Action? callBack = null, Vector3 offset = default) =>
        UIManager.Instance.GetWindow<LandscapeMainLobbyView>()?.ShowSimpleInfoBubble(pos, info, callBack, offset);

    /// <summary>Shows what is in a chest of the lobby.</summary>
    public static void ShowInfoPropBubble(Vector3 pos, IEnumerable<PropInfo> content, Vector3 offset = default) =>
        UIManager.Instance.GetWindow<LandscapeMainLobbyView>()?.ShowInfoPropBubble(pos, content.Select(static prop => KeyValuePair.Create(prop.PropID, prop.Count)), offset);

    /// <summary>Points at something in the lobby.</summary>
    public static void ShowGuideHand(Vector3 position) => UIManager.Instance.GetWindow<LandscapeMainLobbyView>()?.ShowGuideHand(position);

    public static void HideGuideHand() => UIManager.Instance.GetWindow<LandscapeMainLobbyView>()?.HideGuideHand();

    public static void ShowDropItemGetMessageTip(SettlePropInfo item) =>
        UIManager.Instance.ShowMessageTip<ItemGetMessageTipView>(view => view.Init(item));

    public static void ShowDropItemGetMessageTip(string desc) => UIManager.Instance.ShowMessageTip<ItemGetMessageTipView>(view => view.Init(desc));
}
