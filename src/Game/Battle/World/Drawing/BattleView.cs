using Vexa.Engine.Drawing;

namespace Vexa.Game.Battle;

/// <summary>Gives a system of the battle its turn when the picture is made.</summary>
internal sealed class BattleView : Component, IDrawable
{
    public IDrawable? Source { get; set; }

    public void Draw(in DrawContext context) => Source?.Draw(context);
}
