/*
 * Sets up the battle's layer table and passes each contact on to the handlers of the entities in
 * it. PreInit builds the table, whose constructor puts it in GameCollision.Instance, and hangs the
 * static listeners on its layers. HandleEvent offers a contact to both layers, and HearOnly keeps
 * one side quiet: a hero touching a monster comes through HeroEnter, not MonsterEnter. Pairs have
 * to be set here, before the first CheckTrigger or CheckCollision fixes its answer.
 */
using Vexa.Engine.Entities;

namespace Vexa.Game.Battle;

/// <summary>Says who touches whom in a battle, and tells monsters and bullets of it; the hero learns it through them.</summary>
public sealed class CollisionEventSystem : IPreInitSystem
{
    public void PreInit(SystemGroup systems)
    {
        // The order gives each layer its index and bit, and the count sizes the stored answers. A
        // name first used later would get index 7, and its answer with layer 0 would share slot 7
        // with that of layers 1 and 0.
        var table = new GameCollision("None", "Hero", "Monster", "HeroBullet", "MonsterBullet", "Neutral", "Bounds");
        table.GetCollisionLayerByName("Hero")
            .SetTrigger("MonsterBullet").SetTrigger("Monster")
            .AddEventLayer("Monster").AddEventLayer("MonsterBullet")
            .AddEnterEventListener(HeroEnter).AddStayEventListener(HeroStay);
        var monsters = table.GetCollisionLayerByName("Monster")
            .SetTrigger("HeroBullet").AddEventLayer("HeroBullet")
            .HearOnly("HeroBullet").AddEnterEventListener(MonsterEnter).AddStayEventListener(MonsterStay);
        // One side's word is enough for a pair, as Ask joins both masks. In defence mode monsters
        // do not push one another.
        if (!GameBattleSetting.Instance.IsDefenceMode)
            monsters.SetCollision("Monster");
        table.GetCollisionLayerByName("HeroBullet").SetTrigger("MonsterBullet").AddEventLayer("MonsterBullet")
            .HearOnly("MonsterBullet").AddEnterEventListener(BulletEnter);
        table.GetCollisionLayerByName("Neutral")
            .SetCollision("Hero").SetCollision("Monster").SetTrigger("HeroBullet")
            .AddEventLayer("HeroBullet").AddEventLayer("Hero").AddEventLayer("MonsterBullet").AddEventLayer("Monster")
            .AddEnterEventListener(NeutralEnter).AddStayEventListener(NeutralStay);
        table.GetCollisionLayerByName("Bounds")
            .SetCollision("Hero").SetCollision("Monster").SetCollision("HeroBullet").SetCollision("MonsterBullet");
    }

    private static CollisionInterface? HandlerOf(int entity) => GameBattleManager.Instance.GetCollision(entity);

    private static void HeroEnter(int hero, int other, string layer, in ContactInfo contact) =>
        HandlerOf(other)?.OnEnterCollision(hero, "Hero", contact);

    private static void HeroStay(int hero, int other, string layer, in ContactInfo contact) =>
        HandlerOf(other)?.OnStatyCollision(hero, "Hero", contact);

    /// <summary>
    /// The bullet hears first, then the monster, both with the same unturned normal. If the first
    /// handler throws, the second hears nothing and InvokeEvent logs the error.
    /// </summary>
    private static void MonsterEnter(int monster, int other, string layer, in ContactInfo contact)
    {
        HandlerOf(other)?.OnEnterCollision(monster, "Monster", contact);
        HandlerOf(monster)?.OnEnterCollision(other, layer, contact);
    }

    private static void MonsterStay(int monster, int other, string layer, in ContactInfo contact)
    {
        HandlerOf(other)?.OnStatyCollision(monster, "Monster", contact);
        HandlerOf(monster)?.OnStatyCollision(other, layer, contact);
    }

    /// <summary>
    /// Told in the first frame alone, since this layer has no stay listener.
    /// </summary>
    private static void BulletEnter(int bullet, int other, string layer, in ContactInfo contact) =>
        HandlerOf(bullet)?.OnEnterCollision(other, layer, contact);

    private static void NeutralEnter(int neutral, int other, string layer, in ContactInfo contact)
    {
        // A bullet learns what it struck; a hero or monster is reported to the neutral body
        // instead.
        if (layer is "HeroBullet" or "MonsterBullet")
            HandlerOf(other)?.OnEnterCollision(neutral, "Neutral", contact);
        else if (layer is "Hero" or "Monster")
            HandlerOf(neutral)?.OnEnterCollision(other, layer, contact);
    }

    private static void NeutralStay(int neutral, int other, string layer, in ContactInfo contact)
    {
        if (layer is "HeroBullet" or "MonsterBullet")
            HandlerOf(other)?.OnStatyCollision(neutral, "Neutral", contact);
        else if (layer is "Hero" or "Monster")
            HandlerOf(neutral)?.OnStatyCollision(other, layer, contact);
    }
}
