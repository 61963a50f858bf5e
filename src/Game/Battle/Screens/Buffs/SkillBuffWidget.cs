namespace Vexa.Game.Battle.Screens;

/// <summary>A card of the mystery treasure: face down, then a gift that is free, or can be had for an advert or diamonds.</summary>
public sealed partial class SkillBuffWidget : UIWindowWidget
{
    /// <summary>Runs once the player has it.</summary>
    public Action? Action { get; set; }

    /// <summary>Turned by the player himself.</summary>
    public bool IsFree { get; set; }

    /// <summary>Heard when the player touches its back.</summary>
    public Action? Click { get; set; }

    public void Open(SkillBuffCfg buff)
    {
        SkillBuffText.Show(buff, m_text_name, m_text_desc, m_img_icon);
        m_go_bg.ShowOnly($"{(int)buff.Quality}");
        m_go_plate.ShowOnly($"{(int)buff.Quality}");
        m_animator_card.Play("shop_card_open", 0, 0);
    }

    /// <summary>Asks for diamonds.</summary>
    public void SetPrize(int diamonds)
    {
        m_btn_diamond.Node.Active = true;
        var price = m_btn_diamond.Get<PropCostButton>()!;
        price.SetPropPerice(diamonds);
        price.SetRewardAction(GetIt);
    }

    /// <summary>Asks to watch an advert.</summary>
    public void SetAds()
    {
        m_btn_ads.Node.Active = true;
        m_btn_ads.Get<AdsButton>()!.AddRewardAction(GetIt);
    }

    public void GetIt()
    {
        m_go_getit.Active = true;
        m_btn_ads.Node.Active = m_btn_diamond.Node.Active = false;
        Action?.Invoke();
    }

    protected override void OnRegisterEvent() => m_btn_open.Clicked.Add(() => Click?.Invoke());
}
