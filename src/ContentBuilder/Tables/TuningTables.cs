using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The numbers of the rules, and how the abilities are called and written.</summary>
static class TuningTables
{
    public static void Add(TableBook book)
    {
        int index = 0;
        foreach (var row in book.Sheet("tables/tuning"))
            book.Add(new FormulaData
            {
                Index = ++index, Name = row.Member<FORMULA>("key"),
                Value = double.Parse(row["value"], System.Globalization.CultureInfo.InvariantCulture),
                MinLv = row.Int("from"), MaxLv = row.Int("to")
            });

        foreach (var row in book.Sheet("tables/abilities"))
            Ability((int)row.Member<ABILITY>("ability"), row["English"], row["Korean"], row["unit"] == "%");
        // the bonuses of the special skills, three a skill
        for (int skill = 1; skill <= 15; skill++)
            foreach (var (offset, english, korean) in new[]
            {
                (0, "Damage", "피해"), (1, "Critical Chance", "치명타 확률"), (2, "Critical Damage", "치명타 피해")
            })
            {
                Ability((int)ABILITY.INC_SKILLDMGRATE1 + (skill - 1) * 3 + offset, $"Skill {skill} {english}",
                    $"기술 {skill} {korean}", true);
            }

        // screens write rates without their sign, so the name has it
        void Ability(int id, string english, string korean, bool rate) => book.Add(new AbilityData
        {
            Index = id, StringIndex = book.Text(id, english + (rate ? Rate : ""), korean + (rate ? Rate : "")),
            numbertype = rate ? NUMBERTYPE.PERCENT : NUMBERTYPE.INT
        });
    }

    /// <summary>Ends the name of an ability that is a percentage.</summary>
    public const string Rate = " (%)";
}
