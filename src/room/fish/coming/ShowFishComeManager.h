#pragma once

#include <deque>
#include <string>

#include "engine/scene/GameObject.h"
#include "events/EventTypes.h"

class StateAnimator;

// Shows the panels that scripts and the shows of fish ask for, one at a time. The fish that it announces are those of
// `ZQ_GameExtraConfig::ShowComingFishId`; those of the fish-coming table belong to the `FishComingManager`.
class ShowFishComeManager : public Component {
 public:
  std::deque<EventTypes::ShowFishUIPanelEvent> _needShowData;
  Ref<GameObject> _curPanel;
  bool _block = false;  // coming panels are dropped meanwhile

  void Start() override;
  void OnDestroy() override;

  void HandleBlockUI(const EventTypes::BlockUIPopUpEvent& data);
  void AddShowData(const EventTypes::ShowFishUIPanelEvent& data);
  void PlayNext();
  void ShowFishPanel(const EventTypes::ShowFishUIPanelEvent& request);
  void ShowComingPanel(int fish);
  void ShowSpeUIPanel(const EventTypes::ShowFishUIPanelEvent& request);

  // The two values are 0 for a fish that isn't listed.
  bool ContainIdByShowComingFishId(int fish) const;
  int GetMaxValueByShowComingFishId(int fish) const;
  float GetDelayHideByShowComingFishId(int fish) const;

  // Panels stay under the centre anchor, and are found there again by name.
  Ref<GameObject> InstantiatePanel(const std::string& resName);
  Ref<GameObject> InstantiateFishComingPanel(const std::string& resName, int maxValue, int fishId,
                                             int useCommonSuperFishComingPanelFlag);

  // In real seconds.
  void DelayHidePanel(float delayHide);
  void DelayHideSpe(float delayHide);
  void HideFishPanel();
  float GetAnimatorLength(const StateAnimator& animator, int index) const;

 private:
  void After(float seconds, Action call);
};
