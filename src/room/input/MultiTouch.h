#pragma once

#include <array>

#include "engine/core/Object.h"
#include "room/input/IInputControl.h"

class ZQ_GamePlayerNode;

// Shares the fingers out among the guns of a split gun. While they lock on, each new tap goes to the next gun.
class MultiTouch : public Object, public IInputControl {
 public:
  using Buttons = std::array<bool, 3>;

  int m_iShowGunNum;
  int m_iCurTouchNum = 0;
  Buttons m_dicOneMouseDown{};
  Buttons m_dicOneMouseUp{};
  Vec3 m_vecOneMousePosition{0};
  Buttons m_dicTwoMouseDown{};
  Buttons m_dicTwoMouseUp{};
  Vec3 m_vecTwoMousePosition{0};
  Buttons m_dicThreeMouseDown{};
  Buttons m_dicThreeMouseUp{};
  Vec3 m_vecThreeMousePosition{0};
  int m_iChangeTouchNum = -2;

  explicit MultiTouch(int iShowGunNum);

  // Once a frame, as the first gun asks. A frame later, a tap that has closed a window would reach the sea.
  void Update();

  bool GetMouseButtonUp(int iMouseIndex, int m_iVirtualPos) override;
  bool GetMouseButtonDown(int iMouseIndex, int m_iVirtualPos) override;
  Vec3 GetMousePosition(int m_iVirtualPos) override;

 private:
  struct Gun {
    Buttons& down;
    Buttons& up;
    Vec3& position;
  };

  void KeepUp();
  Gun GunAt(int index);
  void SetAll(Buttons down, Buttons up);
  void ZeroTouch();
  void OneTouch(ZQ_GamePlayerNode& me);
  void SeveralTouches(std::array<int, 3> touchOfGun);
  void HandTapOn(int lastGun);

  int64_t frame_ = -1;  // of the last update
};
