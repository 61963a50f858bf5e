namespace Vexa.Framework;

/// <summary>A phase of the application; it moves on to the next one by itself.</summary>
public abstract class ProcedureBase : FsmState<IProcedureManager>;
