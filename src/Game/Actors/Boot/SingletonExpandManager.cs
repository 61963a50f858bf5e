/*
 * Keeps one ordered list of managers, each marked permanent or logic, and passes start and end
 * calls on to them. InitManager only fills the list; SpMain then calls InitPermanentManager and
 * InitLogicManager, in that order. Within a type, managers start in the order of registration, so
 * a new one belongs after those it needs.
 */
using CManager;
using static Common.CommonEnum;

namespace Vexa.Game.Actors;

/// <summary>Knows the managers of the actors, and starts and ends them in the order in which they were named.</summary>
public sealed class SingletonExpandManager : Singleton<SingletonExpandManager>
{
    private readonly List<(SINGLETON_TYPE Type, ManagerBase Manager)> allManagerList = [];

    /// <summary>
    /// SpMain looks at this to tell whether an earlier scene has already started the managers.
    /// RecoverManager leaves it set.
    /// </summary>
    public Node? Root { get; private set; }

    /// <summary>Names all managers anew.</summary>
    public void InitManager(Node root)
    {
        // Must come first: without the clearing, a second call would list each manager twice and
        // start it twice.
        Init(root);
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

    /// <summary>Forgets the managers that were named for another root.</summary>
    public void Init(Node root)
    {
        Root = root;
        // Only empties the list. Managers at work are not ended by this, and RecoverManager no
        // longer reaches them afterwards.
        allManagerList.Clear();
    }

    /// <summary>
    /// Does not start the manager; that takes a later call of the matching Init method.
    /// </summary>
    public void RegistManager(SINGLETON_TYPE type, ManagerBase manager) => allManagerList.Add((type, manager));

    public void InitPermanentManager() => AllOf(SINGLETON_TYPE.PERMANENT).ForEach(static entry => entry.Manager.InitManager());

    public void InitLogicManager() => AllOf(SINGLETON_TYPE.LOGIC).ForEach(static entry => entry.Manager.InitManager());

    /// <summary>
    /// Ends both types in the order of registration, not in reverse. It walks the list itself, so a
    /// manager must not register another while it is being ended.
    /// </summary>
    public override void RecoverManager() => allManagerList.ForEach(static entry => entry.Manager.RecoverManager());

    /// <summary>
    /// Together with InitLogicManager this restarts the logic managers while the permanent ones
    /// keep running.
    /// </summary>
    public void RecoverLogicManager() => AllOf(SINGLETON_TYPE.LOGIC).ForEach(static entry => entry.Manager.RecoverManager());

    /// <summary>
    /// Gives a new list in the same order, empty if there is none of that type, so a manager may
    /// register others while it is being started.
    /// </summary>
    private List<(SINGLETON_TYPE Type, ManagerBase Manager)> AllOf(SINGLETON_TYPE type) => allManagerList.FindAll(entry => entry.Type == type);
}
