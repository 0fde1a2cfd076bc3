/// <summary>The settings with which this build connects to the push service.</summary>
public class PushServiceInfo
{
    public enum Environment { Unknown, Development, Production }

    public string applicationId = "", credentialId = "", senderId = "";
    public Environment environment;
}
