/*
 * Shows the player an award, after asking the server whether a ticket adds a prop to it. `Display`
 * packs its arguments into a `Pending` and starts the routine `GetExtraProps`, which waits for the
 * answer and for the routine of the `Display` before it. Then `Hold` copies the award into the
 * members and `DisplaySelf` passes them to `UINewGetAwardPanel`. The members have room for one
 * award only, so each waiting award lives in its own `Pending`.
 */
#include "trade/awards/ZQ_GetAwardPanel.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "net/http/InvokeHelper.h"
#include "requests/WaitCover.h"
#include "trade/TradeScene.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/UINewGetAwardPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

// An award between its `Display` and the answer about its ticket.
struct ZQ_GetAwardPanel::Pending {
  // `AddTicket` appends to this very object, so a caller that passed its own pointer sees the
  // extra prop as well.
  std::shared_ptr<GetAwardStruct> award;
  MessageCallBack closeFunc;
  std::string showText;
  int realOriginPrice;
  int basicCoinPrice;
  bool needsUpdateModel;
  bool hasAddPercent;
};

namespace {

constexpr double kTicketPatience = 10;  // seconds
constexpr std::string_view kAccepted = "ok_";
constexpr std::string_view kRefused = "error_";

std::shared_ptr<WebRequest> AskForTicket() {
  // The ticket's address is the payment address with another page name, and the values that are
  // free text are escaped.
  const auto request = WebRequest::Create(
      str::Replace(CenterServerManage::m_urlInfullUrl, "appPay.do", "getExtraActivityTicket.do") +
      fmt::format("userId={}&agentId={}&version={}&userToken={}", ZQ_GlobalData::m_iUserId,
                  CenterServerManage::m_iAgentID, WebRequest::Escape(CenterServerManage::m_fClientVersion),
                  WebRequest::Escape(ZQ_GlobalData::m_szUserToken)));
  // Limits how long the player looks at the cover and how long the award is held back.
  request->timeout = kTicketPatience;
  request->Send();
  return request;
}

// Empty when there is nothing to tell the player. The server's text keeps the underscore of its prefix.
std::string FailureOf(const WebRequest& request) {
  if (!request.Succeeded()) return request.Error();
  // One character less than the prefix is cut off, so "error_expired" gives "_expired". An answer
  // with neither prefix counts as no failure and grants nothing.
  return request.Body().starts_with(kRefused) ? request.Body().substr(kRefused.size() - 1) : "";
}

// "ok_5001|3" grants three of prop 5001, and any other answer nothing.
void AddTicket(GetAwardStruct& award, const std::string& answer) {
  if (!answer.starts_with(kAccepted)) return;
  const auto parts = str::Split(answer.substr(kAccepted.size()), '|');
  if (parts.size() != 2) return;
  const std::optional<int> id = str::TryParse<int>(parts[0]);
  const std::optional<int> count = str::TryParse<int>(parts[1]);
  // Both numbers are checked before either is stored, because an id and its count belong together
  // by their position in the two lists.
  if (!id || !count) return;
  award.awardId.push_back(*id);
  award.awardNum.push_back(*count);
}

}  // namespace

Ref<ZQ_GetAwardPanel> ZQ_GetAwardPanel::OfScene() { return TradeScene::Current().AwardPanel(); }

void ZQ_GetAwardPanel::Start() {
  REPLACEABLE(this);
  if (!StartOnce()) return;
  SetVisible(false);
  m_panelAnimation = gameObject->Get<ClipPlayer>();
  m_awardItem = gameObject->Find("awardPool/award_item");
  m_awardItem->SetActive(false);
}

void ZQ_GetAwardPanel::Display(const GetAwardStruct& getAward, MessageCallBack closeFunc, const std::string& showText,
                               int realOriginPrice, int basicCoinPrice, bool IsNeedUpdateModel, bool isHasAddPercent) {
  // The copy keeps the caller's award unchanged when a ticket is added, and lets it outlive the
  // call.
  Display(std::make_shared<GetAwardStruct>(getAward), closeFunc, showText, realOriginPrice, basicCoinPrice,
          IsNeedUpdateModel, isHasAddPercent);
}

void ZQ_GetAwardPanel::Display(std::shared_ptr<GetAwardStruct> getAward, MessageCallBack closeFunc,
                               const std::string& showText, int realOriginPrice, int basicCoinPrice,
                               bool IsNeedUpdateModel, bool isHasAddPercent) {
  REPLACEABLE(this, getAward, closeFunc, showText, realOriginPrice, basicCoinPrice, IsNeedUpdateModel, isHasAddPercent);
  // Without an award nothing is shown, and `closeFunc` isn't called.
  if (!getAward) return;
  const auto pending = std::make_shared<Pending>(
      Pending{getAward, closeFunc, showText, realOriginPrice, basicCoinPrice, IsNeedUpdateModel, isHasAddPercent});
  // The members describe the new award at once, but without its ticket, and a further `Display`
  // may overwrite them before this one is shown.
  Hold(*pending);
  // The panel's own object is hidden, and can't run a routine.
  lastRequest_ = InvokeHelper::inst()->StartRoutine(GetExtraProps(this, pending, lastRequest_));
}

// The award has been paid, and its caller waits for the callback; so it is shown however the request ends.
Routine ZQ_GetAwardPanel::GetExtraProps(Ref<ZQ_GetAwardPanel> panel, std::shared_ptr<Pending> pending,
                                        RoutineHandle earlier) {
  // Sent before the wait for the earlier routine, so that the requests of several awards can
  // overlap.
  const std::shared_ptr<WebRequest> request = AskForTicket();
  {
    // Whoever went on into a room meanwhile would never see the award.
    const auto cover = ZQ_GlobalData::IsInLobby() ? std::make_unique<WaitCover>() : nullptr;
    // The cover lives only in this block and is gone before an alert or an award comes up. The
    // wait also ends with the panel, since nobody is left to show the award to.
    co_await Wait::Until([=] { return request->IsDone() || !panel; });
  }
  // Keeps the awards in the order of their calls. If the second answer comes after 1 s and the
  // first after 3 s, the second award still waits for the first, including its alert.
  co_await earlier;
  if (!panel) co_return;  // its scene has ended
  const std::string failure = FailureOf(*request);
  if (failure.empty()) {
    AddTicket(*pending->award, request->Body());
  } else {
    ShowAlert(failure);
    // The award comes up only after the alert has been closed. The scene may end during this wait,
    // so the panel is checked once more.
    co_await Wait::Until([] { return !ZQ_AlertPanel::IsUp(); });
    if (!panel) co_return;
  }
  // Other awards may have used the members during the waits, and the ticket's prop isn't in them
  // yet. No wait may come between this and `DisplaySelf`, or another award could slip in.
  panel->Hold(*pending);
  panel->DisplaySelf();
}

void ZQ_GetAwardPanel::Hold(const Pending& pending) {
  m_awardIds = pending.award->awardId;
  m_awardNums = pending.award->awardNum;
  m_skillType = pending.award->addPercentSkillType;
  m_curShowText = pending.showText;
  m_closeFunc = pending.closeFunc;
  m_realOriginPrice = pending.realOriginPrice;
  m_basicCoinPrice = pending.basicCoinPrice;
  m_IsNeedUpdateModel = pending.needsUpdateModel;
  m_IsHasAddPercent = pending.hasAddPercent;
}

// Takes everything from the members, so `Hold` must have run just before.
void ZQ_GetAwardPanel::DisplaySelf() {
  REPLACEABLE(this);
  constexpr int kPlainAward = 1;
  constexpr int kNoSpecialShow = -1;
  UINewGetAwardPanel::GetInstance().Display(kPlainAward, true, m_awardIds, m_awardNums, {}, m_closeFunc, m_curShowText,
                                            m_skillType, m_IsHasAddPercent, kNoSpecialShow, m_realOriginPrice,
                                            m_basicCoinPrice, m_IsNeedUpdateModel);
}
