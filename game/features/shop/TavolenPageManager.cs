/// <summary>The shop that takes coins.</summary>
public partial class TavolenPageManager : ManagerPageBase;
