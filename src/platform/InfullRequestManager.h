#pragma once

#include <cstdint>

#include "app/MonoSingleton.h"
#include "events/EventHandler.h"

// What a recharge has brought.
struct InfullResData {
  int iInfullNum = 0;  // the player's total recharge, this one included
  int64_t iAddMoney = 0;
  int iAddRedGem = 0;
  bool bIsVipLevUp = false;
  int iActivityCrge = 0;
  int iAddGunNum = 0;
};

// Stands between a mini game and the payment layer, which hear each other only through the common events.
class InfullRequestManager : public MonoSingleton<InfullRequestManager>, public IEventListener {
 public:
  static constexpr const char* EVENT_SMALLGAME_INIT = "Event_SmallGameInit";
  static constexpr const char* EVENT_SHOW_CRGEPANEL = "Event_ShowCrgePanel";
  static constexpr const char* EVENT_SHOW_CRGEGEMPANEL = "Event_ShowCrgeGemPanel";
  static constexpr const char* EVENT_REQUIRE_ACCOUNTINFO = "Event_RequireAccountInfo";
  static constexpr const char* EVENT_INFULL_SUCCESS = "Event_InfullSuccess";
  static constexpr const char* EVENT_INFULL_ARCHIVE = "Eevent_InfullArchive";
  static constexpr const char* EVENT_INFULL_ARCHIVE_DONE = "Event_InfullArchiveDone";
  static constexpr const char* EVENT_INFULL_CLOSE_UPDATE = "Event_InfullCloseUpdate";
  static constexpr const char* EVENT_INFULL_CLOSE = "Event_InfullClose";

  Action m_infullArchiveFunc;  // saves the game's state before a payment, then calls `OnInfullArchiveDone`
  Action m_requireAccountInfoFunc;
  Action m_infullCloseFunc;

  void Init();
  void ShowCrgePanel();
  void ShowCrgeGemPanel();
  void OnInfullArchiveDone();
  void OnInfullSuccess(const InfullResData& data);

  void SetInfullArchiveFunc(Action func) { m_infullArchiveFunc = func; }
  void SetRequireAccountInfoFunc(Action func) { m_requireAccountInfoFunc = func; }
  void SetInfullCloseFuc(Action func) { m_infullCloseFunc = func; }

  void RegisterEvent() override;
  void UnRegisterEvent() override;
  void Start() override { RegisterEvent(); }
  void OnDestroy() override { UnRegisterEvent(); }

 private:
  void OnEventRequireAccountInfo();
  void OnEventInfullClose();
  void OnEventInfullArchive();
};
