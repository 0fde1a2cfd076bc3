using System.Collections;

namespace BattleScript;

/// <summary>A bond: a skill that is active while certain other units are present.</summary>
public class ConnectBuff : BaseBuff, IEnumerable<CharacterUnit>
{
    private readonly Info validInfo = new(), invalidInfo = new();
    private bool lastActive;
    private readonly List<CharacterUnit> unitList = [];

    public CharacterUnit owner { get; }
    public ConnectSkill data { get; }
    public string getLabel { get; } = "";

    /// <summary>The current bonuses.</summary>
    public Info info => IsActive ? validInfo : invalidInfo;
    public bool IsActive => unitList.Count > 0;
    /// <summary>Whether it has just become active.</summary>
    public bool IsWakeUp => IsActive && !lastActive;

    private bool isNone => data == null || data.id == 0;

    public ConnectBuff(CharacterUnit owner, ConnectSkill data) : base(data == null || data.id == 0 ? "" : data.script)
    {
        (this.owner, this.data) = (owner, data);
        if (isNone) return;
        FormatTextSetup(data.battleEffectLangId);
        foreach (var effect in _param) effect.ConnectSetup(validInfo);
        getLabel = GetLangText(EffectTexts());
    }

    /// <summary>Searches a team for the units that the bond needs, according to their current attributes.</summary>
    public void SetUnit(IEnumerable<CharacterUnit> units)
    {
        if (isNone) return;
        lastActive = IsActive;
        unitList.Clear();
        var others = units.Where(unit => unit != null && unit != owner).ToArray();
        var records = Array.ConvertAll(others, Present);
        var partners = ed.ConnectSkillMatch(data, records);
        for (var i = 0; i < others.Length; i++)
        {
            if (partners.Contains(records[i])) unitList.Add(others[i]);
        }
    }

    // Changes a copy, because the record would keep a temporary attribute.
    private static Unit Present(CharacterUnit unit)
    {
        var record = unit.editUnitInfo.Clone();
        record.attr = unit.attribute;
        return record;
    }

    public void ResetUnit()
    {
        lastActive = false;
        unitList.Clear();
    }

    public void TurnUpdate()
    {
        if (!IsActive) return;
        foreach (var effect in _param)
        {
            if (effect.isPassiveType(PassiveType.Connect)) effect.ConnectUpdate(owner);
        }
    }

    public void AddBuff(PassiveStatus passive)
    {
        if (IsActive) _param.AddTo(passive, PassiveType.Connect);
    }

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
