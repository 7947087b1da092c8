#pragma once

#include <map>

#include "localserver/room/bosses/Prize.h"
#include "net/Wire.h"

namespace localserver {

class Player;
class Table;

// How a kill is told and paid. Every notice goes to the whole table before the hit result that kills.
enum class Family {
  Plain,     // The score of its row, and nothing else.
  Variable,  // The prize is the extra gold of the hit result.
  Show,      // The same, after a kill detail with the prize's values.
  Game,      // The same, after a notice of the game's own.
  Blast,     // What the bursts leave of it, if any. Then each blast that the killer reports pays one, by its victims.
  Staged,    // The kill detail lists the bursts, and each reported blast pays the next; its victims are for show.
};

// One kill of a special fish.
struct Win {
  uint8_t seat = 0;
  int fishType = 0;
  int mainId = 0;
  int subId = 0;
  int bet = 0;
  Prize prize;
};

// The messages around a show that only the killer's client plays. The first byte of each is its type.
struct Notices {
  Bytes opening;
  Bytes closing;  // what the table hears once the killer's client has reported the end; none if it reports none
};

// How a special fish comes, dies and pays, in a constant of its own file (docs/bosses.md). A fish without rules is
// plain. In which rooms a boss comes, and on which tracks, stands in its content file.
//   const FishRules kKraken({.type = 1700, .family = Family::Staged, .draw = Bursts(300, 900, 2, 6)});
class FishRules {
 public:
  // A base multiple that grows while the fish swims, and that the table is told of.
  struct Rise {
    int from = 0;
    int to = 0;
    int step = 0;  // each second
  };

  // When a stand-in that has killed it reports, in seconds. The other seats' shows must be ready for that.
  struct Pace {
    double firstBlast = 3;
    double betweenBlasts = 0.5;
    double closing = 15;
  };

  struct Row {
    int type = 0;
    Family family = Family::Plain;
    PrizeDraw draw;

    // Its death
    bool killerReportsEnd = false;             // of `Variable` and `Show`: by the kill broadcast, 252/243
    Notices (*notices)(const Win&) = nullptr;  // of `Game`: one of GameNotices.h
    bool paysAtOnce = false;                   // of `Staged`: its show reports no blasts
    bool clearsSea = false;                    // with its last blast
    // Anything else that comes with the kill, such as an offer. The notices have been sent, the hit result has not;
    // so this must leave the other fish where they are.
    void (*killed)(Player&, const Win&) = nullptr;
    Pace pace;

    // Its stay
    int stayFrames = 0;           // if it isn't the length of its track
    int framesInTheDistance = 0;  // before it arrives
    bool alone = false;           // the other fish leave when it comes, and none comes while it stays
    bool toldWithLife = false;    // see `Sea::Arrival`
    // If set, clients number it by its track: on this one it gets the sub id 1, on the next 2, and so on.
    int numberedFromTrack = 0;
    Rise rise;
    // If set, this is called when its turn has come, in place of its own arrival: for a boss that has heralds.
    void (*announce)(Table&) = nullptr;
  };

  explicit FishRules(Row row);
  static const Row& Of(int fishType);
  static const std::map<int, Row>& All();
};

// What a fish pays by its row, in bets.
int ScoreOf(int fishType);

}  // namespace localserver
