namespace GameConfig.Internal;

/// <summary>Something a unit can cast.</summary>
public sealed class SkillCfg : BeanBase
{
    [Key]
    public int ID { get; init; }

    /// <summary>Its name.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Name { get; init; } = "";

    /// <summary>Its icon.</summary>
    [Sprite("Icons/Skill", OrNone = true)]
    public string Icon { get; init; } = "";

    /// <summary>The button that casts it; button 1 never presses itself.</summary>
    public int Pos { get; init; }

    /// <summary>What it does, with places for the values.</summary>
    [Row(nameof(Tables.LocalzationCommon), OrNone = true)]
    [Row(nameof(Tables.LocalzationUI), OrNone = true)]
    public string Desc { get; init; } = "";

    /// <summary>Its level within its group.</summary>
    [AtLeast(1)]
    public int Level { get; init; } = 1;

    /// <summary>Element of its damage.</summary>
    public Element DmgType { get; init; } = Element.PHYSICS;

    /// <summary>1 may add a second stage; anything above 0 marks the hero's normal attack.</summary>
    public int CanDoStep2 { get; init; }

    /// <summary>The caster's animations, one of which is drawn for each cast.</summary>
    public string[] Anims { get; init; } = [];

    /// <summary>Speed of the animation.</summary>
    [Above(0)]
    public float AnimScale { get; init; } = 1;

    /// <summary>Seconds between the start of a cast and its animation.</summary>
    public float AnimDelay { get; init; }

    /// <summary>Happens at the start of a cast, before the delay.</summary>
    public EffetInfo[] FrontEffect { get; init; } = [];

    /// <summary>The cast also ends with its animation.</summary>
    public bool UseAnimOver { get; init; }

    /// <summary>How it is cast.</summary>
    public SkillType Type { get; init; }

    /// <summary>What it counts as for conditions.</summary>
    public SkillDoBySubType SubType { get; init; }

    /// <summary>The hero keeps facing his target during the cast.</summary>
    public bool ForceEnemy { get; init; }

    /// <summary>Colour of its frame.</summary>
    public SkillQuality Quality { get; init; } = SkillQuality.BLUE;

    /// <summary>The weapon that it shows and fires; none stands for the worn one.</summary>
    [Row(nameof(Tables.InWeapon), OrNone = true)]
    public int WeaponID { get; init; }

    /// <summary>Values for the places in the description.</summary>
    [Signed]
    public float[] DescValue { get; init; } = [];

    /// <summary>Seconds during which the hero can start no other skill.</summary>
    public float GCD { get; init; }

    /// <summary>Seconds until it can be cast again; 0 means never again.</summary>
    public float CD { get; init; }

    /// <summary>Attack speed leaves the cooldown alone.</summary>
    public bool FixedCD { get; init; }

    /// <summary>How far from the hero an enemy may be when the skill casts itself; 0 for as far as he sees.</summary>
    public float AutoReach { get; init; }

    /// <summary>Longest time of a cast in seconds.</summary>
    public float SkillLimitTime { get; init; }

    /// <summary>Casts that can be saved up.</summary>
    [AtLeast(1)]
    public int ChargeTimes { get; init; } = 1;

    /// <summary>Factor on the damage of all its effects; 0 counts as 1.</summary>
    [Share(100)]
    public float DamageRatio { get; init; }

    /// <summary>Shown at the caster during a cast.</summary>
    [Row(nameof(Tables.InEffectResource), OrNone = true)]
    public int CastVFX { get; init; }

    /// <summary>That picture follows the caster.</summary>
    public bool CastVFXFllowCaster { get; init; }

    /// <summary>What a cast does.</summary>
    public EffetInfo[] Effect { get; init; } = [];

    /// <summary>What the animation's later cast events do, one entry each.</summary>
    public EffetInfo[] ExtraEffects { get; init; } = [];

    [Unused]
    public EffetInfo[] ExtraEffects2 { get; init; } = [];

    /// <summary>Each later cast event does the whole extra list.</summary>
    public bool ExtraEffectsToAllIndex { get; init; }
}
