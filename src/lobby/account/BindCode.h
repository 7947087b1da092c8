#pragma once

#include <string>

// A bind code as players read it: its digits and its letters have a colour each, and it has no other characters.
std::string BindCodeText(const std::string& code);
// The player's own code is to be asked for anew.
bool HasBindCodeExpired();
