#pragma once

// The functions that a build and a server may offer: each is the number of a bit in their masks.
enum class FUNC_TYPE_OPEN {
  FISH_PET = 0,
  MATCH = 2,
  ALL_MATCH = 4,
  WORLD_BOSS = 5,
  MONSTER = 6,
  OPEN_PIG = 7,
  CARNIVAL = 8,
};

// Where a recharge was started. The server takes it as a number.
enum RECRGE_SOURCE : int {
  SOURCE_LOBBY_START = 1,
  SOURCE_LOBBY_SHOP = 2,
  SOURCE_GAME_CLICK_MONEY = 20,
  SOURCE_GAME_NORMAL_GUN = 21,
  SOURCE_GAME_99_GUN = 22,
  SOURCE_GAME_CLICK_PROP = 100,
  SOURCE_GAME_BUY_AUTO_PROP = 101,
};

// What the skill of a gun or a wing adds a percentage to: the `skillType` of the bonus operations.
enum BonusType : int {
  kBonusCoinPurchase = 1,
  kBonusNobleGift,
  kBonusVip,
  kBonusDailySign,
  kBonusPiggyBank,
  kBonusJackpotWheel,
  kBonusFortune,
  kBonusFreeLottery,
};

// What `getSmallGameState` answers, unless it passes on a state of the server's own.
enum SmallGameState : int { kSmallGameClosed = 0, kSmallGameOpen = 1, kSmallGameUnlisted = 3, kSmallGameNoServer = 4 };
