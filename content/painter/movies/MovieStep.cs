using SkiaSharp;

namespace Content;

/// <summary>Draws the movies that announce secret arts, frame by frame.</summary>
public sealed class MovieStep : IPackStep
{
    /// <summary>
    /// The size of a movie on the field, between the bars of its frame. The pictures are smaller than that, which isn't visible while they move.
    /// </summary>
    public const int Width = 750, Height = 840;

    private const float Rate = 24, Scale = 0.8f;

    private sealed record Movie(string Master, float Length, Action<PaperStage, FigureDescription, float> Draw);

    private static readonly Dictionary<string, Movie> Movies = new() { ["sudden_shower"] = new("mio", SuddenShower.Length, SuddenShower.Draw) };

    public static IEnumerable<string> Names => Movies.Keys;

    /// <summary>Returns the name of the movie for a character's secret art, or an empty text if there is none.</summary>
    public static string NameOf(string master) => Movies.FirstOrDefault(movie => movie.Value.Master == master).Key ?? "";

    public IEnumerable<PackJob> Plan(SourceTree sources)
    {
        foreach (var (name, movie) in Movies)
        {
            string figure = new Cast(sources).Everybody.First(member => member.Key == movie.Master).Figure;
            string[] inputs = [figure, "content/painter/movies", "content/painter/characters", "content/painter/strokes", "content/painter/skin/kit", "game/figures/MovieFile.cs"];
            yield return new PackJob($"movies/{name}", inputs, output =>
            {
                var description = new FigureDescription(Node.Parse(figure, sources.ReadText(figure)));
                var frames = Enumerable.Range(0, (int)(movie.Length * Rate)).AsParallel().AsOrdered().Select(frame => Paint(movie, description, frame / Rate)).ToList();
                // The viewer in a cut-in doubles the height of a movie.
                output.AddBytes($"crimovie/{name}.bytes", $"{name}.bytes", MovieFile.Write(Width, Height / 2, Rate, frames));
            });
        }
    }

    private static Picture Paint(Movie movie, FigureDescription description, float time)
    {
        using var bitmap = new SKBitmap(new SKImageInfo((int)(Width * Scale), (int)(Height * Scale), SKColorType.Rgba8888, SKAlphaType.Premul));
        using var canvas = new SKCanvas(bitmap);
        canvas.Clear(SKColors.Black);
        canvas.Scale(Scale);
        movie.Draw(new PaperStage(canvas), description, time);
        canvas.Flush();
        return new Picture(bitmap.Width, bitmap.Height, bitmap.Bytes); // no pixel is transparent
    }
}
