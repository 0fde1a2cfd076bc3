/// <summary>The backgrounds of scenes.</summary>
public partial class CommonManager
{
    /// <summary>Fills the canvas. A picture of the usual size isn't stretched. Instead, the edges around it show its reflection.</summary>
    [Optional] public UITexture background;
    [Optional] public List<UITexture> backgroundEdges = [];
    [Optional] public VirtualResolution universal;
    [Optional] public CommonBgObject commonBgObject;

    private const int CurtainAir = 500;

    /// <summary>The largest size to which the canvas grows with the window.</summary>
    private const int baseScreenWidth = (int)SystemConfig.UNIVERSAL_SCREEN_WIDTH, baseScreenHeight = (int)SystemConfig.VERTICAL_SCREEN_HEIGHT;

    private int sceneryTurn;
    private Texture clearScenery, blurredScenery;
    private bool isBlurred;

    public void SetEnableBackground(bool isEnable, TransitParam transitParam)
    {
        if (background == null) return;
        background.sceneObject.SetActive(isEnable);
        if (Enum.TryParse(transitParam.scene, out SceneList scene)) SetBackgroundTexture(scene, transitParam.to);
    }

    public void SetBackgroundTexture(SceneList scene, uint mode)
    {
        int turn = ++sceneryTurn;
        ShowScenery(null, Color.white, 0);
        var wanted = SceneryOf(scene, (TransitMode)mode);
        var built = wanted.built == null ? null : Assets.LoadIfThere<Texture>(wanted.built);
        if (built != null) ShowScenery(built, wanted.isDark ? Color.black : Color.white, wanted.isDark ? CurtainAir : 0);
        SetClouds(wanted.clouds);
        if (built == null && wanted.image > 0)
            StartRoutine(ABRManager.instance.LoadCommonTextureCoroutine(wanted.image, loaded =>
            {
                if (turn != sceneryTurn) return; // another background was requested in the meantime
                ShowScenery(loaded, Color.white, 0);
                SetClouds(wanted.cloudsOfLoaded);
            }));
        SetTowerUx(scene, (TransitMode)mode);
        SetLeagueUx(scene, (TransitMode)mode);
    }

    private static Scenery SceneryOf(SceneList scene, TransitMode page) => PageBook.Of(page).scenery ?? PageBook.Of(scene).scenery;

    /// <summary>Objects that only the pages of the tower and the league show.</summary>
    [Optional] public SceneObject towerUxRoot, leagueUxRoot;

    public void SetTowerUx(SceneList scene, TransitMode mode)
    {
        if (towerUxRoot != null) towerUxRoot.SetActive(SceneryOf(scene, mode) == Scenery.Tower);
    }

    public void SetLeagueUx(SceneList scene, TransitMode mode)
    {
        if (leagueUxRoot != null) leagueUxRoot.SetActive(SceneryOf(scene, mode) == Scenery.League);
    }

    private void SetClouds(Clouds clouds)
    {
        if (commonBgObject != null)
            commonBgObject.SetBgObjectSetting(clouds.HasFlag(Clouds.Above), clouds.HasFlag(Clouds.Below), clouds.HasFlag(Clouds.InFront),
                clouds.HasFlag(Clouds.High));
    }

    private void ShowScenery(Texture picture, Color color, int air)
    {
        if (blurredScenery != null) Destroy(blurredScenery);
        (clearScenery, blurredScenery) = (picture, isBlurred && picture != null ? Blur(picture) : null);
        bool isUsual = picture != null && picture.width == (int)SystemConfig.BASE_SCREEN_WIDTH && picture.height == (int)SystemConfig.BASE_SCREEN_HEIGHT;
        background.color = color;
        background.SetSize(isUsual ? picture.width : baseScreenWidth + air, isUsual ? picture.height : baseScreenHeight + air);
        foreach (var edge in backgroundEdges) edge.enabled = isUsual;
        ShowPicture(blurredScenery != null ? blurredScenery : picture);
        TrimmingUniversal();
    }

    private void ShowPicture(Texture picture)
    {
        background.mainTexture = picture;
        foreach (var edge in backgroundEdges) edge.mainTexture = picture;
    }

    /// <summary>Crops a picture that is larger than the canvas equally on both sides.</summary>
    public void TrimmingUniversal()
    {
        if (clearScenery == null) return;
        float x = Margin(clearScenery.width, background.width), y = Margin(clearScenery.height, background.height);
        background.uvRect = new Rect(x, y, 1 - 2 * x, 1 - 2 * y);

        static float Margin(float whole, float shown) => shown < whole ? (whole - shown) * 0.5f / whole : 0;
    }

    // ---- blur ---------------------------------------------------------------------------------------------------

    private const int Blot = 16;

    /// <summary>Blurs the background, so that the foreground stands out.</summary>
    [Offered]
    public void SetBackgroundBlur(bool isEnable)
    {
        if (isBlurred == isEnable) return;
        isBlurred = isEnable;
        if (clearScenery == null) return;
        if (isEnable && blurredScenery == null) blurredScenery = Blur(clearScenery);
        ShowPicture(isEnable ? blurredScenery : clearScenery);
    }

    /// <summary>Returns a small picture with the average colours of blocks. Enlarging it blurs them.</summary>
    private static Texture Blur(Texture picture)
    {
        var (pixels, width, height) = (picture.picture.pixels, picture.width, picture.height);
        int columns = (width + Blot - 1) / Blot, rows = (height + Blot - 1) / Blot;
        var blots = new byte[columns * rows * 4];
        for (int i = 0; i < blots.Length; i++)
        {
            int left = i / 4 % columns * Blot, top = i / 4 / columns * Blot, right = Math.Min(width, left + Blot),
                bottom = Math.Min(height, top + Blot), sum = 0;
            for (int y = top; y < bottom; y++)
                for (int x = left; x < right; x++) sum += pixels[(y * width + x) * 4 + i % 4];
            blots[i] = (byte)(sum / ((right - left) * (bottom - top)));
        }
        return new Texture(new Picture(columns, rows, blots));
    }
}
