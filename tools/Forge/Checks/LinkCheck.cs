/*
 * Tests whether the things that records name exist. Follow takes its rules from the attributes of
 * a field, FollowKind from the attribute of the enum member that stands beside an id. Both end in
 * a method for rows, sprites or assets, which notes a finding at the row around the record. On the
 * way the pass fills Texts and Pictures of the Inspection, so whoever reads those sets must come
 * after it.
 */
using System.Globalization;
using System.Reflection;
using GameConfig;
using GameConfig.Declaring;
using GameConfig.Enum;
using GameConfig.Struct;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Follows everything that a row names: other rows, texts, templates, sounds and sprites.</summary>
internal static class LinkCheck
{
    public static void Run(Inspection on)
    {
        foreach (var at in on.Records)
        {
            foreach (var field in DeclaredField.Of(at.Record.GetType()).Where(static field => !field.IsUnused))
                Follow(on, at, field);
            FollowKind(on, at.Row, at.Record, at.Path);
        }
    }

    private static void Follow(Inspection on, PlacedRecord at, DeclaredField field)
    {
        // Most of the work is reading and flattening values, so a field without links leaves
        // before that.
        if (field is { Rows.Length: 0, Assets.Length: 0, Sprite: null })
            return;
        var place = at.PathTo(field.Field);
        foreach (var value in Inspection.Flatten(field.Field.Get(at.Record)))
        {
            foreach (var link in field.Rows)
                FollowRow(on, at.Row, link, value, place);
            foreach (var link in field.Assets)
                FollowAsset(on, at.Row, link, value, place);
            if (field.Sprite is { } sprite)
                FollowSprite(on, at.Row, sprite, value, place);
        }
    }

    // The kind beside an id says which table the id belongs to.
    private static void FollowKind(Inspection on, AuthoredRow row, BeanBase record, string path)
    {
        (System.Enum Kind, int Id)? named = record switch
        {
            EffetInfo effect => (effect.Type, effect.ID),
            EffectCondition condition => (condition.Type, condition.ID),
            SkillModify change => (change.Type, change.ID),
            _ => null,
        };
        // GetField gives null for a number without a member, and a member may have no
        // RowAttribute; in both cases the id is not followed.
        if (named is var (kind, id) && kind.GetType().GetField(kind.ToString())?.GetCustomAttribute<RowAttribute>() is { } link)
            FollowRow(on, row, link, id, $"{path} {kind}");
    }

    private static void FollowRow(Inspection on, AuthoredRow row, RowAttribute link, object value, string place)
    {
        // With OrNone, an empty text and any number up to 0 mean "nothing". Without it, 0 is
        // looked up like any other key.
        var isNone = link.OrNone && value is "" or <= 0;
        if (isNone || value is string words && words.Length > 0 && !words.Any(char.IsLetter)) // numbers read alike in every language
            return;
        if (value is string text)
        {
            // The key is collected before the lookup, so Texts also holds texts that nobody has
            // written yet.
            on.Texts.Add(on.Content.Numbered.KeyOf(text));
            on.Note(row, on.Content[link.Table].Has(value), $"\"{place}\": nobody has written the text \"{on.Content.Numbered.KeyOf(text)}\"; add it to Text/EN.json");
            return;
        }

        on.Note(row, on.Content[link.Table].Has(value), $"\"{place}\": {link.Table} has no row {value}; add it, or name another");
    }

    private static void FollowSprite(Inspection on, AuthoredRow row, SpriteAttribute link, object value, string place)
    {
        if (Name(value) is not { Length: > 0 } name)
        {
            on.Note(row, link.OrNone, $"\"{place}\" needs a sprite of the atlas {link.Atlas}");
            return;
        }

        // The attribute holds a pattern: "icon_{0}" and 12 give "icon_12". The picture is
        // remembered whether it is drawn or not.
        var sprite = string.Format(CultureInfo.InvariantCulture, link.Name, name);
        on.Pictures.Add(sprite);
        var drawn = on.Assets.SpritesOf($"SpriteAtlas/{link.Atlas}");
        if (!drawn.Contains(sprite))
            on.Note(row, false, $"\"{place}\": the atlas {link.Atlas} has no sprite \"{sprite}\".{SceneTypes.Alike(sprite, drawn)} Draw it, or name another");
    }

    private static void FollowAsset(Inspection on, AuthoredRow row, AssetAttribute link, object value, string place)
    {
        if (Name(value) is not { Length: > 0 } name)
        {
            // Sounds may stay without a name even where the attribute does not say OrNone.
            on.Note(row, link.OrNone || link.Path.StartsWith("Sound/", StringComparison.Ordinal), $"\"{place}\" needs a name: {link.Path}");
            return;
        }

        var path = string.Format(CultureInfo.InvariantCulture, link.Path, name);
        // Art made of frames lies in a parallel folder: "Prefab/Hero/x" becomes "Frame/Hero/x".
        if (value is Resource { Type: ResourceType.FRAME })
            path = path.Replace("Prefab/", "Frame/", StringComparison.Ordinal);
        if (!on.Assets.Has(path))
            on.Note(row, false, $"\"{place}\": there is no {path}.{SceneTypes.Alike(name, on.Assets.Beside(path))} Make it first, or name another");
    }

    /// <summary>
    /// Numbers up to 0 and values of other types give null, which callers treat like an empty name.
    /// </summary>
    private static string? Name(object value) => value switch
    {
        Resource art => art.ID,
        int number => number > 0 ? number.ToString(CultureInfo.InvariantCulture) : null,
        _ => value as string,
    };
}
