/// <summary>Stores the help that was loaded last.</summary>
public class HomeHelpDataWrapper
{
    public HomeHelpData2 GetHelpData2 { get; private set; }

    public void SetHelpData2(HelpDirectoryWrapper2 tree) => GetHelpData2 = new() { m_wrapperData = tree };
}

public class HomeHelpData2
{
    public HelpDirectoryWrapper2 m_wrapperData = new();

    public HelpMainDirectory GetData(int index) => m_wrapperData.m_mainDirectory.ElementAtOrDefault(index)?.Clone();

    public List<HelpMainDirectory> GetList() => m_wrapperData.m_mainDirectory.Select(topic => topic.Clone()).ToList();
}
