using static GameUtility;

/// <summary>
/// An icon on the track of turns: a unit's picture on a marker that slides towards its end.
/// Icons that are closer to the end are drawn in front.
/// </summary>
public partial class BattleSpeedIcon : Component, GameManager.ILostData
{
    /// <summary>An object that can be shown on the track.</summary>
    public interface IconAccessor
    {
        /// <summary>The picture to copy.</summary>
        UIWidget getIcon { get; }
    }

    private const float InFront = 100, Glow = 0.5f;

    public UIPanel panel;
    public UISprite symbol, frame, option, number;
    /// <summary>The height of the marker while the track is closed.</summary>
    public float closeY;
    /// <summary>The size of the picture. If 0, it has the size of the marker.</summary>
    public int iconSize;
    /// <summary>Icons with a higher value are always drawn in front.</summary>
    public int basePriority;

    private static readonly List<BattleSpeedIcon> containsList = [];

    private UITexture addSymbol, addIcon;
    private UIWidget icon;
    private IconAccessor iconUser;
    private Transform goalRoot;
    private float symbolY, priority;
    private bool scaleTop;

    /// <summary>The render queue of the rearmost icon.</summary>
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

    /// <summary>Returns false if the icon already shows this owner.</summary>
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

    // ---- position -----------------------------------------------------------------------------------------------

    /// <param name="t">From -0.5 at the start to 0.5 at the end of the track.</param>
    public void SetSide(float t, float width, float offset)
    {
        SetPriority(basePriority + t + (scaleTop ? InFront : 0));
        transform.localPosition = new(t * width + offset, 0);
    }

    /// <param name="open">How far the track is open, from 0 to 1.</param>
    public void SetUpper(float open)
    {
        if (effect != EffectType.Finish) symbol.transform.localPosition = new(0, Lerp(closeY, symbolY, open));
        upperT = open;
    }

    private float upperT;

    /// <summary>Enlarges the marker while it is pushed back.</summary>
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

    // ---- drawing order ------------------------------------------------------------------------------------------

    /// <summary>Removes the icons of the last battle.</summary>
    public static void Reset() => containsList.Clear();

    private void SetPriority(float next)
    {
        if (priority == next) return;
        priority = next;
        containsList.Remove(this);
        int place = containsList.FindIndex(other => other.priority > next);
        containsList.Insert(place < 0 ? containsList.Count : place, this);
    }

    /// <summary>Each icon has a render queue of its own.</summary>
    private void UpdateQueue()
    {
        const int Layers = 4;
        int queue = startingRenderQueue + containsList.IndexOf(this) * Layers;
        if (panel.startingRenderQueue != queue) panel.startingRenderQueue = queue;
    }

    protected override void OnDestroyed() => containsList.Remove(this);
}
