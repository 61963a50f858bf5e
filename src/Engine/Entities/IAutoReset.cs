namespace Vexa.Engine.Entities;

/// <summary>
/// A record that has to clean up: called when its place is first used and whenever it is removed. One that only starts
/// with other values than zero gives them to its fields, so that they stand however it is made.
/// </summary>
public interface IAutoReset
{
    void AutoReset();
}
