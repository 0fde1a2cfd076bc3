/// <summary>How much is to be downloaded, told by the boot.</summary>
[Offered]
public partial class ExternalData
{
    public string GetPreCommonDownloadSizeConfirm1stLanguage(params object[] values) => string.Format(GetLanguageData("system_1045"), values);

    public string GetPreCommonDownloadSizeConfirm2ndLanguage(params object[] values) => string.Format(GetLanguageData("system_1046"), values);
}
