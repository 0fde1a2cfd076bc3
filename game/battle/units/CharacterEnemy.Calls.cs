/// <summary>
/// Enemies who call, replace or strengthen others. Whoever is called appears beside the caller, at a place in the map's own measure: the
/// battle takes half a screen off when it brings an enemy in. None until it is built.
/// </summary>
public partial class CharacterEnemy
{
    public void WaveSetUp(WaveInfo entry) { }

    /// <summary>Takes the place of another one.</summary>
    public void Change(CharacterUnit parent) { }

    /// <summary>Appears beside the one that called it, so far away.</summary>
    public void Create(CharacterUnit parent, float minRadius, float maxRadius) { }

    public void Ressurect() { }

    public void Buff(int atkUpValue, int atkUpTurn, int protectValue, int protectTurn, int barrierValue, int barrierTurn) { }
}
