/*
 * Decides which fish die and what they are worth, and settles the result. Haul rolls for the
 * netted fish, while SlayWithin spends a given number of points on those caught; both add victims
 * through Land, which also takes the fish out of the sea. FillUpTo can then raise the total.
 * Settle lets the hooks complete the head, pays, sends the result to the table and reports the
 * kills. Points adds up the victims anew on each call, so they must be complete before Settle.
 */
#include "localserver/room/play/Catch.h"

#include "data/profiles/ZQ_PropManage.h"
#include "data/tables/TbFishBaseConfig.h"
#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/Shows.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/ZQ_GameGlobalParam.h"

namespace localserver {

namespace {

constexpr uint8_t kNoMatchShot = 1;  // the field's name is the wrong way round
constexpr uint8_t kHasDrop = 1;
constexpr int kDrawsForAnExtreme = 2000;

// Each with its chance for a point of the dead fish's score.
struct Drop {
  uint16_t propId;
  double chance;
};
constexpr Drop kDrops[] = {
    {ZQ_PropManage::g_iRedGemID, 0.008},
    {ZQ_PropManage::m_sc_iLockFishCardID, 0.002},
    {ZQ_PropManage::m_sc_iLockScreenCardID, 0.002},
};

bool IsRelated(const Sea::Fish* fish) { return ZQ_GameGlobalParam::IsRelatedFish(fish->type); }

// A kill detail has 31 bits for its gold.
bool CanBeTold(const Prize& prize, int bet) {
  return prize.total <= Prize::kMostTotal && int64_t{prize.total} * bet <= INT32_MAX;
}

bool IsEmpty(const UdpDeadFishExtraInfoDef& drop) {
  return drop.sPropID1 == 0 && drop.sPropID2 == 0 && drop.sEquipmentID == 0 && drop.sExtraGoldNum == 0;
}

}  // namespace

Catch::Catch(Player& player, int messageType, int bet)
    : player(player),
      head{.cPos = player.seat, .cIsMatchShot = kNoMatchShot, .usBetValue = static_cast<uint32_t>(bet)},
      type_(messageType) {}

Catch Catch::OfBullet(Player& player, int bet) {
  return {player, PlaysForEnergy(player) ? FishMsg::UDP_PET_SHOT_NET_MSG : FishMsg::UDP_SHOT_NET_REQ_MSG, bet};
}

bool Catch::IsOfBullet() const {
  return type_ == FishMsg::UDP_SHOT_NET_REQ_MSG || type_ == FishMsg::UDP_PET_SHOT_NET_MSG;
}

void Catch::Haul(std::vector<Sea::Fish*> netted, double stake) {
  const Sea& sea = player.table->Get<Sea>();
  std::erase_if(netted, [&](const Sea::Fish* fish) {
    return sea.IsSentAway(*fish) && FishRules::Of(fish->type).family != Family::Plain;
  });
  Chance& chance = player.room.server.chance.Of("kills");
  // The fish that remain divide the whole stake among them, so this has to follow the removal
  // above.
  const double share = kReturn * stake / netted.size();
  const auto others = std::ranges::stable_partition(netted, IsRelated);
  HaulRelated({netted.begin(), others.begin()}, share);
  for (const Sea::Fish* fish : others) {
    if (const auto doom = player.Get<Gunner>().doomed.extract(fish->type)) {
      Slay(*fish, doom.mapped());
      continue;
    }
    // The prize is drawn before the roll and counts in the worth, so a larger one makes the catch
    // less likely: with a share of 0.5, a fish worth 10 has a chance of 0.05, and one worth 50 has
    // 0.01. Chance times worth thus stays at the share, as long as the share is no larger than the
    // worth.
    const Prize prize = DrawPrize(*fish);
    const int worth = ScoreOf(fish->type) + prize.total;
    if (worth > 0 && chance.Happens(share / worth)) Land(*fish, prize);
  }
}

// They die all together or not at all, and come first in the result, where the clients look for them.
void Catch::HaulRelated(const std::vector<Sea::Fish*>& related, double shareOfEach) {
  int worth = 0;
  bool isDoomed = false;
  for (const Sea::Fish* fish : related) {
    worth += ScoreOf(fish->type);
    isDoomed |= player.Get<Gunner>().doomed.erase(fish->type) > 0;
  }
  if (worth == 0) return;
  // One roll decides for the group, with its shares and its scores added up: scores of 5, 10 and
  // 15 at a share of 0.5 each give 1.5 / 30 = 0.05. A single doomed fish takes the others with it,
  // without a roll.
  if (!isDoomed && !player.room.server.chance.Of("kills").Happens(shareOfEach * related.size() / worth)) return;
  for (const Sea::Fish* fish : related) Land(*fish, {});
}

void Catch::Slay(const Sea::Fish& fish, Luck luck) { Land(fish, ChoosePrize(fish, luck)); }

Prize Catch::DrawPrize(const Sea::Fish& fish) const {
  constexpr int kAttempts = 100;
  const PrizeDraw& draw = FishRules::Of(fish.type).draw;
  if (!draw) return {};
  const Draw drawing{player.room.server.chance.Of("prizes"), player.table->Get<Bosses>().BaseOf(fish)};
  for (int attempt = 0; attempt < kAttempts; ++attempt) {
    if (Prize prize = draw(drawing); CanBeTold(prize, head.usBetValue)) return prize;
  }
  throw std::runtime_error(fmt::format("fish {} has no prize for a bet of {}", fish.type, head.usBetValue));
}

// The least or the greatest is only the extreme among kDrawsForAnExtreme draws, not a computed
// limit. Luck::Any keeps the first draw.
Prize Catch::ChoosePrize(const Sea::Fish& fish, Luck luck) const {
  Prize chosen = DrawPrize(fish);
  for (int draws = 1; luck != Luck::Any && draws < kDrawsForAnExtreme; ++draws) {
    Prize other = DrawPrize(fish);
    if (luck == Luck::Least ? other.total < chosen.total : other.total > chosen.total) chosen = std::move(other);
  }
  return chosen;
}

void Catch::Land(const Sea::Fish& fish, const Prize& prize) {
  Victim& victim = victims.emplace_back(Victim{.name = fish.Name(), .worth = ScoreOf(fish.type) + prize.total});
  const Win win{player.seat, fish.type, fish.mainId, fish.subId, static_cast<int>(head.usBetValue), prize};
  player.table->Get<Sea>().Remove(fish);
  // DropSomething replaces the whole drop record, so the show's gold must be set after it.
  if (IsOfBullet()) DropSomething(victim);
  if (FishRules::All().contains(win.fishType)) victim.drop.sExtraGoldNum = player.Get<Shows>().Begin(win);
}

void Catch::DropSomething(Victim& victim) {
  Chance& chance = player.room.server.chance.Of("drops");
  for (const Drop& drop : kDrops) {
    // The items are tried in turn, and the first that happens ends the search, so a fish drops one
    // at most. At a score of 10 the first has a chance of 0.08.
    if (!chance.Happens(drop.chance * ScoreOf(victim.name.sFishType))) continue;
    if (Grant(player.account, drop.propId, 1) == 1) victim.drop = {.sPropID1 = drop.propId, .cPropOneNum = 1};
    return;
  }
}

// Takes the dearest first and passes over what no longer fits: with 20 points, scores of 15, 10
// and 4 lose the 15 and the 4, and 1 point is left.
void Catch::SlayWithin(int points, std::vector<Sea::Fish*> caught, int winnerType, size_t most) {
  std::ranges::stable_sort(caught, std::greater(), [](const Sea::Fish* fish) { return ScoreOf(fish->type); });
  for (const Sea::Fish* fish : caught) {
    const int score = ScoreOf(fish->type);
    const bool isPlain = score > 0 && FishRules::Of(fish->type).family == Family::Plain;
    if (!isPlain || score > points || victims.size() == most) continue;
    points -= score;
    Land(*fish, {});
    victims.back().worth = 0;  // it is part of a win that has been reported
  }
  if (!victims.empty()) return;
  // FillUpTo needs at least one victim to put its gold on. This one has main id 0, for which Pay
  // gives no experience and ReportKills reports nothing.
  victims.push_back({.name = {.sFishType = static_cast<uint16_t>(ScoreOf(winnerType) == 0 ? winnerType : 0)}});
}

void Catch::FillUpTo(int points) {
  int lacking = std::max(points - Points(), 0);
  int left = std::ssize(victims);
  for (Victim& victim : victims) {
    // Dividing by the number of victims still to come leaves no remainder: 10 points over three go
    // as 3, 3 and 4.
    const int share = lacking / left--;
    victim.drop.sExtraGoldNum += share;
    lacking -= share;
  }
}

int Catch::Points() const {
  int points = 0;
  for (const Victim& victim : victims) {
    const int type = victim.name.sFishType;
    points += head.uiPhoneAwardPoolAdd == 0 ? ScoreOf(type) : TbFishBaseConfig::Instance->GetFishGoldNum(type);
    points += victim.drop.sExtraGoldNum;
  }
  return points;
}

void Catch::Settle() {
  // Hooks write into the head, as a match does with its points, so they must run before it is
  // sent. Kills are reported last, so points that a mission earns by them show only in a later
  // catch.
  RoomHooks::Raise(&RoomHooks::Row::closingCatch, player, *this);
  Pay();
  for (Player* listener : player.table->Players()) SendTo(*listener);
  ReportKills();
}

// A fish whose score varies gives the experience of its least.
void Catch::Pay() {
  if (victims.empty()) return;
  PayWin(player, int64_t{Points()} * head.usBetValue);
  RoomHooks::Raise(&RoomHooks::Row::catchPaid, player, *this);
  for (const Victim& victim : victims) {
    if (victim.name.iFishMainID == 0) continue;
    player.account.experience += TbFishBaseConfig::Instance->GetFishGoldNumInProFiles(victim.name.sFishType, true);
  }
}

void Catch::SendTo(Player& listener) const {
  UdpShotNetReqDef counted = head;
  counted.cFishNum = victims.size();
  std::vector<UdpShotDeadFishInfoDef> dead;
  std::vector<UdpDeadFishExtraInfoDef> drops;
  for (const Victim& victim : victims) {
    dead.push_back(victim.name);
    if (IsEmpty(victim.drop)) continue;
    // The flag marks which of the dead have a drop record; the records go out in the same order,
    // without the empty ones.
    dead.back().cExtraInfo = kHasDrop;
    drops.push_back(victim.drop);
  }
  listener.SendFish(type_, counted, dead, drops);
}

void Catch::ReportKills() const {
  for (const Victim& victim : victims) {
    if (victim.name.iFishMainID == 0) continue;
    RoomHooks::Raise(&RoomHooks::Row::fishKilled, player,
                     {.fishType = victim.name.sFishType,
                      .points = victim.worth,
                      .bet = static_cast<int>(head.usBetValue),
                      .mainId = static_cast<int>(victim.name.iFishMainID)});
  }
}

}  // namespace localserver
