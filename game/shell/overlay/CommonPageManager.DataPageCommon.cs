using System.Collections;

public partial class CommonPageManager
{
    /// <summary>
    /// The masks and bars above all scenes. Screens can lock them for a while: true locks them, false unlocks them. Missing parts are ignored.
    /// </summary>
    [Serializable]
    public class DataPageCommon
    {
        /// <summary>Blocks touches while another page is opening.</summary>
        public BoxCollider transitMask;
        /// <summary>Blocks touches while a window is open.</summary>
        public BoxCollider systemMask;
        /// <summary>Darkens everything below it.</summary>
        public UISprite maskSprite;
        public CommonHeader header;
        public CommonFooter footer;

        public void SystemColliderEnable(bool isEnable)
        {
            SystemConnectColliderEnable(isEnable);
            LockScene(isEnable);
        }

        public void SystemColliderEnableDetailStatus(bool isEnable)
        {
            LockScreen(isEnable);
            LockScene(isEnable);
        }

        public void SystemConnectColliderEnable(bool isEnable)
        {
            LockScreen(isEnable);
            LockFooter(isEnable);
        }

        public void SystemColliderTavolenTabEnable(bool isEnable)
        {
            if (systemMask != null) systemMask.enabled = isEnable;
            LockFooter(isEnable);
            LockScene(isEnable);
        }

        public void SetTransitMaskCollider(bool isEnable)
        {
            if (transitMask != null) transitMask.enabled = isEnable;
            LockScene(isEnable);
        }

        public void FooterColliderEnable(bool isEnable)
        {
            FooterColliderEnableWithoutUICamera(isEnable);
            LockScene(isEnable);
        }

        public void FooterColliderEnableWithoutUICamera(bool isEnable)
        {
            SetFooterColliderOnly(isEnable);
            if (footer != null) footer.SetIconColor(isEnable);
            if (header != null) header.isShopEnabled = !isEnable;
        }

        public void SetFooterColliderOnly(bool isEnable)
        {
            LockFooter(isEnable);
            if (header != null && header.headerCollider != null) header.headerCollider.enabled = !isEnable;
        }

        /// <summary>Blocks touches for half a second.</summary>
        public IEnumerator WaitCollider()
        {
            SystemColliderTavolenTabEnable(true);
            yield return new WaitSeconds(0.5f);
            SystemColliderTavolenTabEnable(false);
        }

        private void LockScreen(bool isLocked)
        {
            if (systemMask != null) systemMask.enabled = isLocked;
            if (maskSprite != null) maskSprite.enabled = isLocked;
        }

        private void LockFooter(bool isLocked)
        {
            if (footer != null) footer.SetIconEnabled(!isLocked);
        }

        private static void LockScene(bool isLocked)
        {
            var scene = SceneManager.isInstance ? sm.GetNowSceneCache() : null;
            if (scene != null) scene.SetEnableMainUICamera(!isLocked);
        }
    }
}

public partial class CommonManager
{
    /// <summary>Called after buttons that change much on the page, because a quick second touch would hit something else.</summary>
    public static void LockShortly()
    {
        if (isInstance && instance.isReady) instance.pageManager.StartRoutine(instance.pageManager.dataPageCommon.WaitCollider());
    }
}
