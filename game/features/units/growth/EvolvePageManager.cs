/// <summary>Scouts awake, and go beyond their limits.</summary>
public partial class EvolvePageManager : ManagerPageBase;
