/// <summary>The experience that the selected units give, and the price of the training.</summary>
public sealed class UnitMixMulti : UnitChoicePanel
{
    private const int Most = 10;

    public UILabel count, expNum, coinNum;
    public UIButton CbsOkButton;

    public override void SetState()
    {
        base.SetState();
        count.text = $"{ed.GetSelectCharaCount():#,0}/{Most:#,0}";
        expNum.text = $"{ed.getMixAddExp:#,0}";
        coinNum.text = $"{ed.getMixCost:#,0}";
        bool isAffordable = ed.getPlayerCoin >= ed.getMixCost;
        coinNum.color = isAffordable ? Color.white : MixMaterialBoard.NotMoneyLabelColor;
        CbsOkButton.OfferCoins(!isAffordable);
        CbsOkButton.isEnabled = isAffordable;
    }

    public void OnClickMixAddMultiCommit()
    {
        Play(SE_Type.SE_SELECT);
        UIManager.instance.OnClickMixAddMultiCommit();
    }
}
