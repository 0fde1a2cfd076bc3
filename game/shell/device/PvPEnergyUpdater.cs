/// <summary>The reminder that the arena energy is full. There is none if the arena has closed by then.</summary>
public sealed class PvPEnergyUpdater()
    : BaseLocalNotificationUpdater(LocalNotificationManager.NotificationCategory.PvPEnagyMax, "common_name_808", "common_name_809")
{
    private static ExternalData ed => ExternalData.instance;

    public override bool IsEnable { get => ed.userInfo.isLocalPush; set => ed.userInfo.isLocalPush = value; }

    public override DateTime? Due
    {
        get
        {
            if (!IsEnable || ed.userInfo.playerData?.u_status is not { } status || ed.getOpenPvPData is not { } season) return null;
            double next = ed.userInfo.UpdatePvPEnergy();
            if (ed.getPvPStamina >= GameConfig.PVP_STAMINA_MAX) return null;
            double others = (double)status.pvp_energy_recovery_time * (GameConfig.PVP_STAMINA_MAX - 1 - ed.getPvPStamina);
            var full = TimeUtility.GetNow().AddSeconds(next + others);
            return full < season.ed_date ? full : null;
        }
    }
}
