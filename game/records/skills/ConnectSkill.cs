/// <summary>A skill that wakes when a unit's team holds the partners that it names.</summary>
public class ConnectSkill
{
    public int id;
    public string nameJP = "_", nameLangId = "_";
    /// <summary>What the partners are known by: 2 their attribute, 3 their affiliation, any other their group.</summary>
    public int stateType = 1;
    public List<int> stateParam = [];
    /// <summary>The wanted ids, separated by commas.</summary>
    public string stateParamId = "_";
    /// <summary>The rule by which they are counted; 2 and 3 are rules of their own.</summary>
    public int limited = 1;
    public List<int> limitedParam = [];
    public string script = "_";
    /// <summary>Its values fill the text of the effect.</summary>
    public string secondScript = "_";
    public string explanationJP = "_", effectLangId = "_";
    public string stateExplanation = "_", stateExplantionLangId = "_";
    public string battleEffectJP = "_", battleEffectLangId = "_";

    [Offered]
    public bool IsConnectTypeAtTurn => false;

    public ConnectSkill Clone()
    {
        var clone = (ConnectSkill)MemberwiseClone();
        clone.stateParam = [.. stateParam];
        clone.limitedParam = [.. limitedParam];
        return clone;
    }
}
