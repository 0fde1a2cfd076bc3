/// <summary>A target within the game: a scene, a page and the values that the page needs.</summary>
public partial class TransitParam
{
    /// <summary>The name of a <see cref="SceneList"/> value. Links may contain other texts.</summary>
    public string scene;
    /// <summary>A <see cref="TransitMode"/>.</summary>
    public uint to;
    /// <summary>The id of what the page shows, such as a unit, a stage or a draw.</summary>
    public uint data;
    public uint mode, type;
    public List<int> stepups;

    public TransitParam() : this(SceneList.Back, TransitMode.Transit_NONE) => stepups = [];

    public TransitParam(SceneList scene, TransitMode page) : this(scene.ToString(), page, 0, 0, 0) { }

    [Offered]
    public TransitParam(SceneList scene, TransitMode page, bool _, bool __) : this(scene, page) { }

    public TransitParam(string scene, TransitMode page, uint data, uint mode, uint type)
        : this(scene, (uint)page, data, mode, type, null) { }

    public TransitParam(string scene, uint to, uint data, uint mode, uint type, List<int> stepups)
    {
        this.scene = scene;
        this.to = to;
        this.data = data;
        this.mode = mode;
        this.type = type;
        this.stepups = stepups;
    }

    public bool Equals(TransitParam other) =>
        other != null && scene == other.scene && to == other.to && data == other.data && mode == other.mode && type == other.type;
}
