namespace Tests.Games;

public class FigureTests : WorldTest
{
    private static SSController Make(int textures, params SSPart[] parts)
    {
        var body = new SceneObject("figure", isTemplate: true);
        var controller = body.Add<SSController>();
        controller.cellTextures = Enumerable.Range(0, textures).Select(_ => Texture.white).ToArray();
        controller.cellList = Enumerable.Range(0, textures)
            .Select(map => new SSCell { mapId = map, size = new Vector2(100, 50), pixelSize = new Vector2(200, 100) }).ToList();
        controller.cellList.ForEach(cell => cell.Calculate());
        foreach (var part in parts)
        {
            part.controller = controller;
            part.transform.SetParent(body.transform);
            controller.partList.Add(part);
        }
        return controller.Copy();
    }

    private static SSPart Part(int index, float prio = 0, int cell = 0)
    {
        var part = new SceneObject("part" + index, isTemplate: true).Add<SSPart>();
        (part.arrayIndex, part.prio, part.cellId) = (index, prio, cell);
        part.sceneObject.Add<MeshRenderer>();
        return part;
    }

    private static string DrawnParts(SSController controller)
    {
        var renderer = controller.Get<MeshRenderer>();
        return string.Join(" ", Enumerable.Range(0, renderer.mesh.partCount).Select(part =>
            $"{Array.IndexOf(controller.materialList, renderer.materials[part]) / 4}x{renderer.mesh.GetTriangles(part).Length / 12}"));
    }

    [Fact]
    public void PartsWithTheSameMaterialAreDrawnTogetherInPriorityOrder()
    {
        var controller = Make(2, Part(0), Part(1), Part(2, cell: 1), Part(3, prio: -1));
        World.Step();
        Assert.Equal("0x3 1x1", DrawnParts(controller));
        controller.partList[1].Get<MeshRenderer>().enabled = false; // hidden parts aren't counted and don't split a batch
        World.Step();
        Assert.Equal("0x2 1x1", DrawnParts(controller));
        controller.partList[3].prio = 9;
        controller.partList[0].prio = -9;
        World.Step();
        Assert.Equal("0x1 1x1 0x1", DrawnParts(controller));
        Assert.Empty(errors);
    }

    [Fact]
    public void VerticesFollowPivotFlipSizeAndPosition()
    {
        var controller = Make(1, Part(0));
        var part = controller.partList[0];
        World.Step();
        Assert.Equal([new(-50, 25), new(50, 25), new(50, -25), new(-50, -25), new(0, 0)], Vertices());
        controller.cellList[0].pivot = new Vector2(0.2f, 0);
        (part.flpH, part.siz, part.rot) = (true, new Vector2(10, 0), new Vector3(0, 0, 90));
        controller.transform.localPosition = new Vector3(7, 7);
        World.Step();
        // Spans -3 to 7 before the rotation. The picture is mirrored, and the controller's own position doesn't matter.
        Assert.Equal([new(-25, 7), new(-25, -3), new(25, -3), new(25, 7), new(0, 2)], Vertices());

        Vector3[] Vertices() =>
            controller.Get<MeshRenderer>().mesh.vertices.Select(v => new Vector3(MathF.Round(v.position.x, 3),
                MathF.Round(v.position.y, 3))).ToArray();
    }

    [Fact]
    public void AttachedPartsAreDrawnByTheirNewController()
    {
        var (owner, taker) = (Make(1, Part(0), Part(1)), Make(1, Part(5)));
        World.Step();
        taker.AttachPartPlay(owner);
        taker.AttachPartPlay(owner);
        World.Step();
        Assert.Equal(("", "0x2 0x1"), (DrawnParts(owner), DrawnTogether(taker)));
        LiveObject.Destroy(owner.sceneObject);
        World.Step(2);
        Assert.Equal("0x1", DrawnParts(taker));
        Assert.Empty(errors);

        static string DrawnTogether(SSController controller)
        {
            var mesh = controller.Get<MeshRenderer>().mesh;
            return string.Join(" ", Enumerable.Range(0, mesh.partCount).Select(part => $"0x{mesh.GetTriangles(part).Length / 12}"));
        }
    }

    private static (SSYWPlayer player, List<string> heard) MakePlayer(string name, out SSController controller)
    {
        controller = new SceneObject(name).Add<SSController>();
        var heard = new List<string>();
        controller.OnStringEvent = text => heard.Add($"{text}@{Time.frame}");
        var player = new SceneObject("player").Add<SSYWPlayer>();
        player.transform.SetParent(controller.transform);
        player.ctrl = controller;
        return (player, heard);
    }

    private static SSYWData Data()
    {
        var data = new SceneObject("data", isTemplate: true).Add<SSYWData>();
        data.length = 2;
        data.controller = new Clip("walk") { length = 2 };
        data.labels = [new() { label = "Hit", time = 0.5f }, new() { label = "end", time = 1 }];
        data.userdata = [new() { data = "first", time = 0.5f }, new() { data = "hit", time = 0.75f }];
        return data;
    }

    [Fact]
    public void AnimationPlaysBetweenLabelsAndReportsEventsAFrameLater()
    {
        var (player, heard) = MakePlayer("a", out _);
        (player.startLabel, player.endLabel) = ("hit", "END");
        player.Play(Data(), 2, false);
        World.Step(35);
        Assert.Equal((1, false), (player.playCount, player.stop));
        World.Step(35);
        Assert.Equal((1, true, 1f), (player.playCount, player.stop, player.getTime));
        Assert.Equal(["first", "hit", "first", "hit"], heard.Select(line => line.Split('@')[0]));
        Assert.Equal("first@3", heard[0]);
    }

    [Fact]
    public void SyncedAnimationFollowsItsParentAndAnEmptyOneStops()
    {
        var (parent, _) = MakePlayer("a", out _);
        var (child, _) = MakePlayer("b", out _);
        child.SetPlayType(SSYWPlayer.PlayType.Sync);
        child.SetSyncParent(parent);
        child.endLabel = "hit";
        parent.Play(Data(), 1, true, 0.5f, 1);
        child.Play(Data(), 1, false);
        World.Step(15);
        Assert.Equal((1.25f, 0.25f), (MathF.Round(parent.getTime, 3), MathF.Round(child.getTime, 3)));
        World.Step(46);
        Assert.Equal((true, true, 0.5f), (parent.stop, child.stop, child.getTime));

        var (empty, _) = MakePlayer("c", out _);
        empty.Play(null, 1, false);
        Assert.True(empty.stop);
    }
}
