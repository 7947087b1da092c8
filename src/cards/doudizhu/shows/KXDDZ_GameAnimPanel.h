#pragma once

#include "cards/SingletonPanel.h"

class SkeletonPlayer;
class TweenGroup;
class UILabel;
class UISprite;
class UITexture;
class UIWidget;

namespace KXDDZ {

enum class AnimState {
  NONE,
  START,
  SPRING_PLAYING = 6,
  SPRING_FINISH,
  BIG_WIN_PLAYING,
  BIG_WIN_FINISH,
  BEST_AWARD_PLAYING,
  BEST_AWARD_FINISH,
  RESULT_PANEL_PLAYING,
  RESULT_PANEL_FINISH,
  ALL_FINISH,
};

// 1 for each show that the game has earned.
struct AnimPlayStruct {
  int springPlay = 0;
  int bigWinPlay = 0;  // only a script sets it
  int bestAwardPlay = 0;

  void ResetPlay();
  void UpdatePlayCount();
};

}  // namespace KXDDZ

// The shows at the end of a game, one after the other and then the result; the banner of a finished task; and the rains
// of coins and rubies.
class KXDDZ_GameAnimPanel : public SingletonPanel<KXDDZ_GameAnimPanel> {
 public:
  Ref<UILabel> f_rewardNumLab, xctj_rewardNumLab;  // on the task's banner, and on that of the surprise bonus
  Ref<UISprite> f_rewardType, xctj_rewardType;
  Ref<UITexture> zhezhaoSpr;  // dims the table behind the task's banner
  Ref<UIWidget> left, left_bottom;
  Ref<GameObject> finishTask, xicongtianjiang, bigWin;
  Ref<TweenGroup> task_PlayTween, bestAward_PlayTween, bigWin_PlayTween;
  Ref<SkeletonPlayer> chuntianAnimation;  // spring and anti-spring

  bool m_springFinal = false;
  bool m_bigWinAnimFinal = false;
  bool m_bestAwardAnimFinal = false;
  float f_iphoneXMove = 30;  // the counters are so much further right on a screen with a notch
  KXDDZ::AnimState Anim_State = KXDDZ::AnimState::NONE;  // `START` sets the shows going
  KXDDZ::AnimPlayStruct AnimStruct;

  void InitBase() override;
  void SetBestAward(float num);
  void SetFinishTaskInfo(int type, float num);

  void PlaySpringAnim();
  void PlayBigWinAnim();
  void PlayBestAwardAnim();
  void ShowResultPanel();
  void ResetAnimStatus();
  // Holds the messages back until its first ruby has arrived.
  void TaskFinshAnim();
  void PlayDropCoin();

 private:
  void Update() override;
  KXDDZ::AnimState NextState();
  void ShowBanner(TweenGroup& banner, float leavesAt, float goneAt, Action firstRubyArrived);
  void Rain(const std::string& key, Vec3 start, Vec3 counter, Action arrived);
};
