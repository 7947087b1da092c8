#pragma once

#include <memory>
#include <vector>

#include "engine/core/ListenerList.h"
#include "engine/scene/Component.h"

namespace Common::Util {

class IGCTimerEvent {
 public:
  virtual ~IGCTimerEvent() = default;
  virtual void OnTimer(int iTimerID) = 0;
};

// Timers under numbers of the owner's choice. They run on scaled time while their object is active, and each expires
// at most once a frame, the newest first.
class GCTimer : public Component {
 public:
  struct GCTimerIterm {
    int m_iTimeID = 0;
    float m_fTime = 0;
    int m_iLoop = 0;  // how often it expires; 0 or less is for ever
    float m_fCurTime = 0;
    int m_iCurLoop = 0;

    GCTimerIterm(int iTimeID, float fTime, int iLoop) : m_iTimeID(iTimeID), m_fTime(fTime), m_iLoop(iLoop) {}
    void Init(int iTimeID, float fTime, int iLoop) { *this = {iTimeID, fTime, iLoop}; }
  };

  // One that runs already starts anew.
  virtual void SetTimer(int iTimeID, float fTime, int iLoop);
  virtual void KillTimer(int iTimeID);
  virtual void KillAllTimer() { m_listTimers.clear(); }

  void AddListen(IGCTimerEvent& timeListern) { m_listTimeListen.AddOnce({&timeListern, &IGCTimerEvent::OnTimer}); }
  void RemoveListen(IGCTimerEvent& timeListern) { m_listTimeListen.Remove({&timeListern, &IGCTimerEvent::OnTimer}); }
  void RemoveAllListen() { m_listTimeListen.Clear(); }
  // One more receiver, which comes after the listeners.
  void SetDeleget(Callback<void(int)> delegateListen) { m_delegateListen = delegateListen; }
  void OnTimer(int iTimerID);

 private:
  void Update() override;
  void Advance(const std::shared_ptr<GCTimerIterm>& timer);

  std::vector<std::shared_ptr<GCTimerIterm>> m_listTimers;
  Event<int> m_listTimeListen;
  Callback<void(int)> m_delegateListen;
};

}  // namespace Common::Util

using Common::Util::GCTimer;
using Common::Util::IGCTimerEvent;
