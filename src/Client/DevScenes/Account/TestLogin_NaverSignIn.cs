/*
 * Shows the state of the Naver login when the scene opens, and offers login and logout only if
 * that state allows them. OnShow reads the state once; later texts come from the buttons and from
 * OnResult, the callback of Login.
 */
using Client.Account;

namespace Client.DevScenes.Account;

/// <summary>The login with Naver: its state, the way in and out, and the profile.</summary>
public sealed class TestLogin_NaverSignIn : ServiceScene
{
    private static NaverAdapter Naver => NaverAdapter.GetInstance();

    /// <summary>
    /// Gives "?" both without a profile and when the profile has no name.
    /// </summary>
    private static string UserName => Naver.GetNaverProfile()?.response.GetValueOrDefault("name") ?? "?";

    protected override IEnumerable<DevRow> Rows() =>
    [
        new("go_naver/btn_signIn", "Log in", () => Do("로그인 시도", () => Naver.Login(OnResult))),
        new("go_naver/btn_signOut", "Log out", () => Do("로그아웃", Naver.Logout)),
    ];

    protected override void OnShow()
    {
        Output.Text = "초기화";
        var state = Naver.GetState();
        Show("go_naver", state is NAVER_STATE.OK or NAVER_STATE.NEED_LOGIN);
        Output.Text = state switch
        {
            NAVER_STATE.OK => "자동로그인 성공 : " + UserName,
            NAVER_STATE.NEED_LOGIN => $"초기화 성공 / {state}",
            NAVER_STATE.NEED_INIT => "초기화 실패",
            _ => "토큰 재발급 필요",
        };
    }

    /// <summary>
    /// A missing result counts as a failure; its code and description are then left blank in the
    /// text.
    /// </summary>
    private void OnResult(AuthLoginHandler? result) =>
        Output.Text = result is { Success: true } ? "로그인 성공 : " + UserName : $"로그인 실패 {result?.ErrorCode} / {result?.ErrorDesc}";
}
