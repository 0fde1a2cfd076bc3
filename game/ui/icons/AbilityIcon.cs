/// <summary>The icon of an ability. It is grey and covered with paper until the unit has learned the ability.</summary>
public sealed class AbilityIcon : Component
{
    private const float FlashSeconds = 0.8f;

    public UISprite m_Icon;
    /// <summary>Shows the ability's description while it is held.</summary>
    public PopupMsgButton button;
    /// <summary>The paper over an ability that isn't learned yet.</summary>
    public SceneObject asleep;

    private TweenColor m_ColorAnim;
    private TweenPosition m_Tween;

    private static ExternalData ed => ExternalData.instance;

    /// <summary>Null if the icon is empty.</summary>
    public AbilitySkill Ability { get; private set; }

    public string GetName() => Ability?.nameLangId ?? "";

    public void SetAbility(AbilitySkill ability, bool learned)
    {
        Ability = ability;
        m_Icon.enabled = button.enabled = true;
        m_Icon.spriteName = ed.GetAbilityIconName(ability.iconType);
        (button.titleText, button.contentText) = (ed.GetLanguageData(GetName()), ed.GetAbilitySkillInfoText(ability));
        ResetAnimation();
        SetLearn(learned);
    }

    public void ResetAbility()
    {
        Ability = null;
        m_Icon.enabled = button.enabled = false;
        asleep.SetActive(false);
    }

    public void SetLearn(bool learned)
    {
        m_Icon.color = learned ? ExternalData.COLOR_ABILITY_LEARN : ExternalData.COLOR_ABILITY_NOT_LEARN;
        asleep.SetActive(!learned);
    }

    /// <summary>Shows that the unit is about to learn the ability.</summary>
    public void SetFlashAnimation()
    {
        SetLearn(true);
        m_Icon.color = ExternalData.COLOR_ABILITY_NOT_LEARN;
        m_ColorAnim = TweenColor.Begin(m_Icon.sceneObject, FlashSeconds, ExternalData.COLOR_ABILITY_LEARN);
    }

    private void ResetAnimation()
    {
        if (m_ColorAnim != null) m_ColorAnim.enabled = false;
    }

    /// <summary>Makes the icon hop.</summary>
    public void OnSelect()
    {
        if (m_Tween == null)
        {
            m_Tween = sceneObject.Add<TweenPosition>();
            m_Tween.to = transform.localPosition;
            (m_Tween.from, m_Tween.duration) = (m_Tween.to + new Vector3(0, 10), 0.15f);
        }
        m_Tween.ResetToBeginning();
        m_Tween.PlayForward();
    }
}
