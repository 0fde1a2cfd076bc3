namespace Tests.Battle;

/// <summary>A field full of units must stay readable.</summary>
public sealed class CrowdTests : BareField
{
    [Fact]
    public void SignsMoveAwayFromFacesAndFromEachOther()
    {
        var crowd = new BattleCrowd();
        var (signs, size) = (Enumerable.Range(0, 4).Select(_ => new BattleCrowd.Sign()).ToArray(), new Vector2(122, 36));
        Rect AreaOf(int i, Vector2 offset) => new(-60 + 40 * i + offset.x, 20 * (i % 3) + offset.y, size.x, size.y);
        void Frame()
        {
            for (int i = 0; i < signs.Length; i++)
            {
                crowd.AddSign(signs[i], AreaOf(i, Vector2.zero));
                crowd.AddFace(new(-40 + 40 * i, 90 + 20 * (i % 3), 78, 76));
            }
            crowd.Arrange();
        }
        for (int i = 0; i < 60; i++) Frame();

        var areas = signs.Select((sign, i) => AreaOf(i, sign.offset)).ToArray();
        var rest = signs.Select(sign => sign.offset).ToArray();
        for (int i = 0; i < areas.Length; i++)
            for (int k = 0; k < i; k++) Assert.True(areas[i].Shared(areas[k]) < 0.1f * size.x * size.y, $"{areas[i]} {areas[k]}");
        long before = GC.GetAllocatedBytesForCurrentThread();
        for (int i = 0; i < 10; i++) Frame();
        Assert.Equal(0, GC.GetAllocatedBytesForCurrentThread() - before);
        Assert.Equal(rest, signs.Select(sign => sign.offset));
    }

    [Fact]
    public void CrownOfABossDoesNotCoverOtherUnits()
    {
        var (boss, behind) = (Put<CharacterEnemy>(1, 0, 0), Put<CharacterUnit>(1, 10, 50));
        boss.enemyType = WaveInfo.Type.Boss;
        var crown = new SceneObject("crown").Add<UITexture>().sceneObject.Add<TextureString>();
        boss.SetPlateSprite(() => crown);
        for (int i = 0; i < 60; i++)
        {
            boss.BattleUpdate();
            battle.FixedCharacterUpdate();
        }
        Assert.True(Math.Abs(crown.transform.localPosition.x - behind.viewPosition.x) > 50, $"{crown.transform.localPosition}");
    }

    [Fact]
    public void UnitsInFrontAreDrawnOnTopButBossesHideNoFaces()
    {
        var (boss, hidden, aside) = (Put<CharacterEnemy>(1, 0, 0), Put<CharacterUnit>(1, 60, -100), Put<CharacterUnit>(1, 300, -100));
        var before = Put<CharacterUnit>(1, 40, 60);
        boss.enemyType = WaveInfo.Type.Boss;
        battle.FixedCharacterUpdate();
        int QueueOf(CharacterUnit unit) => ((SpriteController)unit.callObject).GetRenderQueue();
        Assert.True(QueueOf(hidden) > QueueOf(boss));
        Assert.Equal(QueueOf(hidden), QueueOf(before)); // between these two, depth decides
        Assert.True(QueueOf(boss) > QueueOf(aside));
    }
}
