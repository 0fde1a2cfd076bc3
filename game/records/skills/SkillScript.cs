/// <summary>
/// The syntax of skill effects: FILTER'KEY, an operator and a number. Effects are separated by "/". In the filter, letters stand for unit types and digits for
/// attributes.
/// </summary>
internal static class SkillScript
{
    private const int Everyone = -1;

    public static IEnumerable<string> Effects(string script) => script.Split('/', StringSplitOptions.RemoveEmptyEntries);

    /// <summary>Returns the position of the operator: the rightmost of the first "*", "+" and "-". Below 0 if there is none.</summary>
    public static int FindOperator(string text) => Math.Max(text.IndexOf('*'), Math.Max(text.IndexOf('+'), text.IndexOf('-')));

    /// <summary>Without a filter, an effect applies to all units.</summary>
    public static void ReadFilter(string filter, out int typeMask, out int attrMask)
    {
        typeMask = attrMask = 0;
        foreach (var letter in filter)
        {
            if (letter is >= 'A' and <= 'Z') typeMask |= 1 << (letter - 'A' + 1);
            if (letter is >= '1' and <= '9') attrMask |= 1 << (letter - '0');
        }
        if (typeMask == 0 && attrMask == 0) typeMask = attrMask = Everyone;
    }

    /// <summary>Reads the digits and skips all other characters. A second point starts the decimal places again.</summary>
    public static float ReadNumber(string text)
    {
        const float Tenth = 0.1f;
        var number = 0f;
        var weight = 0f;
        foreach (var letter in text)
        {
            if (letter == '.') weight = Tenth;
            if (!char.IsAsciiDigit(letter)) continue;
            var digit = letter - '0';
            number = weight == 0 ? number * 10 + digit : number + weight * digit;
            weight *= Tenth;
        }
        return number;
    }

    public static string Signed(float value) => (value < 0 ? "-" : "+") + Size(value);

    public static string Size(float value) => Plain(Math.Abs(value));

    public static string Plain(float value) => value.ToString("G7");
}
