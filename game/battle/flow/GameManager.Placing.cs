using Net;
using RTPvPChamp;

/// <summary>Sets units up and brings them onto the field. Nobody comes until it is built.</summary>
public partial class GameManager
{
    /// <summary>Gives a unit its character, its number, and all that it asks the battle for.</summary>
    public void SettingUnit(CharaData data, CharacterUnit unit, ClientRuleData[] rules, bool isSupport) { }

    /// <param name="immediate">Called when the unit stands.</param>
    public CharacterEnemy CreateWaveUnit(
        uint characterId, uint level, WaveInfo.Type type, Action<CharacterEnemy> setUp = null, Action<CharacterEnemy> immediate = null) => null;

    public void EmitEmUnit(CharaData data, CharacterEnemy enemy) { }

    public SpriteEffectController MountEmUnit(CharacterUnit enemy) => null;

    public void MountMyUnit(CharacterUnit unit) { }

    public void ChangeEmUnit(CharacterUnit parent, uint characterId, uint level) { }

    public void CreateEmUnit(CharacterUnit parent, uint characterId, uint level, int count) { }

    public void ResurrectEmUnit(uint characterId) { }

    public List<CharacterUnit> BuffEmUnit(
        uint characterId, int atkUpValue, int atkUpTurn, int protectValue, int protectTurn, int barrierValue, int barrierTurn) => [];

    public void EscapeReceive(CharacterUnit unit) { }

    public void DeadRemoveSharedBind(int uniqueId) { }
}
