/// <summary>
/// Marks a member that nothing in the game uses yet: it waits for content, a server or a screen still to come.
/// Whoever begins to use one takes the mark away.
/// </summary>
[AttributeUsage(AttributeTargets.All)]
public sealed class AwaitingAttribute(string what) : Attribute
{
    public string What => what;
}
