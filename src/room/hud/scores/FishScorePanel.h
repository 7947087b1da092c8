#pragma once

#include <array>
#include <cstdint>
#include <vector>

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class ClipPlayer;
class PositionTween;
class UILabel;
class UIWidget;
class ZQ_BombFishPanel;

// Counts up the prize of one special fish while its blasts go off, then flies to the killer's seat and raises that
// seat's counter. The seat's model gets the gold from the hit results, not from here.
class FishScorePanel : public Component {
 public:
  static constexpr int posNumX = 5;  // the grid over which coins are scattered for show
  static constexpr int posNumY = 8;
  static inline Vec3 startPos{0, -185, 0};

  int m_iBetValue = 0;
  int m_iFishID = 0;       // by which its owner finds it
  int64_t iTotalGold = 0;  // what it rolls toward, and pays in the end
  Ref<UILabel> money_num_lab;
  int64_t m_iShowMoney = 0;
  int64_t m_iRealMoneyNum = 0;   // where the present roll ends
  int64_t m_iLastShowMoney = 0;  // where the last one did
  int64_t m_iAddMoneyOnce = 0;
  bool isNeedShowAddGoldEffect = true;
  Ref<PositionTween> tweenPosition;
  Ref<ClipPlayer> anim;
  bool bInit = false;
  bool audioplay = false;
  std::vector<int64_t> goldList;  // payments that wait to pop up
  int m_iAddDepth = 0;
  int m_iDeadPos = 0;
  int m_iFishType = 0;
  int BombCount = 0;                 // blasts settled so far
  std::vector<int> m_listBombValue;  // the multiple of each
  int mFishMainId = 0;
  Ref<GameObject> eff_tx_1;
  Ref<GameObject> eff_tx_2;
  Ref<ZQ_BombFishPanel> m_bombFishPanel;
  std::array<int, posNumX * posNumY> randomPosIndexs{};
  float xOffset = 0;
  float yOffset = 0;
  bool m_bHasLeaved = false;
  std::vector<Ref<UIWidget>> m_arr_gold_widget;  // the payments on the screen, oldest first
  bool UpdateGold = false;
  bool FinalBomb = false;

  void Init();
  void InitData(int iFishID, int addDepth, int deadPos, int fishType, int betValue, int fishMainId,
                Ref<ZQ_BombFishPanel> bombFishPanel);
  void InitBombData(const std::vector<int>& bombValues);
  void Show();
  void NoticeFinalBomb();
  // A blast has been settled. Coins are scattered for show, the more the fewer fish it has killed itself.
  void GetGoldOver(int goldCount);
  bool IsSettled() const { return BombCount >= std::ssize(m_listBombValue); }
  // What the blast that was settled last is worth.
  int64_t GetBombValue() const;
  void AddTotalGoldPoint(int64_t gold, int64_t betValue);
  void SetTotalGold(int64_t value);
  void AddFalseGold(int goldNum);
  void CheckIsLeave(int leavePos);
  void HidePanel();

  // Different cells of the grid, and -1 once there are no more.
  std::vector<int> GetRandomPosIndex(int posCount);

 private:
  bool HasTooManyBombs() const;
  void SetPropInfo(int posIndex) const;
  Vec3 PlaceOfCell(int posIndex) const;

  void UpdateAddGold();
  void PlayAddGoldEffect(int64_t gold);
  void CancelInvokeUpdate();
  void ReturnFadedNumbers();

  void ShowMoney();
  void AddMoney();
  void CancelInvokeUpdateMoney();
  void ShowGlows(bool first, bool second);

  void OnArrived();
  void Hide();
  void RemovePanel();

  int64_t falseGold_ = 0;  // that the total holds until the last blast makes it exact
};
