#pragma once

#include <concepts>
#include <functional>
#include <map>

#include "net/RecordReader.h"
#include "net/Routes.h"
#include "room/hud/HudMessages.h"
#include "room/hud/ZQ_UIMediator.h"

// How a feature of the room hears from the UI mediator. It writes its handlers, and lists them in constants of its
// file:
//
//   struct Gifts : HudHandler {
//     void GiftGiven(const GiftResDef& reply) { ui.GiftPanel()->Display(reply); }
//     void GiftLanded(int seat, int64_t gold) { ui.AddMoneyOfSeat(seat, gold); }
//   };
//   const HudRoutes kRoutes = {{Type::GIFT_RES, &Gifts::GiftGiven, HudRoute::kOwnSeatOnly}};
//   const HudInsideRoutes kInsideRoutes = {{"giftLanded", &Gifts::GiftLanded}};

// The texts for a server's refusals, by their number.
using Refusals = std::map<int, const char*>;

// What a handler works with. One is made for each message, after the commands have brought the models up to date.
struct HudHandler {
  explicit HudHandler(ZQ_UIMediator& ui);

  // Shows the text of a refusal as a tip. A number without a text shows `otherwise`, if that is given.
  void Explain(const Refusals& refusals, int number, const char* otherwise = nullptr);
  void FoldWarheads();

  static bool Holds(const Value::List& entries, size_t index, Value::Kind kind);

  ZQ_UIMediator& ui;
  ZQ_GamePlayerNode& me;
  ZQ_GameTableItem& table;
  const ZQ_GameGlobalParam& room;
};

// A message of the fish socket. Its handler takes nothing, or the message's first record; a message that is too short
// for that record is logged and dropped. A method of the mediator gets the bytes.
struct HudRoute {
  enum OwnSeatOnly { kOwnSeatOnly };  // drops a record whose `cPos` is another seat

  HudRoute(int type, void (ZQ_UIMediator::*handle)(const Bytes&)) : key(type), run(handle) {}

  template <class Handler>
  HudRoute(int type, void (Handler::*handle)())
      : key(type), run([handle](ZQ_UIMediator& ui, const Bytes&) { (Handler{HudHandler(ui)}.*handle)(); }) {}

  template <class Handler, WireRecord Record>
  HudRoute(int type, void (Handler::*handle)(const Record&))
      : key(type), run([handle](ZQ_UIMediator& ui, const Bytes& message) {
          if (const auto record = RecordReader(message).ReadWhole<Record>()) (Handler{HudHandler(ui)}.*handle)(*record);
        }) {}

  template <class Handler, WireRecord Record>
  HudRoute(int type, void (Handler::*handle)(const Record&), OwnSeatOnly)
      : key(type), run([handle](ZQ_UIMediator& ui, const Bytes& message) {
          const auto record = RecordReader(message).ReadWhole<Record>();
          if (record && ui.IsOwnSeat(record->cPos)) (Handler{HudHandler(ui)}.*handle)(*record);
        }) {}

  int key;
  std::function<void(ZQ_UIMediator&, const Bytes&)> run;
};
using HudRoutes = Routes<HudRoute>;

// An inside message. The handler's parameters say what the content must be, and any other content is ignored: one
// integer stands for a bare number, and several for a list that begins with so many. A `Value` is the content as it is.
struct HudInsideRoute {
  HudInsideRoute(std::string_view name, void (ZQ_UIMediator::*handle)(const Value&)) : key(name), run(handle) {}

  template <class Handler>
  HudInsideRoute(std::string_view name, void (Handler::*handle)(const Value&))
      : key(name),
        run([handle](ZQ_UIMediator& ui, const Value& content) { (Handler{HudHandler(ui)}.*handle)(content); }) {}

  template <class Handler, std::integral... Numbers>
  HudInsideRoute(std::string_view name, void (Handler::*handle)(Numbers...))
      : key(name), run([handle](ZQ_UIMediator& ui, const Value& content) {
          const Value::List numbers = NumbersOf(content, sizeof...(Numbers));
          if (numbers.size() < sizeof...(Numbers)) return;
          [&]<size_t... index>(std::index_sequence<index...>) {
            (Handler{HudHandler(ui)}.*handle)(numbers[index].template As<Numbers>()...);
          }(std::index_sequence_for<Numbers...>());
        }) {}

  std::string_view key;
  std::function<void(ZQ_UIMediator&, const Value&)> run;

 private:
  static Value::List NumbersOf(const Value& content, size_t count);
};
using HudInsideRoutes = Routes<HudInsideRoute>;

// What the mediator tells and asks all features. None of these should make a panel: see `ZQ_UIMediator::Existing`.
//   const HudHooks kHooks({.seatLeft = ForgetSeat<GiftPanel>, .holdsShows = IsUp<GiftPanel>});
class HudHooks {
 public:
  struct Hooks {
    void (*seatLeft)(ZQ_UIMediator&, int seat) = nullptr;
    // True keeps the queued shows waiting: the first those of the player, the second those of the other seats.
    bool (*holdsShows)(ZQ_UIMediator&) = nullptr;
    bool (*holdsSmallShows)(ZQ_UIMediator&) = nullptr;
    // Whose show the first holds them for. Without it, that is always the player's own.
    int (*shownSeat)(ZQ_UIMediator&) = nullptr;
    bool fillsScreen = false;  // for everybody at the table, whosever show it is
  };

  explicit HudHooks(const Hooks& hooks);

  static void SeatLeft(ZQ_UIMediator& ui, int seat);
  static bool HoldsShows(ZQ_UIMediator& ui);
  static bool IsOwnShowUp(ZQ_UIMediator& ui);
  static bool IsScreenFilled(ZQ_UIMediator& ui);
  static bool HoldsSmallShows(ZQ_UIMediator& ui);
};

// What most panels hook in.
template <class Panel>
void ForgetSeat(ZQ_UIMediator& ui, int seat) {
  if (const Ref<Panel> panel = ui.Existing<Panel>()) panel->RemovePlayer(seat);
}
template <class Panel>
bool IsUp(ZQ_UIMediator& ui) {
  const Ref<Panel> panel = ui.Existing<Panel>();
  return panel && panel->gameObject->ActiveSelf();
}
template <auto seat>
int ShownSeat(ZQ_UIMediator& ui) {
  return [&]<class Panel>(int Panel::*) { return (*ui.Existing<Panel>()).*seat; }(seat);
}
