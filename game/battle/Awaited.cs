// What is still being built answers neutrally here. Whoever builds a member takes its line away; the last one takes the file.

public partial class BattleBoostManager
{
    public void UpdateReset() { }
}
