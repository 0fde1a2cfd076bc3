using static Library_Orvane;
using static Script_Orvane_PartsRoot;

namespace Tests;

/// <summary>Animated figures with a key for each frame of their parts.</summary>
public sealed class FrameKeyTests : WorldTest
{
    private const int Rate = 30, Last = 9;

    private readonly List<string> heard = [];

    /// <summary>Creates an animation of ten frames. The x position and the user data of its part are the number of the frame.</summary>
    private static Script_Orvane_AnimationReferenced MakeSet(params AnimationData[] more)
    {
        T[] Each<T>(Func<int, T> make) => [.. Enumerable.Range(0, Last + 1).Select(make)];
        var set = new SceneObject("set").Add<Script_Orvane_AnimationReferenced>();
        set.ListInformationAnimation = [new() { Name = "walk", FrameEnd = Last, FramePerSecond = Rate, Label = [new() { Name = "Turn", FrameNo = 4 }] }];
        set.ListNodeAnimationData =
        [
            new()
            {
                ID = 1, AnimationDataPosition = Each(frame => new Vector3(frame, 0, 0)), AnimationDataFlags = Each(_ => new KeyFrame.ValueBools(0)),
                AnimationDataUser = Each(frame => frame),
                ArrayDataBodyUser = Each(frame => new KeyFrame.ValueUser { Flag = KeyFrame.ValueUser.TEXT, Text = $"{frame}" }),
            },
            .. more,
        ];
        set.Compress();
        return set;
    }

    private Script_Orvane_PartsRoot MakeFigure(Script_Orvane_AnimationReferenced set, Transform parent = null)
    {
        var root = new SceneObject("figure").Add<Script_Orvane_PartsRoot>();
        if (parent != null) root.transform.SetParent(parent);
        root.OrvaneDataReferenced = set;
        root.FunctionUserData = (_, _, _, _, _, _, body, isWayBack) => heard.Add(body.Text + (isWayBack ? "'" : ""));
        root.FunctionPlayEnd = _ =>
        {
            heard.Add("end");
            return true;
        };
        return root;
    }

    private static T AddPart<T>(Component above, int id) where T : PartsBase, new()
    {
        var part = new SceneObject($"part {id}").Add<T>();
        part.transform.SetParent(above.transform);
        part.ID = id;
        return part;
    }

    [Theory]
    [InlineData("5 5 7 7 7 5", "2 5 6", "5 7 5")]
    [InlineData("3 3 3", "3", "3")]
    [InlineData("4", "1", "4")]
    public void CompressedArrayStoresOnlyChanges(string frames, string indices, string values)
    {
        int[] Read(string text) => [.. text.Split(' ').Select(int.Parse)];
        var source = Read(frames);
        var compressed = CompressedArray<int>.Build(source);
        Assert.Equal(Read(indices), compressed._indices);
        Assert.Equal(Read(values), compressed._values);
        Assert.Equal(source, compressed.ToArray());
        Assert.Equal(source[^1], compressed[source.Length]);
    }

    /// <summary>
    /// One frame of the animation lasts two frames of the world. User data that is reported while playing backwards is marked. A ping-pong loop ends at its
    /// first frame.
    /// </summary>
    [Theory]
    [InlineData(1, 1, PlayStyle.NORMAL, 1, "0 1 2 3 4 5 6 7 8 9 end")]
    [InlineData(-5, 1, PlayStyle.NORMAL, 1, "0 1 2 3 4 5 6 7 8 9 end")]
    [InlineData(1, -1, PlayStyle.NORMAL, 1, "9 8 7 6 5 4 3 2 1 0 end")]
    [InlineData(2, 1, PlayStyle.NORMAL, 47, "0 1 2 3 4 5 6 7 8 9 0 1 2 3 4 5 6 7 8 9 end")] // more than a whole animation in one frame of the world
    [InlineData(1, 1, PlayStyle.PINGPONG, 1, "0 1 2 3 4 5 6 7 8 9 9' 8' 7' 6' 5' 4' 3' 2' 1' 0' end")]
    [InlineData(1, -1, PlayStyle.PINGPONG, 1, "9 8 7 6 5 4 3 2 1 0 0' 1' 2' 3' 4' 5' 6' 7' 8' 9' end")]
    public void UserDataIsReportedOnceForEachPass(int times, int direction, PlayStyle style, int speed, string expected)
    {
        var root = MakeFigure(MakeSet());
        var part = AddPart<Script_Orvane_PartsNULL>(root, 1);
        root.AnimationPlay(0, times, rateTime: direction * speed, style: style);
        for (int i = 0; i < 60 && root.AnimationCheckPlay(); i++)
        {
            World.Step();
            Assert.InRange(root.FrameNoNow, 0, Last);
            Assert.Equal(root.FrameNoNow, part.transform.localPosition.x);
        }
        Assert.Equal(expected, string.Join(' ', heard));
    }

    [Fact]
    public void FigureReportsThePlayDirectionOfItsFrames()
    {
        var root = MakeFigure(MakeSet());
        root.AnimationPlay(0, 0, rateTime: 16, style: PlayStyle.PINGPONG); // 8 of 10 frames at a time
        var told = new List<(bool, bool, int)>();
        for (int before = -1; told.Count < 4; before = root.FrameNoNow)
        {
            World.Step();
            Assert.Equal(before, root.FrameNoPrevious);
            told.Add((root.FlagReversePrevious, root.FlagTurnBackPingPong, root.CountLoopThisTime));
        }
        Assert.Equal([(false, false, 0), (false, false, 0), (false, true, 0), (true, true, 1)], told);
    }

    [Fact]
    public void AnimationStaysBetweenItsLabelsAndWaitsWhilePaused()
    {
        var root = MakeFigure(MakeSet());
        Assert.False(root.AnimationPlay(1));
        Assert.True(root.AnimationPlay(root.AnimationGetIndexNo("walk"), 0, labelStart: "turn", frameOffsetStart: 1, labelEnd: "missing", frameOffsetEnd: -1));
        Assert.Equal((5, 8), (root.FrameNoStart, root.FrameNoEnd));
        World.Step(5);
        root.AnimationPause(true);
        int held = root.FrameNoNow;
        World.Step(20);
        Assert.Equal((7, 7), (held, root.FrameNoNow));
        root.AnimationPause(false);
        World.Step(6);
        Assert.Equal(6, root.FrameNoNow);
    }

    [Fact]
    public void PartsAreDrawnByPriorityAndNeighboursAreBatched()
    {
        var view = new SceneObject("view").Add<Script_Orvane_DrawManagerView>();
        (view.KindRenderQueueBase, view.OffsetDrawQueue) = (DrawManager.KindDrawQueue.TRANSPARENT, 10);
        AnimationData Sprite(int id, int texture, float priority, int width = 64) => new()
        {
            ID = id, KindBlendTarget = KindColorOperation.MIX, AnimationDataFlags = [.. Enumerable.Repeat(new KeyFrame.ValueBools(0), Last + 1)],
            AnimationDataPriority = [.. Enumerable.Repeat(priority, Last + 1)],
            DataPlain = new()
            {
                AnimationDataCell = new int[Last + 1],
                ArrayDataBodyCell = [new() { TextureNo = texture, Rectangle = new(0, 0, width, 32), Pivot = new(width / 2, 16), SizeOriginal = new(128, 128) }],
            },
        };
        var inner = MakeFigure(MakeSet(Sprite(2, 0, 0, 10)));
        inner.TableMaterial = UtilityMaterial.TableCreateMaterial(Texture.missing);
        AddPart<Script_Orvane_Triangle2>(inner, 2);
        var outer = MakeFigure(MakeSet(Sprite(2, 0, 2), Sprite(3, 0, 1), Sprite(4, 1, 1), Sprite(5, 0, 1), Sprite(6, 0, 1.5f)), view.transform);
        outer.TableMaterial = UtilityMaterial.TableCreateMaterial(Texture.white, Texture.missing);
        var corner = AddPart<Script_Orvane_Triangle4>(outer, 2);
        foreach (int id in new[] { 5, 3, 4 }) AddPart<Script_Orvane_Triangle2>(outer, id);
        inner.transform.SetParent(AddPart<Script_Orvane_PartsInstance>(outer, 6).transform);
        outer.AnimationPlay(0, 0);
        World.Step(3);

        var shown = view.Get<MeshRenderer>();
        void Expect(params string[] expected) =>
            Assert.Equal(expected,
                shown.materials.Select((material,
                    i) => $"{material.mainTexture.name} {shown.mesh.GetTriangles(i).Length / 3} {material.renderQueue}"));
        Expect("white 2 3010", "missing 2 3010", "white 2 3010", "missing 2 3010", "white 4 3010");
        Assert.Equal(new Vector3(-32, 16), corner.DataMesh.vertices[(int)Library_Orvane.VertexNo.LU].position);
        Assert.Equal(Vector3.zero, corner.DataMesh.vertices[(int)Library_Orvane.VertexNo.C].position);
        HideSetForce(corner.sceneObject, true);
        World.Step();
        Expect("white 2 3010", "missing 2 3010", "white 2 3010", "missing 2 3010");
        outer.FlagHideForce = true;
        World.Step();
        Expect();
        outer.AnimationStop();
        World.Step();
        Assert.False(inner.AnimationCheckPlay());
        Assert.Empty(errors);
    }

    [Fact]
    public void NestedFigureStartsAtItsKeyAndRestartsWithEachLoop()
    {
        int[] keys = [.. Enumerable.Repeat(-1, 3), .. Enumerable.Repeat(0, Last - 2)];
        var outer = MakeFigure(MakeSet(new AnimationData { ID = 7, AnimationDataInstance = keys, ArrayDataBodyInstance = [new() { FrameNoBase = 3 }] }));
        var inner = MakeFigure(MakeSet());
        inner.transform.SetParent(AddPart<Script_Orvane_PartsInstance>(outer, 7).transform);
        outer.AnimationPlay(0, 0);
        for (int i = 0; i < 60; i++)
        {
            World.Step();
            if (outer.FrameNoNow > 3) Assert.InRange(outer.FrameNoNow - inner.FrameNoNow, 3, 4);
        }
        Assert.Empty(errors);
    }

    [Fact]
    public void PartReportsTheCollisionsOfItsCollider()
    {
        var part = new SceneObject("part").Add<Script_Orvane_PartsNULL>();
        part.sceneObject.Add<BoxCollider>().size = new(10, 10, 0);
        part.sceneObject.Add<Body>();
        part.FunctionOnTriggerEnter = (own, other) => heard.Add($"{own.name} meets {other.name}");
        part.FunctionOnTriggerStay = (_, _) => heard.Add("stays");
        part.FunctionOnTriggerEnd = (_, _) => heard.Add("leaves");
        var wall = new SceneObject("wall").Add<BoxCollider>();
        wall.size = new(10, 10, 0);
        World.Step(4);
        wall.enabled = false;
        World.Step(2);
        Assert.Equal("part meets wall, stays, leaves", string.Join(", ", heard.Distinct()));
    }

    [Fact]
    public void RotationsAreReadFromATable()
    {
        foreach (var (angle, step) in new[] { (0f, 0), (360, 0), (359.9f, 1023), (-90, 768), (-800, 796), (450, 256) })
            Assert.Equal(Quaternion.AboutZ(step * 360f / 1024), YW.CachedQuaternion.Get(angle));
    }

    [Fact]
    public void AnimationSetCanBePackedAsATemplate()
    {
        var set = MakeSet();
        var read = Bundle.Open(BundleForm.Write([new("set", AssetKind.Template, TemplateWriter.Write(set.sceneObject))]), "sets")
            .Load<SceneObject>("set").Get<Script_Orvane_AnimationReferenced>();
        Assert.Equal(set.DataGetNode(1).PositionGet(6), read.DataGetNode(1).PositionGet(6));
        Assert.Equal("6", read.DataGetNode(1).ArrayDataBodyUser[read.DataGetNode(1).AnimationDataUser[6]].Text);
        Assert.Equal(4, read.ListInformationAnimation[0].FrameNoGetLabel("TURN"));
    }
}
