namespace AIPattern;

/// <summary>The names of the enemies' targets, turns, sub-states and reactions.</summary>
public static class AINames
{
    private static readonly string[] aiTypes =
    [
        "近場", "その場", "マップ", "残HP低い", "最大HP低い", "[心]優先", "[技]優先", "[体]優先", "[勇]優先", "[知]優先", "範囲(小)優先",
        "範囲(大)優先", "遠方",
    ];

    private static readonly string[] turnTypes =
        ["通常", "危険", "回復", "支援", "阻害", "逃走", "変更", "蘇生", "召喚", "分裂", "連続", "先制", "奥義"];

    /// <summary>Some sub-states have an action, others only lead to other states.</summary>
    public static readonly string[] subStateTypes = ["行動", "分岐"];

    /// <summary>What enemies react to: attacks of each attribute, then skills.</summary>
    public static readonly string[] reactiveTypes = ["心", "技", "体", "勇", "知", "心", "技", "体", "勇", "知"];

    public static string GetAITypeName(int id) => aiTypes[Math.Clamp(id, 0, aiTypes.Length - 1)];

    public static string GetAITurnTypeName(int id) => turnTypes[Math.Clamp(id, 0, turnTypes.Length - 1)];
}
