using static GameManager;

namespace Speed;

/// <summary>A turn of a battle that nobody sees, with all that the enemies do in it. Twenty of them take less than 50 ms.</summary>
internal sealed class BattleTurns : SpeedCase
{
    private const uint Mission = 100303;
    private const int Quick = 600;

    private static GameManager battle => BareBattle.Battle;

    public override string name => "a turn of a battle";

    public override double mostBesideDrawing => 2.5;

    public override void Begin(SceneObject canvas)
    {
        Folders.data = Directory.CreateTempSubdirectory("battle").FullName;
        SpriteResourceManager.isBare = true;
        BareBattle.LoadTables();
        Net.BattleInterruptedData.gAutoType = (int)(CharacterBase.AutoType.Skill | CharacterBase.AutoType.Secret);
        BareBattle.Enter(Mission, 7, 15, 10013, 10014, 10113, 10496, 10031, 10042);
        Time.scale = Quick;
        BareBattle.StepUntil(static () => battle.GetPhase() == Phase.Touch);
        (Time.scale, SpriteResourceManager.isBare) = (1, false);
    }

    /// <summary>Everybody is whole again before each turn, so that the fight never ends.</summary>
    public override void Move(int frame)
    {
        battle.currentHP.value = battle.currentMaxHP.value;
        foreach (var enemy in battle.GetEmUnits()) enemy.hp = enemy.maxHp;
        (Time.scale, SpriteResourceManager.isBare) = (Quick, true);
        if (!battle.IsAuto) battle.ChangeAuto();
        int turn = battle.getTurn;
        BareBattle.StepUntil(() => battle.getTurn > turn && battle.GetPhase() == Phase.Touch);
        (Time.scale, SpriteResourceManager.isBare) = (1, false);
    }
}
