#pragma once

#include <string>

#include "ui/dialogs/MessageCallBack.h"

class GameObject;
class UIInput;

// What the account's forms share that go over the lobby's message channel.
namespace account_forms {

// A locked field is grey, and can't be typed in.
void SetLocked(UIInput& input, bool locked);

// Gives the keyboard to the first field that can be typed in.
void TakeKeyboard(GameObject& form);

// Shows a complaint, if there is one.
bool IsFine(const std::string& complaint);

// Sends the form. When the identity number is that of a minor, it asks first.
void SendForOwner(const std::string& idNumber, MessageCallBack send);
// The server has accepted the owner with the number in that field. The play time of a minor is limited from now on.
void TakeOwner(const UIInput& idNumber);

}  // namespace account_forms
