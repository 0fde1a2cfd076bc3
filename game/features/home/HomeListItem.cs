/// <summary>
/// A mode's button on home's reel. The one in the middle is large and bright. During lessons, only the buttons respond that the guide allows.
/// </summary>
public abstract class HomeListItem : Component
{
    public enum ItemType { None, Arena, Tower, Trial, League }

    /// <summary>The distance from the middle of the reel at which a button is smallest.</summary>
    private const float Range = 450;
    private const float Smallest = 0.7f, Bright = 0.8f;

    [NotKept] public int index;
    [NotKept] public bool isOn;
    public UIWidget bg;
    public UITexture textureString;

    private float lastPlace = float.NaN;
    private bool wasOpen;

    [Offered]
    protected HomeManager hm { get; private set; }
    protected HomeRollListAdviser rollListAdviser { get; private set; }
    protected static ExternalData ed => ExternalData.instance;
    protected static SceneManager sm => SceneManager.instance;
    protected static UIManager um => UIManager.instance;

    public virtual ItemType GetItemType => ItemType.None;

    /// <summary>The scene that the button opens. The button is grey if the scene doesn't exist.</summary>
    protected virtual SceneList way => SceneList.SceneMission;

    private bool isThere;

    /// <summary>Whether the mode can be played now. The button of a closed mode is grey, but a tap on it says why.</summary>
    protected virtual bool isOpen => true;

    /// <summary>The current hour. Campaigns only begin and end on the hour.</summary>
    protected static long hour => TimeUtility.GetNow().Ticks / TimeSpan.TicksPerHour;

    public virtual void Initialize(HomeRollListAdviser reel, HomeManager manager)
    {
        (rollListAdviser, hm) = (reel, manager);
        isThere = Scenes.Exists(way.ToString());
    }

    protected override void OnAfterFrame()
    {
        if (rollListAdviser == null) return;
        Look();
        ShowState();
    }

    private void Look()
    {
        float place = transform.localPosition.x + rollListAdviser.scrollView.localPosition.x;
        if (place == lastPlace && isOpen == wasOpen) return;
        (lastPlace, wasOpen) = (place, isOpen);
        float nearness = Math.Abs(MathF.Sin((place + Range) / (2 * Range) * MathF.PI));
        float scale = Math.Abs(place) >= Range ? Smallest : Math.Max(nearness, Smallest);
        transform.localScale = new Vector3(scale, scale, 1);
        bool isMiddle = Math.Abs(place) < Range && nearness > Bright;
        bg.color = textureString.color = isMiddle && isOpen && isThere ? Color.white : Color.grey;
        Get<UIPanel>().depth = isMiddle ? 3 : 2;
    }

    /// <summary>Makes the button pulse twice after a signpost has turned the reel to it, since it is the one to tap next.</summary>
    public void Beckon()
    {
        var beat = TweenScale.Begin(sceneObject, 1.2f, new(1.12f, 1.12f, 1));
        (beat.from, beat.delay) = (Vector3.one, 0.5f);
        beat.curve = new(new(0, 0), new(0.25f, 1), new(0.5f, 0), new(0.75f, 1), new(1, 0));
    }

    /// <summary>Updates the texts on the button. Called in every frame.</summary>
    protected virtual void ShowState() { }

    /// <summary>Plays the sound and opens the mode, unless the guide asks for another button.</summary>
    protected void Enter(Action go)
    {
        if (!isThere || ed.isNowTutorialPlay && !isOn) return;
        Play(SE_Type.SE_MODE_CHANGE_AUDIO);
        go();
    }
}
