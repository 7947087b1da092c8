/*
 * Keeps the money and gem readouts of the four seats, and watches the own player for a lost
 * connection or for not firing. Start has to run first: it fills contains, which is indexed by
 * display position, and places the widgets. Gains come in through AddMoney or RefreshMoney and
 * meet in ShowGain, which also takes down broke signs and raises the bet in matches. After Init,
 * updateRender runs once a second and picks one of the two watches.
 */
#include "room/hud/seat/ZQ_PlayMainPanel.h"

#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/Me.h"
#include "models/room/RoomClock.h"
#include "models/room/ZQ_GameGlobalParam.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "models/room/ZQ_GameTableItem.h"
#include "net/session/GameRecord.h"
#include "room/bonus/mermaids/ZQ_MakoMermaidsPanel.h"
#include "room/guns/ZQ_GunBase.h"
#include "room/hud/ZQ_LockBetPanel.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/seat/PlayMainSubContain.h"
#include "room/hud/seat/ZQ_PlaneInfoPanel.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/matches/ZQ_MatchBoardPanel.h"
#include "room/shows/ClearOfShows.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/Widgets.h"

using Global = ZQ_GlobalData;
using global_data::IsOneOf;

namespace {

constexpr int kRecordGemGained = 850;
constexpr float kSecondsUntilMermaid = 1.6f;
constexpr int kSecondsOfPromptEcho = 2;
constexpr int kSecondsUntilLinkIsLost = 8;
constexpr int kIdleSecondsWatched = 50;  // the last before the limit
constexpr int kMostPaidWhileWatched = 199;

// Drops the part of a second that has begun, so 2999 ms count as 2.
int SecondsSince(int64_t ms) { return static_cast<int>(RoomNowMs() - ms) / 1000; }

void WarnOnce(std::map<int, bool>& given, int second, const std::string& text) {
  // The emplace succeeds only for a second not yet in the map, so two ticks within the same second
  // give one tip. The maps are cleared when the danger has passed, and the warnings can then come
  // again.
  if (given.emplace(second, true).second) ShowRoomTip(text);
}

}  // namespace

void ZQ_PlayMainPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  // Stays hidden until Init shows it.
  SetVisible(false);
  version_num_lab->SetText("");
  const std::array widgets{widge1, widge2, widge3, widge4};
  for (size_t i = 0; i < widgets.size(); ++i) {
    contains[i] = std::make_shared<PlayMainSubContain>(*widgets[i]);
    widgets[i]->SetVisible(false);
  }
  Global::IsDoubleSideRoom() ? PlaceAtCorners() : PlaceInRow();
}

// Goes round the screen from the lower left, so widge1 and widge3 lie diagonally opposite, as do
// widge2 and widge4. AdjustPlayMain swaps exactly these pairs. With a width of 640 and no notch,
// left is -535 and right is 560.
void ZQ_PlayMainPanel::PlaceAtCorners() {
  const float edge = Global::g_iScreenW() - NotchWidth();
  const float left = 105 - edge, right = edge - 80, top = 309;
  widge1->gameObject->SetLocalPosition({left, -top, 0});
  widge2->gameObject->SetLocalPosition({right, -top, 0});
  widge3->gameObject->SetLocalPosition({right, top, 0});
  widge4->gameObject->SetLocalPosition({left, top, 0});
}

void ZQ_PlayMainPanel::PlaceInRow() {
  const int distance = Global::GetScreenDistance();
  for (int i = 0; i < std::ssize(contains); ++i) {
    GameObject& seat = *contains[i]->widget->gameObject;
    // Centres the row on the screen: a distance of 300 puts the seats at -450, -150, 150 and 450.
    seat.SetLocalPosition({(i - 1.5f) * distance, -368, 0});
    // All four meet above the screen's top left corner, from where the own one comes down.
    seat.FindDeep("gem_base1_spr")->SetLocalPosition({NotchWidth() + 70 - (i + 1) * distance, 750, 0});
  }
}

void ZQ_PlayMainPanel::Init() {
  REPLACEABLE(this);
  SetVisible(true);
  // A second Init would otherwise leave two timers running side by side.
  CancelLater(&ZQ_PlayMainPanel::updateRender);
  Repeat(&ZQ_PlayMainPanel::updateRender, 1, 1);
}

// Returns null for a position outside the room's seats and logs it under the caller's name, so
// callers have to test the result. The readout still belongs to contains.
PlayMainSubContain* ZQ_PlayMainPanel::ReadoutAt(int position, const char* caller, Stray stray) const {
  if (ZQ_GameTableItem::IsRoomSeat(position)) return contains[position].get();
  Log::Write(stray == Stray::Error ? Log::Level::Error : Log::Level::Info,
             fmt::format("{}: there is no display position {}", caller, position));
  return nullptr;
}

bool ZQ_PlayMainPanel::IsOwnPosition(int position) const {
  // Without a player node no position counts as the own one, and room::Me is not asked.
  return playerNode() && room::Me().m_iDisplayPos == position;
}

bool ZQ_PlayMainPanel::IsHiddenByGuide(int position) const {
  return tableItem()->m_bNewerGuiding && !IsOwnPosition(position);
}

void ZQ_PlayMainPanel::AddPlay(int iPos, int iDisplayPos) {
  REPLACEABLE(this, iPos, iDisplayPos);
  PlayMainSubContain* readout = ReadoutAt(iDisplayPos, "AddPlay", Stray::Error);
  if (!readout) return;
  readout->widget->SetVisible(true);
  // The seat number and the display position are different things: RemovePlay finds the readout by
  // the first, while the other methods index by the second.
  readout->Init(iPos, iDisplayPos);
  if (globalParam()->m_bIsMatchRoom) ZQ_UIMediator::Instance()->MatchBoardPanel()->AddPlayer(iPos);
}

void ZQ_PlayMainPanel::RemovePlay(int iPos) {
  REPLACEABLE(this, iPos);
  for (const auto& readout : contains) {
    // A hidden one still has the number of the seat that it last showed.
    if (readout->m_iPos != iPos || !IsShown(*readout->widget)) continue;
    readout->widget->SetVisible(false);
    const auto boards = ZQ_UIMediator::Instance()->Existing<ZQ_MatchBoardPanel>();
    if (boards) boards->RemovePlayer(readout->m_iDisplayPos);
    return;
  }
}

// Brings an own seat from the upper side down to the lower one. With the own player at position 2,
// widge3 trades places with widge1 and moves from the upper right to the lower left.
void ZQ_PlayMainPanel::AdjustPlayMain() {
  REPLACEABLE(this);
  const int own = room::Me().m_iDisplayPos;
  const bool mirror = own >= 2;
  // Comparing with the stored state keeps the swap from being done twice, which would undo it. It
  // also lets the seats go back when the own position drops below 2.
  if (!Global::IsDoubleSideRoom() || !ZQ_GameTableItem::IsRoomSeat(own) || mirror == m_bAlreadyAdjustPos) return;

  for (const auto& [near, far] : {std::pair(widge1, widge3), std::pair(widge2, widge4)}) {
    const Vec3 place = near->gameObject->LocalPosition();
    near->gameObject->SetLocalPosition(far->gameObject->LocalPosition());
    far->gameObject->SetLocalPosition(place);
  }
  for (const auto& readout : contains) {
    readout->widget->gameObject->SetLocalEuler({0, 0, mirror ? 180 : 0});
    // Together with the half turn, the negative x scale leaves left and right as they were and
    // turns only top and bottom over.
    readout->widget->gameObject->SetLocalScale({mirror ? -1 : 1, 1, 1});
    // Passes the state from before this call, so the flag must not be updated until the loop is
    // done.
    readout->AdjustRotation(m_bAlreadyAdjustPos);
  }
  m_bAlreadyAdjustPos = mirror;
}

// Differs from RefreshMoney in that an own gain can also call the mermaid.
void ZQ_PlayMainPanel::AddMoney(int64_t moneyNum, int iDisplayPos) {
  REPLACEABLE(this, moneyNum, iDisplayPos);
  if (IsHiddenByGuide(iDisplayPos)) return;
  PlayMainSubContain* readout = ReadoutAt(iDisplayPos, "AddMoney", Stray::Error);
  if (!readout) return;
  if (IsOwnPosition(iDisplayPos)) CallMermaid(moneyNum, iDisplayPos);
  ShowGain(*readout, moneyNum, iDisplayPos);
}

void ZQ_PlayMainPanel::RefreshMoney(int64_t moneyNum, int iDisplayPos) {
  REPLACEABLE(this, moneyNum, iDisplayPos);
  if (IsHiddenByGuide(iDisplayPos)) return;
  const Stray stray = globalParam()->m_bIsFreeMatchRoom ? Stray::Error : Stray::Noted;
  if (auto* readout = ReadoutAt(iDisplayPos, "RefreshMoney", stray)) ShowGain(*readout, moneyNum, iDisplayPos);
}

// Each call uses up one trigger and the first threshold. With thresholds of 1000 and 5000 and two
// triggers, a gain of 1200 calls her once; another 1200 does not, because 5000 is now in front.
void ZQ_PlayMainPanel::CallMermaid(int64_t gain, int position) {
  ZQ_GamePlayerNode& me = room::Me();
  std::vector<int>& leastGains = me.m_lstMakoMermaidMinGold;
  if (me.m_iMakoMermaidTrigger <= 0 || leastGains.empty() || gain < leastGains.front()) return;
  --me.m_iMakoMermaidTrigger;
  leastGains.erase(leastGains.begin());
  // Runs 1.6 seconds later, so the position is captured by value.
  const auto queueShop = [position] {
    ZQ_UIMediator& ui = *ZQ_UIMediator::Instance();
    ui.AddSpeFishPanelLate(position, ui.MakoMermaidsPanel());
  };
  Later({this, queueShop}, kSecondsUntilMermaid);
}

void ZQ_PlayMainPanel::ShowGain(PlayMainSubContain& readout, int64_t gain, int position) {
  globalParam()->m_bIsFreeMatchRoom ? readout.OnAddPoint() : readout.AddGold(gain);
  ZQ_PlaneInfoPanel& seats = *ZQ_UIMediator::Instance()->PlaneInfoPanel();
  if (IsOwnPosition(position)) {
    // The own sign comes down only when the money is above the least bet. At another seat any gain
    // above zero is enough.
    seats.HidePoCanIfPaid();
    if (globalParam()->m_bIsMatchRoom) RaiseBetForMatch();
  } else if (gain > 0) {
    seats.HidePoCan(position);
  }
}

void ZQ_PlayMainPanel::RaiseBetForMatch() {
  ZQ_GamePlayerNode& me = room::Me();
  const int64_t highest = me.m_iCurMaxBetValue();
  const int64_t least = ZQ_MatchProfiles::GetMatchConf()->m_iMatchChangeBetMin;
  // Asks for the match minimum, or for the highest bet the player has if that is lower. From a bet
  // of 50 with a minimum of 100, a highest bet of 500 gives 100 and a highest of 80 gives 80.
  if (me.m_iCurBetValue != highest && me.m_iCurBetValue < least) me.ChangeBetReq(std::min(least, highest));
}

void ZQ_PlayMainPanel::ReductionMoney(int moneyNum, int iDisplayPos) {
  REPLACEABLE(this, moneyNum, iDisplayPos);
  if (globalParam()->m_bIsFreeMatchRoom || IsHiddenByGuide(iDisplayPos)) return;
  if (auto* readout = ReadoutAt(iDisplayPos, "ReductionMoney", Stray::Noted)) readout->ReductionGold(moneyNum);
}

void ZQ_PlayMainPanel::ResetMoney(int64_t moneyNum, int iDisplayPos) {
  REPLACEABLE(this, moneyNum, iDisplayPos);
  if (globalParam()->m_bIsFreeMatchRoom) return;
  if (auto* readout = ReadoutAt(iDisplayPos, "ResetMoney", Stray::Noted)) readout->ResetGold(moneyNum);
}

// Takes the position first and the money second, the reverse of the methods around it; both are
// int, so swapped arguments would still compile.
void ZQ_PlayMainPanel::ClearMoney(int iDisplayPos, int money) {
  REPLACEABLE(this, iDisplayPos, money);
  if (auto* readout = ReadoutAt(iDisplayPos, "ClearMoney", Stray::Noted)) readout->RefreshGold(money);
}

void ZQ_PlayMainPanel::SetFreeMatchShotNum(int iShotNum, int iDisPlayPos) {
  REPLACEABLE(this, iShotNum, iDisPlayPos);
  if (!globalParam()->m_bIsFreeMatchRoom) return;
  if (auto* readout = ReadoutAt(iDisPlayPos, "SetFreeMatchShotNum", Stray::Error))
    readout->SetFreeMatchShotNum(iShotNum);
}

void ZQ_PlayMainPanel::AddGem(int gemNum, int iDisplayPos) {
  REPLACEABLE(this, gemNum, iDisplayPos);
  PlayMainSubContain* readout = ReadoutAt(iDisplayPos, "AddGem", Stray::Noted);
  if (!readout) return;
  readout->AddGem(gemNum);
  // The first own gain after the flag was set only clears it and sends no record. The position is
  // tested first, so gems at other seats do not use the flag up.
  if (!IsOwnPosition(iDisplayPos) || std::exchange(m_bFirstAddRedGem, false)) return;
  if (!Global::s_bNeedNewerGuide) GameRecord::getInstance()->SendRecord(Global::m_iUserId, kRecordGemGained, 0);
  ZQ_UIMediator::Instance()->LockBetPanel()->UpdateRedGem(false);
}

void ZQ_PlayMainPanel::ReductionGem(int gemNum, int iDisplayPos) {
  REPLACEABLE(this, gemNum, iDisplayPos);
  PlayMainSubContain* readout = ReadoutAt(iDisplayPos, "ReductionGem", Stray::Noted);
  if (!readout) return;
  readout->ReductionGem(gemNum);
  if (!IsOwnPosition(iDisplayPos)) return;
  ZQ_LockBetPanel& betLock = *ZQ_UIMediator::Instance()->LockBetPanel();
  // The panel is refreshed after spending only while it is extended; after a gain AddGem does it
  // regardless.
  if (betLock.GetIsExtend()) betLock.UpdateRedGem(false);
}

void ZQ_PlayMainPanel::ResetGem(int gemNum, int iDisplayPos) {
  REPLACEABLE(this, gemNum, iDisplayPos);
  if (globalParam()->m_bIsFreeMatchRoom) return;
  if (auto* readout = ReadoutAt(iDisplayPos, "ResetGem", Stray::Noted)) readout->ResetGem(gemNum);
}

void ZQ_PlayMainPanel::UpdateMagic(int iMagicNum, int iDisplayPos) { REPLACEABLE(this, iMagicNum, iDisplayPos); }

void ZQ_PlayMainPanel::MatchAdjust() {
  REPLACEABLE(this);
  for (int i = 0; i < std::ssize(contains); ++i) {
    if (!IsOwnPosition(i)) contains[i]->UnShowAddGoldLab();
  }
}

void ZQ_PlayMainPanel::FastMatchAdjust() {
  REPLACEABLE(this);
  for (int i = 0; i < std::ssize(contains); ++i) contains[i]->FastMatchAdjust(IsOwnPosition(i));
}

void ZQ_PlayMainPanel::FreeMatchAdjust() {
  REPLACEABLE(this);
  for (const auto& readout : contains) readout->FreeMatchAdjust();
}

void ZQ_PlayMainPanel::PveAdjust() {
  REPLACEABLE(this);
  for (const auto& readout : contains) readout->PveAdjust();
}

void ZQ_PlayMainPanel::PowerAdjust() {
  REPLACEABLE(this);
  for (const auto& readout : contains) readout->PowerAdjust();
}

void ZQ_PlayMainPanel::updateRender() {
  REPLACEABLE(this);
  if (!playerNode()) return;
  // A shot request without an answer means waiting on the network, and that time is not held
  // against the player as idleness in the same tick.
  room::Me().GetAlreadyShotReq(ZQ_GunBase::kMainGun) ? JudgeNetDelay() : JudgeNotFire();
}

void ZQ_PlayMainPanel::JudgeNetDelay() {
  REPLACEABLE(this);
  if (!room::Me().GetAlreadyShotReq(ZQ_GunBase::kMainGun)) return;
  const int waited = SecondsSince(room::Me().GetShotReqTime(ZQ_GunBase::kMainGun));
  // A wait under two seconds clears the given warnings, so the next slow shot is warned about
  // afresh at 3 and 5 seconds. From 8 seconds on the connection counts as lost.
  if (waited < kSecondsOfPromptEcho) m_dicNetDelayTips.clear();
  if (waited == 3 || waited == 5) WarnOnce(m_dicNetDelayTips, waited, "您的网络不给力,正在重连");
  if (waited >= kSecondsUntilLinkIsLost) ShowExitAlert("服务器连接失败\n请重新进入游戏");
}

void ZQ_PlayMainPanel::JudgeNotFire() {
  REPLACEABLE(this);
  ZQ_GamePlayerNode& me = room::Me();
  // Moves both clocks up to now, so the time allowed without firing starts over when the rest
  // ends.
  if (ClearOfShows::AutoPlayRests()) me.m_activeTime = me.m_lLastUdpShotNetTime = RoomNowMs();
  // Where seats are chosen, one who has paid little keeps a seat only by hitting.
  const bool mustHit = globalParam()->m_iRoomType == ROOM_ZHONGJI_CHOOSE && me.m_iInfullCount <= kMostPaidWhileWatched;
  const int idle = SecondsSince(mustHit ? me.m_lLastUdpShotNetTime : me.m_activeTime);
  // With a limit of 120, an idle time of 105 leaves 15 and gives the first warning, and below 70
  // idle seconds the given warnings are forgotten. At 0 the player may still stay; the exit comes
  // at -1.
  const int left = globalParam()->m_iNoFireLimtTime - idle;
  if (left > kIdleSecondsWatched) m_dicNotFireTips.clear();
  if (IsOneOf(left, {15, 10, 5, 3, 2, 1})) {
    WarnOnce(m_dicNotFireTips, idle, fmt::format("{}秒内不发射子弹将退出游戏", left));
  }
  if (left < 0) ShowExitAlert("由于您长时间未发射子弹\n已退出游戏");
}
