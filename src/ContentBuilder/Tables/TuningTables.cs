using Brightmere.GameData;

namespace Brightmere.ContentBuilder;

/// <summary>The numbers of the rules, and how the abilities are called and written.</summary>
static class TuningTables
{
    public static void Add(TableBook book)
    {
        int index = 0;
        foreach (var row in book.Sheet("tables/tuning"))
            book.Add(new FormulaData { Index = ++index, Name = row.Member<FORMULA>("key"),
                Value = double.Parse(row["value"], System.Globalization.CultureInfo.InvariantCulture), MinLv = row.Int("from"), MaxLv = row.Int("to") });

        foreach (var row in book.Sheet("tables/abilities"))
        {
            var ability = row.Member<ABILITY>("ability");
            book.Add(new AbilityData { Index = (int)ability, StringIndex = book.Text((int)ability, row["English"], row["Korean"]),
                numbertype = row["unit"] == "%" ? NUMBERTYPE.PERCENT : NUMBERTYPE.INT });
        }
        // the bonuses of the special skills, three a skill
        for (int skill = 1; skill <= 15; skill++)
            foreach (var (offset, english, korean) in new[] { (0, "Damage", "피해"), (1, "Critical Chance", "치명타 확률"), (2, "Critical Damage", "치명타 피해") })
            {
                int id = (int)ABILITY.INC_SKILLDMGRATE1 + (skill - 1) * 3 + offset;
                book.Add(new AbilityData { Index = id, StringIndex = book.Text(id, $"Skill {skill} {english}", $"기술 {skill} {korean}"),
                    numbertype = NUMBERTYPE.PERCENT });
            }
    }
}
