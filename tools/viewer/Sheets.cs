using Desktop;
using SkiaSharp;
using static SceneList;
using static TransitMode;

namespace Viewer;

/// <summary>
/// Creates pictures of all pages that can be reached from home, and of all questions and notices, so that the whole game can be viewed in a few minutes.
/// </summary>
internal sealed class Sheets(Visitor visitor, Window window, Action<float> pass, string folder, string language, int day)
{
    private const int Columns = 4;

    /// <summary>The part of the screen in which windows open.</summary>
    private static readonly SKRect Middle = new(0, 420, 750, 900);

    private List<(string name, Picture picture)> waiting = [];
    private int count;

    /// <summary>Creates the sheets of all scenes, or of the one with the given name.</summary>
    public void Make(string wanted)
    {
        Directory.CreateDirectory(folder);
        foreach (var (scene, first) in Visitor.Places)
            if (wanted == null ? scene != SceneDebugAPI : $"{scene}" == $"Scene{wanted}") Visit(scene, first);
        if (wanted is null or "Dialogs") OpenWindows();
    }

    private void Visit(SceneList scene, TransitMode first)
    {
        if (scene == SceneLeague) Visitor.HoldMatches(day);
        visitor.Go(first);
        foreach (var page in Visitor.PagesOf(SceneManager.instance.GetNowSceneCache()).ToList())
        {
            try
            {
                visitor.Go(page);
                pass(1);
                Keep($"{page}");
            }
            catch (TimeoutException late) { Console.Error.WriteLine(late.Message); }
            CommonManager.instance.CloseDialog();
        }
        Write($"{scene}"["Scene".Length..]);
    }

    private void OpenWindows()
    {
        visitor.Go(Home_Home);
        var manager = CommonManager.instance;
        foreach (var kind in Enum.GetValues<CommonManager.CommonDialogType>()) Look($"{kind}", () => manager.OpenCommonDialog(kind, null, null, 12, 3, 45));
        Write("Questions", Middle);
        foreach (var kind in Enum.GetValues<CommonManager.ConfirmDialogType>()) Look($"{kind}", () => manager.OpenConfirmDialog(kind, null, 12));
        foreach (var kind in Enum.GetValues<CommonManager.ConfirmFrameWindowType>()) Look($"{kind}", () => manager.OpenConfirmFrameWindow(kind, null));
        Write("Notices", Middle);

        void Look(string name, Action open)
        {
            open();
            pass(0.7f);
            Keep(name);
            manager.CloseDialog();
            pass(0.5f);
        }
    }

    private void Keep(string name) => waiting.Add((name, window.Capture()));

    private void Write(string name, SKRect? part = null)
    {
        foreach (var sheet in waiting.Chunk(Columns * (part == null ? 2 : 5)))
            PictureFile.WriteSheet(Path.Combine(folder, $"{language}-{name}-{++count}.png"), sheet, Columns, part
                ?? new(0, 0, sheet[0].picture.width, sheet[0].picture.height));
        (count, waiting) = (0, []);
    }
}
