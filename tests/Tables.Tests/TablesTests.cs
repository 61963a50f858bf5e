/*
 * Tests that the set of tables asks its loader for one file per table, in order of the properties,
 * and gives up at the first failure.
 */
namespace GameConfig.Tests;

public class TablesTests
{
    [Fact]
    public void Loads_all_tables_in_their_order_by_lower_case_names()
    {
        var asked = new List<string>();
        var tables = new Tables(name =>
        {
            asked.Add(name);
            return "[]";
        });

        Assert.Equal(typeof(Tables).GetProperties().Select(table => table.Name.ToLowerInvariant()), asked);
        Assert.Equal(["inskill", "inskillext"], asked.Take(2));
        Assert.Empty(tables.TbTitleCfg.DataList);
    }

    [Fact]
    public void Stops_at_the_first_file_that_fails()
    {
        var asked = 0;
        // Calls one to four return an empty list and the fifth throws; a count still at 5 proves
        // that no further file was asked for.
        Assert.Throws<FileNotFoundException>(() => new Tables(_ => ++asked < 5 ? "[]" : throw new FileNotFoundException()));
        Assert.Equal(5, asked);
    }
}
