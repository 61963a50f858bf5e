using CManager;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Actors;

/// <summary>Shows effects for an actor. Those that don't loop end by themselves, the others when their owner says so.</summary>
public sealed class KovraPlayerEffectControl : KovraPlayerSubControl
{
    private const string effectPath = "Prefab/Effect/";
    private const float Sweep = 0.5f, Shortest = 0.001f;

    /// <summary>Seconds that an effect stays beyond its own length.</summary>
    private const float Spare = 10;

    private readonly List<BEffectShowInfo> currPlayerEffect = [];
    private TimerManager.TimerStateInfo? timer;
    private int index;

    public override void InitManager(KovraManager rpg, KovraPlayerControl player)
    {
        base.InitManager(rpg, player);
        TimerManager.Instance.AddAction(this, FreeFinished, Sweep, ref timer, isLoop: true, "战斗特效timer"); // not shown
    }

    /// <summary>Loads an effect and shows it, below a parent or in the world. Answers a number for it, 0 once the actor has gone.</summary>
    /// <param name="name">File name of the template, with its ending.</param>
    /// <param name="angle">Degrees about the three axes.</param>
    /// <param name="delayTime">Seconds before it appears.</param>
    /// <param name="lineFxA">With another node it makes the effect's lines run from one to the other.</param>
    public int PlayEffect(string name, Node? parent, Vector3 pos, Vector3 angle = default, float delayTime = 0, Node? lineFxA = null, Node? lineFxB = null)
    {
        if (!IsActivity)
            return 0;
        var effect = new BEffectShowInfo(++index, effectPath + name);
        currPlayerEffect.Add(effect);
        VexaResourcesLoader.LoadAsync(effect.Path, instance =>
        {
            if (effect.NeedRecover || !instance.Exists())
            {
                instance.OrNone()?.Destroy();
                currPlayerEffect.Remove(effect);
                if (!effect.NeedRecover)
                    OutLogManager.Instance.LogError("资源错误，路径：" + effect.Path);
                return;
            }
            effect.Take(instance);
            instance.SetParent(parent.OrNone(), keepPlace: false);
            (instance.LocalPosition, instance.Scale, instance.Angles) = (pos, Vector2.One, angle);
            if (delayTime < Shortest)
                Stretch(instance, lineFxA, lineFxB);
            else
                ShowLater(instance, delayTime, () => Stretch(instance, lineFxA, lineFxB));
        });
        return effect.Index;
    }

    public void StopEffect(int effect)
    {
        if (currPlayerEffect.Find(info => info.Index == effect) is { } known)
            Free(known);
    }

    /// <summary>Whether the effect loads or shows.</summary>
    public bool CheckEffectIsRunning(int effect) => currPlayerEffect.Exists(info => info.Index == effect);

    public override void RecoverManager()
    {
        base.RecoverManager();
        timer?.Stop(ref timer);
        foreach (var effect in currPlayerEffect.ToArray())
            Free(effect);
    }

    private void ShowLater(Node instance, float delay, Action then)
    {
        instance.Active = false;
        TimerManager.Instance.AddAction(this, () =>
        {
            if (!instance.Exists())
                return;
            instance.Active = true;
            then();
        }, delay);
    }

    private static void Stretch(Node instance, Node? from, Node? to)
    {
        var lines = instance.GetAll<Line>().ToArray();
        if (!from.Exists() || !to.Exists() || lines.Length == 0)
            return;
        var stretcher = instance.GetOrAdd<LineRenderExpand>();
        stretcher.SetLineRender(lines);
        stretcher.SetLineLinkObj(from, to);
        stretcher.StartUpdatePos();
    }

    private void FreeFinished()
    {
        foreach (var effect in currPlayerEffect.FindAll(static effect => effect.IsFinished))
        {
            EngineLog.Error("释放特效：" + effect.EffectObj.OrNone()?.Name);
            Free(effect);
        }
    }

    /// <summary>One that still loads goes as soon as it arrives.</summary>
    private void Free(BEffectShowInfo effect)
    {
        effect.NeedRecover = true;
        effect.EffectObj.OrNone()?.Destroy();
        currPlayerEffect.Remove(effect);
    }

    /// <summary>An effect that loads or shows.</summary>
    private sealed class BEffectShowInfo(int index, string path)
    {
        private double finishTime = double.PositiveInfinity;

        public int Index => index;
        public string Path => path;
        public Node? EffectObj { get; private set; }
        public bool NeedRecover { get; set; }
        public bool IsFinished => finishTime <= GameRun.Scene.Clocks.Engine.Now;

        /// <summary>Ends with its longest part, and never when one of them loops.</summary>
        public void Take(Node instance)
        {
            EffectObj = instance;
            var particles = instance.GetAll<Particles>().ToArray();
            var figures = instance.GetAll<Figure>().Where(static figure => figure.FirstClip.Length > 0).ToArray();
            if (particles.Any(static system => system.IsLooping) || figures.Any(static figure => figure.Looping))
                return;
            var length = particles.Select(static system => system.Length)
                .Concat(figures.Select(static figure => figure.Player.Find(figure.FirstClip)?.Length ?? 0f)).DefaultIfEmpty().Max();
            finishTime = GameRun.Scene.Clocks.Engine.Now + length + Spare;
        }
    }
}
