#pragma once

#include <memory>
#include <vector>

#include "ui/framework/BasePanel.h"

class ClipPlayer;
class Curve;
class PositionTween;
class ScaleTween;
class UILabel;

// Counts a win of the bull demon up in small and big blows, as his timeline calls for them. The total then flies to the
// killer's seat and is paid there. All amounts are multiples of the bet.
class ZQ_MagicCattlePanel : public BasePanel {
 public:
  int mTotalBet = 0;
  int mShotBet = 0;
  int mComboNum = 0;  // counted so far
  Ref<UILabel> lianji_lab;
  Ref<UILabel> zi_niumo;  // the gold that it comes to
  Ref<ClipPlayer> m_aniLabel;
  Ref<ClipPlayer> m_aniTop;
  Ref<ScaleTween> tweenScale;
  Ref<PositionTween> tweenPosition;
  Vec3 startPos{0};
  Ref<GameObject> node_jinbi;
  std::shared_ptr<Curve> popUpAnimationCurve;
  int m_iDisplayPos = 0;
  int m_iFishType = 0;
  int mSmallNum = 5;
  int mBigNum = 5;
  std::vector<int> mBigList;
  std::vector<int> mSmallList;
  int mBigIndex = 0;  // the next one, as is the other
  int mSmallIndex = 0;
  Action CallBack;  // once the win has been paid

  void Start() override;
  void OnDestroy() override;

  // A win that is still being counted is paid at once.
  void ShowPanel(int totalBet, int shotBet, int smallNum, int bigNum, int displayPos, int fishType);
  void AddCallBack(Action action) { CallBack = std::move(action); }
  // The label rolls for so many seconds.
  void AddSmall(float delay);
  // Also 0, for a blow that counts at once, and less, for a slighter one. The last has seconds to roll.
  void AddBig(float delay);
  void RefreshCombonum();
  void StopMusic();

  void StopAni();
  void StopFinal();
  void Finish();
  void OnMoveFinished();
  void HidePanel();
  void ShowZhuanPan();
  void RemovePlayer(int seat);

 private:
  void SplitIntoBlows();
  void Roll(float seconds);
  void ShowFinalBlow(float seconds);
  void StopAll();

  bool unpaid_ = false;
};
