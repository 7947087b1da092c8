/*
 * Takes in a seat's level message. Told gives the presents to seats other than the own one, stores
 * level and experience, and raises PLAY_UPGRADE if the level rose. GivePresent sorts the presents
 * into gems, gold and props.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "net/records/room/SeatRecords.h"
#include "room/net/RoomHandling.h"
#include "room/net/RoomRoutes.h"
#include "room/net/ZQ_GameUdpTollGateCommand.h"

using namespace room_net;

namespace {

void GivePresent(ZQ_GamePlayerNode& player, int propId, int count) {
  if (propId == ZQ_PropManage::g_iRedGemID) {
    player.AddGem(count);
  } else if (propId == ZQ_PropManage::g_iVoskPoint) {
    player.AddRealGold(count);
    player.ListGain(count);
  } else {
    player.AddProp(propId, count, 0, 0);
  }
}

Value ListOfNumbers(const std::array<uint16_t, 4>& numbers) { return Value::List(numbers.begin(), numbers.end()); }

struct Levels : RoomModels {
  // The own seat gets its presents from the panel that shows them.
  void Told(const CurrentPlayerLevel& level) {
    const auto player = PlayerAt(level.cPlayerPos);
    if (!player) return;
    for (size_t slot = 0; slot < level.sPresentPropID.size(); ++slot) {
      const int count = level.sPresentPropNum[slot];
      // A count of zero marks an unused slot.
      if (count != 0 && !IsOwnSeat(level.cPlayerPos)) GivePresent(*player, level.sPresentPropID[slot], count);
    }
    // Compared before the new level is stored. Going from 7 to 8 raises the event, while a second
    // message with 8 only updates the experience.
    const bool rose = level.iPlayerLevel > player->m_iCurExpLevel;
    player->m_iCurExpLevel = level.iPlayerLevel;
    player->m_iCurExpValue = level.iPlayerExp;
    if (!rose) return;
    Raise(ZQ_GameUdpTollGateCommand::PLAY_UPGRADE,
          Value::ListOf(level.cPlayerPos, ListOfNumbers(level.sPresentPropID), ListOfNumbers(level.sPresentPropNum)));
  }
};

const RoomRoutes<ZQ_GameUdpTollGateCommand> kRoutes = {{Udp::UDP_PLAYER_EXP_VALE_REQ_RES, &Levels::Told}};

}  // namespace
