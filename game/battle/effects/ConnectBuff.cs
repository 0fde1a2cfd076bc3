using System.Collections;

namespace BattleScript;

/// <summary>A skill that works while certain partners are there. Finds no partners until it is built.</summary>
public partial class ConnectBuff(CharacterUnit owner, ConnectSkill data) : BaseBuff(data == null || data.id == 0 ? "" : data.script), IEnumerable<CharacterUnit>
{
    private readonly Info validInfo = new(), invalidInfo = new();
    private bool lastActive;
    private readonly List<CharacterUnit> unitList = [];

    public CharacterUnit owner { get; } = owner;
    public ConnectSkill data { get; } = data;
    public string getLabel { get; private set; } = "";

    /// <summary>What it gives at the moment.</summary>
    public Info info => IsActive ? validInfo : invalidInfo;
    public bool IsActive => unitList.Count > 0;
    /// <summary>It has just come into force.</summary>
    public bool IsWakeUp => IsActive && !lastActive;

    public void SetUnit(IEnumerable<CharacterUnit> units) { }

    public void ResetUnit()
    {
        lastActive = false;
        unitList.Clear();
    }

    public void TurnUpdate() { }

    public void AddBuff(PassiveStatus passive) { }

    public IEnumerator<CharacterUnit> GetEnumerator() => unitList.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    public class Info
    {
        public int heal;
        public bool barrierPass, barrierBreak;
        public int healBoost;
        public float dmgBoost, probBoost;
        public bool blow = true, follow = true;
        public int barrier, protect;
    }
}
