/*
 * Runs the frame around the table: it counts gold and rubies up to their new amounts, shows the
 * stakes, lets the player peek at the base cards, and plays the turns while hosting is on. Amounts
 * come from the player and the table; a roll only changes what is seen, and a delayed call puts
 * the true number there at its end. Hosting chooses its cards at once and sends them after a short
 * pause, when the turn is checked again. Presses in the side column are passed on to OnSideClick.
 */
#include "cards/doudizhu/start/KXDDZ_GameStartPanel.h"

#include "app/GlobalData.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "cards/doudizhu/KXDDZ_GameAssetPath.h"
#include "cards/doudizhu/KXDDZ_Tools.h"
#include "cards/doudizhu/Panels.h"
#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/hand/CardSpriteManage.h"
#include "cards/doudizhu/hand/KXDDZ_CardClickCtrl.h"
#include "cards/doudizhu/hand/KXDDZ_CardSprite.h"
#include "cards/doudizhu/model/KXDDZ_GameGlobalParams.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/model/KXDDZ_GameTableItem.h"
#include "cards/doudizhu/net/KXDDZMsg.h"
#include "cards/doudizhu/panels/KXDDZ_GameTipsPanel1.h"
#include "cards/doudizhu/panels/KXDDZ_GameVolumePanel.h"
#include "cards/doudizhu/play/KXDDZ_GamePlayPanel.h"
#include "cards/doudizhu/rules/KXDDZ_ClueCard.h"
#include "cards/doudizhu/start/KXDDZ_NumScrollEffCtrl.h"
#include "data/config/Stringutil.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Clock.h"
#include "engine/motion/Tweens.h"
#include "engine/motion/clips/ClipPlayer.h"

using namespace KXDDZ;

namespace {

using Sounds = KXDDZ_GameAssetPath;

// The last of these must stay longer than both rolls, because the calls that set the true amounts
// wait for it.
constexpr float kGoldRollSeconds = 1.5f, kRubyRollSeconds = 1, kSecondsUntilRollsEnd = 1.7f;
constexpr int kLeastRubiesToRoll = 10;
constexpr float kPeekSeconds = 2;
constexpr float kHostThinksSeconds = 0.5f;
constexpr int kMsUntilHostingAgain = 1000;

Ref<GameObject> AddGlint(const std::string& key, const UISprite& icon) {
  const Ref<GameObject> glint = AssetsUtil::Instantiate(key, icon.gameObject);
  glint->ResetLocal();
  glint->SetActive(true);
  return glint;
}

// Tells whether there are any whose faces are known.
bool SetBaseCardsVisible(bool visible) {
  bool any = false;
  for (const Ref<KXDDZ_CardSprite>& card : Table().m_lisBaseCards) {
    if (!card || card->iCardNum == kNoCard) continue;
    card->SetVisible(visible);
    any = true;
  }
  return any;
}

// Holds only after the own lead has been ruled out, as ChooseHostPlay does: if the player had made
// the biggest play, this would be true as well.
bool IsPartnersPlayToBeat() {
  const KXDDZ_GameTableItem& table = Table();
  return table.iLandlordPos != kOwnPos && table.iBiggestPos != table.iLandlordPos;
}

// The lowest card on a lead, else the first hint; nothing is a pass. A partner's play is beaten only to go out.
Cards ChooseHostPlay() {
  const KXDDZ_GameTableItem& table = Table();
  Cards& hand = Player().iCardsList;
  // The hand is kept from high to low, so the last card is the lowest. An empty hand must be
  // caught before back() is called.
  if (table.iBiggestPos == kOwnPos) return hand.empty() ? Cards() : Cards{hand.back()};
  const auto hints = KXDDZ_ClueCard::FindAll(hand, table.iTableType, table.iTableValue, table.iTableLength);
  if (hints.empty()) return {};
  const Cards play = KXDDZ_JudgeCard::FilterPokerData(hand, hints.front());
  // If a partner's pair could be beaten with two cards out of five, this passes; with just those
  // two left it plays them and goes out.
  return IsPartnersPlayToBeat() && play.size() < hand.size() ? Cards() : play;
}

}  // namespace

void KXDDZ_GameStartPanel::InitBase() {
  REPLACEABLE(this);
  SingletonPanel::InitBase();
  SetScreenCanClick(false);
  InitSidePanels();
  eff_gem = AddGlint("eff_gem_prefab", *ruby_spr);
  eff_money = AddGlint("eff_money_prefab", *coinspr);
  basespr->SetVisible(false);
}

void KXDDZ_GameStartPanel::Init() {
  REPLACEABLE(this);
  PlayMusic(Sounds::s_music_bg);
  // A slide still under way would go on moving the column after it has been put in its place.
  Tweens::Kill(left_center->gameObject);
  left_center->gameObject->SetLocalPosition(HomeOfColumn());
  // The shift is added to wherever the purse is now, so it may happen only once, however often
  // Init runs. Without a notch the flag isn't touched.
  if (GlobalData::IsNotch() && !std::exchange(bSetIphoneX, true)) {
    const Vec3 inward(KXDDZ_GameGlobalParams::f_iponeXmoveDis30, 0, 0);
    left_bottom->gameObject->SetLocalPosition(PlaceOf(*left_bottom) + inward);
  }
  SetDrawOffered(false);
}

// The first three cases return before the common click sound: the peek is silent, and HostBtnEvent
// plays the sound itself.
void KXDDZ_GameStartPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(pointbg)) return ScreenEvent();
  if (go.Is(host_btn)) return HostBtnEvent();
  if (go.IsBelow(*left_center->gameObject)) return OnSideClick(go);
  PlaySound(Sounds::s_music_btn_normal);
  if (go.Is(coin_add_btn)) RecrgeEvent(kGoldInfull);
  if (go.Is(ruby_add_btn)) RecrgeEvent(kRubyInfull);
  if (go.Is(exit_btn)) AskToLeave();
  if (go.Is(music_btn)) KXDDZ_GameVolumePanel::GetInstance()->Display();
}

void KXDDZ_GameStartPanel::AskToLeave() {
  const bool inGame = Table().iGameState != KXDDZ_WAIT_START && Table().iGameState != KXDDZ_WAIT_END;
  KXDDZ_GameTipsPanel1::GetInstance()->SetVisible(
      true, inGame ? "游戏已开始,现在退出会损失大量金币,确定退出吗？" : "真的不想再多玩一会了吗？");
}

void KXDDZ_GameStartPanel::RenewQuestion() {
  if (KXDDZ_GameTipsPanel1::GetInstance()->gameObject->ActiveSelf()) AskToLeave();
}

// A pending HideBaseCard has to be cancelled first, since it would make the base cards' place
// touchable again after this has locked it. Hosting is ended directly and not through its button,
// so the pause before it can be turned on again doesn't start.
void KXDDZ_GameStartPanel::PanelReset() {
  REPLACEABLE(this);
  CancelLater(&KXDDZ_GameStartPanel::HideBaseCard);
  SetScreenCanClick(false);
  bHost = false;
  SetTuoGuanBtnVisible(false);
  SetTouchable(*lott_btn, true);
  if (lottPanelStatus == kOpen) SetTouchable(*lott_bg, true);
  RefreshTopPoint(false);
  PlayMusic(Sounds::s_music_bg);
}

// Both kinds lead to the same message, as nothing can be bought at the table.
void KXDDZ_GameStartPanel::RecrgeEvent(int InfullType) {
  REPLACEABLE(this, InfullType);
  KXDDZ_GameTipsPanel1::GetInstance()->SetVisible(true, "请前往大厅进行充值");
}

void KXDDZ_GameStartPanel::SetRecrgeBtnVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  coin_add_btn->SetVisible(bVisible);
  ruby_add_btn->SetVisible(bVisible);
}

void KXDDZ_GameStartPanel::RefreshUserInfo(bool needScroll) {
  REPLACEABLE(this, needScroll);
  if (needScroll) {
    // Rubies must go first. RefreshUserMoney writes the true ruby amount on the label, from which
    // RefreshUserRuby takes its starting number; the other way round it could find no difference
    // and would neither roll nor sound.
    RefreshUserRuby();
    RefreshUserMoney(true);
  } else {
    beginAddNum();
    beginAddRubyNum();
  }
}

// The roll calls this at its steps. The number is remembered before CLIENT_BET is applied, so that
// it can be compared with the player's gold.
void KXDDZ_GameStartPanel::ShowGold(int64_t gold) {
  viewGoldNum = gold;
  coin_num_lab->SetText(Stringutil::GetNumTextSpec(gold * ZQ_GlobalData::CLIENT_BET, false, ","));
}

void KXDDZ_GameStartPanel::RefreshUserMoney(bool music) {
  REPLACEABLE(this, music);
  if (viewGoldNum == Player().iMoney) return;
  // A roll that is interrupted goes on from the number in view: if gold rises to 2500 while a roll
  // from 1000 to 2000 shows 1400, the new one runs from 1400 to 2500.
  goldRoll_.Kill();
  goldRoll_ = Tweens::Integer(viewGoldNum, Player().iMoney, kGoldRollSeconds, {this, &KXDDZ_GameStartPanel::ShowGold});
  Later(&KXDDZ_GameStartPanel::beginAddNum, kSecondsUntilRollsEnd);
  ruby_num_lab->SetText(Player().iRuby);
  if (music) PlaySound(Sounds::s_music_getGold);
}

// Also called directly when no roll is wanted, so it cancels its own pending call and stops the
// roll, which would otherwise overwrite the true amount.
void KXDDZ_GameStartPanel::beginAddNum() {
  REPLACEABLE(this);
  CancelLater(&KXDDZ_GameStartPanel::beginAddNum);
  goldRoll_.Kill();
  ShowGold(Player().iMoney);
  ZQ_GlobalData::BigMoneyChangeColer(Player().iMoney, coin_num_lab);
}

void KXDDZ_GameStartPanel::RefreshUserRuby() {
  REPLACEABLE(this);
  const int64_t shown = NumberOn(*ruby_num_lab);
  const int rubies = Player().iRuby;
  if (shown != rubies) PlaySound(Sounds::s_music_getRuby);
  // Only a rise of ten or more rolls: from 20 to 29 the number jumps, from 20 to 30 it rolls. A
  // loss is negative here and so jumps, too.
  if (rubies - shown < kLeastRubiesToRoll) {
    ruby_num_lab->SetText(rubies);
  } else {
    KXDDZ_NumScrollEffCtrl::m_instace->StartNumScroll(shown, rubies, kRubyRollSeconds, ruby_num_lab);
    Later(&KXDDZ_GameStartPanel::beginAddRubyNum, kSecondsUntilRollsEnd);
  }
  RefreshUppPanelInfo();
}

void KXDDZ_GameStartPanel::beginAddRubyNum() {
  REPLACEABLE(this);
  CancelLater(&KXDDZ_GameStartPanel::beginAddRubyNum);
  ruby_num_lab->SetText(Player().iRuby);
}

// With `needScroll` only the multiple changes, and its clip plays. The base point and the sprite
// for the base cards are renewed by the other way alone.
void KXDDZ_GameStartPanel::RefreshTopPoint(bool needScroll) {
  REPLACEABLE(this, needScroll);
  timeslabel->SetText(Table().iTimes);
  if (needScroll) {
    timeslabel->gameObject->Get<ClipPlayer>()->Play();
    return;
  }
  const int point = Table().iBaseScore;
  betlabel->SetText(point * ZQ_GlobalData::CLIENT_BET);
  // A base score of 0 means that no point is set yet, and the logo takes the place of the base
  // cards.
  logo->SetVisible(point == 0);
  basespr->SetVisible(point != 0);
  basespr->SetSpriteName(fmt::format("base_cards_{}", Player().m_roomInfo.BaseCardCount()));
  basespr->MakePixelPerfect();
}

void KXDDZ_GameStartPanel::SetScreenCanClick(bool bCanClick) {
  REPLACEABLE(this, bCanClick);
  SetTouchable(*pointbg, bCanClick);
}

// The place is locked during the peek, so a second press can't start another one; HideBaseCard
// unlocks it two seconds later.
void KXDDZ_GameStartPanel::ScreenEvent() {
  REPLACEABLE(this);
  SetScreenCanClick(false);
  if (SetBaseCardsVisible(true)) basespr->SetVisible(false);
  Later(&KXDDZ_GameStartPanel::HideBaseCard, kPeekSeconds);
}

void KXDDZ_GameStartPanel::HideBaseCard() {
  REPLACEABLE(this);
  if (SetBaseCardsVisible(false)) basespr->SetVisible(true);
  SetScreenCanClick(true);
}

void KXDDZ_GameStartPanel::LateUpdate() { host_btn->SetInteractable(Table().iGameState == KXDDZ_SEND); }

void KXDDZ_GameStartPanel::HostBtnEvent() {
  REPLACEABLE(this);
  PlaySound(Sounds::s_music_btn_normal);
  if (Table().iGameState != KXDDZ_SEND) return;
  // If hosting ended at 5000 ms, a tap at 5999 does nothing and one at 6000 turns it on again.
  // Ending it is never held up, as the time is noted only then.
  if (Clock::SteadyMs() < hostingEndedAt_ + kMsUntilHostingAgain) return;  // whoever taps on still means to end it
  if (bHost) hostingEndedAt_ = Clock::SteadyMs();
  bHost = !bHost;
  SetHostButtonSprite(bHost);
  PlayPanel().hostSpr->SetVisible(bHost);
  if (!bHost) return;
  PlayPanel().noBiggerSpr->SetVisible(false);
  // Turned on in the middle of the own turn, hosting has to act now instead of waiting for the
  // next turn.
  if (Table().iCurSendCardPos == kOwnPos) HostDealCards();
}

void KXDDZ_GameStartPanel::HostDealCards() {
  REPLACEABLE(this);
  Tools().StopDealCoroutine();
  // Cards the player had already raised are put back, so that they don't mix with the ones hosting
  // selects.
  CardSpriteManage::ResetAllSelectCard();
  KXDDZ_CardClickCtrl::bFirstClick = false;
  hostPlay_ = ChooseHostPlay();
  // At most one play may be waiting: an earlier one would send the new choice too soon, as both
  // read `hostPlay_`.
  CancelHostPlay();
  Later(&KXDDZ_GameStartPanel::MakeHostPlay, kHostThinksSeconds);
}

void KXDDZ_GameStartPanel::CancelHostPlay() { CancelLater(&KXDDZ_GameStartPanel::MakeHostPlay); }

// Out of turn nothing would answer it, and the wait panel would stay.
void KXDDZ_GameStartPanel::MakeHostPlay() {
  if (Table().iGameState != KXDDZ_SEND || Table().iCurSendCardPos != kOwnPos) return;
  if (hostPlay_.empty()) return KXDDZMsg::SendPassMsg();
  CardSpriteManage::SelectCards(hostPlay_);
  KXDDZMsg::SendSendCardMsg(hostPlay_);
}

void KXDDZ_GameStartPanel::SetTuoGuanBtnVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  if (!bVisible) PlayPanel().hostSpr->SetVisible(false);
}

void KXDDZ_GameStartPanel::SetHostButtonSprite(bool bOpen) { REPLACEABLE(this, bOpen); }
