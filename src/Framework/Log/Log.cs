/*
 * Passes warnings, errors and fatal reports to TLogger, while Debug, Info and Assert have empty
 * bodies. Those calls still compile and their arguments are still evaluated, so a costly argument
 * costs the same although nothing is written.
 */
using System.Diagnostics.CodeAnalysis;
using Vexa.Engine.Drawing;

namespace Vexa.Framework;

/// <summary>Where all code reports problems; what is only of interest to developers is dropped.</summary>
public static class Log
{
    public static void Debug(string logStr) { }

    public static void Debug([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) { }

    public static void Debug(string msg, Colour color) { }

    public static void Info(string logStr) { }

    public static void Info([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) { }

    /// <summary>
    /// A false condition has no effect here: nothing is logged or thrown, and the caller simply
    /// goes on.
    /// </summary>
    public static void Assert(bool condition, string logStr) { }

    public static void Assert(bool condition, [StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) { }

    public static void Warning(string logStr) => TLogger.LogWarning(logStr);

    public static void Warning([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        TLogger.LogWarning(format, args);

    public static void Error(string logStr) => TLogger.LogError(logStr);

    public static void Error([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        TLogger.LogError(format, args);

    /// <summary>
    /// Fatal only logs, at the EXCEPTION level. It neither throws nor ends the game, so the caller
    /// must still deal with the failure.
    /// </summary>
    public static void Fatal(string logStr) => TLogger.LogException(logStr);

    public static void Fatal([StringSyntax(StringSyntaxAttribute.CompositeFormat)] string format, params object?[] args) =>
        TLogger.LogException(format, args);
}
