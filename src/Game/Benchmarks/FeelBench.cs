using System.Globalization;
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>
/// How a fight against each region's last boss feels, without a picture: once for a player who only hits the attack key, once for a hero who fights by
/// himself. "feel/lava" fights one of them.
/// </summary>
static class FeelBench
{
    const float Step = 1 / 60f, Longest = 400;
    /// <summary>Longer than this nobody should lie on the ground after one blow.</summary>
    const float LongFall = 1.5f;
    /// <summary>A weapon that is farther from its victim than this part of its length strikes nothing.</summary>
    const float Touching = .5f;

    /// <summary>What was seen: seconds of the fight and of the boss's time, and how often something happened.</summary>
    sealed class Tally
    {
        public int Fights, Won, Hits, Astray, Sounds, Doubled, Falls, LongFalls;
        public float Real, Frozen, Time, Flinching, Exhausted, Attacking, LifeLost;

        public void Add(Tally other)
        {
            (Fights, Won, Hits, Astray) = (Fights + other.Fights, Won + other.Won, Hits + other.Hits, Astray + other.Astray);
            (Sounds, Doubled, Falls, LongFalls) = (Sounds + other.Sounds, Doubled + other.Doubled, Falls + other.Falls, LongFalls + other.LongFalls);
            (Real, Frozen, Time, LifeLost) = (Real + other.Real, Frozen + other.Frozen, Time + other.Time, LifeLost + other.LifeLost);
            (Flinching, Exhausted, Attacking) = (Flinching + other.Flinching, Exhausted + other.Exhausted, Attacking + other.Attacking);
        }

        public string Line => string.Create(CultureInfo.InvariantCulture, $"{Won}/{Fights} won, {Real / Fights:0} s, boss attacks {Share(Attacking, Time)}, flinches {
            Share(Flinching, Time)}, exhausted {Share(Exhausted, Time)}; life lost {Share(LifeLost, Fights)}, frozen {Share(Frozen, Real)}, hits astray {
            Astray}/{Hits}, sounds doubled {Doubled}/{Sounds}, long falls {LongFalls}/{Falls}");

        static string Share(float part, float whole) => string.Create(CultureInfo.InvariantCulture, $"{100 * part / MathF.Max(whole, .001f):0}%");
    }

    public static int Run(string region, string content)
    {
        DataMgr.Inst.DataLoad();
        Log.Printed = LogLevel.Error + 1;
        var arrivals = AveragePlayer.Arrivals(DataMgr.Inst, content);
        var (all, least) = (new Tally(), 1f);
        foreach (var spot in DataMgr.Inst._spotDataTable.Where(spot => spot.SpotType == SPOTTYPE.BOSS))
        {
            string stage = DataMgr.Inst.GetStageData(spot.MainStageIndex)!.Template_Name;
            if (!stage.StartsWith(region) || !stage.EndsWith("-day")) continue;
            foreach (bool mashes in (bool[])[true, false])
            {
                var sum = new Tally();
                for (var who = CHARACTERCLASS.LAMBAST; who <= CHARACTERCLASS.REAPER; who++)
                {
                    (StageShow.Class, StageShow.Champion) = (who, arrivals.GetValueOrDefault((who, stage)));
                    sum.Add(Fight(stage + "-lair", mashes, (int)who));
                }
                Console.WriteLine($"{stage,-14} {(mashes ? "masher" : "auto"),-6} {sum.Line}");
                all.Add(sum);
                least = MathF.Min(least, sum.Attacking / sum.Time);
            }
        }
        if (all.Fights == 0) return 1;
        Console.WriteLine($"{"all",-21} {all.Line}");
        return all is { Astray: 0, Doubled: 0 } && least >= .35f ? 0 : 1;
    }

    static Tally Fight(string lair, bool mashes, int seed)
    {
        RandomNumber.Inst.Seed(seed);
        Showcase.Open("stage/" + lair);
        GameUIMgr.Inst.FinishAllLessons();
        var tally = new Tally { Fights = 1 };
        bool begun = false;
        float lying = 0;
        int frame = 0;
        bool struck = false;
        var (foes, sounds) = (new List<NPC>(), new List<AudioClip>());
        AudioSource.Began += sounds.Add;
        for (float time = 0; time < Longest; time += Step)
        {
            if (InGameMain.Inst is { IsGameStart: true, GamePlayer: { } hero })
            {
                var boss = StageMgr.Inst.MonsterMgr.MonsterList.Find(monster => monster != null && monster.CharProp.Grade == CHARACTERGRADE.BOSS);
                if (!begun)
                {
                    begun = true;
                    hero.OnDamage += (_, damage) => tally.LifeLost += damage / hero.CharProp.GetLife();
                    foreach (int id in hero.CharProp.GetPCData()!.GroundCombo_Skill_Index)
                        if (hero.GetSkillMgr().GetActiveSkillByID(id) is { } blow) blow.OnHit += hits => struck |= hits > 0;
                    if (!mashes) StageBench.FightAlone(hero);
                    else
                    {
                        InGameUIHandler.Inst.OnAutoBattle(false);
                        InGameUIHandler.Inst.OnAutoSkill(false);
                        hero.AIRun(false, false);
                    }
                }
                if (mashes) Mash(hero, boss, frame++);
                foes.Clear();
                foes.AddRange(StageMgr.Inst.MonsterMgr.MonsterList);
                GameLoop.Step(Step);
                tally.Real += Step;
                if (Clock.Delta == 0) tally.Frozen += Step;
                if (boss != null && !boss.IsDead()) Watch(boss, tally);
                if (struck && hero.GetSkillMgr().IsFiringTime) Measure(hero, foes, tally);
                struck = false;
                Listen(sounds, tally);
                lying = Lie(hero, lying, tally);
            }
            else
            {
                GameLoop.Step(Step);
                sounds.Clear();
            }
            if (!StageMgr.Inst.IsOver) continue;
            tally.Won = InGameMain.Inst.GamePlayer is { } last && !last.IsDead() ? 1 : 0;
            break;
        }
        foreach (var key in (Key[])[Key.A, Key.D, Key.J]) Input.Press(key, false);
        AudioSource.Began -= sounds.Add;
        StageMgr.Inst.ForceDestroy();
        return tally;
    }

    /// <summary>Walks up to the boss and hits the attack key six times a second.</summary>
    static void Mash(PC hero, NPC? boss, int frame)
    {
        const float near = .8f;
        float way = boss == null ? 9 : boss.Node.Position.X - hero.Node.Position.X;
        bool walks = boss == null || MathF.Abs(way) - boss.CharCollider.Size.X / 2 - hero.CharCollider.Size.X / 2 > near;
        Input.Press(Key.D, walks && way > 0);
        Input.Press(Key.A, walks && way < 0);
        Input.Press(Key.J, !walks && frame % 10 < 4);
    }

    static void Watch(NPC boss, Tally tally)
    {
        if (GlobalFunction.IsStatus(boss.CurStatus, STATUS.SPAWN)) return;
        tally.Time += Clock.Delta;
        if (boss.GetSkillMgr() is { IsFiringTime: true } or { IsPlayingSkillAnimation: true }) tally.Attacking += Clock.Delta;
        else if (GlobalFunction.IsStatus(boss.CurStatus, STATUS.GROGGY)) tally.Exhausted += Clock.Delta;
        else if (GlobalFunction.IsStatus(boss.CurStatus, STATUS.DAMAGED) || GlobalFunction.IsInCCStatus(boss.CurStatus)) tally.Flinching += Clock.Delta;
    }

    /// <summary>Where the weapon is seen in the picture of the hit.</summary>
    static void Measure(PC hero, List<NPC> foes, Tally tally)
    {
        if (hero.Node.GetComponentInChildren<Figure>()?.Actor is not { } actor) return;
        Vector3 tip = Axes.Flip(actor.OnWeapon(actor.Model.Reach)), middle = Axes.Flip(actor.OnWeapon(actor.Model.Reach / 2));
        tally.Hits++;
        if (foes.Min(foe => MathF.Min(Away(tip, foe.CharCollider.Bounds), Away(middle, foe.CharCollider.Bounds))) > actor.Model.Reach * actor.Tall * Touching) tally.Astray++;
    }

    static float Away(Vector3 point, Bounds body) => Vector3.Distance(point, Vector3.Clamp(point, body.Min, body.Max) with { Z = point.Z });

    /// <summary>Counts the sounds that began in this frame, and those of them that began twice.</summary>
    static void Listen(List<AudioClip> begun, Tally tally)
    {
        tally.Sounds += begun.Count;
        tally.Doubled += begun.Count - begun.Distinct().Count();
        begun.Clear();
    }

    /// <summary>How long the hero has been lying or flying by now.</summary>
    static float Lie(PC hero, float lying, Tally tally)
    {
        if (!hero.IsDead() && (GlobalFunction.IsInCCStatus(hero.CurStatus) || GlobalFunction.IsStatus(hero.CurStatus, STATUS.DOWNED))
            && !GlobalFunction.IsStatus(hero.CurStatus, STATUS.PUSHED) && !GlobalFunction.IsStatus(hero.CurStatus, STATUS.RUSH)) return lying + Clock.Delta;
        if (lying > 0) tally.Falls++;
        if (lying > LongFall) tally.LongFalls++;
        return 0;
    }
}
