using System.Text;

namespace Content;

/// <summary>Converts a story's script into its objects and their animation.</summary>
internal sealed partial class StoryScript
{
    private const float LettersPerSecond = 42, Fade = 0.4f, Unfold = 0.32f;
    private const int SceneDepth = 3000;

    private readonly StoryStep.Story story;
    private readonly PackOutput output;
    private readonly Cast cast;
    private readonly Dictionary<string, (StoryItem Item, string Path)> present = [];
    private readonly StringBuilder scenes = new(), lines = new();

    public StoryScript(StoryStep.Story story, Node source, Cast cast, PackOutput output)
    {
        (this.story, this.cast, this.output) = (story, cast, output);
        if (source.Children.Find(line => line.Word == "music") is { } music)
            Sound(music, "sounds", music.Values.FirstOrDefault() ?? throw music.Error("music needs a cue"), isMusic: true, isLoop: true);
        if (source.Children.Find(line => line.Word == "title") is { } title) HangSign(title);
        var read = StoryScene.Read(source);
        for (int i = 0; i < read.Count; i++) Play(read[i], i, i > 0 ? read[i - 1] : null);
        Timeline.Wait(0.2f);
        Timeline.Move(read[^1].Name, nameof(UIWidget), "alpha", (0, 1)); // extends the animation to this time
        string children = string.Join(' ', read.Select(scene => scene.Name));
        Layout = Node.Parse(story.File, $"""
            panel mission_story_{story.Id}
              + StoryDataList id={story.Id} title=mission_story_{story.Id} m_cildDataList="{children}"
              StoryDataTexture sounds size=2,2 alpha=0
            {scenes}  panel words depth=20
            {lines}
            """);
    }

    public Node Layout { get; }

    public StoryTimeline Timeline { get; } = new();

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
            if (weather == "rain") Sound(scene.Source, $"{scene.Name}/weather", "SE_story_rain", isLoop: true);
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

    /// <summary>
    /// Returns the part of the place's picture that the scene shows, with its light. Battles and menus use the same picture, so it isn't packed again.
    /// </summary>
    private string LookAt(StoryScene scene)
    {
        string texture = PlaceStep.TextureOf(View.FindPlace(scene.Source));
        string[] size = (output.Ask($"{AssetKind.Texture} {Bundle.KeyOf(texture)}")
            ?? throw scene.Source.Error("place", $"there is no picture {texture}")).Split(' ');
        int width = int.Parse(size[0]), height = int.Parse(size[1]);
        var part = View.PartOf(scene.Source, width, height, StoryScene.Width, StoryScene.Height);
        return FormattableString.Invariant($"{texture} uvRect={part.Left / width:0.#####},{1 - part.Bottom / height:0.#####},{part.Width / width:0.#####},{part.Height / height:0.#####} color={scene.Light.ToString()[3..]}");
    }

    /// <summary>Changes from one scene to the next: behind the curtain, or by fading.</summary>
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
        // The animation stops in the next frame, and continues behind the curtain in the frame after that.
        Timeline.WaitForFrame();
        Timeline.Call(nameof(StoryDataList.Transition));
        Timeline.Wait(1 / StoryTimeline.FramesPerSecond);
        Timeline.Move(before.Name, nameof(SceneObject), active, (0, 1), (0.001f, 0));
        Timeline.Move(scene.Name, nameof(SceneObject), active, (0, 0), (0.001f, 1));
        Timeline.Move(scene.Name, nameof(UIWidget), "alpha", (0, 1));
    }

    /// <summary>Adds an object at the item's foot, with the picture inside it.</summary>
    private void Place(StoryItem item, StoryScene scene, int depth)
    {
        string[] middle = (output.Ask(story.FactOf(item)) ?? "0 0").Split(' ');
        string light = item.Line.Has("light") || scene.Source.Has("light") ? $" color={item.LightIn(scene).ToString()[3..]}" : "";
        scenes.AppendLine($"      object {item.Name} at={item.At.X - StoryScene.Width / 2},{StoryScene.Height / 2 - item.At.Y}");
        scenes.AppendLine("        object body");
        if (item.IsFigure)
            scenes.AppendLine($"          + TweenScale from=1,1,1 to=0.994,1.014,1 duration={1.3f + 0.17f * (item.Depth % 5)} style=PingPong"); // breathing
        scenes.AppendLine($"          StoryDataSprite picture {story.Bundle}:{item.Name} at={middle[0]},{middle[1]} depth={depth + item.Depth + 1}{light}");
    }
}
