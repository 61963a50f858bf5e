namespace Vexa.Engine.Entities;

/// <summary>Work on one entity that touches no other one.</summary>
public interface IEntityJob
{
    void Execute(int entity);
}

/// <summary>Runs a job over all entities of a filter, spread over threads in chunks; all is done when the step ends.</summary>
public abstract class ParallelSystem<TJob> : IInitSystem, IRunSystem where TJob : struct, IEntityJob
{
    private readonly ChunkedRun<TJob> run = new();
    private TJob job;
    private Filter filter = null!;
    private int chunkSize;

    public virtual void Init(SystemGroup systems)
    {
        var world = GetWorld(systems);
        filter = GetFilter(world);
        chunkSize = GetChunkSize(systems);
        job = MakeJob(world);
    }

    public void Run()
    {
        SetData(ref job);
        run.Over(filter, job, chunkSize);
    }

    protected virtual World GetWorld(SystemGroup systems) => systems.World;

    protected virtual int GetChunkSize(SystemGroup systems) => 1024;

    /// <summary>Which entities the job is for, bound to the world.</summary>
    protected abstract Filter GetFilter(World world);

    /// <summary>The job with its pools.</summary>
    protected abstract TJob MakeJob(World world);

    /// <summary>Copies what changes from step to step into the job.</summary>
    protected virtual void SetData(ref TJob job) { }
}
