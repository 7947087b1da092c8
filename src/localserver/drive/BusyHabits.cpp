#include "localserver/drive/BusyHabits.h"

#include "data/profiles/ZQ_PropManage.h"
#include "localserver/room/skills/StandInWeapons.h"
#include "net/records/room/PropRecords.h"
#include "net/records/room/SeatRecords.h"

namespace localserver {

namespace {

constexpr int kTicksBetweenBets = 300;
constexpr int kTicksBetweenCards = 1100;
constexpr int kTicksBetweenChats = 700;

Chance& ChanceOf(Player& player) { return player.room.server.chance.Of("stand-ins"); }

}  // namespace

BusyHabits::BusyHabits(Player& player) : player_(player), standIn_(player.Get<StandIn>()) { ChangeBet(); }

void BusyHabits::Tick() {
  // Counts on even while `plays` is false, so the rhythm isn't reset by a pause. Several actions
  // can share a tick: at 2100 both the chat and the bet are due.
  ++ticks_;
  if (!plays) return;
  player_.Get<StandInWeapons>().Play();
  if (ticks_ % kTicksBetweenChats == 0) Chat();
  if (ticks_ % StandIn::kTicksBetweenShots == 0) Fire();
  if (ticks_ % kTicksBetweenBets == 0) ChangeBet();
  if (ticks_ % kTicksBetweenCards == 0) UseCard();
}

// At a fish that it is sure to kill, else at any.
void BusyHabits::Fire() {
  const std::vector<const Sea::Fish*> seen = player_.table->Get<Sea>().Seen();
  if (seen.empty()) return;
  const auto& doomed = player_.Get<Gunner>().doomed;
  const auto prey = std::ranges::find_if(seen, [&](const Sea::Fish* fish) { return doomed.contains(fish->type); });
  // The first doomed fish in sight is taken; chance decides only when there is none.
  standIn_.FireAt(prey != seen.end() ? **prey : *ChanceOf(player_).OneOf(seen));
}

void BusyHabits::Chat() {
  constexpr int kPhrases = 5;  // without the goodbye
  Chance& chance = player_.room.server.chance.Of("chat");
  if (chance.Happens(0.5)) return standIn_.Say(chance.Range(1, kPhrases + 1));
  standIn_.ShowFace(chance.Range(1, PlayerExpressionReqDef::kExpressions + 1));
}

void BusyHabits::ChangeBet() {
  constexpr std::array kBets = {10, 20, 50, 100};
  standIn_.ChangeBet(ChanceOf(player_).OneOf(kBets));
}

void BusyHabits::UseCard() {
  constexpr uint16_t kCard = ZQ_PropManage::m_sc_iLockFishCardID;
  // The purchase is sent first, because the use that follows in the same tick needs the card.
  if (player_.account.PropCount(kCard) == 0) standIn_.Send(FishMsg::UDP_BUY_PROP_REQ, BuyPropReq{.usBuyPropID = kCard});
  standIn_.Send(FishMsg::UDP_USE_PROP_REQ, UsePropReq{.iPropID = kCard});
}

}  // namespace localserver
