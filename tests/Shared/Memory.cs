namespace Vexa.Tests;

/// <summary>Measures what code allocates once it is warm.</summary>
internal static class Memory
{
    private const int Rounds = 20;

    /// <summary>The least that one of several rounds allocates: in some, the runtime itself compiles the code anew and needs memory for it.</summary>
    public static long AllocatedBy(Action action)
    {
        var least = long.MaxValue;
        for (var round = 0; round < Rounds && least > 0; round++)
        {
            var before = GC.GetAllocatedBytesForCurrentThread();
            action();
            least = Math.Min(least, GC.GetAllocatedBytesForCurrentThread() - before);
        }
        return least;
    }
}
