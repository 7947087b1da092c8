#pragma once

#include <algorithm>

// What client and server both know of newcomers.
namespace rules {

// An account that still has exactly this begins with the tutorial.
inline constexpr int kNewcomersGold = 1623;
// One whose play time is limited has so much more, and begins with it, too.
inline constexpr int kMoreGoldForMinors = 100;
inline constexpr int kNewcomersLevel = 1;
inline constexpr int kNewcomersBet = 2;

// The tutorial's end promises it for the next bet.
inline constexpr int kGoldOfFirstUnlock = 1000;

// For so many days after the registration the lobby treats a player as a newcomer.
inline constexpr int kNewcomersDays = 7;

// What their tasks ask for.
enum class NewcomerTask : int {
  CatchKind = 101,  // the fish type is the second parameter
  CatchAny = 102,
  CatchBoss = 103,
  CatchSpecial = 104,
  CatchNormal = 106,
  CatchWorth = 107,  // at least the second parameter
  CatchAwardFish = 108,
  UseViolent = 204,
  UseClone = 205,
  UseLock = 206,
  UseFreeze = 207,
  UseGourd = 208,
  UseArtifact = 209,
  WinGold = 301,
  WinGoldAgain = 302,
  Fire = 303,
  DrawLottery = 401,
  ClaimRanking = 402,
  DrawFortune = 404,
  UnlockBet = 405,
};

// A task of any other kind can't be completed.
constexpr bool IsNewcomerTask(int kind) {
  using enum NewcomerTask;
  constexpr NewcomerTask kKinds[] = {CatchKind,  CatchAny,       CatchBoss,    CatchSpecial, CatchNormal,
                                     CatchWorth, CatchAwardFish, UseViolent,   UseClone,     UseLock,
                                     UseFreeze,  UseGourd,       UseArtifact,  WinGold,      WinGoldAgain,
                                     Fire,       DrawLottery,    ClaimRanking, DrawFortune,  UnlockBet};
  return std::ranges::find(kKinds, NewcomerTask{kind}) != std::end(kKinds);
}

}  // namespace rules
