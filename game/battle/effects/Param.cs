using System.Collections;

namespace BattleScript;

/// <summary>
/// The effects of a skill's script, in their order: "attack:x2&amp;atkdown:50%:1:3". An effect with "_" in its name only affects the user. Unknown effects are
/// ignored.
/// </summary>
public class Param : IEnumerable<DetailScript>
{
    private readonly List<DetailScript> details = [];

    /// <summary>A whole script, with its effects separated by "&amp;".</summary>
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

    /// <summary>Applies all effects that are valid in this kind of passive skill.</summary>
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
