/// <summary>Developers see the ways in which pages come and go.</summary>
public partial class PageViewTestPageManager : ManagerPageBase;
