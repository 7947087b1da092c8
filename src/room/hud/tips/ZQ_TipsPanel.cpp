/*
 * Shows the room's short messages. The main line is one label that is reused, so a new text
 * replaces the old, and the countdown to a match room borrows it too. Sub tips and gun badges are
 * copies of hidden patterns that rise and fade; each kind has a queue, whose front is destroyed
 * when a fade ends. Start must have hidden the patterns and bound the main fade before a message
 * is shown.
 */
#include "room/hud/tips/ZQ_TipsPanel.h"

#include "engine/content/Template.h"
#include "engine/core/Strings.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GDUtil.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "ui/kit/Widgets.h"

namespace {

using Room = ZQ_GameGlobalParam;

constexpr Vec3 kRise{0, 50, 0};
constexpr float kRiseSeconds = 2;
constexpr float kGiftExtraSeconds = 2;
constexpr int kCountdownSeconds = 3;
constexpr int kCountdownWidth = 850;

// Up to five characters fit the least width of 226, and each further one adds 40: a length of 10
// gives 5 * 40 + 226 = 426.
int WidthFor(const std::string& text) { return std::max(str::Length(text) - 5, 0) * 40 + 226; }

// Null for a status without a badge.
const char* WordOf(Room::GunStatus status) {
  switch (status) {
    case Room::GUNBASE_SPEED_STATUS:
    case Room::GUNBASE_TOPSPEED_STATUS:
      return "jvzq_main_fh5";
    case Room::GUNBASE_DOUBLESHOT_STATUS:
    case Room::GUNBASE_TRIBLESHOT_STATUS:
    case Room::GUNBASE_FREE_DOUBLE_SHOT_STATUS:
      return "jvzq_main_fh4";
    default:
      return nullptr;
  }
}

// Puts the copy beside the pattern, under the same parent, so `place` is in that parent's
// coordinates. The rise takes 2 seconds and the fade 1, each after its own delay, and `faded` runs
// at the end of the fade, whether or not the rise is complete.
Ref<GameObject> RisingCopy(GameObject& pattern, Vec3 place, float riseDelay, float fadeDelay, const Action& faded) {
  const Ref<GameObject> copy = Clone(pattern, pattern.Parent());
  copy->SetActive(true);
  copy->SetLocalPosition(place);
  PositionTween::Begin(*copy, kRiseSeconds, place + kRise)->delay = riseDelay;
  const Ref<AlphaTween> fade = AlphaTween::Begin(*copy, 1, 0);
  fade->delay = fadeDelay;
  fade->finished.Set(faded);
  return copy;
}

void DestroyOldest(std::deque<Ref<GameObject>>& tips) {
  if (tips.empty()) return;
  // The object may already be gone; its entry is still removed, so one finished fade takes one
  // entry off the queue.
  if (tips.front()) tips.front()->Destroy();
  tips.pop_front();
}

}  // namespace

// The text is dropped when there is no mediator or no tips panel.
void ShowRoomTip(const std::string& text) {
  const Ref<ZQ_UIMediator> mediator = ZQ_UIMediator::Instance();
  if (const Ref<ZQ_TipsPanel> tips = mediator ? mediator->TipsPanel() : nullptr) tips->DisplayMainTips(text);
}

void ZQ_TipsPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  tipsContent3 = gameObject->Find("tipsContent3");
  tipsContent3->SetActive(false);
  tipsContent2->SetVisible(false);
  tipsContent->SetVisible(false);
  mask_spr->SetVisible(false);
  m_tipsBg = tipsContent->gameObject->Find<UISprite>("bg");
  m_mainAlphaTween = tipsContent->gameObject->Get<AlphaTween>();
  // The fade stays at its start and disabled until DisplayMainTips replays it.
  m_mainAlphaTween->ResetToBeginning();
  m_mainAlphaTween->SetEnabled(false);
  m_mainAlphaTween->finished.Set({this, &ZQ_TipsPanel::MainTipsFinal});
}

void ZQ_TipsPanel::DisplayMainTips(const std::string& content) {
  REPLACEABLE(this, content);
  const Ref<ZQ_GamePlayerNode> own = GDUtil::GamePlayerNode();
  if (!own || !own->m_bAlreadySitedown) return;
  tipsContent->SetText(content);
  // The last fade left the label transparent, so its alpha is restored before the fade starts
  // again.
  tipsContent->SetAlpha(1);
  m_mainAlphaTween->Replay();
  tipsContent->SetVisible(true);
  m_tipsBg->SetWidth(WidthFor(content));
}

void ZQ_TipsPanel::AddSubTips(const std::string& content, Vec3 position) {
  REPLACEABLE(this, content, position);
  // The first two characters are compared with those of the oldest tip alone: while "ab1" is at
  // the front, "ab2" is dropped.
  if (!m_queSubTips.empty() &&
      str::Sub(m_queSubTips.front()->Get<UILabel>()->Text(), 0, 2) == str::Sub(content, 0, 2)) {
    return;
  }
  // An ordinary tip rises after 0.5 seconds and fades from 1 to 2; one with the gift text rises
  // after 2.5 and fades from 3 to 4.
  const float extra = str::Contains(content, "捕鱼礼包") ? kGiftExtraSeconds : 0;
  const Ref<GameObject> tip =
      RisingCopy(*tipsContent2->gameObject, position, extra + 0.5f, extra + 1, {this, &ZQ_TipsPanel::SubTipsFinal});
  tip->Get<UILabel>()->SetText(content);
  tip->Find<UISprite>("bg")->SetWidth(WidthFor(content));
  tip->SetLocalScale(Vec3(0.1f));
  ScaleTween::Begin(*tip, 0.2f, Vec3(1));
  m_queSubTips.push_back(tip);
}

void ZQ_TipsPanel::AddGunStatusTips(Room::GunStatus gunStatus, int iPos) {
  REPLACEABLE(this, gunStatus, iPos);
  const Ref<ZQ_GamePlayerNode> player = GDUtil::GameTableItem()->PlayerAt(iPos);
  const char* word = WordOf(gunStatus);
  // The seat is checked before it serves as an index into the four places of m_arrGunTips. Those
  // go by display position, not by iPos.
  if (!player || !ZQ_GameTableItem::IsRoomSeat(player->m_iDisplayPos) || !word) return;
  const Ref<GameObject> badge =
      RisingCopy(*tipsContent3, m_arrGunTips[player->m_iDisplayPos], 0, 1, {this, &ZQ_TipsPanel::GunStatusTipsFinal});
  ShowPicture(*badge->Find<UISprite>("jvzq_main_zi"), word);
  ShowPicture(*badge->Find<UISprite>("jvzq_main_max"), "jvzq_main_fh2");
  m_queStatusTips.push_back(badge);
}

void ZQ_TipsPanel::ChangeMatchRoomTip() {
  REPLACEABLE(this);
  mask_spr->SetVisible(true);
  m_mainAlphaTween->SetEnabled(false);  // an earlier tip's fade would take the count away
  tipsContent->SetVisible(true);
  tipsContent->SetAlpha(1);
  m_tipsBg->SetWidth(kCountdownWidth);
  m_iChangRoomTimeCount = kCountdownSeconds;
  ShowChangRoomTip();
}

// Shows the count, lowers it and calls itself a second later. From 3 the texts are 3, 2, 1 and 0,
// and the call that shows 0 brings the count to -1 and goes to the match room, 3 seconds after the
// start. The cancel keeps a restarted countdown from running twice.
void ZQ_TipsPanel::ShowChangRoomTip() {
  REPLACEABLE(this);
  CancelLater(&ZQ_TipsPanel::ShowChangRoomTip);
  tipsContent->SetText(fmt::format("[ffff00]{}[ffffff]秒之后将跳转至比赛房间...", m_iChangRoomTimeCount));
  if (--m_iChangRoomTimeCount >= 0) return Later(&ZQ_TipsPanel::ShowChangRoomTip, 1);
  ZQ_UIMediator::Instance()->MatchBoardPanel()->GoToMatchRoom();
}

void ZQ_TipsPanel::MainTipsFinal() {
  REPLACEABLE(this);
  tipsContent->SetVisible(false);
}

void ZQ_TipsPanel::SubTipsFinal() {
  REPLACEABLE(this);
  DestroyOldest(m_queSubTips);
}

void ZQ_TipsPanel::GunStatusTipsFinal() {
  REPLACEABLE(this);
  DestroyOldest(m_queStatusTips);
}
