/*
 * Compares the animation clips of figures with what battles ask of them. For monsters, followers,
 * hero skins and weapons, Run finds the figure and the skills it casts, then hands them to the
 * helpers: Stands looks for components, Plays for clips by name, Casts for the clips and events of
 * skills, and Fires for the moments at which a cast does its effects. Plays and Casts stay silent
 * if the clips of a figure cannot be found.
 */
using GameConfig.Enum;
using GameConfig.External;
using GameConfig.Internal;
using Vexa.Engine;

namespace Vexa.Forge;

/// <summary>Finds figures that cannot play what battles ask of them, and casts that would do nothing.</summary>
internal static class FigureCheck
{
    private static readonly string[] OfHeroes = ["idle", "move", "back", "hit", "Null", "die", "show"];
    private static readonly string[] OfMonsters = ["idle", "move", "hit", "Null", "die"];
    /// <summary>
    /// Names are compared with regard to case, so "idle" and "Idle" are two clips and a smart
    /// monster needs both.
    /// </summary>
    private static readonly string[] OfSmartMonsters = [.. OfMonsters, "Idle", "Stop"];

    public static void Run(Inspection on)
    {
        on.Each<MonsterCfg>((monster, must) =>
        {
            // OfType drops the ids that have no row, so the rules below see existing skills only.
            var casts = monster.Skills.Select(id => on.Find<SkillCfg>(id)).OfType<SkillCfg>().Where(static skill => skill.Type == SkillType.ANIMATION).ToArray();
            if (monster.Res.Type == ResourceType.FRAME)
            {
                // Frames that cannot be found give null, which passes; only frames that are there
                // and lack the clip are reported.
                must(on.Assets.ClipsInFrames($"Frame/Monster/{monster.Res.ID}")?.Contains("die") != false, "its frames need the clip \"die\"");
                must(casts.Length == 0, "frames cannot cast skills of kind ANIMATION; take its template");
                // Frames have no template, so the rules for components and clips below do not
                // apply.
                return;
            }

            Stands(on, $"Prefab/Monster/{monster.Res.ID}", must);
            var figure = on.Assets.FigureIn($"Prefab/Monster/{monster.Res.ID}");
            Plays(on, figure, monster.AIType == MonsterAIType.SMART ? OfSmartMonsters : OfMonsters, must);
            Casts(on, figure, casts, must);
        });
        on.Each<FollowerCfg>((follower, must) =>
        {
            var casts = follower.Skills.Select(id => on.Find<SkillCfg>(id)).OfType<SkillCfg>().Where(static skill => skill.Type == SkillType.ANIMATION).ToArray();
            must(follower.Res.Type == ResourceType.TEMPLATE || casts.Length == 0, "frames cannot cast skills of kind ANIMATION; take a template");
            Casts(on, on.Assets.FigureIn($"Prefab/Follower/{follower.Res.ID}"), casts, must);
        });
        on.Each<HeroSkinCfg>((skin, must) =>
        {
            Stands(on, $"Prefab/Hero/{skin.ResourceID}", must);
            var figure = $"ArtRaw/Skeleton/Hero/{skin.SkeletonName}/{skin.SkeletonName}_SkeletonData";
            Plays(on, figure, OfHeroes, must);
            // Goes from each skill to its hero and keeps it if the hero's "SkinGroup" holds this
            // skin. Each skin must thus be able to play all skills of its hero, at all levels.
            Casts(on, figure, on.All<HeroActiveSkillCfg>().Where(skill => on.Find<HeroInfoCfg>(skill.HeroId)?.SkinGroup.Contains(skin.ID) == true)
                .SelectMany(static skill => skill.InSkills).Select(id => on.Find<SkillCfg>(id)).OfType<SkillCfg>(), must);
        });
        on.Each<GameConfig.Internal.WeaponCfg>((weapon, must) =>
        {
            // Without clips or without the skill there is nothing to compare, and the weapon is
            // passed over.
            if (on.Assets.ClipsOf(on.Assets.FigureIn($"Prefab/Weapon/{weapon.LeftResourceID}")) is not { } clips || on.Find<SkillCfg>(weapon.SkilGroup) is not { } skill)
                return;
            var attacks = clips.Where(static clip => clip.Name.Contains("attack", StringComparison.Ordinal)).ToArray();
            must(attacks.Length > 0, "its figure needs a clip \"attack\"");
            // Each clip with "attack" in its name must bring all moments of the skill by itself;
            // they are not added up over several clips.
            foreach (var clip in attacks)
                Fires(clip, skill, must);
        });
    }

    private static void Stands(Inspection on, string template, Must must)
    {
        foreach (var component in (string[])["TemplateContent", "Box", "Animator"])
            must(on.Assets.Carries(template, $"<_{component} "), $"{template} needs a {component}");
    }

    private static void Plays(Inspection on, string figure, string[] names, Must must)
    {
        if (on.Assets.ClipsOf(figure) is not { } clips)
            return;
        foreach (var name in names.Where(name => !clips.Any(clip => clip.Name == name)))
            must(false, $"its figure needs the clip \"{name}\"");
    }

    private static void Casts(Inspection on, string figure, IEnumerable<SkillCfg> skills, Must must)
    {
        if (on.Assets.ClipsOf(figure) is not { } clips)
            return;
        foreach (var skill in skills)
        {
            foreach (var name in skill.Anims)
            {
                var clip = clips.FirstOrDefault(clip => clip.Name == name);
                must(clip != null, $"its figure cannot play \"{name}\", which InSkill {skill.ID} asks for");
                if (clip == null)
                    continue;
                Fires(clip, skill, must);
                // A skill that ends with its animation needs the event CastOver, unless a time
                // limit ends it.
                must(!skill.UseAnimOver || skill.SkillLimitTime > 0 || clip.Events.Any(static call => call.Name == "CastOver"), $"InSkill {skill.ID} waits for the event CastOver of the clip \"{name}\"");
                // The moment in the clip is divided by the speed and moved by the delay: with
                // "AnimDelay" 0.2, an event at 0.9 and "AnimScale" 1.5 it comes at 0.2 + 0.6 =
                // 0.8, which a limit of 0.7 would cut off. A limit of 0 or less means none.
                must(skill.SkillLimitTime <= 0 || clip.Events.All(call => !IsCast(call) || skill.AnimDelay + call.Time / skill.AnimScale <= skill.SkillLimitTime),
                    $"InSkill {skill.ID} is over before the last DoCast of the clip \"{name}\": raise its \"SkillLimitTime\"");
            }
        }
    }

    // The first moment of a cast does its effects, each later one an extra effect.
    private static void Fires(Clip clip, SkillCfg skill, Must must)
    {
        // DoCastAll stands for all moments at once, so no numbered ones are needed.
        if (clip.Events.Any(static call => call.Name == "DoCastAll"))
            return;
        // Moment 0 belongs to "Effect", and the extra effects count from 1. A skill with both and
        // three extras needs 0 to 3, without "Effect" 1 to 3.
        var first = skill.Effect.Length > 0 ? 0 : 1;
        // With "ExtraEffectsToAllIndex", moment 1 is enough for all extra effects. If there are
        // neither effects nor extras, first is 1 and last is 0, which makes an empty range and
        // asks for nothing.
        var last = skill.ExtraEffectsToAllIndex ? Math.Min(1, skill.ExtraEffects.Length) : skill.ExtraEffects.Length;
        foreach (var moment in Enumerable.Range(first, last - first + 1).Where(moment => !clip.Events.Any(call => IsCast(call) && call.Number == moment)))
            must(false, $"InSkill {skill.ID} waits for the event DoCast {moment} of the clip \"{clip.Name}\"");
    }

    private static bool IsCast(ClipEvent call) => call.Name == "DoCast";
}
