/*
 * Plays one kill of the mech warrior as a chain of delayed steps. OrderOf lines up the treasures
 * and cells, each jump lets one or two of them fly out, and itemFlyOver then starts the next jump,
 * the roller or the closing delay. The two indices of things already flown say where the show
 * stands, so HasMore and NextItem depend on their sum. Points go to targetPt at once, while a
 * repeating tick lets the label catch up. Hide settles the kill and drops whatever steps are still
 * pending.
 */
#include "room/bonus/mech/ZQ_GunDamPanel.h"

#include "app/sound/PlaySound.h"
#include "app/sound/Volumes.h"
#include "engine/core/Random.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/room/FishTypes.h"
#include "models/room/Me.h"
#include "models/room/ZQ_GamePlayerNode.h"
#include "room/bonus/BonusEndings.h"
#include "room/bonus/mech/Treasures.h"
#include "room/bosses/PhaseEffects.h"
#include "room/hud/ZQ_UIMediator.h"
#include "ui/widgets/UILapa.h"

namespace {

using Panel = ZQ_GunDamPanel;

// A number to aim at, not a limit: leftTime only decides when things must fly in pairs, and the
// jumps go on until HasMore is false.
constexpr int kJumps = 6;
constexpr int kTicksOfCounting = 45;
constexpr double kCountStep = 0.03;

// Seconds
constexpr double kUntilBurst = 0.22;
// Counted from the start of a jump. The three delays below count from itemComeOut, so a jump takes
// 0.6 + 1 = 1.6 seconds in all.
constexpr double kUntilItems = 0.6;
constexpr double kUntilParticles = 0.01;
constexpr double kUntilItemSound = 0.6;
constexpr double kFlight = 1;
constexpr double kShownWithoutRoller = 3;
constexpr double kShownWithRoller = 2.5;

const char* BackgroundOf(int item) {
  if (item <= 3) return "qp_gundam_prop_bg01";
  return item <= 6 ? "qp_gundam_prop_bg02" : "qp_gundam_prop_bg03";
}

}  // namespace

// Ids start at 1, so item 3 reads kPoints[2] and gives 100. An id outside the table, such as 0 or
// 8, is worth nothing, except kEnergy, which is tested first.
int ZQ_GunDamPanel::PointsOf(int item) {
  if (item == kEnergy) return mech_treasures::kCellPoints;
  return item > 0 && item <= std::ssize(mech_treasures::kPoints) ? mech_treasures::kPoints[item - 1] : 0;
}

// Walks through the treasures and puts cells between them; i moves on only when a treasure is
// taken, so several cells may come in a row. A 0 ends a short list. With cData 3, 5, 0 and two
// cells, whatever cells chance has not placed before the 3 or the 5 are added when the 0 is
// reached, just before the loop breaks. With ten treasures the remaining cells go in before the
// tenth.
std::vector<int> ZQ_GunDamPanel::OrderOf(const MechWarriorNoticeDef& notice) {
  constexpr int kLast = kSlots - 1;
  std::vector<int> order;
  for (int i = 0, energies = 0; i <= kLast;) {
    const int item = notice.cData[i];
    const bool mustFly = i == kLast || item == 0;
    if (energies < notice.cPowCoin && (mustFly || Random::Range(1, 10) < 4)) {
      order.push_back(kEnergy);
      ++energies;
      continue;
    }
    if (item == 0) break;
    order.push_back(item);
    ++i;
  }
  return order;
}

void ZQ_GunDamPanel::Start() {
  REPLACEABLE(this);
  // The set-up below runs once, however often Start is called.
  if (std::exchange(m_bStart, true)) return;
  StartOnce(Grow{0.5f, kLinear, 0.01f}, Fade{0.3f, kLinear, 0.05f});
  toppanel = gameObject->Find("toppanel");
  contantObj = gameObject->Find("contantObj");
  lapa_spr = gameObject->Find("laba");
  energypart = toppanel->Find("energypart");
  topNormal = toppanel->Find("top_normal");
  eff_laba_cx = lapa_spr->Find("lapa_spr/eff_laba_cx");
  eff_laba_zd = lapa_spr->Find("lapa_spr/eff_laba_zd");
  eff_laba_zj = lapa_spr->Find("lapa_spr/eff_laba_zj");
  eff_loop = energypart->Find("top_eff/eff_loop");
  eff_damspr = damspr->gameObject->Find("eff_damspr");
  cfObject = damspr->gameObject->Find("eff_damspr_cf");
  // Needs contantObj and energypart, which are looked up above.
  FindSlots();
  lapa->isTest = false;
  lapa->finishCb = {this, &Panel::onLapaFinish};
  lapa->resetPos();
  // The base version directly, as the override would settle a kill if a show were running.
  BasePanel::Hide();
}

void ZQ_GunDamPanel::FindSlots() {
  for (int i = 0; i < kSlots; ++i) {
    const Ref<GameObject> item = contantObj->Find(fmt::format("info/item{}", i));
    items[i] = {.item = item,
                .particle = item->Find("lizi_tw"),
                .ani = item->Get<ClipPlayer>(),
                .pts = item->Find<UILabel>("lab"),
                .bg = item->Find<UISprite>("prop_bg"),
                .spr = item->Find<UISprite>("prop")};
  }
  for (int i = 0; i < kCells; ++i) {
    const Ref<GameObject> cell = energypart->Find(fmt::format("energy{}", i));
    topEnergy[i] = {.item = cell, .particle = cell->Find("lizi_tw"), .ani = cell->Get<ClipPlayer>()};
  }
}

void ZQ_GunDamPanel::Init() { REPLACEABLE(this); }

// Only logs and stores the kill; the show begins when StartGame receives one.
void ZQ_GunDamPanel::AddNotice(const MechWarriorNoticeDef& notice, int64_t shotBet, int64_t totalBet) {
  REPLACEABLE(this, notice, shotBet, totalBet);
  std::string data;
  for (const uint8_t byte : notice.cData) data += fmt::format("{}-", byte);
  Log::Info("[MechWarriorNoticeDef]data: {}, powNum: {}, totalBet: {}", data, notice.cPowCoin, totalBet);
  mShowPanelList.push_back({notice, shotBet, totalBet});
}

void ZQ_GunDamPanel::StartGame(const MechWarriorKill& next) {
  kill = next;
  ShowPanel();
}

// Everything a former show left behind is reset before startJump, because the steps that follow
// only count on from these values.
void ZQ_GunDamPanel::ShowPanel() {
  REPLACEABLE(this);
  leftTime = kJumps;
  jumpTime = curItemIndex = curEnergyIndex = targetPt = 0;
  itemIndex = OrderOf(kill.notice);
  ResetViews();
  EnterScene();
  startJump();
}

void ZQ_GunDamPanel::ResetViews() {
  ShowEffects({cfObject, lapa_spr, eff_laba_cx, eff_laba_zd, eff_laba_zj, eff_loop}, false);
  ShowEffects({topNormal, eff_damspr, contantObj, energypart}, true);
  // addTotalPt and updateTotalPt read the shown number back from this label, so it has to start at
  // 0 together with targetPt.
  final_pt->SetText("0");
  const auto hide = [](const Slot& slot) {
    slot.ani->Stop();
    ShowEffects({slot.item, slot.particle}, false);
  };
  std::ranges::for_each(items, hide);
  std::ranges::for_each(topEnergy, hide);
}

// The jumps

void ZQ_GunDamPanel::startJump() {
  REPLACEABLE(this);
  const Ref<ClipPlayer> figure = damspr->gameObject->Get<ClipPlayer>();
  figure->Replay(figure->DefaultClipName());
  Later(&Panel::showJumpEff, kUntilBurst);
  Later(&Panel::itemComeOut, kUntilItems);
}

void ZQ_GunDamPanel::showJumpEff() {
  REPLACEABLE(this);
  PlaySound("gundam_drop");
  RestartEffect(cfObject);
}

// One thing flies out; a second one by chance, or when the rest wouldn't fit into the jumps that are left.
void ZQ_GunDamPanel::itemComeOut() {
  REPLACEABLE(this);
  // Both count only the current jump. The particle steps and itemFlyOver use them to step back
  // from the indices to the slots just filled.
  needSetLiziEnergy = needSetLiziItem = 0;
  if (HasMore()) flyItem();
  --leftTime;
  ++jumpTime;
  // Two cells never fly in the same jump; a treasure and a cell may.
  if (HasMore() && !(needSetLiziEnergy > 0 && NextItem() == kEnergy)) {
    const int rest = std::ssize(itemIndex) - jumpTime;
    // With 10 things, the first jump leaves rest = 9 and leftTime = 5, and (9 + 1) / 2 = 5 forces
    // a pair. With 9 things, rest is 8 and 9 / 2 = 4 falls short, so chance decides.
    if ((rest + 1) / 2 >= leftTime || Random::Range(0, rest) >= leftTime) {
      flyItem();
      ++jumpTime;
    }
  }
  Later(&Panel::delayShowEnergyLizi, kUntilParticles);
  Later(&Panel::delayShowItemLizi, kUntilParticles);
  Later(&Panel::itemPlaySound, kUntilItemSound);
  Later(&Panel::itemFlyOver, kFlight);
}

void ZQ_GunDamPanel::flyItem() {
  REPLACEABLE(this);
  const int item = NextItem();
  item == kEnergy ? FlyEnergy() : FlyTreasure(item);
}

void ZQ_GunDamPanel::FlyEnergy() {
  // The index moves on even if all cells are taken, since HasMore would otherwise stay true and
  // the jumps would never end. A fifth cell thus shows nothing and adds no points.
  if (curEnergyIndex++ >= kCells) return;
  ++needSetLiziEnergy;
  Reveal(topEnergy[curEnergyIndex - 1]);
  addTotalPt(mech_treasures::kCellPoints);
}

void ZQ_GunDamPanel::FlyTreasure(int item) {
  // Moves on past a full board for the same reason as in FlyEnergy.
  if (curItemIndex++ >= kSlots) return;
  ++needSetLiziItem;
  const Slot& slot = items[curItemIndex - 1];
  slot.spr->SetSpriteName(fmt::format("qp_gundam_prop0{}", item));
  slot.bg->SetSpriteName(BackgroundOf(item));
  slot.pts->SetText(PointsOf(item));
  // The points appear only in itemFlyOver, when the treasure has landed.
  slot.pts->SetVisible(false);
  Reveal(slot);
  addTotalPt(PointsOf(item));
}

// Touches only the fields that treasures and cells have in common, so it serves both.
void ZQ_GunDamPanel::Reveal(const Slot& slot) {
  slot.item->SetActive(true);
  slot.ani->Replay(slot.ani->DefaultClipName());
}

// Counts back from the next free slot: after a pair that brought curItemIndex to 4, these are
// slots 3 and 2.
void ZQ_GunDamPanel::delayShowItemLizi() {
  REPLACEABLE(this);
  for (int i = 1; i <= needSetLiziItem; ++i) ShowEffect(items[curItemIndex - i].particle, true);
}

void ZQ_GunDamPanel::delayShowEnergyLizi() {
  REPLACEABLE(this);
  for (int i = 1; i <= needSetLiziEnergy; ++i) ShowEffect(topEnergy[curEnergyIndex - i].particle, true);
}

void ZQ_GunDamPanel::itemPlaySound() {
  REPLACEABLE(this);
  PlaySound("gundam_item");
}

void ZQ_GunDamPanel::itemFlyOver() {
  REPLACEABLE(this);
  for (int i = 1; i <= needSetLiziItem; ++i) {
    items[curItemIndex - i].pts->SetVisible(true);
    ShowEffect(items[curItemIndex - i].particle, false);
  }
  for (int i = 1; i <= needSetLiziEnergy; ++i) ShowEffect(topEnergy[curEnergyIndex - i].particle, false);
  if (curEnergyIndex >= kCells) LightAllCells();
  if (HasMore()) return startJump();
  // The roller depends on the notice, not on the cells lit on the way. Without it the panel stays
  // for three seconds and then closes.
  kill.notice.cPowCoin == kCells ? startLapa() : Later(&Panel::Hide, kShownWithoutRoller);
}

void ZQ_GunDamPanel::LightAllCells() {
  // itemFlyOver comes here after each later jump too, so the active effect serves as the mark that
  // the sound has been played.
  if (eff_loop->ActiveSelf()) return;
  eff_loop->SetActive(true);
  PlaySound("gundam_energy");
}

// The counter

void ZQ_GunDamPanel::addTotalPt(int points) {
  REPLACEABLE(this, points);
  targetPt += points;
  addPt = std::max((targetPt - std::atoi(final_pt->Text().c_str())) / kTicksOfCounting, 1);
  CancelLater(&Panel::updateTotalPt);
  Repeat(&Panel::updateTotalPt, kCountStep, kCountStep);
}

void ZQ_GunDamPanel::updateTotalPt() {
  REPLACEABLE(this);
  const int next = std::min(std::atoi(final_pt->Text().c_str()) + addPt, targetPt);
  final_pt->SetText(next);
  if (next == targetPt) CancelLater(&Panel::updateTotalPt);
}

// The roller

void ZQ_GunDamPanel::startLapa() {
  REPLACEABLE(this);
  lapa->resetState();
  const Ref<ClipPlayer> panelAnim = gameObject->Get<ClipPlayer>();
  panelAnim->Replay(panelAnim->DefaultClipName());
  ShowEffect(eff_laba_cx, true);
  Later(&Panel::delayShowLapa, 0.5);
  Later(&Panel::hideEnergy, 1);
  Later(&Panel::realShowNum, 2);
  Later(&Panel::startRoll, 2.2);
}

void ZQ_GunDamPanel::delayShowLapa() {
  REPLACEABLE(this);
  lapa_spr->SetActive(true);
  const Ref<ClipPlayer> entry = lapa_spr->Get<ClipPlayer>();
  entry->Replay(entry->DefaultClipName());
}

void ZQ_GunDamPanel::hideEnergy() {
  REPLACEABLE(this);
  energypart->SetActive(false);
}

void ZQ_GunDamPanel::realShowNum() {
  REPLACEABLE(this);
  lapa->realShow();
}

void ZQ_GunDamPanel::startRoll() {
  REPLACEABLE(this);
  lapa->gotoNum(kill.notice.iRollBet);
}

void ZQ_GunDamPanel::onLapaFinish() {
  REPLACEABLE(this);
  ShowEffect(eff_laba_zj, true);
  addTotalPt(kill.notice.iRollBet);
  Later(&Panel::Hide, kShownWithRoller);
}

// The end

void ZQ_GunDamPanel::Hide() {
  REPLACEABLE(this);
  if (!mIsPanelRunning) return BasePanel::Hide();
  RestoreMusicVolume();
  AddGold();
  bonus_endings::TellNews(kill.totalBet, kill.shotBet, FishTypes::g_iMechWarrior);
  ShowEffects({topNormal, eff_damspr}, false);
  room::Me().SendMechWarriorShowPanelReq(kill.notice);
  LeaveScene();
  CancelAllLater();
  mIsPanelRunning = false;
}

// The sum paid is the one that came with the kill; targetPt serves only the label.
void ZQ_GunDamPanel::AddGold() {
  REPLACEABLE(this);
  constexpr float kBeforePopUp = 1;
  Log::Info("AddPropGeneralInfo ZQ_GunDamPanel AddGold");
  bonus_endings::PayInCoins(kill.totalBet, kill.shotBet, kBeforePopUp);
}
