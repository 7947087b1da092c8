// How the shown awards fly in the lobby.
#include "data/rules/Guns.h"
#include "lobby/drops/ZQ_LbDropPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "trade/awards/ZQ_LbGetAwardPanel.h"

namespace {

constexpr int kRisingAward = 479;
constexpr Vec3 kPlaceOfRisingAward{-140, 660, 0};

}  // namespace

// Does nothing without a lobby. If there are no awards or the first gun leads the list, nothing
// flies and the player's info is refreshed at once. The shorter of the two lists sets the number
// of flights.
void ZQ_GetAwardPanel::FlyInLobby() {
  const auto lobby = ZQ_LbMainMediator::Instance();
  if (!lobby) return;
  if (m_awardIds.empty() || m_awardIds.front() == rules::kFirstGun) return lobby->HandlePlayerInfoRefresh();
  ZQ_LbDropPanel& layer = *ZQ_LbDropPanel::Instance();
  for (size_t i = 0; i < std::min(m_awardIds.size(), m_awardNums.size()); ++i) {
    if (m_awardIds[i] == kRisingAward) {
      layer.AddProp(PlaceOfItem(i), m_awardIds[i], m_awardNums[i], kPlaceOfRisingAward);
    } else {
      layer.AddProp(PlaceOfItem(i), m_awardIds[i], m_awardNums[i]);
    }
  }
}

// Places, ids and numbers belong together by index, so the three lists must be filled in step.
void ZQ_LbGetAwardPanel::FlyInLobby() {
  if (m_iAwardId.empty() || m_iAwardId.front() == rules::kFirstGun) return;
  for (size_t i = 0; i < m_iAwardId.size(); ++i)
    ZQ_LbDropPanel::Instance()->AddProp(sprPos[i], m_iAwardId[i], m_iAwardNum[i]);
}
