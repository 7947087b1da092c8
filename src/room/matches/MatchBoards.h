#pragma once

#include <array>

#include "ui/framework/PopUpPanel.h"

class UILabel;

// The boards that stand beside the seats of a match with their points, by display position. The own seat has a larger
// one. What a mission has earned shows there only once its effect has reached it.
class MatchBoards : public PopUpPanel {
 public:
  static constexpr int kSeats = 4;

  Ref<UILabel> point_lab;  // the own points
  Ref<GameObject> match_board;
  std::array<Ref<GameObject>, kSeats> match_boards;
  std::array<Ref<UILabel>, kSeats> match_points;
  std::array<int, kSeats> m_iMatchPoints{};  // as shown
  int m_TaskAddPoint = 0;                    // of missions, and not shown yet
  Ref<ScaleTween> m_tweenScalePoint;
  Ref<GameObject> eff_add_jifen_di;

  void AdjustPostion();
  // By the seat's number, while the others take a display position.
  virtual void AddPlayer(int iPos) = 0;
  void RemovePlayer(int iDisPlayPos);
  void OnTaskSuccess(int iAddMatchPoint);
  void OnTaskPointAdd();
  void OnTaskPointReach();
  // The attempt is over, and the next one begins without what is still on its way.
  void DropBonus();

 protected:
  bool StartBoards(float notchWidth);
  void ShowBoard(int position, int points);
  void ShowPoints(int points, int position);
  // Of the own seat; outside 0 to 3 while it has no place.
  static int OwnPosition();

 private:
  virtual const char* EffectKey() const = 0;
  virtual void RefreshPoints(int points, int position) = 0;
  virtual void OwnPointsChanged() {}
};
