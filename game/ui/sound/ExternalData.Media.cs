/// <summary>Stores sounds and movies that are loaded separately.</summary>
[Offered]
public partial class ExternalData
{
    public void SetAudioBGM(LiveObject asset)
    {
        if (asset is AudioClip clip) AudioManager.instance.AddBGM(clip);
    }

    public void SetAudioSE(LiveObject asset)
    {
        if (asset is AudioClip clip) AudioManager.instance.AddSE(clip);
    }

    public void SetCriMovie(DataAsset asset) => CriMovieManager.DeployUsm(asset);
}
