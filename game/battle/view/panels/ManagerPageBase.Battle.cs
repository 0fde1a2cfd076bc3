/// <summary>This manager as one of the battle's managers, or null.</summary>
[Offered]
public partial class ManagerPageBase
{
    public BattlePageManager battlePageManager => this as BattlePageManager;
    public BattleResultPageManager battleResultPageManager => this as BattleResultPageManager;
}

[Offered]
public partial class PageBase
{
    protected BattlePageManager bpm => mpb.battlePageManager;
    protected BattleResultPageManager brpm => mpb.battleResultPageManager;
}
