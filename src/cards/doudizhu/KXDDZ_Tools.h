#pragma once

#include "cards/CardGameTools.h"

// The table's waits and holds, and the handles of those waits that a button ends early.
class KXDDZ_Tools : public SceneTools<KXDDZ_Tools> {
 public:
  static inline RoutineHandle playWait;
  static inline RoutineHandle bidWait;
  static inline RoutineHandle prizeAnimation;

  void StopPointCoroutine();  // the bid wait
  void StopDealCoroutine();   // the play wait

 private:
  void Reconnect() override;
  void SendSaveRequest() override;
};
