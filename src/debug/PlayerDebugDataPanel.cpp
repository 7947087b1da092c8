/*
 * A draggable panel that keeps two gold figures, the model's and the one on the screen, and renews
 * them when it is told of a change or, in the lobby, every five seconds. On waking it replaces an
 * earlier panel and hangs itself on the room's player or else the lobby's. Counts that are pushed
 * in are first multiplied by CLIENT_BET in NoteChange, and Figure divides that factor out again
 * while original figures are wanted.
 */
#include "debug/PlayerDebugDataPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "debug/DebugCanvas.h"
#include "engine/core/Clock.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIToggle.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/ZQ_LobbyMain.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

namespace {

constexpr float kRefreshSeconds = 5;

// Empty unless the lobby stands.
Ref<ZQ_LbPlayerNode> PlayerInLobby() {
  const Ref<ZQ_LbMainMediator> lobby = ZQ_LbMainMediator::Instance();
  const bool ready = lobby && lobby->GetLobbyMain() && lobby->GetLobbyMain()->IsLobbyResReady();
  return ready ? GDUtil::LobbyPlayerNode() : nullptr;
}

// Dereferences the mediator without a check, so callers first make sure through PlayerInLobby that
// it stands.
int64_t GoldShownInLobby() { return ZQ_LbMainMediator::Instance()->PlayMainPanel()->GetViewMoney(); }

}  // namespace

void PlayerDebugDataPanel::ClosePanel() {
  if (instanceObj) instanceObj->SetActive(false);
}

void PlayerDebugDataPanel::Awake() {
  // The static field holds one panel, so the older one has to go before it is overwritten, or
  // ShowPanel and ClosePanel could no longer reach it.
  if (instanceObj) instanceObj->Destroy();
  instanceObj = gameObject;
  DebugCanvas::Adopt(*gameObject);
  WireControls();
  AttachToPlayer();
}

void PlayerDebugDataPanel::WireControls() {
  UIEventListener& root = UIEventListener::Get(*gameObject->Find("root"));
  root.onDragStart.Set({this, &PlayerDebugDataPanel::OnDragStart});
  root.onDrag.Set({this, &PlayerDebugDataPanel::OnDrag});
  Toggle_EnableGoldLog->onChange.Set({this, [this] { _enableDebugLog = Toggle_EnableGoldLog->GetValue(); }});
  Toggle_isOutPutOriginalGoldData->onChange.Set(
      {this, [this] { isOutPutOriginalGoldData = Toggle_isOutPutOriginalGoldData->GetValue(); }});
  Button_Refresh->onClick.Set({this, &PlayerDebugDataPanel::RefreshData});
  Button_Close->onClick.Set({this, &PlayerDebugDataPanel::ClosePanelNew});
}

// A player in a room takes precedence over the lobby's, and both figures then start equal, from
// the real gold. With neither, the panel attaches itself to nobody.
void PlayerDebugDataPanel::AttachToPlayer() {
  if (const Ref<ZQ_GamePlayerNode> seat = GDUtil::GamePlayerNode()) {
    InitData(seat->GetRealGold(), seat->GetRealGold());
    TakePlaceOf(seat->DebugPlayerPanel);
  } else if (const Ref<ZQ_LbPlayerNode> player = PlayerInLobby()) {
    InitData(player->m_iMoney.GetClientGold(), GoldShownInLobby());
    TakePlaceOf(player->DebugPlayerPanel);
  }
}

// The player's own field comes in by reference, so the assignment changes whom that player reports
// to.
void PlayerDebugDataPanel::TakePlaceOf(Ref<PlayerDebugDataPanel>& attached) {
  if (attached) attached->gameObject->Destroy();
  attached = this;
}

void PlayerDebugDataPanel::Update() {
  m_totalTime += Clock::Delta();
  if (m_totalTime < kRefreshSeconds) return;
  m_totalTime = 0;
  RefreshData();
}

void PlayerDebugDataPanel::InitData(int64_t dataDataGoldCoinNum, int64_t viewGoldCoinNum) {
  SetUserID(ZQ_GlobalData::m_iUserId);
  DataGoldCoinNum(dataDataGoldCoinNum);
  ViewGoldCoinNum(viewGoldCoinNum);
  Toggle_EnableGoldLog->SetValue(_enableDebugLog);
}

// Only the lobby gives new figures here. In a room they stay as they were last set, and a seat
// that has no panel yet gets this one.
void PlayerDebugDataPanel::RefreshData() {
  SetUserID(ZQ_GlobalData::m_iUserId);
  if (const Ref<ZQ_LbPlayerNode> player = PlayerInLobby()) {
    DataGoldCoinNum(player->m_iMoney.GetClientGold());
    ViewGoldCoinNum(GoldShownInLobby());
  } else if (const Ref<ZQ_GamePlayerNode> seat = GDUtil::GamePlayerNode(); seat && ZQ_GlobalData::IsInZQGame()) {
    if (!seat->DebugPlayerPanel) seat->DebugPlayerPanel = this;
  }
}

void PlayerDebugDataPanel::SetUserID(int userID) {
  _userID = userID;
  Text_UserID->SetText(userID);
}

// If CLIENT_BET were 100, 2500 would give 25 while original figures are on and stay 2500
// otherwise. Flipping the toggle doesn't redraw anything by itself; the next refresh or change
// does.
int64_t PlayerDebugDataPanel::Figure(int64_t gold) const {
  return isOutPutOriginalGoldData ? (Gold(gold) / ZQ_GlobalData::CLIENT_BET).gold : gold;
}

void PlayerDebugDataPanel::DataGoldCoinNum(int64_t gold) {
  _dataGoldCoinNum = Figure(gold);
  Text_DataGoldNum->SetText(_dataGoldCoinNum);
}

void PlayerDebugDataPanel::ViewGoldCoinNum(int64_t gold) {
  _viewGoldCoinNum = Figure(gold);
  Text_ViewGoldNum->SetText(_viewGoldCoinNum);
}

void PlayerDebugDataPanel::SetDataGoldCoin(int64_t goldCoinNum) {
  SetUserID(ZQ_GlobalData::m_iUserId);
  // The count is compared with the stored figure just as it comes, and an equal one is neither
  // logged nor drawn again.
  if (goldCoinNum != _dataGoldCoinNum) DataGoldCoinNum(NoteChange("data", _dataGoldCoinNum, goldCoinNum));
}

void PlayerDebugDataPanel::SetViewGoldCoin(int64_t goldCoinNum) {
  SetUserID(ZQ_GlobalData::m_iUserId);
  if (goldCoinNum != _viewGoldCoinNum) ViewGoldCoinNum(NoteChange("view", _viewGoldCoinNum, goldCoinNum));
}

// Gives the new amount as the client shows it.
int64_t PlayerDebugDataPanel::NoteChange(const char* kind, int64_t before, int64_t goldCoinNum) const {
  // Needed with the log off too, because the setters that take the result pass it through Figure,
  // which expects the client's scale.
  const int64_t after = goldCoinNum * ZQ_GlobalData::CLIENT_BET;
  if (_enableDebugLog) {
    Log::Info("Player {} gold coin change => userID:{},before change:{},after change:{},change value:{}", kind, _userID,
              before, after, after - before);
  }
  return after;
}

void PlayerDebugDataPanel::OnDragStart(GameObject& root) {
  // Keeps the distance from the pointer to the panel, so that the panel doesn't jump under the
  // pointer at the first move. With the panel at (100, 50) and the pointer at (90, 45) it is (10,
  // 5), and a pointer at (190, 45) later puts the panel at (200, 50).
  _dragOffset = Vec2(root.LocalPosition()) - UIEventRouter::PointerIn(*gameObject);
}

void PlayerDebugDataPanel::OnDrag(GameObject& root, Vec2 pixels) {
  // Worked out anew from the pointer's place instead of adding up `pixels`, so rounding can't pile
  // up over a long drag.
  root.SetLocalPosition(Vec3(UIEventRouter::PointerIn(*gameObject) + _dragOffset, 0));
}
