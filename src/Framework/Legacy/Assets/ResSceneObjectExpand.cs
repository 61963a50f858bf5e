using Vexa.Engine;

namespace CManager;

/// <summary>Holds a template and its instances. Those that somebody gives back wait for him, until nobody uses any more.</summary>
public sealed class ResSceneObjectExpand : ResExpandBase
{
    private readonly Dictionary<Base, List<ResSceneObjectInfo>> allInstanceCatchDic = [];

    public Template? gameObj => obj as Template;

    /// <summary>An instance below a node, one that he has given back if there is any.</summary>
    public Node? GetInstanceResSceneObject(Base callObjBase, Node parent)
    {
        if (gameObj is not { } template)
            return null;
        if (!allInstanceCatchDic.TryGetValue(callObjBase, out var instances))
            allInstanceCatchDic.Add(callObjBase, instances = []);
        instances.RemoveAll(static info => !info.obj.Exists());
        var info = instances.FindLast(static info => info.isFree);
        if (info is null)
        {
            instances.Add(info = new ResSceneObjectInfo(template.Make(parent)));
            info.obj.Name = template.Top.Name;
        }
        else
        {
            info.obj.SetParent(parent);
        }
        info.isFree = false;
        info.obj.Active = true;
        return info.obj;
    }

    /// <summary>Takes one instance back.</summary>
    public void RecoverRes(Base callObjBase, Node instance)
    {
        if (!allInstanceCatchDic.TryGetValue(callObjBase, out var instances))
        {
            OutLogManager.Instance.LogError($"严重错误，卸载的key不存在，卸载对象和加载对象必须保持一致。obj：{instance.Name} instanceId:{callObjBase.GetInstanceId()}");
            return;
        }
        instances.Find(info => ReferenceEquals(info.obj, instance))?.Park();
        CheckWhenRefZeroClear();
    }

    /// <summary>Takes back all that somebody has.</summary>
    public override void RecoverRes(Base caller)
    {
        if (!allInstanceCatchDic.TryGetValue(caller, out var instances))
            return;
        instances.ForEach(static info => info.Park());
        CheckWhenRefZeroClear();
    }

    /// <summary>Destroys all instances, also those in use.</summary>
    public override void RecoverResExpandBase()
    {
        foreach (var info in allInstanceCatchDic.Values.SelectMany(static instances => instances))
        {
            if (info.obj.Exists())
                info.obj.Destroy();
        }
        allInstanceCatchDic.Clear();
        base.RecoverResExpandBase();
    }

    private void CheckWhenRefZeroClear()
    {
        if (allInstanceCatchDic.Values.All(static instances => instances.TrueForAll(static info => info.isFree || !info.obj.Exists())))
            RecoverResExpandBase();
    }

    private sealed class ResSceneObjectInfo(Node instance)
    {
        public Node obj { get; } = instance;
        public bool isFree { get; set; }

        public void Park()
        {
            isFree = true;
            if (!obj.Exists())
                return;
            obj.Active = false;
            obj.SetParent(SourceManager.Instance.Pool);
        }
    }
}

/// <summary>Holds a template of which there is one instance, on the top level.</summary>
public sealed class ResSceneExpand : ResExpandBase
{
    public Node? scene { get; private set; }

    /// <summary>Shows it, made at the first time.</summary>
    public bool SetRes()
    {
        if (!scene.Exists())
            scene = (obj as Template)?.Make(Vexa.Framework.GameRun.Scene);
        if (scene.Exists())
            scene.Active = true;
        return scene.Exists();
    }

    public override void RecoverResExpandBase()
    {
        if (scene.Exists())
            scene.Destroy();
        scene = null;
        base.RecoverResExpandBase();
    }
}
