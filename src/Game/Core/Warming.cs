/*
 * Runs effects and sounds through the same managers that serve them in play, ResourceMgr and
 * AudioMgr. An FXStuff is split into its effects and its sounds, the array methods go through
 * their entries, and the two single methods do the work. Null is passed over at each level, so
 * callers can hand in incomplete data.
 */
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>Plays effects and sounds once, unseen and unheard, so that their first real use doesn't
/// hold up a frame.</summary>
public static class Warming
{
    extension(GlobalFunction)
    {
        public static void AwakeParticleStuff(ParticleStuff? particleStuff)
        {
            // The effect is given back as soon as it is loaded. Recycle puts it into its
            // template's pool, or destroys it if no pool gave it out.
            if (particleStuff is { ParticleObj: { } template }
                && ResourceMgr.Inst.LoadParticle(template, null, null, false) is { } effect)
                effect.Node.Recycle();
        }

        public static void AwakeSoundStuff(SoundStuff? soundStuff)
        {
            if (soundStuff is { SoundName: { } clip }) AudioMgr.Inst.AwakeEFMPlay(clip, 0);
        }
        public static void AwakeParticleStuffs(ParticleStuff?[]? particleStuffs)
        {
            foreach (var stuff in particleStuffs ?? []) GlobalFunction.AwakeParticleStuff(stuff);
        }
        public static void AwakeSoundStuffs(SoundStuff?[]? soundStuffs)
        {
            foreach (var stuff in soundStuffs ?? []) GlobalFunction.AwakeSoundStuff(stuff);
        }

        public static void AwakeFXStuff(FXStuff? fxStuff)
        {
            GlobalFunction.AwakeParticleStuffs(fxStuff?.Fx);
            GlobalFunction.AwakeSoundStuffs(fxStuff?.Snd);
        }

        public static void AwakeFXStuffs(FXStuff?[]? fxStuffs)
        {
            foreach (var stuff in fxStuffs ?? []) GlobalFunction.AwakeFXStuff(stuff);
        }
    }
}
