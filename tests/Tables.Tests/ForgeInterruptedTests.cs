/*
 * Imitates builds that stop halfway, through an undisposed Stamps, an exception or a file cut
 * short, and checks that the following run repairs the damage without deleting good output. Stamps
 * keeps its records in the shared temporary folder, so a new instance with the same name picks up
 * what an earlier one left.
 */
using Vexa.Forge;

namespace Vexa.Tables.Tests;

/// <summary>A build may be stopped at any moment; the next one makes good what it left.</summary>
public sealed class ForgeInterruptedTests : IDisposable
{
    private readonly string folder = Directory.CreateTempSubdirectory("vexa-forge").FullName;

    public void Dispose() => Directory.Delete(folder, recursive: true);

    [Fact]
    public void A_file_left_half_written_is_baked_again_although_its_source_is_the_old_one()
    {
        var source = Path.Combine(folder, "source");
        var target = Path.Combine(folder, "target");
        File.WriteAllText(source, "old");
        using (var first = new Stamps(folder, "things", version: 1))
            Bake(first, "old");
        File.WriteAllText(source, "new");
        // Left undisposed on purpose, as if the process had died, with 'ne' as a half-written
        // 'new'. The source then returns to 'old', which matches the first record, so the last
        // Refresh bakes again only if this one had already made that record invalid before it
        // began.
        Bake(new Stamps(folder, "things", version: 1), "ne");
        File.WriteAllText(source, "old");
        using (var next = new Stamps(folder, "things", version: 1))
            Bake(next, "old");
        Assert.Equal("old", File.ReadAllText(target));

        void Bake(Stamps stamps, string text) => stamps.Refresh("thing", [source], () =>
        {
            File.WriteAllText(target, text);
            return [target];
        });
    }

    [Fact]
    public void A_mistake_leaves_alone_what_comes_after_it()
    {
        var target = Path.Combine(folder, "second");
        using (var stamps = new Stamps(folder, "things", version: 1))
        {
            stamps.Refresh("first", [], static () => []);
            stamps.Refresh("second", [], () =>
            {
                File.WriteAllText(target, "made");
                return [target];
            });
            stamps.Finish();
        }
        Assert.Throws<ContentException>(() =>
        {
            // The new version makes both entries outdated, but the exception comes before 'second'
            // is asked for and before Finish. Disposing must not take its absence as a sign that
            // its output is unwanted.
            using var stamps = new Stamps(folder, "things", version: 2);
            stamps.Refresh("first", [], static () => throw new ContentException("first:1: broken"));
        });
        Assert.True(File.Exists(target));
    }

    [Fact]
    public void A_list_of_packs_that_was_cut_off_is_written_anew()
    {
        var packed = Path.Combine(folder, "packed");
        Directory.CreateDirectory(Path.Combine(folder, "baked", "Loading"));
        File.WriteAllText(Path.Combine(folder, "baked", "Loading", "hint.txt"), "hello");
        BundleForge.Write(Path.Combine(folder, "baked"), packed);
        var list = Directory.GetFiles(packed, "Md5List.json", SearchOption.AllDirectories).Single();
        var whole = File.ReadAllText(list);
        // Keeps the first 20 characters, so the list exists but is incomplete; the packs beside it
        // are unchanged and must not lead Write to skip it.
        File.WriteAllText(list, whole[..20]);
        BundleForge.Write(Path.Combine(folder, "baked"), packed);
        Assert.Equal(whole, File.ReadAllText(list));
    }

    [Fact]
    public void Clearing_up_keeps_what_was_just_baked_however_its_path_is_spelled()
    {
        File.WriteAllText(Path.Combine(folder, "made"), "");
        File.WriteAllText(Path.Combine(folder, "stranger"), "");
        var separator = Path.DirectorySeparatorChar;
        // The folder ends in '/.' and the kept path has a doubled separator, so comparing them as
        // plain strings would delete 'made'. Only comparison of normalised paths keeps it.
        BakedFile.Sweep($"{folder}{separator}.", "*", new HashSet<string> { $"{folder}{separator}{separator}made" });
        Assert.Equal(["made"], Directory.GetFiles(folder).Select(Path.GetFileName));
    }
}
