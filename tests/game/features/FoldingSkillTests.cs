using Tests.Data;

namespace Tests.Games;

/// <summary>Skill panels that expand when touched.</summary>
public sealed class FoldingSkillTests : WorldTest
{
    private static T Fill<T>(T panel, SceneObject parent) where T : UnitDetailSkillInfoEx.SkillDetailBase
    {
        panel.obj = New<UIWidget>(parent).sceneObject;
        (panel.frame, panel.transformStateSprite) = (New<UISprite>(panel.obj), New<UISprite>(panel.obj));
        (panel.skillName, panel.skillInfo, panel.useChakura) = (New<UILabel>(panel.obj), New<UILabel>(panel.obj), New<UILabel>(panel.obj));
        (panel.panel, panel.boxCollider, panel.targetFrameHeight) = (New<UIPanel>(panel.obj), New<BoxCollider>(panel.obj), [10, 60, 200]);
        return panel;
    }

    private static T New<T>(SceneObject parent) where T : Component, new()
    {
        var made = new SceneObject("part");
        made.transform.parent = parent.transform;
        return made.Add<T>();
    }

    [Fact]
    public void ExpandingOneSkillFoldsTheOther()
    {
        TableRoad.LoadPacked();
        var unit = ExternalData.instance.teamUnits.Values.First(static unit => unit.sSkillId != 0);
        var info = new SceneObject("skills").Add<UnitDetailSkillInfoEx>();
        var (skill, secret) = (Fill(info.skillDetail, info.sceneObject), Fill(info.sSkillDetail, info.sceneObject));
        (secret.skillNotes, secret.decoration, secret.targetPos) = (New<UILabel>(secret.obj), New<UISprite>(secret.obj), [-20, -80, -30]);
        info.Initialize(unit, false);
        info.Initialize(unit, true);
        Assert.Equal(($"{unit.chakuraMax}", $"{2 * unit.chakuraMax}", 60, 60),
            (skill.useChakura.text, secret.useChakura.text, skill.frame.height, secret.frame.height));
        info.OnClickSSKillDetail();
        World.Step(60);
        Assert.Equal((10, 0f, 200, -30f), (skill.frame.height, skill.frame.alpha, secret.frame.height, secret.obj.transform.localPosition.y));
        info.OnClickSSKillDetail();
        World.Step(60);
        Assert.Equal((60, 1f, 60, -80f), (skill.frame.height, skill.frame.alpha, secret.frame.height, secret.obj.transform.localPosition.y));
        Assert.Equal((1f, -1f, 0f, -3f), (UnitDetailSkillInfoEx.CheckMinValue(0.3f), UnitDetailSkillInfoEx.CheckMinValue(-0.3f),
            UnitDetailSkillInfoEx.CheckMinValue(0), UnitDetailSkillInfoEx.CheckMinValue(-3.7f)));
        Assert.Empty(errors);
    }
}
