/*
 * Lets the player choose between the prize match and the free match. Display asks ZQ_AlertPanel
 * for leave, then shows the panel and has ShowAni bring in the match buttons one after another,
 * with the close button last. A click goes through OnClick to the check for the chosen match and
 * on to Jump, which runs the callback held in the static members and closes the panel. PlayHide
 * begins the closing, and Hide ends it by bringing back the lobby music.
 */
#include "trade/matches/ZQ_ArenaPanel.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "app/sound/SoundManager.h"
#include "data/global/LoginSwitches.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "trade/TradeScene.h"
#include "trade/matches/MatchEntry.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr Vec3 kPlaceOfPrizeMatchTime{-25, -160, 0};
constexpr const char* kLobbyMusic = "zq_bg";
constexpr double kFirstAppears = 0.1;
constexpr double kNextAppears = 0.15;
constexpr double kLeavingSeconds = 0.6;

}  // namespace

Ref<ZQ_ArenaPanel> ZQ_ArenaPanel::GetInstance() {
  return PanelRecipe{"ZQ_ArenaPanel", -80, {"Anchor"}}.Instance(m_instance);
}

void ZQ_ArenaPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  ShowTerms();
  SpreadButtons();
  // The base version is called because the panel's own Hide may start the lobby music, which
  // merely building the panel should not do.
  BasePanel::Hide();
}

void ZQ_ArenaPanel::ShowTerms() {
  match_time_lab_0->gameObject->SetLocalPosition(kPlaceOfPrizeMatchTime);
  match_time_lab_0->SetVisible(true);
  match_time_lab_0->SetText(FieldOr(ZQ_MatchProfiles::GetMatchConf(), &MatchConfAttribute::m_szOpenTime));
  match_free_time_lab_0->SetVisible(true);
  match_free_time_lab_0->SetText(ZQ_FreeMatchProfile::GetFreeMatchTime());
  const auto award = ZQ_MatchProfiles::getWeekAward();
  // Without a weekly award the title keeps the text it has; the check for emptiness also protects
  // front() below.
  if (!award || award->awardIds.empty() || award->awardNums.empty()) return;
  title->gameObject->Find<UILabel>("Label")->SetText(
      fmt::format("大奖赛周冠军奖励：倚天神剑x{}", award->awardNums.front()));
}

void ZQ_ArenaPanel::SpreadButtons() {
  constexpr int kWideStep = 351, kNarrowStep = 264, kMostAtWideStep = 3;
  listShowMatchBtn = {match_btn, match_free_btn};
  const int count = listShowMatchBtn.size();
  const int step = count <= kMostAtWideStep ? kWideStep : kNarrowStep;
  for (int i = 0; i < count; ++i) {
    GameObject& button = *listShowMatchBtn[i]->gameObject;
    const Vec3 place = button.LocalPosition();
    // Centres the row on x = 0 in whole numbers and leaves y and z alone. Two buttons take the
    // wide step of 351: the first lands at -351 + 175 + 0 = -176, the second at 175.
    button.SetLocalPosition({-(count * step) / 2 + step / 2 + i * step, place.y, place.z});
  }
}

void ZQ_ArenaPanel::Display() {
  REPLACEABLE(this);
  if (!ZQ_AlertPanel::showArenaPanel(true)) return;
  Show();
  ShowAni();
  MusicManage::Stop2DEffMusicLoop();
  PlaySound("arena_show");
}

void ZQ_ArenaPanel::ShowAni() {
  REPLACEABLE(this);
  close_btn->SetVisible(false);
  for (const Ref<UIButton>& button : listShowMatchBtn) button->SetVisible(false);
  m_iCurShowAniStatus = 0;
  Reschedule(&ZQ_ArenaPanel::ActiveBtn, kFirstAppears);
}

void ZQ_ArenaPanel::ActiveBtn() {
  REPLACEABLE(this);
  CancelLater(&ZQ_ArenaPanel::ActiveBtn);
  const int count = listShowMatchBtn.size();
  // The counter runs one past the match buttons, because the step at count belongs to the close
  // button. With two buttons they appear after 0.1 and 0.25 seconds, the close button after 0.4,
  // and the next call finds 3 > 2 and ends the chain.
  if (m_iCurShowAniStatus > count) return;
  (m_iCurShowAniStatus < count ? listShowMatchBtn[m_iCurShowAniStatus] : close_btn)->SetVisible(true);
  ++m_iCurShowAniStatus;
  Later(&ZQ_ArenaPanel::ActiveBtn, kNextAppears);
}

void ZQ_ArenaPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  Log::Info("click{}", go.name);
  if (IsClosing()) return;
  if (go.Is(close_btn)) {
    PlayHide();
  } else if (go.Is(match_btn)) {
    EnterPrizeMatch();
  } else if (go.Is(match_free_btn)) {
    EnterFreeMatch();
  }
}

void ZQ_ArenaPanel::NewerGuideFreeMatch() {
  REPLACEABLE(this);
  OnClick(*match_free_btn->gameObject);
}

void ZQ_ArenaPanel::EnterPrizeMatch() {
  // The login switch counts only when the panel was opened inside a game; from elsewhere the
  // version check alone decides.
  if (m_bInGame && !ZQ_GlobalData::ifLoginParams2[login_switches::kMayJoinMatch]) {
    ShowAlert(kRechargeTooLowForMatch);
  } else if (ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::MATCH)) {
    Jump(JumpMatchFunc);
  }
}

void ZQ_ArenaPanel::EnterFreeMatch() {
  if (!ZQ_AlertPanel::GetInstance()->showUpdateVersion(FUNC_TYPE_OPEN::ALL_MATCH)) return;
  Jump(&ZQ_ArenaPanel::JumpToFreeMatch);
}

void ZQ_ArenaPanel::JumpToFreeMatch() {
  constexpr int kFreeMatchArena = 4;
  // The arena type is set before the callback, which may leave the scene at once.
  ZQ_GlobalData::g_iArenaType = kFreeMatchArena;
  JumpFreeMatchFunc();
}

void ZQ_ArenaPanel::Jump(const MessageCallBack& jump) {
  PlayButtonSound();
  jump();
  PlayHide();
}

void ZQ_ArenaPanel::PlayHide() {
  REPLACEABLE(this);
  if (IsClosing()) return;
  PlaySound("arena_close");
  gameObject->Get<ClipPlayer>()->Play("eff_ArenaPanel_xs");
  HideAfter(kLeavingSeconds);
  TradeScene::Current().ShowModes();
}

void ZQ_ArenaPanel::Hide() {
  REPLACEABLE(this);
  BasePanel::Hide();
  SoundManager& sound = SoundManager::GetInstance();
  // The music is left alone outside the lobby, and a lobby tune that is already playing is not
  // started again.
  if (ZQ_GlobalData::IsInLobby() && sound.GetPlayingMusicName() != kLobbyMusic) sound.PlayAudioItem(kLobbyMusic, true);
}
