/*
 * Shows a forged piece with its values before and after. Show gets the old piece and works out the
 * new one itself, one quality higher, without asking the bag. It fills the texts and then starts
 * LetGo, which keeps the close button away for a few seconds.
 */
using System.Collections;
using Vexa.Engine.Text;

namespace Vexa.Game.Lobby;

/// <summary>Presents a piece fresh from the forge: what it has become, and what it can do now.</summary>
public partial class LandscapeEquipmentSyntheticResultView : DialogView
{
    /// <summary>
    /// In seconds.
    /// </summary>
    private const double ShowTime = 3;

    /// <summary>
    /// A mask that closes the window would get round the wait in LetGo.
    /// </summary>
    public override MaskType GetModalType() => MaskType.NormalNoClose;

    /// <summary>Takes the piece as it was before.</summary>
    public void Show(EquipmentStructInfo before)
    {
        // The quality must have one above it. Both sets are taken at the same level, so the gain
        // shown comes from the quality alone.
        var (better, texts) = (before.Quality + 1, LocalizationMgr.Instance);
        var (old, now) = (EquipmentHelper.GetOneAttribute(before.ID, before.Level, before.Quality), EquipmentHelper.GetOneAttribute(before.ID, before.Level, better));
        m_img_GetItem.Sprite = IconMgr.Instance.EquipArt.Get(EquipmentHelper.GetIconID(before.ID, better));
        m_img_Light.Colour = UIComonFun.QualityToColor((int)better).WithAlpha(0.7f);
        m_text_Name.Text = EquipmentHelper.GetColorStr(better, $"{texts.GetText(EquipmentHelper.GetItemConfigByID(before.ID)!.Name)}  ·  {texts.GetText(EquipmentHelper.GetQualityShowInfo(better)!.Name)}");
        ShowGain(m_text_LevelDesc, m_text_LevelBase, m_text_LevelGet, "等级上限", EquipmentHelper.GetUpperLevel(before.Quality), EquipmentHelper.GetUpperLevel(better));
        // The old piece decides for both numbers whether health or attack is shown, so the two
        // can't be mixed.
        ShowGain(m_text_AttrDesc, m_text_AttrBase, m_text_AttrGet, old.HP > 0 ? "生命" : "攻击", old.HP > 0 ? old.HP : old.DAMAGE, old.HP > 0 ? now.HP : now.DAMAGE);
        // The entry with the new quality is the one just gained; where there is none the text
        // stays empty.
        var entry = now.Entry.FirstOrDefault(entry => entry.Quality == better);
        m_text_EntryDesc.Text = entry is null ? "" : EquipmentHelper.GetShowEntryStr(true, TableManager.Instance.Config.InSkillExt[entry.Entry]);
        StartStepRoutine(LetGo());
    }

    protected override void OnRegisterEvent() => m_btn_BottomClose.Clicked.Add(Close);

    protected override void OnVisible() => PlaySound("Lobby/ad_duanzhao");

    private static void ShowGain(Label name, Label old, Label now, string key, float before, float after)
    {
        name.SetLocalText(key, TextSheet.UI);
        old.Text = $"{before:N0}";
        now.Text = $"{after:N0}";
    }

    /// <summary>Nobody taps the great moment away by mistake.</summary>
    private IEnumerator LetGo()
    {
        m_btn_BottomClose.Node.Active = false;
        yield return Wait.Seconds(ShowTime);
        m_btn_BottomClose.Node.Active = true;
    }
}
