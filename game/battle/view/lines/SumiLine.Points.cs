/// <summary>The points of the line, and the splashes beside it.</summary>
public partial class SumiLine
{
    private const int MaxSplashes = 30, SplashKinds = 8;

    private sealed class SumiSplash
    {
        public int type;
        public Color color = Color.white;
        /// <summary>Where the splash started. A degree of 0 points up.</summary>
        public Vector2 position;
        public float degree, length, radius;
    }

    private HistoryBuffer<Vector2> historyControll = new(20);
    private readonly HistoryBuffer<SumiSplash> historySplash = new(MaxSplashes);
    private int sumiType;
    private Color sumiColor = Color.black, tint = Color.white;
    private float startWidth, endWidth;
    private bool isUpdatedControll, sumiWordIsUpdateControllScale;

    private void InitSumiLine(SumiMode mode, int type, Color color, int capacity, float startWidth, float endWidth)
    {
        if (material == null) CreateSumiMesh();
        (sumiMode, sumiType, sumiColor, this.startWidth, this.endWidth) = (mode, type, color, startWidth, endWidth);
        historyControll = new(capacity);
        Reset();
    }

    public void Reset()
    {
        historyControll.Clear();
        historySplash.Clear();
        tint = Color.white;
        isUpdatedControll = true;
    }

    public void Deactivate()
    {
        Reset();
        sceneObject.SetActive(false);
    }

    /// <summary>Adds a point. If the point is close to an earlier one, it replaces the last point instead.</summary>
    private void AddSumiLine(Vector2 point, float splashNear, float splashFar, int splashMin, int splashMax)
    {
        isUpdatedControll = true;
        if (!IsAddSumiLine(point))
        {
            historyControll.Tail(point, 0);
            return;
        }
        var splashes = sumiMode == SumiMode.Word || IsAddSumiSplash(point);
        historyControll.Add(point);
        for (var i = splashes ? Dice.Range(splashMin, splashMax + 1) : 0; i > 0; i--)
            CreateSplash(Dice.Range(0, SplashKinds), point.x, point.y, Dice.Range(0, 360), Dice.Range(splashNear, splashFar), Dice.Range(10f, 20f));
    }

    private bool IsAddSumiLine(Vector2 point)
    {
        const float Apart = 100;
        return historyControll.Count() < 2 || Enumerable.Range(0, historyControll.Count()).All(i => Squared(historyControll.Head(i) - point) > Apart);
    }

    /// <summary>Whether a trail moves fast enough for splashes.</summary>
    private bool IsAddSumiSplash(Vector2 point)
    {
        const float Fast = 2500;
        return historyControll.Count() > 0 && Squared(historyControll.Tail(0) - point) > Fast;
    }

    public void CreateSplash(int type, float x, float y, float degree, float length, float radius) =>
        historySplash.Add(new() { type = type, position = new(x, y), degree = degree, length = length, radius = Math.Clamp(radius, 10, 20) });

    /// <summary>Removes the oldest splash.</summary>
    public void RemoveSplash() => historySplash.Remove();

    private float SquaredLength()
    {
        var sum = 0f;
        for (var i = 1; i < historyControll.Count(); i++) sum += Squared(historyControll.Head(i) - historyControll.Head(i - 1));
        return sum;
    }

    /// <summary>Moves splashes down. Only those that fly to the left are affected.</summary>
    private void UpdateSumiSplashPosition(float way)
    {
        for (var i = 0; i < historySplash.Count(); i++)
        {
            var splash = historySplash.Head(i);
            splash.position.y += way * Math.Clamp((splash.degree - 180) / 180, 0, 1);
        }
    }

    private void UpdateSumiSplashScale(float scale)
    {
        for (var i = 0; i < historySplash.Count(); i++) historySplash.Head(i).position *= scale;
    }

    private void UpdateSumiControllScale(float scale)
    {
        for (var i = 0; i < historyControll.Count(); i++) historyControll.Head(historyControll.Head(i) * scale, i);
        isUpdatedControll = true;
    }

    private static float Squared(Vector2 way) => way.x * way.x + way.y * way.y;

    private static Vector2 TransformSplash(float x, float y, float angle)
    {
        var (sin, cos) = MathF.SinCos(angle);
        return new(cos * x - sin * y, sin * x + cos * y);
    }
}

[Offered]
public partial class SumiLine
{
    public void RemoveSumiLine()
    {
        if (historyControll.Count() == 0) return;
        historyControll.Remove();
        isUpdatedControll = true;
    }

    public int GetSumiLineCount() => historyControll.Count();

    /// <summary>Returns a point on a quadratic Bézier curve, with the middle point as its control point.</summary>
    public static Vector2 CalculateBezier(Vector2 from, Vector2 middle, Vector2 to, float t) =>
        Vector2.Lerp(Vector2.Lerp(from, middle, t), Vector2.Lerp(middle, to, t), t);
}
