/*
 * Fills a scrolling list of notices from a fetched text and shows or hides the panel around it.
 * The first request to show starts the fetch; when the answer comes, SetContent fits the number of
 * rows to the notices, writes them and opens the panel. Later requests reopen the rows already
 * there. Rows are copies of one hidden template, which Start must have found before the first
 * notice arrives.
 */
#include "lobby/home/ZQ_LbNoticePanel.h"

#include "engine/content/Template.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISpring.h"
#include "engine/widgets/layout/UITable.h"
#include "lobby/home/GameNotice.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "requests/AwaitedPage.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

constexpr float kEnterSeconds = 0.1f;

float YOf(const UILabel& label) { return label.gameObject->LocalPosition().y; }

void MoveToY(UILabel& label, float y) {
  label.gameObject->SetLocalPosition({label.gameObject->LocalPosition().x, y, 0});
}

}  // namespace

// The item must hold all four named parts, since each lookup is dereferenced at once.
void ShowNoticeInfo::Init(GameObject& item, int index) {
  REPLACEABLE(this, item, index);
  ObjNoticeInfo = &item;
  title_lab = item.FindDeep("title_lab")->Get<UILabel>();
  content_lab = item.FindDeep("content_lab")->Get<UILabel>();
  time_lab = item.FindDeep("time_lab")->Get<UILabel>();
  split_spr = item.FindDeep("split_spr")->Get<UISprite>();
}

// Stacks the three labels downwards, so each text is set before its height is used to place the
// next. With the title at y 0 and 40 high, the content goes to 0 - 20 - 10 = -30; if that is 100
// high with a spacing of 4, the date goes to -134. Half the title's height is taken, but the whole
// of the content's.
void ShowNoticeInfo::SetNoticeInfo(const std::string& title, const std::string& text, const std::string& date) {
  REPLACEABLE(this, title, text, date);
  constexpr int kBelowTitle = 10;
  title_lab->SetText(title);
  // A title of one line is centred; one with a line break is aligned to the left.
  title_lab->SetPivot(title.find('\n') == title.npos ? Pivot::Center : Pivot::Left);
  content_lab->SetText(text);
  MoveToY(*content_lab, YOf(*title_lab) - title_lab->Height() / 2 - kBelowTitle);
  time_lab->SetText(date);
  MoveToY(*time_lab, YOf(*content_lab) - content_lab->Height() - content_lab->SpacingY());
}

void ShowNoticeInfo::RealeaseAllObjInfo() {
  REPLACEABLE(this);
  if (ObjNoticeInfo) ObjNoticeInfo->Destroy();
}

void ZQ_LbNoticePanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce(Grow{.seconds = kEnterSeconds, .method = kLinear, .from = 0.1f}, Fade{kEnterSeconds})) return;
  noticeInfo = noticeTable->gameObject->Find("noticeInfo");
  // The template stays hidden, and CreateObjNoticeInfo switches on its copies.
  noticeInfo->SetActive(false);
}

void ZQ_LbNoticePanel::SetVisible(bool visible, Action closeFunc) {
  REPLACEABLE(this, visible, closeFunc);
  if (!visible) {
    LeaveScene();
    PlayPanelCloseSound();
    return closeFunc();
  }
  this->closeFunc = closeFunc;
  // The flag is set before the fetch begins, so a second request during it doesn't start another.
  // That request finds no rows yet and opens nothing; SetContent does so later.
  if (!std::exchange(bInit, true)) {
    StartRoutine(&ZQ_LbNoticePanel::Fetch);
  } else if (!m_listShowNoticeInfo.empty()) {
    Open();
  }
}

Routine ZQ_LbNoticePanel::Fetch() {
  const auto request = AskPage(GameNotice::ListUrl());
  co_await request->Done();
  // A failure clears the flag, which lets the next request to show try again.
  bInit = request->Succeeded();
  if (!bInit) co_return;
  SetContent(request->Body());
}

void ZQ_LbNoticePanel::Open() {
  EnterScene();
  PlayPanelOpenSound();
}

void ZQ_LbNoticePanel::SetContent(const std::string& text) {
  REPLACEABLE(this, text);
  const auto notices = text.empty() ? std::nullopt : GameNotice::ParseList(text);
  // An empty or unreadable text leaves the present rows as they are and doesn't open the panel.
  if (!notices) return;
  for (size_t i = m_listShowNoticeInfo.size(); i < notices->size(); ++i) CreateObjNoticeInfo(i);
  // Surplus rows go from the end: with 5 rows and 3 notices this runs twice, and rows 0 to 2 are
  // reused.
  for (size_t i = m_listShowNoticeInfo.size(); i > notices->size(); --i) DestoryObjNoticeInfo();
  for (size_t i = 0; i < notices->size(); ++i) {
    const auto& [head, body] = (*notices)[i];
    m_listShowNoticeInfo.at(i)->SetNoticeInfo(head.szTitle, GameNotice::Reformat(body), head.szContentDate);
  }
  noticeTable->RepositionLater();
  UISpring::Begin(*noticeShowPanel->gameObject, {0, -3, 0}, 100);
  Open();
}

void ZQ_LbNoticePanel::CreateObjNoticeInfo(int index) {
  REPLACEABLE(this, index);
  const Ref<GameObject> item = Clone(*noticeInfo, noticeTable->gameObject);
  item->SetLocalScale(Vec3(1));
  // A copy of the hidden template starts hidden too.
  item->SetActive(true);
  m_listShowNoticeInfo.emplace_back(std::make_shared<ShowNoticeInfo>())->Init(*item, index);
}

void ZQ_LbNoticePanel::DestoryObjNoticeInfo() {
  REPLACEABLE(this);
  if (m_listShowNoticeInfo.empty()) return;
  // The object goes first, because the entry dropped next holds the panel's reference to it.
  m_listShowNoticeInfo.back()->RealeaseAllObjInfo();
  m_listShowNoticeInfo.pop_back();
}

void ZQ_LbNoticePanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (!pressed.Is(close_btn)) return;
  Player().m_bNewNotice = false;
  SetVisible(false, {});
}
