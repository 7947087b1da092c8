#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/scene/GameObject.h"
#include "room/RingQueue.h"

class AlphaTween;
class ScaleTween;
class SingleRiseNum;
class UILabel;
class UISprite;
class ZQ_GameGlobalParam;

// The gold and gem counters of one seat. Gains wait in a queue and are shown one by one, faster the more there are.
class PlayMainSubContain : public Object {
 public:
  int m_iPos = -1;
  int m_iDisplayPos = -1;
  bool m_bIsSelf = false;
  int64_t m_iGoldNum = 0;
  int m_iGemNum = 0;
  bool m_bFirstAddGold = true;  // the first amount is the balance, and no gain
  bool m_bIsShowAddGoldLab = true;
  RingQueue<int64_t> m_queLongAddGold;
  std::vector<std::shared_ptr<SingleRiseNum>> m_queUseRiseNum;  // the oldest first
  int m_iSpeedUpBet = 1;                                        // 1 to 3

  Ref<UISprite> widget;
  Ref<UISprite> gold_spr;
  Ref<UILabel> gold_num_lab;
  Ref<UISprite> gold_bg_liang;
  Ref<UISprite> gem_spr;
  Ref<UILabel> gem_num_lab;
  Ref<UISprite> gem_bg_liang;
  Ref<UILabel> gold_add_lab;
  Ref<UILabel> gold_add_lab_2;  // in power rooms
  Ref<AlphaTween> m_goldLianEffect;
  Ref<AlphaTween> m_gemLianEffect;
  Ref<ScaleTween> m_goldNumEffect;
  Ref<ScaleTween> m_gemNumEffect;
  Vec3 m_goldScaleStar{1};
  Vec3 m_goldScaleEnd{1};
  Vec3 m_gemScaleStar{1};
  Vec3 m_gemScaleEnd{1};
  Vec3 m_goldPos{0};
  std::string sb;
  Ref<ZQ_GameGlobalParam> globalParam;

  explicit PlayMainSubContain(UISprite& root);

  void Init(int iPos, int iDisplay);
  void clear();
  void AdjustRotation(bool bAlreadyAdjust);

  void AddGold(int64_t moneyNum);
  void ReductionGold(int64_t moneyNum);
  void ResetGold(int64_t iMoney);
  void RefreshGold(int64_t iMoney);
  void SetFreeMatchShotNum(int iShotNum);
  void OnAddPoint();  // does nothing unless a script replaces it
  void AddMoneyShow();
  void UpdateMoneyLabel();

  void AddGem(int gemNum);
  void ReductionGem(int gemNum);
  void ResetGem(int iGem);

  void ShowAddGoldLab(int64_t money, int iSpeedUpBet);
  void ShowAddGoldLab(const std::string& strNumber, int iSpeedUpBet);
  void PlayAddGoldEffect(const std::string& strNumber, int iSpeedUpBet);
  std::shared_ptr<SingleRiseNum> GetFreeRiseNum();
  void UnShowAddGoldLab();

  void FastMatchAdjust(bool bIsSelf);
  void PowerAdjust();
  void FreeMatchAdjust();
  void PveAdjust();

 private:
  void ScheduleStep(float seconds);
  void CountUp(int64_t amount);
  void TellDebugPanel(int64_t gold) const;

  int stepTimer_ = 0;
  // A player may spend gains that are still flying to the counters. These stop at 0, and the rest comes off what lands.
  int64_t goldOwed_ = 0;
  int gemsOwed_ = 0;
};
