using Vexa.Engine.Text;
using Vexa.Game.Battle.Rules;

namespace Vexa.Game.Battle.Services;

public sealed partial class HeroService
{
    /// <summary>For developers: writes the hero's numbers onto the screen, from so many pixels on downwards.</summary>
    public void DrawGUIHandler(float y)
    {
        if (HeroAttributes is null || !HeroSceneObject.Exists())
            return;
        var screen = HeroSceneObject.GetOrAdd<OverlayText>();
        screen.Inset = new Vector2(0, y);
        screen.Text = string.Join('\n', Enum.GetValues<Attribute>().Select(type => $"{type}:{HeroAttributes.GetValue(type)}")
            .Prepend($"CUR HP:{HeroAttributes.GetValue(AttrType.HP)}").Prepend($"MAX HP:{HeroAttributes.GetValue(AttrType.MAX_HP)}"));
    }
}
