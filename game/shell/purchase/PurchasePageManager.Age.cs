using System.Globalization;
using static TransitMode;

/// <summary>Where the law requires it, players have to enter their date of birth before they buy, and minors have to ask their parents.</summary>
public partial class PurchasePageManager
{
    private const int GrownUp = 20;

    [Serializable]
    public class DataPageAgeConfirm
    {
        public UIInput inputBirthday;
        public UILabel productLimitAgeLabel, productLimitPriceLabel, productLimitCenterLabel;
        public FoldingSheet sheet;
    }

    [Serializable]
    public class DataPageAgeReconfirm
    {
        public UILabel labelBirthday_Year, labelBirthday_Month;
    }

    public DataPageAgeConfirm dataPageAgeConfirm = new();
    public DataPageAgeReconfirm dataPageAgeReconfirm = new();
    public UILabel completeMessage;

    private sealed class PageAgeConfirm(PurchasePageManager manager, Transform root) : PlainPage(manager, root, Purchase_AgeConfirm, () =>
    {
        var (data, columns) = (manager.dataPageAgeConfirm, nm.GetProductLimitText());
        (data.productLimitAgeLabel.text, data.productLimitPriceLabel.text, data.productLimitCenterLabel.text) = (columns[0], columns[1], columns[2]);
        data.sheet.Fold(columns[0] == "" ? data.productLimitAgeLabel.height : 0);
    });

    public void OnClickAgeConfirm()
    {
        string birthday = dataPageAgeConfirm.inputBirthday.value;
        if (!ed.checkBirthday(birthday))
        {
            Go(Shop_AgeError, Battle_Shop_AgeError);
            return;
        }
        dataPageAgeReconfirm.labelBirthday_Year.text = birthday[..4] + ed.GetLanguageData("comnon_name_470");
        dataPageAgeReconfirm.labelBirthday_Month.text = birthday[4..6] + ed.GetLanguageData("comnon_name_471");
        Go(Shop_AgeReconfirm, Battle_Shop_AgeReconfirm);
    }

    public void OnClickAgeReconfirm()
    {
        string birthday = $"{dataPageAgeReconfirm.labelBirthday_Year.text} {dataPageAgeReconfirm.labelBirthday_Month.text}";
        ed.SaveAgeConfirm(DateTime.ParseExact(dataPageAgeConfirm.inputBirthday.value, "yyyyMMdd", CultureInfo.InvariantCulture));
        completeMessage.text = $"{ed.GetLanguageData("system_239")}\n{birthday}\n{ed.GetLanguageData("system_240")}";
        Go(Shop_AgeRegistryComplete, Battle_Shop_AgeRegistryComplete);
    }

    public void OnClickRecounfirmBack() => Go(Shop_AgeConfirm, Battle_Shop_AgeConfirm, SE_Type.SE_CANCEL_AUDIO);
    public void OnClickAgeErrorComfirm() => Go(Shop_AgeConfirm, Battle_Shop_AgeConfirm);

    public void OnClickAgeCompleteComfirm()
    {
        if (ed.getPlayerAge < GrownUp) Go(Shop_ParentAgreePaymentConfirm, Battle_Shop_ParentAgreePaymentConfirm);
        else OnClickParentAgreement();
    }

    public void OnClickParentAgreement() => Go(Shop_JewellPurchase, Battle_Shop_JewellPurchase);
    public void OnClickParentAgreementNG() => Go(Shop_MenuTop, Battle_ContinueConfirm);

    public void OnClickUserPolicy()
    {
        if (UIManager.HasAddress(ed.playerParamInfo.agreementURL)) UIManager.OpenOwnPage(ed.playerParamInfo.agreementURL);
        else cm.AgreementOpen(ed.GetAgreementData(), cm.AgreementClose);
    }
}
