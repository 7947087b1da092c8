// The newcomers' ladders: goals that are reached in the course of weeks, and claimed in their order.

#include "data/profiles/ZQ_PropManage.h"
#include "engine/core/Strings.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/welfare/Tasks.h"
#include "net/records/lobby/TaskRecords.h"

namespace localserver {

namespace {

using Props = ZQ_PropManage;

// TextOf sends these numbers to the client with each goal, so they belong to the message.
enum MatchKind { kNoMatch = 0, kQuick = 1, kFree = 2, kPrize = 3 };

// One rung of a ladder: the count to reach and the two awards that are paid together. The kind
// matters only to the ladder of matches.
struct Goal {
  int count;
  Item first;
  Item second;
  MatchKind kind = kNoMatch;
};

// By their numbers in the messages, from 1.
enum Ladder { kLogins, kKills, kBets, kMatches, kLadders };
const std::vector<Goal> kGoals[kLadders] = {
    {{1, {kGold, 1000}, {Props::m_sc_iLockFishCardID, 1}},
     {2, {kGold, 2000}, {kGems, 3}},
     {3, {kGold, 3000}, {Props::m_sc_iLockScreenCardID, 3}},
     {5, {kGold, 5000}, {kGems, 5}},
     {7, {kGold, 10000}, {Props::m_sc_iViolentCard, 2}}},
    {{10, {kGold, 500}, {Props::m_sc_iLockFishCardID, 1}},
     {100, {kGold, 1000}, {kGems, 2}},
     {500, {kGold, 3000}, {Props::m_sc_iGourdID, 2}},
     {2000, {kGold, 8000}, {kGems, 10}}},
    {{10, {kGold, 500}, {kGems, 2}},
     {30, {kGold, 1500}, {Props::g_iHammerPart, 1}},
     {100, {kGold, 5000}, {kGems, 5}},
     {300, {kGold, 15000}, {Props::m_sc_iAvatarCard, 2}}},
    // All of one kind: the client counts each goal that is reached, and couldn't put out the red dot of one that has to
    // wait for another kind of match.
    {{1, {kGold, 1000}, {kGems, 2}, kFree},
     {3, {kGold, 2000}, {kGems, 3}, kFree},
     {8, {kGold, 5000}, {kGems, 5}, kFree},
     {15, {kGold, 10000}, {kGems, 10}, kFree}},
};

// What the newcomer has done so far, next to how far he has claimed. Each step is also the index
// of the next goal to claim. Bets have no counter, as their ladder reads the account's gun bet.
struct NewcomerCareer {
  int loginDays = 0;
  int kills = 0;
  int quickMatches = 0;
  int freeMatches = 0;
  int prizeMatches = 0;
  std::array<int, kLadders> steps{};  // the goals that are claimed
};

NewcomerCareer& CareerOf(Account& account) { return account.Get<NewcomerCareer>(); }

// Gives the progress that is compared with the goal's count. The goal itself is needed only for
// matches, where its kind chooses the counter.
int Reached(Account& account, Ladder ladder, const Goal& goal) {
  const NewcomerCareer& career = CareerOf(account);
  switch (ladder) {
    case kLogins:
      return career.loginDays;
    case kKills:
      return career.kills;
    case kBets:
      // Read at the time of the claim, so the goal depends on what the account holds then.
      return account.gunBet;
    default:
      // Any kind other than free and prize falls to the quick matches, kNoMatch included.
      return goal.kind == kFree ? career.freeMatches : goal.kind == kPrize ? career.prizeMatches : career.quickMatches;
  }
}

// The goals stand side by side in lists, and the two awards of a goal are joined.
std::string TextOf(int ladder) {
  // Each list gets one entry for each goal, so the same place in all four belongs to the same
  // goal.
  std::vector<std::string> counts, ids, numbers, kinds;
  for (const Goal& goal : kGoals[ladder]) {
    counts.push_back(std::to_string(goal.count));
    ids.push_back(fmt::format("{}_{}", goal.first.id, goal.second.id));
    numbers.push_back(fmt::format("{}_{}", goal.first.count, goal.second.count));
    kinds.push_back(std::to_string(goal.kind));
  }
  // Five fields, parted by commas. The ladder of bets begins with 3,10|30|100|300, its numbers
  // read 500_2|1500_1|5000_5|15000_2, and its kinds are 0|0|0|0.
  return fmt::format("{},{},{},{},{}", ladder + 1, str::Join(counts, "|"), str::Join(ids, "|"), str::Join(numbers, "|"),
                     str::Join(kinds, "|"));
}

// Sends the counters and steps as plain numbers and each ladder's goals as one text. The client
// has all it needs to tell which goals are reached and which are claimed.
Bytes ListLadders(Caller& caller) {
  const NewcomerCareer& career = CareerOf(caller.account);
  std::vector<NewPlayerActivityConfigStr> texts;
  for (int ladder = 0; ladder < kLadders; ++ladder) texts.push_back({TextOf(ladder)});
  return XConvert::ToByte(NewPlayerActivityInfoResDef{.iLoginState = career.loginDays,
                                                      .iKillFishState = career.kills,
                                                      .iBetState = caller.account.gunBet,
                                                      .iFreeMatchState = career.freeMatches,
                                                      .iQuickMatchState = career.quickMatches,
                                                      .iChampionMatchState = career.prizeMatches,
                                                      .iLoginStep = career.steps[kLogins],
                                                      .iKillFishStep = career.steps[kKills],
                                                      .iBetStep = career.steps[kBets],
                                                      .iMatchStep = career.steps[kMatches],
                                                      .iConfigLength = kLadders},
                          texts);
}

// The request names only the ladder. Which goal is paid follows from the stored step, so goals
// can't be skipped or claimed twice.
Bytes ClaimGoal(Caller& caller, const GetNewPlayerActivityAwardReqDef& request) {
  if (request.awardType < 1 || request.awardType > kLadders) throw Refusal("没有这个奖励");
  // The messages count the ladders from 1 and the enum from 0: type 2 is kKills.
  const auto ladder = static_cast<Ladder>(request.awardType - 1);
  int& step = CareerOf(caller.account).steps[ladder];
  // A finished ladder has a step equal to its length. This must be tested before the next line
  // uses the step as an index.
  if (step >= std::ssize(kGoals[ladder])) throw Refusal("奖励已全部领取");
  const Goal& goal = kGoals[ladder][step];
  // With the first goal of kills claimed, the step is 1 and the goal is 100: at 99 kills the claim
  // is refused, at 100 it is paid.
  if (Reached(caller.account, ladder, goal) < goal.count) throw Refusal("目标还没有达成");
  // The goal is a reference into the table and stays the one being paid. The reply carries the
  // step after the increment.
  ++step;
  // Both awards go into one grant, and the reply lists what that grant returns.
  const auto paid = RecordsOf<NewPlayerActivityAwardMsgRender>(Grant(caller.account, Items{goal.first, goal.second}));
  return XConvert::ToByte(
      GetNewPlayerActivityAwardResDef{
          .changeType = request.awardType, .changeStep = step, .awardSize = static_cast<int32_t>(paid.size())},
      paid);
}

// Goals that are not yet reached count as left too, so the activity is shown until the last goal
// of all four ladders is claimed.
bool HasGoalsLeft(Account& account) {
  for (int ladder = 0; ladder < kLadders; ++ladder) {
    if (CareerOf(account).steps[ladder] < std::ssize(kGoals[ladder])) return true;
  }
  return false;
}

// Runs when a day begins for the account rather than at each login, so the counter holds days.
// They needn't follow one another, as nothing sets it back.
void CountLogin(Caller& caller) { ++CareerOf(caller.account).loginDays; }

void OfferLadders(Caller& caller, AuthenticationReply& reply) {
  reply.profile.iShowNewPlayerActivity = HasGoalsLeft(caller.account);
}

Value StepsEntry(ControlCall& call) {
  const auto& steps = CareerOf(call.Who()).steps;
  return std::vector<int>(steps.begin(), steps.end());
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::GET_NEW_PLAYER_ACTIVTY_INFO_REQ, ListLadders},
                                 {ZQ_LbMsgType::GET_NEW_PLAYER_ACTIVTY_AWARD_REQ, ClaimGoal}};
const ArrivalHooks kHooks({.dayBegins = CountLogin, .authenticating = OfferLadders});
const LedgerEntries kEntries = {{"newcomer_steps", StepsEntry}};

}  // namespace

// Takes the deeds that a ladder counts and ignores the others. Logins come from CountLogin
// instead, and bets from the account. CountDeed lets only positive times through, so the counters
// don't fall.
void CountForNewcomer(Account& account, Deed deed, int64_t times) {
  NewcomerCareer& career = CareerOf(account);
  if (deed == Deed::KillFish) career.kills += times;
  if (deed == Deed::JoinQuickMatch) career.quickMatches += times;
  if (deed == Deed::JoinFreeMatch) career.freeMatches += times;
  if (deed == Deed::JoinPrizeMatch) career.prizeMatches += times;
}

}  // namespace localserver
