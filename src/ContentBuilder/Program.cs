using Brightmere.ContentBuilder;
using Brightmere.ContentBuilder.Screens;
using Brightmere.ContentBuilder.Battle;
using Brightmere.ContentBuilder.Figures;

// usage: ContentBuilder PROJECT OUTPUT, or ContentBuilder blows
if (args is ["blows"]) { BlowList.Print(); return 0; }
if (args.Length < 2) { Console.Error.WriteLine("usage: ContentBuilder PROJECT OUTPUT"); return 2; }
string project = Path.GetFullPath(args[0]), output = Path.GetFullPath(args[1]);
ContentStep[] steps =
[
    .. SoundSteps.All, .. FigureSteps.All, .. PictureSteps.All, MapScreens.Build, .. PlaceSteps.All,
    .. EffectSteps.All, .. TableSteps.All, .. RoomSteps.All, .. SkillLookSteps.All, .. FighterSteps.All
];
if (!new ContentBuild(project, output, steps, Console.Out, StepCache.Own).Run()) return 1;
return 0;
