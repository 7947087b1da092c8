/*
 * Counts the boxes of props, asks the server to open one and books what it held. SendOpenBox draws
 * from the list that InitPropBoxCount builds, so the count must be taken first. HandleOpenBoxMsg
 * books on the player node and does not itself touch the list or the sum kept here.
 */
#include "lobby/boxes/ZQ_LbPropBox.h"

#include "data/global/GlobalHooks.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Random.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/OpenBoxInfo.h"
#include "net/records/lobby/PropRecords.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"

namespace {

// Installed while the program's statics are set up; the instance is fetched only when someone
// asks.
const auto kHook =
    global_hooks::isPropBox.Install([](int id) { return ZQ_LbPropBox::GetInstance().CheckIsPropBox(id); });

}  // namespace

std::string ZQ_LbPropBox::Name() const {
  // With no kind, several kinds or a kind without a name, the common name is used.
  const std::string own = m_listPropBoxId.size() == 1 ? ZQ_PropManage::getItemName(m_listPropBoxId.front()) : "";
  return own.empty() ? "道具宝盒" : own;
}

void ZQ_LbPropBox::ClearPropBoxCount() {
  REPLACEABLE(this);
  m_listPropBoxId.clear();
  m_iPropBoxCount = 0;
}

void ZQ_LbPropBox::InitPropBoxCount() {
  REPLACEABLE(this);
  // Without this, each new count would be added to the last.
  ClearPropBoxCount();
  for (const auto& [id, prop] : GDUtil::LobbyPlayerNode()->m_dicUserProp) InitPropBoxCount(id, prop.iPropNum);
}

bool ZQ_LbPropBox::InitPropBoxCount(int propId, int propNum) {
  REPLACEABLE(this, propId, propNum);
  if (propNum < 1 || !CheckIsPropBox(propId)) return false;
  // A kind is listed once, while its boxes add up: two of 80001 and three of 80005 make two kinds
  // and a count of 5.
  if (!std::ranges::count(m_listPropBoxId, propId)) m_listPropBoxId.push_back(propId);
  m_iPropBoxCount += propNum;
  return true;
}

bool ZQ_LbPropBox::CheckIsPropBox(int propId) const {
  REPLACEABLE(this, propId);
  return propId >= m_iMinPropBoxId && propId <= m_iMaxPropBoxId;
}

void ZQ_LbPropBox::SendOpenBox() {
  REPLACEABLE(this);
  if (m_listPropBoxId.empty()) return;
  // A kind is drawn, not a box, so the number owned of each plays no part.
  m_iOpenBoxId = m_listPropBoxId[Random::Range(0, std::ssize(m_listPropBoxId))];
  ZQ_LbHttpMsgReq::SentOpenBoxReq(OpenBoxReq::kPropBox, m_iOpenBoxId, 1);
}

void ZQ_LbPropBox::HandleOpenBoxMsg(const OpenBoxRes& msg, const std::string& json) {
  REPLACEABLE(this, msg, json);
  OpenBoxInfo opened;
  // A text that does not parse books nothing, not even the used box.
  if (!Guarded("a prop box", [&] { opened = ParseJson<OpenBoxInfo>(json); })) return;
  // The id comes from the reply, so it is right even if another box has been requested since.
  GDUtil::LobbyPlayerNode()->UseProp(opened.config.boxId, 1);
  GetAwardStruct awards{.type = GetAwardStruct::kGift};
  // Stops at the shorter list, so an id without an amount, or the reverse, is left out.
  for (size_t i = 0; i < std::min(opened.propIds.size(), opened.propNums.size()); ++i) {
    if (opened.propNums[i] < 1) continue;
    awards.awardId.push_back(opened.propIds[i]);
    awards.awardNum.push_back(opened.propNums[i]);
  }
  RefreshProp(awards);
  ZQ_LbMainMediator::Instance()->GetAwardPanel()->Display(awards);
}

void ZQ_LbPropBox::RefreshProp(const GetAwardStruct& awards) {
  REPLACEABLE(this, awards);
  for (size_t i = 0; i < awards.awardId.size(); ++i)
    GDUtil::LobbyPlayerNode()->Grant(awards.awardId[i], awards.awardNum[i]);
}
