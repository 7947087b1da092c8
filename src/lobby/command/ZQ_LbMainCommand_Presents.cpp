/*
 * Shows received presents and mails one at a time. Each dialog is handed ShowPresent or ShowMail
 * as its next step, which takes the following entry until the list is empty. Presents go first:
 * m_bWaitShowPresent holds back mails that arrive in the meantime, and the end of the presents
 * leads on to ShowMail.
 */
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/Preferences.h"
#include "lobby/backpack/ZQ_LbReceivePresentPanel.h"
#include "lobby/command/CommandHelpers.h"

using namespace lobby_command;

namespace {

constexpr const char* kLastPresentKey = "RECEIVE_GIFT_RECORD_ID";

// Takes the first present or mail off its list, and shows it.
void ShowFirst(auto& waiting, bool asMail, Action next) {
  // Has to be a copy, since the entry is erased next. The callers make sure that the list isn't
  // empty.
  const auto gift = waiting.front();
  waiting.erase(waiting.begin());
  const auto prop = ZQ_PropManage::GetPropDes(gift.iPropId);
  const std::string name = prop ? prop->GetPropName() : "";
  const std::string content = asMail ? fmt::format("邮寄给您{0}个{1}", gift.iPropNum, name)
                                     : fmt::format("赠送给您{0}个{1}", gift.iPropNum, name);
  ZQ_LbReceivePresentPanel::Instance()->Display(gift.szNickName, content, next, gift.iPropId);
}

}  // namespace

void ZQ_LbMainCommand::HandleReceiveGiftRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Player().m_listPresentInfo = BlockReader(pMsg, offset).List<PresentInfo>();
  int last = Preferences::GetInt(UserKey(kLastPresentKey));
  // Keeps the highest ID: 40 stored and a list with 38 and 43 gives 43.
  for (const PresentInfo& present : Player().m_listPresentInfo) last = std::max(last, present.iRecordID);
  StoreForUser(kLastPresentKey, last);
  ShowPresent();
}

void ZQ_LbMainCommand::HandleMailRecordRes(const Bytes& pMsg, int& offset) {
  REPLACEABLE(this, pMsg, offset);
  Player().m_listMailInfo = BlockReader(pMsg, offset).List<MailInfo>();
  if (!Player().m_bWaitShowPresent) ShowMail();
}

void ZQ_LbMainCommand::ShowPresent() {
  REPLACEABLE(this);
  ZQ_LbPlayerNode& player = Player();
  player.m_bWaitShowPresent = !player.m_listPresentInfo.empty();
  if (!player.m_bWaitShowPresent) return ShowMail();
  ShowFirst(player.m_listPresentInfo, Global::bMailOrPresentSend, {this, &ZQ_LbMainCommand::ShowPresent});
}

void ZQ_LbMainCommand::ShowMail() {
  REPLACEABLE(this);
  if (Player().m_listMailInfo.empty()) return;
  ShowFirst(Player().m_listMailInfo, true, {this, &ZQ_LbMainCommand::ShowMail});
}
