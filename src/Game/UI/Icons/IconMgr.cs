/*
 * Keeps one atlas for each kind of icon and gives it out through a property. The properties start
 * as Atlas.Missing, whose lookups find nothing, so a reader that comes before Active gets null
 * instead of an exception. Active then loads them all in one go. OfAttribute, OfHead and OfFrame
 * look into Common, UserHead and UserFrame, so they too find sprites only after Active has run.
 */
namespace Vexa.Game.UI;

/// <summary>Holds the atlases of all icons, from the start to the end of the game.</summary>
public sealed partial class IconMgr : VexaSingleton<IconMgr>
{
    public Atlas Skill { get; private set; } = Atlas.Missing;

    /// <summary>The same skills as large pictures without a frame.</summary>
    public Atlas SkillArt { get; private set; } = Atlas.Missing;
    public Atlas UserFrame { get; private set; } = Atlas.Missing;
    public Atlas UserHead { get; private set; } = Atlas.Missing;
    /// <summary>
    /// ItemMarks takes frames, grade frames and markers from here as well as the items' pictures.
    /// </summary>
    public Atlas Equip { get; private set; } = Atlas.Missing;

    /// <summary>Equipment as large pictures without a frame.</summary>
    public Atlas EquipArt { get; private set; } = Atlas.Missing;
    public Atlas Chapter { get; private set; } = Atlas.Missing;
    public Atlas Talent { get; private set; } = Atlas.Missing;
    public Atlas Shop { get; private set; } = Atlas.Missing;

    /// <summary>Pictures of items in their frames.</summary>
    public Atlas FrameItem { get; private set; } = Atlas.Missing;
    public Atlas WeaponUI { get; private set; } = Atlas.Missing;
    public Atlas Common { get; private set; } = Atlas.Missing;
    public Atlas Lobby { get; private set; } = Atlas.Missing;
    public Atlas Monster { get; private set; } = Atlas.Missing;
    public Atlas MiniMap { get; private set; } = Atlas.Missing;
    public Atlas UserTitle { get; private set; } = Atlas.Missing;

    public override void Active()
    {
        // Atlas.Load adds the folder and the ending: Icons/Skill becomes SpriteAtlas/Icons/Skill
        // followed by AssetEndings.Atlas, so the paths here carry neither.
        Skill = Atlas.Load("Icons/Skill");
        SkillArt = Atlas.Load("Icons/SkillArt");
        UserFrame = Atlas.Load("Frame/Frame");
        UserHead = Atlas.Load("Frame/Head");
        Equip = Atlas.Load("Icons/Equip");
        EquipArt = Atlas.Load("Icons/EquipArt");
        Chapter = Atlas.Load("Icons/Chapter");
        Talent = Atlas.Load("Icons/Talent");
        Shop = Atlas.Load("Icons/Shop");
        FrameItem = Atlas.Load("Frame/Item");
        WeaponUI = Atlas.Load("Others/UI_Weapon");
        Common = Atlas.Load("Icons/Common");
        Lobby = Atlas.Load("Others/UI_Lobby");
        Monster = Atlas.Load("Icons/Monster");
        MiniMap = Atlas.Load("Icons/MiniMap");
        UserTitle = Atlas.Load("Icons/Title");
    }
}
