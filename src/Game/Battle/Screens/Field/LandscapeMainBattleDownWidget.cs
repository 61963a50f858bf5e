using Vexa.Engine.Drawing;
using Vexa.Engine.UI;
using Vexa.Game.Battle.Rules;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>What the screen shows on the battlefield itself: bars over heads, names of drops, numbers that fly up, and what a place has to say.</summary>
public sealed partial class LandscapeMainBattleDownWidget : UIWindowWidget
{
    /// <summary>Canvas units of a step on the field, seen by the usual camera in the usual window.</summary>
    internal const float Step = 72;
    private const float HeroHeight = 1.75f;
    private const float NameHeight = 0.8f;
    private const float TextHeight = 0.6f;
    private const float SecondsToArrive = 2;

    private readonly Dictionary<int, MonsterBloodSubWidget> allMonsterBloodDic = [];
    private readonly Dictionary<int, DropNameSubWidget> dropItemDic = [];
    private readonly Stack<MonsterBloodSubWidget> spareBars = new();
    private readonly Stack<DropNameSubWidget> spareNames = new();

    private static GameBattleManager Battle => GameBattleManager.Instance;

    private static ServiceCenter Services => Battle.SceService;

    private LandscapeMainBattleView View => (LandscapeMainBattleView)OwnerWindow!;

    /// <summary>Puts something of this layer over a point of the field.</summary>
    public static void Place(Node node, Vector2 place, float height = 0) =>
        node.LocalPosition = new Vector3(place.X * Step, (place.Y + height) * Step, 0);

    protected override void OnRegisterEvent()
    {
        AddUIEvent(BattleEvent.OnHeroPositionChange, _ => Follow());
        AddUIEvent(BattleEvent.OnHeroHPChange, OnHeroHPChange);
        AddUIEvent(BattleEvent.OnHeroActiveSkillUpdate, OnHeroActiveSkillUpdate);
        AddUIEvent(BattleEvent.OnBossOrAreaMonsterHPChange, OnBossOrAreaMonsterHPChange);
        AddUIEvent(BattleEvent.OnMonsterDie, OnMonsterDie);
        AddUIEvent(BattleEvent.BattleDropItem, AddDropItemName);
        AddUIEvent(BattleEvent.BattleRemoveDropItem, RemoveDropItemName);
        AddUIEvent(BattleEvent.FlyText, OnFlyText);
        AddUIEvent(BattleEvent.OnSceneTiggerEnter, OnSceneTiggerEnter);
        AddUIEvent(BattleEvent.OnSceneTiggerOut, OnSceneTiggerOut);
    }

    /// <summary>The hero arrives before anybody asks how he is.</summary>
    protected override void OnCreate()
    {
        base.OnCreate();
        m_go_hp_bar.Active = false;
        AddUITimer(SecondsToArrive, () => m_go_hp_bar.Active = true);
    }

    /// <summary>Only the layer as a whole goes with the camera; who walks takes his bar along.</summary>
    private void Follow()
    {
        var (above, camera) = ((Panel)Node.Parent!, Services.CameraService.Camera);
        var origin = above.FromWorld(Vector2.Zero, camera);
        Node.LocalPosition = new Vector3(origin, 0);
        Node.Scale = new Vector2((above.FromWorld(Vector2.UnitY, camera).Y - origin.Y) / Step);
        Place(m_go_hp_bar, Services.HeroService.HeroPosition, HeroHeight);
        foreach (var bar in allMonsterBloodDic.Values)
            bar.RefreshBlood();
        var hasNews = false;
        foreach (var name in dropItemDic.Values)
            hasNews |= name.Watch(m_go_hp_bar);
        if (hasNews)
            MakeNamesReadable();
    }

    private void OnHeroHPChange(float share, float current, float previous)
    {
        m_img_hp.FillAmount = Math.Max(share, 0);
        m_img_hp.Colour = LandscapeMainBattleView.ColourOf(share);
        if (current < previous)
            BreakGathering();
    }

    /// <summary>Weapons with several strikes show how many are ready.</summary>
    private void OnHeroActiveSkillUpdate(HeroActiveSkill skill)
    {
        if (!skill.isNormalAttack)
            return;
        m_go_defSkillCd_bar.Active = skill.chargeTimesMax > 1;
        m_img_defSkillCd.FillAmount = (1 - skill.fillAmount + skill.chargeTimes) / Math.Max(1, skill.chargeTimesMax);
    }

    private void OnBossOrAreaMonsterHPChange(BossHPChange info)
    {
        if (info.isBoss || info.isneutral)
            return;
        if (!allMonsterBloodDic.TryGetValue(info.entityId, out var bar))
        {
            // Most fall without ever having shown a bar, or far away.
            if (info.current >= info.max || info.current <= 0 || !IsSeen(info.entityId))
                return;
            bar = Take(spareBars, m_rect_Bars, "MonsterBloodSub2Widget");
            bar.OnEnter(info);
            allMonsterBloodDic.Add(info.entityId, bar);
        }
        bar.OnHpChange(info);
    }

    private static bool IsSeen(int entity)
    {
        var (view, place) = (Services.CameraService.CameraBounds, Battle.PlaceOf(entity));
        return place.X > view.Min.X && place.X < view.Max.X && place.Y > view.Min.Y && place.Y < view.Max.Y;
    }

    private void OnMonsterDie(int entity, int row)
    {
        if (allMonsterBloodDic.Remove(entity, out var bar))
            Keep(spareBars, bar);
    }

    private void AddDropItemName(int entity, ItemComponent item, Vector2 place)
    {
        if (dropItemDic.ContainsKey(entity) || !DropNameSubWidget.IsRare(item))
            return;
        var label = Take(spareNames, m_rect_Names, nameof(DropNameSubWidget));
        label.OnEnter(item);
        Place(label.Node, place, NameHeight);
        label.Node.Active = false;
        dropItemDic.Add(entity, label);
    }

    /// <summary>Where things lie in a heap, a name that would cover another one waits until that is gone. The best finds come first.</summary>
    private void MakeNamesReadable()
    {
        var shown = new List<DropNameSubWidget>();
        foreach (var label in dropItemDic.Values.OrderByDescending(static label => label.Quality))
        {
            label.Node.Active = label.IsNear && !shown.Exists(label.Touches);
            if (label.Node.Active)
                shown.Add(label);
        }
    }

    private void RemoveDropItemName(int entity, ItemComponent item, bool isPicked)
    {
        if (isPicked)
            View.AddGetItemTip(item);
        if (!dropItemDic.Remove(entity, out var label))
            return;
        Keep(spareNames, label);
        MakeNamesReadable();
    }

    private T Take<T>(Stack<T> spare, Node parent, string template) where T : UIWindowWidget, new() =>
        spare.TryPop(out var known) ? known : CreateWidgetByResPath<T>($"Prefab/UI/Battle/Widget/{template}{AssetEndings.Template}", parent)!;

    private static void Keep<T>(Stack<T> spare, T widget) where T : UIWindowWidget
    {
        widget.Node.Active = false;
        spare.Push(widget);
    }
}
