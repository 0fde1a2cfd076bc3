/// <summary>The tokens of an event at the attribution service.</summary>
public class TrackEventTag
{
    public string eventName = "";
    public string eventTokenJapan = "", eventTokenJapaniOS = "", eventTokenJapanAndroid = "";
    public string eventTokenGlobal = "", eventTokenGlobaliOS = "", eventTokenGlobalAndroid = "";

    public string getEventToken() => SystemConfig.isJapanRom ? eventTokenJapanAndroid : eventTokenGlobalAndroid;
}
