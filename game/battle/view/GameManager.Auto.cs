/// <summary>Automatic play and speed.</summary>
public partial class GameManager
{
    public bool IsAuto => updateAuto;

    public void ChangeAuto() => updateAuto = !updateAuto;

    public void ChangeSpeed() { }

    public void SetupAutoPlayPlate() { }

    public void UpdateAuto() { }
}
