/// <summary>The version of this program.</summary>
public class VersionInfo : Component
{
    private const string PATH_DATA = "VersionInfo/versionInfo";

    [Kept] private string m_Version = "";
    [Kept] private int m_BundleVersion, m_UTC;

    public string Version => m_Version;
    public int BundleVersion => m_BundleVersion;
    /// <summary>When the program was built, in Unix seconds.</summary>
    public int UTC => m_UTC;

    public static VersionInfo Load()
    {
        var asset = Assets.LoadIfThere<SceneObject>(PATH_DATA);
        return asset == null ? null : asset.Get<VersionInfo>();
    }
}
