using System.Text;

namespace Content;

/// <summary>Turns a story's script into the objects that it needs and the way they move.</summary>
internal sealed class StoryScript
{
    private const float LettersPerSecond = 42, Fade = 0.4f, Unfold = 0.32f;
    private const int SceneDepth = 3000;

    private readonly StoryStep.Story story;
    private readonly PackOutput output;
    private readonly Cast cast;
    private readonly Dictionary<string, (StoryItem Item, string Path)> present = [];
    private readonly StringBuilder scenes = new(), lines = new();
    private int said;
    private Action signLeaves;

    public StoryScript(StoryStep.Story story, Node source, Cast cast, PackOutput output)
    {
        (this.story, this.cast, this.output) = (story, cast, output);
        if (source.Children.Find(line => line.Word == "music") is { } music) Sound(music, "sounds", music.Values.FirstOrDefault() ?? throw music.Error("music needs a cue"), isMusic: true);
        if (source.Children.Find(line => line.Word == "title") is { } title) HangSign(title);
        var read = StoryScene.Read(source);
        for (int i = 0; i < read.Count; i++) Play(read[i], i, i > 0 ? read[i - 1] : null);
        Timeline.Wait(0.2f);
        Timeline.Move(read[^1].Name, nameof(UIWidget), "alpha", (0, 1)); // it lasts until then
        string children = string.Join(' ', read.Select(scene => scene.Name));
        Layout = Node.Parse(story.File, $"""
            panel mission_story_{story.Id}
              + StoryDataList id={story.Id} title=mission_story_{story.Id} m_cildDataList="{children}"
              StoryDataTexture sounds size=2,2
            {scenes}  panel words depth=20
            {lines}
            """);
    }

    public Node Layout { get; }

    public StoryTimeline Timeline { get; } = new();

    /// <summary>A sign with the mission's name comes down from behind the short curtain, until the first line is read.</summary>
    private void HangSign(Node line)
    {
        const float Up = 700, Down = 532;
        lines.AppendLine($"    use story/sign sign at=-150,{Up}");
        lines.AppendLine($"      in words {line.Values.FirstOrDefault()}");
        Timeline.Move("words/sign", nameof(Transform), "localPosition.y", (0.5f, Up), (0.74f, Down - 12), (0.86f, Down + 5), (0.96f, Down));
        signLeaves = () => Timeline.Move("words/sign", nameof(Transform), "localPosition.y", (0, Down), (0.2f, Up));
    }

    private void Play(StoryScene scene, int number, StoryScene before)
    {
        Open(scene, before);
        present.Clear();
        int depth = number * SceneDepth;
        scenes.AppendLine($"  widget {scene.Name}");
        if (scene.HasPlace)
        {
            scenes.AppendLine("    object far");
            scenes.AppendLine("      + TweenScale from=1,1,1 to=1.04,1.04,1 duration=16");
            scenes.AppendLine($"      StoryDataTexture place {LookAt(scene)} size={StoryScene.Width},{StoryScene.Height} depth={depth}");
        }
        else scenes.AppendLine($"    sprite veil white size=1000,1700 color=lacquer:0.62 depth={depth}");
        scenes.AppendLine("    object near");
        if (scene.HasPlace) scenes.AppendLine("      + TweenScale from=1,1,1 to=1.07,1.07,1 duration=16");
        foreach (var item in scene.Items) Place(item, scene, depth);
        if (scene.Source.Has("weather"))
        {
            string weather = scene.Source.Text("weather"), picture = $"weather-{weather}.png";
            scenes.AppendLine($"    StoryDataTexture weather mapobj/{picture}:{picture} isEndless=yes size=1000,1334 uvRect=0,0,1.3,1.73 depth={depth + SceneDepth - 1}");
            scenes.AppendLine($"      + ClipPlayer clip=story/{weather switch { "fog" or "cloud_shadow" => "drifts", "fireflies" => "rises", "rain" => "pours", _ => "falls" }}");
        }

        bool hasSpoken = false;
        int together = 0;
        foreach (var line in scene.Source.Children)
        {
            switch (line.Word)
            {
                case "figure" or "thing":
                    var item = scene.Items.First(item => item.Line == line);
                    Enter(item, $"{scene.Name}/near/{item.Name}", hasSpoken ? 0 : 0.07f * together++);
                    if (hasSpoken) Timeline.Wait(Unfold);
                    break;
                case "says":
                    if (!hasSpoken) Timeline.Wait(Unfold + 0.07f * together + 0.1f);
                    hasSpoken = true;
                    Say(line);
                    break;
                case "leaves": Leave(line); break;
                case "waits": Timeline.Wait(line.Number("seconds", 0.6f)); break;
                default: throw line.Error($"{line.Word} is none of figure, thing, says, leaves, waits");
            }
        }
    }

    /// <summary>The part of the place's picture that the scene shows, in its light: battles and menus have brought that picture along.</summary>
    private string LookAt(StoryScene scene)
    {
        string texture = PlaceStep.TextureOf(View.FindPlace(scene.Source));
        string[] size = (output.Ask($"{AssetKind.Texture} {Bundle.KeyOf(texture)}") ?? throw scene.Source.Error("place", $"there is no picture {texture}")).Split(' ');
        int width = int.Parse(size[0]), height = int.Parse(size[1]);
        var part = View.PartOf(scene.Source, width, height, StoryScene.Width, StoryScene.Height);
        return FormattableString.Invariant($"{texture} uvRect={part.Left / width:0.#####},{1 - part.Bottom / height:0.#####},{part.Width / width:0.#####},{part.Height / height:0.#####} color={scene.Light.ToString()[3..]}");
    }

    /// <summary>One scene makes room for the next: behind the curtain, or by fading into it.</summary>
    private void Open(StoryScene scene, StoryScene before)
    {
        const string active = nameof(SceneObject.isActive);
        if (before == null)
        {
            Timeline.Move(scene.Name, nameof(SceneObject), active, (0, 1));
            Timeline.Move(scene.Name, nameof(UIWidget), "alpha", (0, 1));
            return;
        }
        if (scene.Source.Text("by", "") != "curtain")
        {
            Timeline.Move(scene.Name, nameof(SceneObject), active, (0, 0), (0.01f, 1));
            Timeline.Move(scene.Name, nameof(UIWidget), "alpha", (0, 0), (Fade, 1));
            Timeline.Move(before.Name, nameof(SceneObject), active, (Fade, 1), (Fade + 0.01f, 0));
            Timeline.Wait(Fade);
            return;
        }
        // Everything stops in the next frame, and goes on behind the curtain with the one after that.
        Timeline.WaitForFrame();
        Timeline.Call(nameof(StoryDataList.Transition));
        Timeline.Wait(1 / StoryTimeline.FramesPerSecond);
        Timeline.Move(before.Name, nameof(SceneObject), active, (0, 1), (0.001f, 0));
        Timeline.Move(scene.Name, nameof(SceneObject), active, (0, 0), (0.001f, 1));
        Timeline.Move(scene.Name, nameof(UIWidget), "alpha", (0, 1));
    }

    /// <summary>An object at his foot, and the picture within it. He throws a shadow if he stands.</summary>
    private void Place(StoryItem item, StoryScene scene, int depth)
    {
        string[] middle = (output.Ask(story.FactOf(item)) ?? "0 0").Split(' ');
        string light = item.Line.Has("light") || scene.Source.Has("light") ? $" color={item.LightIn(scene).ToString()[3..]}" : "";
        scenes.AppendLine($"      object {item.Name} at={item.At.X - StoryScene.Width / 2},{StoryScene.Height / 2 - item.At.Y}");
        scenes.AppendLine("        object body");
        if (item.IsFigure) scenes.AppendLine($"          + TweenScale from=1,1,1 to=0.994,1.014,1 duration={1.3f + 0.17f * (item.Depth % 5)} style=PingPong"); // whoever waits breathes
        scenes.AppendLine($"          StoryDataSprite picture {story.Bundle}:{item.Name} at={middle[0]},{middle[1]} depth={depth + item.Depth + 1}{light}");
    }

    // ---- who comes and goes ---------------------------------------------------------------------------------------

    private void Enter(StoryItem item, string path, float after)
    {
        if (after == 0) Sound(item.Line, path + "/body/picture", "SE_story_comes");
        present[item.Line.Values[0]] = (item, path);
        float x = item.At.X - StoryScene.Width / 2, y = StoryScene.Height / 2 - item.At.Y;
        switch (item.Line.Text("from", ""))
        {
            case "left": Slide("localPosition.x", x - 900, x); break;
            case "right": Slide("localPosition.x", x + 900, x); break;
            case "above": Slide("localPosition.y", y + 1100, y); break;
            case "": Timeline.Move(path, nameof(Transform), "localScale.y", (after, 0), (after + 0.6f * Unfold, 1.08f), (after + 0.8f * Unfold, 0.97f), (after + Unfold, 1)); break;
            default: throw item.Line.Error("from", "one comes from left, right or above");
        }

        void Slide(string way, float from, float to) =>
            Timeline.Move(path, nameof(Transform), way, (after, from), (after + 0.5f * Unfold, to + 0.22f * (from - to)), (after + 0.8f * Unfold, to + 0.05f * (from - to)), (after + Unfold, to));
    }

    private void Leave(Node line)
    {
        string name = line.Values.FirstOrDefault() ?? throw line.Error("leaves needs a name");
        if (!present.Remove(name, out var gone)) throw line.Error($"{name} isn't there");
        Timeline.Move(gone.Path, nameof(Transform), "localScale.y", (0, 1), (0.08f, 1.06f), (0.24f, 0));
        Timeline.Wait(0.26f);
    }

    private void Sound(Node line, string path, string cue, bool isMusic = false)
    {
        output.Expect($"Sound {cue}", line.Error($"there is no sound {cue}"));
        Timeline.Sound(path, cue, isMusic);
    }

    // ---- who says something ---------------------------------------------------------------------------------------

    private void Say(Node line)
    {
        string speaker = line.Values.FirstOrDefault(), key = $"story_{story.Id}_{++said}", name = $"line{said}", path = $"words/{name}";
        string words = output.Ask($"Text {key}") ?? throw line.Error($"texts/story.texts has no {key}");
        lines.AppendLine($"    use story/{(speaker == null ? "narration" : "line")} {name}");
        if (speaker != null) lines.AppendLine($"      in name {cast.Everybody.FirstOrDefault(member => member.Key == speaker)?.NameKey ?? throw line.Error($"nobody is called {speaker}")}");
        lines.AppendLine($"      in words {key}");

        float typing = MathF.Max(0.4f, words.Length / LettersPerSecond);
        Sound(line, path, line.Text("sound", "SE_story_line"));
        if (speaker != null && present.TryGetValue(speaker, out var who)) Hop(who);
        Timeline.Move(path, nameof(UIWidget), "alpha", (0, 0), (0.14f, 1));
        Timeline.Move(path, nameof(Transform), "localScale.y", (0, 0.7f), (0.1f, 1.03f), (0.16f, 1));
        Timeline.Move(path + "/words", nameof(StoryDataLabel), "textLen", (0.12f, 0), (0.12f + typing, 1));
        Timeline.Wait(0.16f + typing);
        Timeline.Call(nameof(StoryDataList.ProceedTouch));
        Timeline.Move(path, nameof(UIWidget), "alpha", (0.02f, 1), (0.12f, 0));
        signLeaves?.Invoke();
        signLeaves = null;
        Timeline.Wait(0.12f);
    }

    /// <summary>One sees who speaks, as in any paper theatre.</summary>
    private void Hop((StoryItem Item, string Path) who)
    {
        float y = StoryScene.Height / 2 - who.Item.At.Y;
        Timeline.Move(who.Path, nameof(Transform), "localPosition.y", (0, y), (0.09f, y + 20), (0.2f, y), (0.27f, y + 7), (0.34f, y));
    }
}
