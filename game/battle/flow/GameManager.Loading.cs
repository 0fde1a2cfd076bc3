using System.Collections;

/// <summary>What is fetched before and between fights. Everything is there at once until it is built.</summary>
public partial class GameManager
{
    public void AddLoadRoutine(IEnumerator routine) { }

    public IEnumerator StartLoad() => null;

    public IEnumerator NextLoadMap() => null;

    /// <summary>Effects that a technique needs; always answers.</summary>
    public void LoadRuntimeEffect(Action callback) => callback();
}
