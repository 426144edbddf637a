/*
 * Supplies the wording that round steps and dialogs put on screen, as compile-time constants
 * without state. Some entries go out as they stand; those with numbered placeholders pass through
 * string.Format first, with amounts already grouped into text by the caller. Size and color tags
 * are part of the wording, so whatever draws it has to understand them.
 */
namespace Client.Slots;

/// <summary>The fixed texts of all slot machines.</summary>
public static class SlotTextData
{
    public const string
        BOTTOM_TEXT_INFO = "{0} {1} {2} = {3}",
        BOTTOM_TEXT_WAYS = "({0} ways)",
        BOTTOM_TEXT_INFO_MULTI = "{0} {1} {2} X {3} = {4}",
        spin = "SPIN",
        stop = "STOP",
        auto = "AUTO",
        hold_for_auto_spin = "HOLD FOR AUTO",
        total_bet = "TOTAL BET",
        playing_lines = "PLAYING {0} LINES",
        TEXT_PLAYING_ALL_WAYS = "PLAYING ALL WAYS",
        playing_cascade = "ENJOY THE CASCADING REEL",
        coins_per_line = "{0} SLOT COINS PER LINE",
        win = "WIN",
        total_win = "TOTAL WIN",
        good_luck = "GOOD LUCK!",
        line_get_money = "Line {0} - {1}",
        turbo_spin = "TURBO SPIN",
        confirm = "확인",
        leave = "나가기",
        cancel = "취소",
        guide = "안내",
        noti = "알림",
        paytable_btn_return = "게임으로 돌아가기",
        coin_limit = "한도 초과",
        go_lobby_main = "게임 진행 중입니다. \n 정말 나가시겠습니까? \n\n<size=22><color=#7f85a3>*게임 결과는 자동 적용됩니다.</color></size>",
        royal_not_buy = "스핀 라운드 진행 중에는 구매할 수 없습니다. \n잠시 후 다시 시도해주세요.",
        coin_lack = "보유 슬롯 코인이 부족하여 \n플레이 할 수 없습니다.",
        coin_limit_alert = "<size=24>게임 머니 한도가 초과되었습니다.\n한도가 초과된 상태에서도 계속 플레이는 가능합니다.</size>\n<color=#fbde35><size=21>다만, 이후에 한도를 초과하여 획득한 게임 머니는\n삭제됩니다.</size></color>\n\n<size=20>계속 플레이 하시겠습니까?</size>",
        error_network = "네트워크의 문제로 전송이 실패 하였습니다. \n다시 전송 하시겠습니까?",
        error_msg = "{0}({1}) \n 오류가 발생하였습니다. \n게임을 종료합니다.",
        error_network_not_rechable = "네트워크 연결이 끊겼습니다. \n잠시 후 다시 시도해주세요.",
        error_network_spin_delay = "네트워크 연결이 불안정 합니다.\n로비로 이동합니다.",
        game_time_title = "게임 과몰입 주의",
        game_time_msg = "<size=20>게임을 {0}시간 사용 하였습니다.</size> \n<size=15>과도한 게임이용은 정상적인 일상생활에 지장을 줄 수 있습니다.\n도움이 필요하시면 고객센터 또는 한국콘텐츠 진흥원에 문의 바랍니다.</size>",
        freespin_over_text = "Line Bet x {0} \n in {1} Free Spins",
        didirez_free_result_gooey =
            "Line Bet  <#76FF39>x  {0}</color>\nin  <#00FFF9>{1}   </color><#FF5BDB>GOOEY CHILI WILDS</color> Free Spins",
        didirez_free_result_heat =
            "Line Bet  <#76FF39>x  {0}</color>\nin  <#FF5BDB>{1}   </color><#00FFF9>HEAT CHILI WILDS</color> Free Spins",
        prosper88_jackpot_desc = "동전을 선택하면 잭팟 심볼이 공개됩니다. \n동일한 잭팟 심볼 3개를 찾으면 그에 맞는 잭팟이 주어집니다.";
}
