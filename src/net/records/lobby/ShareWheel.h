#pragma once

// The wheel that turns once a day after the game has been shared: what request and reply 184 say.
namespace share_wheel {

enum Type { kShared = 1, kDraw = 2 };
// In the reply to `kShared` it takes the place of the prize's id.
enum State { kNotShared = 0, kMayDraw = 1, kHasDrawn = 2, kLimitReached = 3 };

}  // namespace share_wheel
