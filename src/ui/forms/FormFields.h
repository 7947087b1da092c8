#pragma once

#include <string>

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

}  // namespace account_forms
