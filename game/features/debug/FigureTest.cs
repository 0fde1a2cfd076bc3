using static Library_Orvane;
using static Script_Orvane_PartsRoot;

/// <summary>
/// Shows developers what a figure with keyframes can do, and how its keys are written: <c>./play --scene SceneFigureTest</c>. A kite hangs in the wind, its
/// letter bends, and a crane, which is a separate figure, flies around both.
/// </summary>
public sealed class FigureTest : Component
{
    private const int Frames = 90, Rate = 30, Wings = 20;

    private enum Part { Cord = 1, Kite, Light, Letter, Crane, Wing = 1 }

    public Script_Orvane_DrawManagerView view;
    /// <summary>Only used for their pictures.</summary>
    public UISprite kite, light, letter, crane;
    public UILabel told;

    private readonly List<Texture> textures = [];
    private Script_Orvane_PartsRoot figure;
    private bool isTinted, isFlat;

    protected override void OnStart()
    {
        figure = MakeFigure("kite", Sway(), Hang(), Shine(), Bend(), Fly());
        figure.transform.SetParent(view.transform);
        var cord = Add<Script_Orvane_PartsNULL>(Part.Cord, figure.transform);
        Add<Script_Orvane_Triangle2>(Part.Light, cord);
        Add<Script_Orvane_Triangle2>(Part.Kite, cord);
        Add<Script_Orvane_Triangle4>(Part.Letter, cord);
        var flyer = MakeFigure("crane", Flap());
        Add<Script_Orvane_Triangle2>(Part.Wing, flyer.transform);
        flyer.transform.SetParent(Add<Script_Orvane_PartsInstance>(Part.Crane, figure.transform));
        figure.TableMaterial = UtilityMaterial.TableCreateMaterial([.. textures]);
        flyer.TableMaterial = UtilityMaterial.TableCreateMaterial([.. textures]);
        figure.FunctionUserData = (_, part, _, _, _, frame, body,
            isWayBack) => told.text = $"{part}, {frame:D}: {body.Text}{(isWayBack ? ", on its way back" : "")}";
        Play(1, PlayStyle.NORMAL);
    }

    // ---- keys ---------------------------------------------------------------------------------------------------

    private static T[] Each<T>(Func<float, T> make) => [.. Enumerable.Range(0, Frames).Select(frame => make(frame / (float)Frames))];

    private static float Wave(float share, float times = 1, float from = 0) => MathF.Sin((share * times + from) * MathF.Tau);

    private static AnimationData Keys(Part part, KindColorOperation blend = KindColorOperation.MIX) => new()
    {
        ID = (int)part, KindBlendTarget = blend, AnimationDataFlags = new KeyFrame.ValueBools[Frames],
        AnimationDataPriority = [.. Enumerable.Repeat((float)part, Frames)],
    };

    private AnimationData Sprite(Part part, UISprite picture, Vector2 pivot, KindColorOperation blend = KindColorOperation.MIX)
    {
        var keys = Keys(part, blend);
        var (sprite, texture) = (picture.atlas.GetSprite(picture.spriteName), picture.atlas.texture);
        if (!textures.Contains(texture)) textures.Add(texture);
        keys.DataPlain = new()
        {
            AnimationDataCell = new int[Frames],
            ArrayDataBodyCell =
            [
                new()
                {
                    TextureNo = textures.IndexOf(texture), Rectangle = new(sprite.x, sprite.y, sprite.width, sprite.height),
                    Pivot = new(sprite.width * pivot.x, sprite.height * pivot.y), SizeOriginal = new(texture.width, texture.height),
                },
            ],
        };
        return keys;
    }

    private static AnimationData Sway()
    {
        var keys = Keys(Part.Cord);
        keys.AnimationDataPosition = Each(static _ => new Vector3(0, 300, 0));
        keys.AnimationDataRotation = Each(static t => new Vector3(0, 0, 16 * Wave(t)));
        keys.AnimationDataUser = [.. Enumerable.Range(0, Frames).Select(static frame => frame switch { Frames / 4 => 0, Frames * 3 / 4 => 1, _ => -1 })];
        keys.ArrayDataBodyUser = [new() { Flag = KeyFrame.ValueUser.TEXT, Text = "as far right as it goes" },
            new() { Flag = KeyFrame.ValueUser.TEXT, Text = "as far left as it goes" }];
        return keys;
    }

    private AnimationData Hang()
    {
        var keys = Sprite(Part.Kite, kite, new(0.5f, 0));
        keys.AnimationDataScaling = Each(static _ => Vector2.one * 1.7f);
        return keys;
    }

    private AnimationData Shine()
    {
        var keys = Sprite(Part.Light, light, Vector2.one / 2, KindColorOperation.ADD);
        keys.AnimationDataPosition = Each(static _ => new Vector3(0, -150, 0));
        keys.AnimationDataScaling = Each(static t => Vector2.one * (5 + 0.6f * Wave(t, 3)));
        keys.AnimationDataOpacityRate = Each(static t => 0.4f + 0.1f * Wave(t, 5));
        keys.DataPlain.AnimationDataColorBlend = Each(static _ => new KeyFrame.ValueColor { Bound = KindColorBound.OVERALL,
            Operation = KindColorOperation.MUL, VertexColor = [.. Enumerable.Repeat(new Color(1, 0.75f, 0.4f, 1), 5)] });
        return keys;
    }

    /// <summary>The lower corners follow with a delay.</summary>
    private AnimationData Bend()
    {
        var keys = Sprite(Part.Letter, letter, new(0.5f, 0));
        keys.AnimationDataPosition = Each(static _ => new Vector3(0, -350, 0));
        keys.AnimationDataScaling = Each(static _ => Vector2.one * 0.36f);
        keys.DataPlain.AnimationDataVertexCorrection = Each(static t => new KeyFrame.ValueQuadrilateral { Coordinate = [default, default,
            new(-110 * Wave(t, 1, 0.1f), 36 * Wave(t, 2)), new(-110 * Wave(t, 1, 0.1f), -36 * Wave(t, 2))] });
        return keys;
    }

    /// <summary>Half of the path is behind the kite.</summary>
    private static AnimationData Fly()
    {
        var keys = Keys(Part.Crane);
        keys.AnimationDataPosition = Each(static t => new Vector3(250 * Wave(t), 60 + 60 * Wave(t, 1, 0.25f), 0));
        keys.AnimationDataScaling = Each(static t => new Vector2(Wave(t, 1, 0.25f) < 0 ? -1 : 1, 1) * (1 - 0.3f * Wave(t, 1, 0.25f)));
        keys.AnimationDataPriority = Each(static t => Wave(t, 1, 0.25f) < 0 ? 9f : 0);
        keys.AnimationDataInstance = new int[Frames];
        keys.ArrayDataBodyInstance = [new() { FrameNoBase = 0, PlayCount = 0, Flag = KeyFrame.ValueInstance.PINGPONG }];
        return keys;
    }

    private AnimationData Flap()
    {
        var keys = Sprite(Part.Wing, crane, Vector2.one / 2);
        keys.AnimationDataScaling = Each(static t => new Vector2(1.2f, 0.7f + 0.6f * t * Frames / Wings));
        return keys;
    }

    private static Script_Orvane_PartsRoot MakeFigure(string name, params AnimationData[] parts)
    {
        var set = new SceneObject(name).Add<Script_Orvane_AnimationReferenced>();
        set.ListInformationAnimation = [new() { Name = "all", FrameEnd = Frames - 1, FramePerSecond = Rate },
            new() { Name = "wings", FrameEnd = Wings, FramePerSecond = Rate }];
        set.ListNodeAnimationData = parts;
        set.Compress();
        var root = set.sceneObject.Add<Script_Orvane_PartsRoot>();
        root.OrvaneDataReferenced = set;
        return root;
    }

    private static Transform Add<T>(Part part, Transform above) where T : PartsBase, new()
    {
        var made = new SceneObject($"{part}").Add<T>();
        made.transform.SetParent(above);
        made.ID = (int)part;
        if (made is Script_Orvane_PartsInstance instance) instance.AnimationNo = 1;
        return made.transform;
    }

    // ---- buttons ------------------------------------------------------------------------------------------------

    private void Play(float speed, PlayStyle style) => figure.AnimationPlay(0, 0, rateTime: speed, style: style);

    public void OnClickForwards() => Play(1, PlayStyle.NORMAL);
    public void OnClickBackwards() => Play(-1, PlayStyle.NORMAL);
    public void OnClickPingpong() => Play(1, PlayStyle.PINGPONG);
    public void OnClickPause() => figure.AnimationPause(!figure.AnimationCheckPause());

    /// <summary>Applies a colour to all parts. The next tap removes it.</summary>
    public void OnClickTint()
    {
        isTinted = !isTinted;
        if (isTinted) figure.DataGetColorBlendOverwrite().SetOverall(KindColorOperation.MIX, new(0.3f, 0.5f, 1, 0.5f));
        else figure.DataReleaseColorBlendOverwrite();
        figure.FlagUpdateForce = true;
    }

    public void OnClickFade()
    {
        isFlat = !isFlat;
        figure.RateOpacity = isFlat ? 0.4f : 1;
    }
}
