#pragma once

#include <string>

// Puts the text on the clipboard, and says so.
void CopyInLobby(const std::string& text);
