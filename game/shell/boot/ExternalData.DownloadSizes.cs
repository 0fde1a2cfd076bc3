/// <summary>Texts with the size of a download, for the boot.</summary>
[Offered]
public partial class ExternalData
{
    public string GetPreCommonDownloadSizeConfirm1stLanguage(params object[] values) => GetDownloadSizeConfirm1stLanguage(values);

    public string GetPreCommonDownloadSizeConfirm2ndLanguage(params object[] values) => GetDownloadSizeConfirm2ndLanguage(values);
}
