using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game;

/// <summary>Covers the change from one scene to the next with a tip, its pictures and a bar.</summary>
public sealed class UILoading : Component
{
    const string Pictures = "UI/texture/loading/";
    /// <summary>The bar stops here until the new scene is there.</summary>
    const float Almost = .9f;

    Label _lblTipTop = null!, _lblTipBottom = null!, _lblProgres = null!;
    Picture[] _imgLoading = [];
    ProgressBar _sliderProgress = null!;
    LoadingTipData? _loadingTiData;

    /// <summary>Whether the new scene is there: until then the bar doesn't get full.
    /// The service that changes scenes sets it.</summary>
    public Func<bool>? IsReady;

    public void InitializeProgress()
    {
        IsReady = null;
        Fill(0);
    }

    void Fill(float share)
    {
        _sliderProgress.Value = share;
        _lblProgres.Text = $"{(int)(_sliderProgress.Value * 100)}%";
    }

    /// <summary>Any tip but the last of the table, which shows on its occasion only.</summary>
    public void Init() => CrashReportToolWrapper.Guarded(() =>
    {
        Fill(0);
        ShowOneOf(DataMgr.Inst._loadingTipDataTable);
    });

    public void SelectedOperationInit(OPERATIONPOINT operationPoint) =>
        CrashReportToolWrapper.Guarded(() => ShowOneOf(DataMgr.Inst.GetAllLoadingTipByOperationPoint(operationPoint)));

    public void SelectInit(int loadingTipIndex) => CrashReportToolWrapper.Guarded(() =>
    {
        if (DataMgr.Inst.GetLoadingTipByIndex(loadingTipIndex) is { } tip) Show(tip, all: false);
    });

    void ShowOneOf(IReadOnlyList<LoadingTipData> tips)
    {
        if (tips.Count > 0) Show(tips[tips.Count > 1 ? Random.Shared.Next(tips.Count - 1) : 0], all: true);
    }

    void Show(LoadingTipData tip, bool all)
    {
        _loadingTiData = tip;
        (_lblTipTop.Text, _lblTipBottom.Text) = (Words.Of(tip.StringIndex_top), Words.Of(tip.StringIndex_bottom));
        string name = SetResourceNameByLocalizeLanguage();
        for (int i = 0; i < _imgLoading.Length; i++)
        {
            string path = $"{Pictures}{name}_{i + 1}";
            var picture = _imgLoading[i];
            picture.Image = ContentPackMgr.LoadAssetUI<Image>(path, ".jpg");
            picture.Node.SetActive(picture.Image is not null);
            if (picture.Image is not null) continue;
            Log.Info($"##[info] Loading Tip{(all ? "" : " Texture")} is null : {path}");
            if (!all) break;
        }
    }

    public string SetResourceNameByLocalizeLanguage()
    {
        if (_loadingTiData is not { } tip) return "";
        var language = DataMgr.Inst.LanguageCode;
        string? name = GameLanguage.Of(language) is { } known ? tip.ResourceNames[(int)known.Column] : null;
        if (name is null) Log.Info($"##[error] don't have this LocalizeLanguage Resource : {language}");
        return name ?? "";
    }

    /// <summary>Runs the bar, at best in so many seconds; a scene that takes longer holds it short
    /// of its end.</summary>
    public IEnumerator<Wait> processProgress(float duration, float startGaugeValue)
    {
        Fill(startGaugeValue);
        if (startGaugeValue >= 1) yield break;
        for (float elapsed = .1f; _sliderProgress.Value < Almost; elapsed += Clock.RealDelta)
        {
            yield return Wait.Frame;
            Fill(MathF.Min(elapsed / duration, IsReady is null || IsReady() ? 1 : Almost));
        }
        while (IsReady is { } ready && !ready()) yield return Wait.Frame;
        yield return Wait.Seconds(.3f);
        Fill(1);
    }

    /// <summary>Gives the pictures back.</summary>
    public void Clear() { foreach (var picture in _imgLoading) picture.Image = null; }
}
