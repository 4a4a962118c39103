using Brightmere.Engine;
using Brightmere.GameData;
using Brightmere.Widgets;

namespace Brightmere.Game.Tests;

/// <summary>The real content's boxes, notices and tooltips with their samples.</summary>
public sealed class DialogTests : GameTest
{
    public DialogTests() => OpenContent(draws: true);

    public override void Dispose()
    {
        Screen.Resize(1280, 720);
        base.Dispose();
    }

    [Theory]
    [InlineData(1280, 720, DeviceLanguage.English)]
    [InlineData(1280, 720, DeviceLanguage.Korean)]
    [InlineData(1280, 720, DeviceLanguage.German)]
    [InlineData(1280, 720, DeviceLanguage.French)]
    [InlineData(1280, 720, DeviceLanguage.Russian)]
    [InlineData(1280, 720, DeviceLanguage.Thai)]
    [InlineData(1280, 720, DeviceLanguage.Vietnamese)]
    [InlineData(1024, 768, DeviceLanguage.English)]
    [InlineData(2560, 1080, DeviceLanguage.Korean)]
    public void All_have_room_for_their_words(int width, int height, DeviceLanguage language)
    {
        Screen.Resize(width, height);
        DataMgr.Inst.LanguageCode = language;
        Assert.True(DataMgr.Inst.DataLoad());
        var show = new Show("dialogs");
        SharedDialogs.Open(show);
        var faults = new List<string>();
        foreach (string dialog in show.Choices)
        {
            show.Choose!(dialog);
            Frames(20);
            if (!GameUIMgr.Inst.Node.GetComponentsInChildren<Label>()
                .Concat(UIRoot.Current!.Camera.GetComponentsInChildren<Label>()).Any(label => label.Text != ""))
                faults.Add($"{dialog} says nothing");
            faults.AddRange(LayoutCheck.Faults(UIRoot.Current!).Select(fault => $"{dialog}: {fault}"));
        }
        Assert.True(faults.Count == 0, string.Join("\n", faults));
    }
}
