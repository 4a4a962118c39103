using System.Globalization;
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>
/// How a fight against each region's last boss feels, without a picture: once for a player who only hits the attack
/// key, once for a hero who fights by himself. "feel/lava" fights one of them.
/// </summary>
static class FeelBench
{
    const float Step = 1 / 60f, Longest = 400;
    /// <summary>Longer than this nobody should lie on the ground after one blow.</summary>
    const float LongFall = 1.5f;
    /// <summary>A weapon that is farther from its victim than this part of its length strikes nothing.</summary>
    const float Touching = .5f;
    /// <summary>The share of his time in which every boss should strike.</summary>
    const float Striking = .35f;

    /// <summary>What was seen: seconds of the fight and of the boss's time, and how often something happened.</summary>
    sealed class Tally
    {
        public int Fights, Won, Hits, Astray, Sounds, Doubled, Falls, LongFalls;
        public float Real, Frozen, Time, Flinching, Exhausted, Attacking, LifeLost;

        public void Add(Tally other)
        {
            (Fights, Won) = (Fights + other.Fights, Won + other.Won);
            (Hits, Astray) = (Hits + other.Hits, Astray + other.Astray);
            (Sounds, Doubled) = (Sounds + other.Sounds, Doubled + other.Doubled);
            (Falls, LongFalls) = (Falls + other.Falls, LongFalls + other.LongFalls);
            (Real, Frozen) = (Real + other.Real, Frozen + other.Frozen);
            (Time, LifeLost) = (Time + other.Time, LifeLost + other.LifeLost);
            (Flinching, Exhausted) = (Flinching + other.Flinching, Exhausted + other.Exhausted);
            Attacking += other.Attacking;
        }

        public void Print(string who)
        {
            string time = string.Create(CultureInfo.InvariantCulture, $"{Real / Fights:0} s");
            Console.WriteLine($"{who,-21} {Won}/{Fights} won, {time}, boss attacks {Share(Attacking, Time)}, flinches "
                + $"{Share(Flinching, Time)}, exhausted {Share(Exhausted, Time)}; life lost {Share(LifeLost, Fights)}, "
                + $"frozen {Share(Frozen, Real)}, hits astray {Astray}/{Hits}, sounds doubled {Doubled}/{Sounds}, "
                + $"long falls {LongFalls}/{Falls}");
        }

        static string Share(float part, float whole) =>
            string.Create(CultureInfo.InvariantCulture, $"{100 * part / MathF.Max(whole, .001f):0}%");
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
                sum.Print($"{stage} {(mashes ? "masher" : "auto")}");
                all.Add(sum);
                least = MathF.Min(least, sum.Attacking / sum.Time);
            }
        }
        if (all.Fights == 0) return 1;
        all.Print("all");
        return all is { Astray: 0, Doubled: 0 } && least >= Striking ? 0 : 1;
    }

    static Tally Fight(string lair, bool mashes, int seed)
    {
        RandomNumber.Inst.Seed(seed);
        Showcase.Open("stage/" + lair);
        GameUIMgr.Inst.FinishAllLessons();
        var tally = new Tally { Fights = 1 };
        var (foes, sounds) = (new List<NPC>(), new List<AudioClip>());
        bool begun = false, struck = false;
        float lying = 0;
        AudioSource.Began += sounds.Add;
        for (int frame = 0; frame * Step < Longest && !StageMgr.Inst.IsOver; frame++)
        {
            if (InGameMain.Inst is not { IsGameStart: true, GamePlayer: { } hero })
            {
                GameLoop.Step(Step);
                sounds.Clear();
                continue;
            }
            if (!begun) Begin(hero, mashes, tally, () => struck = true);
            begun = true;
            foes.Clear();
            foes.AddRange(StageMgr.Inst.MonsterMgr.MonsterList);
            var boss = foes.Find(monster => monster != null && monster.CharProp.Grade == CHARACTERGRADE.BOSS);
            if (mashes) Mash(hero, boss, frame);
            GameLoop.Step(Step);
            tally.Real += Step;
            if (Clock.Delta == 0) tally.Frozen += Step;
            if (boss != null && !boss.IsDead()) Watch(boss, tally);
            if (struck && hero.GetSkillMgr().IsFiringTime) Measure(hero, foes, tally);
            struck = false;
            Listen(sounds, tally);
            lying = Lie(hero, lying, tally);
        }
        AudioSource.Began -= sounds.Add;
        foreach (var key in (Key[])[Key.A, Key.D, Key.J]) Input.Press(key, false);
        tally.Won = StageMgr.Inst.IsOver && InGameMain.Inst.GamePlayer is { } last && !last.IsDead() ? 1 : 0;
        StageMgr.Inst.ForceDestroy();
        return tally;
    }

    static void Begin(PC hero, bool mashes, Tally tally, Action onHit)
    {
        hero.OnDamage += (_, damage) => tally.LifeLost += damage / hero.CharProp.GetLife();
        foreach (int id in hero.CharProp.GetPCData()!.GroundCombo_Skill_Index)
            if (hero.GetSkillMgr().GetActiveSkillByID(id) is { } blow) blow.OnHit += hits => { if (hits > 0) onHit(); };
        if (!mashes) { StageBench.FightAlone(hero); return; }
        InGameUIHandler.Inst.OnAutoBattle(false);
        InGameUIHandler.Inst.OnAutoSkill(false);
        hero.AIRun(false, false);
    }

    /// <summary>Walks up to the boss and hits the attack key six times a second.</summary>
    static void Mash(PC hero, NPC? boss, int frame)
    {
        const float near = .8f;
        float way = boss == null ? 9 : boss.Node.Position.X - hero.Node.Position.X;
        float apart = boss == null ? 9
            : MathF.Abs(way) - boss.CharCollider.Bounds.Extents.X - hero.CharCollider.Bounds.Extents.X;
        bool walks = apart > near;
        Input.Press(Key.D, walks && way > 0);
        Input.Press(Key.A, walks && way < 0);
        Input.Press(Key.J, !walks && frame % 10 < 4);
    }

    static void Watch(NPC boss, Tally tally)
    {
        bool Is(STATUS status) => GlobalFunction.IsStatus(boss.CurStatus, status);
        if (Is(STATUS.SPAWN)) return;
        tally.Time += Clock.Delta;
        if (boss.GetSkillMgr() is { IsFiringTime: true } or { IsPlayingSkillAnimation: true })
            tally.Attacking += Clock.Delta;
        else if (Is(STATUS.GROGGY)) tally.Exhausted += Clock.Delta;
        else if (Is(STATUS.DAMAGED) || GlobalFunction.IsInCCStatus(boss.CurStatus)) tally.Flinching += Clock.Delta;
    }

    /// <summary>Where the weapon is seen in the picture of the hit.</summary>
    static void Measure(PC hero, List<NPC> foes, Tally tally)
    {
        if (hero.Node.GetComponentInChildren<Figure>()?.Actor is not { } actor) return;
        float reach = actor.Model.Reach;
        Vector3 tip = Axes.Flip(actor.OnWeapon(reach)), middle = Axes.Flip(actor.OnWeapon(reach / 2));
        float away = foes.Select(foe => foe.CharCollider.Bounds)
            .Min(body => MathF.Min(Away(tip, body), Away(middle, body)));
        tally.Hits++;
        if (away > reach * actor.Tall * Touching) tally.Astray++;
    }

    static float Away(Vector3 point, Bounds body) =>
        Vector3.Distance(point, Vector3.Clamp(point, body.Min, body.Max) with { Z = point.Z });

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
        bool Is(STATUS status) => GlobalFunction.IsStatus(hero.CurStatus, status);
        bool helpless = Is(STATUS.DOWNED)
            || GlobalFunction.IsInCCStatus(hero.CurStatus) && !Is(STATUS.PUSHED) && !Is(STATUS.RUSH);
        if (helpless && !hero.IsDead()) return lying + Clock.Delta;
        if (lying > 0) tally.Falls++;
        if (lying > LongFall) tally.LongFalls++;
        return 0;
    }
}
