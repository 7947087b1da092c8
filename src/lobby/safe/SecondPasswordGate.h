#pragma once

#include "net/records/lobby/PresentRecords.h"

// What follows when the server wants the second password, or has refused the one that was sent.
struct SecondPasswordGate {
  // No panel waits for the password any more. Once it has been entered, the present panel opens.
  static void ForgetWaiting();
  // `result` is a `SecondPasswordResult`.
  static void Refused(int result, int secondsLocked);
};
