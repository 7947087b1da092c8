// The match for ranking prizes. Its shots cost gold and its kills pay it, as everywhere; but only while an attempt
// runs.

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "localserver/GameData.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/welfare/Deeds.h"
#include "localserver/room/matches/Ranking.h"
#include "localserver/room/matches/Referee.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/play/Seating.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "net/records/room/MatchRecords.h"
#include "net/records/room/SeatRecords.h"

namespace localserver {

namespace {

Contest& ContestOf(Player& player) { return ContestOf(player.account, MatchKind::Prize); }
// Dereferences the loaded record, so the game data must be there before any of the functions that
// use it run.
const MatchConfAttribute& Rules() { return *ZQ_MatchProfiles::GetMatchConf(); }

bool Admits(const Account& account) { return account.gunBet >= Rules().m_iMinBet; }

bool CountsInMatch(const Player& player, int64_t bet) {
  // A bet below the general minimum still counts when it equals the account's own gunBet.
  return bet >= Rules().m_iMatchChangeBetMin || bet == player.account.gunBet;
}

// Only looks at the allowance. The shot is taken off in CountShot, once it has been fired.
bool LetsFire(Player& player, int64_t bet) {
  const Contest* contest = RunningContest(player);
  return contest && contest->shotsLeft > 0 && CountsInMatch(player, bet);
}

void CountShot(Player& player, const Shot&) {
  // The hook runs for shots in other rooms too, where an attempt left open must not lose any. The
  // result can be dropped because LetsFire has already seen that a shot is left.
  if (player.room.type == ROOM_MATCH) (void)ContestOf(player).TakeShot();
}

void DescribeSeat(Player& player, PlayerExtraInfoNoticeDef& notice) {
  if (player.room.type == ROOM_MATCH) notice.usMatchPoint = ContestOf(player).points;
}

// Unlike DescribeSeat this doesn't ask for the room, so the player's standing is filled in
// wherever he sits.
void DescribeOwnSeat(Player& player, MyselfExtraRes& notice) {
  const Contest& contest = ContestOf(player);
  notice.uiMatchLeftShotNum = contest.shotsLeft;
  notice.uiMatchCurPoint = contest.points;
  notice.uiMatchSignupCount = *contest.signUps;
  notice.uiMaxMatchPoint = contest.Best();
  notice.uiCurWeekMatchPoint = contest.WeekTotal();
}

// For the first attempt there is none, and for the ones after that it grows with their number.
int Growing(int number, int first, int step, int most) {
  // With first 10, step 5 and most 22, the numbers 0 to 3 give 0, 15, 20 and 22.
  return number < 1 ? 0 : std::min(first + number * step, most);
}
int CostOf(int signUps) {
  // The first paid attempt already costs the initial price plus one step, since one sign-up has
  // gone before it.
  return Growing(signUps, Rules().m_iInitRedGemCost, Rules().m_iRedGemAddOnce, Rules().m_iMaxRedGemCost);
}
int BonusOf(int signUps) { return Growing(signUps, 0, Rules().m_iSignScoreAddOnce, Rules().m_iMaxSignScoreAdd); }

bool MaySignUp(Player& player) {
  const Contest& contest = ContestOf(player);
  // Gold is needed as well as gems, because the shots of this match are paid for with it.
  return player.room.type == ROOM_MATCH && !contest.isRunning && *contest.signUps < Rules().m_iMaxSignUpCount &&
         player.account.gold > 0;
}

void SignUp(Player& player, const MatchSignUp&) {
  MatchSignUp reply{.cPos = player.seat, .cCostType = kGems};
  Contest& contest = ContestOf(player);
  // Taken before Begin counts this sign-up, so the price and the bonus both rest on the earlier
  // ones.
  const int signUps = *contest.signUps;
  const int cost = CostOf(signUps);
  // The order keeps gems from being taken when the sign-up isn't allowed. Take comes last and can
  // itself refuse, and then no attempt has begun.
  if (!MaySignUp(player) || !Take(player.account, kGems, cost)) {
    reply.cResult = 1;
    return player.SendFish(FishMsg::UDP_MATCH_SIGN_UP, reply);
  }
  contest.Begin(Rules().m_iMaxShotNum, BonusOf(signUps));
  reply.uiCostNum = cost;
  // The whole table hears of a success, while a refusal above goes to the player alone.
  player.table->SendFish(FishMsg::UDP_MATCH_SIGN_UP, reply);
  CountDeed(player.account, Deed::JoinPrizeMatch);
  player.Get<Referee>().BeginMissions();
}

void TellRanking(Player& player, const MatchReq&) {
  Ledger& ledger = player.room.server.ledger;
  const Ranking today = Ranking::OfDay(ledger, MatchKind::Prize);
  // The champion shown is the leader of the running week so far, and an empty place with 0 points
  // if there is none.
  const Ranking::Place champion = Ranking::OfWeek(ledger, MatchKind::Prize).At(1);
  MatchRankInfo info{.cAppearMatchRank = 1,
                     .szPlayerNameOne = today.At(1).name,
                     .szPlayerNameTwo = today.At(2).name,
                     .szPlayerNameThree = today.At(3).name,
                     .usCurSelfRank = static_cast<int16_t>(today.RankOf(ContestOf(player).Best())),
                     .szPlayerNameChampion = champion.name,
                     .uiChampionPoint = static_cast<uint32_t>(champion.points)};
  const auto prizes = ZQ_MatchProfiles::PrizesFor(0);
  // Bounded by both the prizes and the room in the message. Each entry is what the last winner of
  // that prize has now.
  for (size_t i = 0; i < std::min(prizes.size(), info.uiRankPoint.size()); ++i) {
    info.uiRankPoint[i] = today.At(prizes[i]->m_iLastRank).points;
  }
  player.SendFish(FishMsg::UDP_MATCH_RES, info);
}

// In tenths of a percent, as all of the bonuses.
int BonusOfVip(const Account& account) {
  constexpr int kTenths = 10;
  const auto level = FindRecord(ZQ_VipProfiles::m_lisVipAttribute, &VipAttribute::iVipLevel, VipLevel(account));
  // The VIP record counts in whole percent, so 5 there becomes 50 here.
  return kTenths * FieldOr(level, &VipAttribute::iMatchScoreAdd);
}

int BonusOfBet(const Account& account) {
  // The highest of all bets goes along because it earns a bonus of its own, above what the steps
  // below it would give.
  return ZQ_MatchProfiles::GetMatchPrivilege()->BonusOf(account.gunBet,
                                                        std::ranges::max(ZQ_GlobalInfoProfiles::m_listAllBets));
}

void AnnounceEnd(Player& player) {
  // The three bonuses are kept apart because the result message lists each of them. Only those of
  // VIP level and bet are passed on to Conclude; that of the sign-up was stored in the contest by
  // Begin.
  const int ofVip = BonusOfVip(player.account), ofBet = BonusOfBet(player.account);
  const int ofSignUp = ContestOf(player).bonus;
  const Outcome outcome = Conclude(player, MatchKind::Prize, ofVip + ofBet,
                                   {ZQ_GameGlobalParam::m_iMatchGemAwardPoint, Rules().m_iRedGemAward});
  player.table->SendFish(FishMsg::UDP_MATCH_USER_END_NOTICE,
                         MatchResult{.cPos = player.seat,
                                     .sVipAdditionCoeff = static_cast<uint16_t>(ofVip),
                                     .sGunBetAdditionCoeff = static_cast<uint16_t>(ofBet),
                                     .sGemAwardNum = static_cast<uint16_t>(outcome.gems),
                                     .iMatchPoint = static_cast<uint32_t>(outcome.points),
                                     .iCurRank = static_cast<uint32_t>(outcome.rank),
                                     .sSignupAdditionCoeff = static_cast<uint16_t>(ofSignUp)});
  DescribeRules(player);  // which also counts the points of the week
}

// Everybody hears that it is open, since clients also point at it from other rooms. At midnight it has them show the
// new day's attempts.
void TellStatus(Player& player) {
  player.SendFish(FishMsg::UDP_MATCH_STATUS_NOTICE, MatchStatusNotice{.cStatus = MatchStatusNotice::kIsOpen});
}

void Open(Player& player) {
  TellStatus(player);
  // The status has gone out by now, so the check keeps only the referee's part to this room.
  if (player.room.type != ROOM_MATCH) return;
  Referee& referee = player.Get<Referee>();
  // Set on each entry, since the free match puts its own announcement in the same place.
  referee.announceEnd = AnnounceEnd;
  referee.BeginMissions();
}

// No takeFreeShot or takeWin is given, unlike in the free match, so shots and wins here aren't
// replaced by rules of this room.
const RoomRules kRules({.rooms = {ROOM_MATCH}, .admits = Admits, .letsFire = LetsFire});
// These run whatever the room, so each function checks the room type itself where it matters.
const RoomHooks kHooks({.describingSeat = DescribeSeat,
                        .describingOwnSeat = DescribeOwnSeat,
                        .joinedGame = Open,
                        .dayBegins = TellStatus,
                        .shotFired = CountShot});
// Requests aren't bound to a room either. The ranking is answered anywhere, while a sign-up from
// elsewhere fails in MaySignUp.
const FishHandlers kHandlers = {{FishMsg::UDP_MATCH_REQ, TellRanking}, {FishMsg::UDP_MATCH_SIGN_UP, SignUp}};

}  // namespace

}  // namespace localserver
