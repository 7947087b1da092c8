#pragma once

#include "cards/SingletonPanel.h"

class TweenGroup;
class UILabel;
class UISprite;
class UITexture;
class UIWidget;
namespace KXDDZ {
struct TaskInfo;
}

// The task of a game: a large window at its start, which moves up and stays as a small one. The cards aren't dealt
// while it moves.
class KXDDZ_GameTaskPanel : public SingletonPanel<KXDDZ_GameTaskPanel> {
 public:
  Ref<UIWidget> bigwindow;
  Ref<UISprite> taskSpr, rewardSpr;
  Ref<UILabel> rewardnumLab;
  Ref<UISprite> smallwindow;
  Ref<UISprite> topTaskSpr, topRewardSpr;
  Ref<UILabel> topRewardNumLab;
  Ref<UITexture> zhezhaoSpr;
  Ref<GameObject> light, toplightSpr;
  Ref<TweenGroup> bWindow_playTween, light_playTween;
  Action m_MoveFinshCallBack;

  void InitBase() override;
  // For the base point at that index, if the task pays rubies there.
  void ShowTaskUI(int index);
  // In a game that is come back to: only the small window.
  void ShowAgain();
  void SetInfo(const KXDDZ::TaskInfo& taskInfo);
  void MoveFinishCallBack();
  bool IsMoving() const { return moving_ && gameObject->ActiveSelf(); }

 private:
  void LightUp();

  bool moving_ = false;
};
