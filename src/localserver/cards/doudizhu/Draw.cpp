// The reward pool: wins as the landlord fill it, and a draw empties it for a prize of the tier that it has reached.

#include "localserver/cards/doudizhu/DouDizhu.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"

using namespace KXDDZ;

namespace localserver::doudizhu {

namespace {

constexpr int kWinsForADraw = 3;
constexpr int kPoolPercentOfAWin = 20;  // which the house adds; the win itself stays whole

constexpr std::array<int64_t, 5> kThresholds = {0, 1'000, 3'000, 8'000, 20'000};
constexpr int kGoldPrize = KXDDZ_PROP_COIN, kRubyPrize = KXDDZ_PROP_RUBY;
constexpr std::array<int32_t, 6> kPrizeKinds = {kGoldPrize, kRubyPrize, kGoldPrize, kRubyPrize, kGoldPrize, kGoldPrize};
constexpr std::array<std::array<int32_t, 6>, kThresholds.size()> kPrizeAmounts = {{
    {200, 1, 400, 2, 800, 1'500},
    {800, 2, 1'200, 4, 2'000, 5'000},
    {2'000, 5, 3'000, 10, 6'000, 12'000},
    {5'000, 10, 8'000, 20, 15'000, 30'000},
    {12'000, 25, 20'000, 50, 40'000, 80'000},
}};
const std::vector<int> kPrizeWeights = {28, 20, 26, 10, 12, 4};

void ListTiers(CardPlayer& player) {
  std::vector<OnePageInfo> tiers;
  for (size_t tier = 0; tier < kThresholds.size(); ++tier) {
    tiers.push_back({kPrizeKinds, kPrizeAmounts[tier], static_cast<int32_t>(kThresholds[tier])});
  }
  player.Send(KXDDZ_Msg::KXDDZ_LOTT_ALLINFO_MSG, KXDDZLottAllInfoRes{}, tiers);
}

// The tier that the request names isn't believed.
void Draw(CardPlayer& player) {
  DouDizhuCareer& career = player.account.Get<DouDizhuCareer>();
  if (career.landlordWins < kWinsForADraw) {
    return player.Send(KXDDZ_Msg::KXDDZ_AWARD_RES, KXDDZAwardRes{.bResult = KXDDZAwardRes::kNoChance});
  }
  const uint8_t tier = TierOfPool(career.pool, kThresholds);
  const size_t prize = player.game.server.chance.Of("doudizhu draw").Weighted(kPrizeWeights);
  const int kind = kPrizeKinds[prize];
  const int32_t amount = Grant(player.account, kind == kRubyPrize ? kGems : kGold, kPrizeAmounts[tier][prize]);
  career.landlordWins = career.pool = 0;
  player.Send(KXDDZ_Msg::KXDDZ_AWARD_RES, KXDDZAwardRes{.bAwardLv = tier, .iAwardID = kind, .iAwardNum = amount});
  SendDrawProgress(player);
}

// The client learns of it when the account next comes to the table.
void FillPool(ControlCall& call) {
  DouDizhuCareer& career = call.Who().Get<DouDizhuCareer>();
  career.landlordWins = kWinsForADraw;
  career.pool = call.At<int>(1);
}

const Controls kControls = {{"fill_landlord_pool", FillPool}};
const DouDizhuHandlers kHandlers = {
    {KXDDZ_Msg::KXDDZ_LOTT_ALLINFO_MSG, ListTiers},
    {KXDDZ_Msg::KXDDZ_AWARD_REQ, Draw},
};

}  // namespace

void AddLandlordWin(Account& account, int64_t goldWon) {
  DouDizhuCareer& career = account.Get<DouDizhuCareer>();
  ++career.landlordWins;
  career.pool = std::min<int64_t>(career.pool + goldWon * kPoolPercentOfAWin / 100, INT32_MAX);
}

void SendDrawProgress(CardPlayer& player) {
  const DouDizhuCareer& career = player.account.Get<DouDizhuCareer>();
  player.Send(KXDDZ_Msg::KXDDZ_LOTT_MAININFO_MSG, KXDDZLottMainInfo{.iAwardPoolMoney = career.pool,
                                                                    .iNowIntoTimes = career.landlordWins,
                                                                    .iAllIntoTimes = kWinsForADraw});
}

}  // namespace localserver::doudizhu
