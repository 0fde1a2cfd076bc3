using System.Collections;

/// <summary>Scouts and the creatures of the road meet before a landscape, two at a time, and show what they can do.</summary>
public sealed class SparringShow : Component
{
    private const int Queue = 3100;
    private const float Distance = 105, Entrance = 440, Pace = 330;

    private static readonly Dictionary<string, (string sound, string spark)> Blows = new()
    {
        ["slash"] = ("SE_26_hit_zangeki", "sys_0021_hit_zangeki"), ["hit"] = ("SE_27_hit_dageki_1", "sys_0020_hit_dageki"),
        ["stick"] = ("SE_24_kunai_hit", "sys_0021_hit_zangeki"), ["stomp"] = ("SE_29_hit_dageki_3", "sys_0022_hit_rare_dageki"),
    };

    /// <summary>Numbers of units; each meets the one at the same place of the other list.</summary>
    public uint[] scouts = [], rivals = [];

    /// <summary>Whose turn it is to begin, as the place in the lists.</summary>
    public int first;

    private sealed class Fighter
    {
        public SSController figure;
        public SSYWPlayer player;
        public string body;
        public int side;
    }

    protected override IEnumerator OnStartRoutine()
    {
        for (int round = first; ; round++)
        {
            var scout = Enter(scouts[round % scouts.Length], -1);
            var rival = Enter(rivals[round % rivals.Length], 1);
            yield return Approach(scout, rival);
            yield return Strike(scout, rival, 1, "flinch");
            yield return Strike(rival, scout, 1, "stagger");
            yield return Strike(scout, rival, 2, "fall");
            Play(scout, "3", "00003");
            yield return new WaitSeconds(3);
            Destroy(scout.figure.sceneObject);
            Destroy(rival.figure.sceneObject);
        }
    }

    /// <summary>Figures look to the left; who stands on the left is mirrored.</summary>
    private Fighter Enter(uint unit, int side)
    {
        string body = $"{(unit / 10000 - 1) * 1000 + unit % 1000:D4}";
        var figure = Load<SceneObject>($"sprite/unit/sprite/{body}_mock", $"{body}_mock").Copy(transform).Get<SSController>();
        figure.SetTexture(0, Load<Texture>("sprite/unit/textures/common_unit", "common_unit"));
        figure.SetTexture(1, Load<Texture>($"sprite/unit/textures/{unit}_unit", $"{unit}_unit"));
        figure.SetRenderQueue(Queue);
        figure.transform.localPosition = new Vector3(side * Entrance, 0);
        figure.transform.localScale = new Vector3(side, 1, 1);
        var shadow = new SceneObject("shadow").Add<UISprite>();
        shadow.transform.SetParent(figure.transform);
        shadow.transform.localScale = Vector3.one;
        shadow.transform.localPosition = Vector3.zero;
        shadow.atlas = Load<UIAtlas>("effects", "effects");
        shadow.spriteName = "shadow";
        shadow.SetSize(74, 22);
        return new Fighter { figure = figure, player = figure.cachedSSYWPlayer, body = body, side = side };
    }

    private static T Load<T>(string bundle, string name) where T : LiveObject => Bundle.OpenPacked(bundle).Load<T>(name);

    private static void Play(Fighter fighter, string kind, string number, int count = 0, string from = "", string to = "")
    {
        fighter.player.startLabel = from;
        fighter.player.endLabel = to;
        fighter.player.Play(Load<SceneObject>($"sprite/unit/mockanimations/{fighter.body}", kind + fighter.body + number).Get<SSYWData>(), count, randomStart: false);
    }

    private static void Stand(Fighter fighter) => Play(fighter, "3", "00001");

    private static IEnumerator Approach(Fighter scout, Fighter rival)
    {
        Play(scout, "0", "00002", from: "Move");
        Play(rival, "0", "00002", from: "Move");
        for (float x = Entrance; x > Distance; x -= Pace * Time.delta)
        {
            foreach (var fighter in (Fighter[])[scout, rival]) fighter.figure.transform.localPosition = new Vector3(fighter.side * x, 0);
            yield return null;
        }
        Stand(scout);
        Stand(rival);
        yield return new WaitSeconds(0.7f);
    }

    private IEnumerator Strike(Fighter attacker, Fighter target, int kind, string wayToTakeIt)
    {
        attacker.figure.SetRenderQueue(Queue + 10);
        target.figure.SetRenderQueue(Queue);
        attacker.figure.OnStringEvent = command => Hear(command, target, wayToTakeIt);
        if (kind == 1) Play(attacker, "1", "00001L", 1);
        else Play(attacker, "2", Bundle.OpenPacked($"sprite/unit/mockanimations/{attacker.body}").assetNames.First(name => name.StartsWith('2'))[5..], 1);
        while (!attacker.player.stop) yield return null;
        Stand(attacker);
        while (!target.player.stop) yield return null;
        if (wayToTakeIt != "fall") Stand(target);
        yield return new WaitSeconds(0.6f);
    }

    private void Hear(string command, Fighter target, string wayToTakeIt)
    {
        string[] words = command.Split('\n');
        if (words[0] == "se") Sound(words[1]);
        if (!Blows.TryGetValue(words[0], out var blow)) return;
        Sound(blow.sound);
        StartRoutine(Spark(blow.spark, target));
        string before = wayToTakeIt switch { "stagger" => "flinch", "fall" => "stagger", _ => "" };
        Play(target, "0", "00003", 1, before, wayToTakeIt);
    }

    private IEnumerator Spark(string name, Fighter target)
    {
        var spark = Load<SceneObject>("uxsprite/system", name).Copy(transform).Get<SSController>();
        spark.transform.localPosition = target.figure.transform.localPosition + new Vector3(0, 56);
        spark.SetRenderQueue(Queue + 20);
        var player = spark.cachedSSYWPlayer;
        player.endLabel = player.animeData.labels[0].label;
        player.Play(null, 1, randomStart: false);
        while (!player.stop) yield return null;
        Destroy(spark.sceneObject);
    }

    private void Sound(string name)
    {
        var source = sceneObject.Add<AudioSource>();
        source.clip = Load<AudioClip>("sound/se", name);
        source.Play(() => Destroy(source));
    }
}
