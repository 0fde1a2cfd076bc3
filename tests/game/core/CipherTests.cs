using System.Security.Cryptography;

namespace Tests.Core;

public class CipherTests
{
    private const string Text = "Paper folds, and stays folded ✂.";

    // The result for 128 bits comes from OpenSSL's AES in CBC mode. That for 256 bits was checked against an independent Rijndael with the published vector.
    [Theory]
    [InlineData(128, "0123456789abcdef", "fedcba9876543210", "xBEn1jo9no/OQIgs9KnT62B2zRVijkb+ssSMuAPdSPwWw6t4VBAiCz4+0BMUcQZ7")]
    [InlineData(256, "0123456789abcdef0123456789abcdef", "fedcba9876543210fedcba9876543210",
        "qOJPzHDZKorxT3ZpZBCRBx9P6697WOZSUWKT04c7Drhu0FbadYwML2VS/1Y91MQNMOKUtdaIoKJ+FQSMQL3R7g==")]
    public void EncryptionMatchesKnownResults(int size, string key, string iv, string expected)
    {
        Assert.Equal(expected, GameStateXML.EncryptRJ(Text, key, iv, size));
        Assert.Equal(Text, GameStateXML.DecryptRJ(expected, key, iv, size).TrimEnd('\0'));
    }

    [Theory]
    [InlineData(128, 17, 15)]
    [InlineData(128, 16, 0)]
    [InlineData(128, 0, 0)]
    [InlineData(256, 33, 31)]
    [InlineData(256, 32, 0)]
    public void LastBlockIsFilledWithZeros(int size, int length, int zeros)
    {
        var (key, iv) = size == 128 ? (GameStateXML.KEY16, GameStateXML.IV16) : (GameStateXML.KEY32, GameStateXML.IV32);
        string text = new('x', length);
        Assert.Equal(text + new string('\0', zeros), GameStateXML.DecryptRJ(GameStateXML.EncryptRJ(text, key, iv, size), key, iv, size));
    }

    [Fact]
    public void WrongKeysAndDamagedTextsFail()
    {
        Assert.ThrowsAny<CryptographicException>(() => GameStateXML.EncryptRJ128("a", GameStateXML.KEY32, GameStateXML.IV16));
        Assert.ThrowsAny<CryptographicException>(() => GameStateXML.DecryptRJ128("AAAA", GameStateXML.KEY16, GameStateXML.IV16));
        Assert.ThrowsAny<CryptographicException>(() => GameStateXML.DecryptRJ256("AAAA", GameStateXML.KEY32, GameStateXML.IV32));
        Assert.Throws<FormatException>(() => GameStateXML.DecryptRJ128("no base 64!", GameStateXML.KEY16, GameStateXML.IV16));
    }

    public class Identity
    {
        public ulong uid;
        public string ckey;
    }

    [Fact]
    public void RecordIsRestoredFromEncryptedXml()
    {
        string text = GameStateXML.SerializeObject(new Identity { uid = ulong.MaxValue, ckey = "鍵 <&>" }, typeof(Identity));
        var back = (Identity)GameStateXML.DeserializeObject(text, typeof(Identity));
        Assert.Equal((ulong.MaxValue, "鍵 <&>"), (back.uid, back.ckey));
    }
}
