#pragma once

#include <array>

#include "engine/core/Value.h"
#include "room/backgrounds/DeepBackGroundManager.h"

class StateAnimator;

// The forest: two backgrounds that take turns, each with four rune stones round a centre stone. A rune lights up when
// its small snake dies; once all four shine, the centre sinks and lets the fly snake out.
class ZQ_ForestRoomBGManager : public DeepBackGroundManager {
 public:
  static inline const std::string FLY_SNAKE_STEP = "fly_snake_step";  // with a `SnakeStep` and its rune

  // The steps of the show. Those of a small snake come with its rune, 1 to 4.
  enum SnakeStep {
    kSmallAppears,
    kSmallDies,
    kSmallLeaves,
    kBigEnters,
    kBigIsLetOut,
    kBigDies,
    kBigLeaves,
    kBigIsThereAlready,
  };
  enum RuneState { kFree, kOccupied, kLit, kAbandoned };

  // In the three arrays, 0 is the centre and 1 to 4 are the runes.
  Ref<GameObject> m_curBg;
  Ref<GameObject> m_bakBg;  // made at the first change
  std::array<Ref<StateAnimator>, 5> m_StoneAni;
  std::array<Ref<GameObject>, 5> m_stoneGlow;
  Ref<GameObject> m_effSnakeFire;
  std::array<int, 5> m_iRuneStatus{};  // the centre counts its cues, and sinks from the second on
  Ref<GameObject> m_effCamera;
  Ref<GameObject> m_swimSnakeObj;
  int m_iCurBgIndex = 1;
  Vec3 vCenterRunePos{0};
  int m_iFlySnakeStep = -1;  // the last one

  void OnInit() override;
  void OnAdjustCamera() override;
  bool HandleWave(int curTime) override;
  void OnFlySnakeStep(int iCurStep, int param);

  void InitBg();
  void OnSmallSnakeAppear(int pos);
  void CheckSmallSnakeAppearStatus();
  void OnSmallSnakeDead(int iPos);
  void ShowSmallSnakeDeadEff(const Value& param);
  void OnSmallSnakeLeave(int iPos);
  void ResetSmallRune();
  void OnCenterGlowOver();
  void ShowCenterRuneAni();
  void ShowFlySnakeAppear();
  void OnCameraAniOver();
  void OnFlySnakeDead();

 private:
  void SwapBackgrounds();
  void BeginRuneCycle();
  void SettleRune(int rune, bool glows);
  void After(float seconds, void (ZQ_ForestRoomBGManager::*step)());
};
