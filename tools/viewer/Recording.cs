using System.Text;
using Desktop;

namespace Viewer;

/// <summary>Runs frames, records the sound, and prints when each sound starts.</summary>
internal sealed class Recording
{
    private const int BytesOfSample = 4;

    private readonly MemoryStream heard = new();
    private readonly float[] frame = new float[2 * AudioClip.Rate / Time.FramesPerSecond];
    private Mixer mixer;

    public void Step(int frames)
    {
        if (mixer == null)
        {
            mixer = new Mixer();
            AudioSource.began += source => Console.WriteLine($"{(double)heard.Length / BytesOfSample / AudioClip.Rate,7:0.00} s  {source.clip.name}");
        }
        for (; frames > 0; frames--)
        {
            World.Step();
            mixer.Follow();
            mixer.Mix(frame);
            foreach (float sample in frame) heard.Write(BitConverter.GetBytes((short)(sample * short.MaxValue)));
        }
    }

    /// <summary>Writes the recording as a WAV file.</summary>
    public void Write(string file)
    {
        using var output = new BinaryWriter(File.Create(file), Encoding.ASCII);
        output.Write("RIFF"u8);
        output.Write(36 + (int)heard.Length);
        output.Write("WAVEfmt "u8);
        foreach (int number in new[] { 16, 1 | 2 << 16, AudioClip.Rate, AudioClip.Rate * BytesOfSample, BytesOfSample | 16 << 16 }) output.Write(number);
        output.Write("data"u8);
        output.Write((int)heard.Length);
        heard.WriteTo(output.BaseStream);
    }
}
