/// <summary>Whether others can use what the player has typed.</summary>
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

    /// <summary>Shows what is in a field that can't be changed now, or that there is nothing, which it answers to.</summary>
    [Offered]
    public static bool SetDisableLabelText(UIInput input, UILabel disableLabel, string disableText)
    {
        bool isEmpty = input.value == "";
        disableLabel.text = isEmpty ? disableText : input.value;
        return isEmpty;
    }

    private static bool IsForbidden(string text) => ExternalData.rm.IsNgWord(ExternalData.instance.languageName, text);
}
