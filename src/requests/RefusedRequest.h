#pragma once

#include <string>

#include "engine/core/Callback.h"

class Value;

// What every receiver of the web channel makes of the inside message "baseErrorInfo", whose content this is: the
// request is over, `handle` gets its type, the error's code and its text, and whoever waits for the request hears that
// it failed.
void TakeRefusal(const Value& content, const Callback<void(int, int, const std::string&)>& handle);

// Whether the player must log in again after it.
bool EndsTheSession(int errorCode);

// False for a request that was only sent twice, of which the player needn't hear.
bool LogRefusal(int request, int errorCode, const std::string& text);
