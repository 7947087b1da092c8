/*
 * Turns ripe pets into dropping items, or asks the server for the harvest when the player is
 * helping a friend. ShowHarvest is the common path for a tap, for HarvestAtOnce and for the timed
 * HarvestAll, whose waiting pets stand in m_listHarvestPet. ShowHarvest and ShowDrop scatter items
 * over shuffled places through AddHarvestItem, and RefreshHarvestItems moves them on and removes
 * those that have become idle.
 */
#include "app/sound/PlaySound.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/HarvestItem.h"
#include "pets/hud/StatusInfo.h"
#include "pets/hud/ZQ_FPFishInfoPanel.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"
#include "pets/scene/ZQ_FishPetMain.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"

using pets::Me;

namespace {

constexpr int kLastLevelToReportAtOnce = 7;  // higher ones wait for the report that goes every ten seconds
constexpr double kBetweenHarvests = 0.5;

bool IsRipe(const Ref<ZQ_PetBase>& pet) { return pet && pet->GetCurPetStatus() == HARVEST_STATUS; }

}  // namespace

void ZQ_FPFishInfoPanel::ShowHarvest(ZQ_PetBase& pet) {
  if (Me().m_iVisitType == pets::kVisitRanked) return;
  PlaySound("FP_fishappear");
  if (Me().IsVisiting()) return HelpHarvest(pet);
  const auto icon = FindRecord(m_dicPetStatus, pet.m_iPetSeqID);
  if (!icon) return;

  const std::vector<Vec3> places = ShuffledDropPlaces();
  const auto drop = [&](int id, int number, size_t place) {
    AddHarvestItem(id, number, icon->m_obj->LocalPosition(), places[place % places.size()], HarvestItem::kWaiting);
  };
  size_t next = 0;
  for (const auto [id, number] : Me().YieldOf(*ZQ_FishPetProfiles::GetFishPetAttri(pet.m_iPetType)))
    drop(id, number, next++);
  const FishPetInfoDef& record = *pet.m_petInfo;
  // Extra drops take places from the back while the yield fills them from the front, so they stay
  // apart as long as there is room: with six places and three yields, the yields take 0 to 2 and
  // the extras 5 and 4. A negative id means no extra drop.
  if (record.iExtraDropId1 >= 0) drop(record.iExtraDropId1, record.iExtraDropNum1, places.size() - 1);
  if (record.iExtraDropId2 >= 0) drop(record.iExtraDropId2, record.iExtraDropNum2, places.size() - 2);

  // The record goes in before CheckRecord, so that a report made at once can include this harvest.
  Me().AddHarvestRecord(pet.m_iPetSeqID);
  if (Me().m_iAquariumLevel <= kLastLevelToReportAtOnce) Me().CheckRecord();
  pet.OnHarvest();
  PlaySound("harven_fish");
}

// The drops come with the server's reply.
void ZQ_FPFishInfoPanel::HelpHarvest(ZQ_PetBase& pet) {
  if (Me().IsHelpUsedUp()) return InsideMsgUtil::SendInsideMsg(TIPS_SHOW, pets::kHelpUsedUpTip);
  pet.OnFriendHarvest();
  const AquariumFriendOperationReqDef help{
      .iFriendUserId = Me().m_iCurVisitUserId, .iFishSeqId = pet.m_iPetSeqID, .iOperationType = pets::kHelpHarvest};
  InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_AQUARIUM_FRIEND_OPERATION, help);
}

std::vector<Ref<ZQ_PetBase>> ZQ_FPFishInfoPanel::RipePets() {
  // The pets are gathered in a list of their own, so that harvesting them doesn't happen during
  // the walk over the container.
  std::vector<Ref<ZQ_PetBase>> ripe;
  for (const auto& [id, pet] : ZQ_FishPetContain::Instance()->GetAllCurPet()) {
    if (IsRipe(pet.get())) ripe.push_back(pet.get());
  }
  return ripe;
}

void ZQ_FPFishInfoPanel::HarvestAtOnce() {
  for (const Ref<ZQ_PetBase>& pet : RipePets()) ShowHarvest(*pet);
}

void ZQ_FPFishInfoPanel::HarvestAll() {
  m_listHarvestPet = RipePets();
  ZQ_FishPetMain::GetInstance()->m_bCanCloseWindow = false;
  InsideMsgUtil::SendInsideMsg(STATIC_TIPS_SHOW, "正在收获中...");
  // A second press replaces the running timer instead of adding another, which would harvest at
  // twice the pace.
  CancelLater(&ZQ_FPFishInfoPanel::AutoHarvest);
  Repeat(&ZQ_FPFishInfoPanel::AutoHarvest, 0, kBetweenHarvests);
}

void ZQ_FPFishInfoPanel::AutoHarvest() {
  std::erase_if(m_listHarvestPet, std::not_fn(IsRipe));  // meanwhile a pet may have left, or been harvested by a tap
  if (m_listHarvestPet.empty()) {
    CancelLater(&ZQ_FPFishInfoPanel::AutoHarvest);
    ZQ_FishPetMain::GetInstance()->m_bCanCloseWindow = true;
    return InsideMsgUtil::SendInsideMsg(STATIC_TIPS_HIDE);
  }
  // The pet keeps its place at the front, and the next tick tries again.
  if (Me().m_bSendingMessage) return;
  ShowHarvest(*m_listHarvestPet.front());
  // Erased even if ShowHarvest turned back early, for instance for want of an icon; otherwise the
  // same pet would hold up the list for good.
  m_listHarvestPet.erase(m_listHarvestPet.begin());
}

void ZQ_FPFishInfoPanel::ShowDrop(int iPetSeqID, const std::vector<int>& listOutputPropId,
                                  const std::vector<int>& listOutputPropNum) {
  std::vector<FishPetPropInfoDef> props;
  // The size is read before push_back adds the entry, so it is the index of id: 0 for the first, 1
  // for the second.
  for (const int id : listOutputPropId) props.push_back({id, ItemAt(listOutputPropNum, props.size())});
  ShowDrop(iPetSeqID, props);
}

// The server has paid these already, so those of a pet that has left drop from the middle of the screen.
void ZQ_FPFishInfoPanel::ShowDrop(int iPetSeqID, const std::vector<FishPetPropInfoDef>& props) {
  PlaySound("FP_fishappear");
  const auto icon = FindRecord(m_dicPetStatus, iPetSeqID);
  const Vec3 source = icon ? icon->m_obj->LocalPosition() : Vec3(0);
  const std::vector<Vec3> places = ShuffledDropPlaces();
  for (size_t i = 0; i < props.size(); ++i) {
    // With more props than places the remainder wraps round and places are shared. It needs
    // m_dropPos to hold at least one place.
    AddHarvestItem(props[i].iPropId, props[i].iPropNum, source, places[i % places.size()], HarvestItem::kWaiting);
  }
}

std::vector<Vec3> ZQ_FPFishInfoPanel::ShuffledDropPlaces() const {
  std::vector<Vec3> places = m_dropPos;
  for (Vec3& place : places) std::swap(place, places[Random::Range(0, int(places.size()))]);
  return places;
}

void ZQ_FPFishInfoPanel::AddHarvestItem(int iPropId, int iPropNum, Vec3 vPetPos, Vec3 vDropPos, int iState) {
  const auto item = std::make_shared<HarvestItem>();
  item->Init(*Clone(*harvest_obj, harvest_obj->Parent()));
  item->SetPropInfo({iPropId, iPropNum}, vPetPos, vDropPos, iState);
  AddClick(item->GetColliderObj());
  m_listHarvestItems.push_back(item);
}

void ZQ_FPFishInfoPanel::RefreshHarvestItems() {
  for (const auto& item : std::vector(m_listHarvestItems)) {  // an arrival may add others
    item->Refresh();
    if (item->m_iState != HarvestItem::kIdle) continue;
    item->m_obj->Destroy();
    // The erase works on the live list, while the loop's copy keeps the item alive and its own
    // iterators valid.
    std::erase(m_listHarvestItems, item);
  }
}
