#pragma once

#include "localserver/room/play/Sea.h"

namespace localserver {

// Sends a table the bosses of its room in rotation, one at a time, and tells it how the rising fish rise.
class Bosses : public State {
 public:
  static constexpr int kSecondsBeforeFirst = 30;
  static constexpr int kSecondsBetween = 20;
  // In which the other fish have the sea again, and at least so many times as long as it was kept from them.
  static constexpr int kSecondsAfterOneAlone = 180;
  static constexpr int kPauseToStay = 2;

  explicit Bosses(Table& table);
  void Tick() override;

  // Both send a fish of any type as its rules say, out of turn, and give null when the sea takes none now.
  Sea::Fish* Send(int fishType);
  Sea::Fish* SendOn(int fishType, int track);
  // It starts so far along its track that it is on the screen. The rotation keeps out of its way for some minutes. One
  // that comes alone is out of the question during a show, since clients show the game for only one such boss at a
  // time.
  Sea::Fish* SendIntoView(int fishType);

  // What the score board of a rising fish shows; 0 for any other.
  int BaseOf(const Sea::Fish& fish) const;
  void DescribeRisingFish(Player& newcomer) const;
  // By the one whose it is, while the others may look on.
  bool IsShowWatched() const;

 private:
  Sea::Arrival ArrivalOf(int fishType) const;
  static Sea::Arrival ArrivalOn(int fishType, int track);
  void SendNext();
  // Between the last tide and the next.
  bool HasTimeFor(int fishType) const;
  void TellOfRises();

  Table& table_;
  Sea& sea_;
  size_t turn_ = 0;
  int ticks_ = 0;
  int secondsToWait_ = kSecondsBeforeFirst;
  int secondsAlone_ = 0;  // of the boss that has the sea to itself
};

}  // namespace localserver
