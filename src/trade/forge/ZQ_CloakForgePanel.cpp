/*
 * Runs a forge that raises a cloak's bet and, below it, an exchange of energy for props. A reply
 * from the server opens the panel; its record stays in msgInfo as the working copy of the energy,
 * while levels, needs and crystals are read from the lobby's player model. A press on the forge
 * button acts on the status computed last, so that status has to be renewed after whatever changes
 * crystals or diamonds. A forging's result plays as a chain of timed steps, and clicks are ignored
 * until the last of them. One awaited reply serves both the forging and the lobby's exchange.
 */
#include "trade/forge/ZQ_CloakForgePanel.h"

#include "app/sound/MusicManage.h"
#include "app/util/GlobalMethod.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/PowerRooms.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "net/records/lobby/EquipmentRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/records/room/PropRecords.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/TradeScene.h"
#include "trade/forge/ForgeMaterials.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/shop/ShopHelpers.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"
#include "ui/kit/ZQ_LbScreenColliderPanel.h"

using Global = ZQ_GlobalData;
using Props = ZQ_PropManage;

namespace {

constexpr Color kShortColour{1, 0, 0, 1};
constexpr Color kEnoughColour{0, 1, 0, 1};
// In the order of Needs() and of the five pairs of labels, since the three are matched by index
// alone.
constexpr std::array kMaterialIds = {Props::m_sc_iBlueCrystal, Props::m_sc_iYellowCrystal, Props::m_sc_iRedCrystal,
                                     Props::m_sc_iPurpleCrystal, Props::m_sc_iCrystalBall};

// The list's height with three choices and with one.
constexpr int kTallList = 155;
constexpr int kLowList = 59;

// In seconds after the reply.
constexpr double kNewLevel = 2.5;
// The new level is written and hidden at 2.5, so the burst starts 0.2 seconds later over an empty
// place.
constexpr double kBurst = 2.7;
constexpr double kSuccessEnds = 3.567;
constexpr double kFailureSound = 2.1;
constexpr double kFailureTip = 3.467;
constexpr double kFailureEnds = 4.467;

// Four props for three places: the chosen one is left out of the list, and the others keep this
// order.
constexpr std::array kOrderInList = {Props::m_sc_iWhiteGoldGunBase, Props::m_sc_iLuckyPotionID,
                                     Props::m_sc_iTreasureMapID, Props::m_sc_iPurpleGourdID};

std::string IconOf(int propId) {
  return fmt::format("prop_{}{}", propId, propId == Props::m_sc_iWhiteGoldGunBase ? "_2" : "_3");
}

// The fifth need, the crystal balls, has a field of its own in the model and must stay last, as in
// kMaterialIds.
std::array<int, kMaterialIds.size()> Needs(const ZQ_LbPlayerNode& player) {
  return {player.m_iCloakNeedMaterial0, player.m_iCloakNeedMaterial1, player.m_iCloakNeedMaterial2,
          player.m_iCloakNeedMaterial3, player.m_iNeedCrystalBall};
}

// Exactly the needed number is enough; a single material below its need makes the whole forging
// short.
bool IsShort(const ZQ_LbPlayerNode& player) {
  const auto needs = Needs(player);
  for (size_t i = 0; i < needs.size(); ++i) {
    if (player.GetPropNum(kMaterialIds[i]) < needs[i]) return true;
  }
  return false;
}

}  // namespace

Ref<ZQ_CloakForgePanel> ZQ_CloakForgePanel::GetInstance() {
  if (!m_instance) {
    PanelRecipe{"ZQ_CloakForgePanel", -80}.CreateInto(m_instance, ZQ_GunSystemPanel::GetInstance()->root);
  }
  return m_instance;
}

// Fades the panel in from nothing within 0.2 seconds; the method is left as the caller has set it.
bool ZQ_CloakForgePanel::SetAlphaTween(float& startAlpha, float& endAlpha, float& duration, int& method) {
  REPLACEABLE(this, startAlpha, endAlpha, duration, method);
  startAlpha = 0;
  endAlpha = 1;
  duration = 0.2f;
  return true;
}

void ZQ_CloakForgePanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  root = gameObject->Find("root");
  nextCloakBet = root->Find("nextBetNode");
  cloak_tran = root->Find("cloak_panel/cloak_tran");
  cloakAnimator = cloak_tran->Get<StateAnimator>();
  eff_qh_sb = root->Find("cloak_panel/eff_qh_sb");
  eff_qh_cg = root->Find("cloak_panel/eff_qh_cg");
  baodian = eff_qh_cg->Find("baodian");
  eff_qh_ks = root->Find("cloak_panel/eff_qh_xishou");
  // baodian lies inside eff_qh_cg but is switched off by itself, because it has to stay dark when
  // its parent lights up and wait for Burst().
  for (const Ref<GameObject>& effect : {eff_qh_ks, eff_qh_cg, eff_qh_sb, baodian}) effect->SetActive(false);
  FindExchange();
  Hide();
}

// Binds the rows of the drop-down list, which are numbered from 1 in the scene and from 0 in the
// arrays. The click is put on each row's label, and ChooseFromList() looks for that same label.
// Without the treasure map transform only the first row is shown and the list shrinks to fit it.
void ZQ_CloakForgePanel::FindExchange() {
  const bool hasMore = Global::IsOpenTreasureMapTransform;
  for (int i = 0; i < kChoices; ++i) {
    const Ref<GameObject> choice = xiala->gameObject->Find(fmt::format("xiala{}", i + 1));
    xialaPropNums[i] = choice->Find<UILabel>(fmt::format("xiala{}_lab", i + 1));
    xialaPropIcons[i] = choice->Find<UISprite>(fmt::format("xiala{}_spr", i + 1));
    AddClick(xialaPropNums[i]->gameObject);
    choice->SetActive(i == 0 || hasMore);
  }
  fp_line1->SetVisible(hasMore);
  fp_line2->SetVisible(hasMore);
  xiala->SetHeight(hasMore ? kTallList : kLowList);
  OpenList(false);
}

// A reply replaces the kept record; a call without one reuses it. With neither, the panel hides
// and asks the server, and it is the call with the reply that fills it. The record is shared, not
// copied, so later changes of curEnergy are seen by whoever else holds it.
void ZQ_CloakForgePanel::ShowRobesForgePanel(std::shared_ptr<ForgeCloakInfoResDef> msgRes) {
  REPLACEABLE(this, msgRes);
  if (msgRes) msgInfo = msgRes;
  if (!msgInfo) {
    gameObject->SetActive(false);
    return ZQ_LbHttpMsgReq::SendForgeCloakInfoReq();
  }
  // In a room the player may have gone on to another tab before the reply.
  if (ZQ_GunSystemPanel::GetInstance()->nowSelectPanel != gameObject) return;
  ShowProperty();
  EnterScene();
  MusicManage::Play2DEffMusic("popup/forge_show");
}

// The status comes before the info, because UpdateForgeInfo() reads it to decide whether to show
// the unlocking text.
void ZQ_CloakForgePanel::ShowProperty() {
  forge_materials::TakeFromSeat();
  UpdateForgeStatus();
  UpdateForgeInfo(false);
  UpdateExchangePart();
}

// The first obstacle that applies wins, so a player at the top who also lacks crystals is told of
// the top. Crystals come from the lobby's model, but diamonds from GDUtil::myPlay(), the same
// count TakeDiamonds() lowers. Having exactly the needed diamonds is enough.
void ZQ_CloakForgePanel::UpdateForgeStatus() {
  REPLACEABLE(this);
  const ZQ_LbPlayerNode& player = *GDUtil::KeptLobbyPlayer();
  m_iCurPetForgeStatus = player.m_iGunBetValue < Global::m_maxBetValueCanBuy       ? kLocked
                         : player.m_iNextCloakLevel == 0                           ? kAtTheTop
                         : IsShort(player)                                         ? kShort
                         : GDUtil::myPlay()->m_iIntegral() < player.m_iNeedDiamond ? kTooFewDiamonds
                                                                                   : kReady;
}

// With bForge set, the level's label keeps what ShowNewLevel() has written. The locked text
// overrides it in both cases. A next level of 0 means there is none, which swaps the forge's
// picture for the one of the maximum.
void ZQ_CloakForgePanel::UpdateForgeInfo(bool bForge) {
  REPLACEABLE(this, bForge);
  const ZQ_LbPlayerNode& player = *GDUtil::KeptLobbyPlayer();
  needDiamod_lab->SetText(player.m_iNeedDiamond);
  const bool hasNext = player.m_iNextCloakLevel != 0;
  spr_forge->SetVisible(hasNext);
  nextCloakBet->SetActive(hasNext);
  labNextCloakBet->SetVisible(hasNext);
  max_forge_spr->SetVisible(!hasNext);
  if (hasNext) labNextCloakBet->SetText(player.m_iNextCloakLevel * Global::ENERGY_BET);
  if (!bForge) cloak_level_lab->SetText(fmt::format("当前法袍{}倍", player.m_iCloakBetValue * Global::ENERGY_BET));
  if (m_iCurPetForgeStatus == kLocked) {
    cloak_level_lab->SetText(fmt::format("{}倍解锁法袍", Global::m_maxBetValueCanBuy * Global::ENERGY_BET));
  }

  const std::array counts{curcount_lab_1, curcount_lab_2, curcount_lab_3, curcount_lab_4, curcount_lab_5};
  const std::array needs{needcount_lab_1, needcount_lab_2, needcount_lab_3, needcount_lab_4, needcount_lab_5};
  for (int i = 0; i < kMaterials; ++i) {
    const int need = Needs(player)[i];
    const int have = player.GetPropNum(kMaterialIds[i]);
    needs[i]->SetText(need);
    counts[i]->SetText(have);
    // With a need of 5, a stock of 4 is red and a stock of 5 is green, in agreement with
    // IsShort().
    counts[i]->SetColor(have < need ? kShortColour : kEnoughColour);
  }
}

// Of a lost answer nobody knows what it told, and with an old recipe every further try would be refused.
void ZQ_CloakForgePanel::Update() {
  const auto seat = GDUtil::GamePlayerNode();
  // UpdateExchangePart() copies the seat's energy into msgInfo, so the two are equal again
  // afterwards and the labels are redrawn only when shots or gains have changed the figure.
  if (seat && msgInfo && seat->GetMagicMoney() != msgInfo->curEnergy) UpdateExchangePart();
  if (!reply_.TakeFailure()) return;
  ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::HANDLE_FORGE_CLOAK_INFO, ForgeCloakInfoReqDef{});
}

// While a result is shown every press is dropped, as a second forging would mix its timers with
// the running ones. With the list open, a press on anything but the three buttons closes it,
// whether or not it has hit a row.
void ZQ_CloakForgePanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (m_bIsAni) return;
  if (go.Is(Petforge_btn)) {
    Forge();
  } else if (go.Is(exchange_btn)) {
    PlayButtonSound();
    Exchange();
  } else if (go.Is(extend_btn)) {
    OpenList(!m_bExtend);
  } else if (m_bExtend) {
    ChooseFromList(go);
    OpenList(false);
  }
}

// Trusts m_iCurPetForgeStatus without computing it anew. Only a ready forge sends a request; the
// other states each explain themselves in an alert.
void ZQ_CloakForgePanel::Forge() {
  switch (m_iCurPetForgeStatus) {
    case kReady:
      ZQ_LbHttpMsgReq::SendForgeCloakReq();
      return reply_.Begin(ZQ_LbMsgType::HANDLE_FORGE_CLOAK);
    case kLocked:
      return ShowAlert(fmt::format("解锁到{}倍即可开启锻造功能", Global::CLIENT_BET * 1000));
    case kAtTheTop:
      return ShowAlert("已经解锁到最高级倍率");
    case kShort:
      return ShowAlert("锻造材料不足，可以通过击杀奖金鱼获得！");
    case kTooFewDiamonds:
      return ShowAlert("钻石不足！");
  }
}

// Replaces the pending amount and does not add to it. Nothing is deducted here: TakeDiamonds()
// does that when the show ends.
void ZQ_CloakForgePanel::UseDiamondNum(int iNum) {
  REPLACEABLE(this, iNum);
  m_iUseDiamondNum = iNum;
}

void ZQ_CloakForgePanel::ForgeResult(bool bSucesess) {
  REPLACEABLE(this, bSucesess);
  // After a late reply it is asked what is left, diamonds included.
  if (!reply_.IsAwaited()) m_iUseDiamondNum = 0;
  // Has to follow the check above, which needs to know whether this reply was still being waited
  // for.
  reply_.Arrived();
  m_bIsAni = true;
  MusicManage::Play2DEffMusicAbsolute("Main/Engineer/sound/lobby/forge/forge_common");
  eff_qh_ks->SetActive(true);
  (bSucesess ? eff_qh_cg : eff_qh_sb)->SetActive(true);
  cloakAnimator->Play(bSucesess ? "forge_success" : "forge_fail", 0);
  // Success runs through 2.5, 2.7 and 3.567 seconds, failure through 2.1, 3.467 and 4.467.
  // EndShow() must be the last step of either, because it releases the clicks and clears the
  // effects.
  if (bSucesess) {
    Later(&ZQ_CloakForgePanel::ShowNewLevel, kNewLevel);
    Later(&ZQ_CloakForgePanel::Burst, kBurst);
    Later(&ZQ_CloakForgePanel::EndShow, kSuccessEnds);
  } else {
    Later(&ZQ_CloakForgePanel::PlayFailure, kFailureSound);
    Later(&ZQ_CloakForgePanel::TellFailure, kFailureTip);
    Later(&ZQ_CloakForgePanel::EndShow, kFailureEnds);
  }
}

// Reads the level from the model at this moment, so the model must have taken the reply by then.
// The label is hidden at once and comes back in EndShow().
void ZQ_CloakForgePanel::ShowNewLevel() {
  cloak_level_lab->SetText(
      fmt::format("当前法袍{}倍", GDUtil::KeptLobbyPlayer()->m_iCloakBetValue * Global::ENERGY_BET));
  cloak_level_lab->SetVisible(false);
}

void ZQ_CloakForgePanel::Burst() {
  baodian->SetActive(true);
  MusicManage::Play2DEffMusicAbsolute("Main/Engineer/sound/lobby/forge/forge_sucess");
}

void ZQ_CloakForgePanel::PlayFailure() {
  MusicManage::Play2DEffMusicAbsolute("Main/Engineer/sound/lobby/forge/forge_fail");
}

void ZQ_CloakForgePanel::TellFailure() { TradeScene::Current().ShowTip("锻造失败"); }

void ZQ_CloakForgePanel::EndShow() {
  m_bIsAni = false;
  for (const Ref<GameObject>& effect : {eff_qh_ks, eff_qh_cg, eff_qh_sb, baodian}) effect->SetActive(false);
  cloak_level_lab->SetVisible(true);
  // Before the status is renewed, because UpdateForgeStatus() compares the remaining diamonds with
  // the next need.
  TakeDiamonds();
  UpdateForgeInfo(true);
  UpdateForgeStatus();
}

// The pending amount is set to 0 as it is taken, so it is deducted once: 500 diamonds with 120
// pending become 380, and another call would leave 380.
void ZQ_CloakForgePanel::TakeDiamonds() {
  FactoryPlayerNode& own = *GDUtil::myPlay();
  own.m_iIntegral(own.m_iIntegral() - std::exchange(m_iUseDiamondNum, 0));
  TradeScene::Current().ShowGems(own.m_iIntegral());
}

// In a room the seat's energy is the true one and overwrites the record; in the lobby the record
// stands as the last reply has left it.
void ZQ_CloakForgePanel::UpdateExchangePart() {
  REPLACEABLE(this);
  if (!msgInfo) return;
  // What has been fired since the reply is gone.
  if (const auto seat = GDUtil::GamePlayerNode()) msgInfo->curEnergy = seat->GetMagicMoney();
  energy_lab->SetText(GlobalMethod::GetGoldNumString(msgInfo->curEnergy * Global::ENERGY_BET, ","));
  ResetTransPos();
}

// Fills the chosen prop and then the list with the other three. With the lucky potion chosen, the
// places hold the gun base, the treasure map and the gourd. The chosen prop must be one of
// kOrderInList, or a fourth entry would run past the arrays.
void ZQ_CloakForgePanel::ResetTransPos() {
  REPLACEABLE(this);
  const int chosen = rules::kPropsOfCloakForge.at(m_iCurChangeType);
  ShowPropPicture(*prop_spr, IconOf(chosen));
  ShowPropPicture(*bottom_prop_spr, IconOf(chosen));
  prop_lab->SetText(GDUtil::myPlay()->GetPropNum(chosen));
  bottom_energy_lab->SetText(GlobalMethod::GetGoldNumString(Global::ENERGY_BET * Props::getGunSeatValue(chosen), ","));
  int place = 0;
  for (const int prop : kOrderInList) {
    if (prop == chosen) continue;
    ShowPropPicture(*xialaPropIcons[place], IconOf(prop));
    xialaPropNums[place]->SetText(Props::getItemName(prop));
    // The id goes to the same place as its label, which is how ChooseFromList() gets from a
    // pressed label to a prop.
    xiaLaNums[place++] = prop;
  }
}

void ZQ_CloakForgePanel::OpenList(bool open) {
  m_bExtend = open;
  xiala->SetVisible(open);
}

void ZQ_CloakForgePanel::ChooseFromList(const GameObject& pressed) {
  const auto label = std::ranges::find_if(xialaPropNums, [&](const auto& entry) { return pressed.Is(entry); });
  if (label == xialaPropNums.end()) return;
  const int prop = xiaLaNums[label - xialaPropNums.begin()];
  // Keeps the position in the rules' table, not the row in the list, as the rows shift with each
  // choice. Exchange() sends this position to the lobby's server.
  m_iCurChangeType = std::ranges::find(rules::kPropsOfCloakForge, prop) - rules::kPropsOfCloakForge.begin();
  UpdateExchangePart();
}

// Needs msgInfo. Energy and price are compared in raw units, without the ENERGY_BET factor of the
// labels, and energy equal to the price is enough.
void ZQ_CloakForgePanel::Exchange() {
  const int prop = rules::kPropsOfCloakForge.at(m_iCurChangeType);
  if (msgInfo->curEnergy < Props::getGunSeatValue(prop)) return ShowAlert("兑换失败，魔法石不足");
  if (GDUtil::myPlay()->GetPropNum(prop) >= Props::GetPropMaxNum(prop)) return ShowAlert("兑换失败，道具已达上限");
  // In a room the request goes through the seat with the prop's id, and not through reply_. The
  // button is locked meanwhile, and the timer frees it even if no answer comes.
  if (const auto seat = GDUtil::GamePlayerNode()) {
    exchange_btn->SetInteractable(false);
    Reschedule(&ZQ_CloakForgePanel::EndExchangeInGame, ZQ_LbScreenColliderPanel::NORMAL_LOCK_DELAY_TIME);
    return seat->EnergyExchangeProp(prop);
  }
  ZQ_LbHttpMsgReq::SendExchangeEnergyReq(m_iCurChangeType);
  reply_.Begin(ZQ_LbMsgType::HANDLE_ENERGY_EXCHANGE);
}

// Also stores the remaining energy in the lobby's model, which the room's counterpart leaves
// alone.
void ZQ_CloakForgePanel::HandleExchangeRes_WYV(const ExchangeEnergyRes& res) {
  REPLACEABLE(this, res);
  if (res.iResult != 0) return;
  GDUtil::KeptLobbyPlayer()->CurEnergy(res.curEnergy);
  TakeExchanged(res.curEnergy, res.propId, res.propNum);
}

void ZQ_CloakForgePanel::HandleExchangeResInGame(const EnergyPropExchangeRes& energyPropExchangeRes) {
  REPLACEABLE(this, energyPropExchangeRes);
  TakeExchanged(energyPropExchangeRes.uiEnergy, energyPropExchangeRes.usPropID, energyPropExchangeRes.usPropNum);
}

void ZQ_CloakForgePanel::EndExchangeInGame() { exchange_btn->SetInteractable(true); }

// The energy is what is left and replaces the old figure, while the count is what was bought and
// is added to the stock. In a room UpdateExchangePart() then puts the seat's own energy in its
// place.
void ZQ_CloakForgePanel::TakeExchanged(int64_t energyLeft, int propId, int count) {
  reply_.Arrived();
  if (msgInfo) msgInfo->curEnergy = energyLeft;
  TradeScene::Current().ShowTip("兑换成功");
  GDUtil::myPlay()->AddProp(propId, count, 0, 0);
  UpdateExchangePart();
}
