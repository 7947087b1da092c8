/*
 * Lists the letters of two tabs and claims their awards over HTTP. A tab press starts Fetch, which
 * fills reused rows through the LetterItem method it is given; a press on a row starts a claim
 * that outlives the closing of the panel. Replies may come late, so fetches_ numbers the newest
 * list request, closings_ tells whether the mailbox was closed since, and claiming_ holds the
 * claims under way. isAtSystemTab_ is the tab asked for, listsSystemLetters_ the one listed last.
 */
#include "lobby/mail/ZQ_LbLetterPanel.h"

#include "engine/content/Template.h"
#include "engine/reflect/Json.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "lobby/mail/LetterItem.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/http/RequestFailure.h"
#include "net/records/lobby/InventoryKinds.h"
#include "requests/AwaitedPage.h"
#include "requests/PersonalUrl.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using namespace lobby;

namespace {

constexpr const char* kAwardPage = "/h5/getAwardMsgs.do";

template <class Reply>
std::optional<Reply> ReplyOf(const WebRequest& request) {
  // The result is empty without an answer and also for an unreadable one. Callers that must tell
  // these apart ask IsAnswered themselves.
  if (!IsAnswered(request)) return std::nullopt;
  try {
    return ParseJson<Reply>(request.Body());
  } catch (const std::exception&) {
    Log::Warning("a reply of the mail can't be read");
    return std::nullopt;
  }
}

void Credit(const GetAwardStruct& award) {
  for (size_t i = 0; i < award.awardId.size(); ++i) {
    const int id = award.awardId[i];
    // The call to at() relies on equally long lists, which both filling methods of LetterItem
    // provide.
    if (id != AwardDataItem::kFunCoins && id != AwardDataItem::kGiftCard) Player().Grant(id, award.awardNum.at(i));
  }
}

}  // namespace

// A copy of what the row said when it was pressed: by the time of the reply it may show another letter.
struct ZQ_LbLetterPanel::Claim {
  std::string address;
  GetAwardStruct award;
  // The count of closings at the press. If it differs when the reply comes, the mailbox was closed
  // in between.
  int closings = 0;
};

void ZQ_LbLetterPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  ShowView = letterShowPanel->gameObject->Get<UIScrollView>();
  rowTemplate_ = letterGrid->gameObject->Find("letterItem");
  // The template stays inactive in the grid, and GetLetterList switches on each copy it makes.
  rowTemplate_->SetActive(false);
  SetVisible(false);
}

void ZQ_LbLetterPanel::ShowPanel() {
  REPLACEABLE(this);
  Show();
  ShowSystemLetter();
}

void ZQ_LbLetterPanel::Show() {
  REPLACEABLE(this);
  BasePanelNew::Show();
  ShowView->ResetPosition();
}

void ZQ_LbLetterPanel::Hide() {
  REPLACEABLE(this);
  ++closings_;
  BasePanelNew::Hide();
}

void ZQ_LbLetterPanel::ShowSystemLetter() {
  REPLACEABLE(this);
  LightTab(true);
  StartRoutine(Fetch<SystemData>("/h5/getSystemMsgs.do", &LetterItem::InitSystemData));
  StartRoutine(&ZQ_LbLetterPanel::MarkAwards);
}

// Tells a player at the system tab that an award waits at the other one. A failure here raises no
// alert, as it is just a hint.
Routine ZQ_LbLetterPanel::MarkAwards() {
  award_mark_spr->SetVisible(false);
  const auto request = WebRequest::Get(PersonalUrl(kAwardPage));
  co_await request->Done();
  const std::optional<AwardData> list = ReplyOf<AwardData>(*request);
  if (!list) co_return;
  award_mark_spr->SetVisible(std::ranges::count(list->data, AwardDataItem::kClaimable, &AwardDataItem::awardIsGet) > 0);
}

void ZQ_LbLetterPanel::ShowAwardLetter() {
  REPLACEABLE(this);
  LightTab(false);
  // Its late reply would otherwise light the mark while the award tab itself is open.
  StopRoutine(&ZQ_LbLetterPanel::MarkAwards);
  award_mark_spr->SetVisible(false);
  StartRoutine(Fetch<AwardData>(kAwardPage, &LetterItem::InitAwardData));
}

void ZQ_LbLetterPanel::LightTab(bool isSystem) {
  isAtSystemTab_ = isSystem;
  system_tab->SetSpriteName(isSystem ? "mail_btn_xz" : "mail_btn_wxz");
  system_text->SetSpriteName(isSystem ? "sysmail" : "sysmail_1");
  award_tab->SetSpriteName(isSystem ? "mail_btn_wxz" : "mail_btn_xz");
  award_text->SetSpriteName(isSystem ? "lingjiangmail_1" : "lingjiangmail");
}

// The page is taken by value because the routine goes on after its caller has returned.
template <class List, class Letter>
Routine ZQ_LbLetterPanel::Fetch(std::string page, void (LetterItem::*fill)(const Letter&)) {
  const int fetch = ++fetches_;
  const auto request = AskPage(PersonalUrl(page));
  co_await request->Done();
  // After two presses the counter stands at 2, so the reply to request 1 ends here, however late
  // it comes.
  if (fetch != fetches_) co_return;
  if (!IsAnswered(*request)) ShowAlert(ExplainFailure(*request));
  const std::optional<List> list = ReplyOf<List>(*request);
  if (!list) co_return;

  // Stores the new tab and compares the former one in a single step. Doing so at the reply keeps
  // an overtaken request from hiding the change of tab.
  const bool isOtherTab = std::exchange(listsSystemLetters_, isAtSystemTab_) != isAtSystemTab_;
  no_letter_spr->SetVisible(list->ret == kNoLetters);
  letterShowPanel->SetVisible(list->ret != kNoLetters);
  if (list->ret == kNoLetters) co_return;
  m_iShowNum = list->data.size();
  GetLetterList();
  for (size_t i = 0; i < list->data.size(); ++i) (*letterList.at(i).*fill)(list->data[i]);
  letterGrid->Reposition();
  // Another tab starts at its top. The same tab, loaded again, keeps its place and is just pulled
  // back where it has become too short.
  isOtherTab ? Show() : void(ShowView->RestrictWithinBounds(true));
}

void ZQ_LbLetterPanel::GetLetterList() {
  REPLACEABLE(this);
  // Rows are added but not removed: after 20 letters, a list of 3 shows three rows and hides
  // seventeen. This way the click is registered just once for a row.
  while (std::ssize(letterList) < m_iShowNum) {
    const Ref<GameObject> object = Clone(*rowTemplate_, letterGrid->gameObject);
    object->name = fmt::format("letter_{}", letterList.size() + 1);
    object->SetActive(true);
    LetterItem& row = *letterList.emplace_back(std::make_shared<LetterItem>());
    row.InitObj(*object);
    AddClick(row.receive_spr->gameObject);
  }
  for (int i = 0; i < std::ssize(letterList); ++i) i < m_iShowNum ? letterList[i]->Show() : letterList[i]->Hide();
}

void ZQ_LbLetterPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(close_spr)) {
    PlayPanelCloseSound();
    return Hide();
  }
  if (pressed.Is(system_tab) || pressed.Is(award_tab)) PlayButtonSound();
  if (pressed.Is(system_tab)) return ShowSystemLetter();
  if (pressed.Is(award_tab)) return ShowAwardLetter();
  for (int i = 0; i < m_iShowNum; ++i) {
    if (!pressed.Is(letterList.at(i)->receive_spr)) continue;
    StartClaim(*letterList[i]);
    awardLetter = letterList[i];
  }
}

// No routine, which would end when the panel closes: what the server has paid must reach the model even then.
void ZQ_LbLetterPanel::StartClaim(const LetterItem& row) {
  const Claim claim{row.GetAwardString(), {.awardId = row.awardIds, .awardNum = row.awardNums}, closings_};
  if (!claiming_.insert(claim.address).second) return;  // pressed twice
  // The panel or the lobby may be gone when the reply comes, so both are tested before anything is
  // touched.
  AskPage(claim.address, [panel = Ref<ZQ_LbLetterPanel>(this), claim](WebRequest& request) {
    if (panel && ZQ_LbMainMediator::Instance()) panel->FinishClaim(claim, request);
  });
}

void ZQ_LbLetterPanel::FinishClaim(const Claim& claim, const WebRequest& request) {
  // Removed whatever the outcome, so that a refused or unanswered claim can be tried again.
  claiming_.erase(claim.address);
  const std::optional<AwardInfo> outcome = ReplyOf<AwardInfo>(request);
  const bool isGranted = outcome && outcome->ret < AwardInfo::kRefused;
  if (isGranted) Credit(claim.award);
  // It may have been paid all the same.
  if (!IsAnswered(request)) ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kPropsAndMoney);

  if (claim.closings != closings_) {
    // No pop-up appears once the mailbox was closed. The model already has the award, and the
    // lobby is told to refresh.
    if (isGranted) Lobby().HandlePlayerInfoRefresh();
  } else if (isGranted) {
    Lobby().GetAwardPanel()->Display(claim.award);
    for (const std::shared_ptr<LetterItem>& row : letterList) {
      // Looked up by address and not by position, as the rows may have been filled with other
      // letters since the press.
      if (row->GetAwardString() == claim.address) row->SetCanGetAward(false);
    }
  } else if (outcome) {
    ShowAlert(outcome->msg.empty() ? "领取失败，请联系客服" : outcome->msg);
    isAtSystemTab_ ? ShowSystemLetter() : ShowAwardLetter();  // an earlier claim may have been paid unheard
  } else if (!IsAnswered(request)) {
    ShowAlert(ExplainFailure(request));
  }
}
