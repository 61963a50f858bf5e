using System.Globalization;
using Vexa.Engine.Drawing;

namespace Vexa.Game.UI;

public sealed partial class IconMgr
{
    /// <summary>The icons of one kind. One that does not exist is none, and an image without a sprite shows nothing.</summary>
    public sealed class Atlas
    {
        internal static readonly Atlas Missing = new(null);

        private readonly Engine.Drawing.Atlas? sprites;

        private Atlas(Engine.Drawing.Atlas? sprites) => this.sprites = sprites;

        public Sprite? Get(string spriteName) => sprites?[spriteName];

        /// <summary>Icons of things in the tables bear their ids.</summary>
        public Sprite? Get(int id) => Get(id.ToString(CultureInfo.InvariantCulture));

        internal static Atlas Load(string path) =>
            new(VexaResourcesLoader.Load<Engine.Drawing.Atlas>($"SpriteAtlas/{path}{AssetEndings.Atlas}"));
    }
}
