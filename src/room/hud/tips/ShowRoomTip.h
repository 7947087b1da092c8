#pragma once

#include <string>

// The main tip of the current room; outside one, nothing.
void ShowRoomTip(const std::string& text);
