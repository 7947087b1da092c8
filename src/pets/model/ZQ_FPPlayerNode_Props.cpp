/*
 * Books gains and uses of props: love, money and experience go to counters, the rest to a sorted
 * list. AddFishPetProp first lets CheckCanExchangeGuide compare the gain with the stock, then
 * sorts it by id, and for experience runs CheckLevelUp until the level stands still. Reaching the
 * first ship level can ask for a ship task and set a flag, which StartShipGuideIfDue later turns
 * into the guide.
 */
#include "data/global/GlobalHelpers.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/host/Preferences.h"
#include "net/InsideMsgUtil.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ShipRecords.h"
#include "pets/scene/GuideMessage.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

namespace {

// A gain of it opens no entry in the list, even when a table has it.
constexpr int kIgnoredProp = 441;
constexpr int kRarePlaces = 4;  // at the head of the list
constexpr const char* kExchangeGuideKey = "ZQ_CanExchangeGuide";

bool IsRare(int propId) { return propId > pets::kExperience; }

}  // namespace

void ZQ_FPPlayerNode::AddFishPetProp(const FishPetPropInfoDef& prop) {
  // Has to come before the gain is booked, because the check works out from the old counts what is
  // still missing.
  if (CheckCanExchangeGuide(prop)) pets::SendGuideMessage(pets::GuideMessage::ExchangeGuide, 1);
  const int id = prop.iPropId;
  if (id == pets::kLove) {
    m_iFriendlyDegree += prop.iPropNum;
  } else if (id == pets::kFishMoney) {
    m_iFishMoney += prop.iPropNum;
  } else if (id == pets::kExperience) {
    m_iAquariumExp += prop.iPropNum;
    // Until it rises no more, or the order in which the drops of a harvest land would decide the level.
    int before = 0;
    // Each call rises by one level at most. With 250 points and levels that need 100, 120 and 150,
    // two calls succeed and 30 points remain.
    do {
      before = m_iAquariumLevel;
      CheckLevelUp();
    } while (m_iAquariumLevel != before);
  } else if (FishPetPropInfoDef* held = GetFishPetPropInfo(id)) {
    held->iPropNum += prop.iPropNum;
  } else if (id != kIgnoredProp &&
             (ZQ_PetPropProfiles::GetPetPropAttri(id) || ZQ_PetPropProfiles::GetFishFoodAttri(id))) {
    InsertProp(prop);
  }
}

// Rare props stand first, by falling ids; the others follow by rising ids.
void ZQ_FPPlayerNode::InsertProp(const FishPetPropInfoDef& prop) {
  const bool rare = IsRare(prop.iPropId);
  // A rare prop is compared with the first four places only. If none of them has a lower id it
  // goes to the very end, so 500 lands behind 386 in 520, 510, 509, 508, 386.
  const auto searched =
      rare && m_lisFishPetProp.size() > kRarePlaces ? m_lisFishPetProp.begin() + kRarePlaces : m_lisFishPetProp.end();
  const auto place = std::find_if(m_lisFishPetProp.begin(), searched, [&](const FishPetPropInfoDef& held) {
    // A common prop passes over the rare ones and stops at the first higher id: 388 goes between
    // 386 and 390.
    return rare ? held.iPropId < prop.iPropId : !IsRare(held.iPropId) && held.iPropId > prop.iPropId;
  });
  m_lisFishPetProp.insert(place == searched ? m_lisFishPetProp.end() : place, prop);
}

void ZQ_FPPlayerNode::UseFishPetProp(const FishPetPropInfoDef& propInfo) {
  if (propInfo.iPropId == pets::kFishMoney) {
    m_iFishMoney -= propInfo.iPropNum;
  } else if (propInfo.iPropId == pets::kExperience) {
    m_iAquariumExp -= propInfo.iPropNum;
  } else if (FishPetPropInfoDef* held = GetFishPetPropInfo(propInfo.iPropId)) {
    held->iPropNum -= propInfo.iPropNum;
    // The distance from the start of the data turns the plain pointer into the iterator that erase
    // needs. The pointer is of no use afterwards.
    if (held->iPropNum == 0) m_lisFishPetProp.erase(m_lisFishPetProp.begin() + (held - m_lisFishPetProp.data()));
  }
}

FishPetPropInfoDef* ZQ_FPPlayerNode::GetFishPetPropInfo(int iPropId) {
  return global_data::FindBy(m_lisFishPetProp, &FishPetPropInfoDef::iPropId, iPropId);
}

int ZQ_FPPlayerNode::PropCount(int iPropId) const {
  const auto held = std::ranges::find(m_lisFishPetProp, iPropId, &FishPetPropInfoDef::iPropId);
  return held == m_lisFishPetProp.end() ? 0 : held->iPropNum;
}

int ZQ_FPPlayerNode::GetFishFoodNum() const { return PropCount(pets::kPlainFood); }

bool ZQ_FPPlayerNode::CheckIfFishFood(int iPropId) const { return iPropId == pets::kPlainFood; }

// Tells whether this kind of prop belongs in the backpack, not whether the player holds one.
bool ZQ_FPPlayerNode::ChcekIfPropInBackPack(int iPropId) const {
  if (CheckIfFishFood(iPropId) || iPropId == pets::kFishMoney || iPropId == pets::kExperience) return false;
  return ZQ_PetPropProfiles::GetPetPropAttri(iPropId) != nullptr;
}

std::vector<FishPetPropInfoDef> ZQ_FPPlayerNode::GetPropInBackPack() const {
  std::vector<FishPetPropInfoDef> props = m_lisFishPetProp;
  std::erase_if(props, [this](const auto& prop) { return prop.iPropNum <= 0 || !ChcekIfPropInBackPack(prop.iPropId); });
  return props;
}

bool ZQ_FPPlayerNode::CheckCanExchangeGuide(const FishPetPropInfoDef& getProp) {
  const auto offer = ZQ_AquariumExchangeProfiles::getExchangeInfoByGainId(pets::kGold);
  if (!offer || !Holds(offer->listCostPropId, getProp.iPropId)) return false;
  if (Preferences::HasKey(global_data::UserKey(kExchangeGuideKey))) return false;
  for (size_t i = 0; i < offer->listCostPropId.size(); ++i) {
    const FishPetPropInfoDef* held = GetFishPetPropInfo(offer->listCostPropId[i]);
    if (!held) return false;
    const int missing = ItemAt(offer->listCostPropNum, i) - held->iPropNum;
    // The gained material has to be short now and complete with this gain, and the others complete
    // already. If 20 are needed and 18 held, a gain of 1 fails and a gain of 2 fits.
    const bool fits = held->iPropId == getProp.iPropId ? missing > 0 && getProp.iPropNum >= missing : missing <= 0;
    if (!fits) return false;
  }
  // The key is stored before the answer is given, so a later gain can't start the guide again.
  EndExchangeGuide();
  return true;
}

// The presence of the key is what counts, not the 0 stored under it.
void ZQ_FPPlayerNode::EndExchangeGuide() { global_data::StoreForUser(kExchangeGuideKey, 0); }

void ZQ_FPPlayerNode::CheckLevelUp() {
  // The first test stops a total of 0, at the last level, from counting as reached.
  if (m_iAquariumTotalExp < 1 || m_iAquariumExp < m_iAquariumTotalExp) return;
  const auto next = ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(m_iAquariumLevel + 1);
  if (!next) return;
  // The old total has to be taken off before it is replaced; what is left counts towards the next
  // level.
  m_iAquariumExp -= m_iAquariumTotalExp;
  m_iAquariumLevel = next->iLevel;
  m_iAquariumTotalExp = next->iNeedExp;
  InsideMsgUtil::SendInsideMsg(ZQ_FPMainMediator::ON_LEVEL_UP);
  if (m_iAquariumLevel != pets::kFirstShipLevel || m_aquariumShipTaskInfo.m_iTaskId >= 0) return;
  m_bShipTaskGuide = true;
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_GET_SHIP_TASK_REQ, AquariumShipTaskReqDef{});
}

bool ZQ_FPPlayerNode::IsGuidedNewcomerWith(int petCount) const {
  return m_iAquariumLevel == pets::kGuidedLevel && m_iAquariumCapacity == pets::kGuidedCapacity &&
         GetFishPetNumInBowl() == petCount && m_dicFishPetInWarehouse.empty();
}

void ZQ_FPPlayerNode::StartShipGuideIfDue() {
  // The exchange stands last, so the flag is cleared only when the guide really starts. A visit
  // merely puts it off.
  if (IsVisiting() || m_iAquariumLevel != pets::kFirstShipLevel || !std::exchange(m_bShipTaskGuide, false)) return;
  pets::SendGuideMessage(pets::GuideMessage::ShipGuide);
}
