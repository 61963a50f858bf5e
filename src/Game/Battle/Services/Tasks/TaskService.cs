namespace Vexa.Game.Battle.Services;

/// <summary>Keeps the tasks of this battle.</summary>
public sealed partial class TaskService : ServiceBase;
