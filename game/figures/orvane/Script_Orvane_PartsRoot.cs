using static Library_Orvane;

/// <summary>Plays the animations of a figure. Its parts follow within the same frame, and whoever listens hears of each command that was passed.</summary>
[Steps(StepOrder.First)]
public sealed partial class Script_Orvane_PartsRoot : Component
{
    public int ID;
    public Script_Orvane_AnimationReferenced OrvaneDataReferenced;
    /// <summary>How quick it plays when nobody says anything else; below 0 backwards.</summary>
    public float RateTimeAnimation = 1;
    /// <summary>What it plays by itself, and then when a request leaves something out.</summary>
    public string NameLabelStart = "", NameLabelEnd = "";
    public int OffsetFrameStart, OffsetFrameEnd;
    public bool FlagStylePingpong;
    /// <summary>Four for each texture: mixed, added, subtracted, multiplied.</summary>
    public Material[] TableMaterial = [];

    [NotKept] public bool FlagHideForce;
    [NotKept] public FunctionCallBackUserData FunctionUserData;
    [NotKept] public FunctionCallBackPlayEnd FunctionPlayEnd;

    private readonly List<ParameterCallBackUserData> ListCallBackUserData = [];
    private Script_Orvane_DrawManagerView InstanceDrawManagerView;
    private SceneObject InstanceObjectControl;

    private sealed record ParameterCallBackUserData(string PartsName, AnimationData AnimationDataParts, int FrameNo, KeyFrame.ValueUser Data, bool FlagWayBack);

    /// <summary>The outermost figure, when this one plays within another.</summary>
    public Script_Orvane_PartsRoot PartsRootOrigin { get; set; }
    /// <summary>Multiplies the opacity of every part.</summary>
    public float RateOpacity { get; set => (field, FlagUpdateForce) = (value, FlagUpdateForce || field != value); } = 1;
    public bool OffsetUV { get; set; }
    public float OffsetRotate { get; set; }
    /// <summary>Takes the place of every part's way of blending, unless it is none.</summary>
    public KindColorOperation KindBlendTarget { get; set; }
    /// <summary>Lets everything be made anew in the next frame.</summary>
    public bool FlagUpdateForce { get; set; }
    /// <summary>The parts say anew what is seen of them.</summary>
    public bool FlagFrameChanged { get; private set; }

    public ColorBlendOverwrite DataColorBlendOverwrite { get; private set; }
    public AnimationInformationPlay[] ListInformationPlay => OrvaneDataReferenced == null ? [] : OrvaneDataReferenced.ListInformationAnimation;
    public AnimationData OrvaneData { get => field ??= OrvaneDataReferenced == null ? null : OrvaneDataReferenced.DataGetNode(ID); private set; }

    /// <summary>Frames that it has lived through.</summary>
    public int MainLoopCount { get; private set; }

    /// <summary>Begins without any keys.</summary>
    [Offered]
    public void BootUpForce() => (OrvaneData, RateTimeAnimation, Status) = (new(), 1, BitStatus.CLEAR);

    /// <summary>Whoever changes it sets <see cref="FlagUpdateForce"/>.</summary>
    public ColorBlendOverwrite DataGetColorBlendOverwrite() => DataColorBlendOverwrite ??= new();

    public void DataReleaseColorBlendOverwrite() => (DataColorBlendOverwrite, FlagUpdateForce) = (null, true);

    /// <summary>Whom the listeners hear of, instead of this object.</summary>
    public void NodeSetControl(SceneObject control) => InstanceObjectControl = control;

    private SceneObject control => InstanceObjectControl == null ? sceneObject : InstanceObjectControl;

    // ---- a frame ------------------------------------------------------------------------------------------------

    protected override void OnStart()
    {
        TableMaterial = UtilityMaterial.TableCopyMaterial(TableMaterial); // each figure has its own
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
        if (passes.Count > 0) OrvaneData.UpdateTransform(transform, FrameNoNow, OffsetRotate); // who stands still may be moved by others
    }

    protected override void OnAfterFrame()
    {
        if (FunctionUserData != null && ListCallBackUserData.Count > 0)
        {
            var heard = ListCallBackUserData.ToArray();
            ListCallBackUserData.Clear(); // who hears of it may let something else play
            foreach (var (part, data, frame, body, isWayBack) in heard) FunctionUserData(control, part, data, AnimationNo, FrameNoNow, frame, body, isWayBack);
        }
        if (!Status.HasFlag(BitStatus.REQUEST_PLAYEND)) return;
        Status = BitStatus.CLEAR;
        if (FunctionPlayEnd != null && !FunctionPlayEnd(control)) Destroy(control);
    }

    /// <summary>Notes the commands of a part that were passed in this frame, in their order.</summary>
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

    /// <summary>Whoever listens hears of it after this frame.</summary>
    public void CallBackExecUserData(string part, AnimationData data, int frame, KeyFrame.ValueUser body, bool isWayBack) =>
        ListCallBackUserData.Add(new(part, data, frame, body, isWayBack));
}
