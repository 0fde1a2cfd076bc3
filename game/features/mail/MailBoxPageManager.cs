/// <summary>Letters between friends.</summary>
public partial class MailBoxPageManager : ManagerPageBase;
