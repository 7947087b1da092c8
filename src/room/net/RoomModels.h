#pragma once

#include "engine/core/Value.h"

class ZQ_GameGlobalParam;
class ZQ_GamePlayerNode;
class ZQ_GameTableItem;

// How a room's commands and mediators reach its models. Each is looked up on first use and then kept, so a receiver
// never works on the next scene's; it is empty while the current scene is no room.
class RoomModels {
 public:
  Ref<ZQ_GameGlobalParam> globalParam() const;
  Ref<ZQ_GameTableItem> tableItem() const;
  // The own player, for scripts. The sources say `room::Me()`.
  Ref<ZQ_GamePlayerNode> playerNode() const;
  Ref<ZQ_GamePlayerNode> myPlay() const;

 protected:
  // Empty for a free seat, and for a number that is no seat.
  Ref<ZQ_GamePlayerNode> PlayerAt(int seat) const;
  // Empty too while the seat's newcomer has no place on the screen. The main socket tells of a newcomer at once, while
  // the fish socket may still bring the wins of the player before.
  Ref<ZQ_GamePlayerNode> ShownPlayerAt(int seat) const;
  bool IsOwnSeat(int seat) const;
  // Raises an inside message on the fish socket's centre. Before there is one, nobody hears it.
  void Raise(const std::string& name, const Value& content) const;

 private:
  mutable Ref<ZQ_GameGlobalParam> tempGlobalParam;
  mutable Ref<ZQ_GameTableItem> tempTableItem;
  mutable Ref<ZQ_GamePlayerNode> tempPlayerNode;
};
