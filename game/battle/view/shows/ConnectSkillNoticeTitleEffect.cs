/// <summary>The title of a bond's notice, which takes itself away.</summary>
[Awaiting("a notice that lists all bonds")]
public sealed class ConnectSkillNoticeTitleEffect : Component
{
    public void Destroy() => Destroy(sceneObject);
}
