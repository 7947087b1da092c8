#pragma once

#include <array>
#include <string>

namespace rules {

// The item of a "daily" gift, which VIP levels from the ninth on can buy, is this and the level. The lobby's script
// asks for it so, too.
inline constexpr int kItemsOfDailyGifts = 9100;
inline constexpr int kFirstLevelOfDailyGifts = 9;
// How often a week each level's is sold, as its page promises.
inline constexpr std::array kDailyGiftsAWeek{2, 3, 4, 4, 3, 3, 4};

// The login parameter that tells how many have been bought this week.
inline std::string DailyGiftsBought(int level) { return "daily gifts of VIP " + std::to_string(level); }

// The one that tells when that week ends, in Unix seconds.
inline constexpr const char* kEndOfWeek = "end of the week of daily gifts";

}  // namespace rules
