namespace Net;

/// <summary>The state of the battle itself at the last saved turn.</summary>
public partial class BattleInterruptedData
{
    private const int Rarities = 99, SubMissions = 25;

    public MapManager.MileStone map = new();
    public int waveCount;
    public int selectDeck, selectIndex;
    public int[] dropsFloor = [], drops = [], gemsFloor = [], gems = [];
    public Gimmick.Status[] gimmicks = [];
    public int[] raritys = new int[Rarities], subMissions = new int[SubMissions];
    public BattleItemManager.MileStone item = new();
    public CharacterUnit.InterruptedUnit[] enemies = [];
    public int turn, currentTurn, missionTurn, turnRand;
    public bool gimmickDead, isActiveEnemy = true;
    /// <summary>The techniques that automatic play offers.</summary>
    public CharacterBase.AutoType maxjutu;
    public int maxDamage, maxCombo;
    public int deadBossId;
    /// <summary>One entry at most.</summary>
    public BossBoostData.MileStone[] bossBoost = [];
    public int lastMapId;
    public bool isSelectedDeck;
    public InterruptedBuddy[] deck = [];
    public List<SpecialAttackInputParam> tokkouList = [];

    public partial void SetMission(uint missionId) => map.missionId = missionId;

    /// <summary>A place of the player's team.</summary>
    public class InterruptedBuddy
    {
        public bool change;
        public CharacterUnit.InterruptedUnit front = new(), back = new();

        public CharacterUnit.InterruptedUnit GetUnit(bool isFront) => isFront ? front : back;
    }
}
