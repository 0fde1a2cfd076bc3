/// <summary>The button to enter the tower, with the cost and the remaining time. Grey while the tower is closed.</summary>
public sealed class TowerConfirmButton : LanguageUtil
{
    [Optional] public UILabel limitTimeLabel, staminaLabel;

    private readonly RemainingTime left = new();

    protected override void OnFrame() => UpdateEnabled(ed.isExistSelectedTower);

    private void UpdateEnabled(bool isOpen)
    {
        Get<UIWidget>().color = isOpen ? Color.white : Color.grey;
        if (limitTimeLabel != null) left.Show(limitTimeLabel, isOpen ? ed.selectedTowerEdDate : null, "", "common_name_610");
        if (staminaLabel == null) return;
        staminaLabel.transform.parent.sceneObject.SetActive(isOpen);
        string cost = $"{ed.selectedTowerStamina}";
        if (staminaLabel.text != cost) staminaLabel.text = cost;
    }
}
