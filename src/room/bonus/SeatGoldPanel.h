#pragma once

#include <array>
#include <string_view>

#include "engine/core/Callback.h"
#include "ui/framework/BasePanel.h"

class UILabel;

// The games of the other seats: a sign while their player is busy, and then for three seconds the gold that was won.
// All lists are by seat, and a number that is no seat is ignored.
class SeatGoldPanel : public BasePanel {
 public:
  std::array<Ref<GameObject>, 4> playerGoldContant;
  std::array<Ref<UILabel>, 4> playerGoldLab;
  std::array<Ref<GameObject>, 4> playerWaitContant;
  std::array<bool, 4> bIsPlaying{};  // the gold shows
  std::array<int, 4> iHideID{};      // of the timer that ends it

  void ShowWait(int iPos);
  void RemovePlayer(int iPos);

 protected:
  using Places = std::array<Vec3, 4>;

  static bool IsSeat(int seat);
  // The signs are the children of "part" whose names begin so.
  void FindBoxes(std::string_view signName, const Places& goldPlaces, const Places& signPlaces);
  // `end` is called after the three seconds, unless the player leaves before or wins again.
  void DisplayGold(int seat, int64_t gold, const Action& end);
};
