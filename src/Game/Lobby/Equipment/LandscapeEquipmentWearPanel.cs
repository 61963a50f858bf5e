using GameConfig;
using GameConfig.Enum;
using GameConfig.Internal;
using Vexa.Engine;
using Vexa.Engine.Text;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Flow;
using Vexa.Game.Player;
using Vexa.Game.UI;

namespace Vexa.Game.Lobby;

/// <summary>The hero with all that he wears, and how strong it makes him.</summary>
public sealed partial class LandscapeEquipmentWearPanel : UIWindowWidget
{
    private const float RollTime = 0.5f;

    private WearSlotWidget[] slots = [];
    private (int Skin, int Weapon) shown;

    private static GameDataManager Player => GameDataManager.Instance;

    private static Tables Rows => TableManager.Instance.Config;

    protected override void OnCreate()
    {
        base.OnCreate();
        slots = [.. m_go_LeftSlots.Children.Concat(m_go_RightSlots.Children).Select(WidgetOn<WearSlotWidget>)];
        foreach (var (slot, type) in slots.Zip(ModuleDefine.EquipmentPosType))
            slot.Init(type);
        AddUIEvent(ModuleEvent.HeroChange, Paint);
        PaintWith(Paint, Player.EquipmentAndBagModule, Player.EquipmentGemModule, Player.HeroModule);
    }

    protected override void OnRegisterEvent() => m_btn_about.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeAttrView>());

    private static void Roll(Label text, float value)
    {
        var now = text.Node.Get<NumberRoll>()?.CurNum ?? 0;
        NumberRoll.NumberAnimation(text, MathF.Floor(value), RollTime, now);
    }

    private void Paint()
    {
        foreach (var slot in slots)
            slot.Paint();
        var bridge = AttributeBridgeManager.Instance;
        bridge.CalculateAttribute(bridge.GetAttributeInfo());
        Roll(m_text_HPTxt, bridge.GetAttrbuteValue(AttrType.MAX_HP));
        Roll(m_text_DAMAGETxt, bridge.GetAttrbuteValue(AttrType.TotalDAMAGE));
        Roll(m_text_ArmorTxt, bridge.GetAttrbuteValue(AttrType.ARMOR));
        m_text_fightText.SetLocalTextFormat("战斗力:{0}", TextSheet.Common, $"{bridge.FightValue:N0}");
        var hero = Player.HeroModule.GetCurrentHeroInfo();
        m_text_skinName.SetLocalText(Rows.TbHeroInfo[hero.ID].Name);
        LoadHeroAnim(hero.CurrentSkinId);
    }

    /// <summary>The figure is made anew only when it looks different.</summary>
    private void LoadHeroAnim(int skinId)
    {
        var look = (skinId, Player.EquipmentAndBagModule.WornWeapon ?? 0);
        if (look == shown)
            return;
        shown = look;
        var skin = Rows.TbHeroSkin[skinId];
        var weapon = Rows.InWeapon.GetOrDefault(shown.Weapon > 0 ? shown.Weapon : skin.DefWeapon);
        UIComonFun.LoadSkeletonAnim(
            $"Prefab/Hero/{skin.ResourceID}{AssetEndings.Template}", skin.SkeletonName, skin.HairSpineName, weapon?.SkinAtlas, weapon?.LeftResourceID, weapon?.RightResourceID,
            OwnerWindow!.SortingOrder + 1, m_go_HeroAnm, "idle", isUI: true);
    }
}
