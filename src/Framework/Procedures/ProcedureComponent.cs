/*
 * Turns the type names set in the launch scene into procedure objects and sets the first one
 * going. StartUp does this as a routine: it creates the objects, gives them to ProcedureManager,
 * waits for the end of the frame and starts the entrance. The queries only pass on to
 * ProcedureManager, which throws if they come before that hand-over.
 */
using System.Collections;
using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Names the phases of the application in the launch scene, makes them and starts the first.</summary>
public sealed class ProcedureComponent : SceneSingleton<ProcedureComponent>
{
    [Setting] private string[] m_AvailableProcedureTypeNames = [];
    [Setting] private string m_EntranceProcedureTypeName = "";
    private ProcedureBase? m_EntranceProcedure;

    public ProcedureBase? CurrentProcedure => ProcedureManager.Instance.CurrentProcedure;

    public float CurrentProcedureTime => ProcedureManager.Instance.CurrentProcedureTime;

    public bool HasProcedure<T>() where T : ProcedureBase => ProcedureManager.Instance.HasProcedure<T>();

    public bool HasProcedure(Type procedureType) => ProcedureManager.Instance.HasProcedure(procedureType);

    public T? GetProcedure<T>() where T : ProcedureBase => ProcedureManager.Instance.GetProcedure<T>();

    public ProcedureBase? GetProcedure(Type procedureType) => ProcedureManager.Instance.GetProcedure(procedureType);

    /// <summary>Sets from code what the launch scene otherwise says.</summary>
    public void Configure(string entrance, params string[] available) =>
        (m_EntranceProcedureTypeName, m_AvailableProcedureTypeNames) = (entrance, available);

    /// <summary>
    /// Configure has an effect only before this point, as StartUp reads the names from here on.
    /// </summary>
    protected override void OnStarted() => Start(StartUp());

    private IEnumerator StartUp()
    {
        var procedures = new ProcedureBase[m_AvailableProcedureTypeNames.Length];
        for (var i = 0; i < procedures.Length; i++)
        {
            var name = m_AvailableProcedureTypeNames[i];
            var type = Utility.Assembly.GetType(name);
            // One unknown name ends the whole start: nothing is handed to the manager, not even
            // the procedures already made.
            if (type is null)
            {
                Log.Error("Can not find procedure type '{0}'.", name);
                yield break;
            }
            procedures[i] = (ProcedureBase)Activator.CreateInstance(type)!;
            // The entrance is found only among the available names and by exact text, so it has to
            // be listed there too.
            if (name == m_EntranceProcedureTypeName)
                m_EntranceProcedure = procedures[i];
        }
        if (m_EntranceProcedure is null)
        {
            Log.Error("Entrance procedure is invalid.");
            yield break;
        }
        ProcedureManager.Instance.Initialize(FsmManager.Instance, procedures);
        // During this wait the procedures can already be looked up, but none has been started.
        yield return Wait.EndOfFrame;
        ProcedureManager.Instance.StartProcedure(m_EntranceProcedure.GetType());
    }
}
