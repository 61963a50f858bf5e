using System.Collections;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Runtime.Serialization;
using Newtonsoft.Json;
using Newtonsoft.Json.Linq;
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
        private static readonly JsonSerializerSettings Conventions = new() { ContractResolver = new RecordContracts(), DateParseHandling = DateParseHandling.None };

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

        /// <summary>A free tree, in which texts that look like dates stay texts.</summary>
        public static JObject ToTree(string json)
        {
            using var reader = new JsonTextReader(new StringReader(json)) { DateParseHandling = DateParseHandling.None };
            return JObject.Load(reader);
        }

        public static string Serialize(object? obj) => ToJson(obj);

        public static T? DeSerialize<T>(string? json) => ToObject<T>(json);

        /// <summary>Gets ready to write records of these types: whoever is the first to do so waits for it.</summary>
        internal static void Prepare(IEnumerable<Type> types)
        {
            var known = new HashSet<Type>();
            foreach (var type in types)
                Prepare(type, known);
        }

        private static void Prepare(Type? type, HashSet<Type> known)
        {
            if (type is null || !known.Add(type))
                return;
            var contract = Conventions.ContractResolver!.ResolveContract(type);
            Prepare((contract as JsonArrayContract)?.CollectionItemType ?? (contract as JsonDictionaryContract)?.DictionaryValueType, known);
            if (contract is not JsonObjectContract record || type.IsAbstract)
                return;
            var sample = RuntimeHelpers.GetUninitializedObject(type);
            foreach (var property in record.Properties)
            {
                property.ValueProvider!.GetValue(sample);
                Prepare(property.PropertyType, known);
            }
        }

        /// <summary>The same conventions, with the reader's own errors.</summary>
        internal static T? Read<T>(string json) => JsonConvert.DeserializeObject<T>(json, Conventions);
    }

    /// <summary>What was saved replaces what a new record starts with, whether a list, a map or a value that only the record itself sets.</summary>
    private sealed class RecordContracts : DefaultContractResolver
    {
        protected override JsonProperty CreateProperty(MemberInfo member, MemberSerialization memberSerialization)
        {
            var property = base.CreateProperty(member, memberSerialization);
            property.Writable |= member is PropertyInfo { SetMethod: not null };
            if (property is { Writable: true, PropertyType: { } type } && IsList(type))
                property.ObjectCreationHandling ??= ObjectCreationHandling.Replace;
            return property;
        }

        protected override JsonArrayContract CreateArrayContract(Type objectType)
        {
            var contract = base.CreateArrayContract(objectType);
            contract.OnDeserializingCallbacks.Add(Empty);
            return contract;
        }

        protected override JsonDictionaryContract CreateDictionaryContract(Type objectType)
        {
            var contract = base.CreateDictionaryContract(objectType);
            contract.OnDeserializingCallbacks.Add(Empty);
            return contract;
        }

        /// <summary>A list without a setter, and every map with its way to compare keys, is filled in its place.</summary>
        private static void Empty(object collection, StreamingContext context) =>
            collection.GetType().GetMethod(nameof(IList.Clear), Type.EmptyTypes)?.Invoke(collection, null);

        private static bool IsList(Type type) => type.IsAssignableTo(typeof(IEnumerable)) && !type.IsAssignableTo(typeof(IDictionary));
    }
}
