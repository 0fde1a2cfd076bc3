using System.Text.RegularExpressions;
using Net;

/// <summary>The server's messages on the title page: banners for all players, and notifications for this one.</summary>
public partial class TitleManager
{
    public DataPageTitleBanner dataPageTitleBanner = new();

    private readonly Queue<PlayerNotificationData> notificationQueues = new();

    [Serializable]
    public class DataPageTitleBanner
    {
        public TitleBannerRollListAdviser bannerRollListAdviser;
        public Transform bannerListContents;
        public SceneObject bannerListItemPrefab;
    }

    /// <summary>If there are two banners, each is added twice, so that the list can be scrolled endlessly.</summary>
    private void CreateBanners()
    {
        var reel = dataPageTitleBanner.bannerRollListAdviser;
        var open = ed.GetDivisionBannsers(GameConfig.BannerType.Title).FindAll(static banner =>
            banner.comeback_limit_flag == 0 && TimeUtility.IsOpenDateTime(banner.op_date, banner.ed_date) && ed.banners.IsCache(banner.banner_id));
        if (open.Count == 2) open.AddRange(open.ToList());
        foreach (var banner in open)
        {
            var item = dataPageTitleBanner.bannerListItemPrefab.Copy(dataPageTitleBanner.bannerListContents).Get<BannerTitleBase>();
            item.transform.localPosition = new(reel.itemSize * reel.bannerHomes.Count, 0);
            item.Initialize(reel, banner);
            reel.bannerHomes.Add(item);
        }
    }

    // ---- notifications ------------------------------------------------------------------------------------------

    /// <summary>Notifications are only shown if the server still knows the player.</summary>
    private void AskForNotifications()
    {
        notificationQueues.Clear();
        if (nm.startUpData?.u_notification is not { Count: > 0 } letters) return;
        nm.Auth(answer =>
        {
            if (this == null || answer.status_code == (int)StatusCode.ServerDown
                || !NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            foreach (var letter in letters.Values) notificationQueues.Enqueue(letter);
        });
    }

    private void UpdateNotifications()
    {
        if (notificationQueues.Count == 0 || ed.IsLocalPlayMode || !CommonManager.isInstance || cm.IsOpenNotificationDialog()
            || cm.IsOpenNotificationConfirmDialog()) return;
        OpenNotificationDialog(notificationQueues.Dequeue());
    }

    private void OpenNotificationDialog(PlayerNotificationData data)
    {
        string link = Find("a", "href"), kind = Find("dialog", "type");
        var text = new DialogData { header = data.message_title, body = Regex.Replace(data.message_detail, "<[^>]*?>", "") };
        if (link == "") cm.OpenNotificationConfirmDialog(text, kind, Read);
        else cm.OpenNotificationDialog(text, kind, _ => ButtonUtility.CheckButtonWait(1, () => UIManager.OpenBrowser(link)), Read);

        string Find(string tag, string property) =>
            Regex.Match(data.message_detail, $"""<{tag}\s+{property}\s*=\s*["'](.*?)["']\s*></{tag}>""").Groups[1].Value;

        void Read(Action close) => nm.Notification([(uint)data.notification_id], answer =>
        {
            if (!NetworkManager.IsConflictResponseOk((StatusCode)answer.status_code)) return;
            close();
            nm.startUpData?.u_notification?.Clear();
        });
    }
}
