// The power rooms are played for energy, which nobody has at first. So a letter invites whoever may enter one, with a
// prop to exchange there.
#include "data/global/RoomTypes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "localserver/GameData.h"
#include "localserver/lobby/mail/Mailbox.h"

namespace localserver {

namespace {

struct PowerRoomInvitation {
  bool isSent = false;             // to the first room
  bool isSentToTheSecond = false;  // which asks for a higher bet
};

void InviteTo(int room, bool& isSent, Account& account, const char* text) {
  if (isSent || account.gunBet < ZQ_RoomProfiles::GetEnterMinGunBet(room)) return;
  isSent = true;
  SendLetter(account, text, {{ZQ_PropManage::m_sc_iWhiteGoldGunBase, 1}});
}

void InviteOnceAllowed(Account& account) {
  NeedGameData();
  PowerRoomInvitation& invitation = account.Get<PowerRoomInvitation>();
  InviteTo(ROOM_PARTY, invitation.isSent, account,
           "您的炮台够强了，能量场为您开放！在那里把这把屠龙宝刀兑换成魔法石，就能开炮。");
  InviteTo(ROOM_MACHINE, invitation.isSentToTheSecond, account,
           "机械工厂也为您开放了！再送您一把屠龙宝刀，用它兑换魔法石。今后“每周任务”的最后一个宝箱里都有一把。");
}

const MailHooks kHooks({.opening = InviteOnceAllowed});

}  // namespace

}  // namespace localserver
