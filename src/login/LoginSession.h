#pragma once

#include <string>

struct AppLoginResTail;
struct AppLoginResUserDef;

// The version tag and the device model, as logins and registrations send them.
std::string DeviceTag();

// Copy the parts of an account login's reply into the global state.
void StoreSession(const AppLoginResUserDef& user);
void StoreSession(const AppLoginResTail& tail);
