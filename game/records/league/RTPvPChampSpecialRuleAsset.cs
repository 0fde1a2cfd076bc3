public static class RTPvPChampSpecialRuleAsset
{
    /// <summary>What a rule requires of a team: no character twice, or only certain attributes.</summary>
    public enum StateType { None, Name2, Attr, Type, Max }
}
