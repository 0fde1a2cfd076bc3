using System.Globalization;

namespace BattleScript;

/// <summary>Reads an effect's arguments, and formats them for the player.</summary>
public abstract partial class DetailScript
{
    /// <summary>
    /// A number may be written as +3, x3 or 3%. "1/3" grows from the first number to the second one. "h50%" limits the effect to users with less than 50 % of
    /// their HP.
    /// </summary>
    public void SetDetail(string[] commands, bool current)
    {
        (_current, _isLevel, _lvIdx, _length) = (current, false, -1, commands.Length);
        (_values, _levels, _txtTypes) = (new float[_length], new float[_length], new TextType[_length]);
        for (var i = _length - 1; i >= 0; i--)
        {
            var command = commands[i];
            if (IsCondition(command, out var percent)) (_when, _whenVal) = (WhenType.HpLower, percent);
            else if (command.IndexOf('/') is var slash and >= 0)
            {
                TryParse(command[..slash], out _values[i], out _);
                TryParse(command[(slash + 1)..], out var last, out _txtTypes[i]);
                _levels[i] = last - _values[i];
                (_isLevel, _lvIdx) = (true, i);
            }
            else TryParse(command, out _values[i], out _txtTypes[i]);
        }
    }

    private static bool IsCondition(string command, out int percent)
    {
        percent = 0;
        return command.Contains('h') && command.Contains('%') &&
               int.TryParse(command.Replace("h", "").Replace("%", ""), CultureInfo.InvariantCulture, out percent);
    }

    /// <summary>Unreadable arguments count as 0.</summary>
    private static bool TryParse(string command, out float value, out TextType type)
    {
        type = TextType.Normal;
        var digits = command.Replace("%", "").Replace("x", "").Replace("+", "").Replace(" ", "");
        if (!float.TryParse(digits, NumberStyles.Float, CultureInfo.InvariantCulture, out value)) return false;
        if (command.Contains('%')) (value, type) = (value / 100, TextType.Percent);
        else if (command.Contains('x')) type = TextType.Multi;
        else if (command.Contains('+')) type = TextType.Plus;
        return true;
    }

    /// <summary>Used to check skills while they are written. A battle accepts any argument.</summary>
    public static bool IsReadable(string command) =>
        IsCondition(command, out _) || command.Split('/', 2).All(part => TryParse(part, out _, out _));

    /// <summary>Whether the effect does anything in this kind of passive skill or, for None, in an active skill.</summary>
    public bool IsUseful(PassiveType holder) => holder switch
    {
        PassiveType.None => onAttack != null || isGimmick,
        PassiveType.Field => onField != null || isLasting(holder),
        PassiveType.Buddy => onBuddy != null || isLasting(holder),
        PassiveType.Ability => onAbility != null || isLasting(holder),
        _ => onConnect != null || hitType == ComHitType.Dispel || isLasting(holder),
    };

    private bool isLasting(PassiveType holder) => onPassive != null && isPassiveType(holder);

    // ---- texts for players --------------------------------------------------------------------------------------

    [Offered]
    public string GetValue(int i) => !Check(i) ? "" : _txtTypes[i] == TextType.Percent ? $"{Written(_values[i] * 100)}%" : Written(_values[i]);

    /// <summary>Returns the argument that labels show.</summary>
    public string GetText() => Check(buddyTextIdx) ? Labelled(_values[buddyTextIdx], _txtTypes[buddyTextIdx]) : "";

    /// <summary>Returns the argument that grows, at the given level.</summary>
    public string GetLevelText(float level) => Check(_lvIdx) ? Labelled(ValueAt(level), _txtTypes[_lvIdx]) : "";

    /// <summary>Returns the argument that is shown with an icon: the one that grows, else the one that labels show, else the first.</summary>
    public string GetMainText(float level)
    {
        int i = Math.Max(buddyTextIdx, 0);
        return _isLevel ? GetLevelText(level) : Check(i) ? Labelled(_values[i], _txtTypes[i]) : "";
    }

    [Offered]
    public string GetLevelValue(float level) => Check(_lvIdx) ? Written(ValueAt(level)) : "";

    private float ValueAt(float level) => _values[_lvIdx] + _levels[_lvIdx] * level;

    private static string Labelled(float value, TextType type) => type switch
    {
        TextType.Plus => $"+{Written(value)}",
        TextType.Multi => $"x{Written(value)}",
        TextType.Percent => $"{Written(value * 100)}%",
        _ => Written(value),
    };

    private static string Written(float value) => value.ToString("0.##", CultureInfo.InvariantCulture);
}
