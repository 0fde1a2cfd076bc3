using BattleCompute;

namespace BattleScript;

/// <summary>One effect of a skill's script, with its arguments.</summary>
public abstract partial class DetailScript
{
    private bool _current, _isLevel;
    private int _lvIdx = -1, _length;
    private TextType[] _txtTypes = [];
    /// <summary>The arguments, and how much each grows from level 0 to 1.</summary>
    private float[] _values = [], _levels = [];
    /// <summary>From 0 to 1, depending on how close the unit is to the owner of the aura.</summary>
    private float _level;
    private WhenType _when;
    private int _whenVal;

    /// <summary>Whether it affects only the user, not the targets.</summary>
    public bool current => _current;
    /// <summary>Whether an argument grows with the level.</summary>
    public bool isLevel => _isLevel;
    public int length => _length;

    public void SetLevel(float level) => _level = level;

    public bool isPassiveType(PassiveType type) => (type & passiveMask) != 0;

    public bool whenIsApply(ICalculateObject obj) =>
        _when == WhenType.None || MathF.Ceiling(obj.hp * 100f / obj.maxHp) < _whenVal;

    // ---- arguments ----------------------------------------------------------------------------------------------

    public bool Check(int i) => i >= 0 && i < _length;

    /// <summary>Returns 0 if there is no such argument.</summary>
    public float Rate(int i) => Check(i) ? NoCheckRate(i) : 0;

    public int Fix(int i) => (int)MathF.Round(Rate(i));

    public int Par100(int i) => (int)(Rate(i) * 100);

    public float NoCheckRate(int i) => _values[i] + _levels[i] * _level;

    public int NoCheckFix(int i) => (int)MathF.Round(NoCheckRate(i));

    public float RateOrDefault(int i, float d) => Check(i) ? NoCheckRate(i) : d;

    public int FixOrDefault(int i, int d) => Check(i) ? NoCheckFix(i) : d;

    public TextType? GetTextType(int i) => Check(i) ? _txtTypes[i] : null;

    /// <summary>Returns an argument at level 0 and at level 1.</summary>
    public void GetLevelT(int i, out float from, out float to)
    {
        from = to = 0;
        if (Check(i)) (from, to) = (_values[i], _values[i] + _levels[i]);
    }

    public void GetLevelT(int i, out int from, out int to)
    {
        GetLevelT(i, out float exactFrom, out float exactTo);
        (from, to) = ((int)MathF.Round(exactFrom), (int)MathF.Round(exactTo));
    }
}

[Offered]
public partial class DetailScript
{
    public int LvIdx => _lvIdx;
    public float GetLevel() => _level;
}
