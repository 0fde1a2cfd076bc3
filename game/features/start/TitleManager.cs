/// <summary>The title, and the pages that one reaches from it.</summary>
public partial class TitleManager : ManagerPageBase
{
    protected override void OnCreated()
    {
        base.OnCreated();
        SetParam(SceneList.SceneTitle);
    }
}
