namespace Vexa.Game.Actors;

public sealed partial class FireBullet
{
    /// <summary>What flies, how, and whom it hits: a row of the table, with its names.</summary>
    public class BulletInfo
    {
        public int ID { get; set; }
        public string desc { get; set; } = "";

        /// <summary>1 straight, 2 a high arc, 3 standing, 4 a ray.</summary>
        public int bulletType { get; set; } = 1;

        /// <summary>Units a second.</summary>
        public float speed { get; set; }
        public float maxDictance { get; set; }

        /// <summary>Seconds for which standing bullets and rays look for somebody.</summary>
        public float fiexdAndLaserLiveTime { get; set; }
        public float parabolaHeight { get; set; }

        /// <summary>1 is even; the others follow in the order of <see cref="Ease"/>.</summary>
        public int ease { get; set; } = 1;
        public float startDelay { get; set; }
        public string bulletTemplatePath { get; set; } = "";

        /// <summary>Bullets a volley.</summary>
        public int count { get; set; }
        public string delayArrStr { get; set; } = "";

        /// <summary>1 each at its aim, 2 a fan, 3 side by side.</summary>
        public int lanuchMode { get; set; } = 1;
        public bool haveForward { get; set; }
        public string lanuchForwardStr { get; set; } = "";

        /// <summary>Degrees between neighbours in a fan.</summary>
        public float lanuchAngle { get; set; }

        /// <summary>Space between neighbours side by side.</summary>
        public float lanuchDistance { get; set; }
        public int ejectionCount { get; set; }
        public int boxEjectionCount { get; set; }
        public int penetrationCount { get; set; }
        public int wallPenetrationCount { get; set; }
        public int rootType { get; set; }
        public int totalMaxHitCount { get; set; }
        public int onceMaxHitCount { get; set; }

        /// <summary>1 what it touches, 2 and 5 a circle, 3 a sector, 4 a rectangle.</summary>
        public int checkType { get; set; }
        public float checkColliderRange { get; set; }

        /// <summary>Degrees to either side of the launch direction.</summary>
        public float checkAngle { get; set; }
        public float quadrilateral_long { get; set; }
        public float quadrilateral_wide { get; set; }
        public int checkTargetMaxCount { get; set; }
        public int checkTargetCampType { get; set; }

        /// <summary>Seconds between two looks of standing bullets and rays, and how many there are.</summary>
        public float fiexdAndLaserCheckTimes { get; set; } = 0.2f;
        public int fiexdAndLaserCheckCount { get; set; } = -1;
        public float totalTime { get; set; }
    }

    /// <summary>The same for one shot: who shoots at whom, and what the launcher asks him.</summary>
    public sealed class BulletInfoExp : BulletInfo
    {
        public Vector2 lanuchForward { get; set; }

        /// <summary>Seconds before each bullet; of another length, its first entry counts for all.</summary>
        public float[]? delayArr { get; set; }
        public Node? caster { get; set; }
        public Node? target { get; set; }
        public Vector2 castingPos { get; set; }
        public Vector2 targetPos { get; set; }

        /// <summary>Who may be hit: 1 friends, 2 enemies, 3 both.</summary>
        public Func<int, IReadOnlyList<Node>>? FindTargetsFun { get; set; }

        /// <summary>Makes the node of a bullet with this look, and hands it on.</summary>
        public Func<string, Action<Node>, bool>? GetBulletTemplateFun { get; set; }

        /// <summary>Whether the look of a bullet is still on its way to its node.</summary>
        public Func<Node, bool>? IsLoading { get; set; }

        /// <summary>Takes one hit: who, where the bullet is, its turn, and the number of the hit. False when it doesn't count.</summary>
        public Func<Node, Vector2, float, int, bool>? HitOne { get; set; }
    }
}
