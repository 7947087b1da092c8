/*
 * Works out which bets a seat can choose and whether it may keep firing at the present one. The
 * choosing methods walk a `BetLadder` within the limits of the room and the seat, and return a bet
 * or a step without applying it. `JudgeLeaveGame` settles two cases itself and hands the rest to a
 * `FireJudge`, which weighs the seat's purse against the bet times the gun level. A refusal for
 * lack of money may also pause or end gun statuses, so asking can change the seat.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "data/rules/Guns.h"
#include "engine/reflect/Replaceable.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "models/room/BetLadder.h"
#include "models/room/SeatJudging.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/records/room/MatchRecords.h"
#include "net/session/GDUtil.h"

using namespace seat_judging;

namespace {

using Seat = ZQ_GamePlayerNode;

constexpr int kFreeFiringPhase = 2;  // of the secret realm

bool NeedsDoublingGun(int bet) { return bet == 15'000 || bet == 20'000; }

int RoomMinBet(const Seat& seat) { return ZQ_RoomProfiles::GetMinGunBet(seat.globalParams->m_iRoomType); }

int RoomMaxBet(const Seat& seat) { return ZQ_RoomProfiles::GetMaxGunBet(seat.globalParams->m_iRoomType); }

int MatchMinBet() {
  const auto match = ZQ_MatchProfiles::GetMatchConf();
  return match ? match->m_iMatchChangeBetMin : 0;
}

void LogBroke(const char* lacking) {
  const DateTime now = Clock::LocalNow();
  Log::Info("[REMOVE_GUN_STATUS]for NO {}, date: {}-{:02}-{:02} {:02}:{:02}:{:02}", lacking, now.year, now.month,
            now.day, now.hour, now.minute, now.second);
}

// Whether a seat may go on firing at its bet, in each kind of room.
class FireJudge {
 public:
  // The gun level is taken once, so a verdict that clears statuses still rests on the level from
  // before; make a new judge for the next question.
  FireJudge(Seat& seat, bool clear)
      : seat_(seat), clear_(clear), purse_(SeatPurse::Of(seat)), level_(seat.CalculateGunLevel()) {}

  FireVerdict InMatchRoom() {
    if (GDUtil::GameTableItem()->m_iCurMatchStatus != MatchStatusNotice::kIsOpen) return EndStatuses(FIRE_NO_MATCH);
    if (seat_.m_iMatchLeftShotNum <= 0)
      return EndStatuses(seat_.m_iMatchCurPoint > 0 ? FIRE_MATCH_FINISHED : FIRE_NO_MATCH);
    const int least = MatchMinBet();
    const int unlocked = seat_.getMaxBet();
    if (purse_.bet > unlocked) return FIRE_BET_TOO_HIGH;
    // A bet below the match minimum passes if it is the seat's highest: with a minimum of 100 and
    // 50 unlocked, 50 is accepted, since nothing higher could be chosen.
    if (purse_.bet != unlocked && purse_.bet < least) return FIRE_MATCH_BET_TOO_LOW;
    if (Affords(purse_.bet)) return FIRE_ALLOWED;
    if (purse_.bet > least && Affords(least)) return FIRE_LOWER_THE_BET;
    // The bare bet is covered, but not the gun level's multiple of it: at level 2 and a minimum of
    // 100, 150 is short of 200. Hence skills are paused and the seat doesn't count as broke.
    if (purse_.money >= std::min(unlocked, least)) return PauseSkills(FIRE_TOO_POOR_FOR_GUN_LEVEL);
    // Must come before the line that pauses or ends all statuses: a bullet still in flight may win
    // enough to go on.
    if (HasBulletsFlying()) return FIRE_WAIT_FOR_BULLETS;
    return purse_.money <= 0 ? PauseStatuses(FIRE_BROKE) : EndStatuses(FIRE_MATCH_MONEY_TOO_LOW);
  }

  FireVerdict InOrdinaryRoom() {
    const int least = RoomMinBet(seat_);
    if (Affords(purse_.bet)) {
      if (purse_.bet > seat_.getMaxBet()) return FIRE_BET_TOO_HIGH;
      // A bet under the room's minimum is accepted when it is the highest that the seat can pay
      // for; otherwise it is refused as too low.
      return purse_.bet >= least || purse_.bet == seat_.GetCurAvailableMaxPower() ? FIRE_ALLOWED : FIRE_BET_TOO_LOW;
    }
    if (Affords(least)) return FIRE_LOWER_THE_BET;
    if (purse_.money >= least) return PauseSkills(FIRE_LOWER_THE_BET);
    if (HasBulletsFlying()) return FIRE_WAIT_FOR_BULLETS;
    LogBroke("MONEY");
    return ZQ_GlobalData::yinhMoney < 1 ? PauseStatuses(FIRE_BROKE) : EndStatuses(FIRE_BROKE_WITH_BANK_MONEY);
  }

  FireVerdict InPowerRoom() {
    if (GDUtil::GameTableItem()->m_iSpecialSceneStatus == kFreeFiringPhase) return FIRE_ALLOWED;
    if (Affords(purse_.bet)) {
      if (purse_.bet > seat_.m_iPetMaxBet) return FIRE_BET_TOO_HIGH;
      // A bet below the minimum is refused only if the seat could pay twice as much. With a
      // minimum of 100 and level 1, a bet of 50 is too low with 100 energy but allowed with 80.
      return purse_.bet < seat_.m_iPetMinBet && Affords(2 * purse_.bet) ? FIRE_BET_TOO_LOW : FIRE_ALLOWED;
    }
    const int least = BetLadder::OfPowerRooms().At(0);
    if (Affords(least)) return FIRE_LOWER_THE_BET;
    if (purse_.money >= least) return PauseSkills(FIRE_TOO_POOR_FOR_GUN_LEVEL);
    if (HasBulletsFlying()) return FIRE_WAIT_FOR_BULLETS;
    LogBroke("ENERGY");
    return PauseStatuses(FIRE_BROKE);
  }

 private:
  bool Affords(int64_t bet) const { return purse_.money >= bet * level_; }
  bool HasBulletsFlying() const { return seat_.m_iCurExistsShot != 0; }

  FireVerdict PauseSkills(FireVerdict verdict) {
    seat_.CheckClearBetStatus(clear_, true);
    return verdict;
  }
  FireVerdict PauseStatuses(FireVerdict verdict) {
    seat_.ClearAllStatus(clear_, true);
    return verdict;
  }
  FireVerdict EndStatuses(FireVerdict verdict) {
    seat_.ClearAllStatus(clear_, false);
    return verdict;
  }

  Seat& seat_;
  const bool clear_;
  const SeatPurse purse_;
  const int level_;
};

}  // namespace

int ZQ_GamePlayerNode::GetCurBetValue() const {
  REPLACEABLE(this);
  return m_iCurBetValue;
}

uint32_t ZQ_GamePlayerNode::m_iCurMaxBetValue() const {
  REPLACEABLE(this);
  return _curMaxBetValue;
}

void ZQ_GamePlayerNode::m_iCurMaxBetValue(uint32_t bet) {
  REPLACEABLE(this, bet);
  // Stored before the event goes out, so a listener that reads the seat back sees the new value.
  // The event is sent even if the bet is unchanged.
  _curMaxBetValue = bet;
  EventUtils::Dispatch(
      EventTypes::C2C_PlayerMaxBetChange{.PlayerPos = m_iDisplayPos, .PlayerMaxBet = static_cast<int>(bet)});
}

int ZQ_GamePlayerNode::getMaxBet() const {
  REPLACEABLE(this);
  return m_iCurMaxBetValue();
}

int ZQ_GamePlayerNode::getMaxServerBet() const {
  REPLACEABLE(this);
  return m_iCurMaxBetValue_Sever;
}

std::vector<int> ZQ_GamePlayerNode::GetBetList(bool isPetBet) const {
  REPLACEABLE(this, isPetBet);
  const int least = globalParams->IsMatchRoom() ? MatchMinBet() : RoomMinBet(*this);
  const int most = std::min(RoomMaxBet(*this), isPetBet ? m_iPetMaxBet : getMaxBet());
  const BetLadder ladder = BetLadder::OfRooms();
  std::vector<int> bets;
  for (int step = ladder.Size() - 1; step >= 0; --step) {
    const int bet = ladder.At(step);
    if (ladder.IsOffered(step) && bet >= least && bet <= most) bets.push_back(bet);
  }
  return bets;
}

int ZQ_GamePlayerNode::GetFitBet(int64_t bet) const {
  REPLACEABLE(this, bet);
  const BetLadder ladder = BetLadder::OfRooms();
  return ladder.HighestOffered([&](int offered) { return offered <= bet; }).value_or(ladder.At(0));
}

uint32_t ZQ_GamePlayerNode::GetNextMultiplyPower(uint32_t iCurMultiplyPower) const {
  REPLACEABLE(this, iCurMultiplyPower);
  // The steps run in a ring: above the top comes the minimum again. In a match the top is the
  // unlocked bet; elsewhere the room's maximum is the limit, and a bet that is still locked can be
  // returned.
  if (globalParams->IsMatchRoom() && iCurMultiplyPower == m_iCurMaxBetValue()) return MatchMinBet();
  const BetLadder ladder = BetLadder::OfRooms();
  const auto step = ladder.OfferedAbove(ladder.StepOf(iCurMultiplyPower));
  if (!step) return RoomMinBet(*this);
  const int next = ladder.At(*step);
  const bool barred = next > RoomMaxBet(*this) || (NeedsDoublingGun(next) && IsCloseGunFunc(rules::kDoublingGun));
  return barred ? RoomMinBet(*this) : next;
}

uint32_t ZQ_GamePlayerNode::GetBeforeMultiplyPower(uint32_t iCurMultiplyPower) const {
  REPLACEABLE(this, iCurMultiplyPower);
  const int current = iCurMultiplyPower;
  const int unlocked = getMaxBet();
  if (globalParams->IsMatchRoom() && current == MatchMinBet()) return unlocked;
  const BetLadder ladder = BetLadder::OfRooms();
  const int step = ladder.StepOf(current);
  const int least = RoomMinBet(*this);
  // From the lowest step or the room's minimum, the way down wraps round to the highest unlocked
  // bet, capped by the room's maximum unless the step lies above the minimum.
  if (step == 0 || current == least) return ladder.At(step) > least ? unlocked : std::min(unlocked, RoomMaxBet(*this));
  const auto below = ladder.OfferedBelow(step);
  return below ? ladder.At(*below) : unlocked;
}

uint32_t ZQ_GamePlayerNode::GetCurAvailableMaxPower() const {
  REPLACEABLE(this);
  const bool power = globalParams->IsPowerRoom();
  const BetLadder ladder = power ? BetLadder::OfPowerRooms() : BetLadder::OfRooms();
  const int most = power ? GetPetBetByIndex(GetPetBetIndex(m_iPetMaxBet)) : getMaxBet();
  const int64_t money = GetGold();
  const int64_t level = CalculateGunLevel();
  // With 1000 to spend at level 3, an offered 300 costs 900 and fits, while 400 would cost 1200.
  // If nothing fits, the lowest step is returned even if the seat can't pay for it.
  return ladder.HighestOffered([&](int bet) { return bet <= most && bet * level <= money; }).value_or(ladder.At(0));
}

int ZQ_GamePlayerNode::GetPetBetIndex(int bet) const {
  REPLACEABLE(this, bet);
  const auto& bets = ZQ_GlobalData::m_allBet;
  const auto found = std::ranges::find(bets, bet);
  return found == bets.end() ? 0 : found - bets.begin();
}

int ZQ_GamePlayerNode::GetPetBetByIndex(int betIndex) const {
  REPLACEABLE(this, betIndex);
  return BetLadder::OfPowerRooms().At(betIndex);
}

int ZQ_GamePlayerNode::GetNextPetBetIndex(int bet, bool isAddBet) const {
  REPLACEABLE(this, bet, isAddBet);
  const BetLadder ladder = BetLadder::OfPowerRooms();
  const int step = ladder.StepOf(bet);
  // From the last step this gives one past the ladder's end, and from step 0 the way down gives
  // -1; `GetPetBetByIndex` brings both back to the nearest end.
  if (isAddBet) return ladder.OfferedAbove(step).value_or(step + 1);
  const int below = ladder.OfferedBelow(step).value_or(0);
  // With no offered step below but the lowest, the bet goes down by a single step.
  return below > 0 ? below : step - 1;
}

int ZQ_GamePlayerNode::JudgeLeaveGame(bool clear) {
  REPLACEABLE(this, clear);
  if (m_bSupport) return FIRE_SUPPORT_IN_USE;
  // Answered before a judge is made, so in a free match this touches no gun statuses and ignores
  // money.
  if (globalParams->IsFreeMatchRoom()) return m_iFreeMatchLeftShotNum > 0 ? FIRE_ALLOWED : FIRE_FREE_MATCH_FINISHED;
  FireJudge judge(*this, clear);
  if (globalParams->IsMatchRoom()) return judge.InMatchRoom();
  return globalParams->IsPowerRoom() ? judge.InPowerRoom() : judge.InOrdinaryRoom();
}
