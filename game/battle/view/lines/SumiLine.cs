/// <summary>Ink with splashes: a trail behind a moving unit, or a stroke that is drawn by itself. It fades out and is reused.</summary>
public partial class SumiLine : Component
{
    public enum SumiMode { Blur, Word }

    public enum PhaseSumiBlur { Wait, Blur, Fade }

    private enum SumiWordPhase { Draw, Wait, Fade, Finished }

    private const float FadeTime = 0.2f, BlurTime = 0.5f, SplashFall = -20, SplashFading = 0.8f, LeastAlpha = 0.01f;

    private static readonly List<SumiLine> pool = [];

    public Texture sumiTexture;
    /// <summary>In texture lengths per second.</summary>
    public float scrollSpeed;
    [NotKept] public int renderQueue = 3000;

    private SumiMode sumiMode;
    private PhaseSumiBlur phaseSumiBlur;
    private SumiWordPhase sumiWordPhase = SumiWordPhase.Finished;
    /// <summary>The remaining time of the current phase.</summary>
    private float sumiTime, sumiAliveTime;
    private int sumiBlurSplashMin, sumiBlurSplashMax;

    private List<Vector2> sumiWordPositions = [];
    private int sumiWordIndex;
    private float sumiWordInterval, sumiWordTime, sumiWordSplashScale = 1;

    // ---- all lines ----------------------------------------------------------------------------------------------

    /// <summary>Returns a line that has finished drawing, or null.</summary>
    public static SumiLine Get()
    {
        var free = pool.Find(line => line != null && (line.sumiMode == SumiMode.Blur ? !line.sceneObject.isActiveSelf : line.IsFinishedSumiWord()));
        if (free != null) free.sceneObject.SetActive(true);
        return free;
    }

    /// <summary>Destroys all lines at the end of a battle.</summary>
    public static void Free()
    {
        foreach (var line in pool)
        {
            if (line != null) Destroy(line.sceneObject);
        }
        pool.Clear();
    }

    // ---- a trail ------------------------------------------------------------------------------------------------

    /// <summary>Starts a trail that lasts for half a second.</summary>
    public void SetSumiBlur(int type, Color color, int capacity, Vector2 point, float startWidth, float endWidth, int splashMin, int splashMax)
    {
        InitSumiLine(SumiMode.Blur, type, color, capacity, startWidth, endWidth);
        (sumiBlurSplashMin, sumiBlurSplashMax, sumiAliveTime, phaseSumiBlur) = (splashMin, splashMax, BlurTime, PhaseSumiBlur.Blur);
        AddSumiBlur(point);
    }

    public void AddSumiBlur(Vector2 point)
    {
        if (phaseSumiBlur == PhaseSumiBlur.Blur) AddSumiLine(point, 10, 30, sumiBlurSplashMin, sumiBlurSplashMax);
    }

    public void StopSumiBlur()
    {
        if (phaseSumiBlur != PhaseSumiBlur.Fade) (sumiTime, phaseSumiBlur) = (FadeTime, PhaseSumiBlur.Fade);
    }

    private void UpdateBlur()
    {
        if (phaseSumiBlur == PhaseSumiBlur.Fade)
        {
            if (!FadeAway()) return;
        }
        else if (phaseSumiBlur == PhaseSumiBlur.Blur)
        {
            sumiAliveTime -= Time.delta;
            if (sumiAliveTime <= 0) StopSumiBlur();
        }
        const float FullLength = 6400;
        if (isUpdatedControll) tint = new(1, 1, 1, Math.Clamp(SquaredLength() / FullLength, 0, 1));
        if (historySplash.Count() == 0) return;
        UpdateSumiSplashPosition(SplashFall * Time.delta);
        var oldest = historySplash.Head(0);
        oldest.color.a *= SplashFading;
        if (oldest.color.a < LeastAlpha) RemoveSplash();
    }

    // ---- a stroke -----------------------------------------------------------------------------------------------

    /// <summary>Draws the points one after another and keeps the stroke for a moment.</summary>
    public void SetSumiWord(int type, Color color, List<Vector2> points, float startWidth, float endWidth, float interval, float holdTime)
    {
        const int Capacity = 20;
        InitSumiLine(SumiMode.Word, type, color, Capacity, startWidth, endWidth);
        (sumiWordPositions, sumiWordInterval, sumiWordTime) = (points, interval, holdTime);
        (sumiWordPhase, sumiWordIndex, sumiTime) = (SumiWordPhase.Draw, 0, 0);
    }

    /// <summary>Draws a cut across a unit.</summary>
    public void SumiWordDamage(int type, Color color, float startWidth, float endWidth, float length)
    {
        const float Slant = MathF.PI / 16, Stray = 30;
        const int Points = 10;
        var (angle, x, y) = (Dice.Range(-Slant, Slant), Dice.Range(-Stray, Stray), Dice.Range(-Stray, Stray));
        sumiWordSplashScale = Dice.Range(1f, 1.01f);
        sumiWordIsUpdateControllScale = false;
        SetSumiWord(type, color, [.. Enumerable.Range(0, Points).Select(i => TransformSplash(x - length / (Points - 1) * i, y, angle))], startWidth,
            endWidth, 0.01f, 0.1f);
    }

    /// <summary>Draws an arc from one angle to another.</summary>
    [Offered]
    public void SumiWordCircle(int type, Color color, float start, float end, float radius, float width)
    {
        const int Points = 10;
        sumiWordSplashScale = Dice.Range(1.02f, 1.05f);
        sumiWordIsUpdateControllScale = true;
        var span = (start < end ? end : end + 2 * MathF.PI) - start;
        SetSumiWord(type, color, [.. Enumerable.Range(0, Points).Select(i => TransformSplash(0, radius, start - span / (Points - 1) * i))],
            width, width, 0.01f, 0);
    }

    public bool IsFinishedSumiWord() => sumiMode == SumiMode.Word && sumiWordPhase == SumiWordPhase.Finished;

    private void UpdateWord()
    {
        switch (sumiWordPhase)
        {
            case SumiWordPhase.Finished: return;
            case SumiWordPhase.Draw:
                UpdateSumiSplashScale(sumiWordSplashScale);
                if (sumiWordIsUpdateControllScale) UpdateSumiControllScale(sumiWordSplashScale);
                sumiTime -= Time.delta;
                while (sumiTime <= 0 && sumiWordPhase == SumiWordPhase.Draw) DrawWordPoint();
                return;
            case SumiWordPhase.Wait:
                UpdateSumiSplashPosition(SplashFall * Time.delta);
                sumiTime -= Time.delta;
                if (sumiTime <= 0) (sumiWordPhase, sumiTime) = (SumiWordPhase.Fade, FadeTime);
                return;
            case SumiWordPhase.Fade:
                if (!FadeAway()) sumiWordPhase = SumiWordPhase.Finished;
                return;
        }
    }

    /// <summary>Towards the end of the stroke there are more splashes, and they fly farther.</summary>
    private void DrawWordPoint()
    {
        if (sumiWordIndex == sumiWordPositions.Count)
        {
            (sumiWordPhase, sumiTime) = (SumiWordPhase.Wait, sumiWordTime);
            return;
        }
        var way = sumiWordPositions.Count > 1 ? sumiWordIndex / (sumiWordPositions.Count - 1f) : 0;
        if (sumiWordIndex == 0) AddSumiLine(sumiWordPositions[0], 10, 30, 0, 2);
        else AddSumiLine(sumiWordPositions[sumiWordIndex], way * 50, way * 90, (int)(2 * way) + 1, (int)(4 * way) + 2);
        sumiWordIndex++;
        sumiTime = sumiTime > -sumiWordInterval ? sumiWordInterval : sumiTime + sumiWordInterval; // only a slow frame draws several points
    }

    // ---- both modes ---------------------------------------------------------------------------------------------

    protected override void OnAfterFrame()
    {
        if (material == null) return;
        material.renderQueue = renderQueue + 1;
        material.textureOffset = new((float)(Time.now * scrollSpeed % 1), 0);
        if (sumiMode == SumiMode.Blur) UpdateBlur();
        else UpdateWord();
        UpdateMesh();
    }

    /// <summary>Returns false at the end, after it has deactivated the line.</summary>
    private bool FadeAway()
    {
        sumiTime -= Time.delta;
        if (sumiTime <= 0)
        {
            Deactivate();
            return false;
        }
        tint = new(1, 1, 1, Math.Clamp(sumiTime / FadeTime, 0, 1));
        for (var i = 0; i < historySplash.Count(); i++) historySplash.Head(i).color = tint;
        return true;
    }

    protected override void OnDestroyed()
    {
        pool.Remove(this);
        Destroy(material);
        Destroy(mesh);
    }
}
