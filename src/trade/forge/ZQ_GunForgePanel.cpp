/*
 * Forges the player's gun up to the next bet and can repeat the attempt by itself after a failure.
 * The figures come from the lobby's player model; drawing them also settles the status that
 * decides what a press on the forge button does. A request sets the forging flag, its reply starts
 * an effect and then a success or failure clip, and the end of the clip clears the flag and
 * redraws the panel. Some of the state lives in the widgets: whether the tick and the label of the
 * maximum are active is read back when the status is chosen.
 */
#include "trade/forge/ZQ_GunForgePanel.h"

#include "app/sound/MusicManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "engine/core/Random.h"
#include "engine/core/Strings.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UIWindow.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/lobby/ZQ_LBGlobalParam.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/TradeScene.h"
#include "trade/forge/ForgeMaterials.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/shop/ShopHelpers.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"

using Global = ZQ_GlobalData;
using Props = ZQ_PropManage;

namespace {

constexpr int kCrystals = 4;
constexpr int kNothingNext = 1;  // a next bet below it is none
// Also lies below kNothingNext, so it has to be tested first, or an unknown next bet would pass
// for the top.
constexpr int kNotAskedYet = -1;
constexpr Color kWhite{1, 1, 1, 1};
constexpr Color kEnough{0, 1, 0, 1};

constexpr double kTipSeconds = 10;
// The forging effect runs first and the result's clip after it: 7 seconds in all for a success and
// 6 for a failure.
constexpr double kForgingSeconds = 3.5;
constexpr double kSuccessSeconds = 3.5;
constexpr double kFailureSeconds = 2.5;

// Blue, yellow, red, purple: the order of the prop ids, of the labels and of the request.
std::array<int, kCrystals> Needs(const ZQ_LbPlayerNode& player) {
  return {player.m_iNeedMaterial0, player.m_iNeedMaterial1, player.m_iNeedMaterial2, player.m_iNeedMaterial3};
}

int Essence() { return GDUtil::KeptLobbyPlayer()->GetPropNum(Props::m_sc_iCrystalEssence); }
bool HasEssence() { return Essence() >= GDUtil::KeptLobbyPlayer()->m_iSucNeedEssence; }
int64_t Shown(int64_t bet) { return bet * Global::CLIENT_BET; }
std::string UnlockText() { return fmt::format("解锁到{}倍即可开启锻造功能", Shown(Global::m_maxBetValueCanBuy)); }

}  // namespace

Ref<ZQ_GunForgePanel> ZQ_GunForgePanel::GetInstance() {
  if (!m_instance) PanelRecipe{"ZQ_GunForgePanel", -80}.CreateInto(m_instance, ZQ_GunSystemPanel::GetInstance()->root);
  return m_instance;
}

void ZQ_GunForgePanel::Start() {
  REPLACEABLE(this);
  // A second pass would append the crystals' labels to the vectors again.
  if (mBaseStarted) return;
  BasePanelNew::Start();
  root = gameObject->Find("root");
  nextLab = root->Find("lab");
  for (int i = 1; i <= kCrystals; ++i) {
    const std::string crystal = fmt::format("matNode/mat{0}/m_{0}/", i);
    m_lisHaveMaterialLab.push_back(root->Find<UILabel>(crystal + "labHave"));
    m_lisNeedMaterialLab.push_back(root->Find<UILabel>(crystal + "labNumNeed"));
  }
  eff_forge = root->Find("eff_tx");
  effForgeResult = gameObject->Find("forgeResultPanel");
  aniForgeResult = effForgeResult->Get<ClipPlayer>();
  // tick_spr being active is itself the choice to use essence, so hiding it here also makes that
  // choice start as off.
  for (const auto& hidden :
       {tick_spr->gameObject, auto_spr->gameObject, auto_tip_lab->gameObject, eff_forge.Get(), effForgeResult.Get()}) {
    hidden->SetActive(false);
  }
  gameObject->SetActive(false);
}

// Called on opening and again after each result. The old repetition is cancelled first, so that
// the tips keep one timer, and a tip is set at once because the timer's first turn comes only
// after 10 seconds.
void ZQ_GunForgePanel::ShowGunForgePanel() {
  REPLACEABLE(this);
  UpdateForgeInfo();
  CancelLater(&ZQ_GunForgePanel::ChangeTips);
  ChangeTips();
  Repeat(&ZQ_GunForgePanel::ChangeTips, kTipSeconds, kTipSeconds);
  MusicManage::Play2DEffMusic("popup/forge_show");
  MusicManage::PlayWithAudioSource("UI_Guide", "Main/Engineer/sound/UISound/duan_zao", Global::g_f2DEffVolum, false);
}

// While the next level is unknown, it only sends the question and leaves the labels and the status
// as they are. Otherwise the order matters: materials and bet set what UpdateForgeButton() reads,
// and the locked text comes last because UpdateBetInfo() writes the same label.
void ZQ_GunForgePanel::UpdateForgeInfo() {
  REPLACEABLE(this);
  ZQ_LbPlayerNode& player = *GDUtil::KeptLobbyPlayer();
  if (player.m_iNextWeaponLevel == kNotAskedYet) return ZQ_LbHttpMsgReq::SendForgeGunInfoReq();
  forge_materials::TakeFromSeat();
  // A forging may have used the essence up. The tick must go before the status is chosen, or it
  // would still say that essence is used.
  if (!HasEssence()) tick_spr->SetVisible(false);
  UpdateMaterialsInfo(player.m_iNextWeaponLevel);
  UpdateBetInfo(player.m_iGunBetValue, player.m_iNextWeaponLevel);
  UpdateForgeButton();
  if (m_iCurForgeStatus == kLocked) {
    level_lab->SetText(fmt::format("{}倍解锁锻造", Shown(Global::m_maxBetValueCanBuy)));
  }
}

// Draws stock against need and notes in isShort_ whether a crystal is lacking. With 3 of 5 the
// stock is red and isShort_ is set; with 5 of 5 it is green. Essence is drawn the same way but
// does not count as a shortage, since a forging can do without it. At the top dashes replace the
// numbers and nothing is short.
void ZQ_GunForgePanel::UpdateMaterialsInfo(int next) {
  REPLACEABLE(this, next);
  const bool isAtTheTop = next < kNothingNext;
  const ZQ_LbPlayerNode& player = *GDUtil::KeptLobbyPlayer();
  const auto show = [&](UILabel& label, int have, int need) {
    label.SetText(isAtTheTop ? "-" : std::to_string(have));
    label.SetColor(isAtTheTop ? kWhite : have < need ? m_sc_red : kEnough);
  };
  isShort_ = false;
  for (int i = 0; i < kCrystals; ++i) {
    // Relies on the four crystals having consecutive ids, starting with the blue one.
    const int have = player.GetPropNum(Props::m_sc_iBlueCrystal + i);
    const int need = Needs(player)[i];
    show(*m_lisHaveMaterialLab[i], have, need);
    m_lisNeedMaterialLab[i]->SetText(isAtTheTop ? "/-" : fmt::format("/{}", need));
    isShort_ |= !isAtTheTop && have < need;
  }
  show(*have_essence_lab, Essence(), player.m_iSucNeedEssence);
  need_essence_lab2->SetText(
      fmt::format("[00e6ff]使用[-][fff000]{}[-][00e6ff]水晶精华，可将成功率提升至[-][fff000]100%[-]",
                  isAtTheTop ? "-" : std::to_string(player.m_iSucNeedEssence)));
}

void ZQ_GunForgePanel::UpdateBetInfo(int current, int next) {
  REPLACEABLE(this, current, next);
  const MatchPrivilege& privilege = *ZQ_MatchProfiles::GetMatchPrivilege();
  const bool isAtTheTop = next < kNothingNext;
  level_lab->SetText(fmt::format("当前炮倍{}倍", Shown(current)));
  nextLab->SetActive(!isAtTheTop);
  // More than a display: UpdateForgeButton() takes this label being active as the sign of the top.
  max_gun_lab->SetVisible(isAtTheTop);
  if (isAtTheTop) {
    match_score_lab->SetText("[0ce5ff]炮台能力:[ffc615]大奖赛积分+" + ZQ_MatchProfiles::BonusText(privilege.m_iMaxAdd));
  } else {
    next_level_lab->SetText(Shown(next));
    const int bonus = privilege.BonusOf(next, ZQ_LBGlobalParam::m_iMaxGunBet);
    match_score_lab->SetText("+" + ZQ_MatchProfiles::BonusText(bonus));
  }
}

// The first state that applies wins. It expects isShort_ and max_gun_lab to be up to date, so it
// runs after UpdateMaterialsInfo() and UpdateBetInfo(). The tick matters only when the crystals
// suffice.
void ZQ_GunForgePanel::UpdateForgeButton() {
  REPLACEABLE(this);
  const bool isLocked = GDUtil::KeptLobbyPlayer()->m_iGunBetValue < ZQ_MatchProfiles::GetMatchPrivilege()->m_iMinBetAdd;
  SetForgeStatus(isLocked                                ? kLocked
                 : max_gun_lab->gameObject->ActiveSelf() ? kAtTheTop
                 : isShort_                              ? kShort
                 : tick_spr->gameObject->ActiveSelf()    ? kReadyWithEssence
                                                         : kReady);
}

void ZQ_GunForgePanel::SetForgeStatus(int status) {
  REPLACEABLE(this, status);
  m_iCurForgeStatus = status;
}

void ZQ_GunForgePanel::ChangeTips() {
  REPLACEABLE(this);
  constexpr int kDraws = 10, kLastOfTheOtherTip = 6;
  // A draw of 7 or more gives the tip about returned essence, and 0 to 6 the one about where
  // crystals come from.
  tips_lab->SetText(Random::Range(0, kDraws) > kLastOfTheOtherTip
                        ? "如果锻造失败，将返还随机数量的水晶精华"
                        : fmt::format("至少用{}倍炮捕获奖金鱼才有机会获得水晶", Shown(Global::m_maxBetValueCanBuy)));
}

// During a forging the forge button and the shade can only stop the automatic mode. The tick and
// the automatic switch are dead until it ends, as the essence has already been settled with the
// request.
void ZQ_GunForgePanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(forge_btn)) {
    forging ? StopAuto() : OnForgeClick();
  } else if (go.Is(result_shade)) {
    StopAuto();
  } else if (forging) {
    return;
  } else if (go.Is(tick_btn)) {
    PressTick();
  } else if (go.Is(auto_btn)) {
    SetAuto(!autoForge);
  }
}

// The forging that is under way goes on.
void ZQ_GunForgePanel::StopAuto() {
  // Without the automatic mode a press during a forging does nothing. Otherwise the switch goes
  // off while the forging flag stays, and HideFailAni() then finds no reason to go on.
  if (!autoForge) return;
  SetAuto(false);
  ShowForging(false);
}

// Taking the tick away is always allowed; setting it needs enough essence. With 12 of 30 the alert
// asks for the missing 18, unless the forge is locked, which is told instead.
void ZQ_GunForgePanel::PressTick() {
  const bool isSet = tick_spr->gameObject->ActiveSelf();
  if (!isSet && !HasEssence()) {
    return ShowAlert(m_iCurForgeStatus == kLocked
                         ? UnlockText()
                         : fmt::format("还需{}水晶精华\n即可100%锻造成功",
                                       GDUtil::KeptLobbyPlayer()->m_iSucNeedEssence - Essence()));
  }
  tick_spr->SetVisible(!isSet);
  // Moves the status between kReady and kReadyWithEssence when nothing else stands in the way.
  UpdateForgeButton();
}

void ZQ_GunForgePanel::SetAuto(bool on) {
  REPLACEABLE(this, on);
  autoForge = on;
  auto_spr->SetVisible(on);
}

// Turns the forge button into a stop button and back. The escape key follows, for the button and
// for the shade that may cover it.
void ZQ_GunForgePanel::ShowForging(bool automatic) {
  labForge->SetText(automatic ? "停止" : "锻造");
  auto_tip_lab->SetVisible(automatic);
  for (GameObject* stop : {forge_btn->gameObject, result_shade->gameObject}) LetEscapePress(*stop, automatic);
}

// Serves both the player's press and the next round of the automatic mode. When that mode meets a
// state in which it cannot forge, such as used-up crystals, the alert tells why and the last line
// gives the button its usual text back.
void ZQ_GunForgePanel::OnForgeClick() {
  REPLACEABLE(this);
  switch (m_iCurForgeStatus) {
    case kReady:
    case kReadyWithEssence:
      SendForgeGunReq();
      if (autoForge) ShowForging(true);
      return;
    case kLocked:
      ShowAlert(UnlockText());
      break;
    case kShort:
      ShowAlert("锻造材料不足，可以通过捕获奖金鱼获得！");
      break;
    case kAtTheTop:
      ShowAlert("已经解锁到最高级倍率");
      break;
  }
  ShowForging(false);
}

void ZQ_GunForgePanel::SendForgeGunReq() {
  REPLACEABLE(this);
  ZQ_LbPlayerNode& player = *GDUtil::KeptLobbyPlayer();
  // Kept in the model as well as sent, so the amount staked can still be read there when the reply
  // comes.
  player.m_iUseEssence = tick_spr->gameObject->ActiveSelf() ? player.m_iSucNeedEssence : 0;
  const auto [blue, yellow, red, purple] = Needs(player);
  ZQ_LbHttpMsgReq::SendForgeGunReq(player.m_iNextWeaponLevel, blue, yellow, red, purple, player.m_iUseEssence);
  reply_.Begin(ZQ_LbMsgType::FORGE_GUN);
  // Stays set through the reply and its show, until one of the Hide methods or a failed request
  // clears it.
  forging = true;
}

// A request that failed ends the automatic mode too, so the panel does not keep forging over a
// broken connection.
void ZQ_GunForgePanel::Update() {
  if (!reply_.TakeFailure()) return;
  forging = false;
  SetAuto(false);
  ShowForging(false);
  // Of a lost answer nobody knows what it told.
  ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::FORGE_GUN_INFO, ForgeGunInfoReqDef{});
}

// A failure that gives no essence back cannot be expressed here, as 0 is read as success;
// ShowResult() takes the two apart.
void ZQ_GunForgePanel::reflash(int iFailGetEssence) {
  REPLACEABLE(this, iFailGetEssence);
  ShowResult(iFailGetEssence == 0, iFailGetEssence);
}

void ZQ_GunForgePanel::ShowResult(bool succeeded, int essence) {
  REPLACEABLE(this, succeeded, essence);
  reply_.Arrived();
  // Set again because a late reply may come after Update() has already given the request up.
  forging = true;
  // Kept in fields, since the step 3.5 seconds later takes no arguments.
  succeeded_ = succeeded;
  m_iFailGetEssence = succeeded ? 0 : essence;
  eff_forge->SetActive(true);
  MusicManage::Play2DEffMusic(succeeded ? "other/forge_success" : "other/forge_faild");
  Later(&ZQ_GunForgePanel::ShowForgeResultAni, kForgingSeconds);
}

void ZQ_GunForgePanel::ShowForgeResultAni() {
  REPLACEABLE(this);
  succeeded_ ? PlaySuccessAni() : PlayFailAni();
}

void ZQ_GunForgePanel::PlaySuccessAni() {
  REPLACEABLE(this);
  if (const auto seat = GDUtil::GamePlayerNode()) {
    seat->SyncGunBet();
  } else {
    RunLobbyScript("EventSystem.SendEvent('REFRESH_GUN_BET',0)");
  }
  // The old bet is taken from the label, which must not have been redrawn since the reply; the
  // model already has the new one. "当前炮倍1000倍" becomes "1000倍" and then "1000炮倍".
  const std::string before = str::Replace(level_lab->Text(), "当前炮倍", "");
  labUpgradeBefore->SetText(str::Replace(before, "倍", "炮倍"));
  labUpgradeAfter->SetText(fmt::format("{}炮倍", Shown(GDUtil::KeptLobbyPlayer()->m_iGunBetValue)));
  effForgeResult->SetActive(true);
  aniForgeResult->Replay("eff_UI_ZQ_GunSystemPanel_sjcg");
  Reschedule(&ZQ_GunForgePanel::HideSuccessAni, kSuccessSeconds);
}

void ZQ_GunForgePanel::HideSuccessAni() {
  REPLACEABLE(this);
  // Cleared before the redraw, so the panel is usable again when the alert appears. No new round
  // is started after a success.
  forging = false;
  eff_forge->SetActive(false);
  effForgeResult->SetActive(false);
  ShowForging(false);
  ShowGunForgePanel();
  const std::string text =
      fmt::format("恭喜您，锻造成功\n炮台升至{}倍炮！", Shown(GDUtil::KeptLobbyPlayer()->m_iGunBetValue));
  ShowAlert(text, {.then = [] { TradeScene::Current().ShowHighestBet(); }});
}

void ZQ_GunForgePanel::PlayFailAni() {
  REPLACEABLE(this);
  fail_prop_lab->SetText(fmt::format("x{}", m_iFailGetEssence));
  eff_forge->SetActive(false);
  effForgeResult->SetActive(true);
  aniForgeResult->Replay("eff_UI_ZQ_GunSystemPanel_sjsb");
  Reschedule(&ZQ_GunForgePanel::HideFailAni, kFailureSeconds);
}

// The redraw comes before the next round, because OnForgeClick() goes by the status, which has to
// reflect the crystals left after this failure.
void ZQ_GunForgePanel::HideFailAni() {
  REPLACEABLE(this);
  forging = false;
  effForgeResult->SetActive(false);
  ShowGunForgePanel();
  if (autoForge) OnForgeClick();
}
