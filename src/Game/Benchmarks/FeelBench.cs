using System.Globalization;
using System.Numerics;
using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Rules;

namespace Brightmere.Game;

/// <summary>
/// How the fights against each region's last boss feel at its three hours, without a picture: for a player who only
/// hits the attack key (the masher), for one who also casts and dashes out of great attacks (the hand), and for a hero
/// who fights by himself. Then what each of the boss's attacks costs who doesn't dodge. "feel/lava" fights one of them.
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

    enum Player { Masher, Hand, Auto }

    /// <summary>One of the boss's attacks: how often it struck, and the life that it took.</summary>
    sealed class Attack
    {
        /// <summary>Hits that come so soon after another belong to the same attack.</summary>
        const float Together = 1.5f;
        int _landed;
        float _lifeLost, _latest = float.MinValue;

        public void Strike(float share)
        {
            if (Clock.Time < _latest || Clock.Time - _latest > Together) _landed++;
            (_lifeLost, _latest) = (_lifeLost + share, Clock.Time);
        }

        public string Describe(int id)
        {
            var row = DataMgr.Inst.GetActiveSkillData(id)!;
            return string.Create(CultureInfo.InvariantCulture,
                $"{row.CodeName}{(IsGreat(row) ? "!" : "")} {100 * _lifeLost / _landed:0.0}%");
        }
    }

    /// <summary>The boss draws breath for it, and the ground shows where it will strike.</summary>
    static bool IsGreat(ActiveSkillData skill) => skill.SkillPriority > 1;

    public static bool Run(string region, string content)
    {
        DataMgr.Inst.DataLoad();
        Log.Printed = LogLevel.Error + 1;
        var arrivals = AveragePlayer.Arrivals(DataMgr.Inst, content);
        var (all, least) = (new Tally(), 1f);
        foreach (var spot in DataMgr.Inst._spotDataTable.Where(spot => spot.SpotType == SPOTTYPE.BOSS))
        {
            string stage = DataMgr.Inst.GetStageData(spot.MainStageIndex)!.Template_Name;
            if (!stage.StartsWith(region)) continue;
            var attacks = new Dictionary<int, Attack>();
            foreach (var player in Enum.GetValues<Player>())
            {
                var sum = new Tally();
                for (var who = CHARACTERCLASS.LAMBAST; who <= CHARACTERCLASS.REAPER; who++)
                {
                    (StageShow.Class, StageShow.Champion) = (who, arrivals.GetValueOrDefault((who, stage)));
                    sum.Add(Fight(stage + "-lair", player, player == Player.Masher ? attacks : []));
                }
                sum.Print($"{stage} {player}".ToLowerInvariant());
                all.Add(sum);
                least = MathF.Min(least, sum.Attacking / sum.Time);
            }
            Console.WriteLine("  a hit costs: " + string.Join(", ",
                attacks.OrderBy(attack => attack.Key).Select(attack => attack.Value.Describe(attack.Key))));
        }
        if (all.Fights == 0) return false;
        all.Print("all");
        // now and then a foe leaps away, or another blow throws him, in the very frame of a hit
        return all.Astray * 1000 <= all.Hits && all.Doubled == 0 && least >= Striking;
    }

    static Tally Fight(string lair, Player player, Dictionary<int, Attack> attacks)
    {
        RandomNumber.Inst.Seed((int)StageShow.Class);
        Showcase.Open("stage/" + lair);
        GameUIMgr.Inst.FinishAllLessons();
        var tally = new Tally { Fights = 1 };
        var (foes, sounds) = (new List<NPC>(), new List<AudioClip>());
        bool begun = false, struck = false;
        float lying = 0;
        var hand = new Hand(dodges: player == Player.Hand);
        AudioSource.Began += sounds.Add;
        for (int frame = 0; frame * Step < Longest && !StageMgr.Inst.IsOver; frame++)
        {
            if (InGameMain.Inst is not { IsGameStart: true, GamePlayer: { } hero })
            {
                GameLoop.Step(Step);
                sounds.Clear();
                continue;
            }
            if (!begun)
            {
                Begin(hero, player == Player.Auto, tally, () => struck = true);
                Note(hero, attacks);
            }
            begun = true;
            foes.Clear();
            foes.AddRange(StageMgr.Inst.MonsterMgr.MonsterList);
            var boss = foes.Find(monster => monster != null && monster.CharProp.Grade == CHARACTERGRADE.BOSS);
            if (player != Player.Auto) hand.Play(hero, boss, frame);
            GameLoop.Step(Step);
            tally.Real += Step;
            if (Clock.Delta == 0) tally.Frozen += Step;
            if (boss != null && !boss.IsDead()) Watch(boss, tally);
            // who dashes in the frame of his blow is seen dashing
            if (struck && hero.GetSkillMgr() is { IsFiringTime: true } skills && !skills.IsDashSkillProcessing())
                Measure(hero, foes, tally);
            struck = false;
            Listen(sounds, tally);
            lying = Lie(hero, lying, tally);
        }
        AudioSource.Began -= sounds.Add;
        Hand.Rest();
        tally.Won = StageMgr.Inst.IsOver && InGameMain.Inst.GamePlayer is { } last && !last.IsDead() ? 1 : 0;
        StageMgr.Inst.ForceDestroy();
        return tally;
    }

    static void Begin(PC hero, bool alone, Tally tally, Action onHit)
    {
        hero.OnDamage += (_, damage) => tally.LifeLost += damage / hero.CharProp.GetLife();
        foreach (int id in hero.CharProp.GetPCData()!.GroundCombo_Skill_Index)
            if (hero.GetSkillMgr().GetActiveSkillByID(id) is { } blow) blow.OnHit += hits => { if (hits > 0) onHit(); };
        if (alone) { StageBench.FightAlone(hero); return; }
        InGameUIHandler.Inst.OnAutoBattle(false);
        InGameUIHandler.Inst.OnAutoSkill(false);
        hero.AIRun(false, false);
    }

    static void Note(PC hero, Dictionary<int, Attack> attacks)
    {
        DamageInfo? hit = null;
        ActiveSkillData? kindled = null;
        hero.DamagedEvent += info => { hit = info; return true; };
        hero.OnDamage += (_, damage) =>
        {
            if (hit is not { IsBlock: false, Attacker.CharProp.Grade: CHARACTERGRADE.BOSS }) return;
            var skill = hit.ActiveSKillData!;
            // what burns on belongs to the attack that has set it on fire
            if (skill.Index == DamageCalculator.PlainHit) skill = kindled;
            else if (DataMgr.Inst.GetSkillObjectData(skill.SkillObjectIndex) is { PassiveSkill_Index: > 0 })
                kindled = skill;
            if (skill is null) return;
            if (!attacks.TryGetValue(skill.Index, out var attack)) attacks[skill.Index] = attack = new();
            attack.Strike(damage / hero.CharProp.GetLife());
        };
    }

    /// <summary>Plays with the keys: walks up to the boss and hits the attack key six times a second. One who dodges
    /// also casts, and gets out of a great attack soon after it has begun.</summary>
    sealed class Hand(bool dodges)
    {
        const float Near = .8f, Reaction = .35f;
        static readonly Key[] keys = [Key.A, Key.D, Key.J, Key.K, Key.U, Key.I];

        int _cast;
        float _warned;

        public static void Rest() { foreach (var key in keys) Input.Press(key, false); }

        public void Play(PC hero, NPC? boss, int frame)
        {
            float way = boss == null ? 9 : boss.Node.Position.X - hero.Node.Position.X;
            float apart = boss == null ? 9
                : MathF.Abs(way) - boss.CharCollider.Bounds.Extents.X - hero.CharCollider.Bounds.Extents.X;
            bool flees = dodges && boss != null && IsWarned(boss), walks = flees || apart > Near;
            Input.Press(Key.D, walks && way > 0 != flees);
            Input.Press(Key.A, walks && way <= 0 != flees);
            Input.Press(Key.J, !walks && frame % 10 < 4);
            Input.Press(Key.K, flees && frame % 10 < 4);
            Input.Press(Key.U, dodges && !walks && frame % 40 < 4);
            Input.Press(Key.I, dodges && !walks && frame % 40 is >= 20 and < 24);
        }

        bool IsWarned(NPC boss)
        {
            var skills = boss.GetSkillMgr();
            if (!skills.IsFiringTime || !IsGreat(DataMgr.Inst.GetActiveSkillData(skills.CurSkillId)!)) return false;
            if (_cast != skills.CastCount) (_cast, _warned) = (skills.CastCount, 0);
            return (_warned += Step) > Reaction;
        }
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
        if (StageBench.IsHelpless(hero) && !GlobalFunction.IsStatus(hero.CurStatus, STATUS.PUSHED))
            return lying + Clock.Delta;
        if (lying > 0) tally.Falls++;
        if (lying > LongFall) tally.LongFalls++;
        return 0;
    }
}
