/*
 * Shows the hero with his worn pieces, main attributes and fight value. OnCreate builds the slots
 * and hands Paint both to the HeroChange event and to PaintWith with the attribute sources. Paint
 * redraws the whole panel, and calculates the attributes before it reads them. The numbers start
 * from the CurNum of each label's NumberRoll, so that is where the last value is kept between two
 * paints.
 */
using Vexa.Engine.Text;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Screens;

namespace Vexa.Game.Lobby;

/// <summary>The hero with all that he wears, and how strong it makes him.</summary>
public sealed partial class LandscapeEquipmentWearPanel : UIWindowWidget
{
    private const float RollTime = 0.5f;

    private WearSlotWidget[] slots = [];

    private static GameDataManager Player => GameDataManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    /// <summary>
    /// True while the battle window can be found; LandscapeEquipmentWidget asks this too, to hide
    /// its forging and merge buttons.
    /// </summary>
    internal static bool IsInBattle => UIManager.Instance.GetWindow<LandscapeMainBattleView>() is not null;

    protected override void OnCreate()
    {
        base.OnCreate();
        // Left children come first, then the right ones, and Zip pairs them with EquipmentPosType
        // by index, so the order of the nodes decides which place a slot shows. Zip ends with the
        // shorter side: a slot without a partner would get no Init.
        slots = [.. m_go_LeftSlots.Children.Concat(m_go_RightSlots.Children).Select(WidgetOn<WearSlotWidget>)];
        foreach (var (slot, type) in slots.Zip(ModuleDefine.EquipmentPosType))
            slot.Init(type);
        AddUIEvent(ModuleEvent.HeroChange, Paint);
        RedotMgr.Instance.CreatRedPoint(this, m_text_skinName.Node, RedotMgr.RedPathType.Hero);
        m_text_skinName.Node.Find("RedotRoot")!.Active = !IsInBattle;
        RedotMgr.Instance.CreatRedPoint(this, m_btn_Pet.Node, RedotMgr.RedPathType.EquipPet);
        RedotMgr.Instance.CreatRedPoint(this, m_btn_Wing.Node, RedotMgr.RedPathType.EquipWing);
        PaintWith(Paint, AttributeBridgeManager.Sources);
    }

    protected override void OnRegisterEvent()
    {
        m_btn_about.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeAttrView>());
        m_btn_Hero.Clicked.Add(OnClickRole);
        m_btn_Pet.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapePetView>());
        m_btn_Wing.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeWingView>());
    }

    /// <summary>His own page tells more about him, except in a battle.</summary>
    private static void OnClickRole()
    {
        if (IsInBattle)
            return;
        // The page opens once the unlocked chapter is 2 or higher; until then the tip names
        // chapter 1 as the one to pass.
        if (Player.AreaChapterModule.GetUnLockChapterId() > 1)
            UIManager.Instance.ShowWindow<LandscapeHeroView>();
        else
            GameDataManager.ShowMessageTip(LocalizationMgr.Instance.GetTextFormat("通关第{0}章解锁", TextSheet.UI, 1));
    }

    /// <summary>Nobody changes his companions in the middle of a fight.</summary>
    private static bool IsOpen(FunctionUnlockMgr.FunctionType place) => !IsInBattle && FunctionUnlockMgr.Instance.IsUnlocked(place);

    /// <summary>
    /// Rolls from the label's CurNum, or from 0 while it has no NumberRoll yet, to the value
    /// without its fraction: 120.7 ends at 120.
    /// </summary>
    private static void Roll(Label text, float value)
    {
        var now = text.Node.Get<NumberRoll>()?.CurNum ?? 0;
        NumberRoll.NumberAnimation(text, MathF.Floor(value), RollTime, now);
    }

    /// <summary>A new value counts up from its half.</summary>
    private void RollFightValue(int value)
    {
        // A label without a NumberRoll gives null, which differs from any number and so counts as
        // new. A new 1001 starts at 500, as the division drops the fraction; an unchanged value
        // starts and ends at itself, so a repaint doesn't count up again.
        var isNew = m_text_fightText.Node.Get<NumberRoll>()?.CurNum != value;
        NumberRoll.NumberAnimation(m_text_fightText, value, RollTime, isNew ? value / 2 : value,
            now => m_text_fightText.SetLocalTextFormat("战斗力:{0}", TextSheet.Common, $"{now:N0}"));
    }

    private void Paint()
    {
        foreach (var slot in slots)
            slot.Paint();
        m_btn_Pet.Node.Active = IsOpen(FunctionUnlockMgr.FunctionType.Pet);
        m_btn_Wing.Node.Active = IsOpen(FunctionUnlockMgr.FunctionType.Wing);
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        Roll(m_text_HPTxt, bridge.GetAttrbuteValue(AttrType.MAX_HP));
        Roll(m_text_DAMAGETxt, bridge.GetAttrbuteValue(AttrType.TotalDAMAGE));
        Roll(m_text_ArmorTxt, bridge.GetAttrbuteValue(AttrType.ARMOR));
        RollFightValue(bridge.FightValue);
        var hero = Player.HeroModule.GetCurrentHeroInfo();
        m_text_skinName.SetLocalText(Rows.TbHeroInfo[hero.ID].Name);
        m_go_HeroAnm.Get<HeroStand>()!.ShowHero(hero.ID);
    }
}
