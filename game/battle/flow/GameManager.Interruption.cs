/// <summary>Keeps the battle, so that it can go on after the program was closed. Keeps nothing until it is built.</summary>
public partial class GameManager
{
    public void UpdateInterruption() { }

    public SpecialAttackInputParam GetTokkouChara(uint unitId) => ExternalData.instance.GetBattleTokkouChara(unitId);
}
