using static AudioManager;

/// <summary>How many units the player is about to part with, and what he gets for them.</summary>
public sealed class UnitSellMulti : LanguageUtil
{
    private const int Most = 20;

    public UILabel UnitSelectNumLabel, GetCoinLabel;
    public UIButton CbsOkButton, clearButton;

    public void SetState()
    {
        uint count = ed.GetSelectCharaCount();
        UnitSelectNumLabel.text = $"{count}/{Most}";
        GetCoinLabel.text = $"{ed.getSellCoin:#,0}";
        CbsOkButton.isEnabled = clearButton.isEnabled = count > 0;
    }

    public void OnClickSellAddMultiCommit()
    {
        Play(SE_Type.SE_SELECT);
        UIManager.instance.OnClickSellAddMultiCommit();
    }

    public void OnClickSellAddMultiUnitsClear()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        UIManager.instance.OnClickSellAddMultiUnitsClear();
    }

    private static void Play(SE_Type sound) => AudioManager.instance.SE_UI_play(sound, ed.getSEVolume, false);
}
