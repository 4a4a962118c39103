using System.Globalization;
using Brightmere.GameData;
using SkiaSharp;
using static Brightmere.ContentBuilder.Pictures.Paint;

namespace Brightmere.ContentBuilder.Pictures;

/// <summary>
/// Flags of countries, each written as a line of shapes on a field of 45 by 30: "h" and "v" bands across and down, "+"
/// a cross (colour, middle x, width), "x" a slanting cross, "t" a triangle at the pole, "r" a box, "c" a disc, "s" a
/// star, "m" a crescent and "d" a diamond. Coats of arms are left out or hinted at,
/// as nobody could read them at this size.
/// </summary>
static class Flags
{
    const string all = """
        ad v:10069F,FEDD00,D50032
        ae h:00732F,FFFFFF,000000 r:FF0000,0,0,11,30
        am h:D90012,0033A0,F2A800
        ar h:74ACDF,FFFFFF,74ACDF c:F6B40E,22.5,15,3.4
        at h:ED2939,FFFFFF,ED2939
        au h:00008B x:FFFFFF,3,22,15 +:FFFFFF,11,5,22,15 +:C8102E,11,3,22,15 s:FFFFFF,11,23,3.6 s:FFFFFF,34,6,2.2 s:FFFFFF,29,13,2.2 s:FFFFFF,39,12,2.2 s:FFFFFF,34,24,2.2
        az h:00B5E2,EF3340,509E2F m:FFFFFF,EF3340,21.5,15,4 s:FFFFFF,26,15,2.4
        ba h:002395 t:FECB00,32
        bd h:006A4E c:F42A41,20,15,9
        be v:000000,FDDA24,EF3340
        bg h:FFFFFF,00966E,D62612
        bo h:D52B1E,F9E300,007934
        br h:009C3B d:FFDF00,22.5,15,19,12 c:002776,22.5,15,6
        by h:C8313E,C8313E,4AA657 r:FFFFFF,0,0,5,30
        ca v:FF0000,FFFFFF,FFFFFF,FF0000 s:FF0000,22.5,15,7.5
        ch h:DA291C r:FFFFFF,19.5,6,6,18 r:FFFFFF,13.5,12,18,6
        ci v:F77F00,FFFFFF,009E60
        cl h:FFFFFF,D52B1E r:0039A6,0,0,15,15 s:FFFFFF,7.5,7.5,4
        cn h:DE2910 s:FFDE00,8,8,5 s:FFDE00,15.5,3.5,1.7 s:FFDE00,18.5,7,1.7 s:FFDE00,18.5,11.5,1.7 s:FFDE00,15.5,15,1.7
        co h:FCD116,FCD116,003893,CE1126
        cr h:002B7F,FFFFFF,CE1126,CE1126,FFFFFF,002B7F
        cu h:002A8F,FFFFFF,002A8F,FFFFFF,002A8F t:CF142B,17 s:FFFFFF,6,15,3.6
        cy h:FFFFFF c:D57800,22.5,13,6
        cz h:FFFFFF,D7141A t:11457E,22
        de h:000000,DD0000,FFCE00
        dk h:C8102E +:FFFFFF,16,4
        do h:002D62,CE1126 r:CE1126,0,15,22.5,15 r:002D62,22.5,15,22.5,15 r:CE1126,22.5,0,22.5,15 +:FFFFFF,22.5,4
        dz v:006233,FFFFFF m:D21034,FFFFFF,21.5,15,6 s:D21034,25.5,15,3
        ec h:FFDD00,FFDD00,034EA2,ED1C24
        ee h:0072CE,000000,FFFFFF
        eg h:CE1126,FFFFFF,000000 c:C09300,22.5,15,3
        es h:AA151B,F1BF00,F1BF00,AA151B r:AA151B,11,12,4,6
        et h:078930,FCDD09,DA121A c:0F47AF,22.5,15,6 s:FCDD09,22.5,15,4.6
        fi h:FFFFFF +:003580,16,7
        fr v:0055A4,FFFFFF,EF4135
        gb h:012169 x:FFFFFF,6 x:C8102E,2 +:FFFFFF,22.5,10 +:C8102E,22.5,6
        ge h:FFFFFF +:FF0000,22.5,5 r:FF0000,9,6,4,1.4 r:FF0000,10.3,4.7,1.4,4 r:FF0000,32,6,4,1.4 r:FF0000,33.3,4.7,1.4,4 r:FF0000,9,22.6,4,1.4 r:FF0000,10.3,21.3,1.4,4 r:FF0000,32,22.6,4,1.4 r:FF0000,33.3,21.3,1.4,4
        gh h:CE1126,FCD116,006B3F s:000000,22.5,15,5
        gr h:0D5EAF,FFFFFF,0D5EAF,FFFFFF,0D5EAF,FFFFFF,0D5EAF,FFFFFF,0D5EAF r:0D5EAF,0,0,16.7,16.7 r:FFFFFF,6.7,0,3.3,16.7 r:FFFFFF,0,6.7,16.7,3.3
        gt v:4997D0,FFFFFF,4997D0
        hk h:DE2910 s:FFFFFF,22.5,15,8
        hr h:FF0000,FFFFFF,171796 r:FF0000,19,9,7,9
        hu h:CE2939,FFFFFF,477050
        id h:CE1126,FFFFFF
        ie v:169B62,FFFFFF,FF883E
        il h:FFFFFF,0038B8,FFFFFF,FFFFFF,FFFFFF,FFFFFF,0038B8,FFFFFF s:0038B8,22.5,15,5
        in h:FF9933,FFFFFF,138808 c:000080,22.5,15,3.8 c:FFFFFF,22.5,15,2.8 c:000080,22.5,15,0.9
        iq h:CE1126,FFFFFF,000000 r:007A3D,14,13.5,17,3
        ir h:239F40,FFFFFF,DA0000 c:DA0000,22.5,15,2.4
        is h:02529C +:FFFFFF,16,7 +:DC1E35,16,3.4
        it v:009246,FFFFFF,CE2B37
        jm h:009B3A x:FED100,5
        jo h:000000,FFFFFF,007A3D t:CE1126,22 s:FFFFFF,7,15,2.4
        jp h:FFFFFF c:BC002D,22.5,15,8.6
        ke h:000000,000000,BB0000,BB0000,006600,006600 d:BB0000,22.5,15,4,10
        kh h:032EA1,E00025,E00025,032EA1 r:FFFFFF,14,12,17,7
        kr h:FFFFFF c:CD2E3A,22.5,15,7.6 y:0047A0,22.5,15,7.6 r:000000,8,5,6,1.2 r:000000,8,7.2,6,1.2 r:000000,8,9.4,6,1.2 r:000000,31,5,6,1.2 r:000000,31,7.2,6,1.2 r:000000,8,20,6,1.2 r:000000,8,22.2,6,1.2 r:000000,31,20,6,1.2 r:000000,31,22.2,6,1.2 r:000000,31,24.4,6,1.2
        kw h:007A3D,FFFFFF,CE1126 t:000000,11
        kz h:00AFCA c:FEC50C,22.5,14,6
        la h:CE1126,002868,002868,CE1126 c:FFFFFF,22.5,15,6
        lb h:ED1C24,FFFFFF,FFFFFF,ED1C24 s:00A651,22.5,15,6
        lk h:8D153A r:FFBE29,0,0,15,30 r:005641,1.5,1.5,6,27 r:DF7500,7.5,1.5,6,27 c:FFBE29,30,15,6
        lt h:FDB913,006A44,C1272D
        lu h:ED2939,FFFFFF,00A1DE
        lv h:9E3039,9E3039,FFFFFF,9E3039,9E3039
        ma h:C1272D s:006233,22.5,15,7
        md v:0046AE,FFD200,CC092F
        mm h:FECB00,34B233,EA2839 s:FFFFFF,22.5,15,8
        mn v:C4272F,015197,C4272F c:F9CF02,7.5,15,3
        mo h:00785E s:FFFFFF,22.5,16,6
        mx v:006847,FFFFFF,CE1126 c:8B5A2B,22.5,15,3.4
        my h:CC0001,FFFFFF,CC0001,FFFFFF,CC0001,FFFFFF,CC0001,FFFFFF,CC0001,FFFFFF,CC0001,FFFFFF,CC0001,FFFFFF r:010066,0,0,22.5,17 m:FFCC00,010066,9,8.5,5 s:FFCC00,15,8.5,4
        ng v:008751,FFFFFF,008751
        nl h:AE1C28,FFFFFF,21468B
        no h:BA0C2F +:FFFFFF,16,7.5 +:00205B,16,3.6
        np h:FFFFFF t:003893,36 t:DC143C,32
        nz h:00247D x:FFFFFF,3,22,15 +:FFFFFF,11,5,22,15 +:CC142B,11,3,22,15 s:CC142B,34,6,2.4 s:CC142B,29,13,2.4 s:CC142B,39,12,2.4 s:CC142B,34,24,2.4
        pa h:FFFFFF r:DA121A,22.5,0,22.5,15 r:072357,0,15,22.5,15 s:072357,11,7.5,3.6 s:DA121A,34,22.5,3.6
        pe v:D91023,FFFFFF,D91023
        ph h:0038A8,CE1126 t:FFFFFF,26 c:FCD116,8,15,3.6
        pk h:01411C r:FFFFFF,0,0,11,30 m:FFFFFF,01411C,27,15,7 s:FFFFFF,32,11,3
        pl h:FFFFFF,DC143C
        pr h:ED0000,FFFFFF,ED0000,FFFFFF,ED0000 t:0050F0,22 s:FFFFFF,7,15,4
        pt v:006600,006600,FF0000,FF0000,FF0000 c:FFFF00,18,15,5 r:FF0000,16,12.5,4,5
        py h:D52B1E,FFFFFF,0038A8 c:009B3A,22.5,15,2.6
        qa h:8D1B3D r:FFFFFF,0,0,14,30
        ro v:002B7F,FCD116,CE1126
        rs h:C6363C,0C4076,FFFFFF c:FFFFFF,16,13,4 c:C6363C,16,13,3
        ru h:FFFFFF,0039A6,D52B1E
        sa h:006C35 r:FFFFFF,12,11,21,3.4 r:FFFFFF,14,19,17,1.4
        se h:006AA7 +:FECC00,16,6
        sg h:ED2939,FFFFFF m:FFFFFF,ED2939,9,7.5,5 s:FFFFFF,14,7.5,2.6
        si h:FFFFFF,005DA4,ED1C24 c:005DA4,12,10,3.4
        sk h:FFFFFF,0B4EA2,EE1C25 r:EE1C25,8,8,10,12 r:FFFFFF,12,10,2,8 r:FFFFFF,10,12,6,2
        sn v:00853F,FDEF42,E31B23 s:00853F,22.5,15,4
        th h:A51931,F4F5F8,2D2A4A,2D2A4A,F4F5F8,A51931
        tn h:E70013 c:FFFFFF,22.5,15,8 m:E70013,FFFFFF,22,15,5.4 s:E70013,25,15,3
        to h:C10000 r:FFFFFF,0,0,19,14 r:C10000,7.7,2.5,3.6,9 r:C10000,5,5.2,9,3.6
        tr h:E30A17 m:FFFFFF,E30A17,16,15,7.4 s:FFFFFF,25.5,15,3.6
        tw h:FE0000 r:000095,0,0,22.5,15 s:FFFFFF,11.2,7.5,6
        ua h:0057B7,FFD700
        us h:B22234,FFFFFF,B22234,FFFFFF,B22234,FFFFFF,B22234,FFFFFF,B22234,FFFFFF,B22234,FFFFFF,B22234 r:3C3B6E,0,0,20,16.2 s:FFFFFF,4,3.6,1.6 s:FFFFFF,10,3.6,1.6 s:FFFFFF,16,3.6,1.6 s:FFFFFF,7,8,1.6 s:FFFFFF,13,8,1.6 s:FFFFFF,4,12.4,1.6 s:FFFFFF,10,12.4,1.6 s:FFFFFF,16,12.4,1.6
        uy h:FFFFFF,0038A8,FFFFFF,0038A8,FFFFFF,0038A8,FFFFFF r:FFFFFF,0,0,15,17 c:FCD116,7.5,8.5,5
        uz h:0099B5,FFFFFF,1EB53A
        ve h:FFCC00,00247D,CF142B s:FFFFFF,22.5,15,2.6 s:FFFFFF,16,17,2 s:FFFFFF,29,17,2
        vn h:DA251D s:FFFF00,22.5,15,8.6
        za h:DE3831,DE3831,002395,002395 r:FFFFFF,10,10,35,10 r:007A4D,12,12,33,6 t:007A4D,24 t:FFB612,18 t:000000,14
        """;

    public static void Make(SpriteBook book)
    {
        var lines = all.Split('\n').ToDictionary(l => l[..2], l => l[3..]);
        foreach (var (country, shapes) in lines) book.Add("UI_FLAG_" + country, 45, 30, c => Flag(c, shapes), 2);
        foreach (var language in GameLanguage.All)
        {
            string key = language.Country, name = language.OwnName;
            // "lang_kr" is the button of the list, "lang_kr_t" the short one for a row of switches.
            book.Add("lang_" + key, 210, 56, c =>
            {
                Plate(c, 210, 56);
                using (c.At(12, 13)) Flag(c, lines[key]);
                Write(c, name, 134, 28, 22, 138);
            }, 3);
            book.Add($"lang_{key}_t", 92, 72, c =>
            {
                Plate(c, 92, 72);
                using (c.At(23.5f, 8)) Flag(c, lines[key]);
                Write(c, name, 46, 54, 15, 84);
            }, 3);
        }
    }

    static void Plate(SKCanvas c, float w, float h)
    {
        c.Soft(Cut(0, 0, w, h, 8), Palette.Ink.Fade(0.6f), 4, 1);
        c.Fill(Cut(0, 0, w, h, 8), Palette.Steel.Darker(0.2f), Palette.Raised);
        c.Line(Cut(1, 1, w - 2, h - 2, 7.5f), 1.6f, Palette.Mist.Fade(0.7f), Palette.Steel);
    }

    static void Write(SKCanvas c, string text, float x, float y, float size, float most)
    {
        using var face = Typefaces.BoldFor(text);
        using var font = new SKFont(face, size);
        float width = font.MeasureText(text);
        if (width > most) { font.Size *= most / width; width = most; }
        using var shaper = new SkiaSharp.HarfBuzz.SKShaper(face);
        using var paint = new SKPaint { IsAntialias = true, Color = Palette.Ink };
        float left = x - width / 2, base1 = y + font.Size * 0.36f;
        foreach (var (dx, dy) in new[] { (0f, 1.5f), (0, 0) })
        {
            paint.Color = dy > 0 ? Palette.Ink : Palette.Ivory;
            SkiaSharp.HarfBuzz.CanvasExtensions.DrawShapedText(c, shaper, text, left + dx,
                base1 + dy, SKTextAlign.Left, font, paint);
        }
    }

    static void Flag(SKCanvas c, string shapes)
    {
        var field = Cut(0, 0, 45, 30, 3);
        c.Soft(field, Palette.Ink.Fade(0.8f), 3, 1.5f);
        c.Save();
        c.ClipPath(field, SKClipOperation.Intersect, true);
        foreach (string shape in shapes.Split(' ', StringSplitOptions.RemoveEmptyEntries))
            Shape(c, shape[0], shape[2..].Split(','));
        // The cloth catches a little light.
        c.Fill(Poly(0, 0, 45, 0, 45, 8, 0, 13), SKColors.White.Fade(0.30f), SKColors.White.Fade(0.06f));
        c.Restore();
        c.Line(field, 1.2f, Palette.Ink.Fade(0.75f));
    }

    static void Shape(SKCanvas c, char kind, string[] words)
    {
        SKColor Colour(int i) => new(0xFF000000 | uint.Parse(words[i], NumberStyles.HexNumber));
        float N(int i, float otherwise = 0) =>
            i < words.Length ? float.Parse(words[i], CultureInfo.InvariantCulture) : otherwise;
        switch (kind)
        {
            case 'h':
                for (int i = 0; i < words.Length; i++)
                    c.Fill(Cut(0, 30f * i / words.Length, 45, 30f / words.Length + 0.2f, 0), Colour(i));
                break;
            case 'v':
                for (int i = 0; i < words.Length; i++)
                    c.Fill(Cut(45f * i / words.Length, 0, 45f / words.Length + 0.2f, 30, 0), Colour(i));
                break;
            case 'r': c.Fill(Cut(N(1), N(2), N(3), N(4), 0), Colour(0)); break;
            case 'c': c.Fill(Disc(N(1), N(2), N(3)), Colour(0)); break;
            case 's': c.Fill(Star(N(1), N(2), N(3), 5, 0.4f), Colour(0)); break;
            case 'd': c.Fill(Diamond(N(1), N(2), N(3), N(4)), Colour(0)); break;
            case 't': c.Fill(Poly(0, 0, N(1), 15, 0, 30), Colour(0)); break;
            case 'm':
                c.Fill(Disc(N(2), N(3), N(4)), Colour(0));
                c.Fill(Disc(N(2) + N(4) * 0.3f, N(3), N(4) * 0.8f), Colour(1));
                break;
            case 'y':
                c.Fill(P($"M{N(1) - N(3)} {N(2)} A{N(3) / 2} {N(3) / 2} 0 0 0 {N(1)} {N(2)} " +
                    $"A{N(3) / 2} {N(3) / 2} 0 0 1 {N(1) + N(3)} {N(2)} A{N(3)} {N(3)} 0 0 1 {N(1) - N(3)} {N(2)} Z"),
                    Colour(0));
                break;
            case '+':
                {
                    float w = N(3, 45), h = N(4, 30);
                    c.Fill(Cut(N(1) - N(2) / 2, 0, N(2), h, 0), Colour(0));
                    c.Fill(Cut(0, h / 2 - N(2) / 2, w, N(2), 0), Colour(0));
                    break;
                }
            case 'x':
                {
                    float w = N(2, 45), h = N(3, 30);
                    c.Save();
                    c.ClipRect(new SKRect(0, 0, w, h));
                    c.Line(P(FormattableString.Invariant($"M0 0 L{w} {h} M{w} 0 L0 {h}")), N(1), Colour(0));
                    c.Restore();
                    break;
                }
        }
    }
}
