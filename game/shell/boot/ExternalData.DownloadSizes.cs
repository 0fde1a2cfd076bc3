/// <summary>How much is to be downloaded, told by the boot before there is any table of texts.</summary>
[Offered]
public partial class ExternalData
{
    private static string sizesOf => SystemConfig.isJapanRom ? "日本" : "海外";

    public string GetPreCommonDownloadSizeConfirm1stLanguage(params object[] values) => string.Format($"埋込：初回サイズ確認（{sizesOf}）\n{{0}}MB", values);

    public string GetPreCommonDownloadSizeConfirm2ndLanguage(params object[] values) => string.Format($"埋込：追加サイズ確認（{sizesOf}）\n{{0}}MB", values);
}
