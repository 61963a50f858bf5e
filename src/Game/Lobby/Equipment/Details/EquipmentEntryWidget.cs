namespace Vexa.Game.Lobby;

/// <summary>What a piece of equipment can do from one quality on.</summary>
public sealed partial class EquipmentEntryWidget : UIWindowWidget
{
    public void Show(EquipmentEntryInfo entry, PropQuality quality)
    {
        var isActive = quality >= entry.Quality;
        var text = EquipmentHelper.GetShowEntryStr(isActive, TableManager.Instance.Config.InSkillExt[entry.Entry]);
        m_text_Desc.Text = isActive ? text : $"{EquipmentHelper.GetColorStr(entry.Quality, super: false)}  {text}";
        m_img_Active.Colour = UIComonFun.QualityToColor((int)entry.Quality);
        m_img_Active.Node.Active = isActive;
        m_go_Locked.Active = !isActive;
    }

    /// <summary>Marks what the next quality brings.</summary>
    public void SingleOut(bool isNew) => m_go_New!.Active = isNew;
}
