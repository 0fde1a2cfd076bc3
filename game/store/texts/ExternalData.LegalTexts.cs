using static ResourceManager;
using static RulesDataAsset;

/// <summary>The terms and legal notices, for the player's country, device and language.</summary>
public partial class ExternalData
{
    private const string FallbackCountry = "CA", FallbackLanguage = "en";

    public void SetRules(DataAsset asset, Action<bool> finished = null) => Load(asset, LoadRules, rules => rm.rulesData = rules, finished);

    public string GetAgreementData() => GetLegalText(rm.rulesData.agreementData);

    public string GetQuotientData() => GetLegalText(rm.rulesData.quotientData);

    public string GetSettlementData() => GetLegalText(rm.rulesData.settlementData);

    public string GetPrivacyPolicyData() => GetLegalText(rm.rulesData.privacyPolicyData);

    public string GetRightsExpressionData() => GetLegalText(rm.rulesData.rightsExpressionData, languageName);

    public string GetCurrencyData() => GetLegalText(rm.rulesData.currencyData);

    private string GetLegalText(RulesData rules, string fallbackLanguage = FallbackLanguage)
    {
        var device = DeviceOptions.GetDeviceType();
        var text = rules.GetTextData(userInfo.country_code, device, languageName);
        return text is "" or RulesData.NoText ? rules.GetTextData(FallbackCountry, device, fallbackLanguage) : text;
    }
}

[Offered]
public partial class ExternalData
{
    public string agreementURL => playerParamInfo.agreementURL;
    public string privacyPolicyURL => playerParamInfo.privacyPolicyURL;
}
