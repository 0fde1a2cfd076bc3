namespace Speed;

/// <summary>A full screen without any changes.</summary>
internal sealed class RestingScreen : SpeedCase
{
    private const int Count = 2000, Columns = 20;

    public override string name => "2,000 resting widgets and labels";
    public override double mostBesideDrawing => 0.2;
    public override bool mayAllocate => false;

    public override void Begin(SceneObject canvas)
    {
        for (int i = 0; i < Count; i++)
        {
            var item = new SceneObject("item");
            item.transform.parent = canvas.transform;
            item.transform.localPosition = new Vector3(i % Columns * 36 - 360, i / Columns * 13 - 650);
            if (i % 2 == 0) item.Add<UITexture>().mainTexture = Texture.white;
            else item.Add<UILabel>().text = $"No. {i}";
            item.Get<UIWidget>().SetSize(34, 12);
        }
    }
}
