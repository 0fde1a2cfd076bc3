/// <summary>The windows of the boot, before there is an overlay.</summary>
public partial class PreCommonPageManager : ManagerPageBase;
