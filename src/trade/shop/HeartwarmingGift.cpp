#include "trade/shop/HeartwarmingGift.h"

#include "data/ServerDay.h"
#include "data/global/ZQ_GlobalData.h"
#include "net/RecordReader.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/shop/ZQ_ShopPanel.h"

namespace heartwarming_gift {

namespace {

int dayOfLastClaim = 0;  // a `ServerDay::End`

void MarkAsClaimed() {
  ZQ_GlobalData::ifGetNuanXinBag = false;
  dayOfLastClaim = ServerDay::End();
  RunLobbyScript("ActivityBtnConfig.Config[NewActivityType.Shop].EnableRedDot = false");
  RunLobbyScript("EventSystem.SendEvent(ZQ_EventTypes.RefreshGameActBtn,NewActivityType.Shop)");
  ZQ_ShopPanel::GetInstance()->FlashPanel();
}

// What is refused has been claimed already, by a request whose answer was lost.
void FollowRefusal(int type) {
  if (type == ZQ_LbMsgType::GET_WELFARE_CENTER) MarkAsClaimed();
}
const bool kFollowsRefusals = (ZQ_LbHttpMsgReq::OnRefused.Add(FollowRefusal), true);

}  // namespace

bool IsDue() { return ZQ_GlobalData::ifGetNuanXinBag || (ServerDay::HasEnded() && dayOfLastClaim != ServerDay::End()); }

std::optional<std::vector<WelfareAwardItem>> Read(const Bytes& reply) {
  RecordReader reader(reply);
  const auto head = reader.ReadWhole<WelfareCenterResDef>();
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
  MarkAsClaimed();
  if (const auto panel = ZQ_GetAwardPanel::OfScene()) panel->Display(award);
}

}  // namespace heartwarming_gift
