/*
 * Shows one difficulty of a boss and starts the fight against the next one. SetEndlessPageInfo has
 * to be called with the type after opening; it jumps to the next difficulty, and Tower.Changed
 * calls it again, so a win or a fetched chest ends any looking back. Step moves the shown layer
 * and repaints. Payment and battle are left to ClimbOn of the tower window.
 */
namespace Vexa.Game.Lobby;

/// <summary>A boss who grows with every defeat: the player fights the next difficulty, and can look back at those that he has beaten.</summary>
public sealed partial class LandscapeEndlessBossChallengeView : DialogView
{
    private int endlessType;
    private int currSelectLayer;

    private static GameDataManager Player => GameDataManager.Instance;

    private static EndlessChallengeModule Tower => Player.EndlessChallengeModule;

    /// <summary>The difficulty that comes next.</summary>
    private int Next => Tower.EndlessPassLayer(endlessType);

    private EndlessChallengeCfg? Row => EndlessChallengeModule.GetCfgBylayer(endlessType, currSelectLayer);

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    public void SetEndlessPageInfo(int type)
    {
        endlessType = type;
        currSelectLayer = Next;
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_close.Clicked.Add(Close);
        m_btn_RankBtn.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeRankView>());
        m_btn_add.Clicked.Add(() => Step(1));
        m_btn_sub.Clicked.Add(() => Step(-1));
        m_btn_StartBtn.Clicked.Add(OnStart);
        m_btn_Chest.Clicked.Add(() => Tower.SetRewarded(endlessType, Tower.GetWaitingChest(endlessType)));
        AddUIEvent(Tower.Changed, () => SetEndlessPageInfo(endlessType));
    }

    /// <summary>
    /// Keeps no bounds itself: RefreshUI hides the add button at Next and the sub button at 1.
    /// </summary>
    private void Step(int change)
    {
        currSelectLayer += change;
        RefreshUI();
    }

    private void RefreshUI()
    {
        // Without a row for the layer the window keeps what it showed before.
        if (Row is not { } row)
            return;
        var (isNext, chest) = (currSelectLayer == Next, Tower.GetWaitingChest(endlessType));
        m_go_ImageIcon.ShowOnly($"{endlessType}");
        m_text_diff.Text = $"{currSelectLayer}";
        // A waiting chest replaces the layer's own rewards with its contents; its layer must have
        // a row.
        this.ShowRewards(m_rect_root, chest > 0 ? EndlessChallengeModule.GetCfgBylayer(endlessType, chest)!.ExpandRewards : row.FixedRewards);
        m_btn_add.Node.Active = currSelectLayer < Next;
        m_btn_sub.Node.Active = currSelectLayer > 1;
        // A waiting chest hides both the start button and the beaten mark, leaving the chest to be
        // fetched first. Without one, Next can be fought and lower layers count as beaten.
        m_btn_StartBtn.Node.Active = isNext && chest == 0;
        m_go_Beaten.Active = !isNext && chest == 0;
        m_btn_Chest.Node.Active = chest > 0;
        var price = row.CastItem[0];
        m_img_castIcon.Sprite = IconMgr.Instance.Equip.Get(EquipmentHelper.GetIconID(price.PropID, PropQuality.White));
        m_text_CastValue.Text = $"{price.Count}";
    }

    private void OnStart()
    {
        // ClimbOn goes by the next layer, not the shown one; they agree, as the button is seen
        // only at Next. When it fails, the window stays open.
        if (LandscapeEndlessChallengeView.ClimbOn(endlessType))
            Close();
    }
}
