/// <summary>The title of a bond's notice, which takes itself away.</summary>
[Offered]
public sealed class ConnectSkillNoticeTitleEffect : Component
{
    public void Destroy() => Destroy(sceneObject);
}
