/*
 * Runs the five mode tiles of the lobby: which are locked, how they look, what a press does, and
 * the jackpot number that counts up beside them. Start gathers the parts of the tiles into lists
 * that share one index, and the other methods rely on that order. Init sets the locks, starts a
 * guide and the jackpot, and ends in the normal mode's chooser with the tiles hidden. When the
 * player's bet grows, reflashBet opens further tiles.
 */
#include "lobby/home/ZQ_LbStartPanel_H5.h"

#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "engine/host/Preferences.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/home/HomeHelpers.h"
#include "lobby/home/ZQ_LbChooseScenePanel.h"
#include "lobby/home/ZQ_LbLeftMenuPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/home/ZQ_LbStartRolePanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/panels/ZQ_LbBgPanel.h"
#include "lobby/rooms/ZQ_LbChooseEnergyScenePanel.h"
#include "lobby/rooms/ZQ_LbSuperScenePanel.h"
#include "lobby/scene/Lobby.h"
#include "lobby/smallgames/ZQ_LbSmallGamesPanel.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "trade/matches/ZQ_ArenaPanel.h"
#include "ui/dialogs/ZQ_AlertPanel.h"

using global_data::UserKey;
using namespace lobby;
using namespace lobby_home;

namespace {

using Tiles = ZQ_LbStartPanel_H5;

// What sets one tile apart. Without a pressSound a press changes neither sound nor highlight, and
// without a figure none is created. The highlight is an index into m_lisSelectSpr.
struct ModeRules {
  int unlockBet = 0;
  float lockedShade = 0.7f;
  const char* pressSound = nullptr;
  int highlight = 0;
  const char* figure = nullptr;
  double figureDelay = 0;
};

// The order must match m_lisModeTex, because SetModeActive and OnPress use one index for both: the
// first entry belongs to room_1, the last to room_5.
constexpr ModeRules kModes[] = {
    {.pressSound = "other/main_tag"},
    {500, 0.8f, "other/arena_tag", 1, "LobbyChaoJiSkeleton_prefab", 0.2},
    {.unlockBet = 50},
    {1000, 0.7f, "other/small_game_tag", 4},
    {ZQ_LbSmallGamesPanel::kUnlockBet, 0.7f, "other/fish_pet_tag", 2, "LobbyXiuXianSkeleton_prefab", 0.4},
};

// The modes that Init may leave locked. Normal and super are missing because Init opens them
// whatever the bet.
constexpr Tiles::Mode kEarnedModes[] = {Tiles::kGrandPrix, Tiles::kEnergy, Tiles::kSmallGames};

// A mode that a guide is yet to present stays locked.
bool IsEarned(Tiles::Mode mode) {
  if (mode == Tiles::kGrandPrix && ZQ_GlobalData::g_bNeedGuideArena) return false;
  if (mode == Tiles::kSmallGames && ZQ_GlobalData::g_bNeedGuideAquarium) return false;
  // The limit is inclusive: where 50 is asked, a bet of 50 is enough and 49 isn't.
  return Player().m_iGunBetValue >= kModes[mode].unlockBet;
}

// Null means that the tile has no such part, which callers accept.
Ref<UISprite> SpriteBelow(const GameObject& tile, std::string_view name) {
  const Ref<GameObject> found = tile.FindDeep(name);
  return found ? found->Get<UISprite>() : nullptr;
}

void ShowIfThere(const Ref<GameObject>& part, bool show) {
  if (part) part->SetActive(show);
}

}  // namespace

void ZQ_LbStartPanel_H5::Start() {
  REPLACEABLE(this);
  // A second run would append the parts of every tile to the lists again.
  if (std::exchange(bStarted, true)) return;
  BasePanel::Start();
  m_appearAnimation = gameObject->Get<ClipPlayer>();
  wyv = gameObject->FindDeep("wyv");
  h5 = gameObject->FindDeep("h5");
  // This order gives the index of all lists below, so it has to be set before CollectParts and
  // LabelLock run.
  m_lisModeTex = {room_1, room_2, room_3, room_4, room_5};
  for (const Ref<UISprite>& tile : m_lisModeTex) CollectParts(*tile->gameObject);
  m_labSuper = LabelLock(kSuper, "lock_spr/m_labSuper");
  m_labArena = LabelLock(kGrandPrix, "lock_spr/m_labArena");
  m_labEnergy = LabelLock(kEnergy, "lock_spr/m_labEnergy");
  m_labRpg = LabelLock(kSmallGames, "lock_spr/m_labRpg");
  aquarium_tip->SetVisible(false);
  HideTiles();
}

// Adds one entry to each list even when the part is missing, since skipping a null would shift the
// entries of later tiles.
void ZQ_LbStartPanel_H5::CollectParts(GameObject& tile) {
  bg_left.push_back(SpriteBelow(tile, "bg_left"));
  bg_right.push_back(SpriteBelow(tile, "bg_right"));
  bg_center.push_back(SpriteBelow(tile, "bg"));
  m_lisNameSpr.push_back(tile.Find<UISprite>("name_spr"));
  allNameSpr.push_back(tile.Find("name_spr"));
  allLockSpr.push_back(tile.Find("lock_spr"));
  allLockAnime.push_back(tile.Find<ClipPlayer>("lock_spr"));
  allRoomItem.push_back(tile.Find("room"));
  allLockEff.push_back(tile.Find("eff_lock_spr"));
  ShowIfThere(allLockEff.back(), false);
}

// Writes the bet as players see it: an unlockBet of 500 with a CLIENT_BET of 10 reads "5000倍炮".
// The label must exist under the tile.
Ref<UILabel> ZQ_LbStartPanel_H5::LabelLock(Mode mode, const std::string& path) {
  const Ref<UILabel> label = m_lisModeTex[mode]->gameObject->Find<UILabel>(path);
  label->SetText(fmt::format("{}倍炮", kModes[mode].unlockBet * ZQ_GlobalData::CLIENT_BET));
  return label;
}

// This and SetAlphaTween add nothing to the base class's answer except the chance for a script to
// replace it.
bool ZQ_LbStartPanel_H5::SetMoveTween(float& offsetX, float& offsetY, float& duration, int& method) {
  REPLACEABLE(this, offsetX, offsetY, duration, method);
  return BasePanel::SetMoveTween(offsetX, offsetY, duration, method);
}

bool ZQ_LbStartPanel_H5::SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) {
  REPLACEABLE(this, startAlpha, endAlpha, duration, method);
  return BasePanel::SetAlphaTween(startAlpha, endAlpha, duration, method);
}

void ZQ_LbStartPanel_H5::Init() {
  REPLACEABLE(this);
  SetModeActive(kNormal, true);
  SetModeActive(kSuper, true);
  for (const Mode mode : kEarnedModes) SetModeActive(mode, IsEarned(mode));
  ShowPanel(true, Lobby().openDelayLoading);
  m_iAniIndex = 0;
  StartGuidedUnlock();
  jc_bg->SetVisible(ZQ_GlobalData::ifShowJackpot);
  if (ZQ_GlobalData::ifShowJackpot) {
    // The range has to be known before the animation works out its step and start.
    TakeJackpotRange();
    PlayJackpotAni();
  }
  // Comes last on purpose: it hides the tiles and cancels the entrance that ShowPanel has just
  // scheduled, which would otherwise bring them up over the chooser.
  OnClickNormalMode();
}

// Starts at most one guide, the arena's before the aquarium's. Those two flags stay set here and
// keep their modes locked in IsEarned; the third is cleared as it is used.
void ZQ_LbStartPanel_H5::StartGuidedUnlock() {
  enum Guide { kArenaGuide = 1, kAquariumGuide, kPveGuide };
  // The tiles themselves are hidden now, and nothing starts on a hidden object.
  const auto start = [&](Guide guide) { Lobby().PlayMainPanel()->StartRoutine(ShowUnlockAni(guide)); };
  if (ZQ_GlobalData::g_bNeedGuideArena) {
    start(kArenaGuide);
  } else if (ZQ_GlobalData::g_bNeedGuideAquarium) {
    start(kAquariumGuide);
  } else if (std::exchange(ZQ_GlobalData::g_bNeedGuidePVE, false)) {
    start(kPveGuide);
  }
}

Routine ZQ_LbStartPanel_H5::ShowUnlockAni(int iType) {
  co_await Wait::Seconds(1);
  co_await Wait::Seconds(1);
}

void ZQ_LbStartPanel_H5::SetModeActive(int iModeIndex, bool active) {
  REPLACEABLE(this, iModeIndex, active);
  const int i = iModeIndex;
  // A locked tile loses its collider and so gets no clicks, which is why OnClick doesn't check the
  // locks. The at() also stops a bad index before the unchecked lists below.
  m_lisModeTex.at(i)->gameObject->Get<BoxCollider>()->SetEnabled(active);
  const float shade = active ? 1 : kModes[i].lockedShade;
  for (const auto& sprite : {m_lisModeTex[i], m_lisNameSpr[i], bg_left[i], bg_right[i], bg_center[i]}) {
    if (sprite) sprite->SetColor({shade, shade, shade, 1});
  }
  ShowIfThere(allNameSpr[i], active);
  ShowIfThere(allRoomItem[i], active);
  ShowIfThere(allLockSpr[i], !active);
  if (active) {
    // Hides the unlocking effect as well, so a caller that wants it has to switch it on
    // afterwards.
    ShowIfThere(allLockEff[i], false);
    ScheduleFigure(i);
  } else if (const auto figure = skeletonDic.extract(i); figure && figure.mapped()) {
    // The entry has already left the map, so a later unlock can create the figure anew.
    figure.mapped()->Destroy();
  }
}

// Creates the tile's figure after its delay, unless there is one already or the mode has none.
void ZQ_LbStartPanel_H5::ScheduleFigure(int mode) {
  if (!kModes[mode].figure || skeletonDic.contains(mode)) return;
  const auto create = [this, mode] {
    const Ref<GameObject> stage = allRoomItem[mode];
    // Checked again because things may change during the delay: two calls within 0.4 seconds can
    // both be waiting, and the second must not add another figure; or the tile may have been
    // locked, which hides its stage.
    if (skeletonDic.contains(mode) || !stage || !stage->ActiveSelf()) return;
    skeletonDic[mode] = AssetsUtil::Instantiate(kModes[mode].figure, stage.Get());
  };
  Later({this, create}, kModes[mode].figureDelay);
}

// Opens what the player's bet now allows. It never locks a tile, even if the bet has dropped.
void ZQ_LbStartPanel_H5::reflashBet() {
  REPLACEABLE(this);
  if (IsEarned(kSuper)) SetModeActive(kSuper, true);
  for (const Mode mode : kEarnedModes) {
    if (!IsEarned(mode)) continue;
    SetModeActive(mode, true);
    if (!allLockEff[mode] || !allLockAnime[mode]) continue;
    // Follows SetModeActive, which has just hidden this effect.
    allLockEff[mode]->SetActive(true);
    allLockAnime[mode]->Play();
  }
}

void ZQ_LbStartPanel_H5::ShowPanel(bool bShow, bool needDelay) {
  REPLACEABLE(this, bShow, needDelay);
  if (bShow) {
    ZQ_GlobalData::g_sceneType = LOBBY_SCENE;
    // An entrance still waiting from an earlier call is dropped, so only the new one runs.
    DelayShow.Kill();
    DelayShow = Tweens::Delay(EntranceDelay(needDelay), {this, &BasePanel::EnterScene}).SetUnscaled().SetTarget(this);
  } else {
    HideTiles();
  }
  Lobby().LbStartRolePanel()->ShowPanel(bShow);
}

// Like ShowPanel, but the tiles enter at once, with no delay.
void ZQ_LbStartPanel_H5::ShowPanelAndRole(bool bShow) {
  REPLACEABLE(this, bShow);
  if (!bShow) {
    HideTiles();
    return Lobby().LbStartRolePanel()->Hide();
  }
  ZQ_GlobalData::g_sceneType = LOBBY_SCENE;
  EnterScene();
  Lobby().LbStartRolePanel()->Show();
}

void ZQ_LbStartPanel_H5::HideTiles() {
  // Without this a waiting entrance would show the tiles again after they were hidden.
  std::exchange(DelayShow, {}).Kill();
  // The status is set directly, so the tiles go without a leaving animation.
  m_status = ALREADY_LEAVE_SCREEN;
  SetVisible(false);
}

void ZQ_LbStartPanel_H5::ShowPetTips(const std::string& szTips) {
  REPLACEABLE(this, szTips);
  aquarium_tip->SetVisible(true);
  aquarium_tip->SetText(szTips);
  // The time comes from the server's clock and is stored as text under this user's key.
  const int64_t now = ticks::Of(DateTime::Local(global_data::ServerTimeMs()));
  Preferences::SetString(UserKey(KEY_PET_TIPS_TIME), std::to_string(now));
}

void ZQ_LbStartPanel_H5::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(room_1)) {
    OnClickNormalMode();
  } else if (go.Is(room_2)) {
    OnClickSuperMode();
  } else if (go.Is(room_3)) {
    OpenGrandPrix();
  } else if (go.Is(room_4)) {
    OnClickEnergyMode();
  } else if (go.Is(room_5)) {
    ShowSmallGamePanel();
  }
}

void ZQ_LbStartPanel_H5::OnClickNormalMode() {
  REPLACEABLE(this);
  ShowPanelAndRole(false);
  Lobby().ChooseScenePanel()->SetVisible(true);
}

void ZQ_LbStartPanel_H5::OnClickSuperMode() {
  REPLACEABLE(this);
  ShowPanel(false, false);
  Lobby().SuperScenePanel()->SetVisible(true);
  // The bottom menu is hidden for this mode, while energy and small games keep it.
  Lobby().PlayMainPanel()->ShowChooseScene(false);
  Lobby().LeftMenuPanel()->ChangeView();
  Lobby().BgPanel()->PlayDimBg(true);
}

// Unlike the other modes, this leaves the tiles in place and opens the arena over them.
void ZQ_LbStartPanel_H5::OpenGrandPrix() {
  if (!ZQ_AlertPanel::showArenaPanel(true)) return;  // only the panel's closing would bring the menus back
  Lobby().LeftMenuPanel()->ChangeView();
  ZQ_ArenaPanel::GetInstance()->Display();
}

void ZQ_LbStartPanel_H5::OnClickEnergyMode() {
  REPLACEABLE(this);
  ShowPanel(false, false);
  Lobby().LbChooseEnergyScenePanel()->SetVisible(true);
  Lobby().LeftMenuPanel()->ChangeView();
  Lobby().BgPanel()->PlayDimBg(true);
  Lobby().PlayMainPanel()->ShowChooseScene(true);
}

void ZQ_LbStartPanel_H5::ShowSmallGamePanel() {
  REPLACEABLE(this);
  ShowPanel(false, false);
  Lobby().LeftMenuPanel()->ChangeView();
  Lobby().LbSmallGamesPanel()->SetVisible(true);
  Lobby().BgPanel()->PlayDimBg(true);
  Lobby().PlayMainPanel()->ShowChooseScene(true);
}

// Gets both the press (bState true) and the release. Pressing room_5 sets the index to 2, so the
// loop at the end shows m_lisSelectSpr[2] and hides the rest; the release sets it back to 0.
void ZQ_LbStartPanel_H5::OnPress(GameObject& go, bool bState) {
  REPLACEABLE(this, go, bState);
  for (size_t mode = 0; mode < std::size(kModes); ++mode) {
    if (!bState || !go.Is(m_lisModeTex.at(mode)) || !kModes[mode].pressSound) continue;
    m_iAniIndex = kModes[mode].highlight;
    playEffSound(kModes[mode].pressSound);
  }
  if (go.Is(room_1)) {
    // Cancelled on press and release alike, so holding the tile runs one repeat and letting go
    // ends it.
    CancelLater(&ZQ_LbStartPanel_H5::UpdateShaYu);
    if (bState) Repeat(&ZQ_LbStartPanel_H5::UpdateShaYu, 0, 1.5);
  } else if (!bState) {
    m_iAniIndex = 0;
  }
  for (int k = 0; k < std::ssize(m_lisSelectSpr); ++k) ShowIfThere(m_lisSelectSpr[k], k == m_iAniIndex);
}

void ZQ_LbStartPanel_H5::playEffSound(const std::string& soundStr) {
  REPLACEABLE(this, soundStr);
  PlaySound(soundStr);
}

void ZQ_LbStartPanel_H5::UpdateShaYu() {
  REPLACEABLE(this);
  // The half second ends well before the next repeat, which comes after 1.5.
  Later(&ZQ_LbStartPanel_H5::HideEffSy, 0.5);
}

void ZQ_LbStartPanel_H5::HideEffSy() { REPLACEABLE(this); }

// Takes the first room in the map's order that shows a jackpot. If there is none, the range keeps
// its earlier values.
void ZQ_LbStartPanel_H5::TakeJackpotRange() {
  for (const auto& [type, room] : ZQ_RoomProfiles::m_dicRoomAttri) {
    if (!room->m_bShowJackpot) continue;
    m_iMinMoneyNum = room->m_iJackpotGoldMin;
    m_iMaxMoneyNum = room->m_iJackpotGoldMax;
    return;
  }
}

void ZQ_LbStartPanel_H5::PlayJackpotAni() {
  REPLACEABLE(this);
  constexpr int64_t kStepsOfTheRange = 257'891;
  // A range from 1,000,000 to 3,578,910 gives a step of 2,578,910 / 257,891 = 10. A range narrower
  // than the divisor would give 0 and a number that stands still, hence the minimum of 1.
  m_iAddMoneyOnce = std::max<int64_t>((m_iMaxMoneyNum - m_iMinMoneyNum) / kStepsOfTheRange, 1);
  m_iShowMoney = DrawJackpotStart(m_iMinMoneyNum, m_iMaxMoneyNum);
  // A second repeat beside the first would make the number climb twice as fast.
  CancelLater(&ZQ_LbStartPanel_H5::AddWinNum);
  Repeat(&ZQ_LbStartPanel_H5::AddWinNum, 0, kJackpotTick);
}

void ZQ_LbStartPanel_H5::AddWinNum() {
  REPLACEABLE(this);
  m_iShowMoney += m_iAddMoneyOnce;
  // At the top of the range the number starts again from a newly drawn value. The range and the
  // step are in the server's unit, and CLIENT_BET is applied only to the text.
  if (m_iShowMoney >= m_iMaxMoneyNum) m_iShowMoney = DrawJackpotStart(m_iMinMoneyNum, m_iMaxMoneyNum);
  jc_num->SetText(JackpotText(m_iShowMoney * ZQ_GlobalData::CLIENT_BET));
}
