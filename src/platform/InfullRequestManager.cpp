/*
 * Passes purchase matters between direct calls and the common events. The outgoing methods each
 * trigger one event, with the result data attached on success. In the other direction, three
 * events are logged and handed to the function members. Those are called untested, so they must be
 * set before RegisterEvent lets events in.
 */
#include "platform/InfullRequestManager.h"

#include "engine/core/Log.h"
#include "events/EventTables.h"

void InfullRequestManager::Init() { CommonEvents().TriggerEvent(EVENT_SMALLGAME_INIT); }
void InfullRequestManager::ShowCrgePanel() { CommonEvents().TriggerEvent(EVENT_SHOW_CRGEPANEL); }
void InfullRequestManager::ShowCrgeGemPanel() { CommonEvents().TriggerEvent(EVENT_SHOW_CRGEGEMPANEL); }
void InfullRequestManager::OnInfullArchiveDone() { CommonEvents().TriggerEvent(EVENT_INFULL_ARCHIVE_DONE); }

void InfullRequestManager::OnInfullSuccess(const InfullResData& data) {
  CommonEvents().TriggerEvent(EVENT_INFULL_SUCCESS, data);
}

void InfullRequestManager::RegisterEvent() {
  EventHandler& events = CommonEvents();
  // Each pair of event and method here needs its match in UnRegisterEvent. A listener left behind
  // would still point to this object after it is gone.
  events.AddEventListener(EVENT_REQUIRE_ACCOUNTINFO, Action(this, &InfullRequestManager::OnEventRequireAccountInfo));
  events.AddEventListener(EVENT_INFULL_CLOSE, Action(this, &InfullRequestManager::OnEventInfullClose));
  events.AddEventListener(EVENT_INFULL_ARCHIVE, Action(this, &InfullRequestManager::OnEventInfullArchive));
}

void InfullRequestManager::UnRegisterEvent() {
  EventHandler& events = CommonEvents();
  // Each removal names the same event, object and method as its registration, so a change to one
  // list belongs in both.
  events.RemoveEventListener(EVENT_REQUIRE_ACCOUNTINFO, Action(this, &InfullRequestManager::OnEventRequireAccountInfo));
  events.RemoveEventListener(EVENT_INFULL_CLOSE, Action(this, &InfullRequestManager::OnEventInfullClose));
  events.RemoveEventListener(EVENT_INFULL_ARCHIVE, Action(this, &InfullRequestManager::OnEventInfullArchive));
}

void InfullRequestManager::OnEventRequireAccountInfo() {
  Log::Info("InfullRequestManager.OnEventRequireAccountInfo");
  m_requireAccountInfoFunc();
}

void InfullRequestManager::OnEventInfullClose() {
  Log::Info("InfullRequestManager.OnEventInfullClose");
  m_infullCloseFunc();
}

void InfullRequestManager::OnEventInfullArchive() {
  Log::Info("InfullRequestManager.OnEventInfullArchive");
  m_infullArchiveFunc();
}
