using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Unpacked pixels for the drawing device. They are allocated outside the managed heap, which would keep the memory for a long time.</summary>
public sealed unsafe class LentPixels(int length) : IDisposable
{
    private nint address = (nint)NativeMemory.Alloc((nuint)length);

    ~LentPixels() => Dispose();

    public byte* start => (byte*)address;
    internal Span<byte> span => new(start, length);

    public void Dispose()
    {
        NativeMemory.Free((void*)Interlocked.Exchange(ref address, 0));
        GC.SuppressFinalize(this);
    }
}
