namespace Tests.Games;

/// <summary>A row of ability icons along which a finger can be moved.</summary>
public sealed class AbilityRowTests : WorldTest
{
    [Fact]
    public void TouchAreaIsAsLongAsTheShownIcons()
    {
        var row = new SceneObject("row").Add<HomeAbilityIconManager>();
        for (int i = 0; i < 4; i++)
        {
            var icon = new SceneObject("icon").Add<PopupMsgButton>();
            icon.transform.parent = row.transform;
            icon.transform.localPosition = new(100 * i, 0);
            icon.enabled = i < 2;
            row.icons.Add(icon);
        }
        row.SetCollider();
        var area = row.Get<BoxCollider>();
        Assert.Equal((50f, 188f, 88f, true), (area.center.x, area.size.x, area.size.y, area.enabled));
        row.icons[0].enabled = false;
        row.SetCollider();
        Assert.False(area.enabled);
    }
}
