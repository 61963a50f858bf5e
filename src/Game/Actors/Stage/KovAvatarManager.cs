/*
 * Loads the models of a figure and joins them into one body node. LoadAvatar starts the loads and
 * counts the answers; the last one leads to LoadAvatarExpand, which lets Assemble check and join
 * the parts, destroys nodes that found no place, and calls the completion. Assemble dresses the
 * body through ApplySkeleton with the pieces that ReadPieces takes from the model row. Faults
 * found while assembling travel as FrameworkException, are logged, and reach the caller as a null
 * body.
 */
using CManager;
using Common;
using Vexa.Engine.Drawing;

namespace Vexa.Game.Actors;

/// <summary>Puts figures together from a body, things that hang on it, and pieces that it wears.</summary>
public sealed class KovAvatarManager : Singleton<KovAvatarManager>
{
    private const int Template = 1, Pieces = 2;
    private const int Body = 5, Part = 6;

    /// <summary>How slots for weapons end.</summary>
    private const string Weapon = "weapon";

    /// <summary>
    /// Loads all models of a figure and hands over the body, or nothing when one of them is missing. A caller who has gone by
    /// then is not called.
    /// </summary>
    public void LoadAvatar(Base caller, IReadOnlyList<int> models, Action<Node?> completion)
    {
        var parts = models.Select(static id => new LoadedPart(TableManager.Instance.Config.InModelCfg.GetOrDefault(id))).ToArray();
        // One more than there are, so that none is complete before all have been asked for.
        var awaited = parts.Length + 1;
        foreach (var part in parts)
        {
            switch (part.Model?.SourceType)
            {
                case Template:
                    VexaResourcesLoader.LoadAsync(part.Model.Path + AssetEndings.Template, node => Take(part, node));
                    break;
                case Pieces:
                    VexaResourcesLoader.LoadAsync<Atlas>(part.Model.Path + AssetEndings.Atlas, atlas => Take(part, atlas));
                    break;
                // An unknown model or source type still counts as an answer; otherwise the count
                // would never reach 0 and the caller would wait for good.
                default:
                    Take(part, null);
                    break;
            }
        }
        // Takes away the extra one. With two parts the count starts at 3; if both loads have
        // answered by now it stands at 1, and this call completes the figure.
        CountOne();

        void Take(LoadedPart part, object? asset)
        {
            part.Asset = asset;
            CountOne();
        }

        void CountOne()
        {
            if (--awaited == 0)
                LoadAvatarExpand(caller, parts, completion);
        }
    }

    /// <summary>Dresses a figure: each slot shows the piece of that name, or nothing when the atlas has none.</summary>
    public void ApplySkeleton(Figure skeleton, Atlas atlas, IReadOnlyDictionary<string, string> pieces)
    {
        foreach (var (slot, piece) in pieces)
        {
            if (!skeleton.HasSlot(slot))
                throw new FrameworkException($"{skeleton} has no slot \"{slot}\" for \"{piece}\".");
            var scale = slot.EndsWith(Weapon, StringComparison.Ordinal) ? FigurePart.WeaponScale : 1;
            skeleton.PutIn(slot, atlas[piece] is { } sprite ? new FigurePart(sprite, scale) : FigurePart.None);
        }
    }

    public void RemoveAvatar(ref Node? avatar)
    {
        // Clears the caller's own variable as well, so a second call finds nothing to destroy.
        avatar.OrNone()?.Destroy();
        avatar = default;
    }

    private void LoadAvatarExpand(Base caller, LoadedPart[] parts, Action<Node?> completion)
    {
        Node? body = default;
        try
        {
            body = Assemble(parts);
        }
        catch (FrameworkException error)
        {
            OutLogManager.Instance.LogError(error.Message);
        }
        foreach (var part in parts)
        {
            // Spares the body and what hangs directly on it. After a failed assembly body is null,
            // so each loaded node that still exists is destroyed.
            if (part.Asset is Node node && node.Exists() && !ReferenceEquals(node, body) && (!body.Exists() || !ReferenceEquals(node.Parent, body)))
                node.Destroy();
        }
        // With the caller gone nobody would take over the body, so it is destroyed here.
        if (!caller.IsActivity)
        {
            RemoveAvatar(ref body);
            return;
        }
        try
        {
            completion(body);
        }
        catch (Exception error)
        {
            OutLogManager.Instance.LogError("", error);
            // A completion that throws is treated as not having taken the body.
            RemoveAvatar(ref body);
        }
    }

    private Node Assemble(LoadedPart[] parts)
    {
        // Checked for all parts before any is joined. A part without a model never gets an asset,
        // so the code below can rely on Model.
        foreach (var part in parts)
        {
            if (part.Asset is null)
                throw new FrameworkException($"A figure cannot be put together: model {part.Model?.ID} with \"{part.Model?.Path}\" is missing.");
        }
        // The first part of type Body is taken; a second one is never attached, and
        // LoadAvatarExpand destroys it.
        if (Array.Find(parts, static part => part.Model!.Type == Body)?.Asset is not Node body)
            throw new FrameworkException("A figure cannot be put together without a body.");
        foreach (var part in parts)
        {
            if (part.Asset is Atlas atlas)
                ApplySkeleton(body.GetBelow<Figure>() ?? throw new FrameworkException($"{body} has no figure to dress."), atlas, ReadPieces(part.Model!));
            else if (part is { Model.Type: Part, Asset: Node node })
                CommonFun.SetSceneObjectParent(body, node, show: true);
        }
        return body;
    }

    private static Dictionary<string, string> ReadPieces(ModelCfg model)
    {
        var pieces = new Dictionary<string, string>();
        // "a,x;b,y" puts x in slot a and y in slot b. A slot named twice keeps its last piece, and
        // an empty entry, as after a closing semicolon, is an error.
        foreach (var pair in model.SkeletonAttachments.Split(';'))
        {
            if (pair.Split(',') is not [var slot, var piece])
                throw new FrameworkException($"Model {model.ID}: \"{pair}\" is no slot and piece.");
            pieces[slot] = piece;
        }
        return pieces;
    }

    /// <summary>
    /// One model with what its load brought: a Node, an Atlas, or null when there was nothing to
    /// load or nothing came.
    /// </summary>
    private sealed class LoadedPart(ModelCfg? model)
    {
        public ModelCfg? Model { get; } = model;

        public object? Asset { get; set; }
    }
}
