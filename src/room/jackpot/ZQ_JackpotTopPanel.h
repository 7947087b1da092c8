#pragma once

#include <array>
#include <cstdint>

#include "room/hud/top/ZQ_TopControlPanel.h"

class ClipPlayer;
class UILabel;
struct ServerJackpotInfoNotice;
struct ServerJackpotLottRes;

// The jackpot at the top of the room: the grand pool as it climbs, and how far the player is from the next draw. Its
// button opens the wheel.
class ZQ_JackpotTopPanel : public BasePanel, public TopControlInterface {
 public:
  enum Pool { kMinor, kMajor, kGrand, kPools };
  static constexpr int kShowNext = 600;  // the `RefreshIndex` that lets the next figures through

  Ref<UISprite> turntable_btn;
  Ref<UISprite> progress;
  Ref<UILabel> jackpot_num;
  Ref<ClipPlayer> moveAni;
  Ref<GameObject> lott_eff;
  uint32_t uiPlayerLottNeed = 0;
  uint32_t uiPlayerJackPotNum = 0;
  // By pool. The figures climb by themselves within their bounds, and start over at the upper one.
  std::array<int64_t, kPools> m_iShowMoney{};
  std::array<int64_t, kPools> m_iMaxMoneyNum{1'500'000, 2'500'000, 5'000'000};
  std::array<int64_t, kPools> m_iMinMoneyNum{300'000, 500'000, 1'000'000};
  std::array<int64_t, kPools> m_iAddMoneyOnce{};
  int RefreshIndex = kShowNext;

  void Start() override;
  void Show() override;
  void ShowThisTop() override;
  void HideThisTop() override;

  void RefreshJackpotInfo(const ServerJackpotInfoNotice& info);
  void RefreshJackpot(int64_t minorNum, int64_t majorNum, int64_t grandNum);
  void RefreshJackpotProgress(uint32_t num);
  void RefreshLottMsg(const ServerJackpotLottRes& res);
  bool CanLottey() const;
  void AddWinNum();
  void OnClick(GameObject& go) override;
};
