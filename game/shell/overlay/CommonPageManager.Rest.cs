using static TransitMode;

/// <summary>What is seen while no window is open: the bars, nothing, or the sign that something loads.</summary>
public partial class CommonPageManager
{
    /// <summary>The bars. They stay under windows, as long as the scene has any.</summary>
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

    /// <summary>Stays for as long as it was last told, whatever else is open. Touches go through: who waits may turn the pages of what he reads.</summary>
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
