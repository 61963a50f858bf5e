/*
 * Describes one area in one tier of difficulty and leads into battle or on to its stage map. SetId
 * stores both numbers and draws; until then area 1 in tier 1 stands. The Chapter property is
 * worked out at each use: the last table row of this area and tier that is already unlocked, or
 * chapter 1 if there is none. The title, the cost and the battle thus follow the same rule, which
 * relies on the table being in the order of play.
 */
using Vexa.Engine.Drawing;

namespace Vexa.Game.Lobby;

/// <summary>What an area is like, what can be found there, and the way in.</summary>
public sealed partial class LandscapeWorldMapDescView : DialogView
{
    /// <summary>The sky over each area.</summary>
    private static readonly Colour[] Skies = [.. new[] { "#C8ECFF", "#A8E6E0", "#B8D4FF", "#FFC9A8", "#B9A8F0" }.Select(static colour => Colour.Parse(colour))];

    private int areaId = 1;
    private int model = 1;

    private static Tables Rows => TableManager.Instance.Config;

    private static GameDataManager Player => GameDataManager.Instance;

    /// <summary>The chapter that the way in leads to: the next one to play there, or the last one of an area that is done.</summary>
    private AreaChapterCfg Chapter => Rows.TbAreaChapter.DataList.LastOrDefault(row =>
        row.Area == areaId && row.Difficulty == model && row.ID <= Player.AreaChapterModule.GetUnLockChapterId()) ?? Rows.TbAreaChapter[1];

    public void SetId(int areaId, int model)
    {
        (this.areaId, this.model) = (areaId, model);
        RefreshUI();
    }

    protected override void OnRegisterEvent()
    {
        m_btn_Close.Clicked.Add(() => Show(false));
        // Chapter is looked up at the tap, so progress made since the window was drawn counts.
        m_btn_m_enter_ok.Clicked.Add(() => ChapterStart.Enter(Chapter, BattleType.Def));
        m_btn_Map.Clicked.Add(() => UIManager.Instance.ShowWindow<LandscapeMapView>(map => map.SetId(areaId, model)));
        m_btn_m_about.Clicked.Add(static () => UIManager.Instance.ShowWindow<LandscapeWorldMapAboutView>());
    }

    private void RefreshUI()
    {
        var area = Rows.TbAreaWorld[areaId];
        m_text_Title.SetLocalText(area.Name, TextSheet.UI);
        m_text_desc.SetLocalText(area.Desc);
        // Any tier other than 2 and 3 is described as easy.
        m_text_def.SetLocalText(model switch
        {
            3 => "难度：<color=#9E092E>地狱模式</color>",
            2 => "难度：<color=#ee0000>困难模式</color>",
            _ => "难度：简单模式",
        }, TextSheet.UI);
        // Set for tier 1 too, but the next line hides it there, since only higher tiers strengthen
        // the monsters.
        m_text_def_1.SetLocalText(model == 3 ? "怪物血量，伤害，技能能力提高！" : "怪物血量，伤害提高！", TextSheet.UI);
        m_text_def_1.Node.Active = model > 1;
        m_text_Chapter.SetLocalText(Chapter.Title);
        m_text_CastValue.Text = $"{Chapter.Enegry}";
        // Areas count from 1 and the colours repeat: area 5 takes the last of the five, and area 6
        // would take the first again.
        m_img_bg.Colour = Skies[(areaId - 1) % Skies.Length];
        m_rect_areaImage.ShowOnly($"{areaId}");
        // Shows what can be found, not an amount owned: each cell gets a count of 0, and a tap
        // only opens the item's info bubble.
        ShowRow<EquipmentItemWidget, PropInfo>(m_rect_Rewards, area.ShowReward, static (cell, find) =>
        {
            cell.ShowPropItemData(find.PropID, 0, false);
            cell.ClearEvent();
            cell.Init((_, _, place) => GameDataManager.ShowInfoBubble(place, find.PropID));
        });
    }
}
