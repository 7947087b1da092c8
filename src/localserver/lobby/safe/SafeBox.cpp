// The safe box: gold and props that a player keeps apart from what is spent.

#include "localserver/lobby/safe/SafeBox.h"

#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "localserver/drive/Controls.h"
#include "localserver/economy/Grants.h"
#include "localserver/economy/Recharge.h"
#include "localserver/lobby/Arrival.h"
#include "localserver/lobby/safe/SecondPassword.h"
#include "net/records/lobby/PropRecords.h"

namespace localserver {

namespace {

// Needed for moving things in or out, while the contents are listed at any level.
constexpr int kVipLevel = 10;

struct SafeBox {
  std::map<int, int64_t> items;  // by id, gold and gems included
};

// An item that was taken out completely keeps its entry, and is still listed with a count of 0.
std::vector<YinhPropInfo> RecordsOf(const SafeBox& box) {
  std::vector<YinhPropInfo> records;
  for (const auto& [id, count] : box.items) records.push_back({.iPropId = id, .iPropNum = count});
  return records;
}

Bytes Describe(Caller& caller) { return Counted(RecordsOf(caller.account.Get<SafeBox>())); }

// Only gold, gems and what could be given away may go in.
bool MayBeKept(int id) {
  if (id == kGold || id == kGems) return true;
  const auto prop = IsProp(id) ? ZQ_PropManage::GetPropDes(id) : nullptr;
  // Being allowed as a present or by mail is enough; either one has to be exactly 1.
  return prop && (prop->lisOperations[catalogue::kPresent] == 1 || prop->lisOperations[catalogue::kMail] == 1);
}

// A result other than 0 has the client ask for the password, so all else is refused with an error block.
template <class Reply, class Request>
Bytes Transfer(Caller& caller, const Request& request, void (*move)(Account&, int64_t&, const Item&)) {
  Account& account = caller.account;
  const Item item{request.iPropId, request.iPropNum};
  if (VipLevel(account) < kVipLevel) throw Refusal("VIP10及以上才可以使用保险箱");
  // A count below 1 must not get through: a negative one would turn a deposit into a withdrawal.
  if (item.count < 1 || !MayBeKept(item.id)) throw Refusal("该物品不能存入保险箱");
  const SecondPasswordResult result = account.Get<SecondPassword>().Check(request.presentPwd.View());
  if (result != SecondPasswordResult::kRight) return XConvert::ToByte(Reply{.iRet = static_cast<int32_t>(result)});

  // Makes an entry of 0 for a new item. The move changes the count through this reference, so the
  // reply below shows the new amount.
  int64_t& inSafe = account.Get<SafeBox>().items[item.id];
  move(account, inSafe, item);
  return XConvert::ToByte(Reply{.iPropId = item.id, .iYinhNum = inSafe, .iPlayerNum = Held(account, item.id)});
}

void MoveIn(Account& account, int64_t& inSafe, const Item& item) {
  const int64_t room = item.id == kGold ? INT64_MAX : int64_t{ZQ_PropManage::GetPropMaxNum(item.id)};
  // Compared by subtraction, since adding the count first could overflow. With a maximum of 999
  // and 990 in the safe, 9 more fit.
  if (item.count > room - inSafe) throw Refusal("保险箱道具已满！");
  // The safe's count goes up only after the account has paid, so a refusal here adds nothing to
  // it.
  if (!Take(account, item.id, item.count)) {
    throw Refusal(item.id == kGold ? ExplainLackOfGold(account) : "背包里没有这么多");
  }
  inSafe += item.count;
}

void MoveOut(Account& account, int64_t& inSafe, const Item& item) {
  if (item.count > inSafe) throw Refusal("保险箱里没有这么多");
  // Both checks come before Grant, so items leave the safe only when the player can hold all of
  // them.
  if (!HasRoomFor(account, {item})) throw Refusal("背包道具已满！");
  Grant(account, item.id, item.count);
  inSafe -= item.count;
}

Bytes Deposit(Caller& caller, const SaveYinhPropReq& request) {
  return Transfer<SaveYinhPropRes>(caller, request, MoveIn);
}
Bytes Withdraw(Caller& caller, const GetYinhPropReq& request) {
  return Transfer<GetYinhPropRes>(caller, request, MoveOut);
}

// The gold goes into the profile at arrival, so the client knows it before the box is opened.
void DescribeGold(Caller& caller, AuthenticationReply& reply) { reply.profile.iYinhMoney = GoldInSafe(caller.account); }

Value Contents(ControlCall& call) { return call.TableOf(call.Who().Get<SafeBox>().items); }

const LobbyHandlers kHandlers = {{ZQ_LbMsgType::GET_YINH_INFO, Describe},
                                 {ZQ_LbMsgType::SAVE_YINH_PROP, Deposit},
                                 {ZQ_LbMsgType::GET_YINH_PROP, Withdraw}};
const Blocks kBlocks = {{Block::kSafeBox, Describe}};
const ArrivalHooks kHooks({.authenticating = DescribeGold});
const LedgerEntries kEntries = {{"safe_box", Contents}};

}  // namespace

// Uses find because the account is const and no entry may be made. A player who never stored gold
// has 0.
int64_t GoldInSafe(const Account& account) {
  const auto& items = account.Get<SafeBox>().items;
  const auto gold = items.find(kGold);
  return gold == items.end() ? 0 : gold->second;
}

}  // namespace localserver
