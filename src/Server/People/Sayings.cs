/*
 * Supplies chat lines from two separate sources. Remarks are written out here by language and
 * handed over as a freshly shuffled list, so that a caller can go through them without repeating a
 * line before the list ends. Answers to whispers come one at a time from the world's text table,
 * picked with the world's own dice, and don't depend on the lists here. Nothing is remembered
 * between calls, so the same answer may come twice in a row.
 */
namespace Brightmere.Server;

/// <summary>What the made-up players say in the chat, each in the language that they speak.</summary>
static class Sayings
{
    static readonly Dictionary<string, string[]> remarks = new()
    {
        ["English"] =
        [
            "Third breakfast in Whisperwood. No regrets.", "Who else whispers in the woods even with sound off?",
            "Cobbleheart wants people off the road. I am the road now.",
            "Tip: beat the Willowmask first. Always the Willowmask.", "My squirrel filed a complaint.",
            "Any friends for scouting? I bring snacks.", "That gate told me to wipe my feet. While fighting.",
            "Half past twelve again. Time flies.", "Finally three stars at Bramble Gate!",
            "Does anyone still miss the sun going down?", "Left my boots in Lost Boot Hollow. Obviously.",
            "Lucky Hammer, zero luck.", "Soup queue in Lowgate is longer than the road.",
            "I said hello to Old Toll. He said no.", "If you need a guard for your mine, I'm bored and strong.",
            "Lancehand or Scythehand next? Help me decide.", "The Colossus remembered my name!",
            "One more stage and then sleep. It's always night here anyway.",
            "Postcards from Emberdeep arrive slightly toasted.",
            "Gildbeak is still sitting on it. Nobody tell him.", "Arena echo of me sneezed. So did I.",
            "Just opened a Pearl Chest. It hummed. I hummed back.",
            "Queen Noon asked me a riddle and then answered it wrong."
        ],
        ["Korean"] =
        [
            "속삭임숲에서 세 번째 아침밥이에요. 후회 없어요.", "버들가면부터 잡으세요. 무조건 버들가면부터요.", "탐색 같이 갈 친구 있어요? 간식은 제가 챙길게요.",
            "싸우는 중에 성문이 발 닦으라고 했어요.", "또 열두 시 반이네요. 시간 참 빨라요.", "가시덤불문 별 세 개 드디어 땄어요!", "행운의 망치, 오늘도 운은 없네요.",
            "아랫문 국밥 줄이 길보다 길어요.", "광산 지킬 사람 필요하면 불러 주세요. 심심해요.", "창잡이랑 낫잡이 중에 뭐 키울까요?", "거상이 제 이름을 기억했어요!",
            "한 판만 더 하고 잘게요. 여긴 늘 밤이지만요.", "진주 상자가 흥얼거려서 저도 같이 흥얼거렸어요.", "금부리는 아직도 품고 있어요. 비밀이에요.",
            "장화 한 짝 골에 장화 두고 왔어요. 당연하죠.", "한낮여왕이 수수께끼를 내고 자기가 틀렸어요."
        ],
        ["Japanese"] = ["ささやきの森で三度目の朝ごはんです。", "回復する仮面から倒すのがコツですよ。", "探索に行く友だち、募集中です。おやつあります。",
            "また十二時半ですね。時間が経つのは早い。", "星三つ、やっと取れました！"],
        ["ChineseSimplified"] = ["又在森林里吃早饭了。", "先打会治疗的那个，记住了。", "有人一起去探索吗？我带零食。", "终于拿到三颗星了！"],
        ["ChineseTraditional"] = ["又在森林裡吃早餐了。", "先打會治療的那個，記得喔。", "有人一起去探索嗎？我帶點心。", "終於拿到三顆星了！"],
        ["German"] =
        [
            "Drittes Frühstück im Wald. Ich bereue nichts.", "Erst die Weidenmaske, dann der Rest.",
            "Das Tor sagt, ich soll die Füße abputzen. Mitten im Kampf.",
            "Wieder halb eins. Wie die Zeit vergeht.", "Endlich drei Sterne!"
        ],
        ["French"] =
        [
            "Troisième petit-déjeuner dans la forêt. Aucun regret.", "Toujours battre le soigneur en premier.",
            "Encore midi et demi. Le temps file.",
            "Trois étoiles, enfin\u00a0!"
        ],
        ["Spanish"] =
        [
            "Tercer desayuno en el bosque. Sin remordimientos.", "Primero la máscara que cura, siempre.",
            "¿Alguien para explorar? Llevo merienda.",
            "Otra vez las doce y media. Cómo pasa el tiempo.", "¡Tres estrellas, por fin!"
        ],
        ["Portuguese"] =
        [
            "Terceiro café da manhã na floresta. Sem arrependimentos.", "Primeiro a máscara que cura, sempre.",
            "Alguém para explorar? Levo lanche.",
            "Três estrelas, finalmente!"
        ],
        ["Russian"] =
        [
            "Третий завтрак в лесу. Ни о чём не жалею.", "Сначала бейте того, кто лечит.",
            "Опять половина первого. Как летит время.",
            "Наконец-то три звезды!"
        ],
        ["Indonesian"] =
        [
            "Sarapan ketiga di hutan. Tidak menyesal.", "Kalahkan yang menyembuhkan dulu, ya.",
            "Ada yang mau ikut menjelajah? Aku bawa camilan.",
            "Akhirnya tiga bintang!"
        ],
        ["Thai"] = ["อาหารเช้ามื้อที่สามในป่าแล้ว ไม่เสียใจเลย", "จัดการตัวที่รักษาก่อนนะ",
            "ใครไปสำรวจด้วยกันบ้าง มีขนมให้", "ได้สามดาวแล้ว!"],
        ["Vietnamese"] =
        [
            "Bữa sáng thứ ba trong rừng. Không hối hận.", "Hãy đánh kẻ hồi máu trước nhé.",
            "Ai đi thám hiểm cùng không? Mình mang đồ ăn vặt.",
            "Cuối cùng cũng được ba sao!"
        ]
    };

    /// <summary>
    /// The dice give 0 to 4, so the ids run from 311121 to 311125 and must follow one another
    /// without a gap. They lie beyond the ids 311101 to 311108, which the neighbours' letters use
    /// in the same table; raise the count only together with the texts.
    /// </summary>
    const int FirstAnswer = 311_121, Answers = 5;

    /// <summary>All that somebody of this language may say, in any order.</summary>
    public static string[] Remarks(Random dice, string language)
    {
        // The spread makes a copy, which matters because the shuffle works in place and the stored
        // lists are shared by all callers. An unknown language falls back to English, but a null
        // one throws in the lookup.
        string[] lines = [.. remarks.GetValueOrDefault(language) ?? remarks["English"]];
        dice.Shuffle(lines);
        // The length depends on the language, from 4 lines to 23 in English, so a caller must not
        // count on a fixed number. The array is the caller's own to change.
        return lines;
    }

    /// <summary>A reply to a whisper.</summary>
    public static string Answer(World world, string language) =>
        world.Text(FirstAnswer + world.Dice.Next(Answers), language).Name;
}
