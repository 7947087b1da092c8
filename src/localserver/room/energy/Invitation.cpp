// The power rooms are played for energy, which nobody has at first. So a letter invites whoever may enter them, with a
// prop to exchange there.
#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/GameData.h"
#include "localserver/lobby/mail/Mailbox.h"

namespace localserver {

namespace {

struct PowerRoomInvitation {
  bool isSent = false;
};

void InviteOnceAllowed(Account& account) {
  NeedGameData();
  bool& isSent = account.Get<PowerRoomInvitation>().isSent;
  if (isSent || account.gunBet < ZQ_RoomProfiles::GetEnterMinGunBet(ROOM_PARTY)) return;
  isSent = true;
  SendLetter(account, "您的炮台够强了，能量场为您开放！在那里把这枚白金弹头兑换成魔法石，就能开炮。",
             {{ZQ_PropManage::m_sc_iWhiteGoldGunBase, 1}});
}

const MailHooks kHooks({.opening = InviteOnceAllowed});

}  // namespace

}  // namespace localserver
