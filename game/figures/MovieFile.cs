using System.Text;

/// <summary>
/// A movie: images with a frame rate. Its file consists of "PSF1", the size at which it is shown, the frame rate, the number of frames, the length of each
/// frame's image, and finally the images. A frame without an image repeats the previous one.
/// </summary>
public sealed class MovieFile
{
    private static ReadOnlySpan<byte> Mark => "PSF1"u8;

    private readonly ReadOnlyMemory<byte>[] frames;

    public int width { get; }
    public int height { get; }
    public float rate { get; }
    public int count => frames.Length;

    /// <summary>Throws <see cref="InvalidDataException"/> if the data isn't a valid movie.</summary>
    public MovieFile(byte[] file)
    {
        if (!file.AsSpan().StartsWith(Mark)) throw new InvalidDataException("not a film");
        try
        {
            using var reader = new BinaryReader(new MemoryStream(file, Mark.Length, file.Length - Mark.Length), Encoding.UTF8);
            (width, height, rate) = (reader.ReadInt32(), reader.ReadInt32(), reader.ReadSingle());
            int number = reader.ReadInt32();
            if (width <= 0 || height <= 0 || !(rate > 0) || number <= 0 || number > file.Length / sizeof(int))
                throw new InvalidDataException("the film's header is invalid");
            var lengths = new int[number];
            foreach (ref int own in lengths.AsSpan()) own = reader.ReadInt32();
            frames = new ReadOnlyMemory<byte>[number];
            int at = Mark.Length + (int)reader.BaseStream.Position;
            for (int i = 0; i < number; i++)
            {
                frames[i] = lengths[i] == 0 && i > 0 ? frames[i - 1] : file.AsMemory(at, lengths[i]);
                at += lengths[i];
            }
        }
        catch (Exception damage) when (damage is EndOfStreamException or ArgumentOutOfRangeException) { throw new InvalidDataException("the film ends too early", damage); }
    }

    public static byte[] Write(int width, int height, float rate, IReadOnlyList<Picture> pictures)
    {
        var file = new MemoryStream();
        using var writer = new BinaryWriter(file, Encoding.UTF8);
        writer.Write(Mark);
        writer.Write(width);
        writer.Write(height);
        writer.Write(rate);
        writer.Write(pictures.Count);
        var frames = pictures.Select((picture, i) => i > 0 && picture.pixels.AsSpan().SequenceEqual(pictures[i - 1].pixels) ? []
            : Qoi.Encode(picture)).ToList();
        foreach (byte[] frame in frames) writer.Write(frame.Length);
        foreach (byte[] frame in frames) writer.Write(frame);
        return file.ToArray();
    }

    /// <summary>Creates a texture that shows the first frame.</summary>
    public Texture MakeTexture() => new(Qoi.Decode(frames[0].Span)) { name = "film" };

    /// <summary>Updates the movie's texture from one frame to another.</summary>
    public void Show(Texture texture, int from, int to)
    {
        if (frames[from].Equals(frames[to])) return;
        Qoi.DecodeInto(frames[to].Span, texture.picture);
        texture.MarkChanged(new Rect(0, 0, texture.width, texture.height));
    }
}
