#pragma once

#include <optional>
#include <string>
#include <vector>

// What the lobby, the rooms and the card games say of a purchase in the same words.
namespace payments {

inline constexpr const char* kReceived = "充值成功，获得";

// The gun that an item brings, and for how many days; both 0 when it brings none.
struct BoughtGun {
  int id = 0;
  int days = 0;
};
BoughtGun GunOf(int itemId);

// A new VIP level brings a gun of its own, which doesn't count.
inline bool IsRenewal(int addedGuns, bool vipRose) { return addedGuns - vipRose < 1; }

// Gold is given as the server counts it.
std::string GoldText(int64_t gold);
std::string GemsText(int gems);
std::string BonusGemsText(int gems);  // empty without any
std::string MonthCardText(int64_t gold, int gems);
std::string WingText(int itemId, bool isRenewal);
// Empty unless the item is a gold package. It also takes the package's background as the player's.
std::string TakeGoldPackage(int itemId);

// The texts of a waiting window. The first begins them all, and names a package of points.
std::string ReceivedText(int itemId);
std::string GunText(BoughtGun gun, bool isRenewal);
std::string MoneyText(int itemId, int64_t gold, int gems);

// A VIP level's gift as ids and counts, gold first; nothing when the item is no such gift.
using Gift = std::vector<std::pair<int, int>>;
std::optional<Gift> PrivilegeGiftOf(int itemId);
// Counts a daily gift of a higher level, and gives what it holds beside gold and gems; empty for any other item.
Gift TakeDailyGift(int itemId);
int GiftLevelOf(int itemId);  // 0 for any other item

}  // namespace payments
