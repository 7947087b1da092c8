#pragma once

struct AppLoginResTail;
struct AppLoginResUserDef;

// Copy the parts of an account login's reply into the global state.
void StoreSession(const AppLoginResUserDef& user);
void StoreSession(const AppLoginResTail& tail);
