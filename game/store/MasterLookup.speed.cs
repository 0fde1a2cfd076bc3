namespace Speed;

/// <summary>Finds records by their ids, which must not allocate memory.</summary>
internal sealed class MasterLookup : SpeedCase
{
    private const uint Records = 5000;

    public long sum { get; private set; }

    public override string name => "15,000 lookups by id";

    public override bool mayAllocate => false;

    public override void Begin(SceneObject canvas)
    {
        var store = ExternalData.instance;
        for (uint id = 1; id <= Records; id++)
        {
            store.units[id] = new Unit { id = id };
            store.skills[id] = new Skill { id = id };
        }
    }

    public override void Move(int frame)
    {
        var store = ExternalData.instance;
        for (uint id = 1; id <= Records; id++)
        {
            sum += store.GetUnit(id, GameConfig.BattleMode.Normal).id + store.GetSkill(id).id;
            sum += store.GetUnit(id, GameConfig.BattleMode.League).id;
        }
    }
}
