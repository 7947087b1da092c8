#pragma once

#include <memory>
#include <string>

#include "engine/core/Value.h"
#include "engine/motion/Tween.h"
#include "ui/framework/BasePanel.h"

class ClipPlayer;
class Curve;
class SpecialFishInfo;
class UILabel;

namespace EventTypes {
struct OnTimeLineJumpEvent;
}

// Counts up what the monkey king's fight has won, round by round, and brings it to the killer's seat. All his fights
// share it, so one that begins ends the last one early.
class ZQ_SunWuKongScorePanel : public BasePanel {
 public:
  // A counter of the score group.
  class ScoreItem : public Object {
   public:
    Ref<GameObject> eff_score;
    Ref<GameObject> root;
    Ref<ClipPlayer> scoreAnim;  // while it counts; both counters share it
    Ref<ClipPlayer> fadeAnim;
    Ref<UILabel> scoreLabel;

    void Init(GameObject& item);
    void Reset();
    void SetActive(bool show);
    void SetAnim(bool play);
    void SetShowEff();
    void SetShowFadeEff(bool show);
  };

  class CriticalHitItem : public Object {
   public:
    void Init(GameObject& item);
    void CriticalHitSuccess(Action onFinish);
    void CriticalHitFailed(Action onFinish);

   private:
    void Play(const std::string& clip, Action onFinish);

    Ref<ClipPlayer> _animation;
    Ref<GameObject> _root;
  };

  bool _hasSwitchToSuperCombo = false;
  ScoreItem comboItem;
  CriticalHitItem criticalHitItem;
  bool mHaveStarted = false;
  ScoreItem superComboItem;
  Ref<GameObject> awakeningItem;
  Ref<UILabel> awakeningLabel;
  Ref<GameObject> scoreItemRoot;
  std::shared_ptr<Curve> popUpAnimationCurve;
  std::shared_ptr<Curve> punchDisAppearCurve;
  Ref<GameObject> bgItem;
  Value _sender;  // the running order whose jumps concern it

  void Start() override;
  void OnDestroy() override;
  void AddEventListener();
  void RemoveEventListener();
  void OnTimeLineJump(const EventTypes::OnTimeLineJumpEvent& event);

  // What the next show is to bring to the counter, and how to stop that show. The last one is settled.
  void Owe(std::shared_ptr<SpecialFishInfo> kill, Action stopShow);
  void Pay();
  // Stops what still runs, and pays at once.
  void Settle();
  // The show can't be stopped any more, though its score may still be on its way.
  void ForgetShow() { stopShow_ = {}; }
  // Its show ends with the winner's visit.
  void RemovePlayer(int seat);

  void Init(Value sender);
  void ChangeScore(int curScore, float duration);
  void ChangeSuperScore(int curScore, float duration, bool fadeEff, Action onFinish);
  void ChangeAwakeningScore(int curScore, Action onFinish);
  void ShowCriticalHitEff(bool success, Action onFinish);
  void MoveToCenter(int curScore, float duration, bool fadeEff, bool needShowSuperScore);
  void MoveToBottom();
  void MoveToPlayer(int cPos, Action onFinish);
  void CenterDisplayScoreItem();
  void ResetScoreItemTransform();
  void ShowBgItem(bool show);
  void Hide() override;

 private:
  void Place(Vec3 position);
  void StartMove(Tween sequence);
  // Dead as soon as another show begins.
  Action OfThisShow(Action call);

  std::shared_ptr<SpecialFishInfo> unpaid_;
  Action stopShow_;
  Tween move_;
  int show_ = 0;
};
