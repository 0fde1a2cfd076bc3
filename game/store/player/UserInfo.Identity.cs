using System.Security.Cryptography;
using System.Text;
using System.Xml;
using Net;

/// <summary>The key by which the server identifies this installation. It is derived from the device, so a lost key can be restored.</summary>
public partial class UserInfo
{
    private const string IdentityName = "UserSystemData";

    [field: SurvivesReset] public string ckey { get; private set; } = "";

    public string consumekey
    {
        get
        {
            if (string.IsNullOrEmpty(ckey) && SaveUserSystemData(consumeKeyFormat(Services.device.id), saveSlot)) Save();
            return ckey;
        }
    }

    /// <summary>Converts a device's id to the form of a GUID.</summary>
    public static string consumeKeyFormat(string deviceId) =>
        Guid.Parse(ByteToString(MD5.HashData(Encoding.UTF8.GetBytes(deviceId)), "X2")).ToString().ToUpperInvariant();

    public static string ByteToString(byte[] bytes, string format) => string.Concat(bytes.Select(value => value.ToString(format)));

    /// <summary>Returns the identity that is stored in a slot, or an empty one.</summary>
    public static UserSystemData LoadSystemData(int slotId)
    {
        var text = Preferences.GetText(ConvertSh256Hex(IdentityName, slotId));
        try
        {
            return text == "" ? new() : (UserSystemData)GameStateXML.DeserializeObject(text, typeof(UserSystemData));
        }
        catch (Exception error) when (error is CryptographicException or FormatException or InvalidOperationException or XmlException)
        {
            return new();
        }
    }

    /// <summary>Stores the identity. If that fails, returns false and changes nothing.</summary>
    public bool SaveUserSystemData(string ckey, int slotId)
    {
        try
        {
            var identity = GameStateXML.SerializeObject(new UserSystemData(ckey, 0), typeof(UserSystemData));
            Preferences.Set(ConvertSh256Hex(IdentityName, slotId), identity);
        }
        catch (Exception error) when (error is CryptographicException or InvalidOperationException)
        {
            Log.Error("The identity of this installation can't be saved", error);
            return false;
        }
        this.ckey = ckey;
        return true;
    }
}
