#pragma once

namespace rules {

// The item of a "daily" gift, which VIP levels from the ninth on can buy, is this and the level. The lobby's script
// asks for it so, too.
inline constexpr int kItemsOfDailyGifts = 9100;

}  // namespace rules
