/*
 * Checks that a method prepared by EarlyCompiler needs no just-in-time compilation when it is
 * first called.
 */
using System.Runtime;

namespace Vexa.Framework.Tests;

public sealed class EarlyCompilerTests
{
    private abstract class Weapon
    {
        public abstract Hit Strike(int times);
    }

    private sealed class Bow : Weapon
    {
        /// <summary>
        /// This mixes cases that are easy to miss: an override, a lambda and generic methods over a
        /// struct, which need native code of their own for Hit.
        /// </summary>
        public override Hit Strike(int times) => Enumerable.Repeat(new Hit(2), times).Aggregate(static (sum, hit) => new Hit(sum.Damage + hit.Damage));
    }

    private readonly record struct Hit(int Damage);

    [Fact]
    public void Nothing_is_compiled_at_the_first_call_any_more()
    {
        EarlyCompiler.Start([], typeof(EarlyCompilerTests).Assembly).Join();
        Weapon bow = new Bow();

        // The count covers this thread alone, so compilation elsewhere does not disturb it. Join
        // has already waited for the early work to end.
        var before = JitInfo.GetCompiledMethodCount(currentThread: true);
        var hit = bow.Strike(3);
        var compiled = JitInfo.GetCompiledMethodCount(currentThread: true) - before;

        Assert.Equal((6, 0L), (hit.Damage, compiled));
    }
}
