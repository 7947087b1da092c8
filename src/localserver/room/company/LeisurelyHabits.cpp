#include "localserver/room/company/LeisurelyHabits.h"

#include "localserver/room/bosses/Bosses.h"
#include "localserver/room/bosses/FishRules.h"
#include "localserver/room/company/Cast.h"
#include "localserver/room/company/Company.h"
#include "localserver/room/session/RoomRules.h"
#include "models/room/ZQ_GameGlobalParam.h"

namespace localserver {

namespace {

// As the chat panel numbers them.
enum Phrase { kNothing, kHello, kWellDone, kMine, kAlmost, kGoodLuck, kGoodbye };

constexpr int kLeastShotsLeft = 30;      // that its purse must pay for
constexpr double kChanceToGreet = 0.3;   // and to say goodbye
constexpr double kChanceToRegret = 0.3;  // a special fish that got away
constexpr int kShotsToRegret = 25;
constexpr int kShotsForAShow = 12;  // that a special fish takes at the least

constexpr Vec2 kInView{8, 4.2f};  // from the middle of the screen
constexpr float kWidthOfWay = 0.45f;
constexpr int kMostWeight = 60;
constexpr float kNearby = 3;

bool IsSpecial(const Sea::Fish& fish) { return FishRules::Of(fish.type).family != Family::Plain; }

// What a person has paid for or shoots at is his. What the whole table awaits, or what empties the sea, is for all of
// them.
bool IsForPersons(const Sea::Fish& fish, int frame) {
  const FishRules::Row& rules = FishRules::Of(fish.type);
  const bool isHis = fish.origin == Sea::Origin::Gourd || (IsSpecial(fish) && fish.isSought);
  const bool isAwaited = rules.announce || fish.FramesSwum(frame) < rules.framesInTheDistance;
  return isHis || isAwaited || rules.clearsSea || rules.alone;
}

}  // namespace

LeisurelyHabits::LeisurelyHabits(Player& player)
    : player_(player),
      standIn_(player.Get<StandIn>()),
      chance_(player.room.server.chance.Of("company")),
      ticksToStay_(TicksWithin(240, 780)),
      ticksToRest_(TicksWithin(2, 6)) {
  if (!chance_.Happens(kChanceToGreet)) return;
  phrase_ = kHello;
  ticksToSpeak_ = TicksWithin(2, 5);
}

int LeisurelyHabits::TicksWithin(double leastSeconds, double mostSeconds) const {
  return ToInt((leastSeconds + (mostSeconds - leastSeconds) * chance_.Fraction()) * kTicksASecond);
}

void LeisurelyHabits::Tick() {
  Speak();
  if (BalanceOf(player_) < int64_t{kLeastShotsLeft} * player_.Get<Gunner>().bet) Depart();
  if (--ticksToStay_ <= 0) return TakeLeave();
  if (--ticksToNextBet_ <= 0) {
    ticksToNextBet_ = TicksWithin(150, 480);
    standIn_.ChangeBet(player_.table->Get<Company>().BetFor(Cast::TasteOf(player_.account) + chance_.Range(-1, 2)));
  }
  Play();
}

void LeisurelyHabits::Applaud() {
  if (phrase_ != kNothing) return;
  phrase_ = chance_.Happens(0.5) ? kWellDone : kGoodLuck;
  ticksToSpeak_ = TicksWithin(1, 3);
}

void LeisurelyHabits::Speak() {
  if (phrase_ == kNothing || player_.table->Get<Bosses>().IsShowWatched() || --ticksToSpeak_ > 0) return;
  standIn_.Say(std::exchange(phrase_, kNothing));
}

void LeisurelyHabits::TakeLeave() {
  constexpr int kTicksOfFarewell = 5 * kTicksASecond;  // in which its last coins arrive
  if (!standIn_.IsIdle()) return;
  if (++ticksOfFarewell_ == 1 && chance_.Happens(kChanceToGreet)) standIn_.Say(kGoodbye);
  if (ticksOfFarewell_ == kTicksOfFarewell) player_.Leave();
}

void LeisurelyHabits::Play() {
  if (ticksToRest_ > 0) {
    --ticksToRest_;
    if (ticksToRest_ == 0) ticksOfBurst_ = TicksWithin(2, 14);
  } else if (--ticksOfBurst_ <= 0) {
    ticksToRest_ = chance_.Happens(0.1) ? TicksWithin(8, 20) : TicksWithin(0.5, 4);
  } else if (ticksOfBurst_ % StandIn::kTicksBetweenShots == 0) {
    Fire();
  }
}

// A special fish is let go, unless it is time for a show.
void LeisurelyHabits::Fire() {
  const std::vector<Sea::Fish*> last = player_.table->Get<Sea>().Find({prey_});
  const Sea::Fish* prey = last.empty() ? nullptr : last.front();
  if (!prey || !IsFairGame(*prey)) {
    const bool gotAway = prey && IsSpecial(*prey) && shotsAtPrey_ >= kShotsToRegret;
    if (gotAway && phrase_ == kNothing && chance_.Happens(kChanceToRegret)) phrase_ = kAlmost;
    shotsAtPrey_ = 0;
    prey = ChoosePrey();
  }
  if (!prey) return;
  prey_ = prey->Name();
  ++shotsAtPrey_;
  const Sea::Fish& target = FirstOnTheWayTo(*prey);
  const bool isOurs = !IsForPersons(target, player_.table->Get<Sea>().Frame());
  const bool wins =
      IsSpecial(target) && isOurs && shotsAtPrey_ >= kShotsForAShow && player_.table->Get<Company>().TakeGreatWin();
  if (wins) player_.Get<Gunner>().doomed[target.type] = Luck::Any;
  standIn_.FireAt(target, IsSpecial(target) && !wins);
}

// The more it pays and the nearer it is, the likelier.
const Sea::Fish* LeisurelyHabits::ChoosePrey() const {
  const Sea& sea = player_.table->Get<Sea>();
  std::vector<const Sea::Fish*> game = sea.Seen();
  std::erase_if(game, [&](const Sea::Fish* fish) { return !IsFairGame(*fish); });
  if (game.empty()) return nullptr;
  std::vector<int> weights;
  for (const Sea::Fish* fish : game) {
    const int worth = IsSpecial(*fish) ? kMostWeight : std::min(ScoreOf(fish->type), kMostWeight);
    const float distance = glm::distance(sea.PlaceOf(*fish), standIn_.PlaceOfGun());
    weights.push_back(1 + ToInt(100 * (worth + 5) / (kNearby + distance)));
  }
  return game[chance_.Weighted(weights)];
}

// It joins in against a boss that has the sea to itself, though only for show.
bool LeisurelyHabits::IsFairGame(const Sea::Fish& fish) const {
  const Sea& sea = player_.table->Get<Sea>();
  const bool isLeftAlone = IsForPersons(fish, sea.Frame()) && !FishRules::Of(fish.type).alone;
  if (!sea.IsSeen(fish) || isLeftAlone) return false;
  const Vec2 place = glm::abs(sea.PlaceOf(fish));
  return place.x < kInView.x && place.y < kInView.y && !ZQ_GameGlobalParam::IsRelatedFish(fish.type);
}

// A bullet takes what it meets first.
const Sea::Fish& LeisurelyHabits::FirstOnTheWayTo(const Sea::Fish& prey) const {
  const Sea& sea = player_.table->Get<Sea>();
  const Vec2 gun = standIn_.PlaceOfGun();
  const Vec2 way = sea.PlaceOf(prey) - gun;
  const Vec2 direction = glm::normalize(way);
  const Sea::Fish* first = &prey;
  float nearest = glm::length(way);
  for (const Sea::Fish* fish : sea.Seen()) {
    const Vec2 to = sea.PlaceOf(*fish) - gun;
    const float ahead = glm::dot(to, direction);
    const float aside = std::abs(to.x * direction.y - to.y * direction.x);
    if (ahead <= 0 || ahead >= nearest || aside > kWidthOfWay || !IsFairGame(*fish)) continue;
    first = fish;
    nearest = ahead;
  }
  return *first;
}

}  // namespace localserver
