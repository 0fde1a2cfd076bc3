using System.Collections;

namespace BattleScript;

/// <summary>The effects that a skill's text names, in its order. Finds none until it is built.</summary>
public class Param : IEnumerable<DetailScript>
{
    private readonly List<DetailScript> details = [];

    /// <summary>A whole text, its effects separated by "&amp;".</summary>
    public Param(string script) : this(script.Split('&', StringSplitOptions.RemoveEmptyEntries)) { }

    public Param(string[] scripts) => Decipher(scripts);

    public void Decipher(string[] scripts) { }

    public IEnumerator<DetailScript> GetEnumerator() => details.GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
