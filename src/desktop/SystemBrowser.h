#pragma once

#include <string>

// Opens a web page in the desktop's browser. Where none can be started, the player is told, and may copy the address,
// unless that holds his login.
void OpenInSystemBrowser(const std::string& address);
