public partial class AbilitySkillAssist
{
    public enum Param
    {
        Atk, Def, Asp, Rsp, Range, Speed, Hp, Msp, LAtk, LDef, DisablePoison, DisableParalysis, DisableKnockback, DoubleSkillPoint,
        CostCut, StunHp, StunAtk, BoostSp, BoostItem, CharaDrop, AddHp, AddAtk, ResistPoison, ResistParalysis, StunTime, DisableCurse,
        DisableAspDown, DisableDefDown, DisableRangeDown, DisableAllParamDown, DisableAllDisease, SuperCompensation, AllAttack, GemDrop,
        Critical, DisableHate, DisableSeal, AllHeal, LimitPointUp,
    }

    /// <summary>Indexed by <see cref="Param"/>: the key in scripts, the name, and the formats of the value and the sentence.</summary>
    private static readonly ParamText[] paramTexts =
    [
        new("ATK", "攻撃力", Value.Times),
        new("DEF", "防御力", Value.Signed),
        new("ASP", "攻撃速度", Value.Signed),
        new("RSP", "回復速度", Value.Signed),
        new("RNG", "射程", Value.Signed),
        new("SPD", "移動速度", Value.Signed),
        new("HP", "HP", Value.Times),
        new("MSP", "MSP", Value.Times),
        new("LATK", "攻撃", Value.Times),
        new("LDEF", "防御", Value.Signed),
        new("DPOISON", "毒を無効化", Value.None),
        new("DPARALYZE", "麻痺を無効化", Value.None),
        new("DKNOCKBACK", "吹っ飛びを無効化", Value.None),
        new("DOUBLESP", "獲得SPを2倍に", Value.None),
        new("COSTCUT", "デッキコスト", Value.Minus),
        new("STUNHP", "スタンHP", Value.Signed),
        new("STUNATK", "スタン攻撃力", Value.Signed),
        new("BOOSTSP", "開始時SP", Value.SignedPercent),
        new("BOOSTITEM", "回復アイテム効果", Value.Times),
        new("CHARADROP", "ドロップ率", Value.Times),
        new("ADDHP", "HP", Value.Signed),
        new("ADDATK", "攻撃力", Value.Signed),
        new("RPOISON", "毒のダメージ", Value.Times),
        new("RPARALYZE", "麻痺", Value.Signed, Sentence.Seconds),
        new("STUNTIME", "スタン時間", Value.Signed, Sentence.Seconds),
        new("DCURSE", "呪いを無効化", Value.None),
        new("DASPDOWN", "攻撃速度ダウンを無効化", Value.None),
        new("DDEFDOWN", "防御力ダウンを無効化", Value.None),
        new("DRNGDOWN", "射程ダウンを無効化", Value.None),
        new("DPARAMDOWN", "パラメータダウンを無効化", Value.None),
        new("DDISEASE", "状態異常を無効化", Value.None),
        new("SUPERCOMP", "マップクリア時にHP", Value.SignedPercent, Sentence.Recover),
        new("ALLATTACK", "通常攻撃を全体化", Value.None),
        new("GEMDROP", "宝石ドロップ率", Value.Times),
        new("CRITICAL", "クリティカル率", Value.SignedPercent),
        new("DHATE", "挑発を無効化", Value.None),
        new("DSEAL", "封印を無効化", Value.None),
        new("ALLHEAL", "回復を全体化", Value.None),
        new("LPUP", "チームの獲得リミットポイント", Value.PlusPercent),
    ];

    private enum Value { None, Times, Signed, SignedPercent, Minus, PlusPercent }

    private enum Sentence { Change, Recover, Seconds }

    private record ParamText(string Key, string Name, Value Value, Sentence Sentence = Sentence.Change);
}
