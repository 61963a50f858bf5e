using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

public sealed partial class IconMgr
{
    /// <summary>The sign of an attribute, or none.</summary>
    public Sprite? OfAttribute(Attribute type) => Common.Get(type switch
    {
        Attribute.HP or Attribute.EXT_HP or Attribute.EXT_PRE_HP => "life",
        Attribute.DAMAGE or Attribute.EXT_DAMAGE or Attribute.EXT_PRE_DAMAGE => "gj",
        Attribute.ARMOR or Attribute.EXT_PRE_ARMOR or Attribute.ICE_DEF_PRO or Attribute.FIRE_DEF_PRO or Attribute.FLASH_DEF_PRO or Attribute.POISON_DEF_PRO => "armour",
        Attribute.CRIT_RATE or Attribute.CRIT_DAMAGE => "critical",
        Attribute.MOVE_SPEED or Attribute.EXT_PRE_MOVE_SPEED => "speed",
        Attribute.FIRE_PRO => "ele_fire",
        Attribute.ICE_PRO => "ele_ice",
        Attribute.FLASH_PRO => "ele_flash",
        Attribute.POISON_PRO => "ele_poison",
        Attribute.SACRED_PRO => "ele_sacred",
        _ => "",
    });
}
