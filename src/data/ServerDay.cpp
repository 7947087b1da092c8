/*
 * Moves the told end of the day forward in whole days once it has passed.
 */
#include "data/ServerDay.h"

#include "app/util/TimeUtil.h"
#include "data/LoginParameters.h"

namespace {

constexpr int kSecondsOfDoubt = 3;  // the two clocks agree only to the second

}  // namespace

int ServerDay::End() {
  const int told = LoginParameters::Get(kEnd);
  const int past = TimeUtil::serverRealTimeStamp() - told - kSecondsOfDoubt;
  // Ten seconds past the end, past is 7 and one day is added.
  return told == 0 || past < 0 ? told : told + (past / kSecondsADay + 1) * kSecondsADay;
}

bool ServerDay::HasEnded() { return End() != LoginParameters::Get(kEnd); }
