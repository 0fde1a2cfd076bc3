/// <summary>Tells what an action has given a unit. Has nothing to tell until it is built.</summary>
public partial class CharacterUnit
{
    public void CreateStatusUp() { }

    public void CreateStatusDown() { }

    public void LineBackTest() { }

    public bool IsFinishedStatusUp() => true;

    public bool IsFinishedStatusDown() => true;
}
