/*
 * Helpers for path text, and a removal of empty folders that works from the deepest level upwards.
 */
namespace Vexa.Framework;

public static partial class Utility
{
    /// <summary>Paths with forward slashes.</summary>
    public static class Path
    {
        public static string? GetRegularPath(string? path) => path?.Replace('\\', '/');

        /// <summary>The path as an address.</summary>
        public static string? GetRemotePath(string? path)
        {
            var regular = GetRegularPath(path);
            return regular is null || regular.Contains("://", StringComparison.Ordinal)
                ? regular
                : ("file:///" + regular).Replace("file:////", "file:///");
        }

        /// <summary>Removes a folder that holds no file at any depth; false when it stays.</summary>
        public static bool RemoveEmptyDirectory(string directoryName)
        {
            if (string.IsNullOrEmpty(directoryName))
                throw new FrameworkException("Directory name is invalid.");
            try
            {
                if (!Directory.Exists(directoryName))
                    return false;
                // Counts instead of stopping at the first that stays, so every subfolder is tried
                // and empty ones go even when this folder remains.
                var left = Directory.GetDirectories(directoryName).Count(static folder => !RemoveEmptyDirectory(folder));
                if (left > 0 || Directory.GetFiles(directoryName).Length > 0)
                    return false;
                Directory.Delete(directoryName);
                return true;
            }
            catch (Exception error) when (error is IOException or UnauthorizedAccessException)
            {
                // Subfolders removed before the failure stay removed.
                return false;
            }
        }
    }
}
