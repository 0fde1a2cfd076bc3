/// <summary>The meaning of the numbers in <see cref="RTPvPChampResultBonusData"/>, for developers who edit the table.</summary>
public static class RTPvPChampResultBonusConfig
{
    public static readonly string[] string_point_type = ["未選択", "ターンウォルドポイント", "ランクポイント", "ターンウォルドコイン", "プレイヤー経験値"];
    public static readonly string[] string_bonus_type = ["未選択", "基本値", "所属クラスボーナス", "連撃ボーナス", "連勝ボーナス", "勝利ターンボーナス", "対戦相手レベルボーナス", "運ボーナス"];
    public static readonly string[] string_result_type = ["未選択", "勝利", "敗北", "引き分け"];

    public static string Describe(RTPvPChampResultBonusData bonus) =>
        $"{Name(string_point_type, bonus.pointType)} {Name(string_result_type, bonus.resultType)} {Name(string_bonus_type, bonus.bonusType)} {bonus.segment}〜";

    private static string Name(string[] names, uint code) => names.ElementAtOrDefault((int)code) ?? $"{code}";
}
