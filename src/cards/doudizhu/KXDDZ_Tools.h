#pragma once

#include "cards/CardGameTools.h"

// The table's waits and holds.
class KXDDZ_Tools : public SceneTools<KXDDZ_Tools> {
 public:
  static inline RoutineHandle prizeAnimation;

  // The waits for a bid and for a play do nothing at their end: they are for scripts that replace `WaitForSec`.
  static inline RoutineHandle playWait;
  static inline RoutineHandle bidWait;
  void StopPointCoroutine();
  void StopDealCoroutine();

 private:
  void Reconnect() override;
  void SendSaveRequest() override;
};
