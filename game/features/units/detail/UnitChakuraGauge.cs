using Net;
using static SceneList;

/// <summary>A unit's portrait as in battles. Its ring has as many segments as the skill costs. A long press opens the unit's details.</summary>
public class UnitChakuraGauge : LongPressBase
{
    [Optional("the unit's card, which shows the face already")] public UnitBattleGuage gauge;
    public BattleAttributeIcon gaugeFrame;

    /// <summary>Whether a tap opens the details, too.</summary>
    [NotKept] public bool isClick;
    [NotKept] public bool isLongPress = true;

    private CharaData charaData;
    private Action callback;

    /// <param name="callback">Called instead of opening the details, or null.</param>
    public void Initialize(CharaData chara, Action callback)
    {
        (charaData, this.callback) = (chara, callback);
        SetData();
    }

    public void Initialize(FriendData friend, Action callback) => Initialize(new CharaData(friend), callback);

    public void Initialize(Unit unit, Action callback) => Initialize(new CharaData(unit), callback);

    public void SetData()
    {
        if (charaData == null) return;
        var unit = ed.GetUnit(charaData.chara_id, ed.paramMode);
        if (gauge != null) gauge.Initialize(unit, 0, charaData.grade);
        gaugeFrame.Init(unit.attr, null);
    }

    public void OnPress(bool isDown)
    {
        if (isDown) OnPressEvent();
        else OnRelease();
    }

    public void OnClick()
    {
        if (!isClick) return;
        if (callback != null) callback();
        else CharaDetailOpen();
    }

    public override void OnLongPress()
    {
        if (isLongPress && !ed.isNowTutorialPlay) CharaDetailOpen();
    }

    private void CharaDetailOpen()
    {
        if (charaData == null || SceneManager.IsExsistNowScene(SceneUnitDetail)) return;
        Play(SE_Type.SE_SELECT);
        ed.SetLongPressCharaDataDetail(charaData);
        SceneManager.instance.Go(TransitMode.UnitDetail_Status);
    }
}
