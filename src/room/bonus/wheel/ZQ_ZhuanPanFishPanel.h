#pragma once

#include <memory>

#include "room/bonus/QueuedGame.h"

class ClipPlayer;
class LightGameCtrl;
class RotationTween;
class SpecialFishInfo;
class UILabel;

// The game of whoever kills the wheel fish: a wheel spins to a base score, a ring adds up multipliers, and the product
// is paid. It needs no press, and only shows what the kill's notice says.
class ZQ_ZhuanPanFishPanel : public QueuedGame<std::shared_ptr<SpecialFishInfo>> {
 public:
  std::vector<int> mBetList;         // the base scores, clockwise from the top
  std::vector<int> mMultiplierList;  // in hundredths
  bool mHaveStarted = false;
  std::shared_ptr<SpecialFishInfo> mSpecialFishInfo;  // the kill that is being played
  std::shared_ptr<LightGameCtrl> mLightGameCtrl;

  Ref<UILabel> baseScoreLab;
  Ref<UILabel> multiplierLab;
  Ref<UILabel> finalScoreLab;
  // What lights up when the wheel stops
  Ref<GameObject> wheel_eff;
  Ref<GameObject> eff_kuang;
  Ref<GameObject> eff_ui_glow;
  Ref<GameObject> eff_baobi;
  Ref<GameObject> baodian;
  Ref<RotationTween> mWheelTweenAnim;
  Ref<ClipPlayer> panelAnim;

  ZQ_ZhuanPanFishPanel();
  void Start() override;
  void OnDestroy() override;

  void AddNotice(std::shared_ptr<SpecialFishInfo> specialFishInfo);
  void ShowPanel();
  // Logs what the configuration doesn't have.
  bool InvalidParam(int baseScore, const std::vector<int>& multipliers) const;
  Vec3 GetFinalRotation(int baseScore) const;
  void PlayWheelAnim(Vec3 finalRotation);
  Routine PlayWheelSound();
  void PlayMultiplierAnim();
  Routine ShowFinalScore(int multiplierSum, int baseScore);
  void ShowAward();
  void HidePanel();

 private:
  void StartGame(const std::shared_ptr<SpecialFishInfo>& notice) override;
  void FindEffects();
  std::vector<Ref<GameObject>> WheelEffects() const;
  std::vector<int> Multipliers() const;
  void OnWheelStopped();
  Routine ShowBaseScore();
  Routine Close();
};
