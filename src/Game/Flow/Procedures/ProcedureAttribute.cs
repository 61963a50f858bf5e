namespace Vexa.Game.Flow;

/// <summary>The states of a battle that a class stands for.</summary>
public sealed class ProcedureAttribute(params GameProcedureDefine[] kinds) : KindAttribute<GameProcedureDefine>(kinds);
