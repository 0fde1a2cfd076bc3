/// <summary>Leads a new player through his first battles. Leads nobody until it is built.</summary>
public partial class BattleTutorialManager : SingleObject<BattleTutorialManager>
{
    public enum CheckPoint
    {
        None, Event, TurnChangeStart, TurnChangeEnd, ActionEnd, EnemyWaveEnd, EnemyWaveBossEnd, EnemyActionEnd, MissionClear,
        NextFloorStart, ChangeSkill, ChangeBuddy,
    }

    [Flags]
    public enum ControlMask
    {
        Stop = 0, FieldTouch = 1, CharaView = 2, BuddyChange = 4, SkillChange = 8, Attack = 16, FieldSkill = 32, FieldAttr = 64,
        ChakraMax = 128, FieldAttack = FieldTouch | Attack, Free = FieldTouch | BuddyChange | SkillChange | Attack,
    }

    public bool isTutorial => false;

    /// <summary>The player may do this now.</summary>
    public bool isCtrlMask(ControlMask mask) => true;

    /// <summary>What the unit would hit is what the lesson wants.</summary>
    public bool isAttackCheck(CharacterUnit unit, List<CharacterUnit> targets) => true;

    public void CheckPointPass(CheckPoint point) { }
}
