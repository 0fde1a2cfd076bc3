using SkiaSharp;

namespace Content;

/// <summary>The frames around a player's row, which show the result of the last season, from none to the first place. They are items, too.</summary>
public static class ProfileFrames
{
    private const int Ranks = 6;

    public static IEnumerable<Piece> All(Pictograms _) => Enumerable.Range(0, Ranks).Select(static rank => new Piece($"item_userinfo_list_frame_{rank:D2}", 84, canvas =>
    {
        canvas.Fill(Cut.Card(6, 6, 72, 72, 6), Tint.Page);
        Draw(canvas, 84, 84, rank);
    }));

    public static IEnumerable<Piece> InRows(Pictograms _) => Enumerable.Range(0, Ranks).Select(static rank =>
        new Piece($"userinfo_list_frame_{rank:D2}", 96, 96, (canvas, width, height) => Draw(canvas, width, height, rank)) { Border = new SpriteBorder(24, 24, 24, 24) });

    private static void Draw(SKCanvas canvas, float width, float height, int rank)
    {
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 10), Tint.Ink, 7);
        canvas.Line(Cut.Card(2, 2, width - 4, height - 4, 10), Tint.Frames[rank], 4);
        if (rank < 3) return;
        canvas.Line(Cut.Card(7, 7, width - 14, height - 14, 7), Tint.GoldLight, 1.6f);
        foreach (var (x, y) in new[] { (9f, 9f), (width - 9, 9), (9, height - 9), (width - 9, height - 9) })
            canvas.Inked(Cut.Diamond(x, y, 15, 15), rank == 5 ? Tint.Vermilion : Tint.Frames[rank], 1.6f);
    }
}
