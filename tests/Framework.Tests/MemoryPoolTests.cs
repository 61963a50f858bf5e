/*
 * Tests pooling of IMemory objects and the factory that draws its products from the same pools. An
 * object passes from Acquire to Release and back, and the counters in MemoryPoolInfo record the
 * way. The pools and the strict switch are static, so they are reset before and after each test to
 * keep one from changing the counts of another.
 */
namespace Vexa.Framework.Tests;

public sealed class MemoryPoolTests : GameFixture
{
    public MemoryPoolTests()
    {
        MemoryPool.ClearAll();
        MemoryPool.EnableStrictCheck = true;
    }

    public override void Dispose()
    {
        base.Dispose();
        // Clearing after the base class has finished also drops whatever its teardown put into the
        // pools.
        MemoryPool.ClearAll();
        MemoryPool.EnableStrictCheck = false;
    }

    private class Shot : IMemory
    {
        public int Damage;
        /// <summary>
        /// Resets the value on release, so that the next user does not find the old damage.
        /// </summary>
        public void Clear() => Damage = 0;
    }

    /// <summary>
    /// Implements IMemory but cannot be instantiated, which lets the strict check refuse it for
    /// that reason alone.
    /// </summary>
    private abstract class Abstract : IMemory
    {
        public abstract void Clear();
    }

    private enum Weapon { Bow, Staff }

    private sealed class Arrow : Shot;

    private sealed class Spell : Shot;

    [Fact]
    public void A_released_object_comes_back_cleared()
    {
        var shot = MemoryPool.Acquire<Shot>();
        var other = MemoryPool.Acquire<Shot>();
        shot.Damage = 5;
        MemoryPool.Release(shot);
        // Two were acquired and one came back: one free, one in use, two acquired, one released,
        // two created, none removed.
        Assert.Equal(new MemoryPoolInfo(typeof(Shot), 1, 1, 2, 1, 2, 0), Assert.Single(MemoryPool.GetAllMemoryPoolInfos()));
        Assert.Same(shot, MemoryPool.Acquire(typeof(Shot)));
        Assert.Equal(0, shot.Damage);
        Assert.NotSame(shot, other);
    }

    [Fact]
    public void Strict_checks_refuse_a_second_release_and_foreign_types()
    {
        var shot = MemoryPool.Acquire<Shot>();
        MemoryPool.Release(shot);
        Assert.Equal("The memory has been released.", Assert.Throws<FrameworkException>(() => MemoryPool.Release(shot)).Message);
        Assert.Throws<FrameworkException>(() => MemoryPool.Acquire(typeof(Abstract)));
        Assert.Throws<FrameworkException>(() => MemoryPool.Acquire(typeof(string)));
        // The failed calls leave no pool behind for the foreign types; Shot's stays the only one.
        Assert.Equal(1, MemoryPool.Count);
    }

    [Fact]
    public void Free_objects_can_be_made_ahead_and_dropped()
    {
        MemoryPool.Add<Shot>(3);
        // Asking for five when three are free removes just those three and does not throw, so
        // added and removed both read 3.
        MemoryPool.Remove<Shot>(5);
        Assert.Equal(new MemoryPoolInfo(typeof(Shot), 0, 0, 0, 0, 3, 3), Assert.Single(MemoryPool.GetAllMemoryPoolInfos()));
    }

    [Fact]
    public void Factories_make_what_was_registered_first()
    {
        var factory = new MemoryClassFactory<Weapon, Shot>();
        // The second registration of Bow is reported and ignored. Register returns the factory
        // even then, so chained calls go on.
        factory.Register<Arrow>(Weapon.Bow).Register<Spell>(Weapon.Bow);
        var shot = factory.Create(Weapon.Bow);
        Assert.IsType<Arrow>(shot);
        Assert.Null(factory.Create(Weapon.Staff));
        Assert.Equal([$"重复注册类型ID:BowType:{typeof(Spell).FullName}", $"未找到类型ID:StaffType:{typeof(Shot).FullName}"], Complaints);
        // Remove gives the object back to the pool, from where the next Create fetches it again.
        factory.Remove(shot);
        Assert.Same(shot, factory.Create(Weapon.Bow));
        factory.Remove(shot);
        // Clear drops the registrations and the pooled objects: Create finds no type any more, and
        // Acquire has to make a new Arrow.
        factory.Clear();
        Assert.Null(factory.Create(Weapon.Bow));
        Assert.NotSame(shot, MemoryPool.Acquire<Arrow>());
    }
}
