#include "lobby/account/binding/AccountBinding.h"

#include "data/global/ZQ_GlobalData.h"
#include "lobby/account/binding/ZQ_LbBindTelphonePanel.h"
#include "lobby/account/binding/ZQ_Perfectdata1Panel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"

namespace lobby {

bool IsAccountBound() {
  constexpr int kFirstBoundUserId = 1000;
  return ZQ_GlobalData::bindUserId >= kFirstBoundUserId;
}

void OpenBindingForm() {
  const std::string& userName = ZQ_GlobalData::g_szUserName;
  if (!ZQ_GlobalData::CheckIsTouristAccount(userName)) {
    ZQ_LbBindTelphonePanel::GetInstance()->DisPlay(true);
  } else if (ZQ_GlobalData::CheckIsOneKeyLoginAccount(userName)) {
    ZQ_LbHttpMsgReq::SendBindTelphoneReq(userName, "");
  } else {
    Lobby().Perfectdata1Panel()->Show();
  }
}

void ShowBindingReward(const GetAwardStruct& reward, Action closed) {
  if (reward.awardId.empty()) return ShowAlert("绑定成功", {.then = closed});
  if (const auto panel = ZQ_GetAwardPanel::OfScene()) panel->Display(reward, closed);
}

}  // namespace lobby
