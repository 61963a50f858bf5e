/*
 * Creates, finds and destroys state machines; a machine has to be created here to be counted,
 * found and updated by the manager.
 */
namespace Vexa.Framework;

/// <summary>Keeps all state machines, by their owner's type and their name.</summary>
public interface IFsmManager
{
    int Count { get; }
    /// <summary>
    /// The empty default is a name of its own, not a wildcard: a machine called "move" is not found
    /// without its name.
    /// </summary>
    bool HasFsm<T>(string name = "") where T : class;
    bool HasFsm(Type ownerType, string name = "");
    IFsm<T>? GetFsm<T>(string name = "") where T : class;
    FsmBase? GetFsm(Type ownerType, string name = "");
    FsmBase[] GetAllFsms();
    void GetAllFsms(List<FsmBase> results);
    IFsm<T> CreateFsm<T>(T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class;
    IFsm<T> CreateFsm<T>(string name, T owner, params IReadOnlyCollection<FsmState<T>> states) where T : class;
    bool DestroyFsm<T>(string name = "") where T : class;
    bool DestroyFsm(Type ownerType, string name = "");
    bool DestroyFsm<T>(IFsm<T> fsm) where T : class;
    bool DestroyFsm(FsmBase fsm);
}
