using Raylib = Raylib_cs.Raylib;

namespace Speed;

/// <summary>A long list that is flicked down, up and down again. Its rows are reused with other contents.</summary>
internal sealed class FlickedList : SpeedCase
{
    private const int Rows = 1000, Made = 14, RowHeight = 110, Speed = 9000, TurnEvery = 120;

    private UIScrollView view;

    public override string name => "1,000 rows of 10 widgets, flicked";
    public override double mostInAnyFrame => 4;

    /// <summary>The plain version clips the list with hard edges, while this one fades them.</summary>
    public override double mostTimesPlain => 1.5;

    public override void Begin(SceneObject canvas)
    {
        view = Below<UIScrollView>(canvas, "list");
        var window = view.sceneObject.Add<UIPanel>();
        (window.clips, window.clipSize, window.clipSoftness) = (true, new Vector2(700, 1200), new Vector2(0, 12)); // like most lists
        var rows = Below<UIWrapContent>(view.sceneObject, "rows");
        (rows.itemSize, rows.minIndex, rows.maxIndex) = (RowHeight, 0, Rows - 1);
        rows.transform.localPosition = new Vector3(0, 540);
        rows.onInitializeItem = static (row, _, place) =>
        {
            for (int i = 0; i < 5; i++) row.transform.GetChild(i).Get<UILabel>().text = TextOf(place, i);
        };
        for (int i = 0; i < Made; i++) MakeRow(rows.sceneObject);
    }

    private static string TextOf(int row, int column) => $"{row + 1} · {row * 37 % 101 + column}";

    private static void MakeRow(SceneObject rows)
    {
        var row = new SceneObject("row");
        row.transform.SetParent(rows.transform);
        for (int i = 0; i < 10; i++)
        {
            var widget = i < 5 ? (UIWidget)Below<UILabel>(row, "label") : Below<UITexture>(row, "picture");
            widget.transform.localPosition = new Vector3(i % 5 * 136 - 272, i < 5 ? 22 : -24);
            widget.SetSize(130, 40);
            if (widget is UITexture picture) picture.mainTexture = Texture.white;
        }
    }

    private static T Below<T>(SceneObject parent, string name) where T : Component, new()
    {
        var made = new SceneObject(name);
        made.transform.SetParent(parent.transform);
        return made.Add<T>();
    }

    public override void Move(int frame)
    {
        if (frame % TurnEvery == 0) view.currentMomentum = new Vector3(0, frame / TurnEvery % 3 == 1 ? -Speed : Speed);
    }

    /// <summary>Draws the same rows at the same scroll position.</summary>
    public override bool DrawPlainly(int frame)
    {
        float scrolled = view.transform.localPosition.y;
        int first = Math.Max(0, (int)(scrolled / RowHeight) - 1);
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        Raylib.BeginScissorMode(25, 67, 700, 1200);
        for (int row = first; row < Math.Min(first + Made, Rows); row++)
            for (int i = 0; i < 5; i++)
            {
                int x = 38 + i * 136, y = 127 + (int)(row * RowHeight - scrolled);
                Raylib.DrawText(TextOf(row, i), x, y - 42, 24, Raylib_cs.Color.White);
                Raylib.DrawRectangle(x, y + 4, 130, 40, Raylib_cs.Color.White);
            }
        Raylib.EndScissorMode();
        Raylib_cs.Rlgl.DrawRenderBatchActive();
        return true;
    }
}
