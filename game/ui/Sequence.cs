using System.Collections;

/// <summary>
/// Runs a routine step by step, once a frame. Its owner calls <see cref="Step"/>, so it pauses while its scene is inactive, and continues afterwards.
/// </summary>
public sealed class Sequence
{
    private readonly Stack<IEnumerator> steps = new();

    public Sequence(IEnumerator first) => steps.Push(first);

    public void Step()
    {
        while (steps.TryPeek(out var now))
        {
            if (!now.MoveNext()) steps.Pop();
            else if (now.Current is IEnumerator inner) steps.Push(inner);
            else return;
        }
    }
}
