/*
 * Offers the player a move to a higher room and carries it out if accepted. CheckIfNextRoom picks
 * a step of the ladder and tests the player's bet and gold, then ShowPanel drops repeated advice,
 * chooses the congratulation and fills in picture and name. The room on offer is kept in
 * Global::iNowSwitchRoomType, which a click on the main button reads back, while a click on the
 * close button runs the stored callback instead. Start has to come first, since it fills the
 * ladder and fetches the player's node.
 */
#include "room/switching/ZQ_NextRoomPanel.h"

#include "assets/AssetsUtil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/draw/Texture.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"
#include "ui/canvas/CanvasWidgets.h"

namespace {

using Global = ZQ_GlobalData;

constexpr double kClosingSeconds = 0.2;

// The order counts: Start splits the pairs into two parallel lists, and Global::FindFitRoom
// answers with an index into them. A room and its picture name must therefore stay in the same
// pair.
constexpr std::pair<int, const char*> kLadder[] = {
    {ROOM_XINSHOU, "jinsha"}, {ROOM_CHUJI, "jinchan"},    {ROOM_GAOJI, "dandan"}, {ROOM_WATER_MARGIN, "shuihu"},
    {ROOM_PANDA, "xiongmao"}, {ROOM_ZHONGJI, "shenhai"},  {ROOM_XINGYUN, "xysy"}, {ROOM_YAOCHI, "yaochi"},
    {ROOM_PLANE, "zhanji"},   {ROOM_CHIBI, "cbzc"},       {ROOM_CAISHEN, "csbd"}, {ROOM_RONGYAN, "rongyan"},
    {ROOM_FOREST, "mohuan"},  {ROOM_RUIN_PALACE, "yiji"},
};

}  // namespace

void ZQ_NextRoomPanel::Start() {
  REPLACEABLE(this);
  // A second call stops here, or the ladder would be appended twice and the reasons already given
  // would be forgotten.
  if (!StartOnce(Grow{.seconds = 0.6f, .from = 1}, Fade{.seconds = 0.1f, .from = 1})) return;
  SetVisible(false);
  m_status = ALREADY_LEAVE_SCREEN;
  m_bGoldReachMaxFirstTime = m_bBetValueReachMaxFirstTime = true;
  for (const auto& [roomType, name] : kLadder) {
    m_arrShowRoomType.push_back(roomType);
    m_roomNameList.push_back(name);
  }
  Global::iNowSwitchRoomType = 0;
  myPlayTemp = GDUtil::GamePlayerNode();
  Global::ifEnterNextLevelRoom = Global::ifSwitchRoom = false;
}

void ZQ_NextRoomPanel::CheckIfNextRoom(Action callBack) {
  REPLACEABLE(this, callBack);
  const int step = Global::FindFitRoom(m_arrShowRoomType);
  const int room = m_arrShowRoomType.at(step);
  if (room == Global::m_serverRoomType) return;
  // The top bet must equal the room's entry bet exactly, so the offer belongs to the moment of
  // unlocking. A player whose top bet is already beyond it gets no advice.
  if (std::cmp_not_equal(myPlayTemp->m_iCurMaxBetValue_Sever, ZQ_RoomProfiles::GetEnterMinGunBet(room))) return;
  if (myPlayTemp->GetRealGold() < ZQ_RoomProfiles::GetInitiativeGoldMin(room)) return;
  ShowPanel(step, EnterType::BetValueReachAndGoldReachNext, callBack);
}

void ZQ_NextRoomPanel::ShowPanel(int iRoomIndex, EnterType enterType, Action callBack) {
  REPLACEABLE(this, iRoomIndex, enterType, callBack);
  if (std::ranges::count(m_arrShowRoomType, Global::m_serverRoomType) == 0 || m_status != ALREADY_LEAVE_SCREEN) return;
  closeCallBack = callBack;
  if (!ShowReason(enterType)) return;
  const int room = m_arrShowRoomType.at(iRoomIndex);
  // The same room isn't offered twice in a row for this reason. Start sets the remembered room to
  // 0.
  if (enterType == EnterType::BetValueReachAndGoldReachNext && room == Global::iNowSwitchRoomType) return;
  // Nothing is added here, so this just tests the gold in hand. If it is already at the limit, the
  // gold reason is used up and won't bring a second panel after this one.
  if (enterType != EnterType::GoldReachCurMax) CheckOtherGoldReachMax(0);
  Global::iNowSwitchRoomType = room;
  ShowRoom(m_roomNameList.at(iRoomIndex));
}

bool ZQ_NextRoomPanel::ShowReason(EnterType enterType) {
  if (enterType == EnterType::BetValueReachAndGoldReachNext) {
    SwitchCongratulationText(congratulation);
    return true;
  }
  const bool isForGold = enterType == EnterType::GoldReachCurMax;
  // Reads the flag and clears it in one go: the first call finds true and goes on, the next one
  // finds false and ShowPanel gives up.
  if (!std::exchange(isForGold ? m_bGoldReachMaxFirstTime : m_bBetValueReachMaxFirstTime, false)) return false;
  SwitchCongratulationText(isForGold ? hongyundangtou : paobeishangxian);
  return true;
}

void ZQ_NextRoomPanel::ShowRoom(const std::string& name) {
  moster_spr->SetMainTexture(AssetsUtil::GetAsset<Texture>("nextroom_icn_" + name + "_png"));
  moster_spr->MakePixelPerfect();
  roomname_spr->SetSpriteName("nextroom_name_" + name);
  coins->gameObject->SetLocalScale(Vec3(1));
  EnterScene();
}

void ZQ_NextRoomPanel::SwitchCongratulationText(const Ref<UISprite>& line) {
  REPLACEABLE(this, line);
  const std::array lines{congratulation, hongyundangtou, paobeishangxian};
  if (std::ranges::count(lines, line) == 0) return;
  for (const Ref<UISprite>& other : lines) other->SetVisible(other == line);
}

void ZQ_NextRoomPanel::CheckOtherGoldReachMax(int64_t AddGoldNum) {
  REPLACEABLE(this, AddGoldNum);
  const std::shared_ptr<RoomAttribute> room = ZQ_RoomProfiles::GetRoomAttri(Global::m_serverRoomType);
  // Gold that is about to arrive counts too. With a limit of 1000, holding 900 and gaining 100 is
  // enough.
  if (room && myPlayTemp->GetRealGold() + AddGoldNum >= room->m_iGoldLimtMax) m_bGoldReachMaxFirstTime = false;
}

void ZQ_NextRoomPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(close_btn)) {
    gameObject->Get<ClipPlayer>()->Play("ZQ_NextRoomPanel_xs");
    // The closing clip gets 0.2 seconds to play before the panel leaves.
    Later(&ZQ_NextRoomPanel::Hide, kClosingSeconds);
    // The member is emptied before the callback runs, so the callback may store a new one without
    // losing it.
    std::exchange(closeCallBack, {})();
  } else if (go.Is(btn_spr)) {
    Hide();
    Global::SwitchRoom(Global::iNowSwitchRoomType);
  }
}

void ZQ_NextRoomPanel::Hide() {
  REPLACEABLE(this);
  // Hide can be called directly while the delayed one from OnClick is still pending, which would
  // make the panel leave twice.
  CancelLater(&ZQ_NextRoomPanel::Hide);
  LeaveScene();
}

// The buttons took their size for their own while the panel was still growing.
void ZQ_NextRoomPanel::CallScaleTween(WidgetTween& tween) {
  REPLACEABLE(this, tween);
  constexpr float kPressedScale = 0.95f;
  PopUpPanel::CallScaleTween(tween);
  for (const Ref<UISprite>& button : {btn_spr, close_btn}) {
    button->gameObject->Get<UIButtonScale>()->SetScale(Vec2(1), Vec2(kPressedScale));
  }
}
