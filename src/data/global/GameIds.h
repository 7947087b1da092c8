#pragma once

// By which the operator's servers know this game. The small games have ids of their own, which the server lists.
inline constexpr int kFishingGameId = 249;
