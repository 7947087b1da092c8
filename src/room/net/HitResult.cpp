/*
 * Settles the server's results of shots, bombs and blasts. The route table makes a new HitResult
 * for each message, and Settle leads it from the head and the shooter through the match score and
 * the dead fish to the price, the payment and the own seat's rewards. Later steps read what
 * earlier ones left in the members, above all own_, performance_ and gold_, so their order
 * matters. The dead fish and the facts of the shot also go to the shared table item.
 */
#include "room/net/HitResult.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "data/tables/TbFishBaseConfig.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GameFishData.h"
#include "room/fish/SpecialFishInfo.h"
#include "room/fish/shoal/ZQ_FishContain.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/broadcast/ZQ_BullPanel.h"
#include "room/hud/scores/ZQ_BombFishPanel.h"
#include "room/hud/seat/SeatPanels.h"
#include "room/hud/seat/ZQ_PlayMainPanel.h"
#include "room/hud/wins/ZQ_BaoFuPanel.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpGunCommand.h"
#include "room/shots/ZQ_ShotContain.h"

using namespace room_net;

namespace {

constexpr float kElectricShowSeconds = 3;
constexpr float kBlackHoleShowSeconds = 11;

// Decides whether DeadFishOf reads a drop record for the fish. A wrong answer would give every
// later fish its neighbour's drop.
bool HasDrop(const UdpShotDeadFishInfoDef& fish) { return IsOneOf(fish.cExtraInfo, {1, 3}); }
bool IsKnownProp(int id) { return ZQ_PropManage::GetPropDes(id) || ZQ_ArtifactProfiles::IsIllustrated(id); }
bool IsElectric(int fishType) { return IsOneOf(fishType, {Room::g_iNumbFish, Room::g_iLeiZhenZi}); }
// This is a range test with both ends included, so it also takes in any type numbered between the
// two.
bool FeedsSpecialGun(int fishType) { return fishType >= Room::g_iCornucopia && fishType <= Room::g_iFiveElementFish; }

// A prop with an unknown ID is left out together with its number and click ID. The equipment and
// the extra gold are taken over without such a test.
void TakeDrop(LogicFishDeadInfo& fish, const UdpDeadFishExtraInfoDef& drop) {
  if (IsKnownProp(drop.sPropID1)) {
    fish.iPropOneId = drop.sPropID1;
    fish.iPropOneNum = drop.cPropOneNum;
    fish.iPropOneClickId = drop.cPropClickID1;
  }
  if (IsKnownProp(drop.sPropID2)) {
    fish.iPropTwoId = drop.sPropID2;
    fish.iPropTwoNum = drop.cPropTwoNum;
    fish.iPropTwoClickId = drop.cPropClickID2;
  }
  fish.iEquipmentID = drop.sEquipmentID;
  fish.iEquipClickID = drop.cEquipClickID;
  fish.iExtraGoldNum = drop.sExtraGoldNum;
  fish.sPropID1Extra = drop.sPropID1Extra;
}

// The type is captured because the handler itself receives only the command and the bytes, while
// several steps depend on which message it was.
RoomRoute<ZQ_GameUdpGunCommand> Settling(int type) {
  return {type,
          [type](ZQ_GameUdpGunCommand& command, const Bytes& result) { HitResult(command, type, result).Settle(); }};
}

const RoomRoutes<ZQ_GameUdpGunCommand> kRoutes = {
    Settling(Udp::UDP_SHOT_NET_REQ_MSG),
    Settling(Udp::UDP_PET_SHOT_NET_MSG),
    Settling(Udp::UDP_BOMB_FISH_REQ),
    Settling(Main::UDP_ZQ_PERFORM_BOMB_REQ),
    Settling(Main::UDP_ZQ_WEAPON_FUNC_BOMB_FISH_REQ),
};

}  // namespace

void HitResult::Settle() {
  // First, so that the mediators never take the result before for one that is ignored.
  ZQ_GameTableItem& table = *tableItem();
  table.m_lisLastDeadFishInfo.clear();
  table.m_iLastPos = kNoSeat;

  head_ = fish_.Read<UdpShotNetReqDef>();
  // FindPerformance comes last because it needs a head that was read whole. It also fills
  // performer_ and paysInBursts_ for the steps below.
  if (fish_.Failed() || !ZQ_GameTableItem::IsRoomSeat(head_.cPos) || !FindPerformance()) return;
  table.m_iLastShotId = head_.cShotID;
  table.m_iLastPos = head_.cPos;
  table.m_iLastBetValue = head_.usBetValue;
  table.m_bLastMatchShot = head_.cIsMatchShot == 0;
  // A performance pays its killer, who may have left his seat to somebody else by now.
  shooter_ =
      performance_ ? ZQ_FishContain::m_instance->KillerOf(head_.uiNumbFishMainID, head_.cPos) : PlayerAt(head_.cPos);
  // An empty shooter_ can't equal the own player, so own_ implies a shooter. The methods that run
  // only for the own seat use shooter_ without testing it again.
  own_ = shooter_.Get() == &room::Me();
  if (own_) EndOwnShot();
  if (shooter_ && table.m_bLastMatchShot) TakeMatchScore();
  // A miss ends here, after the own shot was counted off and the match score taken, since both
  // apply without a dead fish too.
  if (head_.cFishNum == 0) return;

  // Points() chooses between the taxed and the untaxed sum by this flag, so it has to be set
  // before the fish are valued.
  table.m_bIsLastFreeTax = head_.uiPhoneAwardPoolAdd == 0;
  // Settled before the fish are listed, because DeadFishOf copies the answer into each of them.
  chargesGun_ = own_ && ChargesSpecialGun();
  ListDeadFish();
  gold_ = GoldOfFish();
  if (paysInBursts_) ZQ_UIMediator::Instance()->BombFishPanel()->GetGoldOver(head_.uiNumbFishMainID, 0);
  if (own_ && (IsElectric(performer_) || IsOneOf(performer_, {Room::g_iBigScreenBomb, Room::g_iBlackHole}))) {
    ZQ_UIMediator::Instance()->BullPanel()->Display(head_.usBetValue, performer_, 0, Points(), false);
  }
  // Must come before Pay, as it may replace the sum of the fish in gold_ and set the part that
  // comes without coins.
  if (IsBigKill()) PriceBigKill();
  if (shooter_) Pay();
  if (!own_) return;
  RewardOwnSeat();
  // Only fish killed by the shot itself count for the mission, not the victims of a performance or
  // a blast.
  if (table.m_bLastMatchShot && !IsBigKill()) CountMissionFish();
  if (Global::need_log) Audit();
}

void HitResult::ShowBigGold(int64_t gold, float delaySeconds) {
  ZQ_UIMediator::Instance()->BaoFuPanel()->ShowPanel(gold, delaySeconds);
}

bool HitResult::IsOfBullet() const { return IsOneOf(type_, {Udp::UDP_SHOT_NET_REQ_MSG, Udp::UDP_PET_SHOT_NET_MSG}); }
// Needs a shooter; both callers run for the own seat only.
bool HitResult::IsOfSupportWeapon() const { return type_ == Udp::UDP_BOMB_FISH_REQ && shooter_->m_bSupport; }
bool HitResult::IsBlast() const { return head_.cBombType == 1; }
int64_t HitResult::Points() const { return tableItem()->m_bIsLastFreeTax ? untaxedPoints_ : taxedPoints_; }
// With 20 points, 5 extra points and a bet of 100, this is 2500. The extra points are added
// whether or not the tax applies.
int64_t HitResult::GoldOfFish() const { return (Points() + extraPoints_) * head_.usBetValue; }

// False when the result is that of a performance which is no longer known.
bool HitResult::FindPerformance() {
  // The other message types need no performance. Of these two, a result with main ID 0 names none
  // and goes on, while an unknown ID other than 0 makes Settle drop the result.
  if (!IsOneOf(type_, {Main::UDP_ZQ_PERFORM_BOMB_REQ, Udp::UDP_BOMB_FISH_REQ})) return true;
  const int mainId = head_.uiNumbFishMainID;
  performance_ = ZQ_FishContain::m_instance->GetPerformFishInfo(mainId);
  if (!performance_) return mainId == 0;
  performer_ = performance_->fishType;
  paysInBursts_ = ZQ_FishContain::m_instance->PaysInBursts(mainId) ||
                  ZQ_UIMediator::Instance()->BombFishPanel()->SpecialBombFishCheck(mainId);
  return true;
}

void HitResult::EndOwnShot() {
  ZQ_GamePlayerNode& own = *shooter_;
  own.m_lLastUdpShotNetTime = own.m_activeTime = RoomNowMs();
  // Only bullets are counted off here; bombs and performances leave the number of existing shots
  // alone.
  if (IsOfBullet()) --own.m_iCurExistsShot;
  // A nuke that killed nothing isn't used up, whereas other support weapons cost one prop even on
  // a miss.
  const bool nukeMissed = head_.cFishNum == 0 && own.m_iLastSupportID == ZQ_PropManage::m_sc_iNukeCardID;
  if (IsOfSupportWeapon() && !nukeMissed) own.UseProp(own.m_iLastSupportID, 1);
}

// The score in the message is a total and replaces the old one, so taking it twice does no harm.
// Only a match room also updates the shots left, and only for the own seat.
void HitResult::TakeMatchScore() {
  const auto announce = [&](const std::string& name) {
    Raise(name, Value::ListOf(head_.usCurMatchPoint, head_.usCurMatchShotNum, shooter_->m_iDisplayPos));
  };
  if (globalParam()->m_bIsMatchRoom) {
    shooter_->m_iMatchCurPoint = head_.usCurMatchPoint;
    announce(ZQ_GameUdpGunCommand::MATCH_SHOT);
    if (own_) shooter_->m_iMatchLeftShotNumFromServer = head_.usCurMatchShotNum;
  } else if (globalParam()->m_bIsFreeMatchRoom) {
    shooter_->m_iFreeMatchCurPoint = head_.usCurMatchPoint;
    announce(ZQ_GameUdpGunCommand::FREE_MATCH_SHOT);
  }
}

bool HitResult::ChargesSpecialGun() const {
  const ZQ_GamePlayerNode& own = *shooter_;
  // The test for an empty weapon list also protects the call of front() further down.
  if (own.m_iLastSupportID > 0 || own.m_equipmentWeapons.empty()) return false;
  const bool hasRoom = own.m_iSpecialGunMaxSp >= 1 && own.m_iCurSpecialGunSP < own.m_iSpecialGunMaxSp;
  return hasRoom && tableItem()->m_lastBaseShot.iShotType == 0 &&
         int64_t{head_.usBetValue} >= own.m_iSpecialGunSpNeedBet &&
         ZQ_SpecialGunProfiles::GetEquipmentActiveSkill(own.m_equipmentWeapons.front().sPropID) >= 1;
}

// In the message, the drops of all fish follow the list of the fish; so there is a reader for each.
void HitResult::ListDeadFish() {
  // The copy has a position of its own. With three fish, fish_ stays at the first of them, while
  // drops skips three records to the first drop.
  RecordReader drops = fish_;
  drops.Skip(head_.cFishNum * sizeof(UdpShotDeadFishInfoDef));
  for (int i = 0; i < head_.cFishNum; ++i) {
    const auto sent = fish_.TryRead<UdpShotDeadFishInfoDef>();
    // A message that ends early is settled with the fish read so far.
    if (!sent) return;
    const LogicFishDeadInfo fish = DeadFishOf(*sent, drops);
    Count(fish);
    tableItem()->m_lisLastDeadFishInfo.push_back(fish);
    tableItem()->m_fishSpeStatusData->RemoveFishAllSpeStatus(fish.iMainID, fish.iSubID);
  }
}

LogicFishDeadInfo HitResult::DeadFishOf(const UdpShotDeadFishInfoDef& sent, RecordReader& drops) const {
  LogicFishDeadInfo fish{.iMainID = static_cast<int>(sent.iFishMainID),
                         .iSubID = sent.cFishSubID,
                         .iFishType = Global::GET_CLIENT_FISH_TYPE(sent.sFishType),
                         .bAddSpecialGunSP = chargesGun_,
                         .uiNumbFishMainID = IsBlast() ? -1 : static_cast<int>(head_.uiNumbFishMainID),
                         .bIsKilledBySpeFish = paysInBursts_ || IsBlast()};
  // Returns without moving the drops reader, because the next drop belongs to a later fish.
  if (!HasDrop(sent)) return fish;
  if (const auto drop = drops.ReadWhole<UdpDeadFishExtraInfoDef>()) TakeDrop(fish, *drop);
  return fish;
}

void HitResult::Count(const LogicFishDeadInfo& fish) {
  extraPoints_ += fish.iExtraGoldNum;
  taxedPoints_ += TbFishBaseConfig::Instance->GetFishGoldNum(fish.iFishType);
  untaxedPoints_ += TbFishBaseConfig::Instance->GetFishGoldNumWithoutTax(fish.iFishType);
  hasRelatedFish_ |= Room::IsRelatedFish(fish.iFishType);
  if (shooter_ && !own_) {  // the own gems count when their drop arrives
    if (fish.iPropOneId == ZQ_PropManage::g_iRedGemID) shooter_->AddGem(fish.iPropOneNum);
    if (fish.iPropTwoId == ZQ_PropManage::g_iRedGemID) shooter_->AddGem(fish.iPropTwoNum);
  }
  if (IsBigKill() || !Global::IsCaiShenRoom()) return;
  EventUtils::Dispatch(EventTypes::OnFishDeadEvent{.iPos = head_.cPos,
                                                   .iFishType = fish.iFishType,
                                                   .iFishGold = untaxedPoints_ + fish.iExtraGoldNum,
                                                   .iShotBet = head_.usBetValue});
}

// The server has fixed such a win beforehand; the fish that die only illustrate it.
void HitResult::PriceBigKill() {
  // For these performers gold_ stays the sum of the fish, and Pay doesn't add it to the money.
  if (ZQ_FishContain::PaysForItsVictims(performer_)) return;
  if (paysInBursts_) {
    const int64_t value = ZQ_FishContain::m_instance->TakeBurst(head_.uiNumbFishMainID);
    if (value < 1) return;
    // A burst worth less than its fish is logged, and the larger sum is paid: with 3000 for the
    // fish, a value of 2000 pays 3000 and one of 5000 pays 5000.
    if (value < gold_)
      Log::Error("specialFishData:Error{} {} {} {}", value - gold_, performer_, head_.uiNumbFishMainID, type_);
    gold_ = std::max(gold_, value);
    // The score panel that was to count it up has closed.
    const bool late =
        performance_->bursts && !ZQ_UIMediator::Instance()->BombFishPanel()->GetFishPanel(head_.uiNumbFishMainID);
    if (late) goldWithoutCoins_ = gold_;
  } else if (IsBlast()) {
    const int64_t points = ZQ_ShotContain::m_instance->GetStormShotBombValue(head_.cPos);
    // If the storm shot has no value stored, the sum of the fish stands.
    if (points >= 1) gold_ = points * head_.usBetValue;
  } else if (const auto& notice = performance_->notice; notice.iFishGold != 0) {
    // Taken before gold_ is replaced. With 6500 for the fish and 8000 in the notice, 1500 comes
    // without coins and 8000 is paid. performance_ is set here, since Settle calls this for big
    // kills only and a blast took the branch above.
    goldWithoutCoins_ = notice.iFishGold - gold_;
    gold_ = notice.iFishGold;
    const int steps = notice.iFishValues1[0];
    // Otherwise the numbers are logged, but the notice's gold is still what gets paid.
    if (goldWithoutCoins_ >= 0 && steps < 2) return;
    Log::Error("specialFishData:Error{} {} {} {} {}", steps, goldWithoutCoins_, performer_, head_.uiNumbFishMainID,
               type_);
  }
}

void HitResult::Pay() {
  if (globalParam()->m_bIsFreeMatchRoom) {
    // Free match rooms pay in match points and never touch the money here.
    if (!tableItem()->m_bLastMatchShot) shooter_->AddFreeMatchPoint(gold_);  // else the score has them already
  } else {
    if (!ZQ_FishContain::PaysForItsVictims(performer_)) shooter_->AddMoney(gold_);
    if (IsOfBullet()) shooter_->ListGain(gold_, true);
  }
  // A negative remainder, which arises when the fish are worth more than the notice says, is not
  // shown.
  if (goldWithoutCoins_ >= 1 && !ZQ_FishContain::PaysForItsVictims(performer_)) {
    if (const auto money = MoneyPanel()) money->AddMoney(goldWithoutCoins_, shooter_->m_iDisplayPos);
  }
}

void HitResult::RewardOwnSeat() {
  ZQ_GamePlayerNode& own = *shooter_;
  tableItem()->AddNetExplosionGold(head_.cShotID, gold_);
  if (head_.cPhoneAwardFishNumAdd != 0 || head_.uiPhoneAwardPoolAdd != 0) {
    own.m_iCurAwardFishNum += head_.cPhoneAwardFishNumAdd;
    own.m_iCurAwardPoolGoldNum += head_.uiPhoneAwardPoolAdd;
    Raise(ZQ_GameUdpGunCommand::AWARD_FISH, {});
  }
  // Ordinary bullets bring the pop-up only if one of the dead fish is a related one.
  if (IsBigKill() || type_ == Udp::UDP_BOMB_FISH_REQ || hasRelatedFish_) Celebrate();
  if (IsOfSupportWeapon()) {
    Global::dayStartMoney += gold_;  // what a bomb brings isn't among the day's winnings
    Global::needChangeAfterQuit = true;
  }
  if (!chargesGun_) return;
  for (const LogicFishDeadInfo& fish : tableItem()->m_lisLastDeadFishInfo) {
    if (FeedsSpecialGun(fish.iFishType)) ZQ_OperationPanel::OfRoom()->OnAddSP(fish.iExtraGoldNum);
  }
}

void HitResult::Celebrate() {
  // Both the points and the gold must reach their minimum, so a high bet on a small fish isn't
  // enough. Extra points count for the gold but not for Points().
  if (Points() < Room::g_iBaofuMinFishPointNum || gold_ < Room::g_iBaofuMinGoldNum) return;
  // Among big kills, only the electric fish and the black hole show the pop-up from here, each
  // after its own delay; the others show none.
  if (!IsBigKill()) {
    ShowBigGold(gold_);
  } else if (IsElectric(performer_)) {
    ShowBigGold(gold_, kElectricShowSeconds);
  } else if (performer_ == Room::g_iBlackHole) {
    ShowBigGold(gold_, kBlackHoleShowSeconds);
  }
}

void HitResult::CountMissionFish() {
  ZQ_GamePlayerNode& own = *shooter_;
  if (own.m_iCurMatchTaskStatus != kMissionRuns || !own.m_CurMatchTask) return;
  const MissionStart& mission = *own.m_CurMatchTask;
  for (const LogicFishDeadInfo& fish : tableItem()->m_lisLastDeadFishInfo) {
    for (size_t goal = 0; goal < mission.sKillType.size(); ++goal) {
      int& kills = own.m_iCurMatchTaskFishNum[goal];
      // Kills stop at the goal: at 4 of 5, two more fish give 5. A fish counts for each goal that
      // names its type.
      if (mission.sKillType[goal] == fish.iFishType) kills = std::min<int>(kills + 1, mission.cKillNum[goal]);
    }
  }
}

void HitResult::Audit() {
  TbFishBaseConfig& fishTable = *TbFishBaseConfig::Instance;
  // Adds the worth of the fish, not gold_, which PriceBigKill may have replaced, so that the total
  // matches the log by type, points and bet below.
  shooter_->m_iAddMoneyTotal += GoldOfFish();
  for (const LogicFishDeadInfo& fish : tableItem()->m_lisLastDeadFishInfo) {
    const int points = tableItem()->m_bIsLastFreeTax ? fishTable.GetFishGoldNumWithoutTax(fish.iFishType)
                                                     : fishTable.GetFishGoldNum(fish.iFishType);
    ++shooter_->m_addMoneyFishDeadLog[fish.iFishType][points + fish.iExtraGoldNum][head_.usBetValue];
  }
}
