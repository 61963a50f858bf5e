/*
 * Breaks a field's value into plain numbers and returns the subclass's Demand as the fault once
 * one of them fails Allows.
 */
using System.Collections;

namespace GameConfig.Declaring;

/// <summary>Sets limits for a number, for each number of a list, or for each axis.</summary>
public abstract class NumberRuleAttribute : RuleAttribute
{
    protected abstract string Demand { get; }

    protected abstract bool Allows(double number);

    protected sealed override string? Find(object value, BeanBase record) => Numbers(value).All(Allows) ? null : Demand;

    /// <summary>
    /// Lists are flattened by recursion, so [[1, 2], [3]] yields 1, 2, 3; an empty list yields
    /// nothing and therefore passes.
    /// </summary>
    private static IEnumerable<double> Numbers(object value) => value switch
    {
        int number => [number],
        float number => [number],
        double number => [number],
        Vector2 at => [at.X, at.Y],
        Vector3 at => [at.X, at.Y, at.Z],
        Vector4 at => [at.X, at.Y, at.Z, at.W],
        IEnumerable list => list.Cast<object>().SelectMany(Numbers),
        _ => throw new NotSupportedException($"{value.GetType()} is no number."),
    };
}
