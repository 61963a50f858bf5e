using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>A line that says what something does for the hero. Without an icon it has the sign for growth.</summary>
public sealed partial class EntryWidget : UIWindowWidget
{
    /// <summary>Takes a row of InSkillExt.</summary>
    public void Show(int entry)
    {
        var rows = TableManager.Instance.Config;
        var ext = rows.InSkillExt[entry];
        m_text_Desc.Text = LocalizationMgr.Instance.GetTextFormatFloatArgs(ext.Desc, ext.DescValue);
        m_img_Icon.OverrideSprite = ext.Effect.Type == EffectType.MOD_ATTR ? IconMgr.Instance.OfAttribute(rows.InEffectModifyAttribute[ext.Effect.ID].AttrType) : null;
    }

    /// <summary>Takes a share that an attribute grows by.</summary>
    public void Show(Attribute attribute, float share)
    {
        UIComonFun.GetAttrStr((int)attribute, 0, out var format, out var name, out _, out _);
        m_text_Desc.Text = string.Format(null, format, name, $"{share * 100:0.#}");
        m_img_Icon.OverrideSprite = IconMgr.Instance.OfAttribute(attribute);
    }

    /// <summary>Takes what a companion does by himself.</summary>
    public void Show(SkillCfg trick, Sprite? icon)
    {
        m_text_Desc.SetLocalTextFormat("每{0}秒出手，每下{1}%伤害", TextSheet.Common, trick.CD, MathF.Round(trick.DamageRatio * 100));
        m_img_Icon.OverrideSprite = icon;
    }
}
