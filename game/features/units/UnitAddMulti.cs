using static AudioManager;

/// <summary>Shows who was chosen for a team so far, and what they are worth together.</summary>
public sealed class UnitAddMulti : LanguageUtil
{
    public List<UnitIconBase> units = [];
    public UILabel TotalHPLabel, TotalCostMax;
    public UIButton clearButton;

    public void SetState()
    {
        int hp = 0;
        for (int i = 0; i < units.Count; i++)
        {
            var chara = ed.selectCharaList.Find(entry => entry.location_id == i + 1) is { } entry ? ed.GetPlayerCharaData(entry.chara_no) : null;
            if (chara == null) units[i].SetEject(false);
            else hp += units[i].EditUnitData(chara).GetHpWithPlusAndAbility(chara.chara_level, chara);
        }
        TotalHPLabel.text = $"{hp:#,0}";
        TotalCostMax.text = $"{ed.getSelectCharaCost}/{ed.getMaxTeamCost}";
        clearButton.isEnabled = ed.selectCharaList.Count > 0;
    }

    public void OnClickAddMultiCommit()
    {
        Play(SE_Type.SE_SELECT);
        UIManager.instance.OnClickAddMultiCommit();
    }

    public void OnClickAddMultiUnitsClear()
    {
        Play(SE_Type.SE_CANCEL_AUDIO);
        UIManager.instance.OnClickAddMultiUnitsClear();
    }

    private static void Play(SE_Type sound) => AudioManager.instance.SE_UI_play(sound, ed.getSEVolume, false);
}
