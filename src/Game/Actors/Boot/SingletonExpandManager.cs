using CManager;
using Vexa.Engine;
using static Common.CommonEnum;

namespace Vexa.Game.Actors;

/// <summary>Knows the managers of the actors, and starts and ends them in the order in which they were named.</summary>
public sealed class SingletonExpandManager : Singleton<SingletonExpandManager>
{
    private readonly List<ManagerBase> allManagerList = [];
    private readonly List<ManagerBase> logicManagerlist = [];
    private readonly List<ManagerBase> permanentManagerlist = [];

    public Node? Root { get; private set; }

    /// <summary>Names all managers anew.</summary>
    public void InitManager(Node root)
    {
        Root = root;
        allManagerList.Clear();
        logicManagerlist.Clear();
        permanentManagerlist.Clear();
        RegistManager(SINGLETON_TYPE.PERMANENT, PopupManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, RoutineManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, UnlockSystemManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, ExternalAttrComputeManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, LobbyNetPlayerManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, ChatManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, PreLoadingManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, KovraGroupManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, KovAvatarManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, KovCopyManager.Instance);
        RegistManager(SINGLETON_TYPE.PERMANENT, GrayManager.Instance);
        RegistManager(SINGLETON_TYPE.LOGIC, RoleManager.Instance);
    }

    public void RegistManager(SINGLETON_TYPE type, ManagerBase manager)
    {
        allManagerList.Add(manager);
        if (type == SINGLETON_TYPE.PERMANENT)
            permanentManagerlist.Add(manager);
        else if (type == SINGLETON_TYPE.LOGIC)
            logicManagerlist.Add(manager);
    }

    public void InitPermanentManager() => permanentManagerlist.ForEach(static manager => manager.InitManager());

    public void InitLogicManager() => logicManagerlist.ForEach(static manager => manager.InitManager());

    public override void RecoverManager() => allManagerList.ForEach(static manager => manager.RecoverManager());

    public void RecoverLogicManager() => logicManagerlist.ForEach(static manager => manager.RecoverManager());
}
