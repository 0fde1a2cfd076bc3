using System.Collections;

namespace BattleScript;

/// <summary>
/// The effects that a skill's text names, in its order: "attack:x2&amp;atkdown:50%:1:3". A name with "_" in it is for the user himself.
/// What nobody knows is left out.
/// </summary>
public class Param : IEnumerable<DetailScript>
{
    private readonly List<DetailScript> details = [];

    /// <summary>A whole text, its effects separated by "&amp;".</summary>
    public Param(string script) : this((script ?? "").Split('&', StringSplitOptions.RemoveEmptyEntries)) { }

    public Param(string[] scripts) => Decipher(scripts);

    public void Decipher(string[] scripts)
    {
        foreach (var script in scripts)
        {
            var parts = script.Split(':');
            if (EffectList.Make(parts[0].Replace("_", "").ToLowerInvariant()) is not { } effect) continue;
            effect.SetDetail(parts[1..], current: parts[0].Contains('_'));
            details.Add(effect);
        }
    }

    /// <summary>Lets all that count in such a holder change a unit.</summary>
    public void AddTo(PassiveStatus passive, PassiveType holder)
    {
        foreach (var effect in details)
        {
            if (!effect.isPassiveType(holder)) continue;
            effect.PassiveUpdate(holder, passive);
            BattleWitness.Tell(effect.type, holder);
        }
    }

    public List<DetailScript>.Enumerator GetEnumerator() => details.GetEnumerator();
    IEnumerator<DetailScript> IEnumerable<DetailScript>.GetEnumerator() => GetEnumerator();
    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
}
