/*
 * Gathers the hooks that features register through HudHooks objects, and answers the mediator's
 * questions by asking them in turn until one says yes. It also holds the helpers with which
 * handlers read their content and explain refusals.
 */
#include "room/hud/HudRoutes.h"

#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/hud/bar/ZQ_OperationPanel.h"
#include "room/hud/tips/ShowRoomTip.h"

namespace {

std::vector<HudHooks::Hooks>& AllHooks() {
  // Created on first use, because HudHooks constants in several files may register during static
  // initialization, which has no fixed order between files.
  static std::vector<HudHooks::Hooks> all;
  return all;
}

}  // namespace

HudHandler::HudHandler(ZQ_UIMediator& ui) : ui(ui), me(room::Me()), table(*ui.tableItem()), room(*ui.globalParam()) {}

void HudHandler::Explain(const Refusals& refusals, int number, const char* otherwise) {
  const auto found = refusals.find(number);
  if (const char* text = found != refusals.end() ? found->second : otherwise) ShowRoomTip(text);
}

void HudHandler::FoldWarheads() { ui.OperationPanel()->HandleNuclearPartExtend(false); }

bool HudHandler::Holds(const Value::List& entries, size_t index, Value::Kind kind) {
  return index < entries.size() && entries[index].GetKind() == kind;
}

Value::List HudInsideRoute::NumbersOf(const Value& content, size_t count) {
  // A handler of one number takes a bare integer, not a list of one. A handler of none runs
  // whatever the content is.
  if (count > 1) return hud_messages::Integers(content, count);
  return content.GetKind() == Value::Kind::Integer ? Value::List(1, content) : Value::List();
}

HudHooks::HudHooks(const Hooks& hooks) { AllHooks().push_back(hooks); }

void HudHooks::SeatLeft(ZQ_UIMediator& ui, int seat) {
  for (const Hooks& hooks : AllHooks()) {
    if (hooks.seatLeft) hooks.seatLeft(ui, seat);
  }
}

bool HudHooks::HoldsShows(ZQ_UIMediator& ui) {
  return std::ranges::any_of(AllHooks(), [&](const Hooks& hooks) { return hooks.holdsShows && hooks.holdsShows(ui); });
}

bool HudHooks::IsOwnShowUp(ZQ_UIMediator& ui) {
  return std::ranges::any_of(AllHooks(), [&](const Hooks& hooks) {
    // holdsShows has to be asked first: ShownSeat dereferences its panel, which IsUp has by then
    // found to exist.
    return hooks.holdsShows && hooks.holdsShows(ui) && (!hooks.shownSeat || ui.IsOwnSeat(hooks.shownSeat(ui)));
  });
}

bool HudHooks::IsScreenFilled(ZQ_UIMediator& ui) {
  return std::ranges::any_of(AllHooks(), [&](const Hooks& hooks) { return hooks.fillsScreen && hooks.holdsShows(ui); });
}

bool HudHooks::HoldsSmallShows(ZQ_UIMediator& ui) {
  return std::ranges::any_of(AllHooks(),
                             [&](const Hooks& hooks) { return hooks.holdsSmallShows && hooks.holdsSmallShows(ui); });
}
