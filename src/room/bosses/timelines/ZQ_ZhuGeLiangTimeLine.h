#pragma once

#include <string>

#include "room/bosses/timelines/ZQ_TimeLinePerformFish.h"

class ReferenceCollector;

// The strategist. The configuration chooses the scenes of his win by the number of its bursts and by its total; a
// fourth scene is a timeline of its own, which follows the first.
class ZQ_ZhuGeLiangTimeLine : public ZQ_TimeLinePerformFish {
 public:
  Ref<GameObject> m_LastTimeLineObj;  // while the fourth scene plays
  bool m_NeedShowLastPerform = false;
  // Of the timeline: what belongs to each of three formations, and then a pair of lights for each.
  Ref<ReferenceCollector> referenceCollector;

  bool SetFishInfo(const FishGeneralInfo& fishGeneralInfo, GameObject& parentObj) override;
  void HitUpdate() override;
  void AddEventListener() override;

  // Tells whether there is none.
  bool GetPerformSequenceByConfig(std::string& perform) const;

 protected:
  void HideFishObj() override;
  void DelayShowPanel() override;
  void LoadTimeLine() override;
  void SetTimeLineObj() override;
  void SetJumpFlow() override;
  void OnExplodingGold(const EventTypes::TimeLineFishGoldBoomEvent& data) override;
  void OnLastPerform(const EventTypes::TimeLineFishLastPerformEvent& data) override;
  void OnPerformEnd(const EventTypes::TimeLineFishPerformEndEvent& data) override;
  void ShowBgMaskPanel(bool shown) override;

 private:
  void OnReceiveCustomEvent(const EventTypes::TimeLineFishCustomEvent& data);
  void SetModelEff(int index);
  void HideAllHaloEff();
  void ShowEntry(int entry, bool shown) const;
  void PlayLastScene();
  void CleanObj(const EventTypes::TimeLineFishPerformEndEvent& data);
};
