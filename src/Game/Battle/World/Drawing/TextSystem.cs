/*
 * Adds the frame's time to each text's life, scales the text by a curve until SHOW_TIME is over,
 * and then deletes its glyph entities and the text itself.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Lets numbers that fly up grow, and takes them off with their glyphs.</summary>
public sealed class TextSystem : IRunSystem
{
    private const float SHOW_TIME = 0.5f;

    private readonly Filter<FlyTextComponent, TransformComponent> texts = new();

    public void Run()
    {
        foreach (var entity in texts)
        {
            ref var text = ref texts.First(entity);
            text.life += GameState.DeltaTime;
            if (text.life <= SHOW_TIME)
            {
                // The curve is read by the share of time gone: a life of 0.25 asks for it at 0.5.
                texts.Second(entity).scale = new(CurveMgr.Instance.Evaluate((int)BattleDefine.Curve.TEXT_SCALE, text.life / SHOW_TIME));
                continue;
            }
            // The glyphs go first, since their list lies in the component of the text entity.
            for (var i = 0; i < text.count; i++)
                GameBattleManager.Instance.Delete(text.children![i]);
            GameBattleManager.Instance.Delete(entity);
        }
    }
}
