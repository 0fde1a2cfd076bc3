namespace Tests.Games;

/// <summary>A row of ability icons along which a finger can be moved.</summary>
public sealed class AbilityRowTests : WorldTest
{
    private readonly HomeAbilityIconManager row = new SceneObject("row").Add<HomeAbilityIconManager>();

    public AbilityRowTests()
    {
        ExternalData.instance.abilitySkills = new() { [5] = new() { iconType = 7, nameLangId = "strong" } };
        for (int i = 0; i < 4; i++)
        {
            var icon = new SceneObject("icon").Add<AbilityIcon>();
            icon.transform.parent = row.transform;
            icon.transform.localPosition = new(100 * i, 0);
            (icon.m_Icon, icon.button, icon.asleep) = (icon.sceneObject.Add<UISprite>(), icon.sceneObject.Add<PopupMsgButton>(), new("paper"));
            row.m_AbilityIcons.Add(icon);
        }
    }

    [Fact]
    public void AbilitiesAreGreyUntilTheyAreLearned()
    {
        Assert.True(row.SetMember(new() { abilityID = [5, 5, 5, 0] }, 1));
        Assert.Equal([(Color.white, true), (Color.grey, true), (Color.grey, true)], row.m_AbilityIcons.Take(3).Select(static icon => (icon.m_Icon.color, icon.m_Icon.enabled)));
        Assert.Equal(("icon_ability_0007", "strong"), (row.m_AbilityIcons[0].m_Icon.spriteName, row.m_AbilityIcons[0].button.titleText));
        Assert.Equal((false, ""), (row.m_AbilityIcons[3].m_Icon.enabled, row.m_AbilityIcons[3].GetName()));

        Assert.False(row.SetMember(new() { abilityID = [5, 5, 5, 5, 5] }, 5));
        Assert.Equal((5, false), (row.AbilityCount, row.m_AbilityIcons[3].m_Icon.enabled));
    }

    [Fact]
    public void TouchAreaIsAsLongAsTheShownIcons()
    {
        row.SetMember(new() { abilityID = [5, 5] }, 0);
        var area = row.Get<BoxCollider>();
        Assert.Equal((50f, 188f, 88f, true), (area.center.x, area.size.x, area.size.y, area.enabled));
        row.SetMember(new(), 0);
        Assert.False(area.enabled);
    }
}
