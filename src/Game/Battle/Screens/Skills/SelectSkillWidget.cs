using Vexa.Engine.UI;

namespace Vexa.Game.Battle.Screens;

/// <summary>A skill on offer.</summary>
public sealed partial class SelectSkillWidget : UIWindowWidget
{
    private const int MostStars = 5;
    private const int MostFetters = 4;
    private const float NewStarScale = 1.25f;
    private const double SecondsToRead = 0.45;

    private PanelGroup group = null!;
    private Tween? answer;

    /// <summary>What a tap on the card does.</summary>
    public Action? Action { get; set; }

    public string Name
    {
        set => m_text_name.SetLocalText(value);
    }

    /// <summary>Translated already.</summary>
    public string Desc
    {
        set => m_text_desc.Text = value;
    }

    public int Icon
    {
        set => m_img_icon.Sprite = IconMgr.Instance.SkillArt.Get(value);
    }

    public SkillQuality Quality
    {
        set
        {
            m_go_bg.ShowOnly($"{(int)value}");
            m_go_plate.ShowOnly($"{(int)value}");
        }
    }

    public bool IsNormal
    {
        set => m_go_title_normal.Active = value;
    }

    public bool IsPassive
    {
        set => m_go_title_passive.Active = value;
    }

    /// <summary>Grown out of others: it has no levels.</summary>
    public bool Max
    {
        set => (m_rect_star.Active, m_rect_star1.Active) = (!value, value);
    }

    public bool Recommoend
    {
        set => m_go_recommend.Active = value;
    }

    /// <summary>The level that it would get, its star larger than the others.</summary>
    public int Level
    {
        set
        {
            m_go_new.Active = value == 1;
            for (var i = 1; i <= MostStars; i++)
            {
                var star = m_rect_star.Find($"animator_star{i}/star")!;
                star.Active = i <= value;
                star.Scale = new(i == value ? NewStarScale : 1);
            }
        }
    }

    public int MaxLevel
    {
        set
        {
            for (var i = 1; i <= MostStars; i++)
                m_rect_star.Find($"animator_star{i}")!.Active = i <= value;
        }
    }

    /// <summary>Groups that go well with it; the held ones are shown.</summary>
    public int[] Fetter
    {
        set
        {
            for (var i = 0; i < MostFetters; i++)
            {
                var slot = m_go_fetter_root.Find($"{i}")!;
                slot.Active = i < value.Length && GameBattleManager.Instance.SceService.SkillGroupService.HasStoreSkill(value[i]);
                if (slot.Active)
                    slot.Find("icon")!.Get<Image>()!.Sprite = IconMgr.Instance.Skill.Get(TableManager.Instance.Config.InSkillGroup[value[i]].Icon);
            }
        }
    }

    /// <summary>Takes it as well as a tap.</summary>
    public Key Key { set => m_btn_select.Key = value; }

    /// <summary>Ready to be taken.</summary>
    public void Reset()
    {
        answer?.Stop();
        group.Alpha = 1;
        m_btn_select.Node.Scale = System.Numerics.Vector2.One;
        m_btn_select.Interactable = true;
    }

    /// <summary>Comes in where another one has just been taken. So soon nobody has read it.</summary>
    public void Deal(double after)
    {
        (m_btn_select.Interactable, group.Alpha, m_btn_select.Node.Scale) = (false, 0, new(0.8f));
        answer = Tween.Of(m_btn_select).Wait(after).Fade(group, 1, 0.2).Together().Scale(m_btn_select.Node, 1, 0.25, Ease.OutBack)
            .At(SecondsToRead).Call(() => m_btn_select.Interactable = true);
    }

    /// <summary>The choice is made: a taken card comes forward, the others fade.</summary>
    public void Select(bool isSelect)
    {
        m_btn_select.Interactable = false;
        answer = isSelect
            ? Tween.Of(m_btn_select).Scale(m_btn_select.Node, 1.12f, 0.3, Ease.OutBack)
            : Tween.Of(m_btn_select).Fade(group, 0.35f, 0.2);
    }

    protected override void OnRegisterEvent()
    {
        group = Node.GetOrAdd<PanelGroup>();
        m_btn_select.Clicked.Add(() => Action?.Invoke());
    }
}
