/// <summary>Presents that wait to be taken.</summary>
public partial class PresentBoxPageManager : ManagerPageBase;
