/*
 * Turns presses, a held shortcut and an automatic timer into one static InputEvent that carries
 * the skill's ID. The button starts hidden and empty; OnHeroActiveSkillInit gives it a skill and
 * shows it, OnHeroActiveSkillUpdate keeps its pictures and numbers current, and OnSkillRemove
 * empties it again. All ways of asking meet in OnClick, which does nothing while skillId is 0.
 * Whether the skill is ready is not checked there, so the listener has to decide whether a request
 * can be served.
 */
using System.Collections;
using Vexa.Engine.Text;
using Vexa.Engine.UI;
using Vexa.Game.Battle.Services;

namespace Vexa.Game.Battle.Screens;

/// <summary>A button for one skill: shows its cooldown and charges, and asks for it when pressed, held, or by itself.</summary>
public sealed class SkillBehaviour : Component, IPointerHandler
{
    private const float AutoInterval = 0.01f;
    private const float HoldInterval = 0.001f;

    private Routine? press;
    private int timer = -1;
    private bool isAuto;
    /// <summary>
    /// Starts at -1, which no time or count from 0 upwards equals, so the first update writes the
    /// texts.
    /// </summary>
    private int shownTenths = -1;
    private int shownCharges = -1;

    /// <summary>The skill that is asked for, and whether nobody pressed.</summary>
    public static event Action<int, bool>? InputEvent;

    [Setting] public Button? button { get; set; }

    [Setting] public Image? SkillIcon { get; set; }

    /// <summary>Fills while the skill cools down.</summary>
    [Setting] public Image? CDImg { get; set; }

    /// <summary>Fills as the skill gets ready.</summary>
    [Setting] public Image? unCdImg { get; set; }

    [Setting] public Label? CDText { get; set; }

    [Setting] public Label? ChargeText { get; set; }

    [Setting] public Node? ChargeObj { get; set; }

    /// <summary>Shows while the skill is ready.</summary>
    [Setting] public Node? SkillEffect { get; set; }

    /// <summary>The place among the hero's skills that this button serves.</summary>
    [Setting] public int pos { get; set; }

    [Setting] public UseType useType { get; set; }

    /// <summary>A key that does the same as the button.</summary>
    [Setting] public Key shortcut { get; set; }

    /// <summary>0 while the button is empty.</summary>
    public int skillId { get; private set; }

    public bool Handles(PointerKind kind) => kind is PointerKind.Down or PointerKind.Up;

    public void Handle(PointerKind kind, PointerEvent news)
    {
        // Both down and up end the running routine first, so two presses never repeat side by
        // side.
        press?.Stop();
        press = null;
        if (kind == PointerKind.Down)
            press = Start(Hold());
        else
            OnClick(isClick: true);
    }

    /// <summary>Asks for the skill.</summary>
    public void OnClick(bool isClick)
    {
        // The second value is true only for a request from the timer while isAuto is on; a press
        // always sends false.
        if (skillId > 0)
            InputEvent?.Invoke(skillId, !isClick && isAuto);
    }

    /// <summary>The skill of the weapon that the hero wears, or of the one that his looks come with.</summary>
    public static int GetHeroWeaponSkillId()
    {
        var player = GameDataManager.Instance;
        var rows = TableManager.Instance.Config;
        // A worn weapon without a row in the table counts as none, and the current skin's
        // DefWeapon is used instead.
        if (player.EquipmentAndBagModule.WornWeapon is { } worn && rows.InWeapon.GetOrDefault(worn) is { } weapon)
            return weapon.SkilGroup;
        return rows.InWeapon[rows.TbHeroSkin[player.HeroModule.GetCurrentHeroInfo().CurrentSkinId].DefWeapon].SkilGroup;
    }

    protected override void OnCreated()
    {
        var events = GameEventMgr.Instance;
        events.AddEventListener(BattleEvent.OnHeroActiveSkillInit, OnHeroActiveSkillInit);
        events.AddEventListener(BattleEvent.OnHeroActiveSkillUpdate, OnHeroActiveSkillUpdate);
        // News of a skill's level empties the button. That matters because OnHeroActiveSkillInit
        // refuses a button that still has a skill.
        events.AddEventListener(BattleEvent.OnHeroActiveSkillLevel, OnSkillRemove);
        events.AddEventListener(BattleEvent.OnAutoChange, OnAutoChange);
        if (Node.GetBelow<KeyHint>() is { } hint)
            hint.Key = shortcut;
        // The listeners hang on the event manager, so a hidden button still hears the news that
        // gives it a skill and shows it.
        Node.Active = false;
        // Runs from creation to destruction, whether or not automatic play is on; OnTimerCallBack
        // looks at isAuto each time. The number is kept so that OnDestroyed can remove the timer.
        timer = TimerMgr.Instance.AddTimer(_ => OnTimerCallBack(), AutoInterval, isLoop: true);
    }

    protected override void OnStarted()
    {
        if (InputEvent is null)
            Node.Active = false;
    }

    protected override void OnFrame()
    {
        // IsHeld asks again in each frame while the key is down, so the shortcut repeats just as a
        // held button does.
        if (shortcut != Key.None && Scene.Input.IsHeld(shortcut))
            OnClick(isClick: true);
    }

    protected override void OnDestroyed()
    {
        // The event is static and would otherwise keep its listeners beyond this button's life.
        // Clearing it drops them for all skill buttons, so whoever listens must subscribe again
        // for the next ones.
        InputEvent = null;
        var events = GameEventMgr.Instance;
        events.RemoveEventListener(BattleEvent.OnHeroActiveSkillInit, OnHeroActiveSkillInit);
        events.RemoveEventListener(BattleEvent.OnHeroActiveSkillUpdate, OnHeroActiveSkillUpdate);
        events.RemoveEventListener(BattleEvent.OnHeroActiveSkillLevel, OnSkillRemove);
        events.RemoveEventListener(BattleEvent.OnAutoChange, OnAutoChange);
        TimerMgr.Instance.RemoveTimer(timer);
        timer = -1;
    }

    private IEnumerator Hold()
    {
        // Waits before the first request, so a shorter tap asks just once, through the release in
        // Handle.
        yield return Wait.Seconds(HoldInterval);
        while (true)
        {
            OnClick(isClick: true);
            yield return Wait.Seconds(HoldInterval);
        }
    }

    private void OnTimerCallBack()
    {
        if (isAuto)
            OnClick(isClick: false);
    }

    private void OnHeroActiveSkillInit(SkillCfg row, int chargeTimes)
    {
        // The first fitting skill keeps the button; later ones are ignored until OnSkillRemove
        // sets skillId back to 0.
        if (skillId != 0)
            return;
        if (useType == UseType.WeaponSkill)
        {
            isAuto = HeroService.IsAuto;
            // A weapon button does not take its skill from the row: any skill's arrival is the
            // signal to look up the weapon's own.
            skillId = GetHeroWeaponSkillId();
        }
        else
        {
            if (row.Pos != 1)
                isAuto = HeroService.IsAuto;
            if (row.Pos == pos)
            {
                skillId = row.ID;
                if (SkillIcon.Exists())
                    SkillIcon.Sprite = IconMgr.Instance.Skill.Get(row.Icon);
            }
        }
        if (skillId == 0)
            return;
        // A count is worth showing only for a skill with several charges; with one, readiness says
        // the same.
        if (ChargeObj.Exists())
            ChargeObj.Active = chargeTimes > 1;
        Node.Active = true;
    }

    private void OnHeroActiveSkillUpdate(HeroActiveSkill info)
    {
        if (skillId == 0 || info.skillId != skillId)
            return;
        // One charge is enough, so a skill can be ready while its next charge is still cooling
        // down.
        var isReady = info.chargeTimes > 0;
        if (SkillEffect.Exists())
            SkillEffect.Active = isReady;
        if (button.Exists())
            button.Interactable = isReady;
        if (CDImg.Exists())
            CDImg.FillAmount = info.fillAmount;
        if (unCdImg.Exists())
            unCdImg.FillAmount = 1 - info.fillAmount;
        if (CDText.Exists())
            CDText.Node.Active = info.lessSeceonds > 0;
        ShowNumbers(info.lessSeceonds, info.chargeTimes);
    }

    /// <summary>The news comes with every frame; a text is only made when it says something else.</summary>
    private void ShowNumbers(float seconds, int charges)
    {
        // Compares in tenths of a second: 3.24 and 3.21 both give 32, so the second makes no new
        // text.
        var tenths = (int)MathF.Round(10 * seconds);
        if (tenths != shownTenths && CDText.Exists())
            CDText.Text = GameUITool.FormatTimeEasy(seconds);
        if (charges != shownCharges && ChargeText.Exists())
            ChargeText.Text = $"x{charges}";
        (shownTenths, shownCharges) = (tenths, charges);
    }

    private void OnSkillRemove(int id)
    {
        if (skillId != 0 && skillId != id)
            return;
        // For an active skill the row's Pos must match too, and an empty button has nothing to
        // clear.
        if (useType == UseType.ActiveSkill && (skillId == 0 || TableManager.Instance.Config.InSkill[id].Pos != pos))
            return;
        Node.Active = false;
        skillId = 0;
    }

    private void OnAutoChange(bool state)
    {
        // An active skill in place 1 does not follow the switch; weapon buttons do, whatever their
        // pos.
        if (useType == UseType.WeaponSkill || pos != 1)
            isAuto = state;
    }
}
