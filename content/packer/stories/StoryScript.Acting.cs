namespace Content;

/// <summary>How the characters enter, speak and leave, and how this is animated.</summary>
internal sealed partial class StoryScript
{
    private int said;
    private Action signLeaves;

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
            case "": Timeline.Move(path, nameof(Transform), "localScale.y", (after, 0), (after + 0.6f * Unfold, 1.08f),
                (after + 0.8f * Unfold, 0.97f), (after + Unfold, 1)); break;
            default: throw item.Line.Error("from", "from is left, right or above");
        }

        void Slide(string way, float from, float to) =>
            Timeline.Move(path, nameof(Transform), way, (after, from), (after + 0.5f * Unfold, to + 0.22f * (from - to)),
                (after + 0.8f * Unfold, to + 0.05f * (from - to)), (after + Unfold, to));
    }

    private void Leave(Node line)
    {
        string name = line.Values.FirstOrDefault() ?? throw line.Error("leaves needs a name");
        if (!present.Remove(name, out var gone)) throw line.Error($"{name} isn't there");
        Timeline.Move(gone.Path, nameof(Transform), "localScale.y", (0, 1), (0.08f, 1.06f), (0.24f, 0));
        Timeline.Wait(0.26f);
    }

    private void Sound(Node line, string path, string cue, bool isMusic = false, bool isLoop = false)
    {
        output.Expect($"Sound {cue}", line.Error($"there is no sound {cue}"));
        Timeline.Sound(path, cue, isMusic, isLoop);
    }

    /// <summary>Adds a sign with the mission's name, which comes down from behind the short curtain and stays until the first line has been read.</summary>
    private void HangSign(Node line)
    {
        const float Up = 700, Down = 532;
        lines.AppendLine($"    use story/sign sign at=-150,{Up}");
        lines.AppendLine($"      in words {line.Values.FirstOrDefault() ?? throw line.Error("title needs the key of a text")}");
        Timeline.Move("words/sign", nameof(Transform), "localPosition.y", (0.5f, Up), (0.74f, Down - 12), (0.86f, Down + 5), (0.96f, Down));
        signLeaves = () => Timeline.Move("words/sign", nameof(Transform), "localPosition.y", (0, Down), (0.2f, Up));
    }

    private void Say(Node line)
    {
        string speaker = line.Values.FirstOrDefault(), key = $"story_{story.Id}_{++said}", name = $"line{said}", path = $"words/{name}";
        string words = output.Ask($"Text {key}") ?? throw line.Error($"texts/story.texts has no {key}");
        lines.AppendLine($"    use story/{(speaker == null ? "narration" : "line")} {name}");
        if (speaker != null) lines.AppendLine($"      in name {NameOf(line.Text("called", speaker), line)}");
        lines.AppendLine($"      in words {key}");
        if (line.Has("shows"))
        {
            lines.AppendLine("      object shown at=0,262");
            lines.AppendLine("        + StoryDataTexture width=640 height=200");
            lines.AppendLine($"          textureList . name={line.Text("shows")} category=-1");
        }

        float typing = MathF.Max(0.4f, words.Length / LettersPerSecond);
        Sound(line, path, line.Text("sound", "SE_story_line"));
        if (speaker != null && present.TryGetValue(speaker, out var who)) Hop(who);
        Timeline.Move(path, nameof(UIWidget), "alpha", (0, 0), (0.14f, 1));
        Timeline.Move(path, nameof(Transform), "localScale.y", (0, 0.7f), (0.1f, 1.03f), (0.16f, 1));
        Timeline.Move(path + "/words", nameof(StoryDataLabel), "textLen", (0.12f, 0), (0.12f + typing, 1));
        Timeline.Wait(0.12f + typing);
        Timeline.Call(nameof(StoryDataList.ProceedTouch));
        Timeline.Move(path, nameof(UIWidget), "alpha", (0.02f, 1), (0.12f, 0));
        signLeaves?.Invoke();
        signLeaves = null;
        Timeline.Wait(0.12f);
    }

    private string NameOf(string member, Node line) =>
        cast.Everybody.Concat(cast.Natures).FirstOrDefault(one => one.Key == member)?.NameKey ?? throw line.Error($"there is no character {member}");

    /// <summary>Lets the speaking figure hop, as in a paper theatre.</summary>
    private void Hop((StoryItem Item, string Path) who)
    {
        float y = StoryScene.Height / 2 - who.Item.At.Y;
        Timeline.Move(who.Path, nameof(Transform), "localPosition.y", (0, y), (0.09f, y + 20), (0.2f, y), (0.27f, y + 7), (0.34f, y));
    }
}
