namespace Utility;

public partial class DeployBanner
{
    private const int SEED_LENGTH = 4;

    private static readonly IBinaryEncoder gDefault = new Default(), gObfuscate = new Obfuscate(), gReverse = new Reverse(), gEntangle = new Entangle();

    public interface IBinaryEncoder
    {
        byte[] Encode(byte[] bytes);
        byte[] Decode(byte[] bytes);
    }

    public class Default : IBinaryEncoder
    {
        public byte[] Encode(byte[] bytes) => bytes;
        public byte[] Decode(byte[] bytes) => bytes;
    }

    public class Obfuscate : IBinaryEncoder
    {
        public byte[] Encode(byte[] bytes) => ObfuscatedText.EncodeFromBin(bytes);
        public byte[] Decode(byte[] bytes) => ObfuscatedText.DecodeToBin(bytes);
    }

    public class Reverse : IBinaryEncoder
    {
        public byte[] Encode(byte[] bytes) => [.. bytes.AsEnumerable().Reverse()];
        public byte[] Decode(byte[] bytes) => Encode(bytes);
    }

    /// <summary>Starts with four random bytes and combines the following bytes with them, except for the last one to four.</summary>
    public class Entangle : IBinaryEncoder
    {
        public byte[] Encode(byte[] bytes)
        {
            var file = new byte[SEED_LENGTH + bytes.Length];
            Random.Shared.NextBytes(file.AsSpan(0, SEED_LENGTH));
            bytes.CopyTo(file, SEED_LENGTH);
            Mix(file.AsSpan(0, SEED_LENGTH), file.AsSpan(SEED_LENGTH));
            return file;
        }

        public byte[] Decode(byte[] bytes)
        {
            if (bytes.Length < SEED_LENGTH) return bytes;
            var plain = bytes[SEED_LENGTH..];
            Mix(bytes.AsSpan(0, SEED_LENGTH), plain);
            return plain;
        }

        private static void Mix(ReadOnlySpan<byte> seed, Span<byte> bytes)
        {
            int end = (bytes.Length - 1) / SEED_LENGTH * SEED_LENGTH;
            for (int i = 0; i < end; i++) bytes[i] ^= seed[i % SEED_LENGTH];
        }
    }
}
