#pragma once

#include "app/Singleton.h"
#include "events/EventHandler.h"

namespace Framework::EventSystem {

using ::IEventListener;

// The framework's two tables: one for the application's focus, pause and end, one for panels that show and hide.
class EventManager : public Singleton<EventManager> {
 public:
  EventHandler& FRAME_HANDLER() { return m_frameHandler; }
  EventHandler& COMMON_HANDLER() { return m_commonHandler; }
  void ReleaseCommonHandler() { m_commonHandler.CleanUp(); }

 private:
  EventHandler m_frameHandler;
  EventHandler m_commonHandler;
};

}  // namespace Framework::EventSystem

namespace Common::Util::EventSystem {

using ::IEventListener;

struct EventSystemDefine {
  static constexpr const char* EventTest = "event_test";
};

class EventManager : public EventHandler {
 public:
  const Table& EventDic() const { return mEventDic; }
  void RemoveAllEventListener(const std::string& eventType) { mEventDic.erase(eventType); }
};

// Where the payments and the card games hear each other, and scripts of a change of the picture quality.
class EventDispatcher : public Singleton<EventDispatcher> {
 public:
  EventManager& MainEventManager() { return eventCommonManager; }

 private:
  EventManager eventCommonManager;
};

}  // namespace Common::Util::EventSystem

inline EventHandler& ApplicationEvents() { return Framework::EventSystem::EventManager::GetInstance().FRAME_HANDLER(); }

inline EventHandler& CommonEvents() {
  return Common::Util::EventSystem::EventDispatcher::GetInstance().MainEventManager();
}
