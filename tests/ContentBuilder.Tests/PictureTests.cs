using Brightmere.Engine;

namespace Brightmere.ContentBuilder.Tests;

[Collection("authored tables")]
public sealed class PictureTests(AuthoredTables tables)
{
    /// <summary>Sprites that screens name in code, some with a number, a class or a country put in.</summary>
    const string NamedInCode = """
        icon_ruby icon_topaz icon_wing icon_fp icon_vip icon_gold lot_equipment_1 icon_eventmoney icon_guild_point icon_corps icon_gold_off icon_ruby_off star_off icon_star icon_star_0
        face_lambast face_phaedra face_reaper face_gm element_none element_fire element_ice element_poison element_electricity element_light jewel_atk jewel_def m_g m_h icon_big icon_small
        icon_bg icon_bg2 icon_bg3 icon_bg_1 icon_bg_2 icon_bg_3 icon_bg_4 icon_bg_5 icon_bg_6 icon_bg_7 icon_item_01 icon_item_02 icon_item_03 icon_item_04 icon_item_05 icon_item_06 icon_item_07 icon_item_08
        icon_grade_1 icon_grade_2 icon_grade_3 boss_bg_1 boss_bg_2 boss_bg_3 boss_bg_4 text_timeout text_fail text_die text_complete c_good c_great c_amazing c_perfect inven_man inven_woman
        chest_bad chest_good chest_open_bad chest_open lock icon_lobby_wandershop mine_empty mine_attack mine_icon_empty mine_icon_attack mine_mine mine_mine_finish
        icon_quest_new icon_quest_ing icon_quest_main icon_quest_sub icon_quest_search shop_card shop_card_spe shop_ruby_3 shop_wing_3 shop_gold_3 btn_b btn_y bg_list
        spot_main_1 spot_main_2 spot_main_3 spot_main_off spot_boss_sub_1 spot_boss_sub_2 spot_boss_sub_3 spot_boss_sub_off spot_boss_1 spot_boss_2 spot_boss_3 spot_boss_off
        lang_kr lang_cn lang_tw lang_jp lang_us lang_es lang_de lang_fr lang_ru lang_pt lang_vn lang_th lang_id lang_kr_t lang_id_t UI_FLAG_kr UI_FLAG_us
        """;

    [Fact]
    public void Every_sprite_that_code_names_is_painted_and_no_name_is_used_twice()
    {
        var names = PictureSteps.Atlases.SelectMany(PictureSteps.Sprites).ToList();
        Assert.Empty(names.GroupBy(n => n).Where(g => g.Count() > 1).Select(g => g.Key));
        Assert.Empty(NamedInCode.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries).Except(names));
        Assert.Empty(tables.Data._cityNPCDataTable.Select(npc => "face_" + npc.ImageIndex).Except(names));
    }

    [Fact]
    public void A_painted_atlas_is_read_back_with_its_sizes_and_pixels()
    {
        string folder = Directory.CreateTempSubdirectory("atlas").FullName;
        try
        {
            var step = PictureSteps.All.Single(s => s.Name == "pictures flag");
            step.Make(new ContentOutput(tables.Project, folder));
            var sprites = new SpriteLibrary(folder);
            var flag = sprites.Find("UI_FLAG_jp", "flag")!;
            Assert.Equal((45, 30), (flag.Width, flag.Height));
            Assert.Equal(PictureSteps.Sprites("flag").Order(), sprites.All.Select(s => s.Name).Order());
        }
        finally { Directory.Delete(folder, recursive: true); }
    }
}
