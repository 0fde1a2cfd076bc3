/// <summary>Checks whether the player's input can be used.</summary>
public partial class RoomSettingData
{
    public ValidateResult validateRoomId() => !isRoom ? ValidateResult.valid
        : roomId == "" ? ValidateResult.nothing
        : roomId.Length < ROOM_ID_LENGTH_MAX ? ValidateResult.shortLength
        : roomId.All(char.IsAsciiDigit) ? ValidateResult.valid : ValidateResult.wrongCode;

    public ValidateResult validatePassword() => !isRoom ? ValidateResult.valid
        : password == "" ? ValidateResult.nothing
        : !password.All(char.IsAsciiLetterOrDigit) ? ValidateResult.wrongCode
        : password.Length < ROOM_PASS_LENGTH_MAX ? ValidateResult.shortLength
        : IsForbidden(password) ? ValidateResult.ngWord : ValidateResult.valid;

    public ValidateResult validateComment() => comment == "" ? ValidateResult.nothing
        : comment.Length > ROOM_COMMENT_LENGTH_MAX ? ValidateResult.longLength
        : IsForbidden(comment) ? ValidateResult.ngWord : ValidateResult.valid;

    /// <summary>Shows the text of a disabled field, or another text if the field is empty. Returns whether it is empty.</summary>
    [Offered]
    public static bool SetDisableLabelText(UIInput input, UILabel disableLabel, string disableText)
    {
        bool isEmpty = input.value == "";
        disableLabel.text = isEmpty ? disableText : input.value;
        return isEmpty;
    }

    private static bool IsForbidden(string text) => ExternalData.rm.IsNgWord(ExternalData.instance.languageName, text);
}
