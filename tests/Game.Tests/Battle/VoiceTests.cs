using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game.Tests;

/// <summary>Who fights is heard, and known by it.</summary>
public sealed class VoiceTests : FightTest
{
    readonly List<string> heard = [];

    public VoiceTests() { AudioMgr.Inst.EFMVolume = 1; AudioSource.Began += Note; }

    public override void Dispose() { AudioSource.Began -= Note; base.Dispose(); }

    void Note(AudioClip clip) => heard.Add(clip.Name);

    [Theory]
    [InlineData(CHARACTERCLASS.LAMBAST)]
    [InlineData(CHARACTERCLASS.PHAEDRA)]
    [InlineData(CHARACTERCLASS.REAPER)]
    public void A_hero_calls_at_each_special_skill_at_his_end_and_after_a_victory(CHARACTERCLASS who)
    {
        string name = who.ToString().ToLowerInvariant();
        var hero = Hero(who);
        int special = DataMgr.Inst._activeSkillDataTable
            .First(row => row.CharacterClass == who && row.SkillType == SKILLTYPE.SPECIAL).Index;
        hero.GetSkillMgr().AddSpecialSkill(special, 0, false);
        for (int i = 0; i < 5; i++)
        {
            heard.Clear();
            hero.UseActiveSkill(special);
            Assert.Contains(name + "-attack", heard);
            Run(12);
        }
        hero.GetActionMgr().PlayWin();
        hero.GetActionMgr().PlayDeath(null);
        Assert.Contains(name + "-win", heard);
        Assert.Contains(name + "-death", heard);
    }

    [Fact]
    public void Each_boss_arrives_with_drums_and_has_a_voice_of_his_own()
    {
        var deaths = new HashSet<string>();
        var bosses = DataMgr.Inst._npcDataTable.Where(row => row.CharacterGrade == CHARACTERGRADE.BOSS)
            .DistinctBy(row => row.CodeName).ToList();
        foreach (var row in bosses)
        {
            heard.Clear();
            var boss = Foe(1, id: row.Index);
            boss.GetActionMgr().PlaySpawnStuff(boss.SpawnFXStuff, false);
            Run(1);
            Assert.Single(heard, sound => sound.StartsWith("boss-"));
            boss.GetActionMgr().PlayDeath(null);
            deaths.Add(heard.Single(sound => sound.EndsWith("-death")));
            Clear();
        }
        Assert.Equal((10, 10), (bosses.Count, deaths.Count));
    }
}
