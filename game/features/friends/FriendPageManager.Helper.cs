using static TransitMode;

/// <summary>The unit that other players can borrow.</summary>
public partial class FriendPageManager
{
    [Serializable]
    public class DataPageHelperSetting
    {
        public UnitCardBase cardTemplate;
        public Transform unitDetailInfoAnchor;
        public UnitDetailInfo unitDetailObject;
        public UILabel unitName;

        internal UnitCardBase card;
    }

    public DataPageHelperSetting dataPageHelperSetting = new();

    public void OnClickHelperSelect()
    {
        sm.Go((TransitMode)ed.transitParamTo == Friend_HelperSetting ? Unit_HelperSelect
            : Unit_HelperSelect_Location);
    }

    private sealed class PageHelperSetting(FriendPageManager manager, Transform root) : PageBase(manager, root)
    {
        private readonly DataPageHelperSetting data = manager.dataPageHelperSetting;

        public override bool isOnTransitMode(TransitMode mode) => mode is Friend_HelperSetting or Friend_HelperSetting_Location;

        /// <summary>The list of units returns to this page after a selection. Only then is the new unit sent to the server.</summary>
        public override void Start()
        {
            base.Start();
            SetUpUnitDetail(); // the unit that friends have seen until now
            if (ed.isChangeHelperCharaNo) nm.CharaSupport(ed.helperCharaNo, answer =>
            {
                if (manager.isActiveAndEnabled && NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) SetUpUnitDetail();
            });
        }

        private void SetUpUnitDetail()
        {
            var chara = ed.getHelperCharaData;
            if (chara == null) return; // the unit was sold in the meantime; the player can select another one
            var unit = ed.GetUnit(chara.chara_id, GameConfig.BattleMode.Normal);
            data.unitName.text = ed.GetLanguageData(unit.langId2);
            data.unitDetailObject.Initialize(chara, UnitDetailInfo.UnitDetailType.Normal);
            manager.StartRoutine(ABRManager.instance.LoadUnitCardTextureCoroutine(unit.cardImageId, picture =>
            {
                if (data.card == null) data.card = data.cardTemplate.Copy(data.unitDetailInfoAnchor);
                data.card.Initialize(picture);
            }));
        }
    }
}
