/*
 * Writes a noted victory into the preferences as JSON for one stage mode after another, reads it
 * back through VictoryNote.Read and compares it field by field with what was written. Read is
 * generic and not public, so the test finds the mode's report type by reflection and calls the
 * method with it. A report field that is renamed or no longer read makes its case fail.
 */
using System.Reflection;
using System.Text.Json;
using System.Text.Json.Nodes;
using Brightmere.Engine;

namespace Brightmere.Game.Tests;

/// <summary>Victories that players' games have noted and not yet told count after every update.</summary>
public sealed class VictoryNoteTests : GameTest
{
    [Theory]
    [InlineData("Normal", """{"mStageID":3,"mListGainItem":[{"mDropIdx":4,"mDropItemID":5,"mDropItemCount":6,""" +
        """ "mDropItemType":7}],"mClearTime":8,"mComboCount":9,"mKillNPCCount":10,"mComboClear":11}""")]
    [InlineData("InfiniteTower", """{"mPlayStageID":3,"mPlaySessionKey":"key","mWin":1,"mClearTime":4,""" +
        """ "mComboCount":5,"mKillNPCCount":6}""")]
    [InlineData("DailyDungeon", """{"mPlaySessionKey":"key","mClear":1,"mClearTime":4,"mComboCount":5,""" +
        """ "mKillNPCCount":6}""")]
    [InlineData("CorpsBattle", """{"mCorpBattleIdx":3,"mCorpPlaySessionKey":"key","mDefeatNPCCount":4,""" +
        """ "mClearTime":5,"mComboCount":6}""")]
    [InlineData("CorpsBattleBoss", """{"mCorpBattleIdx":3,"mCorpPlaySessionKey":"key","mKillBoss":1,""" +
        """ "mClearTime":5,"mComboCount":6,"mKillNPCCount":7}""")]
    [InlineData("PVP_PERSONAL", """{"mPVPSessionKey":"key","mPVPResult":1,"mClearTime":4}""")]
    [InlineData("PVP_PLUNDER", """{"mPlunderMineIdx":3,"mPlunderSessionKey":"key","mPlunderSuccess":1,""" +
        """ "mPlunderIdx":4,"mClearTime":5}""")]
    [InlineData("WorldBoss", """{"mBattleSession":"key","mAddDamage":3}""")]
    public void A_noted_battle_is_read_whole(string mode, string report)
    {
        // The mode is found by the end of its preference key, so a changed key breaks the case as
        // well: notes already stored would no longer be found under it.
        var battle = StageMode.All.Single(one => VictoryNote.Key(one.Type).EndsWith($"_{mode}"));
        Preferences.SetString(VictoryNote.Key(battle.Type), $$"""{"Hero":2001,"Report":{{report}}}""");
        // The null is the place of the second parameter; Invoke writes the hero's number back into
        // this array.
        object?[] arguments = [battle.Type, null];
        // The report type is the first type argument of the mode's generic base class.
        var kind = battle.GetType().BaseType!.GetGenericArguments()[0];
        object read = typeof(VictoryNote)
            .GetMethod(nameof(VictoryNote.Read), BindingFlags.Static | BindingFlags.NonPublic)!
            .MakeGenericMethod(kind).Invoke(null, arguments)!;
        Assert.Equal(2001, arguments[1]);
        // The serializer leaves out public fields unless told otherwise, and then the comparison
        // would find nothing.
        var found = JsonSerializer.SerializeToNode(read, new JsonSerializerOptions { IncludeFields = true })!;
        // Only the names in the note are compared, nested lists included. The report may have
        // further fields, but a missing one gives null and fails.
        foreach (var (name, value) in JsonNode.Parse(report)!.AsObject())
            Assert.True(JsonNode.DeepEquals(value, found[name]), $"{name} is {found[name]}");
    }
}
