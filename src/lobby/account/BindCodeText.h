#pragma once

#include <string>

// A bind code as players read it: its digits and its letters have a colour each, and it has no other characters.
std::string BindCodeText(const std::string& code);
