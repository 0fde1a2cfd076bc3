/// <summary>Scouts grow by others.</summary>
public partial class MixPageManager : ManagerPageBase;
