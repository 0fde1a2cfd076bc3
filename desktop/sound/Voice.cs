using Raylib_cs;

namespace Desktop;

/// <summary>One source as the player hears it: decoded while it plays.</summary>
internal sealed unsafe class Voice : IDisposable
{
    /// <summary>Samples that are sent at once. Two such pieces wait at most, so that a frame of a third of a second isn't heard.</summary>
    public const int Piece = 8192;

    /// <summary>A sound that has got no further is heard from its beginning: its first moment matters most.</summary>
    private const double JustBegun = 0.1;

    private readonly AudioClip clip;
    private readonly QoaReader reader;
    private readonly AudioStream stream;
    private readonly short[] piece;
    private int jumps = -1;
    private bool isHeld;
    private float volume = 1, pitch = 1;

    public Voice(AudioClip clip)
    {
        this.clip = clip;
        reader = clip.Open();
        piece = new short[Piece * reader.channels];
        stream = Raylib.LoadAudioStream((uint)reader.rate, 16, (uint)reader.channels);
    }

    public bool Plays(AudioSource source) => source.isPlaying && source.clip == clip;

    public void Follow(AudioSource source)
    {
        if (source.finalVolume != volume) Raylib.SetAudioStreamVolume(stream, volume = source.finalVolume);
        if (source.pitch != pitch) Raylib.SetAudioStreamPitch(stream, pitch = source.pitch);
        if (source.jumps != jumps) Begin(source);
        else while (Raylib.IsAudioStreamProcessed(stream)) Send(source.loop);
        if (source.isHeld == isHeld) return;
        isHeld = !isHeld;
        if (isHeld) Raylib.PauseAudioStream(stream);
        else Raylib.ResumeAudioStream(stream);
    }

    private void Begin(AudioSource source)
    {
        jumps = source.jumps;
        isHeld = false;
        reader.next = source.time < JustBegun ? 0 : (int)(source.time * reader.rate);
        Raylib.StopAudioStream(stream);
        Send(source.loop);
        Send(source.loop);
        Raylib.PlayAudioStream(stream);
    }

    private void Send(bool loops)
    {
        int length = reader.Read(piece);
        while (loops && length < Piece)
        {
            reader.next = 0;
            int more = reader.Read(piece.AsSpan(length * reader.channels));
            if (more == 0) break;
            length += more;
        }
        piece.AsSpan(length * reader.channels).Clear();
        fixed (short* samples = piece) Raylib.UpdateAudioStream(stream, samples, Piece);
    }

    public void Dispose() => Raylib.UnloadAudioStream(stream);
}
