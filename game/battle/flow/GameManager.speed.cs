using static GameManager;

namespace Speed;

/// <summary>An endless battle against many enemies in automatic play. All units are healed again and again.</summary>
internal abstract class EndlessBattle : SpeedCase
{
    private const uint Mission = 100303;
    protected const int Quick = 600;

    protected static GameManager battle => BareBattle.Battle;

    protected static void Begin(bool isBare)
    {
        Folders.data = Directory.CreateTempSubdirectory("battle").FullName;
        SpriteResourceManager.isBare = isBare;
        foreach (var camera in World.FindAll<Camera>()) camera.enabled = false; // the battle has its own cameras
        BareBattle.LoadTables();
        Net.BattleInterruptedData.gAutoType = (int)(CharacterBase.AutoType.Skill | CharacterBase.AutoType.Secret);
        BareBattle.Enter(Mission, 7, 15, 10013, 10014, 10113, 10496, 10031, 10042);
        Time.scale = Quick;
        BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch);
        battle.ChangeAuto();
        (Time.scale, SpriteResourceManager.isBare) = (1, false);
    }

    protected static void Heal()
    {
        battle.currentHP.value = battle.currentMaxHP.value;
        foreach (var enemy in battle.GetEmUnits()) enemy.hp = enemy.maxHp;
    }
}

/// <summary>A turn without graphics, including all actions of the enemies. Twenty of them take less than 50 ms.</summary>
internal sealed class BattleTurns : EndlessBattle
{
    public override string name => "a turn of a battle";

    public override double mostBesideDrawing => 2.5;

    public override void Begin(SceneObject canvas) => Begin(isBare: true);

    public override void Move(int frame)
    {
        Heal();
        (Time.scale, SpriteResourceManager.isBare) = (Quick, true);
        int turn = battle.getTurn;
        BareBattle.StepUntil(() => battle.getTurn > turn && battle.GetPhase() == Phase.Touch);
        (Time.scale, SpriteResourceManager.isBare) = (1, false);
    }
}

/// <summary>Frames of a battle as players see it. At 60 frames per second, each has 16 ms, including the drawing.</summary>
internal sealed class BattleFrames : EndlessBattle
{
    public override string name => "a battle in motion";

    public override double mostBesideDrawing => 5;

    public override double mostInAnyFrame => 16;

    public override void Begin(SceneObject canvas) => Begin(isBare: false);

    public override void Move(int frame) => Heal();
}
