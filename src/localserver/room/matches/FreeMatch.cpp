// The free match: a bet of 1, an allowance of shots that cost nothing, and kills that pay points alone.

#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/welfare/Deeds.h"
#include "localserver/room/matches/Ranking.h"
#include "localserver/room/matches/Referee.h"
#include "localserver/room/play/Gunner.h"
#include "localserver/room/session/RoomRules.h"
#include "net/records/room/MatchRecords.h"

namespace localserver {

namespace {

using namespace rules::free_match;

constexpr int kCardsOfEach = 1;
constexpr int kTenthsOfAPercent = 10;
// The order matters: SignUp reports the first as the violent card and the second as the avatar
// card.
constexpr int kCards[] = {ZQ_PropManage::m_sc_iFreeViolentCard, ZQ_PropManage::m_sc_iFreeAvatarCard};

Contest& ContestOf(Player& player) { return ContestOf(player.account, MatchKind::Free); }

bool Admits(const Account& account) { return account.gunBet >= kLeastGunBet; }
bool TakeFreeShot(Player& player) { return ContestOf(player).TakeShot(); }
// Doing nothing here is what keeps kills from paying gold in this room.
void PayPointsOnly(Player&, int64_t) {}  // which the hit has told already

// Caps at 65535 instead of letting the number wrap: 70,000 points would otherwise show as 4464.
uint16_t Shown(int points) { return std::min<int>(points, UINT16_MAX); }

// The attempts left are the first one plus kMostMoreAttempts, less those begun today. The floor of
// 0 keeps a higher count from wrapping to a large unsigned number.
UdpFreeMatchExtraInfoDef InfoOf(Player& player) {
  const Contest& contest = ContestOf(player);
  const int signUps = *contest.signUps;
  return {.cPos = player.seat,
          .cLeftMatchNum = static_cast<uint8_t>(std::max(kMostMoreAttempts + 1 - signUps, 0)),
          .cSignUpNum = static_cast<uint8_t>(signUps),
          .usFreeMatchShotNum = static_cast<uint16_t>(contest.shotsLeft),
          .usCurFreeMatchPoint = Shown(contest.points),
          .usRankFreeMatchPoint = Shown(contest.Best())};
}

// Takes the whole count of each card, however many there are, so a new attempt starts from none.
void TakeCardsBack(Account& account) {
  for (const int card : kCards) (void)Take(account, card, account.PropCount(card));
}

bool MaySignUp(Player& player) {
  const Contest& contest = ContestOf(player);
  // The comparison includes equality because the first attempt comes on top of kMostMoreAttempts:
  // if that were 2, counts of 0, 1 and 2 would pass and 3 would fail.
  return player.room.type == ROOM_FREE_MATCH && !contest.isRunning && *contest.signUps <= kMostMoreAttempts;
}

void SignUp(Player& player, const UdpFreeMatchSignUpDef&) {
  UdpFreeMatchSignUpDef reply{.cPos = player.seat};
  Contest& contest = ContestOf(player);
  // Read before Begin raises it, since both the cost and the bonus go by the attempts before this
  // one.
  const int signUps = *contest.signUps;
  const int cost = signUps == 0 ? 0 : kGemsForMore;
  // The right to sign up is checked first, so a refused player is not charged. A refusal goes to
  // him alone, while a success is told to the whole table.
  if (!MaySignUp(player) || !Take(player.account, kGems, cost)) {
    reply.cResult = 1;
    return player.SendFish(FishMsg::UDP_FREE_MATCH_SIGN_UP, reply);
  }
  // BonusAfter counts in whole percent and the contest in tenths: 5 becomes 50.
  contest.Begin(kShots, kTenthsOfAPercent * BonusAfter(signUps));
  // Must come before the grants, or the new cards would be taken away with the old ones.
  TakeCardsBack(player.account);
  reply.cSignUpCost = cost;
  reply.cFreeViolentCardNum = Grant(player.account, kCards[0], kCardsOfEach);
  reply.cFreeAvatarCardNum = Grant(player.account, kCards[1], kCardsOfEach);
  player.table->SendFish(FishMsg::UDP_FREE_MATCH_SIGN_UP, reply);
  CountDeed(player.account, Deed::JoinFreeMatch);
  player.Get<Referee>().BeginMissions();
}

void TellRanking(Player& player, const UdpFreeMatchRankInfoReqDef&) {
  const Ranking today = Ranking::OfDay(player.room.server.ledger, MatchKind::Free);
  UdpFreeMatchRankInfoDef info{.cPos = player.seat,
                               .cAppearMatchRank = 1,
                               .usSelfRank = static_cast<uint16_t>(today.RankOf(ContestOf(player).Best())),
                               .szPlayerNameFirst = today.At(1).name,
                               .szPlayerNameSecond = today.At(2).name,
                               .szPlayerNameThird = today.At(3).name};
  const auto prizes = ZQ_FreeMatchProfile::PrizesFor(0);
  // Each entry shows the points of the last rank that still wins that prize. The loop stops at the
  // shorter of the two lists, and a rank that nobody holds shows 0.
  for (size_t i = 0; i < std::min(prizes.size(), info.usRankPoint.size()); ++i) {
    info.usRankPoint[i] = Shown(today.At(prizes[i]->m_iLastRank).points);
  }
  player.SendFish(FishMsg::UDP_FREE_MATCH_RANK_INFO_NOTICE, info);
}

// Concludes the attempt, takes back its cards and tells the table. The 0 stands where the prize
// match passes its bonuses for VIP level and bet, which don't exist here.
void AnnounceEnd(Player& player) {
  const int bonus = ContestOf(player).bonus;
  const Outcome outcome = Conclude(player, MatchKind::Free, 0, {kPointsForGems, kGemsForPoints});
  TakeCardsBack(player.account);
  player.table->SendFish(FishMsg::UDP_FREE_MATCH_RESULT_NOTICE,
                         UdpFreeMatchResultDef{.cPos = player.seat,
                                               .usMatchPoint = Shown(outcome.points),
                                               .usMatchRank = static_cast<uint16_t>(outcome.rank),
                                               .usGemAwardNum = static_cast<uint16_t>(outcome.gems),
                                               .usSignUpAdditionCoeff = static_cast<uint16_t>(bonus),
                                               .usFinalMatchPoint = Shown(outcome.finalPoints)});
}

// The client judges the status by its own info, so that comes first.
void TellStanding(Player& player) {
  // The hook for a new day isn't bound to a room, so players elsewhere have to be turned away
  // here.
  if (player.room.type != ROOM_FREE_MATCH) return;
  player.table->SendFish(FishMsg::UDP_FREE_MATCH_INFO_NOTICE, InfoOf(player));
  player.SendFish(FishMsg::UDP_FREE_MATCH_STATUS_NOTICE, UdpFreeMatchStatusDef{.cStatus = MatchStatusNotice::kIsOpen});
}

void Open(Player& player) {
  if (player.room.type != ROOM_FREE_MATCH) return;
  TellStanding(player);
  for (Player* other : player.table->Players()) {
    // The player's own info has already gone to the whole table, himself included, so only the
    // others' is still owed to him.
    if (other != &player) player.SendFish(FishMsg::UDP_FREE_MATCH_INFO_NOTICE, InfoOf(*other));
  }
  Referee& referee = player.Get<Referee>();
  // The prize match sets this same callback, so it has to be set on joining, before an attempt can
  // end.
  referee.announceEnd = AnnounceEnd;
  // The contest belongs to the account, so a player can join with an attempt already running and
  // needn't sign up first.
  referee.BeginMissions();
}

const RoomRules kRules(
    {.rooms = {ROOM_FREE_MATCH}, .admits = Admits, .takeFreeShot = TakeFreeShot, .takeWin = PayPointsOnly});
// Only the rules name their room. The hooks don't, which is why Open and TellStanding check the
// room type themselves.
const RoomHooks kHooks({.joinedGame = Open, .dayBegins = TellStanding});
const FishHandlers kHandlers = {{FishMsg::UDP_FREE_MATCH_RANK_INFO_REQ, TellRanking},
                                {FishMsg::UDP_FREE_MATCH_SIGN_UP, SignUp}};

}  // namespace

}  // namespace localserver
