/*
 * Sets up the gem screen and runs what surrounds a play: the gold label, the sound switch, the
 * background and the side buttons. InitBase finds the parts and wires the stone logic to them,
 * then Start loads the tips, applies the stored sound switch and enters InitGameScene. That method
 * puts the whole screen into the state held by the player node, so it serves a new link as well as
 * the first entry. Presses arrive in OnClick, which hands them to the handler of their button.
 */
#include "cards/gems/view/LHDB_GameView.h"

#include "app/CenterServerManage.h"
#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_GameGlobalParams.h"
#include "cards/gems/LHDB_GamePlayerNode.h"
#include "cards/gems/LHDB_Sound.h"
#include "cards/gems/board/LHDB_WdtOre.h"
#include "cards/gems/view/LHDB_AnimChangeLV.h"
#include "cards/gems/view/LHDB_AnimUIHideShow.h"
#include "cards/gems/view/LHDB_BetMoneyList.h"
#include "cards/gems/view/LHDB_BullTip.h"
#include "cards/gems/view/LHDB_DlgBigWin.h"
#include "cards/gems/view/LHDB_MessageBox.h"
#include "cards/gems/view/LHDB_Result.h"
#include "cards/gems/view/LHDB_WdtWinRecord.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/prefs/MyPlayerPrefs.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/motion/Tweens.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/DispatcherUtil.h"
#include "net/session/GDUtil.h"
#include "platform/WebView.h"
#include "requests/RequestWatch.h"

namespace {

// The stored switch is found by this exact spelling; with another one, players would fall back to
// the default, sound on.
constexpr char kSoundOpenKey[] = "lhdb_game_soud_open";
constexpr int kRefusalSeconds = 5;

}  // namespace

LHDB_GamePlayerNode& LHDB_GameView::Me() { return *LHDB_GamePlayerNode::GetInstance(); }

// The order matters for the stone logic: both board widgets must be found before Init receives
// them. The result window hangs beside this view, under its parent, and stays hidden until a play
// has won.
void LHDB_GameView::InitBase() {
  BasePanelU5::InitBase();
  LHDB_Sound::Init();
  if (!m_GCTimer) {
    m_GCTimer = gameObject->Add<GCTimer>();
    m_GCTimer->AddListen(*this);
  }
  m_dlgResult = AssetsUtil::Instantiate("LHDB_Result_prefab", gameObject->Parent())->Get<LHDB_Result>();
  m_dlgResult->SetVisible(false);
  m_effFlyStoneTail = AssetsUtil::GetAsset<Template>("eff_lizi_fly_prefab");
  m_scrpBetMoneyList = gameObject->FindDeep("LHDB_BetMoneyList")->Get<LHDB_BetMoneyList>();
  ShowAutoPlay(false);
  waiting_spr->SetVisible(false);
  wdt_carom_num->SetVisible(false);
  m_scriptWdtStone = wdt_stone->gameObject->Get<LHDB_WdtStone>();
  m_scriptWdtOre = wdt_ore->gameObject->Get<LHDB_WdtOre>();
  m_scriptStoneLogic = gameObject->Add<LHDB_StoneLogic>();
  m_scriptStoneLogic->Init(m_scriptWdtStone, m_scriptWdtOre);
  m_scriptStoneLogic->SetListener(this);
  m_scriptWdtWinRecord = wdt_win_record->gameObject->Get<LHDB_WdtWinRecord>();
}

void LHDB_GameView::Start() {
  m_prefbWinMoneyTip01 = AssetsUtil::GetAsset<Template>("win_money_num_tip01_prefab");
  m_prefbWinMoneyTip02 = AssetsUtil::GetAsset<Template>("win_money_num_tip02_prefab");
  // Comes before InitGameScene, which starts the music, so that a player who switched the sound
  // off doesn't hear its beginning. Without a stored value the sound is on.
  OnBtnSound(MyPlayerPrefs::GetInt(kSoundOpenKey, 1));
  InitGameScene();
}

void LHDB_GameView::Update() {
  LHDB_Sound::OnUpdate(Clock::Delta());
  // Worked out anew at every frame, so the sign goes away by itself in the frame after an answer
  // has reset askedAt_.
  waiting_spr->SetVisible(askedAt_ && Clock::Now() - *askedAt_ >= RequestWatch::kSlow);
}

// Sends through the game's own socket and starts the clock for waiting_spr. Whoever handles the
// answer must reset askedAt_, or the sign would stay.
void LHDB_GameView::Ask(int type, const Value& request) {
  DispatcherUtil::SendMsg(type, request, GDUtil::globalParams()->m_strKey);
  askedAt_ = Clock::Now();
}

void LHDB_GameView::InitGameScene() {
  const LHDB_GamePlayerNode& me = Me();
  CleanGameView();
  // An answer still owed on the former link is no longer waited for.
  askedAt_.reset();
  FlushUserInfo();
  m_scrpBetMoneyList->ResetConf();
  ShowGameLevel(me.m_iCurLevel);
  EnableStart(true);
  btn_guaji->SetInteractable(true);
  m_scriptStoneLogic->StartNewLv(me.m_iCurLevel, me.m_iOreLastNum, me.GetMinDispelNum());
  // Has to follow StartNewLv, because IsBoxOwed counts the ores on the board. A player who left
  // between the last ore and the box is offered the box again here.
  if (IsBoxOwed()) OnPassAll();
  LHDB_BullTip::GetInstance()->Display();
}

// A new link may come at any moment: it ends auto-play, and a treasure box along with its background. A curtain must
// not go on to the next level either, since the server has just said which one it is.
void LHDB_GameView::CleanGameView() {
  LHDB_AnimChangeLV::TakeAway();
  m_dlgResult->SetVisible(false);
  LHDB_MessageBox::CloseTips();
  ShowAutoPlay(Me().m_bGuaJi);
  // The controls otherwise return in CallBackAnimChangeLvClosed, which a curtain that was taken
  // away doesn't reach.
  HideUIAnim(false);
}

// Does nothing for a level out of range or already shown, so entering the same level again neither
// rebuilds the background nor restarts the music. The first success makes m_iBgType nonzero, which
// HasStarted reads and MayPlay requires.
void LHDB_GameView::ShowGameLevel(int iLevel) {
  if (!lhdb::IsLevel(iLevel) || iLevel == m_iBgType) return;
  m_iBgType = iLevel;
  if (game_bg) game_bg->Destroy();
  game_bg = AssetsUtil::Instantiate(fmt::format("game_bg0{}_prefab", iLevel), gameObject);
  game_bg->SetActive(true);
  PlayBgMusic();
}

// Level 1 gives MSC_BG_1 itself and level 2 the id after it, so the music ids must follow one
// another in the order of the levels.
void LHDB_GameView::PlayBgMusic() { LHDB_Sound::PlayMusic(LHDB_Sound::SOUND_ID(LHDB_Sound::MSC_BG_1 + m_iBgType - 1)); }

void LHDB_GameView::HideUIAnim(bool bHide) {
  LHDB_AnimUIHideShow& stage = *gameObject->Get<LHDB_AnimUIHideShow>();
  bHide ? stage.StartHideAnim() : stage.StartShowAnim();
}

void LHDB_GameView::FlushUserInfo() { SetMoneyNum(Me().m_iMoney, 0); }

// A roll still under way is ended first, or its next step would overwrite the new amount. With a
// time above zero the label rolls from m_iShowMoney, the amount it shows now, so an interrupted
// roll goes on without a jump. Otherwise the amount and its colour are set at once.
void LHDB_GameView::SetMoneyNum(Gold iMoney, float fAnimTime) {
  rollTween.Kill();
  if (fAnimTime > 0) {
    rollTween = Tweens::Integer(m_iShowMoney, iMoney.gold, fAnimTime, {this, &LHDB_GameView::SetMoneyShow});
    return;
  }
  m_iShowMoney = iMoney.gold;
  money_num->SetText(Stringutil::GetNumTextSpec(iMoney.GetClientGold(), false));
  ZQ_GlobalData::BigMoneyChangeColer(iMoney.gold, money_num);
}

// One step of the roll. It records the amount too, as the next roll or stake is reckoned from what
// the label shows.
void LHDB_GameView::SetMoneyShow(int64_t amount) {
  m_iShowMoney = amount;
  money_num->SetText(Stringutil::GetNumTextSpec(Gold(amount).GetClientGold(), false));
}

void LHDB_GameView::OnClick(GameObject& pressed) {
  Log::Info("LHDB_GameView:OnClick {}", pressed.name);
  // The start button leaves before the loop and so goes without the common click sound.
  if (pressed.Is(btn_start)) return OnBtnStart();
  const std::pair<Ref<UIButton>, Action> buttons[] = {
      {btn_guaji, {this, &LHDB_GameView::OnBtnGua}},
      {btn_cancel_guaji, {this, &LHDB_GameView::OnBtnCancleGua}},
      {btn_big_win, [this] { LHDB_DlgBigWin::Show(gameObject->Parent()); }},
      {btn_buy_money, {this, &LHDB_GameView::OnBtnBuyMoney}},
      {btn_quit, {this, &LHDB_GameView::OnBtnQuit}},
      {btn_music_0, [this] { SetSoundOpen(false); }},
      {btn_music_1, {this, &LHDB_GameView::SwitchSoundOn}},
      {btn_help, {this, &LHDB_GameView::OnBtnHelp}},
  };
  for (const auto& [button, act] : buttons) {
    if (!pressed.Is(button)) continue;
    LHDB_Sound::PlayEffect(LHDB_Sound::EFT_BTN);
    act();
  }
}

// On means the lobby's volumes and off means zero. What is stored is the switch alone, as 1 or 0,
// and not the volumes.
void LHDB_GameView::SetSoundOpen(bool bOpen) {
  HoldVolumes(bOpen ? ZQ_GlobalData::g_fBgVolum : 0, bOpen ? ZQ_GlobalData::g_f2DEffVolum : 0);
  MyPlayerPrefs::SetInt(kSoundOpenKey, bOpen);
}

// The buttons follow what can be heard, not the switch: with the sound on but both lobby volumes
// at zero, btn_music_1 stays visible.
void LHDB_GameView::HoldVolumes(float music, float effects) {
  const bool heard = music > 0 || effects > 0;
  btn_music_0->SetVisible(heard);
  btn_music_1->SetVisible(!heard);
  LHDB_Sound::HoldMusicAt(music);
  LHDB_Sound::HoldEffectsAt(effects);
}

// Whoever has muted the lobby wants to hear this game alone.
void LHDB_GameView::SwitchSoundOn() {
  SetSoundOpen(true);
  // That button is still there only if both lobby volumes were zero, so full volume is used for
  // this game.
  if (btn_music_1->gameObject->ActiveSelf()) HoldVolumes(1, 1);
}

// Auto-play ends even when the request is refused; otherwise the next play would start before the
// player could recharge.
void LHDB_GameView::OnBtnBuyMoney() {
  OnBtnCancleGua();
  if (!Me().m_bPlaying) return RecrgeEvent();
  LHDB_MessageBox::Show(gameObject->Parent(), "本局游戏结束后才可充值哦", kRefusalSeconds,
                        LHDB_MessageBox::MSG_BOX_OK_CANCLE);
}

void LHDB_GameView::RecrgeEvent() { OfferToLeave("请前往大厅进行充值"); }

void LHDB_GameView::OnBtnQuit() { OfferToLeave("确定退出游戏吗?"); }

void LHDB_GameView::OfferToLeave(const std::string& question) {
  // Zero seconds means no countdown: the question stays until it is answered. The callback
  // captures nothing, so it doesn't depend on this view.
  LHDB_MessageBox::Show(gameObject->Parent(), question, 0, LHDB_MessageBox::MSG_BOX_OK_CANCLE, [](int button) {
    if (button == LHDB_MessageBox::kOk) LHDB_GameGlobalParams::SmallGameQuit();
  });
}

void LHDB_GameView::OnBtnHelp() {
  gameObject->GetOrAdd<WebView>()->OpenWeb(
      CenterServerManage::GetWebMainUrl() + "/rules/velmora_keep.html?IF_WYV=false", "");
}
