namespace Content;

/// <summary>
/// A movement that any figure can perform, as described by its source:
/// <code>
/// motion 0.6                       // seconds; "loop" after them repeats the motion
/// at 0.15 lean=-8 farTo=150,0.8    // values that are missing here are interpolated between the other moments
/// at 0.22 lean=14 farTo=40,1 face=shout
/// call 0.25 slash                  // a command, with its values
/// label Start 0.1
/// wind 300                         // wind from the front
/// reach 170                        // the target is at the figure's position, and the figure this far behind it
/// mark slash 0.2 0.4 at=70,110     // a mark in the air, at most two at a time
/// print 0.2 0.27 at=0.4,0.3,0.3    // the figure becomes a print: each colour above its limit is shown at full strength, all else is ink
/// </code>
/// </summary>
public sealed class Motion
{
    private readonly Dictionary<Channel, List<(float Time, float Value, bool IsAbsolute)>> keys = [];
    private readonly List<(float Time, Expression Face)> faces = [];

    public float Length { get; }
    public bool Loops { get; }
    public float Wind { get; }
    public float Reach { get; }
    public List<(float Time, string Name)> Labels { get; } = [];
    public List<(float Time, string Text)> Calls { get; private set; } = [];
    public List<MarkMoment> Marks { get; } = [];
    public PrintMoment Print { get; private set; }

    public Motion(Node source)
    {
        foreach (var line in source.Children)
            switch (line.Word)
            {
                case "motion":
                    Length = Number(line, 0);
                    Loops = line.Values.Count > 1 && line.Values[1] == "loop" ? true : line.Values.Count == 1 ? false : throw line.Error("motion SECONDS, and perhaps loop");
                    break;
                case "at": ReadKeys(line); break;
                case "wind": Wind = Number(line, 0); break;
                case "reach": Reach = Number(line, 0); break;
                case "mark": Marks.Add(MarkMoment.Read(line, index => Number(line, index))); break;
                case "print":
                    float[] edge = line.Numbers("at");
                    Print = edge.Length == 3 ? new(Number(line, 0), Number(line, 1), edge) : throw line.Error("at", "at takes red, green and blue");
                    break;
                case "label": Labels.Add((Number(line, 1), line.Values[0])); break;
                case "call": Calls.Add((Number(line, 0), string.Join('\n', line.Values.Skip(1)))); break;
                default: throw line.Error($"{line.Word} is unknown in a motion");
            }
        Calls = [.. OnPictures()];
        if (Length <= 0) throw source.Error("a motion begins with its length: motion SECONDS");
    }

    private float Number(Node line, int index)
    {
        if (index >= line.Values.Count || !float.TryParse(line.Values[index], out float number)) throw line.Error($"{line.Word} needs a number");
        return line.Word is "motion" or "wind" or "reach" || (number >= 0 && number <= Length) ? number : throw line.Error($"{number} is outside the motion");
    }

    /// <summary>
    /// The game returns to the time of each command before it continues. So that this doesn't delay the motion, commands are moved to just before a frame, each
    /// a little earlier before its frame than the previous one.
    /// </summary>
    private IEnumerable<(float Time, string Text)> OnPictures() => Calls.GroupBy(call => MathF.Round(call.Time * Time.FramesPerSecond)).OrderBy(picture => picture.Key)
        .SelectMany((picture, index) => picture.Select(call => (Math.Max(0, picture.Key - 0.02f * (index + 1)) / Time.FramesPerSecond, call.Text)));

    private void ReadKeys(Node line)
    {
        float time = Number(line, 0);
        foreach (string key in line.Settings.Keys)
        {
            if (key == "face")
            {
                faces.Add((time, line.Choice<Expression>(key)));
                continue;
            }
            var word = Array.Find(ChannelWord.All, word => word.Word == key || word.To == key) ?? throw line.Error(key, $"nothing of a figure is called {key}");
            var numbers = line.Numbers(key);
            if (numbers.Length != word.Channels.Length) throw line.Error(key, $"{key} takes {word.Channels.Length} numbers");
            for (int i = 0; i < numbers.Length; i++)
            {
                if (!keys.TryGetValue(word.Channels[i], out var track)) keys[word.Channels[i]] = track = [];
                if (track.Count > 0 && track[^1].Time >= time) throw line.Error(key, "times must be in their order, each only once");
                track.Add((time, numbers[i], key == word.To));
            }
        }
    }

    public bool Moves(Channel channel) => keys.ContainsKey(channel);

    public Expression FaceAt(float time) => faces.LastOrDefault(face => face.Time <= time + 1e-4f).Face;

    /// <summary>Returns the channels as smooth curves for a figure with its own stance.</summary>
    public SmoothTrack[] TracksFor(Func<Channel, float> atRest)
    {
        var tracks = new SmoothTrack[Enum.GetValues<Channel>().Length];
        foreach (var (channel, track) in keys)
        {
            var points = track.Select(key => (key.Time, key.IsAbsolute ? key.Value - atRest(channel) : key.Value)).ToList();
            if (points[0].Time > 0) points.Insert(0, (0, 0));
            if (points[^1].Time < Length) points.Add((Length, Loops ? points[0].Item2 : 0));
            tracks[(int)channel] = new SmoothTrack(points, Loops);
        }
        return tracks;
    }
}

/// <summary>When a figure is shown as a print, and the limit above which each colour is shown.</summary>
public sealed record PrintMoment(float Start, float End, float[] Edge);
