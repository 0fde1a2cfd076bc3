/// <summary>A bond: a skill that is active while certain other units are in the unit's team.</summary>
public class ConnectSkill
{
    public int id;
    public string nameJP = "_", nameLangId = "_";
    /// <summary>How these units are identified: 2 by attribute, 3 by company, and any other value by the area of their attack.</summary>
    public int stateType = 1;
    public List<int> stateParam = [];
    /// <summary>The required ids, separated by commas.</summary>
    public string stateParamId = "_";
    /// <summary>How these units are counted. 2 means that one of two is enough, and 3 that the team must have none of them.</summary>
    public int limited = 1;
    public List<int> limitedParam = [];
    public string script = "_";
    /// <summary>Contains the values for the text of the effect.</summary>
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
