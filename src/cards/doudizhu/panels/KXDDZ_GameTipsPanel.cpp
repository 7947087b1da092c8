/*
 * Turns the type of a message into a text, shows it with one or two buttons, and decides by the
 * same type what a press does. The showing functions all end in the ShowTips that takes a string,
 * which keeps the type in tipsType; OnOk and OnClose read it back when the press comes. Some types
 * lead out of the game, two lead on to the start panel's RecrgeEvent, and the others close the
 * box. A new message replaces the one before it, type included.
 */
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel.h"

#include "app/GlobalData.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/panels/KXDDZ_GameResultPanel.h"
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"
#include "engine/host/Application.h"
#include "engine/widgets/UIWindow.h"
#include "net/session/Gold.h"

using namespace KXDDZ;

namespace {

using Params = KXDDZ_GameGlobalParams;

constexpr float kCountdownSeconds = 10;

// Types without a case, such as GENERAL and IN_OTHER_GAME, give an empty text, so their words have
// to go in through the other ShowTips.
std::string TextOf(KXDDZTipsType type) {
  switch (type) {
    case RUBY_NOT_ENOUGH:
      return "钻石数量不足，立刻获取";
    case SOCKET_NOT_LINK:
      return "断开连接咯\n请尝试重新连接服务器";
    case LEAVE_LONG_TIME:
      return "长时间没有操作游戏!请重新进入";
    case MONEY_NOT_ENOUGH:
      return fmt::format("该押注需要拥有{}金币\n才能开始",
                         Gold(Player().GetThisPointNeedMoney(Player().iSelectPoint)).ToString());
    case ALL_POINT_UNLOCK:
      return "全部解锁完毕";
    case OTHER_ADDRESS_LOGIN:
      return "亲，您的账号在其他地点登录！";
    case NOT_INFULL_IN_GAME:
      return "等游戏结束后再充值哦";
    case NO_PHONE_INTERNET:
      return "当前无网络可用\n请检查网络";
    default:
      return "";
  }
}

// After these neither button returns to the table: OnOk and OnClose both call CloseGameAndLeave.
bool EndsTheVisit(KXDDZTipsType type) {
  return type == SOCKET_NOT_LINK || type == LEAVE_LONG_TIME || type == OTHER_ADDRESS_LOGIN;
}

}  // namespace

bool KXDDZ_GameTipsPanel::RequireNetwork() {
  if (Application::reachability != Application::Reachability::None) return true;
  GetInstance()->ShowTips(NO_PHONE_INTERNET, true, false);
  return false;
}

void KXDDZ_GameTipsPanel::ShowTips(KXDDZTipsType type, bool showOkBtn, bool showNobtn) {
  REPLACEABLE(this, type, showOkBtn, showNobtn);
  ShowTips(TextOf(type), showOkBtn, showNobtn, type);
}

void KXDDZ_GameTipsPanel::ShowTips(const std::string& str, bool showOkBtn, bool showNobtn, KXDDZTipsType type) {
  REPLACEABLE(this, str, showOkBtn, showNobtn, type);
  tipsType = type;
  tipsLab->SetText(str);
  okBtn->SetVisible(showOkBtn);
  closeBtn->SetVisible(showNobtn);
  // With OK alone, Escape stands for it; with both buttons shown it doesn't, so a yes has to be
  // pressed.
  LetEscapePress(*okBtn->gameObject, !showNobtn);
  Display();
}

void KXDDZ_GameTipsPanel::ShowErrorTips(const std::string& str) {
  REPLACEABLE(this, str);
  bError = true;
  ShowTips(str, true, false, GENERAL);
}

void KXDDZ_GameTipsPanel::ShowRubiesShort(bool inGame) {
  OpenTimer();
  // The type GENERAL keeps OnOk away from RecrgeEvent, to which RUBY_NOT_ENOUGH below leads.
  if (inGame) return ShowTips("钻石不足\n请游戏结束后充值", true, false, GENERAL);
  ShowTips(RUBY_NOT_ENOUGH, true, true);
}

void KXDDZ_GameTipsPanel::OpenTimer() {
  REPLACEABLE(this);
  t = 0;
  leftSec = kCountdownSeconds;
}

void KXDDZ_GameTipsPanel::SetVisible(bool b) {
  REPLACEABLE(this, b);
  SingletonPanel::SetVisible(b);
}

void KXDDZ_GameTipsPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(okBtn)) OnOk();
  if (go.Is(closeBtn)) OnClose();
}

void KXDDZ_GameTipsPanel::OnOk() {
  if (EndsTheVisit(tipsType) || tipsType == NO_PHONE_INTERNET) return ResultPanel().CloseGameAndLeave();
  // The stored id is handed over and set to 0 in one step, so it is used once.
  if (tipsType == IN_OTHER_GAME) return GlobalData::SmallGameQuit(std::exchange(Params::iErrorCenterServerId, 0));
  // Hidden before the start panel is called, so this press can't hide a message that RecrgeEvent
  // may put up.
  SetVisible(false);
  if (tipsType == RUBY_NOT_ENOUGH) return StartPanel().RecrgeEvent(KXDDZ_GameStartPanel::kRubyInfull);
  if (tipsType == MONEY_NOT_ENOUGH) return StartPanel().RecrgeEvent(KXDDZ_GameStartPanel::kGoldInfull);
  if (bError) Params::SmallGameQuit();
}

void KXDDZ_GameTipsPanel::OnClose() {
  if (EndsTheVisit(tipsType)) return ResultPanel().CloseGameAndLeave();
  if (tipsType == IN_OTHER_GAME) return Params::SmallGameQuit();
  SetVisible(false);
}
