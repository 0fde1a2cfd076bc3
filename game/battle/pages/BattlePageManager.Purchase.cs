using static TransitMode;

/// <summary>Windows over the battle that belong to other parts of the game: the shop and the settings. The battle waits while they are open.</summary>
public partial class BattlePageManager
{
    private PageOtherMenuSetting pageOtherMenuSetting;

    private void AddPurchasePages()
    {
        Add(Battle_Shop_ParentAgreePaymentConfirm, static shop => shop.OpenParentAgreePaymentConfirm());
        Add(Battle_Shop_JewellPurchase, static shop => shop.OpenJewelPurchaseBattle());
        Add(Battle_Shop_AgeConfirm, static shop => shop.OpenAgeConfirm());
        Add(Battle_Shop_AgeReconfirm, static shop => shop.OpenAgeReconfirm());
        Add(Battle_Shop_AgeError, static shop => shop.OpenAgeError());
        Add(Battle_Shop_AgeRegistryComplete, static shop => shop.OpenAgeRegistryComplete());

        void Add(TransitMode mode, Action<PurchasePageManager> open) => pages.AddPage(new PagePurchase(this, mode, open));
    }

    private abstract class PageBridge(BattlePageManager manager, TransitMode own) : PageBase(manager, null)
    {
        public override bool isOnTransitMode(TransitMode mode) => mode == own;

        public override void Start()
        {
            base.Start();
            battle.SetGamePause(true);
        }

        public override void Update()
        {
            base.Update();
            if (isOnChanged && isOn) OpenWindow();
        }

        protected abstract void OpenWindow();
    }

    private sealed class PagePurchase(BattlePageManager manager, TransitMode own, Action<PurchasePageManager> open) : PageBridge(manager, own)
    {
        protected override void OpenWindow()
        {
            if (pm.ppm != null) open(pm.ppm);
            else sm.Go(Battle_ContinueConfirm);
            if (CommonManager.isInstance && cm.isOpenMultiStampMenu) cm.CloseMultiStampMenu();
        }
    }

    private sealed class PageOtherMenuSetting(BattlePageManager manager) : PageBridge(manager, Battle_OtherMenu_Setting)
    {
        private bool isLanguage;
        private Action callback;

        /// <param name="_isLanguage">Whether the language can't be changed.</param>
        /// <param name="_callback">Called when the settings close.</param>
        public void Open(bool _isLanguage, Action _callback)
        {
            (isLanguage, callback) = (_isLanguage, _callback);
            sm.Go(Battle_OtherMenu_Setting);
        }

        protected override void OpenWindow() => cm.OpenMenuSettingDialog(isLanguage, false, callback);
    }
}
