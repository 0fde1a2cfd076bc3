using static GameUtility;

/// <summary>
/// Somebody on the track of turns: his picture on a marker that slides towards the goal. Whoever is further lies in front of the others.
/// </summary>
public partial class BattleSpeedIcon : Component, GameManager.ILostData
{
    /// <summary>Whoever can be shown on the track.</summary>
    public interface IconAccessor
    {
        /// <summary>His picture, to be copied.</summary>
        UIWidget getIcon { get; }
    }

    private const float InFront = 100, Glow = 0.5f;

    public UIPanel panel;
    public UISprite symbol, frame, option, number;
    /// <summary>Where the marker stands while the track is folded away.</summary>
    public float closeY;
    /// <summary>How large the picture is; 0 as the marker.</summary>
    public int iconSize;
    /// <summary>Those of a higher one always lie in front.</summary>
    public int basePriority;

    private static readonly List<BattleSpeedIcon> containsList = [];

    private UITexture addSymbol, addIcon;
    private UIWidget icon;
    private IconAccessor iconUser;
    private Transform goalRoot;
    private float symbolY, priority;
    private bool scaleTop;

    /// <summary>The queue of the rearmost icon.</summary>
    [NotKept] public int startingRenderQueue = 3000;

    protected override void OnCreated()
    {
        symbolY = symbol.transform.localPosition.y;
        option.enabled = false;
        frame.alpha = 0;
        addSymbol = AddGlow("addSymbol");
        addIcon = AddGlow("addIcon");
        SetAddTextureChild(symbol, addSymbol);
        containsList.Add(this);
    }

    private UITexture AddGlow(string name) => new SceneObject(name) { layer = sceneObject.layer }.Add<UITexture>();

    public void SetGoalRoot(Transform goal) => goalRoot = goal;

    /// <summary>True when it wasn't shown before.</summary>
    public bool SetIcon(IconAccessor owner, int playerNumber)
    {
        if (effect == EffectType.Finish) SetEffect(EffectType.None);
        if (owner == iconUser) return false;
        iconUser = owner;
        if (icon != null) Destroy(icon.sceneObject);
        var picture = owner?.getIcon;
        icon = picture != null ? CopyPicture(picture) : null;
        number.spriteName = $"tarnwold_spd_num_{playerNumber + 1:D2}";
        return true;
    }

    private UIWidget CopyPicture(UIWidget picture)
    {
        var copy = picture.sceneObject.Copy(symbol.transform).Get<UIWidget>();
        copy.sceneObject.SetLayer(sceneObject.layer);
        copy.MakePixelPerfect();
        copy.alpha = 1;
        copy.depth = symbol.depth + 1;
        copy.sceneObject.SetActive(true);
        var (width, height) = iconSize > 0 ? (iconSize, iconSize) : (symbol.width, symbol.height);
        copy.transform.localPosition = Vector3.zero;
        copy.transform.localRotation = Quaternion.identity;
        copy.transform.localScale = Vector3.one * Math.Min((float)width / copy.width, (float)height / copy.height);
        if (copy is UITexture texture) SetAddTextureChild(texture, addIcon);
        else if (copy is UISprite sprite) SetAddTextureChild(sprite, addIcon);
        return copy;
    }

    // ---- its place ----------------------------------------------------------------------------------------------

    /// <param name="t">From -0.5 at the start to 0.5 at the goal.</param>
    public void SetSide(float t, float width, float offset)
    {
        SetPriority(basePriority + t + (scaleTop ? InFront : 0));
        transform.localPosition = new(t * width + offset, 0);
    }

    /// <param name="open">How far the track is open.</param>
    public void SetUpper(float open)
    {
        if (effect != EffectType.Finish) symbol.transform.localPosition = new(0, Lerp(closeY, symbolY, open));
        upperT = open;
    }

    private float upperT;

    /// <summary>Enlarges it while it is pushed back.</summary>
    public void SetLocalScale(float scale)
    {
        symbol.transform.localScale = Vector3.one * (1 + 0.5f * scale);
        scaleTop = true;
    }

    public void ResetLocalScale()
    {
        symbol.transform.localScale = Vector3.one;
        scaleTop = false;
    }

    // ---- who lies in front --------------------------------------------------------------------------------------

    /// <summary>A battle's icons are forgotten with it.</summary>
    public static void Reset() => containsList.Clear();

    private void SetPriority(float next)
    {
        if (priority == next) return;
        priority = next;
        containsList.Remove(this);
        int place = containsList.FindIndex(other => other.priority > next);
        containsList.Insert(place < 0 ? containsList.Count : place, this);
    }

    /// <summary>Each draws on a queue of its own.</summary>
    private void UpdateQueue()
    {
        const int Layers = 4;
        int queue = startingRenderQueue + containsList.IndexOf(this) * Layers;
        if (panel.startingRenderQueue != queue) panel.startingRenderQueue = queue;
    }

    protected override void OnDestroyed() => containsList.Remove(this);
}
