#pragma once

// What a task of the day or the week asks for. docs/lobby.md tells what a new kind needs.
struct TaskKind {
  enum NewDailyTaskType {
    NONE,
    BOX = NONE,  // the points of the others open it
    SIGN,
    MONEY,
    FREE_MATCH,
    BIG_MATCH,
    AWARD_POOL,  // draws of the rooms' lottery
    KILL_FISH,   // of one type
    INVITE_FRIEND,
    KILL_ALL_FISH,  // of any type
    DAY_INFULL,     // the day's share
    SPEND_POINTS,
  };
};
