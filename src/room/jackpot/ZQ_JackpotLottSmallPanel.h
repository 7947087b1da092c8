#pragma once

#include <array>
#include <cstdint>

#include "ui/framework/BasePanel.h"

class UILabel;
class UISprite;

// The badges over the seats, by display position, that tell for a moment what one has won at the jackpot's wheel.
class ZQ_JackpotLottSmallPanel : public BasePanel {
 public:
  static constexpr int kSeats = 4;

  std::array<Ref<GameObject>, kSeats> playerGoldContant;
  std::array<Ref<UILabel>, kSeats> playerGoldLab;
  std::array<int, kSeats> iHideID{};  // of the timers
  std::array<bool, kSeats> bIsPlaying{};
  std::array<Ref<ScaleTween>, kSeats> m_effTweenScaleZhuanPan;
  std::array<Ref<UISprite>, kSeats> nameSprArr;
  std::array<Ref<UISprite>, kSeats> IconSprArr;
  bool bStarted = false;

  void Start() override;
  void GetGold(int64_t lMoney, int iPos, int lotterType);
  using BasePanel::Hide;
  void Hide(int iPos);
};
