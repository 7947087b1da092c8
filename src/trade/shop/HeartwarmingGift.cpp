/*
 * Decides whether the daily gift is due, decodes the reply to a claim and shows what it granted;
 * `Present` writes the flag and the day mark that `IsDue` reads, so it belongs after a successful
 * `Read`.
 */
#include "trade/shop/HeartwarmingGift.h"

#include "data/ServerDay.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/RecordReader.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/shop/ZQ_ShopPanel.h"

namespace heartwarming_gift {

namespace {

int dayOfLastClaim = 0;  // a `ServerDay::End`

}  // namespace

bool IsDue() { return ZQ_GlobalData::ifGetNuanXinBag || (ServerDay::HasEnded() && dayOfLastClaim != ServerDay::End()); }

std::optional<std::vector<WelfareAwardItem>> Read(const Bytes& reply) {
  RecordReader reader(reply);
  const auto head = reader.ReadWhole<WelfareCenterResDef>();
  // A head that can't be read and a reply to another kind of welfare look the same to the caller:
  // no value.
  if (!head || head->iWelfareType != WelfareCenterReqDef::kWarmHeartGift) return std::nullopt;
  return reader.ReadList<WelfareAwardItem>(head->iAwardSize);
}

void Present(const std::vector<WelfareAwardItem>& items, const std::function<void(int id, int count)>& credit) {
  GetAwardStruct award{.type = GetAwardStruct::kWelfare};
  for (const WelfareAwardItem& item : items) {
    award.awardId.push_back(item.iAwardId);
    award.awardNum.push_back(item.iAwardNum);
    credit(item.iAwardId, item.iAwardNum);
  }
  // Both marks change before the scripts and the panel run, so whatever these redraw already finds
  // the gift claimed.
  ZQ_GlobalData::ifGetNuanXinBag = false;
  dayOfLastClaim = ServerDay::End();
  RunLobbyScript("ActivityBtnConfig.Config[NewActivityType.Shop].EnableRedDot = false");
  RunLobbyScript("EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn,NewActivityType.Shop)");
  ZQ_ShopPanel::GetInstance()->FlashPanel();
  if (const auto panel = ZQ_GetAwardPanel::OfScene()) panel->Display(award);
}

}  // namespace heartwarming_gift
