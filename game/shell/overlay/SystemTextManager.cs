/// <summary>The heading of pages. It stays in place while the pages below it change.</summary>
public partial class SystemTextManager : SingleObject<SystemTextManager>
{
    public SystemTextPageManager stpm;

    public static SystemTextManager Create() => instance;

    public void SetDisable() { }
}
