using AIPattern;
using Net;
using A = AIPattern.AIAction.Type;

namespace Tests.Battle;

/// <summary>How the enemies' AI chooses actions, and when.</summary>
public sealed class EnemyAITests : WorldTest
{
    private const int Mind = 990003;

    /// <summary>A character that only consists of its AI.</summary>
    private sealed class Thinker : IAIPatternChara
    {
        public float _HpRatio { get; set; } = 1;
        public int _Turn { get; set; }
        public string _Name => "";
        public AIType.Type _DefaultAI => AIType.Type.LowHP;
        public bool _IsSkillSeal { get; set; }
        public int AIID => 0;
        public int _ReactiveType { get; set; }
        public IEnumerable<CharacterUnit> _AllCurrentDeck => null;
    }

    private static AIPatternData Do(AIAction.Type action, int turn = 1, int skill = 0, int uses = 0, int at = (int)AIEnum.Type.Default) => new()
    {
        m_Data = new() { m_Action = (int)action, m_Turn = (sbyte)turn, m_ComParam = new() { int0 = skill, int1 = uses } },
        m_Type = new() { m_AIType = at, m_mapX = 4, m_mapY = 6 },
    };

    private static AIPatternTransit Ways(TransitType.Type type, params (int number, int to)[] ways) =>
        new() { m_Type = (int)type, m_Next = [.. ways.Select(way => new AIPatternTransit.Transit { m_Num = way.number, m_Id = way.to })] };

    private static AIPatternData When(TransitType.Type type, params (int number, int to)[] ways) =>
        new() { m_SubStateType = new() { m_AISubStateType = (int)AISubStateType.Type.Transit }, m_Transit = Ways(type, ways) };

    private static AIPatternDataList State(int id, int lasts, int next, params AIPatternData[] offers) => new()
    {
        m_SeqId = id, m_StateType = (int)(id == 1 ? StateType.Type.Init : StateType.Type.None), m_Repeat = new() { m_RepeatStart = lasts, m_RepeatEnd = lasts },
        m_AIPattenData = [.. offers], m_Transit = next == 0 ? new() : Ways(TransitType.Type.Percent, (1, next)),
    };

    private static AIPatternDataList Switch(int id, int next)
    {
        var state = State(id, 1, next);
        state.m_StateType = (int)StateType.Type.Switch;
        return state;
    }

    private static AIPatternList List(params AIPatternDataList[] states) => new() { m_AIPatternList = [.. states] };

    /// <summary>Lets the AI act several times. Returns the initial of each action, or the number of the skill.</summary>
    private static string Live(AIPatternController mind, int deeds)
    {
        var done = "";
        for (var i = 0; i < deeds; i++)
        {
            if (mind.GetAction() == A.Skill) mind.IncrementSkillCount();
            done += mind.GetAction() == A.Skill ? $"{mind.GetActionSkillId()}" : $"{mind.GetAction()}"[..1];
            mind.OnFinishAction();
            mind.UpdateState();
        }
        return done;
    }

    [Fact]
    public void EnemyFollowsItsPlanForTwentyTurns()
    {
        new SceneObject("battle").Add<GameManager>();
        var store = ExternalData.instance;
        try
        {
            store.units = new() { [1] = new() { id = 1, aiid = Mind, paramDatas = [new() { startLevel = 1, endLevel = 10, hp = new(100, 100, 0) }] } };
            ResourceManager.instance.aiDatas[Mind] = List(
                State(1, 2, 2, When(TransitType.Type.Hp, (50, 3)), Do(A.Attack, 3)), State(2, 1, 1, Do(A.Escape, 1)),
                State(3, 9, 0, Do(A.Stop, 2), When(TransitType.Type.Turn, (18, 2))));
            var enemy = new SceneObject("enemy").Add<CharacterEnemy>();
            enemy.SetUnitData(new CharaData(1u), null, false);
            enemy.WaveTurn();
            var calendar = "";
            for (var turn = 1; turn <= 20; turn++)
            {
                if (turn == 13) enemy.hp = 50;
                enemy.TurnUpdate();
                enemy.AIPreRefresh();
                calendar += enemy.IsAITurn() ? $"{enemy.getAIController.GetAction()}"[..1] : ".";
                if (enemy.IsAITurn()) enemy.AIRefreshImmediate();
                enemy.AIRefresh();
            }
            Assert.Equal("..A..AE..A..S.....E.", calendar);
        }
        finally
        {
            store.units = new();
            ResourceManager.instance.aiDatas.Remove(Mind);
        }
    }

    [Fact]
    public void SkillsRespectTheirLimitsAndStatesTheirLength()
    {
        var thinker = new Thinker();
        var limited = List(State(1, 2, 2, Do(A.Skill, skill: 7, uses: 3)), State(2, 1, 1, Do(A.Attack)));
        Assert.Equal("77A7AAA", Live(new(thinker, limited), 7));
        thinker._IsSkillSeal = true;
        Assert.Equal("AAA", Live(new(thinker, limited), 3));

        // States without actions are passed once, even if they lead to each other endlessly.
        Assert.Equal("AA", Live(new(thinker, List(State(1, 1, 2), State(2, 1, 3), State(3, 1, 2))), 2));
        Assert.Equal("AEA", Live(new(thinker, List(State(1, 1, 5, Do(A.Attack)), Switch(5, 6), Switch(6, 2), State(2, 1, 0, Do(A.Escape)))), 3));
        Assert.Equal("AA", Live(new(thinker, List(State(1, 1, 5, Do(A.Attack)), Switch(5, 6), Switch(6, 5))), 2));
        Assert.Equal("AA", Live(new(thinker, List(State(1, 1, 99, Do(A.Attack)))), 2));
        Assert.Equal("AA", Live(new(thinker, new()), 2));
    }

    [Theory]
    [InlineData(0.8f, 0, 0, 1)]
    [InlineData(0.7f, 0, 0, 2)]
    [InlineData(0.304f, 0, 0, 2)]
    [InlineData(0.25f, 0, 0, 3)]
    [InlineData(1, 2, 0, 1)]
    [InlineData(1, 5, 0, 4)]
    [InlineData(1, 6, 0, 5)]
    [InlineData(1, 0, 6, 6)]
    public void StateChangesByHpTurnOrReceivedAttack(float hp, int turn, int hitBy, int expected)
    {
        var thinker = new Thinker();
        AIPatternData[] ways =
        [
            When(TransitType.Type.Hp, (70, 2), (30, 3)), When(TransitType.Type.Turn, (3, 4), (6, 5)),
            When(TransitType.Type.Reactive, ((int)AIReactiveType.Flag.AttackTechnique, 6)), When(TransitType.Type.ALive, (1, 6)),
            When(TransitType.Type.Percent, (0, 6)),
        ];
        var mind = new AIPatternController(thinker,
            List([State(1, 1, 0, [Do(A.Attack), .. ways]), .. Enumerable.Range(2, 5).Select(id => State(id, 1, 0, Do(A.Attack)))]));
        (thinker._HpRatio, thinker._Turn, thinker._ReactiveType) = (hp, turn, hitBy);
        Assert.Equal(expected != 1, mind.UpdateSubState());
        Assert.True(mind.IsState(expected));
    }

    [Fact]
    public void SavedAIContinuesUnchanged()
    {
        var (thinker, floor) = (new Thinker(), (int)AIType.Type.Floor);
        var list = List(State(1, 3, 2, Do(A.Skill, 2, skill: 7, uses: 2, at: floor), Do(A.Stop, 3, at: (int)AIEnum.Type.Keep)), State(2, 1, 1, Do(A.Buff, 4)));
        var mind = new AIPatternController(thinker, list);
        for (var i = 0; i < 40; i++)
        {
            var (saved, restored) = (new AIPatternController.MileStone(), new AIPatternController(thinker, list));
            saved.Record(mind);
            Json.Read<AIPatternController.MileStone>(Json.Write(saved)).Reflect(restored);
            Assert.Equal(Tell(mind), Tell(restored));
            Assert.Equal(Continue(mind, i), Continue(restored, i));
            mind = restored;
        }
        Assert.Equal(new IVector2(4, 6), mind.GetAttackPoint());

        static string Continue(AIPatternController mind, int seed)
        {
            Dice.seed = seed;
            string done = Live(mind, 5);
            mind.OnFinishAction(); // enemies have already chosen what they do next when a battle is saved
            return done;
        }

        static object Tell(AIPatternController mind) =>
            (mind.GetAction(), mind.GetActionSkillId(), mind.GetAIType(), mind.GetAttackPoint(), mind.GetTurn(), mind.GetFirstTurn(), mind.IsChangeState);
    }
}
