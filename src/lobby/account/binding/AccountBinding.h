#pragma once

#include "engine/core/Callback.h"

struct GetAwardStruct;

namespace lobby {

// Whether an account of the operator's own stands behind the login.
bool IsAccountBound();
// Opens the form that is still missing for it, or sends what a one-key login has told already.
void OpenBindingForm();
// Tells what has been paid for it, if anything has.
void ShowBindingReward(const GetAwardStruct& reward, Action closed = {});

}  // namespace lobby
