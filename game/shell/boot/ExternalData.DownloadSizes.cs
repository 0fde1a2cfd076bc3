/// <summary>How much is to be downloaded, told before there is a table of texts.</summary>
public partial class ExternalData
{
    public string GetPreCommonDownloadSizeConfirm1stLanguage(params object[] values) =>
        string.Format("{0} MB will be downloaded.\nA wireless network is a good idea.", values);

    public string GetPreCommonDownloadSizeConfirm2ndLanguage(params object[] values) =>
        string.Format("{0} MB more will be downloaded.\nGo on?", values);
}
