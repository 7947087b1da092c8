#pragma once

#include "engine/core/Maths.h"
#include "engine/scene/Component.h"

class ClipPlayer;
class StateAnimator;
class UILabel;
struct AnimatorStateInfo;

class IFishComingPanel {
 public:
  virtual ~IFishComingPanel() = default;

  virtual void SetPanelInfo(int fishID) = 0;
  virtual bool IsClosed() const = 0;
  virtual void ShowPanel() = 0;
};

// A banner is open as long as its object is active, and closes itself.
class FishComingPanel : public Component, public IFishComingPanel {
 public:
  bool IsClosed() const override;
  void ShowPanel() override;
  void ClosePanel();

 protected:
  void Replay(Ref<ClipPlayer>& player);
  void CloseIfOver(const ClipPlayer* player);
};

// Spells the highest multiple of its fish with one sprite a digit.
class DigitFishComingPanel : public FishComingPanel {
 public:
  Ref<GameObject> singleMaxBetGo;  // shown instead when there is no figure
  Ref<GameObject> advanceMaxBetContent;
  Ref<GameObject> advanceMaxBetNumContent;  // a table of the digits, with at least one
  Ref<GameObject> topLabelTrans;
  Ref<GameObject> betLabelTrans;

 protected:
  // The labels stand at these offsets from the first and the last digit, in the space of `frame`.
  void ShowMaxBet(int fishID, GameObject* frame, Vec2 topOffset, Vec2 betOffset);

 private:
  void SpellDigits(int number);
};

// Its animator is told to close it after a while.
class DefaultFishComingPanel : public DigitFishComingPanel {
 public:
  static const int Close;

  Ref<StateAnimator> panelAnimator;
  float _delayHideTime = 0;

  void SetPanelInfo(int fishID) override;

  void Awake() override;
  void OnDisable() override;

 private:
  void Update() override;
  void OnStateExit(const AnimatorStateInfo& state);

  float _currentTime = 0;
  bool _isClosing = false;
};

// These two last as long as their clip.
class FixedTimeFishComingPanel : public DigitFishComingPanel {
 public:
  Ref<ClipPlayer> panelAnimation;

  void SetPanelInfo(int fishID) override;
  void OnEnable() override;

 private:
  void Update() override;
};

class FixedTimeSmallFishComingPanel : public FishComingPanel {
 public:
  Ref<ClipPlayer> panelAnimation;
  Ref<UILabel> MaxBetLabel;

  void SetPanelInfo(int fishID) override;
  void OnEnable() override;

 private:
  void Update() override;
};
