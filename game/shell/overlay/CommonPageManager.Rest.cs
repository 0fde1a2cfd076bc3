using static TransitMode;

/// <summary>The pages that are shown while no window is open: the bars, nothing, or the sign that something is loading.</summary>
public partial class CommonPageManager
{
    /// <summary>The bars. They stay visible below windows if the scene has any.</summary>
    public sealed class PageIn(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        public void Open() => manager.TransitPage(Common_In);

        public override bool isOnTransitMode(TransitMode mode) => mode > Transit_Page || sm.IsUseCommonHeader;

        public override void End()
        {
            base.End();
            if (manager.dataPageCommon.header.staminaInfo is var info && info != null) info.StopAnimetion();
        }
    }

    public sealed class PageOut(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        public void Open() => manager.TransitPage(Common_Out);

        public override bool isOnTransitMode(TransitMode mode) => mode == Common_Out;
    }

    /// <summary>
    /// The loading sign. It stays for the time that was set last, regardless of other pages. It doesn't block touches, so that players can turn pages while
    /// they wait.
    /// </summary>
    public sealed class PageLoading(CommonPageManager manager, Transform root) : PageBase(manager, root)
    {
        private float duration;

        [Offered]
        public void SetDownloadIcon(float time) => duration = time;

        public void SetDataloadIcon(float time) => duration = time;

        public override bool isOnTransitMode(TransitMode mode) => duration > 0;

        public override void Update()
        {
            base.Update();
            if (duration > 0) duration -= Time.delta;
        }
    }
}
