using CManager;

namespace Vexa.Game.Actors;

/// <summary>What the controls of an actor know about it.</summary>
public abstract partial class KovraStructManager
{
    /// <summary>The character that an actor is made from. Whoever makes the record fills its lists.</summary>
    public sealed class HeroData : Base
    {
        /// <summary>Unique on the stage; actors are found by it.</summary>
        public int uid;
        public int level;
        public int exp;

        /// <summary>Decides which rows the actor reads.</summary>
        public CHARACTER_TYPE character_type;
        public int jobType;

        /// <summary>Its job, or its monster.</summary>
        public int configId;
        public List<SkillInfo>? unlockSkillList;

        /// <summary>In the order of their buttons.</summary>
        public List<SkillInfo>? equipSkillList;
        public List<EquipInfo>? equipList;
        public List<PassiveSkillInfo>? unlockPassiveSkillList;

        /// <summary>From 1 on, a ring lies under the actor.</summary>
        public int currQuality;

        /// <summary>Models of its figure, the body first.</summary>
        public List<int>? heroAvatar;

        /// <summary>The player's side; actors of different sides are enemies.</summary>
        public bool isA;
        public SceneStationInfo station;
    }

    /// <summary>Where a character stands when it enters the stage.</summary>
    public struct SceneStationInfo
    {
        public float angle;
        public Vector2 pos;
    }

    /// <summary>An active skill and its last use, in seconds of game time; 0 until the first one.</summary>
    public sealed class SkillInfo : Base
    {
        public int skillConfigId;
        public float cdTime;
        public float cdTotalTime;
    }

    /// <summary>A group of passive skills that a character has.</summary>
    public sealed class PassiveSkillInfo : Base
    {
        public int passiveSkillCfgId;
    }

    public sealed class EquipInfo : Base
    {
        public int equipItemUId;
        public int equipPointType;
    }

    public sealed class ItemInfo : Base
    {
        public int uid;
        public BAG_TYPE type;
        public int count;
        public int configId;
        public bool isUnlock;
    }

    public sealed class MapInfo : Base
    {
        public int chapterId;
        public List<int>? unlockMapIdList;
    }

    /// <summary>A buff that an actor carries. Times are seconds of game time.</summary>
    public sealed class BuffInfo : Base
    {
        /// <summary>Unique within its bearer.</summary>
        public int buffUid;
        public int buffCfgId;
        public int actorPlayerUid;
        public int targetPlayerUid;

        /// <summary>How often it has taken effect.</summary>
        public int genCount;

        /// <summary>When it was put on, or renewed.</summary>
        public float time;
        public BuffCfg? buffCfg;

        /// <summary>When it last took effect.</summary>
        public float genTime;
        public KovraBuffCompute? compute;
    }
}
