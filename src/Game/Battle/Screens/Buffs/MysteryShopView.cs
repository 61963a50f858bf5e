/*
 * Runs a small card game on top of the battle. OnCreate lays out the closed cards and sets the
 * free turns; Turn spends them one by one, and the last one starts OpenAll, which opens the
 * remaining cards with a price. Both go through OpenCard, which draws a gift, remembers it in
 * cached and leaves Reward on the card to run once the player has it. rewardCount follows how many
 * cards may still bring something, and decides whether closing needs a question.
 */
using System.Collections;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>The mystery treasure: the player turns a card for himself, the others turn over and can be had for an advert or diamonds.</summary>
public sealed partial class MysteryShopView : UIWindow
{
    private const int Cards = 6;

    /// <summary>How the cards are offered that turn by themselves.</summary>
    private static readonly MysteryRewardType[] Offers =
        [MysteryRewardType.ADS, MysteryRewardType.ADS, MysteryRewardType.DIAMOND, MysteryRewardType.DIAMOND, MysteryRewardType.DIAMOND];

    /// <summary>
    /// IDs of the gifts already shown on a card here. The hero does not own the priced ones yet, so
    /// his own list could not keep them from being drawn twice.
    /// </summary>
    private readonly List<int> cached = [];
    private readonly List<SkillBuffWidget> widgets = [];
    /// <summary>
    /// Cards that may still give a gift: falls by one when a gift is taken, or when none could be
    /// drawn for a card.
    /// </summary>
    private int rewardCount;
    private int freeCount;
    private Routine? handler;

    public override string UIPath => "Battle/";

    private static ServiceCenter Services => GameBattleManager.Instance.SceService;

    private int FreeCount
    {
        get => freeCount;
        set => m_text_free_count.Text = $"{freeCount = value}";
    }

    public override UIWindowType GetWindowType() => UIWindowType.WindowTop;

    public override MaskType GetModalType() => MaskType.NormalNoClose;

    protected override void OnRegisterEvent() => m_btn_close.Clicked.Add(OnClickClose);

    protected override void OnCreate()
    {
        base.OnCreate();
        PlaySound("Lobby/Sound_Pop_Open");
        // One turn is free for everybody, and the monthly card may add more.
        FreeCount = 1 + GameDataManager.Instance.MonthlyCardModule.GetExtraMysteriousTimes();
        rewardCount = Cards;
        for (var i = 0; i < Cards; i++)
        {
            var card = CreateWidgetByType<SkillBuffWidget>(m_go_root)!;
            card.Click = () => Turn(card);
            widgets.Add(card);
        }
    }

    protected override void OnDestroy()
    {
        PlaySound("Lobby/Sound_Pop_Close");
        base.OnDestroy();
        EventMgr.Send(BattleEvent.PopProcedure);
    }

    private void Turn(SkillBuffWidget card)
    {
        if (FreeCount < 1 || card.IsFree)
            return;
        card.IsFree = true;
        OpenCard(card, MysteryRewardType.FREE);
        // The routine starts once, when the last free turn is spent; a card that found no gift has
        // used up its turn as well.
        if (--FreeCount == 0)
            handler ??= StartStepRoutine(OpenAll());
    }

    private IEnumerator OpenAll()
    {
        yield return Wait.Seconds(1);
        // Zip stops at the shorter side. After one free turn five cards meet all five offers;
        // after three, the three left get ADS, ADS and DIAMOND.
        foreach (var (card, offer) in widgets.Where(static card => !card.IsFree).Zip(Offers))
            OpenCard(card, offer);
        PlaySound("Battle/GC_turnover");
    }

    /// <summary>Turns a card to a gift that the hero has not got yet. With none left, it stays closed.</summary>
    private void OpenCard(SkillBuffWidget card, MysteryRewardType type)
    {
        if (GetBuff(type) is not { } buff)
        {
            rewardCount--;
            return;
        }
        cached.Add(buff.ID);
        card.Open(buff);
        // Has to be set before GetIt, which invokes Action at once for a free card. For the other
        // two kinds it waits until the advert or the payment calls GetIt.
        card.Action = () => Reward(type, buff);
        if (type == MysteryRewardType.DIAMOND)
            card.SetPrize(buff.Prize);
        else if (type == MysteryRewardType.ADS)
            card.SetAds();
        else
            card.GetIt();
    }

    private SkillBuffCfg? GetBuff(MysteryRewardType type)
    {
        // A gift qualifies if the hero lacks it, no card here shows it, its RewardType includes
        // this way of getting it, and the chapter allows it.
        var left = TableManager.Instance.Config.InSkillBuff.DataList.Where(buff =>
            !Services.HeroService.SkillBuffs.Contains(buff.ID) && !cached.Contains(buff.ID)
            && buff.RewardType.HasFlag(type) && Services.MapService.CheckChapterFlag(buff.ChapterFlag)).ToArray();
        return left.Length > 0 ? MathCommonFunction.RandArrayElement(left) : null;
    }

    private void Reward(MysteryRewardType type, SkillBuffCfg buff)
    {
        rewardCount--;
        Services.HeroService.TakeSkillBuff(buff.ID);
        TAMgr.Track(TAEventName.battle_shop, (TAPropertyName.buff_id, buff.ID), (TAPropertyName.buff_quality, buff.Quality), (TAPropertyName.buff_type, type));
    }

    /// <summary>What is not taken is lost; so the player is asked first.</summary>
    private void OnClickClose()
    {
        if (rewardCount < 1)
            Close();
        else
            UIManager.Instance.ShowWindow<MessageBoxView>(box => box.Display(new MessageBoxView.Setting
            {
                titleStr = "离开", contentStr = "离开后神秘宝藏会消失,是否确认离开?", continueStr = "取消", exitStr = "离开", ExitAction = Close,
            }));
    }
}
