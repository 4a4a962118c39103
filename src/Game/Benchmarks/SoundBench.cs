using System.Globalization;
using Brightmere.Engine;
using Brightmere.GameData;

namespace Brightmere.Game;

/// <summary>
/// Listens to the fights against all bosses through the mixer itself, by game time, without a picture or a sound
/// device. First the hero only bears what the boss does, so that each of its attacks is heard alone; then he strikes
/// back. A crowd follows, which must not drown the music, and last what only happens on screens.
/// </summary>
static class SoundBench
{
    const int FrameRate = 60;
    /// <summary>Seconds in which a boss lands, only music is heard, the hero bears him and strikes back.</summary>
    const int Landing = 3, Music = 4, Bearing = 25, Fighting = 20;
    const int Longest = 400, Fall = 10, Crowd = 10;
    /// <summary>Seconds after a boss's last blow in which something must begin to sound again and again.</summary>
    const float Hush = 3.5f;

    static readonly float[] piece = new float[Mixer.Rate / FrameRate * 2];
    /// <summary>What began in this frame.</summary>
    static readonly List<string> begun = [];

    public static bool Run()
    {
        DataMgr.Inst.DataLoad();
        Log.Printed = LogLevel.Error + 1;
        Mixer.Open();
        AudioSource.Began += clip => begun.Add(clip.Name);
        bool good = true;
        foreach (var region in DataMgr.Inst._spotDataTable.GroupBy(spot => spot.Theme))
            foreach (var type in (SPOTTYPE[])[SPOTTYPE.ELITE, SPOTTYPE.BOSS])
                if (region.FirstOrDefault(spot => spot.SpotType == type) is { } spot)
                    good &= new BossFight().Run(DataMgr.Inst.GetStageData(spot.MainStageIndex)!.Template_Name
                        + (type == SPOTTYPE.BOSS ? "-lair" : ""));
        SetVolumes(1, 1);
        BattleBench.Open();
        Listen(2);
        SetVolumes(0, 1);
        Benchmarks.Print("crowd, music", Listen(Crowd), "dB");
        SetVolumes(1, 0);
        Benchmarks.Print("crowd, effects", Listen(Crowd), "dB");
        good &= HearScreens();
        Mixer.Close();
        return good;
    }

    static bool HearScreens()
    {
        var gold = DataMgr.Inst.GetShopData(StallPopups.CartOfGold)!;
        return HasSound("a find", () => Showcase.Open("popups/scouting-finds"), "item-2")
            & HasSound("a purchase", () => GameMgr.Inst.UserInfo.Take(
                NetModule.Shop_BuyPackageItem(gold.Index, (byte)gold.Currency, gold.PriceValue)!), "coin")
            & HasSound("a refusal", GameUIMgr.Inst.ShowMsgBoxGoldInSufficient, "refused");
    }

    static bool HasSound(string what, Action happens, string sound)
    {
        bool heard = false;
        happens();
        for (int frame = 0; !heard && frame < Fall * FrameRate; frame++)
        {
            // what sounded at once stands in the list already
            heard = begun.Contains(sound);
            Hear();
        }
        Console.WriteLine($"{what}: {(heard ? sound : "mute")}");
        return heard;
    }

    sealed class BossFight
    {
        readonly List<string> _arrival = [];
        readonly SortedSet<string> _mute = [];
        string _tune = "", _hero = "", _boss = "";
        int _cries, _heroCries, _casts, _cast, _skill;
        bool _heard = true;
        double _music, _effects;
        float _after, _hush;

        /// <summary>False when something is missing that every fight against a boss should let hear.</summary>
        public bool Run(string stage)
        {
            if (Meet(stage) is not { } boss)
            {
                Console.WriteLine($"{stage}: no boss came");
                return false;
            }
            var hero = InGameMain.Inst.GamePlayer!;
            _hero = hero.CharProp.CharClass.ToString().ToLowerInvariant();
            _boss = boss.CharProp.GetNPCData()!.CodeName.ToLowerInvariant();
            BattleBench.Keep(boss);
            hero.AIRun(false, false);
            for (int frame = 0; frame < Landing * FrameRate; frame++) Follow(boss);
            _tune = Tune;
            SetVolumes(0, 1);
            _music = Listen(Music);
            (_cast, _heard) = (boss.GetSkillMgr().CastCount, true); // nobody could hear how this one began
            SetVolumes(1, 0);
            for (int frame = 0; frame < Bearing * FrameRate; frame++) _effects += Follow(boss);
            StageBench.FightAlone(hero);
            for (int frame = 0; frame < Fighting * FrameRate; frame++) _effects += Follow(boss);
            SetVolumes(1, 1);
            Fell(boss);
            StageMgr.Inst.ForceDestroy();
            Print();
            bool ofItsOwn = _tune == "battle-champion" || _tune != "" && !_tune.StartsWith("battle-");
            return ofItsOwn && _arrival.Count == 1 && _mute.Count == 0 && _cries > 0 && _heroCries > 0 && _after < 1
                && _hush < Hush;
        }

        /// <summary>The hero fights his way to the boss.</summary>
        NPC? Meet(string stage)
        {
            RandomNumber.Inst.Seed(1);
            StageShow.Level = 30;
            SetVolumes(1, 1);
            Showcase.Open("stage/" + stage);
            GameUIMgr.Inst.FinishAllLessons();
            bool fights = false;
            for (int frame = 0; frame < Longest * FrameRate; frame++)
            {
                Hear();
                _arrival.AddRange(begun.Where(IsArrival));
                if (InGameMain.Inst is not { IsGameStart: true, GamePlayer: { } hero }) continue;
                if (!fights)
                {
                    BattleBench.Keep(hero);
                    StageBench.FightAlone(hero);
                }
                fights = true;
                if (StageMgr.Inst.MonsterMgr.MonsterList
                    .Find(monster => monster.CharProp.Grade >= CHARACTERGRADE.ACE) is { } boss) return boss;
            }
            return null;
        }

        /// <summary>Plays a frame and notes who was heard; returns how loud it was.</summary>
        double Follow(NPC boss)
        {
            double loud = Hear();
            var skills = boss.GetSkillMgr();
            if (skills.CastCount != _cast)
            {
                if (!_heard) _mute.Add(DataMgr.Inst.GetActiveSkillData(_skill)!.CodeName);
                (_cast, _skill, _heard) = (skills.CastCount, skills.CurSkillId, false);
                _casts++;
            }
            foreach (string sound in begun)
            {
                string who = sound[..Math.Max(0, sound.LastIndexOf('-'))];
                if (IsArrival(sound)) _arrival.Add(sound);
                else if (who == _hero) _heroCries++;
                else if (who != "" && _boss.EndsWith(who)) _cries++;
                else if (sound != "warning") _heard = true; // all great attacks share it
            }
            return loud;
        }

        /// <summary>The next blow is the last.</summary>
        void Fell(NPC boss)
        {
            boss.DeleApplyLife = boss.ApplyLife;
            boss.CurLife = 1;
            for (int frame = 0; !boss.IsDead() && frame < Longest * FrameRate; frame++) Follow(boss);
            int last = 0;
            for (int frame = 1; frame <= Fall * FrameRate; frame++)
            {
                Hear();
                if (Tune == _tune) _after = frame / (float)FrameRate;
                if (begun.Count > 0) last = frame;
                _hush = Math.Max(_hush, (frame - last) / (float)FrameRate);
            }
        }

        void Print() => Console.WriteLine(string.Create(CultureInfo.InvariantCulture,
            $"{_boss}: {Names([_tune])}, arrives with {Names(_arrival)}; music {_music:0.0} dB, effects ")
            + string.Create(CultureInfo.InvariantCulture,
            $"{Decibels(_effects, Bearing + Fighting):0.0} dB, {_after:0.0} s of music after the last blow, ")
            + string.Create(CultureInfo.InvariantCulture, $"then {_hush:0.0} s without a new sound; cries: ")
            + $"boss {_cries}, hero {_heroCries}; {_casts} attacks, mute: {Names(_mute)}");

        static string Names(IEnumerable<string> names) => string.Join(", ", names.DefaultIfEmpty("nothing"));
        static bool IsArrival(string sound) =>
            sound.StartsWith("boss-") && sound is not ("boss-death" or "boss-warning");
    }

    static string Tune => AudioMgr.Inst.BgAudioSource is { IsPlaying: true, Clip: { } clip } ? clip.Name : "";

    static void SetVolumes(float effects, float music) =>
        (AudioMgr.Inst.EFMVolume, AudioMgr.Inst.BGMVolume) = (effects, music);

    static double Listen(int seconds)
    {
        double sum = 0;
        for (int i = 0; i < seconds * FrameRate; i++) sum += Hear();
        return Decibels(sum, seconds);
    }

    static double Decibels(double sum, int seconds) => 10 * Math.Log10(sum / piece.Length / seconds / FrameRate + 1e-9);

    /// <summary>Plays a frame; returns how loud it was.</summary>
    static double Hear()
    {
        begun.Clear();
        GameLoop.Step(1f / FrameRate);
        while (Mixer.Reads) Thread.Sleep(1);
        Mixer.Mix(piece);
        double sum = 0;
        foreach (float x in piece) sum += x * x;
        return sum;
    }
}
