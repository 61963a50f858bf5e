namespace Vexa.Framework;

public static partial class Utility
{
    /// <summary>Types by name, in all code that is loaded.</summary>
    public static class Assembly
    {
        private static readonly Dictionary<string, Type> CachedTypes = new(StringComparer.Ordinal);

        public static System.Reflection.Assembly[] GetAssemblies() => AppDomain.CurrentDomain.GetAssemblies();

        public static Type[] GetTypes() => [.. GetAssemblies().SelectMany(static assembly => assembly.GetTypes())];

        public static void GetTypes(List<Type> results)
        {
            if (results is null)
                throw new FrameworkException("Results is invalid.");
            results.Clear();
            results.AddRange(GetTypes());
        }

        /// <summary>The type of that full name; none when no loaded code has it.</summary>
        public static Type? GetType(string typeName)
        {
            if (string.IsNullOrEmpty(typeName))
                throw new FrameworkException("Type name is invalid.");
            if (CachedTypes.TryGetValue(typeName, out var known))
                return known;
            var type = Type.GetType(typeName) ?? GetAssemblies().Select(assembly => assembly.GetType(typeName)).FirstOrDefault(found => found is not null);
            if (type is not null)
                CachedTypes.Add(typeName, type);
            return type;
        }
    }
}
