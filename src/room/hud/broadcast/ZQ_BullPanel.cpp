/*
 * Shows queued messages one at a time. CheckBull runs on a timer and, while no text is up, takes
 * the first card and the first text from their queues. A text is filtered and coloured, laid out
 * by ShowText, and stays until DelayCancelBull clears m_bIsOnDisPlay, which lets the next check
 * through. A card waits in m_newCurMsg for the delayed calls that open and close it on the award
 * panel.
 */
#include "room/hud/broadcast/ZQ_BullPanel.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/broadcast/BullMessage.h"
#include "room/hud/broadcast/ZQ_AwardBroadCastPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/shows/ClearOfShows.h"
#include "ui/forms/ZQ_RegexHelper.h"

namespace {

constexpr int kAgentThatMasksTwice = 204;

// Seconds
constexpr double kTextStays = 5;
constexpr double kCardOpensAfter = 5;
constexpr double kCardClosesAfter = 10;

// The layout, in which places count from the text's left edge.
constexpr int kLongTextFrom = 540;
constexpr int kShortBar = 645;
constexpr int kLongBar = 900;
constexpr Vec3 kHornPlace(-30, 0, 0);
constexpr Vec3 kCaptionPlace(-40, 0, 0);
constexpr Vec3 kPlayersAnchor(5, 0, 0);
constexpr Vec3 kWinnersAnchor(60, 0, 0);
constexpr Vec3 kBadgeFromAnchor(15, 0, 0);
constexpr int kBadgeWidth = 50;
constexpr std::string_view kRoomForBadge = "     ";
constexpr float kAboveTheSea = 582;  // in rooms with one row of seats, whose guns stand in the bar's usual place

// `(大家)快来` becomes `[ffff00]大家[ffffff]快来`: the bracketed part turns yellow and what follows is
// white.
std::string WithBracketsAsColour(const std::string& text) {
  return str::Replace(str::Replace(text, "(", "[ffff00]"), ")", "[ffffff]");
}

// The queue must not be empty, as front() would be undefined; both callers check first.
template <class Message>
Message TakeFirst(std::vector<Message>& queue) {
  const Message first = queue.front();
  queue.erase(queue.begin());
  return first;
}

}  // namespace

void ZQ_BullPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  if (!ZQ_GlobalData::IsDoubleSideRoom()) {
    word_lab->gameObject->SetLocalPosition({0, kAboveTheSea, 0});
    bull_bg_spr->gameObject->SetLocalPosition({0, kAboveTheSea, 0});
    mask_collider->gameObject->SetLocalPosition({0, kAboveTheSea, 0});
    mask_collider->SetHeight(bull_bg_spr->Height());  // or it would keep shots from the sea
  }
  // Hides the bar's parts, so that nothing stands there before the first text.
  DelayCancelBull();
  TollGate(false);
  Repeat(&ZQ_BullPanel::CheckBull, ZQ_GlobalData::bullTime, ZQ_GlobalData::bullTime);
}

void ZQ_BullPanel::TollGate(bool bTollGate) {
  REPLACEABLE(this, bTollGate);
  mask_collider->SetVisible(bTollGate);
}

void ZQ_BullPanel::SetDisplayBull(bool bDisplayBull) {
  REPLACEABLE(this, bDisplayBull);
  m_bDisplayBull = bDisplayBull;
}

void ZQ_BullPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(mask_collider)) ShowRoomTip("鱼潮来临,请先休息会喔!");
}

bool ZQ_BullPanel::IsSwitchedOn() { return ZQ_GlobalData::GetGameBullIsvisible() != 0; }

void ZQ_BullPanel::CheckBull() {
  REPLACEABLE(this);
  // A text that is up holds back the cards as well as the texts.
  if (m_bIsOnDisPlay) return;
  ShowNewBull();
  ShowBull();
}

void ZQ_BullPanel::ShowNewBull() {
  REPLACEABLE(this);
  if (m_newListMsgPool.empty() || !IsSwitchedOn()) return;
  m_newCurMsg = TakeFirst(m_newListMsgPool);
  // A close still due from the card before would cut this one short. Counted from here, the card
  // opens at 5 seconds and closes at 10, so it stays for 5.
  CancelLater(&ZQ_BullPanel::DelayCancelNewBull);
  Later(&ZQ_BullPanel::DelayShowNewBull, kCardOpensAfter);
  Later(&ZQ_BullPanel::DelayCancelNewBull, kCardClosesAfter);
}

void ZQ_BullPanel::DelayShowNewBull() {
  REPLACEABLE(this);
  if (!m_newCurMsg) return;
  if (ClearOfShows::IsShowRunning()) {  // which hides the card, so its turn comes again
    // At the front it keeps its place before later wins. The close set in ShowNewBull still comes,
    // but Close returns at once when the card is inactive.
    m_newListMsgPool.insert(m_newListMsgPool.begin(), m_newCurMsg);
    return;
  }
  const NewBullMessage& win = *m_newCurMsg;
  ZQ_UIMediator::Instance()->AwardBroadCastPanel()->Show(win.m_iVipLev, win.m_iFishType, win.m_iRoomType, win.m_iValue,
                                                         win.m_iPlayerName);
}

void ZQ_BullPanel::DelayCancelNewBull() {
  REPLACEABLE(this);
  ZQ_UIMediator::Instance()->AwardBroadCastPanel()->Close();
}

void ZQ_BullPanel::ShowBull() {
  REPLACEABLE(this);
  if (m_listMsgPool.empty() || !IsSwitchedOn()) return;
  // Set even if the text turns out empty: nothing is drawn then, but the bar counts as busy until
  // DelayCancelBull runs 5 seconds later.
  m_bIsOnDisPlay = true;
  m_curMsg = TakeFirst(m_listMsgPool);
  if (CenterServerManage::m_iAgentID == kAgentThatMasksTwice) {
    m_curMsg->m_szContent = BullMessage::WithWinnerMasked(m_curMsg->m_szContent);
  }
  const bool fromPlayer = m_curMsg->m_iMsgType == BullMessage::kFromPlayer;
  // Words are filtered before the brackets turn into colour codes, so the filter doesn't meet the
  // codes.
  const std::string text = fromPlayer ? WithBracketsAsColour(MaskWordEx(OnPlayerNotice())) : OnSystemNotice();
  if (!text.empty()) ShowText(text);
  Reschedule(&ZQ_BullPanel::DelayCancelBull, kTextStays);
}

// It stands in the middle of the bar, and its position is its left edge.
void ZQ_BullPanel::ShowText(const std::string& text) {
  word_lab->SetText(text);
  word_lab->SetRawPivot(Pivot::Left);
  // The width is right only once the text is set; 400 wide gives an x of -200.
  // AdjustDisplayContent places the other parts by this position, so it has to come last.
  word_lab->gameObject->SetLocalPosition({-word_lab->Width() / 2, word_lab->gameObject->LocalPosition().y, 0});
  word_lab->SetVisible(true);
  bull_bg_spr->SetVisible(true);
  AdjustDisplayContent();
}

void ZQ_BullPanel::DelayCancelBull() {
  REPLACEABLE(this);
  const std::initializer_list<Ref<Component>> parts = {word_lab, bull_bg_spr, horn_spr, vip_spr, notice_lab};
  for (const Ref<Component>& part : parts) part->SetVisible(false);
  m_bIsOnDisPlay = false;
}

std::string ZQ_BullPanel::OnPlayerNotice() const {
  REPLACEABLE(this);
  return m_curMsg ? m_curMsg->m_szContent : "";
}

// A name stands between `("` and `")`, and an amount between plain brackets.
std::string ZQ_BullPanel::OnSystemNotice() const {
  REPLACEABLE(this);
  if (!m_curMsg) return "";
  std::string text = m_curMsg->m_szContent;
  if (const size_t open = text.find("(\""); open != text.npos) {
    const size_t close = text.find(')');
    // Without a closing bracket, or with nothing between the quotes, the notice is empty and
    // ShowBull draws no text.
    if (close == text.npos || close <= open + 3) return "";
    const std::string name = text.substr(open + 2, close - open - 3);
    if (!ZQ_RegexHelper::JudgeIsTouristEx(name)) {
      text = str::Replace(text, name, MaskWordEx(str::Replace(str::Replace(name, "\r", ""), "\n", "")));
    }
  }
  // At VIP level 5, `恭喜:("海**月")用(1000)倍` becomes `恭喜:     海**月用[ffff00]1000[ffffff]倍`, with the
  // spaces leaving room for the badge. The name's brackets must go first, or they would be
  // coloured like an amount's.
  text = str::Replace(text, "(\"", m_curMsg->m_iVipLev > 0 ? kRoomForBadge : "");
  text = str::Replace(str::Replace(text, "\")", ""), "\"", "");
  return str::Contains(text, "(") ? WithBracketsAsColour(text) : text;
}

void ZQ_BullPanel::AdjustDisplayContent() {
  REPLACEABLE(this);
  bull_bg_spr->SetWidth(word_lab->Width() < kLongTextFrom ? kShortBar : kLongBar);
  const Vec3 edge = word_lab->gameObject->LocalPosition();
  const bool fromPlayer = m_curMsg && m_curMsg->m_iMsgType == BullMessage::kFromPlayer;
  horn_spr->SetVisible(fromPlayer);
  horn_spr->gameObject->SetLocalPosition(edge + kHornPlace);
  notice_lab->SetVisible(!fromPlayer);
  notice_lab->gameObject->SetLocalPosition(edge + kCaptionPlace);
  // The badge adds 15 to this, which puts it 20 from the edge for a player's message and 75 for a
  // system text.
  AdjustPlayerInfo(edge + (fromPlayer ? kPlayersAnchor : kWinnersAnchor));
}

void ZQ_BullPanel::AdjustPlayerInfo(Vec3 anchor) {
  REPLACEABLE(this, anchor);
  const int level = m_curMsg ? m_curMsg->m_iVipLev : 0;
  vip_spr->SetVisible(level > 0);
  if (level <= 0) return;
  vip_spr->gameObject->SetLocalPosition(anchor + kBadgeFromAnchor);
  vip_spr->SetSpriteName(fmt::format("lw_com_VIPicon{}", level));
  vip_spr->MakePixelPerfect();
  // MakePixelPerfect has just restored the picture's own size, so one of 100 by 40 becomes 50 by
  // 20. The max keeps a width of zero from being divided by.
  vip_spr->SetSize(kBadgeWidth, vip_spr->Height() * kBadgeWidth / std::max(vip_spr->Width(), 1));
}

std::string ZQ_BullPanel::MaskWordEx(const std::string& text) {
  REPLACEABLE(text);
  std::string masked;
  std::string rest = text;
  const bool succeeded = Guarded("MaskWordEx: " + text, [&] {
    // A guest's name that is found is copied unfiltered, and the text before it is filtered. The
    // search goes on behind it, so a name that stood earlier is skipped.
    for (const std::string& guest : ZQ_RegexHelper::CheckTouristAccount(text)) {
      const size_t found = rest.find(guest);
      if (found == rest.npos) continue;
      masked += MaskWork(rest.substr(0, found)) + guest;
      rest.erase(0, found + guest.size());
    }
  });
  // A failure midway drops the half-built result and filters the whole text, guests' names
  // included.
  return succeeded ? masked + MaskWork(rest) : MaskWork(text);
}

std::string ZQ_BullPanel::MaskWork(const std::string& text) {
  REPLACEABLE(text);
  return ZQ_GlobalData::MaskWork(text);
}
