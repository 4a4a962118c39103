using System.Buffers;
using System.Reflection;

[assembly: CollectionBehavior(DisableTestParallelization = true)]

namespace Brightmere.GameData.Tests;

public sealed class DataFileTests : IDisposable
{
    readonly List<string> errors = [];

    public DataFileTests() => GameHost.Error = errors.Add;
    public void Dispose() => (GameHost.Error, GameHost.ReadContent) = (Console.Error.WriteLine, _ => null);

    static byte[] Bytes(DataRecord row)
    {
        var bytes = new ArrayBufferWriter<byte>();
        row.Write(new DataCodec(bytes));
        return bytes.WrittenSpan.ToArray();
    }

    /// <summary>Gives every field of a row, its lists and its groups a value of its own.</summary>
    static object Fill(object target, ref int next)
    {
        if (target is StringData text)
            foreach (var column in GameLanguage.Columns)
                (text.Name(column), text.Description(column)) = ($"name {next++}", $"설명 {next++}");
        foreach (var field in target.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance))
            if (field.FieldType.IsArray)
            {
                // only groups have none
                var list = (Array?)field.GetValue(target) ?? Array.CreateInstance(field.FieldType.GetElementType()!, 4);
                field.SetValue(target, list);
                for (int i = 0; i < list.Length; i++)
                    list.SetValue(Value(field.FieldType.GetElementType()!, ref next), i);
            }
            else field.SetValue(target, Value(field.FieldType, ref next));
        return target;
    }

    static object Value(Type type, ref int next) => type.IsEnum ? Enum.ToObject(type, next++)
        : type == typeof(string) ? $"text {next++}" : type == typeof(bool) ? next++ % 2 == 0
        : type.IsPrimitive ? Convert.ChangeType(next++, type) : Fill(Activator.CreateInstance(type)!, ref next);

    [Fact]
    public void Every_field_of_every_table_comes_back_from_the_file()
    {
        var written = new DataMgr();
        int next = 1;
        foreach (var table in written.Tables)
            for (int i = 0; i < 2; i++)
                ((System.Collections.IList)table).Add(
                    Fill(Activator.CreateInstance(table.GetType().GetGenericArguments()[0])!, ref next));
        // the file has no place for these two
        foreach (var mask in written._maskDataTable) mask.ItemType = ITEMTYPE.NONE;
        foreach (var chest in written._chestItemDataTable) chest.AtlasName = "";
        var read = new DataMgr();
        Assert.True(read.readGameData(DataFile.Write(written.Tables)));
        Assert.Equal(54, read.Tables.Count);
        foreach (var (before, after) in written.Tables.Zip(read.Tables))
            Assert.Equal(before.Records.Select(Json), after.Records.Select(Json));

        static string Json(DataRecord row) =>
            System.Text.Json.JsonSerializer.Serialize(row, row.GetType(),
                new System.Text.Json.JsonSerializerOptions { IncludeFields = true });
    }

    [Fact]
    public void Rows_have_the_lengths_that_the_format_fixes()
    {
        (DataRecord Row, int Length)[] rows =
        [
            (new EXPData(), 47 * 4), (new MerchantData(), 16 + 55 * 29), (new ItemPocketData(), (4 + 200) * 4),
            (new StringData(), 4 + 2 * GameLanguage.All.Length), (new ArenaData(), (9 + 50) * 4),
            (new PCData(), 4 * (10 + 8 + 2 + 3 + 2 + 10 + 2 + 5 + 4 + 3 + 6 + 1 + 1) + 3),
            (new ShopRandomBoardData(), 36), (new ShopRandomBoxData(), 37), (new FormulaData(), 24),
            (new WorldBossData(), 5 * 4 + 8 + 5), (new QuestData(), 4 * (3 + 3 + 1 + 3 + 5 + 3 + 18 + 1) + 2),
            (new ShopSubscriptionData(), 52)
        ];
        foreach (var (row, length) in rows)
            Assert.True(length == Bytes(row).Length, $"{row.GetType().Name}: {Bytes(row).Length} bytes, not {length}");
        Assert.Throws<InvalidDataException>(
            () => Bytes(new StageData { FirstClearReward_1Star_SpotIndex = new int[6] }));
        Assert.Equal(Bytes(new StageData()), Bytes(new StageData { StructDROP = [], ComboGoal = [] }));
    }

    static byte[] Container(Action<BinaryWriter> write)
    {
        var plain = new MemoryStream();
        using var writer = new BinaryWriter(plain);
        writer.Write(7L);
        write(writer);
        return Obfuscation.Util.Encrypt(plain.ToArray());
    }

    [Fact]
    public void Damaged_files_end_in_one_error_that_names_the_table()
    {
        var data = new DataMgr();
        var good = new DataMgr();
        good.Add(new AbilityData { Index = 5 });
        good.Add(new CityNPCData { Index = 9, ImageIndex = "maro" }, new CityNPCData { Index = 10 });
        byte[] file = DataFile.Write([good._abilityDataTable, good._cityNPCDataTable]),
            plain = Obfuscation.Util.Decrypt(file);
        for (int length = 0; length < plain.Length; length++)
        {
            errors.Clear();
            Assert.False(data.readGameData(Obfuscation.Util.Encrypt(plain.AsSpan(0, length))));
            Assert.Single(errors);
        }
        Assert.Contains("CityNPC", errors[0]);
        Assert.Equal(5, data._abilityDataTable.Single().Index);

        (byte[] File, string Named)[] foreign =
        [
            ([1, 2, 3], "data file"), (new byte[64], "data file"), (file[..^16], "data file"),
            (Container(w => { w.Write(1); w.Write("Equipment"); w.Write(int.MaxValue); }), "Equipment"),
            (Container(w =>
            {
                w.Write(int.MaxValue);
                w.Write("cityNPC");
                w.Write(1);
                w.Write(3);
                w.Write(4);
                w.Write([0xFF, 0xFF, 0xFF, 0xFF, 0x07]);
            }), "CityNPC"),
            (Container(w => { w.Write(1); w.Write("Weather"); w.Write(0); }), "Weather")
        ];
        foreach (var (bytes, named) in foreign)
        {
            errors.Clear();
            Assert.False(data.readGameData(bytes));
            Assert.Contains(named, Assert.Single(errors));
        }
        // the row that was cut off keeps what was read of it
        Assert.Equal((3, 4, ""), (data._cityNPCDataTable[0].Index, data._cityNPCDataTable[0].StringIndex,
            data._cityNPCDataTable[0].ImageIndex));
    }

    [Fact]
    public void Tables_are_replaced_whatever_the_case_of_their_names_and_tuning_values_add_up()
    {
        var data = new DataMgr();
        data.Add(new MineData { Index = 1 });
        byte[] file = Container(w =>
        {
            w.Write(4);
            w.Write("MINE"); w.Write(0);
            w.Write("string"); w.Write(1); w.Write(12);
            for (int i = 0; i < 2 * GameLanguage.All.Length; i++) w.Write(i == 8 ? @"one\ntwo" : "");
            foreach (double value in (double[])[2.5, 9])
            {
                w.Write("Formula");
                w.Write(1);
                w.Write(0);
                w.Write((int)FORMULA.GOLD_MAX);
                w.Write(value);
                w.Write(1);
                w.Write(9);
            }
        });
        Assert.True(data.readGameData(file));
        Assert.Empty(data._mineDataTable);
        Assert.Equal("one\ntwo", data.GetStringNameData(12));
        Assert.Equal((2.5, 2), (data.GetFormulaValue(FORMULA.GOLD_MAX), data._formulaDataTable.Count));
        Assert.True(data.readGameData(Container(w => w.Write(-1))));
    }

    [Fact]
    public void A_full_load_copies_the_tuning_values_and_a_second_one_keeps_nothing_old()
    {
        var authored = new DataMgr();
        authored.Add(new FormulaData { Name = FORMULA.GOLD_MAX, Value = 99.9 },
            new FormulaData { Name = FORMULA.FACTOR_ARMOR, Value = 10 });
        var files = new Dictionary<string, byte[]>
        {
            ["GameData/StringData.bytes"] = DataFile.Write([authored._stringDataTable]),
            ["GameData/GameData.bytes"] = DataFile.Write([authored._formulaDataTable])
        };
        GameHost.ReadContent = files.GetValueOrDefault;
        var data = new DataMgr();
        Assert.True(data.DataLoad());
        Assert.Equal((99, 10f, 0f), (GlobalConst.GOLD_MAX, data.Factor_Armor, data.Factor_WB));
        var server = new DataMgr(); // it reads no texts with the tables
        Assert.True(server.LoadGameDataFromResources(null));
        Assert.Equal(10, server.Factor_Armor);
        authored._formulaDataTable[0].Value = 50;
        files["GameData/GameData.bytes"] = DataFile.Write([authored._formulaDataTable]);
        Assert.True(data.DataLoad());
        Assert.Equal((50, 2), (GlobalConst.GOLD_MAX, data._formulaDataTable.Count));
        files.Remove("GameData/GameData.bytes");
        Assert.False(data.DataLoad());
        Assert.Equal(50, data.GetFormulaValue(FORMULA.GOLD_MAX));
        Assert.Single(errors);
    }
}
