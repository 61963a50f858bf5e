namespace Vexa.Game.Battle.Rules;

/// <summary>The kind of task that a class judges.</summary>
public sealed class TaskAttribute(params InnerTaskType[] kinds) : KindAttribute<InnerTaskType>(kinds);
