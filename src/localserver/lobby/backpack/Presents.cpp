// Props that go from one player to another. They move at once, and the receiver is told at the next arrival.

#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/economy/Grants.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/safe/SecondPassword.h"
#include "net/records/lobby/AccountRecords.h"
#include "net/records/lobby/PlayerListRecords.h"
#include "net/records/lobby/PresentRecords.h"

namespace localserver {

namespace {

constexpr int kRechargeForPresents = 1000;  // these two in hundredths of a point
constexpr int kRechargeForMail = 5000;

struct PresentNotice {
  int id = 0;
  std::string sender;
  Item item;
};

struct ReceivedPresents {
  std::vector<PresentNotice> presents;  // these two hold what the player hasn't been told of yet
  std::vector<PresentNotice> mail;
  int lastId = 0;

  // The player has to confirm each notice, so those of one sender and prop become one.
  void Add(std::vector<PresentNotice>& notices, const std::string& sender, const Item& item) {
    // A match adds to the waiting notice and keeps its id: three presents of 2 cards from one
    // sender become one notice of 6. Presents and mail are separate lists, so they don't merge
    // with each other.
    const auto waiting = std::ranges::find_if(
        notices, [&](const PresentNotice& notice) { return notice.sender == sender && notice.item.id == item.id; });
    if (waiting != notices.end()) {
      waiting->item.count += item.count;
    } else {
      notices.push_back({++lastId, sender, item});
    }
  }
};

// The nickname lookup and the sending both go through here, so an unknown id or the player's own
// is refused already when the client asks for the name.
Account& ReceiverOf(Caller& caller, int userId) {
  Account* receiver = caller.server.ledger.Find(userId);
  if (!receiver) throw Refusal("您输入的账号ID不存在");
  if (receiver == &caller.account) throw Refusal("不能赠送给自己，请输入他人的账号ID");
  return *receiver;
}

Bytes TellNickname(Caller& caller, const GetNickNameReqDef& request) {
  return XConvert::ToByte(GetNickNameResDef{.szNickName = ReceiverOf(caller, request.iUserID).nickName});
}

bool MayBeSent(int propId, bool asMail) {
  // The description is looked up only for a known prop, and a missing one counts as not sendable.
  // Presents and mail have separate permissions in the catalogue.
  const auto prop = IsProp(propId) ? ZQ_PropManage::GetPropDes(propId) : nullptr;
  return prop && prop->lisOperations[asMail ? catalogue::kMail : catalogue::kPresent] == 1;
}

// Every check comes before the first change, so a refusal leaves both accounts alone. The password
// comes last, so that a present which would be refused anyway doesn't cost the player a wrong
// guess.
Bytes SendPresent(Caller& caller, const SendPresentReqDef& request) {
  const Item item{request.iPropId, request.iPropNum};
  const bool isMail = request.iPresentType == SendPresentReqDef::kAsMail;
  Account& receiver = ReceiverOf(caller, request.iUserID);
  if (caller.account.rechargeTotal < (isMail ? kRechargeForMail : kRechargeForPresents)) {
    throw Refusal("累计充值不足，暂不能使用该功能");
  }
  if (!MayBeSent(item.id, isMail)) throw Refusal("该道具不能赠送");
  // The lower bound matters: -10 isn't more than what is held, so it would pass the second test
  // alone.
  if (item.count < 1 || item.count > Held(caller.account, item.id)) throw Refusal("道具数量不足");
  if (!HasRoomFor(receiver, {item})) throw Refusal("对方的该道具已达携带上限");

  SecondPassword& password = caller.account.Get<SecondPassword>();
  // This one prop, when sent as mail, needs no password, so a locked password doesn't hold it up.
  const bool isFree = isMail && item.id == ZQ_PropManage::g_iHammerPart;
  const auto result = isFree ? SecondPasswordResult::kRight : password.Check(request.presentPwd.View());
  // A wrong or locked password is answered with a normal reply, not a refusal, so that the client
  // gets the result and the seconds left of the lock.
  if (result != SecondPasswordResult::kRight) {
    return XConvert::ToByte(SendPresentResDef{static_cast<int32_t>(result), password.SecondsLocked()});
  }

  // The sender pays first; if that fails, nothing has been granted or noted yet.
  if (!Take(caller.account, item.id, item.count)) throw Refusal("道具数量不足");
  Grant(receiver, item.id, item.count);
  ReceivedPresents& received = receiver.Get<ReceivedPresents>();
  received.Add(isMail ? received.mail : received.presents, caller.account.nickName, item);
  return XConvert::ToByte(SendPresentResDef{});
}

template <class Record>
Bytes TellOnce(std::vector<PresentNotice>& notices) {
  std::vector<Record> records;
  // The exchange empties the stored list while its old content is walked, so the next arrival
  // doesn't repeat these notices. `lastId` isn't reset, so later notices get new ids.
  for (const PresentNotice& notice : std::exchange(notices, {})) {
    records.push_back({.iRecordID = notice.id,
                       .szNickName = notice.sender,
                       .iPropId = notice.item.id,
                       .iPropNum = static_cast<int32_t>(notice.item.count)});
  }
  return Counted(records);
}

Bytes PresentsBlock(Caller& caller) { return TellOnce<PresentInfo>(caller.account.Get<ReceivedPresents>().presents); }
Bytes MailBlock(Caller& caller) { return TellOnce<MailInfo>(caller.account.Get<ReceivedPresents>().mail); }

void DescribeRights(Caller&, LoginReply& reply) {
  // The client is told the same two limits that `SendPresent` checks.
  reply.user.persentMoney = kRechargeForPresents;
  reply.user.mailNeedMoney = kRechargeForMail;
}

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::GET_NICKNAME, TellNickname}, {kSendPresentMsg, SendPresent}};
const Blocks kBlocks = {{Block::kPresents, PresentsBlock}, {Block::kMail, MailBlock}};
const ArrivalHooks kHooks({.loggingIn = DescribeRights});

}  // namespace

}  // namespace localserver
