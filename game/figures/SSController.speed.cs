namespace Speed;

/// <summary>Many figures that all move in every frame.</summary>
internal sealed class MovingFigures : SpeedCase
{
    private const int Figures = 300, Parts = 20, Limb = 4;

    public override string name => "300 figures of 20 parts";
    public override double mostBesideDrawing => 2;
    public override bool mayAllocate => false;

    public override void Begin(SceneObject canvas)
    {
        var template = new SceneObject("figure", isTemplate: true);
        var controller = template.Add<SSController>();
        controller.cellTextures = [Texture.white];
        controller.cellList = [new SSCell { size = new Vector2(12, 12), pixelSize = new Vector2(12, 12) }];
        controller.cellList[0].Calculate();
        var player = new SceneObject("player", isTemplate: true);
        player.transform.SetParent(template.transform);
        player.Add<ClipPlayer>();
        player.Add<SSYWPlayer>();

        var clip = new Clip("dance") { loops = true };
        string path = "";
        for (int i = 0; i < Parts; i++)
        {
            // Five limbs of four parts each. Only the first part of each limb is attached to the body.
            bool isRoot = i % Limb == 0;
            var part = new SceneObject($"part{i}", isTemplate: true);
            part.transform.SetParent(isRoot ? player.transform : controller.partList[^1].transform);
            part.Add<MeshRenderer>();
            controller.partList.Add(part.Add<SSPart>());
            var made = controller.partList[^1];
            made.controller = controller;
            made.arrayIndex = i;
            made.prio = i;
            path = isRoot ? part.name : $"{path}/{part.name}";
            clip.Add(path, nameof(MeshRenderer), "enabled", new Curve(new CurveKey(0, 1)));
            clip.Add(path, nameof(SSPart), "cellId", new Curve(new CurveKey(0, 0)));
            clip.Add(path, nameof(SSPart), "pos.x", new Curve(new CurveKey(0, 10)));
            clip.Add(path, nameof(SSPart), "pos.y", new Curve(new CurveKey(0, i)));
            clip.Add(path, nameof(SSPart), "rot.z", new Curve(new CurveKey(0, 0), new CurveKey(0.4f, 30), new CurveKey(0.7f, -20), new CurveKey(1, 0)));
        }
        var motion = new SceneObject("dance", isTemplate: true).Add<SSYWData>();
        motion.controller = clip;
        motion.length = clip.length;
        for (int i = 0; i < Figures; i++)
        {
            var figure = template.Copy(canvas.transform);
            figure.transform.localPosition = new Vector3(i % 15 * 46 - 320, i / 15 * 60 - 570, 0);
            figure.Get<SSController>().cachedSSYWPlayer.Play(motion, 0, randomStart: true);
        }
    }
}
