using Raylib = Raylib_cs.Raylib;

namespace Speed;

/// <summary>Labels whose text changes in every frame.</summary>
internal sealed class ChangedLabels : SpeedCase
{
    private const int Count = 500, Columns = 10, Width = 74, Height = 26;

    private readonly UILabel[] labels = new UILabel[Count];

    public override string name => "500 labels that change in every frame";
    public override double mostTimesPlain => 1.1;

    private static Vector2 PlaceOf(int label) => new(label % Columns * Width, label / Columns * Height);

    private static string TextOf(int label, int frame) => $"{label * 31 + frame * 17 % 1000}/999";

    public override void Begin(SceneObject canvas)
    {
        for (int i = 0; i < Count; i++)
        {
            var made = new SceneObject("label");
            made.transform.SetParent(canvas.transform);
            made.transform.localPosition = new Vector3(PlaceOf(i).x - 335, 640 - PlaceOf(i).y);
            labels[i] = made.Add<UILabel>();
            labels[i].SetSize(Width, Height);
            labels[i].fontSize = 20;
        }
    }

    public override void Move(int frame)
    {
        for (int i = 0; i < Count; i++) labels[i].text = TextOf(i, frame);
    }

    public override bool DrawPlainly(int frame)
    {
        Raylib.ClearBackground(Raylib_cs.Color.Black);
        for (int i = 0; i < Count; i++) Raylib.DrawText(TextOf(i, frame), (int)PlaceOf(i).x, (int)PlaceOf(i).y, 20, Raylib_cs.Color.White);
        Raylib_cs.Rlgl.DrawRenderBatchActive();
        return true;
    }
}
