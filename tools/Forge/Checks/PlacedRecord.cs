using GameConfig;

namespace Vexa.Forge;

/// <summary>A row, or a record inside one with the path of fields that leads there.</summary>
internal readonly record struct PlacedRecord(AuthoredRow Row, BeanBase Record, string Path)
{
    public string PathTo(RecordField field) => Path.Length == 0 ? field.Name : $"{Path}.{field.Name}";
}
