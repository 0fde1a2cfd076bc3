/// <summary>The tokens under which the attribution service knows an event.</summary>
public class TrackEventTag
{
    public string eventName = "";
    public string eventTokenJapan = "", eventTokenJapaniOS = "", eventTokenJapanAndroid = "";
    public string eventTokenGlobal = "", eventTokenGlobaliOS = "", eventTokenGlobalAndroid = "";

    public string getEventToken() => SystemConfig.isJapanRom ? eventTokenJapanAndroid : eventTokenGlobalAndroid;
}
