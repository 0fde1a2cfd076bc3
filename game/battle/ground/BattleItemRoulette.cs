using static GameUtility;

/// <summary>
/// Spins a column of names until the chosen one is in the middle. It is drawn into a texture, over the previous frame, so that the names leave a trail. Any
/// widget can show that texture.
/// </summary>
[Offered]
public sealed class BattleItemRoulette : Component
{
    public const int MIN_ROULETTE = 25;

    private const float SpinTime = 2.5f, TrailAlpha = 0.8f;
    private const int FewestLaps = 3, MostLaps = 7;
    /// <summary>The distance to the canvas in screens, so that no other camera shows it.</summary>
    private const float Aside = 8;

    private readonly CLerp rouletteT = new(SpinTime) { easing = EaseOutCubic }, blendT = new(SpinTime) { easing = static t => (t - 0.5f) * (t - 0.5f) + 0.75f };
    private readonly Texture[] renders = new Texture[2];
    private readonly UILabel[] uLabels = new UILabel[3];
    private string[] labels = [];
    private Camera view;
    private UITexture backUI;
    private Material targetMat;
    private Transform cachedTransform;
    private int width, height;
    private bool isMainRenderer;

    /// <summary>Whether it is still spinning.</summary>
    public bool isMotion => !rouletteT.isEnd;

    public static BattleItemRoulette Create(Camera uiCamera, int width, int height, UILabel sample)
    {
        var made = new SceneObject("roulette").Add<BattleItemRoulette>();
        ChildSetup(made.transform, uiCamera.transform);
        made.Initialize(uiCamera, width, height, sample);
        return made;
    }

    public void Initialize(Camera uiCamera, int width, int height, UILabel sample)
    {
        (this.width, this.height, cachedTransform) = (width, height, transform);
        sceneObject.Add<UIPanel>();
        sceneObject.layer = sample.sceneObject.layer;
        view = sceneObject.Add<Camera>();
        (view.clears, view.background, view.layers, view.depth) = (true, Color.black, 1 << sceneObject.layer, uiCamera.depth - 1);
        view.orthographicSize = uiCamera.orthographicSize * GetViewRate() / uiCamera.viewport.height;
        cachedTransform.localPosition = new Vector3(SystemConfig.virtualScreenWidth * Aside, 0, 0);
        (rouletteT.start, blendT.start) = (0, 0);

        for (int i = 0; i < uLabels.Length; i++)
        {
            uLabels[i] = SetupLabel(i == 0 ? sample : sample.Copy(cachedTransform));
            uLabels[i].name = sample.name.Replace("(Clone)", "");
        }
        for (int i = 0; i < renders.Length; i++) renders[i] = new Texture(width, height);
        targetMat = new Material("Custom/VJ/AddTexColor");
        backUI = new SceneObject("backUI") { layer = sceneObject.layer }.Add<UITexture>();
        ChildSetup(backUI.transform, cachedTransform);
        backUI.transform.localPosition = new Vector3(0, -1, 0);
        backUI.SetSize(width, height);
        (backUI.alpha, backUI.depth) = (TrailAlpha, -1);
        SetRender(true);
    }

    /// <summary>The fraction of the canvas's height that the picture shows.</summary>
    private float GetViewRate()
    {
        float screen = (float)Screen.width / Screen.height, across = SystemConfig.virtualScreenWidth, along = SystemConfig.virtualScreenHeight;
        bool isWide = screen > across / along;
        return (float)width / height > screen ? width / (isWide ? screen * along : across) : height / (isWide ? along : across / screen);
    }

    public static void ChildSetup(Transform child, Transform parent) => SetTransIdentity(child, parent);

    public UILabel SetupLabel(UILabel label)
    {
        ChildSetup(label.transform, cachedTransform);
        return label;
    }

    /// <summary>Ends on the chosen name after some laps.</summary>
    public void RouletteStart(string[] names, int chosen)
    {
        if (names is not { Length: > 0 }) return;
        labels = names;
        (blendT.start, blendT.next) = (0, 1);
        int count = names.Length, fewest = (MIN_ROULETTE + count - 1) / count;
        rouletteT.start = rouletteT % count + Dice.Range(0, count);
        rouletteT.next = chosen + count * Math.Max(fewest, Dice.Range(FewestLaps, MostLaps + 1));
    }

    /// <summary>Called every frame by the owner.</summary>
    public void BattleUpdate()
    {
        if (isMotion)
        {
            (rouletteT.time, blendT.time) = (1, 1);
            float place = rouletteT + 0.5f;
            int middle = (int)MathF.Floor(place);
            float part = place - middle;
            for (int i = 0; i < uLabels.Length; i++)
            {
                uLabels[i].text = labels[(middle + 1 - i + labels.Length) % labels.Length];
                uLabels[i].alpha = blendT;
                uLabels[i].transform.localPosition = new Vector3(0, (1.5f - i - part) * uLabels[i].height, 0);
            }
        }
        SetRender(!isMainRenderer);
    }

    /// <summary>The camera draws into one texture. The other one, with the previous frame, is the background.</summary>
    public void SetRender(bool main)
    {
        isMainRenderer = main;
        view.target = renders[main ? 1 : 0];
        backUI.mainTexture = renders[main ? 0 : 1];
        targetMat.mainTexture = view.target;
    }

    public void SetUITexture(UITexture widget)
    {
        widget.material = targetMat;
        widget.SetSize(width, height);
    }

    protected override void OnDestroyed()
    {
        if (backUI != null) Destroy(backUI.sceneObject);
        foreach (var render in renders) Destroy(render);
    }
}
