/// <summary>The number of units selected for sale, and the coins for them.</summary>
public sealed class UnitSellMulti : UnitChoicePanel
{
    private const int Most = 20;

    public UILabel UnitSelectNumLabel, GetCoinLabel;
    public UIButton CbsOkButton;

    public override void SetState()
    {
        base.SetState();
        uint count = ed.GetSelectCharaCount();
        UnitSelectNumLabel.text = $"{count:#,0}/{Most:#,0}";
        GetCoinLabel.text = $"{ed.getSellCoin:#,0}";
        CbsOkButton.isEnabled = count > 0;
    }

    public void OnClickSellAddMultiCommit()
    {
        Play(SE_Type.SE_SELECT);
        UIManager.instance.OnClickSellAddMultiCommit();
    }
}
