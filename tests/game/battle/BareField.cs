using System.Reflection;
using BattleCompute;
using Net;

namespace Tests.Battle;

/// <summary>Base class for tests of units on an empty field without pictures.</summary>
public abstract class BareField : WorldTest
{
    protected static ExternalData store => ExternalData.instance;

    protected readonly GameManager battle;
    protected readonly List<CharacterUnit> team = [], foes = [];
    /// <summary>The place that has the turn.</summary>
    protected GameManager.BuddyUnit turn;
    /// <summary>The results that were reported, in order.</summary>
    protected readonly List<ComputeResult> reports = [];

    /// <summary>A battle process that only contains the units.</summary>
    public class Way : DispatchProxy
    {
        public BareField field;

        protected override object Invoke(MethodInfo method, object[] arguments)
        {
            switch (method.Name)
            {
                case "get_deck": return field.team.Select(unit => new GameManager.BuddyUnit { front = unit });
                case "get_enemies": return field.foes;
                case "get_selectBuddy": return field.turn;
                case "get_selector": return field.turn != null;
                case "Report": field.reports.Add((ComputeResult)arguments[0]); break;
            }
            return method.ReturnType.IsValueType && method.ReturnType != typeof(void) ? Activator.CreateInstance(method.ReturnType) : null;
        }
    }

    protected BareField()
    {
        ResourceManager.instance.getLanguageString = new();
        var scene = new SceneObject("battle");
        scene.Add<GameReferenceContainer>().map = new SceneObject("map").Add<Map>();
        battle = scene.Add<GameManager>();
        battle.enabled = false; // only the tests update it
        battle.SetSeed(7);
        battle.IsTurnRandCheck(0); // skips the first roll, which always succeeds
        battle.container.map.SetMapChip(Floor());
        var way = DispatchProxy.Create<GameManager.IBattleProcessAccessor, Way>();
        ((Way)(object)way).field = this;
        SetWay(way);
        BuffStatus.DefaultSetting(new());
        (GameUtility.CriticalUp, GameUtility.SpecialChainHit) = (1, 10);
    }

    private void SetWay(GameManager.IBattleProcessAccessor way) => typeof(GameManager).GetProperty("process").SetValue(battle, way);

    protected static MapArray Floor()
    {
        var floor = new MapArray();
        for (int y = 0; y < MapArray.Size; y++)
        {
            for (int x = 0; x < MapArray.Size; x++) floor[x, y] = (int)Map.Chip.Floor;
        }
        return floor;
    }

    public override void Dispose()
    {
        SetWay(null);
        BuffStatus.Free();
        (GameUtility.CriticalUp, GameUtility.SpecialChainHit, GameUtility.isFollowPlayer) = (0, 0, false);
        (store.units, store.skills, store.fieldSkills, ResourceManager.instance.circleDatas) = (new(), new(), new(), new());
        base.Dispose();
    }

    protected T Put<T>(uint id, float x, float y) where T : CharacterUnit, new()
    {
        var unit = new SceneObject($"{typeof(T).Name} {id}").Add<T>();
        unit.SetUnitData(new CharaData(id) { ability_count = 1 }, null, false);
        unit.mapPosition = new(x, y);
        unit.SetSpriteController(new SceneObject("figure").Add<SpriteUnitController>());
        var (own, others) = unit.isEnemy ? (battle.GetEmUnits(), battle.GetMyUnits()) : (battle.GetMyUnits(), battle.GetEmUnits());
        unit.select = unit.isEnemy ? battle.GetEnemyTargetDeck : battle.GetMyTargetDeck;
        unit.SetCurrentDeck(own);
        unit.SetEnemyDeck(others);
        unit.SetFieldBuff(unit.isEnemy ? battle.GetEmField(unit, true) : battle.GetMyField(unit, true));
        unit.SetFieldBuffEnemy(unit.isEnemy ? battle.GetMyField(unit, false) : battle.GetEmField(unit, false));
        unit.MountController();
        (unit.isEnemy ? foes : team).Add(unit);
        return unit;
    }

    /// <summary>Runs until all actions have ended. The limit only matters for failing tests.</summary>
    protected void PlayActions()
    {
        for (var frame = 0; !battle.actionMng.ActionUpdate(); frame++)
        {
            Assert.True(frame < 6000, "an action never ends");
            World.Step();
            battle.PushCharacterUpdate();
            foreach (var unit in battle.GetAliveAllUnits()) unit.BattleUpdate();
        }
    }
}
