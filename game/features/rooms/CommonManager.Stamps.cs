/// <summary>The stamps that players send each other in a battle.</summary>
public partial class CommonManager
{
    public bool isOpenMultiStampMenu => mode == TransitMode.Common_MultiStamp;

    public void SetActiveMultiStamp(bool isActive) { }
    public void OpenMultiStampMenu() { }
    public void CloseMultiStampMenu() { }
}
