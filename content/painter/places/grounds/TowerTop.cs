using SkiaSharp;
using static Content.Greenery;
using static Content.Handiwork;
using static Content.Palette;
using static Content.Scissors;

namespace Content;

/// <summary>
/// The top floor of the tower, which has no roof. It is above the clouds, with a single lit window in the dark. The regent of the fog comes here to look for
/// it.
/// </summary>
public sealed class TowerTop() : BattleGround("tower_top", Hour.Night, 1.12f, 1.07f)
{
    private const float Middle = 375, Edge = 388;

    private static readonly SKColor Board = Rgb(0x9a7f96), Rail = Rgb(0xb4473a), Cloud = Rgb(0xa9a3d6);

    /// <summary>Returns half the width of the deck at a height. The deck narrows towards the clouds.</summary>
    private static float HalfAt(float y) => 356 + (y - Edge) * .62f;

    protected override void Paint(PaperTheatre picture)
    {
        Sky(picture);
        Below(picture);
        Deck(picture);
        Rails(picture);
        Letters(picture);
        picture.Glow(Rgb(0xbfb4ff), .3f, 214, 190, 720);
        DarkenCorners(picture, Rgb(0x5a52a0), .55f);
    }

    private static void Sky(PaperTheatre picture)
    {
        picture.Sky(-160, 330, (0, Rgb(0x0e1440)), (.4f, Rgb(0x25296c)), (.74f, Rgb(0x57489a)), (1, Rgb(0xa678a8)));
        picture.Stars(12, 190, new(Left, Top, Right, 250), Rgb(0xf6ecd0), 2.6f, .35f, .95f);
        picture.Glow(Rgb(0xb6a4f0), .7f, 214, 214, 330);
        picture.Cut(canvas => canvas.Circle(214, 214, 92, Rgb(0xfff0c4)), Paper.Disc);
        picture.Cut(canvas =>
        {
            canvas.Circle(188, 190, 13, Rgb(0xf2dcae));
            canvas.Circle(240, 236, 19, Rgb(0xf2dcae));
            canvas.Circle(226, 176, 7, Rgb(0xf2dcae));
        }, Paper.Disc with { Rim = 0 });
    }

    private static void Below(PaperTheatre picture)
    {
        picture.Cut(canvas =>
        {
            SKColor lit = Rgb(0x6a62ac), shaded = Rgb(0x463f88);
            new Mountain(-120, 170, 200, 210, 420, 3) { Snow = .4f }.Draw(canvas, lit, shaded);
            new Mountain(900, 176, 220, 210, 420, 8) { Snow = .4f }.Draw(canvas, lit, shaded);
        }, Paper.Far with { Shade = .5f, Core = Rgb(0x9a90d4) });
        WeatherTower.Bank(picture, 292, Rgb(0x7f78bc), 3, Left, Right);
        // The house with the lit window.
        picture.Cut(canvas =>
        {
            new Mountain(470, 238, 90, 130, 420, 5).Draw(canvas, Rgb(0x5e569f), Rgb(0x3d3780));
            foreach (var (x, tall) in new[] { (512f, 40f), (526, 30), (592, 44), (608, 32) }) Cedar(canvas, x, 292, tall, Rgb(0x463f88), (int)x);
            canvas.Fill(Along((420, 340), (500, 290), (556, 275), (620, 288), (700, 340)), Rgb(0x4d468e));
        }, Paper.Far with { Core = Rgb(0x9a90d4) });
        picture.Glow(Rgb(0xffb65a), .9f, 556, 262, 92);
        picture.Cut(canvas =>
        {
            canvas.Fill(Box(534, 244, 44, 34), Rgb(0x3a3270));
            canvas.Fill(Box(547, 252, 18, 16), Rgb(0xffe08a));
            canvas.Line([new(556, 252), new(556, 268)], Rgb(0x3a3270), 2);
            canvas.Line([new(547, 260), new(565, 260)], Rgb(0x3a3270), 2);
            Roof(canvas, 556, 248, 27, 20, Rgb(0x2b2760), Rgb(0xd99a70));
        }, Paper.Thing with { Lift = 3 });
        picture.Glow(Rgb(0xffd080), .8f, 556, 260, 30);
        WeatherTower.Bank(picture, 322, Rgb(0x958dcc), 9, Left, Right);
        foreach (var (y, light, seed) in new[] { (358f, 0f, 14), (452, .16f, 21), (560, .3f, 5), (700, .2f, 30), (870, .08f, 17) })
            WeatherTower.Bank(picture, y, Mix(Cloud, Rgb(0xd9d2f4), light), seed, Left, Right);
    }

    private static void Deck(PaperTheatre picture)
    {
        SKPoint[] deck = [new(Middle - HalfAt(Edge), Edge), new(Middle + HalfAt(Edge), Edge), new(Middle + HalfAt(1300), 1300), new(Middle - HalfAt(1300), 1300)];
        // The ends of the deck's beams, which are visible below the boards.
        picture.Cut(canvas => canvas.Fill([.. deck.Select(point => new SKPoint(Middle + (point.X - Middle) * 1.035f, point.Y + (point.Y < 500 ? -7 : 0)))], Rgb(0x5b4468)), Paper.Ground with { Rim = 2, Lift = 14, Core = Rgb(0xcbb0c8) });
        picture.Cut(canvas => canvas.Fill(deck, Edge, Foot, (0, Rgb(0xcba6a6)), (.3f, Rgb(0xab8ca6)), (1, Rgb(0x786a9c))), Paper.Ground with { Rim = 0, Lift = 3 });
        picture.Draw(canvas => canvas.Within(deck, () =>
        {
            var random = new Random(4);
            const int Boards = 15;
            for (int k = 0; k < Boards; k++)
            {
                float near = Middle + HalfAt(1300) * (2f * k / Boards - 1), far = Middle + HalfAt(Edge) * (2f * k / Boards - 1);
                float nextNear = near + HalfAt(1300) * 2 / Boards, nextFar = far + HalfAt(Edge) * 2 / Boards;
                if (k % 2 == 0) canvas.Fill(Points((far, Edge), (nextFar, Edge), (nextNear, 1300), (near, 1300)), Board.Alpha(.26f));
                canvas.Line([new(far, Edge), new(near, 1300)], Rgb(0x4d3f6e).Alpha(.75f), 2.4f);
                // The joints between boards, with their nails.
                for (float y = Edge + random.Between(40, 190); y < Foot; y += random.Between(210, 380))
                {
                    float share = (y - Edge) / (1300 - Edge), left = far + (near - far) * share, right = nextFar + (nextNear - nextFar) * share;
                    canvas.Line([new(left, y), new(right, y)], Rgb(0x4d3f6e).Alpha(.7f), 2.2f);
                    foreach (float at in (float[])[.24f, .76f])
                        foreach (int side in (int[])[-1, 1]) canvas.Circle(left + (right - left) * at, y + side * 7, 1.8f, Rgb(0x4d3f6e).Alpha(.7f));
                }
                for (int line = 0; line < 5; line++)
                {
                    float share = random.Between(.05f, .9f), at = random.Between(.2f, .8f), y = Edge + share * (1300 - Edge), long_ = random.Between(.03f, .08f);
                    SKPoint On(float along) => new(far + (near - far) * along + (nextFar - far + (nextNear - near - nextFar + far) * along) * at, Edge + along * (1300 - Edge));
                    canvas.Line([On(share), On(share + long_)], Rgb(0xe8cfd4).Alpha(.3f), 1.8f);
                }
            }
        }));
        // Moonlight on the boards.
        picture.Light(Rgb(0xcfc4ff), .26f, canvas => canvas.Fill(Oval(300, 640, 250, 170), White), 60);
    }

    private static void Rails(PaperTheatre picture)
    {
        picture.Stand(Edge + 4, canvas =>
        {
            for (int k = -4; k <= 4; k++)
            {
                float x = Middle + k * HalfAt(Edge) / 4;
                canvas.Inked(Box(x - 6, Edge - 54, 12, 60), Rail, 1.4f);
                canvas.Fill(Box(x + 1, Edge - 54, 5, 60), Dark(Rail));
                canvas.Inked(Oval(x, Edge - 58, 8, 7), Gold, 1.3f);
            }
            foreach (float y in (float[])[Edge - 44, Edge - 22]) canvas.Inked(Box(Middle - HalfAt(Edge) - 10, y, 2 * HalfAt(Edge) + 20, 7), Rail, 1.4f);
        }, Paper.Flat, .5f);
        foreach (int side in (int[])[-1, 1])
        {
            SKPoint On(float y) => new(Middle + side * HalfAt(y), y);
            picture.Cut(canvas =>
            {
                for (float y = Edge + 70; y < 1130; y += 34 + (y - Edge) * .26f)
                {
                    var (foot, size) = (On(y), 1 + (y - Edge) / 420);
                    canvas.Inked(Box(foot.X - 6 * size, foot.Y - 54 * size, 12 * size, 60 * size), Rail, 1.4f);
                    canvas.Fill(Box(foot.X + size, foot.Y - 54 * size, 5 * size, 60 * size), Dark(Rail));
                    canvas.Inked(Oval(foot.X, foot.Y - 58 * size, 8 * size, 7 * size), Gold, 1.3f);
                }
                foreach (float tall in (float[])[41, 19])
                {
                    SKPoint Bar(float y, float more) => new(On(y).X, y - (tall + more) * (1 + (y - Edge) / 420));
                    canvas.Inked([Bar(Edge, 3), Bar(1140, 3), Bar(1140, -4), Bar(Edge, -4)], Rail, 1.4f);
                }
            }, Paper.Thing with { Lift = 6 });
        }
        foreach (float x in (float[])[Middle - HalfAt(Edge), Middle + HalfAt(Edge)])
        {
            picture.Stand(Edge + 8, canvas => StandingLantern(canvas, x, Edge + 12, .62f), Paper.Thing, .4f);
            picture.Glow(Rgb(0xffb45a), .7f, x, Edge - 18, 110);
            picture.Glow(Rgb(0xffa24a), .4f, x, Edge + 30, 190, .4f);
        }
    }

    /// <summary>Draws the letters that travellers have tied to the rail.</summary>
    private static void Letters(PaperTheatre picture) => picture.Cut(canvas =>
    {
        var random = new Random(6);
        for (int k = 0; k < 17; k++)
        {
            float x = Middle + HalfAt(Edge) * (k - 8) / 8.6f, lean = random.Between(8, 26);
            if (k % 4 == 0) continue;
            canvas.At(x, Edge - 40, random.Between(.8f, 1.15f), () =>
            {
                canvas.RotateDegrees(-lean);
                canvas.Inked(Points((-5, 0), (5, 0), (6, 27), (-4, 28)), random.Choose(White, Rgb(0xf6e3c0), Rgb(0xf0d4d0)), 1.2f);
                for (int line = 0; line < 3; line++) canvas.Line([new(-1.5f + 2 * line, 6), new(-1.5f + 2 * line, random.Between(15, 24))], Rgb(0x6a6478), 1);
            });
        }
    }, Paper.Thing with { Lift = 4 });

    protected override void Near(PaperTheatre picture)
    {
        // Clouds that climb over the rail at both corners.
        picture.Cut(canvas =>
        {
            foreach (var (x, y, wide) in new[] { (-230f, 990f, 150f), (-110, 1010, 120), (-10, 1050, 96), (64, 1098, 66), (980, 980, 150), (858, 1004, 120), (760, 1046, 96), (688, 1096, 66) })
                canvas.Fill(Oval(x, y + 40, wide, wide * .62f), Rgb(0xb9b0e2));
            canvas.Fill(Box(Left - 10, 1100, 372, 70), Rgb(0xb9b0e2));
            canvas.Fill(Box(670, 1100, 380, 70), Rgb(0xb9b0e2));
        }, Paper.Near with { Rim = 3, Ink = .8f, Core = Rgb(0xe4defa), Line = Rgb(0x4a4288) });
    }
}
