/*
 * Describes the state machine of the start-up as its users see it: hand over the procedures once,
 * start one, then ask which is running.
 */
namespace Vexa.Framework;

/// <summary>Runs the phases of the application, one at a time.</summary>
public interface IProcedureManager
{
    ProcedureBase? CurrentProcedure { get; }
    float CurrentProcedureTime { get; }
    /// <summary>
    /// Has to come first; in ProcedureManager the other members throw until then.
    /// </summary>
    void Initialize(IFsmManager fsmManager, params ProcedureBase[] procedures);
    void StartProcedure<T>() where T : ProcedureBase;
    void StartProcedure(Type procedureType);
    bool HasProcedure<T>() where T : ProcedureBase;
    bool HasProcedure(Type procedureType);
    T? GetProcedure<T>() where T : ProcedureBase;
    ProcedureBase? GetProcedure(Type procedureType);
}
