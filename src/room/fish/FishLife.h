#pragma once

#include <optional>
#include <string>
#include <vector>

#include "engine/core/Callback.h"
#include "engine/motion/Tween.h"
#include "engine/scene/Routine.h"
#include "events/EventUtils.h"

class GameObject;

// Owns what one life of a fish has taken or started, and frees each thing once, the newest first, when the life ends.
//   glow = life.Borrow("eff_glow_prefab");
//   life.After(2.5f, {this, &Boss::Roar});
//   life.Keep(Tweens::LocalMove(*glow, top, 1));
class FishLife {
 public:
  enum class Request { HiddenAimIcon, BlockedPopUps, CountOnSeat, SlowTime };

  // From the room's pool, to which it goes back inactive; empty when there is no such template.
  Ref<GameObject> Borrow(const std::string& key);
  // It is destroyed at the end.
  Ref<GameObject> Own(Ref<GameObject> object);
  // Frees a borrowed or owned object before the end.
  void Free(Ref<GameObject> object);

  // Gives the id of the timer.
  int After(float seconds, Action call);
  Tween AfterUnscaled(float seconds, Action call);
  Tween Keep(Tween tween);
  // It runs on while the fish's body is hidden.
  RoutineHandle Start(Routine routine);
  template <class T>
  void Listen(Callback<void(const T&)> onEvent) {
    EventUtils::AddListener<T>(onEvent);
    AtEnd([onEvent] { EventUtils::RemoveListener<T>(onEvent); });
  }
  void PlayMusic(const std::string& name, int weight);
  // Withdraws a request of this life, never that of another fish.
  void StopMusic(const std::string& name);
  void AtEnd(Action undo);

  // What a show asks of the room. Each counts once, however often it is asked for, and lasts until it is withdrawn or
  // the life ends.
  void HideAimIcon();
  void BlockPopUps();
  // Counts the show among those of the killer's seat; the own seat's bonus games wait for them.
  void CountOnSeat(int seat);
  void SlowTime(float scale);
  void Withdraw(Request request);

  // A show that goes on after its fish has gone holds the life open: nothing is freed, and the fish isn't used again,
  // until every hold has been released.
  void Hold() { ++holds_; }
  void Release();
  bool IsHeld() const { return holds_ > 0; }

  void End();
  // Whatever holds it.
  void EndNow();

 private:
  struct Debt {
    Action undo;
    Ref<GameObject> object{};
    std::string music{};
    std::optional<Request> request{};
  };

  bool Asks(Request request) const;
  void Settle(std::vector<Debt>::iterator debt);

  std::vector<Debt> debts_;
  int holds_ = 0;
  bool ending_ = false;
};
