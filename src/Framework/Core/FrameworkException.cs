namespace Vexa.Framework;

/// <summary>The framework was used in a way that it does not allow.</summary>
public sealed class FrameworkException(string message, Exception? inner = null) : Exception(message, inner);
