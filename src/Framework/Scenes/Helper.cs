using Vexa.Engine;

namespace Vexa.Framework;

/// <summary>Makes the helper component that a part of the framework is set up with.</summary>
public static class Helper
{
    /// <summary>
    /// A new component of the named class on a node of its own, or the given one when no name is set; from the second one on, and
    /// for templates, a copy of it.
    /// </summary>
    public static T? CreateHelper<T>(string helperTypeName, T? customHelper, int index = 0) where T : Component
    {
        if (string.IsNullOrEmpty(helperTypeName))
            return Take(customHelper, index);
        var type = Utility.Assembly.GetType(helperTypeName);
        if (type is null)
        {
            Log.Warning("Can not find helper type '{0}'.", helperTypeName);
            return default;
        }
        if (!typeof(T).IsAssignableFrom(type))
        {
            Log.Warning("Type '{0}' is not assignable from '{1}'.", typeof(T).FullName, type.FullName);
            return default;
        }
        return (T)GameRun.Scene.Add(helperTypeName).Add(type);
    }

    private static T? Take<T>(T? customHelper, int index) where T : Component
    {
        if (!customHelper.Exists())
        {
            Log.Warning("You must set custom helper with '{0}' type first.", typeof(T).FullName);
            return default;
        }
        if (customHelper.Node.IsInScene && index < 1)
            return customHelper;
        var copy = customHelper.Node.CopyInto(GameRun.Scene);
        copy.Name = customHelper.Node.Name;
        return copy.Get<T>();
    }
}
