namespace Engine;

/// <summary>
/// An animation clip. Each track animates one number of one component below the object that plays the clip. Clips come from bundles or are built at run time.
/// </summary>
public sealed class Clip(string name) : LiveObject
{
    private const int Form = 1;

    public override string name { get; set; } = name;

    /// <summary>In seconds.</summary>
    public float length;

    public bool loops;

    public readonly List<ClipTrack> tracks = [];
    public readonly List<ClipEvent> events = [];

    /// <summary>Adds a track, and lengthens the clip if the track's last key is later.</summary>
    public void Add(string path, string component, string member, Curve curve)
    {
        tracks.Add(new ClipTrack(path, component, member, curve));
        if (curve.keys.Length > 0) length = Math.Max(length, curve.keys[^1].time);
    }

    public void Write(BinaryWriter output)
    {
        output.Write((byte)Form);
        output.Write(name);
        output.Write(length);
        output.Write(loops);
        output.Write7BitEncodedInt(tracks.Count);
        foreach (var track in tracks)
        {
            output.Write(track.path);
            output.Write(track.component);
            output.Write(track.member);
            output.Write7BitEncodedInt(track.curve.keys.Length);
            foreach (var key in track.curve.keys)
            {
                output.Write(key.time);
                output.Write(key.value);
                output.Write(key.inTangent);
                output.Write(key.outTangent);
            }
        }
        output.Write7BitEncodedInt(events.Count);
        foreach (var moment in events)
        {
            output.Write(moment.time);
            output.Write(moment.method);
            output.Write(moment.argument ?? "");
        }
    }

    public static Clip Read(BinaryReader input)
    {
        if (input.ReadByte() != Form) throw new InvalidDataException("the clip has another format");
        var clip = new Clip(input.ReadString()) { length = input.ReadSingle(), loops = input.ReadBoolean() };
        for (int i = input.Read7BitEncodedInt(); i > 0; i--)
        {
            string path = input.ReadString(), component = input.ReadString(), member = input.ReadString();
            var keys = new CurveKey[input.Read7BitEncodedInt()];
            for (int k = 0; k < keys.Length; k++) keys[k] = new CurveKey(input.ReadSingle(), input.ReadSingle(), input.ReadSingle(), input.ReadSingle());
            clip.tracks.Add(new ClipTrack(path, component, member, new Curve(keys)));
        }
        for (int i = input.Read7BitEncodedInt(); i > 0; i--)
            clip.events.Add(new ClipEvent(input.ReadSingle(), input.ReadString(), input.ReadString()));
        return clip;
    }
}

/// <param name="path">The path of the object below the player, as "Body/Arm"; empty for the player's own object.</param>
/// <param name="component">The name of the component's type, or "SceneObject" for the object's active flag.</param>
/// <param name="member">A public field or property, or a part of one, as "localPosition.x" or "enabled".</param>
public sealed record ClipTrack(string path, string component, string member, Curve curve);

/// <summary>Calls a method of the player's object when the clip reaches this time.</summary>
public sealed record ClipEvent(float time, string method, string argument = null);
