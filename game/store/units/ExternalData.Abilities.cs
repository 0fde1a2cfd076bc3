using Net;

/// <summary>
/// What a unit's learned abilities add to its values. Abilities speak in the words of battle effects; as long as nobody reads those,
/// they add nothing.
/// </summary>
public partial class ExternalData
{
    public int GetAbilityHp(CharaData chara) => 0;

    public int GetAbilityAtk(CharaData chara) => 0;

    public int GetAbilitySpd(CharaData chara, int speed) => speed;
}
