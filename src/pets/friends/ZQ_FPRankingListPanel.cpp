/*
 * Runs a sliding drawer with two lists, the charm ranking and the friends, and starts a visit when
 * a row is pressed. Opening it loads the list whose panel is active. Friends come through a chain
 * of page requests in which each reply handler starts the next, and the last one schedules the
 * rows. Both lists share one way of building: a first batch at once, then a repeating call that
 * adds one row at a time. A row's index is also its entry's place in the data, so rows are only
 * ever appended in order.
 */
#include "pets/friends/ZQ_FPRankingListPanel.h"

#include "app/CenterServerManage.h"
#include "app/sound/PlaySound.h"
#include "data/global/GlobalRecords.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Template.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/friends/ShowRankInfo.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPGlobalParam.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/protocol/ZQ_FPHttpMsgReq.h"
#include "pets/scene/ZQ_FPSendingMsgPanel.h"

using pets::Me;

namespace {

using Global = ZQ_GlobalData;

constexpr int kAgentWithoutRanking = 204;

constexpr float kWidth = 326;
constexpr float kSlideSeconds = 0.2f;
constexpr Vec2 kBeyondNotch{20, 28.5f};
constexpr Vec3 kListPlace{159, 121, 0};
// This takes back the 121 by which `kListPlace` raises the lists' parent, so the clip window keeps
// its height. The two change together.
constexpr Vec2 kListClipOffset{0, -121};

constexpr double kBetweenTries = 0.1;
constexpr double kUntilRows = 0.2;
// Longer than the slide's 0.2, which `Toggle` starts at the same moment, so the restart comes
// after the drawer has arrived.
constexpr double kUntilRestart = 0.25;
constexpr double kBetweenRows = 0.05;
constexpr int kRowsAtOnce = 8;
constexpr float kActiveMargin = 200;  // rows so far beyond the window stay active
constexpr float kRowLift = 100;

const Records<FriendInfoDetail>& Friends() { return Global::m_listFriendAquariumInfoDetail; }
const std::vector<AquariumRank>& Ranking() { return pets::Params().m_listAquariumRank; }

// A visit that is under way already isn't made again.
void Visit(pets::Visit type, int index, int userId) {
  // Both must match. The same player reached through the other list is a new visit, because the
  // type decides which list the visit steps through.
  if (Me().m_iCurVisitUserId != userId || Me().m_iVisitType != type) Me().BeginVisit(type, index, userId);
}

}  // namespace

void ZQ_FPRankingListPanel::Start() {
  if (mBaseStarted) return;
  BasePanel::Start();
  BuildSlide();
  friendRankPanel->gameObject->Parent()->SetLocalPosition(kListPlace);
  friendRankPanel->clipOffset = charmRankPanel->clipOffset = kListClipOffset;
  // `ShowsFriends` reads which panel is active, so this also settles what the first `Toggle`
  // loads.
  ShowCharmRank();
  single_friend->SetVisible(false);
  single_charm->SetVisible(false);
  loading_tex->SetVisible(false);
  for (const auto& tab : {friend_btn, tourist_btn, charm_btn}) tab->SetVisible(false);
  // For this agent the arrow goes too, and its press is what calls `Toggle`, so the drawer stays
  // in.
  if (CenterServerManage::m_iAgentID != kAgentWithoutRanking) return;
  for (const char* name : {"rank_show", "bg01_spr", "arrow_btn"}) gameObject->Find(name)->SetActive(false);
}

void ZQ_FPRankingListPanel::BuildSlide() {
  // With a `g_iScreenW()` of 640 the drawer rests at x = -966 and slides out to -640. A notch bar
  // of 44 adds 44 + 20 to both ends, giving -902 and -576, since `from` and `to` are both taken
  // from `rest`.
  Vec3 rest{-kWidth - Global::g_iScreenW(), 0, 0};
  if (Global::IsNotch()) rest += Vec3(Global::g_iphonexTopBarHeight + kBeyondNotch.x, kBeyondNotch.y, 0);
  gameObject->SetLocalPosition(rest);
  tweenPosition = gameObject->Add<PositionTween>();
  tweenPosition->from = rest;
  tweenPosition->to = rest + kRight * kWidth;
  tweenPosition->duration = kSlideSeconds;
  tweenPosition->SetEnabled(false);
}

void ZQ_FPRankingListPanel::Slide(bool in) {
  // The last slide may have taken a row away from under the pointer.
  for (const auto& row : m_listShowFriendInfo) row->HideTips();
  for (const auto& row : m_listShowCharmRankInfo) row->HideTips();
  tweenPosition->Play(in);
  // The arrow is mirrored on each call, whatever `in` says. It points the right way only if
  // `Slide` is called just when the state changes, which `HidePanel` and `Toggle` both see to.
  arrow_spr->gameObject->SetLocalScale(arrow_spr->gameObject->LocalScale() * Vec3(-1, 1, 1));
  Me().m_bShowRank = m_bExtend = in;
  LetEscapePress(*arrow_btn->gameObject, in);
}

void ZQ_FPRankingListPanel::HidePanel() {
  if (m_bExtend) Slide(false);
}

void ZQ_FPRankingListPanel::Toggle() {
  if (!m_bExtend) ShowsFriends() ? GetFriendList() : GetCharmRank(true);
  Slide(!m_bExtend);
  InsideMsgUtil::SendInsideMsg(FP_SHOW_RANK);
  // `Slide` has already changed `m_bExtend`, so this is the new state.
  PlaySound(m_bExtend ? "rank_call_out" : "rank_close");
}

bool ZQ_FPRankingListPanel::ShowsFriends() const { return friendRankPanel->gameObject->ActiveSelf(); }

void ZQ_FPRankingListPanel::ShowList(bool friends) {
  friend_bg_spr->SetVisible(friends);
  friendRankPanel->SetVisible(friends);
  charm_bg_spr->SetVisible(!friends);
  charmRankPanel->SetVisible(!friends);
}

void ZQ_FPRankingListPanel::RestartIfShown() {
  if (gameObject->ActiveSelf()) gameObject->Restart();
}

// A request that is sent before the scene's first data have come would have one of those taken for its reply.
void ZQ_FPRankingListPanel::OnClick(GameObject& pressed) {
  if (pets::Params().g_iInitLeftSteps > 0 || VisitRow(pressed)) return;
  if (pressed.Is(arrow_btn)) {
    Toggle();
  } else if (pressed.Is(friend_btn)) {
    ShowFriendRank();
  } else if (pressed.Is(charm_btn) && ShowsFriends()) {
    GetCharmRank(false);
    ShowCharmRank();
  } else if (pressed.Is(tourist_btn)) {
    // `exchange` gives the old value: false on the first press, which sends the request, and true
    // from then on, which calls for the panel instead.
    if (std::exchange(m_bFriendRecord, true)) return InsideMsgUtil::SendInsideMsg(FP_CALL_FRIEND_VISIT_PANEL);
    InsideMsgUtil::SendInsideMsg(ZQ_FPSendingMsgPanel::SEND_GET_AQUARIUM_FRIEND_RECORD,
                                 GetAquariumFriendRecordReqDef{});
  }
}

// True means that the press belonged to a row, even when no visit came of it, and `OnClick` then
// looks no further. A friend row can outlive its entry, hence the check for one.
bool ZQ_FPRankingListPanel::VisitRow(const GameObject& pressed) {
  const auto isPressed = [&](const ShowRankInfo& row) { return pressed.Is(row.visit_btn); };
  if (const auto row = FindRecordIf(m_listShowFriendInfo, isPressed)) {
    if (const auto known = ItemAt(Friends(), row->m_iIndex)) Visit(pets::kVisitFriend, row->m_iIndex, known->iUserId);
    return true;
  }
  const auto row = FindRecordIf(m_listShowCharmRankInfo, isPressed);
  if (row) Visit(pets::kVisitRanked, row->m_iIndex, Ranking().at(row->m_iIndex).iUserId);
  return row != nullptr;
}

void ZQ_FPRankingListPanel::OnPress(GameObject& object, bool down) { OnHover(object, pets::HoversAfter(object, down)); }

void ZQ_FPRankingListPanel::OnHover(GameObject& object, bool over) {
  for (const auto& row : m_listShowFriendInfo) row->OnHover(object, over);
  for (const auto& row : m_listShowCharmRankInfo) row->OnHover(object, over);
}

// Enters the chain at the first page that is still due, and the later pages follow by themselves.
// When none is due, the rows are built if there are none yet; otherwise the panel is restarted.
void ZQ_FPRankingListPanel::GetFriendList() {
  if (m_bFriendSendMsg) return;
  if (Global::CheckGetFriendInfoBase()) return WWWGetFriendInfoBase();
  if (Global::CheckGetFriendAquariumInfo()) return WWWGetFriendAquariumInfo();
  if (!Global::g_bAquariumFriendOperation) return WWWGetAquariumOperationInfo();
  m_listShowFriendInfo.empty() ? RefreshFriendInfo() : Reschedule(&Self::RefreshFriendItem, kUntilRestart);
}

// No routine waits for the page, since `RestartIfShown` would end it.
void ZQ_FPRankingListPanel::Fetch(const std::string& url, void (Self::*take)(const std::string& text)) {
  loading_tex->SetVisible(true);
  m_bFriendSendMsg = true;
  const auto onDone = [this, take](WebRequest& page) {
    loading_tex->SetVisible(false);
    // A failed page leaves `m_bFriendSendMsg` set, and `GetFriendList` then returns at once.
    if (!page.Succeeded()) return;
    // Cleared before `take` is called, because `take` may request the next page and set it again.
    // In the other order the flag would be down while that page is on its way.
    m_bFriendSendMsg = false;
    (this->*take)(page.Body());
  };
  WebRequest::Get(url, {this, onDone});
}

void ZQ_FPRankingListPanel::FetchAboutFriends(const char* page, void (Self::*take)(const std::string& text)) {
  m_bFriendSendMsg = true;
  // With nobody to ask about, the chain stops here, and the flag set above keeps `GetFriendList`
  // from starting it again.
  if (Friends().empty()) return;
  std::vector<std::string> ids;
  for (const auto& known : Friends()) ids.push_back(std::to_string(known->iUserId));
  Fetch(fmt::format("{}{}userId={}&userToken={}&pid={}&friendUserIds={}", CenterServerManage::m_urlWebFriendUrl, page,
                    Global::m_iUserId, WebRequest::Escape(Global::m_szUserToken), WebRequest::Escape(Global::g_pid),
                    str::Join(ids, ",")),
        take);
}

void ZQ_FPRankingListPanel::WWWGetFriendInfoBase() { Fetch(Global::GetFriendUrl(), &Self::TakeFriends); }

void ZQ_FPRankingListPanel::TakeFriends(const std::string& text) {
  // Only a reply that parses is saved, so a bad one doesn't replace the stored list, which is
  // loaded in its place.
  Global::ParseFriendInfoBase(text) ? Global::SaveFriendInfoBase(text) : Global::LoadLocalFriendInfo();
  if (!Global::m_mapFriendInfoDetail.empty()) WWWGetFriendAquariumInfo();
}

void ZQ_FPRankingListPanel::WWWGetFriendAquariumInfo() {
  FetchAboutFriends("/friend/getAquariumInfo.do?", &Self::TakeLevels);
}

void ZQ_FPRankingListPanel::TakeLevels(const std::string& text) {
  Global::ParseFriendAquariumInfo(text);
  Global::SaveFriendAquariumInfo(text);
  WWWGetAquariumOperationInfo();
}

void ZQ_FPRankingListPanel::WWWGetAquariumOperationInfo() {
  FetchAboutFriends("/friend/getAquariumOperationInfo.do?", &Self::TakeHelps);
}

void ZQ_FPRankingListPanel::TakeHelps(const std::string& text) {
  Global::ParseAquariumOperationInfo(text);
  Reschedule(&Self::RefreshFriendInfo, kUntilRows);
}

// `bRefresh` matters only once there are both a ranking and rows: opening the drawer then restarts
// the panel, while a change of tab leaves the rows as they are.
void ZQ_FPRankingListPanel::GetCharmRank(bool bRefresh) {
  if (Ranking().empty()) {
    AskForRanking();
  } else if (m_listShowCharmRankInfo.empty()) {
    RefreshCharmRankInfo();
  } else if (bRefresh) {
    Reschedule(&Self::RefreshCharmItem, kUntilRestart);
  }
}

// It waits its turn. Its reply ends the wait for whatever is in flight, and a report that followed would be dropped.
void ZQ_FPRankingListPanel::AskForRanking() {
  // Checked on each try, since the ranking may have come during the wait.
  if (!Ranking().empty()) return;
  if (Me().m_bSendingMessage) return Reschedule(&Self::AskForRanking, kBetweenTries);
  Me().m_bSendingMessage = true;
  ZQ_FPHttpMsgReq::SendAqauriumRankReq();
}

void ZQ_FPRankingListPanel::RefreshFriendInfo() {
  BuildFirstRows(m_listShowFriendInfo, Friends().size(), m_iLoadFriendNum, &Self::LoadFriendInfo);
}

void ZQ_FPRankingListPanel::RefreshCharmRankInfo() {
  BuildFirstRows(m_listShowCharmRankInfo, Ranking().size(), m_iLoadCharmNum, &Self::LoadCharmInfo);
}

// Rows of an earlier list are used again, and those that are left over hide.
void ZQ_FPRankingListPanel::BuildFirstRows(const Rows& rows, int entries, int& next, void (Self::*buildNext)()) {
  loading_tex->SetVisible(false);
  // A repeat left from an earlier build would go on advancing the same counter.
  CancelLater(buildNext);
  const int first = std::min(entries, kRowsAtOnce);
  next = 0;
  while (next < first) (this->*buildNext)();
  for (const auto& row : rows) row->ObjRankInfo->SetActive(row->m_iIndex < first);
  if (entries > first) Repeat(buildNext, 0, kBetweenRows);
}

void ZQ_FPRankingListPanel::LoadFriendInfo() {
  // The length is read anew on each call, so the repeat also ends properly if the list has become
  // shorter. The call after the last row is the one that cancels it.
  if (m_iLoadFriendNum >= std::ssize(Friends())) return CancelLater(&Self::LoadFriendInfo);
  const int index = m_iLoadFriendNum++;
  CreateObjFriendInfo(index);
  m_listShowFriendInfo[index]->SetFriendInfo(Friends()[index].get());
}

void ZQ_FPRankingListPanel::LoadCharmInfo() {
  if (m_iLoadCharmNum >= std::ssize(Ranking())) return CancelLater(&Self::LoadCharmInfo);
  const int index = m_iLoadCharmNum++;
  CreateObjCharmRankInfo(index);
  m_listShowCharmRankInfo[index]->SetCharmRankInfo(&Ranking()[index]);
}

void ZQ_FPRankingListPanel::CreateObjFriendInfo(int iIndex) {
  ProvideRow(m_listShowFriendInfo, iIndex, *single_friend, *friendRankPanel);
}

void ZQ_FPRankingListPanel::CreateObjCharmRankInfo(int iIndex) {
  ProvideRow(m_listShowCharmRankInfo, iIndex, *single_charm, *charmRankPanel);
}

void ZQ_FPRankingListPanel::ProvideRow(Rows& rows, int index, const UISprite& original, const UIPanel& list) {
  // A row that exists is kept, and the caller fills it with the new entry.
  if (index < std::ssize(rows)) return;
  const Ref<GameObject> copy = Clone(*original.gameObject, list.gameObject);
  copy->name = fmt::format("{}_{}", original.Name(), index);
  ShowRankInfo& row = *rows.emplace_back(std::make_shared<ShowRankInfo>());
  row.Init(*copy, index);
  // Each of these can lie under the pointer and receive the event in the row's place, so all four
  // get the handlers.
  const std::vector<Ref<GameObject>> touchable{copy, row.visit_btn->gameObject, row.charm_spr->gameObject,
                                               row.help_spr->gameObject};
  AddClick(touchable);
  // The wheel only has to bring the active rows up to date. `OnDrag` doesn't read the distance, so
  // zero will do.
  const auto wheelDrags = [this](GameObject& object, float) { OnDrag(object, Vec2(0)); };
  for (const Ref<GameObject>& object : touchable) UIEventListener::Get(*object).onScroll.Set({this, wheelDrags});
}

void ZQ_FPRankingListPanel::RefreshExistFriendInfo() {
  for (const auto& row : m_listShowFriendInfo) row->SetFriendInfo(ItemAt(Friends(), row->m_iIndex).get());
}

// Only the rows in and near the window are active.
void ZQ_FPRankingListPanel::OnDrag(GameObject& object, Vec2 delta) {
  const UIPanel& list = ShowsFriends() ? *friendRankPanel : *charmRankPanel;
  const Rows& rows = ShowsFriends() ? m_listShowFriendInfo : m_listShowCharmRankInfo;
  // Rows may still be on their way, or be left over from a longer list. With 12 rows built for 30
  // entries this is 12.
  const int count = std::min(std::ssize(rows), ShowsFriends() ? std::ssize(Friends()) : std::ssize(Ranking()));
  if (count == 0) return;

  const auto heightOf = [&](float y) { return gameObject->PointToLocal(list.gameObject->PointToWorld({0, y, 0})).y; };
  const Rect window = list.LocalRect();
  const float bottom = heightOf(window.y);
  const float top = heightOf(window.y + window.height);
  const float scrolled = list.clipOffset.y;
  const auto isNear = [&](int index) {
    if (scrolled > 0) return index < kRowsAtOnce;
    // Near the end the last eight rows are active: with 30 rows and the last at y = -2900, that
    // holds below -2700, for index 22 and up. With fewer than eight rows the limit is negative and
    // all of them pass.
    if (scrolled < rows[count - 1]->ObjRankInfo->LocalPosition().y + kActiveMargin) return index >= count - kRowsAtOnce;
    // The row's height as seen in the window. With bottom -300, top 100 and scrolled -500, a row
    // at -600 gives 100, which lies between -500 and 300, so it is active. One at -1300 gives -600
    // and is not.
    const float height = rows[index]->ObjRankInfo->LocalPosition().y - (bottom + top) / 2 - scrolled + kRowLift;
    return height > bottom - kActiveMargin && height < top + kActiveMargin;
  };
  for (int index = 0; index < count; ++index) {
    // The row that holds the dragged object keeps its state, since switching it off could cut the
    // drag short.
    if (!object.IsBelow(*rows[index]->ObjRankInfo)) rows[index]->ObjRankInfo->SetActive(isNear(index));
  }
}
