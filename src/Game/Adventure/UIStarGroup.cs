using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>The three stars of a stage with the times that earn them. After a battle they fly in one by one.</summary>
public sealed class UIStarGroup : Component
{
    /// <summary>One star; its template may leave out any of these.</summary>
    public sealed class StarGroupData : Component
    {
        /// <summary>The star that is not earned.</summary>
        public Sprite? BG;
        public Label? ClearTime;
        public Sprite? Star;
        public TweenScale? TS;
        public TweenAlpha? TA;
        public PlayAudioClip? Snd;
        /// <summary>Seconds until the next star.</summary>
        public float Duration = 0.35f;

        internal void Rest()
        {
            foreach (Tween? tween in (Tween?[])[TS, TA])
                if (tween != null) { tween.Enabled = false; tween.ResetToBeginning(); }
            if (Snd != null) Snd.Enabled = false;
        }

        internal void Light(bool on)
        {
            BG.Show(!on);
            Star.Show(on);
        }

        internal void Play()
        {
            Light(true);
            if (TS != null) TS.Restart();
            if (TA != null) TA.Restart();
            if (Snd != null) Snd.Enabled = true;
        }
    }

    const float Pause = 0.5f;

    StarGroupData[] _Stars = [];
    bool _initialized;

    protected override void OnCreate() => Rest();

    void Rest()
    {
        foreach (var star in _Stars) star.Rest();
        _initialized = true;
    }

    /// <summary>The times, in seconds, within which a stage gives two and three stars.</summary>
    public void SetClearTime(int star2, int star3)
    {
        if (_Stars.Length > 1) _Stars[1].ClearTime.Write(Minutes(star2));
        if (_Stars.Length > 2) _Stars[2].ClearTime.Write(Minutes(star3));

        static string Minutes(int seconds) => $"{seconds / 60}'{seconds % 60}\"";
    }

    public void ShowStar(int count) { for (int i = 0; i < _Stars.Length; i++) _Stars[i].Light(i < count); }

    /// <summary>Lets the stars arrive one after another, then calls back. Without any,
    /// it hides itself and calls at once.</summary>
    public void PlayStar(int count, DefaultDelegate? finish)
    {
        if (count == 0)
        {
            finish?.Invoke();
            Node.SetActive(false);
            return;
        }
        if (_Stars.Length == 0) Rest();
        StartRoutine(Playing(count, finish));
    }

    IEnumerator<Wait> Playing(int count, DefaultDelegate? finish)
    {
        for (int i = count; i < _Stars.Length; i++) _Stars[i].Light(false);
        while (!_initialized) yield return Wait.Frame;
        yield return Wait.RealSeconds(Pause);
        if (count > _Stars.Length) Log.Error($"##[Error] ResClearStage.mClearLevel {count}");
        else
            for (int i = 0; i < count; i++)
            {
                _Stars[i].Play();
                yield return Wait.RealSeconds(_Stars[i].Duration);
            }
        finish?.Invoke();
    }
}
