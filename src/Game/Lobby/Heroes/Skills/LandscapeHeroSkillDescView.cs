/*
 * Explains one skill with a line for each stage, coloured by whether the hero's level has reached
 * it. Display builds the title from the number of stages reached and the text from Describe.
 * IsCast decides which table a stage's ID belongs to, so it guards each lookup in InSkill.
 */
namespace Vexa.Game.Lobby;

/// <summary>What a hero can do by himself, stage by stage.</summary>
public partial class LandscapeHeroSkillDescView : DialogView
{
    private const string Ahead = "A9A0D6";
    private const string Condition = "FF8A7A";
    private const string Reached = "FFF6E0";

    private static Tables Rows => TableManager.Instance.Config;

    private static LocalizationMgr Texts => LocalizationMgr.Instance;

    /// <param name="level">The hero's, counted from 0.</param>
    public void Display(int id, int level)
    {
        var skill = Rows.TbHeroSkill[id];
        m_img_Icon.Sprite = IconMgr.Instance.Skill.Get(skill.IconID);
        m_text_skill_title.SetLocalText(skill.Name);
        // Reached stages are counted as the skill's level: with unlocks at 1, 5 and 10, a stored
        // level of 5 is shown as 6 and gives 2.
        m_text_kind.Text = GetSkillTitle(skill.SkillType, skill.Skill.Count(stage => level + 1 >= stage.UnlockLevel));
        m_text_skill_desc.Text = string.Join('\n', skill.Skill.Select((stage, i) => Describe(skill.SkillType, stage, i + 1, level + 1)));
        // Play is tried only for a clip ID above 0, and the frame stays hidden if it returns
        // false.
        m_go_video.Parent!.Active = skill.VedioClipID > 0 && m_go_video.Get<MoviePlayer>()!.Play(skill.VedioClipID, looping: true);
    }

    protected override void OnRegisterEvent() => m_btn_Close.Clicked.Add(Close);

    private static bool IsCast(HeroSkillType kind) => kind is HeroSkillType.COMMON or HeroSkillType.ACTIVE;

    /// <summary>
    /// The same ID would mean different rows in the two tables, so the kind has to go along with
    /// it.
    /// </summary>
    private static string GetSkillDesc(HeroSkillType kind, int id) => IsCast(kind)
        ? Texts.GetTextFormatFloatArgs(Rows.InSkill[id].Desc, Rows.InSkill[id].DescValue)
        : Texts.GetTextFormatFloatArgs(Rows.InSkillExt[id].Desc, Rows.InSkillExt[id].DescValue);

    private static string GetSkillTitle(HeroSkillType kind, int count)
    {
        var name = kind switch
        {
            HeroSkillType.ACTIVE => "自动技能",
            HeroSkillType.COMMON => "主动技能",
            _ => "被动技能",
        };
        // A count of 0 reads as not unlocked instead of as level 0.
        return $"{Texts.GetText(name, TextSheet.UI)}  ({(count < 1 ? Texts.GetText("未解锁", TextSheet.UI) : Texts.GetTextFormat("{0} 级", TextSheet.UI, count))})";
    }

    private static string Describe(HeroSkillType kind, HeroSkill stage, int number, int level)
    {
        // A stage is described by its first ID alone, so that array must not be empty.
        var line = Texts.GetTextFormat("{0} 级：{1}", TextSheet.UI, number, GetSkillDesc(kind, stage.ID[0]));
        // IsCast is tested first because the ID of any other kind belongs to InSkillExt and must
        // not be looked up in InSkill.
        if (IsCast(kind) && Rows.InSkill[stage.ID[0]].CD is > 0 and var cooldown)
            line += $" ({Texts.GetTextFormat("冷却:{0}秒", TextSheet.UI, cooldown)})";
        // Here level counts from 1, as UnlockLevel does, and equality is enough. A stage still
        // ahead also gets its unlock level in a colour of its own.
        return level >= stage.UnlockLevel
            ? GameUITool.GetColorTagStr(Reached, line)
            : $"{GameUITool.GetColorTagStr(Ahead, line)} {GameUITool.GetColorTagStr(Condition, $"({Texts.GetTextFormat("{0} 级解锁", TextSheet.UI, stage.UnlockLevel)})")}";
    }
}
