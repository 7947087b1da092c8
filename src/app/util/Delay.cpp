/*
 * Runs delays as scheduled calls that end in a `DelayFunc`, which shows or hides the object. A
 * flag set at the end of a delay tells the next `OnEnable` to start another. Since showing an
 * object itself enables it, the flag must be down at that moment, or the delay would never end.
 */
#include "app/util/Delay.h"

void DelayBase::Stop() {
  CancelAllLater();
  m_bFlag = true;
}

// The flag comes last, so that this activation isn't delayed in turn.
void DelayBase::DelayFunc() {
  SetVisible(true);
  m_bFlag = true;
}

void DelayBase::InvokeDelayFunc1() {
  ScheduleDelayFunc();
  SetVisible(false);
}

void DelayBase::OnEnable() {
  // Clears the flag before replaying, so the appearance that ends this delay passes through.
  if (std::exchange(m_bFlag, false)) Replay();
}

void Framework::Components::Delay::Replay() {
  Later(&Delay::ScheduleDelayFunc, kMoment);
  SetVisible(false);
}

namespace Common::Util {

Routine Delay::InvokeDelayFunc() {
  co_await Wait::EndOfFrame();
  InvokeDelayFunc1();
}

void DelayAfter::Hide() {
  // In a ring the call comes back to a link that is still hiding, and stops here.
  if (std::exchange(hiding_, true)) return;
  SetVisible(false);
  for (const Ref<DelayAfter>& follower : delayAfters) {
    if (follower) follower->Hide();
  }
  hiding_ = false;
}

void DelayAfter::DelayFunc() {
  SetVisible(true);
  for (const Ref<DelayAfter>& follower : delayAfters) {
    // Delays add up along the chain: with 1 second each, the second follower appears 2 seconds
    // after the head.
    if (follower) follower->InvokeDelayFunc1();
  }
  m_bFlag = true;
}

void DelayAfter::Start() {
  if (!bFirstOpen) return;
  Hide();
  ScheduleDelayFunc();
}

void DelayAfter::OnEnable() {
  if (bFirstOpen) DelayBase::OnEnable();
}

void DelayHide::DelayFunc() {
  SetVisible(false);
  m_bFlag = true;
}

void DelayObject::OnEnable() {
  if (!std::exchange(m_bNeedDelay, false)) return;
  Reschedule(&DelayObject::DelayShow, DelayBase::kMoment);
}

void DelayObject::DelayShow() {
  SetVisible(false);
  Reschedule(&DelayObject::DelayFunc, DelayTime);
}

void DelayObject::DelayFunc() {
  SetVisible(true);
  // Set after the object is shown, so that this activation isn't taken for a new one.
  m_bNeedDelay = true;
}

void Simple_Delay::Start() {
  SetTreeActive(false);
  Later(&Simple_Delay::DelayFunc, delayTime);
}

void Simple_Delay::SetTreeActive(bool active) {
  // The tree is gathered before anything is switched, because switching may run code that changes
  // it. The references are checked again for objects that have gone meanwhile.
  std::vector<Ref<GameObject>> tree;
  gameObject->Walk(Search::All, [&](GameObject& object) {
    tree.push_back(&object);
    return true;
  });
  for (const Ref<GameObject>& object : tree) {
    if (object) object->SetActive(active);
  }
}

void DelayController::StopDelay() {
  std::vector<Ref<DelayBase>> all(delayNews.begin(), delayNews.end());
  all.insert(all.end(), delays.begin(), delays.end());
  for (const Ref<DelayBase>& delay : all) {
    if (!delay) continue;
    delay->CancelAllLater();
    delay->m_bFlag = false;  // showing it with the flag set would start the delay anew
    delay->DelayFunc();
  }
}

void DelayController::Awake() {
  delayNews = gameObject->GetAllBelow<DelayNew>();
  delays = gameObject->GetAllBelow<Delay>();
}

}  // namespace Common::Util
