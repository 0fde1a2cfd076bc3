/// <summary>Darkens the field for a technique. It stays bright until it is built.</summary>
public partial class GameManager
{
    public void SkillBeginBlind() => blind = true;

    public void SkillEndBlind() => blind = false;

    public void FinishEndBlind() { }
}
