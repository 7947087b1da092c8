#pragma once

#include <array>
#include <cstdint>
#include <memory>
#include <vector>

#include "net/records/room/LotteryRecords.h"
#include "ui/framework/BasePanel.h"

class Curve;
class SkeletonPlayer;
class UILabel;
class UISprite;

// The jackpot's wheel: six prizes and the three pools. It spins for ten seconds to what the server has drawn; a pool
// is then celebrated by the god of wealth, and either is handed over by the award pop-up.
class ZQ_JackpotTurnTablePanel : public BasePanel {
 public:
  static constexpr int kPrizes = 6;
  static constexpr int kPools = 3;
  static constexpr int kSlots = kPrizes + kPools;

  Ref<UILabel> lott_progress_lab;
  Ref<UISprite> lott_progress;
  Ref<UISprite> btn_record;
  Ref<UISprite> btn_ask;
  Ref<UISprite> btn_close;
  Ref<UISprite> btn_lott;
  Ref<RotationTween> turntable;
  std::array<int, kPrizes> iLottMoneyNums{};
  std::array<Ref<UILabel>, kPrizes> labels;
  Ref<UILabel> grand_text;
  Ref<UILabel> major_text;
  Ref<UILabel> minor_text;
  std::array<Ref<UILabel>, kPools> jackpotLabels;
  Ref<GameObject> award_eff_small;  // a pool
  Ref<GameObject> award_eff_big;    // a prize
  Ref<GameObject> award_eff_lott;
  Ref<GameObject> award_eff;  // the celebration of a pool
  Ref<UILabel> win_num;
  Ref<SkeletonPlayer> skeAni;
  std::vector<std::shared_ptr<Curve>> curves;  // how the wheel comes to rest
  int64_t m_iShowMoney = 0;
  int64_t m_iRealMoneyNum = 0;
  int64_t m_iAddMoneyOnce = 0;
  std::array<float, kSlots> angles{-80, -40, 40, 80, 160, 200, -120, 120, 0};
  int64_t lWinMoney = 0;
  bool onTurnTable = false;  // a draw is playing, and no button works
  int index = 0;             // the slot that has been drawn
  ServerJackpotLottRes jackpotLottInfo;
  int springbackNum = 0;

  void Start() override;
  void Show() override;
  void SendOpenTurnTable();
  void OnReceiveRewardInfo(const ServerJackpotLottItemRes& prizes);
  void UpdateJackpotNum(int index, int64_t num);
  void RefreshJackpotProgress(float progress);
  void OnClick(GameObject& go) override;

  void GetLottMsg(const ServerJackpotLottRes& res);
  void StartTurn();
  void ShowFinished();
  void ShowAwardEff();
  void AddWinNum();
  void PlayHide();

 private:
  void FindParts();
  void ShowPrizes(const std::array<int32_t, kPrizes>& amounts);
  void FindSlot();
  void Draw();
  void CelebratePool();
  void CountPool();
  void HandOver();
};
