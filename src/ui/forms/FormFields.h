#pragma once

#include <string>

#include "ui/dialogs/MessageCallBack.h"

class UIInput;

// What the account's forms share that go over the lobby's message channel.
namespace account_forms {

// A locked field is grey, and can't be typed in.
void SetLocked(UIInput& input, bool locked);

// Shows a complaint, if there is one.
bool IsFine(const std::string& complaint);

// Whether the play time of that number's owner is limited.
bool IsMinor(const std::string& idNumber);
// Sends the form. When the identity number is that of a minor, it asks first.
void SendForOwner(const std::string& idNumber, MessageCallBack send);

}  // namespace account_forms
