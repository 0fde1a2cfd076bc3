/// <summary>The bar below a unit that has HP of its own. It drops with each hit, not only at the end of the attack.</summary>
public partial class CharacterUnit
{
    protected HpBar hpBar;
    private int lastHP;
    /// <summary>The HP changes that are already shown, but not applied yet.</summary>
    private int simulated;

    protected void AttachBar(HpBar bar)
    {
        (hpBar, lastHP) = (bar, hp);
        simulate ??= ShowBlow;
        if (bar == null) return;
        bar.SetProgress(hp, maxHp);
        bar.SetAttributeName(attribute);
        bar.sceneObject.SetActive(_isFieldMount); // in a restored battle, the unit is already on the field
        attrCtrl.Set(bar);
    }

    private void ShowBlow(CharacterUnit unit, int change)
    {
        simulated += change;
        if (hpBar != null) hpBar.SetProgress(Math.Clamp(hp + simulated, 0, maxHp), maxHp);
    }

    /// <summary>Called when the HP changes that were shown have been applied.</summary>
    private void ForgetBlows()
    {
        if (simulated != 0) lastHP = -1;
        simulated = 0;
    }

    private void UpdateBar()
    {
        if (hpBar == null) return;
        if (alive && shadow != null) Place(hpBar, shadow.transform.position, GameUtility.cHpBarViewOffset + (Vector3)sign.offset);
        if (hp == lastHP) return;
        lastHP = hp;
        hpBar.SetProgress(hp, maxHp);
    }

    protected static void Place(Component part, Vector3 point, Vector3 offset)
    {
        if (part == null) return;
        part.transform.position = point;
        part.transform.localPosition += offset;
    }
}
