using System.Collections;

/// <summary>What is told step by step, one a frame. Unlike a routine it waits while its scene is away, and then goes on where it was.</summary>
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
