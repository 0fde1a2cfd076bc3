/// <summary>The heading of pages. It stays in place while the pages below it change.</summary>
public partial class SystemTextManager : SingleObject<SystemTextManager>
{
    public SystemTextPageManager stpm;

    public static SystemTextManager Create()
    {
        ProjectManager.Create().CreateSystemTextManager();
        return instance;
    }

    public void SetDisable()
    {
        if (stpm != null) stpm.TransitPage(TransitMode.Transit_NONE);
    }
}
