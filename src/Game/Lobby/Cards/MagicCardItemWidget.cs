namespace Vexa.Game.Lobby;

/// <summary>A magic card as it lies on the table, small or large.</summary>
public sealed partial class MagicCardItemWidget : UIWindowWidget
{
    /// <summary>Shows a card with its few words, as the player has it.</summary>
    public void ShowCard(MagicCardListCfg card)
    {
        ShowCard(card, MagicCards.Module.GetMagicCardStar(card.ID));
        m_text_name.Colour = UIComonFun.QualityToColor((int)card.Quality);
        ShowFewWords(card);
        Node.SetChildGray(MagicCards.Module.CheckCardIsUnlock(card.ID));
    }

    /// <summary>Shows a card with all that it does.</summary>
    public void ShowCard(MagicCardListCfg card, int stars)
    {
        var quality = (int)card.Quality;
        m_img_bg.Sprite = IconMgr.Instance.Skill.Get($"type{quality}");
        m_img_bg_face.Sprite = IconMgr.Instance.Skill.Get($"type_face_{quality}");
        m_img_icon.Sprite = IconMgr.Instance.Equip.Get(card.Icon);
        m_img_typeIcon.Sprite = IconMgr.Instance.Common.Get($"card_ele_{(int)card.Type}");
        m_text_name.SetLocalText(card.Name);
        m_text_desc.Text = card.Describe(stars);
        m_go_Skillstar.Active = !card.IsCombination();
        for (var i = 0; i < MagicCardModule.MostStars; i++)
            m_go_Skillstar.Children[i].Children[0].Active = i < stars;
    }

    /// <summary>Says in a few words what the card does, instead of all.</summary>
    public void ShowFewWords(MagicCardListCfg card) => m_text_desc.SetLocalText(card.SubDesc);

    /// <summary>A card that sleeps keeps its frame and loses its colours.</summary>
    public void Sleep(bool isAsleep)
    {
        m_img_icon.Node.SetChildGray(!isAsleep);
        m_go_Sleep!.Active = isAsleep;
    }

    /// <summary>A large card stretches when it is woken.</summary>
    public void WakeUp() => m_img_icon.Get<Animator>()!.Play("wake", 0, 0);
}
