namespace Vexa.Forge;

/// <summary>Tells an author what is wrong in the content: one line a mistake, with file, line and what to do.</summary>
public sealed class ContentException(string message) : Exception(message);
