using SkiaSharp;

namespace Content;

/// <summary>The front of the paper theatre in which stories are shown. Both pieces are repeated side by side.</summary>
public static class StoryFrames
{
    private const float Width = 100;

    public static IEnumerable<Piece> All(Pictograms pictograms) =>
    [
        new("story_valance", Width, 82, Valance) { Air = 0 },
        new("story_sill", Width, 40, Sill) { Air = 0 },
    ];

    /// <summary>Draws a beam with the short curtain below it.</summary>
    private static void Valance(SKCanvas canvas)
    {
        canvas.Fill(Hem(8), Tint.Ink.Alpha(.28f));
        canvas.Fill(Hem(0), Tint.Ink);
        canvas.Fill(Hem(-3), Tint.Gold);
        canvas.Fill(Hem(-9), Tint.Vermilion);
        for (int fold = 0; fold < 2; fold++)
        {
            canvas.Fill($"M{fold * 50 + 36} 20H{fold * 50 + 50}V58Q{fold * 50 + 42} 64 {fold * 50 + 36} 68Z", Tint.VermilionDark.Alpha(.6f));
            canvas.Fill($"M{fold * 50 + 8} 20H{fold * 50 + 14}V66Q{fold * 50 + 10} 64 {fold * 50 + 8} 62Z", Tint.Paper.Alpha(.18f));
        }
        canvas.Fill($"M0 0H{Width}V34H0Z", Tint.Ink);
        canvas.Fill($"M0 0H{Width}V28H0Z", Tint.Lacquer);
        canvas.Fill($"M0 22H{Width}V26H0Z", Tint.Gold);
    }

    private static string Hem(float lower) => $"M0 20H{Width}V{56 + lower}Q75 {92 + lower} 50 {56 + lower}Q25 {92 + lower} 0 {56 + lower}Z";

    private static void Sill(SKCanvas canvas)
    {
        canvas.Fill($"M0 0H{Width}V40H0Z", Tint.Ink);
        canvas.Fill($"M0 4H{Width}V40H0Z", Tint.Lacquer);
        canvas.Fill($"M0 9H{Width}V13H0Z", Tint.Gold);
    }
}
