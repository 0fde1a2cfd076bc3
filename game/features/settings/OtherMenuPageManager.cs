/// <summary>Settings, help and what the law asks for.</summary>
public partial class OtherMenuPageManager : ManagerPageBase;
