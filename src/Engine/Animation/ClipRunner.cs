namespace Vexa.Engine;

/// <summary>Moves a scene's clip players on, the oldest first, each on its owner's clock.</summary>
internal sealed class ClipRunner : SceneSystem
{
    private readonly List<ClipPlayer> running = [];
    private readonly HashSet<string> missed = [];

    public void Add(ClipPlayer player)
    {
        if (!player.IsListed)
            running.Add(player);
        player.IsListed = true;
    }

    /// <summary>Says once that there is no such clip.</summary>
    public void Miss(Component owner, string clip)
    {
        if (missed.Add($"{owner.Node.Name}/{clip}"))
            EngineLog.Warning($"{owner} has no clip '{clip}'.");
    }

    protected internal override void Join() => Scene.At(StepPhase.Animators, Run);

    private void Run()
    {
        for (int i = 0, present = running.Count; i < present; i++)
        {
            try
            {
                running[i].Step();
            }
            catch (Exception error)
            {
                EngineLog.Exception(error);
            }
        }
        running.RemoveAll(static player => !(player.IsListed = player.IsAwake));
    }
}
