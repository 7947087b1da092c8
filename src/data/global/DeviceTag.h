#pragma once

#include <string>

// The version tag and the device model, as logins and registrations send them.
std::string DeviceTag();
