/// <summary>The title of a bond's notice, which removes itself.</summary>
[Offered]
public sealed class ConnectSkillNoticeTitleEffect : Component
{
    public void Destroy() => Destroy(sceneObject);
}
