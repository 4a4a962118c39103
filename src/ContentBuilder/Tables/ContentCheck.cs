using System.Reflection;
using System.Runtime.CompilerServices;
using Brightmere.GameData;
using Brightmere.Protocol;

namespace Brightmere.ContentBuilder;

/// <summary>
/// Finds mistakes in the tables before a player does: ids that point nowhere, tuning values that are missing or 0 where
/// 0 breaks play, result codes without a text. A 0 in a field that points to another table means none.
/// </summary>
public sealed partial class ContentCheck
{
    readonly DataMgr data;
    readonly List<string> problems = [];

    ContentCheck(DataMgr data) => this.data = data;

    /// <summary>One line a mistake; empty when all is well.</summary>
    public static IReadOnlyList<string> Run(DataMgr data)
    {
        var check = new ContentCheck(data);
        foreach (var table in data.Tables.Where(table => table.Name != "Formula"))
            foreach (var twice in table.Records.GroupBy(row => row.Index).Where(same => same.Count() > 1))
                check.problems.Add($"{table.Name} {twice.Key}: the id is given {twice.Count()} times");
        check.Items();
        check.Characters();
        check.World();
        check.Shop();
        check.Progress();
        check.TuningValues();
        check.ResultCodes();
        check.Placeholders();
        return check.problems;
    }

    /// <summary>Says that ids in a table's rows are ids of another table.</summary>
    void Points<T, TTarget>(DataTable<T> rows, Func<T, IEnumerable<int>> ids, DataTable<TTarget> target,
        [CallerArgumentExpression(nameof(ids))] string field = "")
        where T : DataRecord, new() where TTarget : DataRecord, new() =>
        Points(rows, ids, id => target.ByIndex(id) != null, "the table " + target.Name, field);

    void Points<T>(DataTable<T> rows, Func<T, IEnumerable<int>> ids, Func<int, bool> exists, string target,
        [CallerArgumentExpression(nameof(ids))] string field = "")
        where T : DataRecord, new()
    {
        foreach (var row in rows)
            foreach (int id in ids(row))
                if (id != 0 && !exists(id))
                    problems.Add($"{rows.Name} {row.Index}: {Plain(field)} names {id}, which isn't in {target}");
    }

    /// <summary>Says that ids in a table's rows are texts; a needed one is never 0.</summary>
    void Texts<T>(DataTable<T> rows, Func<T, IEnumerable<int>> ids, bool needed = true,
        [CallerArgumentExpression(nameof(ids))] string field = "") where T : DataRecord, new()
    {
        foreach (var row in rows)
            foreach (int id in ids(row))
                if ((needed || id != 0) && string.IsNullOrEmpty(data._stringDataTable.ByIndex(id)?.NameUS))
                    problems.Add($"{rows.Name} {row.Index}: {Plain(field)} names the text {id}, which doesn't exist");
    }

    /// <summary>Says what must be true of every row.</summary>
    void Must<T>(DataTable<T> rows, Func<T, bool> rule, string message) where T : DataRecord, new()
    {
        foreach (var row in rows) if (!rule(row)) problems.Add($"{rows.Name} {row.Index}: {message}");
    }

    /// <summary>Says that rewards in a table's rows can be paid.</summary>
    void Rewards<T>(DataTable<T> rows, Func<T, IEnumerable<(REWARDTYPE Type, int Id)>> rewards)
        where T : DataRecord, new()
    {
        foreach (var row in rows)
            foreach (var (type, id) in rewards(row))
                if (type switch
                {
                    REWARDTYPE.ITEM or REWARDTYPE.GACHA => !IsItem(id),
                    REWARDTYPE.SHOP or REWARDTYPE.POPUPSHOP => data.GetShopData(id) == null,
                    _ => !Enum.IsDefined(type)
                }) problems.Add($"{rows.Name} {row.Index}: the reward {type} {id} doesn't exist");
    }

    bool IsItem(int id) => data.GetItemData(id) != null;
    bool IsSkill(int id) => data.IsActiveSkillData(id) || data.IsPassiveSkillData(id);
    bool IsProduct(PRODUCTTYPE type, int id) => type switch
    {
        PRODUCTTYPE.ITEM or PRODUCTTYPE.GACHA => IsItem(id),
        PRODUCTTYPE.SKILL or PRODUCTTYPE.SKILL_7DAYS => IsSkill(id),
        _ => true
    };

    /// <summary>"row => [row.SetIndex]" is the field SetIndex.</summary>
    static string Plain(string lambda) =>
        lambda[(lambda.IndexOf("=>", StringComparison.Ordinal) + 2)..].Replace("row.", "").Trim(' ', '[', ']', '.');

    /// <summary>What the game puts into a text must have its place in every language.</summary>
    void Placeholders()
    {
        foreach (var text in data._stringDataTable)
            foreach (var column in GameLanguage.Columns)
                if (Places(text.Name(column)) != Places(text.NameUS)
                    || Places(text.Description(column)) != Places(text.DescriptionUS))
                    problems.Add($"String {text.Index}: {column} has other places for values than \"{text.NameUS}\"");

        static int Places(string text) => Enumerable.Range(0, 8).Sum(i => text.Contains($"{{{i}}}") ? 1 << i : 0);
    }

    void ResultCodes()
    {
        foreach (var code in typeof(ERR_ID).GetFields(BindingFlags.Public | BindingFlags.Static)
            .Where(f => f.IsLiteral && f.FieldType == typeof(int)))
            if (code.GetRawConstantValue() is int and not 0 and var id
                && string.IsNullOrEmpty(data._stringDataTable.ByIndex(id)?.NameUS))
                problems.Add($"String: the result code {code.Name} ({id}) has no text");
    }

    /// <summary>The tuning values by which something is divided, or whose 0 closes a part of the game.</summary>
    static readonly FORMULA[] neverZero =
    [
        FORMULA.CRITICALHITCHANCE_MAX, FORMULA.CRITICALDAMAGE_MIN, FORMULA.FACTOR_ARMOR,
        FORMULA.FACTOR_ARMOR_PVP, FORMULA.FACTOR_ELEMENT,
        FORMULA.PVP_FACTOR, FORMULA.WB_FACTOR,
        FORMULA.EXPPER_LV_1, FORMULA.EXPPER_LV_2, FORMULA.EXPPER_LV_3, FORMULA.EXPPER_LV_4, FORMULA.EXPPER_LV_5,
        FORMULA.EXPPER_LV_6, FORMULA.EXPPER_LV_7, FORMULA.RANDOMOPTION_ENHANCELV, FORMULA.REWARD_JOINARENACOUNT,
        FORMULA.SCRAPOFTICKET_MAX, FORMULA.ENHANCEMETERIALMAX, FORMULA.DISPLAYINVENTORY_MAX, FORMULA.GOLD_MAX,
        FORMULA.RUBY_MAX, FORMULA.TOPAZ_MAX, FORMULA.FRIENDSHIPPOINT_MAX,
        FORMULA.ACTIONPOINT_MAX, FORMULA.EVENT_MONEY_MAX, FORMULA.ACTIONPOINT_AUTORECOVERY_MAX,
        FORMULA.ACTIONPOINT_AUTORECOVERY_PERIOD, FORMULA.CORPSBATTLETICKET_AUTORECOVERY_MAX,
        FORMULA.INFINITE_TICKET_LIMIT,
        FORMULA.INFINITE_TICKET_RECOVERY_PERIOD, FORMULA.ARENATICKET_MAX, FORMULA.WB_TICKET_MAX,
        FORMULA.WB_INGAME_TIMELIMIT, FORMULA.STAGE_REVIVAL_LIMIT, FORMULA.CHAT_REFRESH_TIME,
        FORMULA.NOTICE_REFRESH_TIME, FORMULA.GAMEFRIEND_MAXLIMIT, FORMULA.ENDZONENO, FORMULA.MASK_BUFF
    ];

    /// <summary>The tuning values that every character level needs.</summary>
    static readonly FORMULA[] everyLevel =
        [
            FORMULA.LIMIT_DEFRATE, FORMULA.BATTLECORPS_TIMELIMIT_INGAME,
            FORMULA.LEVELUP_REWARD_ACTIONPOINT, FORMULA.LEVELUP_REWARD_RUBY
        ];

    void TuningValues()
    {
        var given = data._formulaDataTable.Select(row => row.Name).ToHashSet();
        foreach (var key in Enum.GetValues<FORMULA>().Where(key => key != FORMULA.Max && !given.Contains(key)))
            problems.Add($"Formula: {key} is missing");
        foreach (var key in neverZero.Where(given.Contains))
            if (!(data.GetFormulaValue(key) > 0)) problems.Add($"Formula: {key} must be above 0");
        foreach (var key in everyLevel.Where(given.Contains))
            for (int level = 1; level <= GlobalConst.CharMaxLevel; level++)
                if (!(data.GetFormulaValueByLevel(key, level) > 0))
                {
                    problems.Add($"Formula: {key} has no value above 0 at level {level}");
                    break;
                }
        Must(data._formulaDataTable, row => Enum.IsDefined(row.Name), "the key is unknown");
        if (data.GetFormulaValue(FORMULA.CHAT_BAN_LIMIT_COUNTPERSEC) < 2)
            problems.Add("Formula: CHAT_BAN_LIMIT_COUNTPERSEC must be 2 or more");
        if (data.GetFormulaValue(FORMULA.ENABLECOMPOSE_ENHANCELVMIN) >= 99)
            problems.Add("Formula: ENABLECOMPOSE_ENHANCELVMIN must be below 99");
    }
}
