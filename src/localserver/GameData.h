#pragma once

namespace localserver {

// The server goes by the game's own tables and profiles. This loads them, unless a client in this process has.
void NeedGameData();
bool HasGameData();

}  // namespace localserver
