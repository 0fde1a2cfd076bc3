using static Library_Orvane;

/// <summary>Plays the animations of a figure. Its parts follow within the same frame, and listeners are called for each command that was passed.</summary>
[Steps(StepOrder.First)]
public sealed partial class Script_Orvane_PartsRoot : Component
{
    public int ID;
    public Script_Orvane_AnimationReferenced OrvaneDataReferenced;
    /// <summary>The default speed; negative to play backwards.</summary>
    public float RateTimeAnimation = 1;
    /// <summary>The range that is played at first, and whenever a call of <see cref="AnimationPlay"/> omits these values.</summary>
    public string NameLabelStart = "", NameLabelEnd = "";
    public int OffsetFrameStart, OffsetFrameEnd;
    public bool FlagStylePingpong;
    /// <summary>Four for each texture, in the order mix, add, subtract, multiply.</summary>
    public Material[] TableMaterial = [];

    [NotKept] public bool FlagHideForce;
    [NotKept] public FunctionCallBackUserData FunctionUserData;
    [NotKept] public FunctionCallBackPlayEnd FunctionPlayEnd;

    private readonly List<ParameterCallBackUserData> ListCallBackUserData = [];
    private Script_Orvane_DrawManagerView InstanceDrawManagerView;
    private SceneObject InstanceObjectControl;

    private sealed record ParameterCallBackUserData(string PartsName, AnimationData AnimationDataParts, int FrameNo, KeyFrame.ValueUser Data, bool FlagWayBack);

    /// <summary>The outermost figure if this one is embedded in another, else null.</summary>
    public Script_Orvane_PartsRoot PartsRootOrigin { get; set; }
    /// <summary>A factor for the opacity of all parts.</summary>
    public float RateOpacity { get; set => (field, FlagUpdateForce) = (value, FlagUpdateForce || field != value); } = 1;
    public bool OffsetUV { get; set; }
    public float OffsetRotate { get; set; }
    /// <summary>Replaces the blending of all parts, unless it is NON.</summary>
    public KindColorOperation KindBlendTarget { get; set; }
    /// <summary>Whether everything is updated in the next frame, even if the frame number stays the same.</summary>
    public bool FlagUpdateForce { get; set; }
    /// <summary>Whether the parts have to add themselves to the drawing list again.</summary>
    public bool FlagFrameChanged { get; private set; }

    public ColorBlendOverwrite DataColorBlendOverwrite { get; private set; }
    public AnimationInformationPlay[] ListInformationPlay => OrvaneDataReferenced == null ? [] : OrvaneDataReferenced.ListInformationAnimation;
    public AnimationData OrvaneData { get => field ??= OrvaneDataReferenced == null ? null : OrvaneDataReferenced.DataGetNode(ID); private set; }

    /// <summary>The number of frames since the start.</summary>
    public int MainLoopCount { get; private set; }

    /// <summary>Starts without any keys.</summary>
    [Offered]
    public void BootUpForce() => (OrvaneData, RateTimeAnimation, Status) = (new(), 1, BitStatus.CLEAR);

    /// <summary>Returns the colour that is blended over all parts. Set <see cref="FlagUpdateForce"/> after changing it.</summary>
    public ColorBlendOverwrite DataGetColorBlendOverwrite() => DataColorBlendOverwrite ??= new();

    public void DataReleaseColorBlendOverwrite() => (DataColorBlendOverwrite, FlagUpdateForce) = (null, true);

    /// <summary>Sets the object that callbacks get instead of this one.</summary>
    public void NodeSetControl(SceneObject control) => InstanceObjectControl = control;

    private SceneObject control => InstanceObjectControl == null ? sceneObject : InstanceObjectControl;

    // ---- a frame ------------------------------------------------------------------------------------------------

    protected override void OnStart()
    {
        TableMaterial = UtilityMaterial.TableCopyMaterial(TableMaterial); // each figure needs its own copies
        if (!AnimationCheckPlay()) AnimationPlay();
    }

    protected override void OnFrame()
    {
        MainLoopCount++;
        if (InstanceDrawManagerView == null && transform.parent != null) InstanceDrawManagerView = transform.parent.GetAbove<Script_Orvane_DrawManagerView>();
        if (InstanceDrawManagerView != null) InstanceDrawManagerView.DrawEntryObject(this);
        bool hasMoved = Advance();
        FlagFrameChanged = hasMoved || FlagUpdateForce || !YW.IsCustomized;
        FlagUpdateForce = false;
        if (FlagFrameChanged) DrawListClear();
        if (OrvaneData == null || !hasFrame) return;
        UpdateUserData(OrvaneData, name);
        if (passes.Count > 0) OrvaneData.UpdateTransform(transform, FrameNoNow, OffsetRotate); // while nothing plays, other code may move the figure
    }

    protected override void OnAfterFrame()
    {
        if (FunctionUserData != null && ListCallBackUserData.Count > 0)
        {
            var heard = ListCallBackUserData.ToArray();
            ListCallBackUserData.Clear(); // a callback may start another animation
            foreach (var (part, data, frame, body, isWayBack) in heard) FunctionUserData(control, part, data, AnimationNo, FrameNoNow, frame, body, isWayBack);
        }
        if (!Status.HasFlag(BitStatus.REQUEST_PLAYEND)) return;
        Status = BitStatus.CLEAR;
        if (FunctionPlayEnd != null && !FunctionPlayEnd(control)) Destroy(control);
    }

    /// <summary>Queues the commands of a part that were passed in this frame, in order.</summary>
    internal void UpdateUserData(AnimationData data, string part)
    {
        if (!Status.HasFlag(BitStatus.DECODE_USERDATA) || data.AnimationDataUser is not { Length: > 0 } || data.ArrayDataBodyUser is not { Length: > 0 }) return;
        foreach (var (from, to, step, isWayBack) in passes)
        {
            for (int frame = from; (to - frame) * step >= 0; frame += step)
            {
                var body = KeyFrame.Find(data.AnimationDataUser, data.ArrayDataBodyUser, frame, KeyFrame.DummyDataUser);
                if (body.Flag != KeyFrame.ValueUser.CLEAR) CallBackExecUserData(part, data, frame, body, isWayBack);
            }
        }
    }

    /// <summary>Queues the event. Listeners are called at the end of the frame.</summary>
    public void CallBackExecUserData(string part, AnimationData data, int frame, KeyFrame.ValueUser body, bool isWayBack) =>
        ListCallBackUserData.Add(new(part, data, frame, body, isWayBack));
}
