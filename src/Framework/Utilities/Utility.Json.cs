using System.Collections;
using Newtonsoft.Json;
using Newtonsoft.Json.Serialization;

namespace Vexa.Framework;

public static partial class Utility
{
    /// <summary>
    /// The form in which records are saved and sent: compact, members under their declared names, nothing left out,
    /// enumerations as numbers, floats with a point in every culture.
    /// </summary>
    public static class Json
    {
        private static readonly JsonSerializerSettings Conventions = new() { ContractResolver = new RecordContracts() };

        public static string ToJson(object? obj)
        {
            try
            {
                return JsonConvert.SerializeObject(obj, Conventions);
            }
            catch (Exception error)
            {
                throw new FrameworkException($"Can not convert to JSON with exception '{error}'.", error);
            }
        }

        /// <summary>The record in a text; the type's default for an empty one.</summary>
        public static T? ToObject<T>(string? json)
        {
            if (string.IsNullOrEmpty(json))
                return default;
            try
            {
                return Read<T>(json);
            }
            catch (Exception error)
            {
                throw new FrameworkException($"Can not convert to object with exception '{error}'.", error);
            }
        }

        public static object? ToObject(Type objectType, string json)
        {
            if (objectType is null)
                throw new FrameworkException("Object type is invalid.");
            try
            {
                return JsonConvert.DeserializeObject(json, objectType, Conventions);
            }
            catch (Exception error)
            {
                throw new FrameworkException($"Can not convert to object with exception '{error}'.", error);
            }
        }

        public static string Serialize(object? obj) => ToJson(obj);

        public static T? DeSerialize<T>(string? json) => ToObject<T>(json);

        /// <summary>The same conventions, with the reader's own errors.</summary>
        internal static T? Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, Conventions);
    }

    /// <summary>A list that was saved replaces the one that a new record starts with, instead of being added to it.</summary>
    private sealed class RecordContracts : DefaultContractResolver
    {
        protected override JsonProperty CreateProperty(System.Reflection.MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            if (property is { Writable: true, PropertyType: { } type } && IsList(type))
                property.ObjectCreationHandling ??= ObjectCreationHandling.Replace;
            return property;
        }

        private static bool IsList(Type type) => type.IsAssignableTo(typeof(IEnumerable)) && !type.IsAssignableTo(typeof(IDictionary));
    }
}
