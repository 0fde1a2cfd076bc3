/// <summary>Darkens the field for a technique. It stays bright until it is built.</summary>
public partial class GameManager
{
    public void SkillBeginBlind() => blind = true;

    public void SkillEndBlind() => blind = false;

    public void FinishBeginBlind() { }

    public void FinishEndBlind() { }

    /// <summary>What covers the screen while a boss or a map changes.</summary>
    public UITexture CreateWhiteBoard(UIPanel parent) => null;
}
