/*
 * Places the buttons at the right edge of the screen and runs the fold-out of warheads, with a
 * hint that points to it and a notification for newcomers. InitNBomberPanel lays everything out
 * and leaves the fold-out closed; HandleNuclearPartExtend opens and closes it, and
 * HandleUseSupportBullet hands a chosen warhead to the selection panel. Opening and closing keep
 * m_bIsShowNuclearPartExtend in step, which the energy buttons depend on. The hint is timed by
 * bShowGuide and two scheduled calls.
 */
#include "app/sound/PlaySound.h"
#include "engine/core/Clock.h"
#include "engine/host/Preferences.h"
#include "models/room/Me.h"
#include "room/hud/ZQ_UIMediator.h"
#include "room/hud/bar/BarHandling.h"
#include "room/hud/tips/ShowRoomTip.h"
#include "room/skills/support/ZQ_BulletSelectPanel.h"
#include "trade/payments/ZQ_InfullManager.h"

using namespace operation_bar;

namespace {

constexpr Vec3 kMirrored{0, 180, 0};
constexpr float kEnergySlotsOfColumn = 85.8f;  // from one to the next
constexpr float kEnergySlotsOfRow = 82.5f;
constexpr int kLastPlaceOfRow = 3;
constexpr float kAboveGun = 215;
constexpr float kAboveCounters = 165;
constexpr float kAbovePoints = 205;  // of a match

// Who is pointed at the warheads, for how long, and how often.
constexpr int64_t kMostGoldForHint = 1999;
// Both bounds belong to the range: bets of 300 and 900 still get the hint, 299 and 901 don't.
constexpr uint32_t kLeastBetForHint = 300;
constexpr uint32_t kMostBetForHint = 900;
constexpr double kHintSeconds = 3;
constexpr double kSecondsBetweenHints = 180;

constexpr const char* kNotifiedKey = "had_local_push";
constexpr double kNotificationDelay = 3.5;

}  // namespace

void ZQ_OperationPanel::InitNBomberPanel() {
  REPLACEABLE(this);
  const float edge = Global::g_iScreenW();
  const bool column = HasColumnLayout();
  // The authored places are read once. This method runs again at each change of gun, and reading
  // buttons already moved into the column would add the offset anew, 30 more for slot 3 every
  // time.
  if (!std::exchange(bIsInitNormalSkillBtn, true)) {
    for (int slot = 0; slot < kRegularSlots; ++slot) {
      const Vec3 authored = Button(slot).LocalPosition();
      m_RegularSkillPos[slot] = column ? Vec3(edge - 56, authored.y + 10 * slot, authored.z) : authored;
    }
    // In a row the last regular slot doesn't keep its authored place but gets one near the right
    // edge.
    if (!column) m_RegularSkillPos.back() = {edge - 47.5f, 215, 160};
  }
  if (column) {
    m_NuclearPart->SetLocalPosition({edge - 45.2f, 110, 0});
    m_NuclearPart->SetLocalScale(Vec3(1.1f));
    const bool hasGunThere = room::Me().m_iDisplayPos == kLastPlaceOfRow;
    // Side by side, they would cover the sum of a win above that gun.
    const Vec3 step = hasGunThere ? Vec3(0, kEnergySlotsOfColumn, 0) : Vec3(-kEnergySlotsOfColumn, 0, 0);
    PlaceEnergySlots({edge - 135.8f, hasGunThere ? kAboveGun : 115, 0}, step);
  } else {
    m_NuclearPart->SetLocalPosition({edge - 40, 160, 0});
    const float height = Global::IsMatchRoom() ? kAbovePoints : kAboveCounters;
    // The first active slot stands 122.5 from the edge, the second 205.
    PlaceEnergySlots({edge - 122.5f, height, 0}, {-kEnergySlotsOfRow, 0, 0});
  }

  // The part unfolds to the left; what must read the right way round is turned back.
  m_NuclearPart->SetLocalEuler(kMirrored);
  dantou_lable->gameObject->SetLocalEuler(kMirrored);
  nuclear_spr->gameObject->SetLocalEuler(kMirrored);
  // Relies on the slots from kNuke to kPotion being consecutive.
  for (int slot = kNuke; slot <= kPotion; ++slot) Button(slot).SetLocalEuler(kMirrored);

  SetAnimated(*m_NuclearButtonPart, false);
  HideNuclearPart();
  UpdateRegularSkill();
}

void ZQ_OperationPanel::PlaceEnergySlots(Vec3 place, Vec3 step) {
  for (const int slot : kEnergySlots) {
    // An inactive slot uses up no step, so the others close the gap. Which ones are active must be
    // settled before this runs.
    if (!Button(slot).ActiveSelf()) continue;
    Button(slot).SetLocalPosition(place);
    place += step;
  }
}

void ZQ_OperationPanel::CheckNBomberShow() {
  REPLACEABLE(this);
  const bool allowed = !globalParam()->m_bIsMatchRoom && !isInFreeGame && !isInPowerGame;
  m_NuclearPart->SetActive(allowed);
  // The map's count is shown in a power game, where the warheads are not allowed; it has to come
  // before the return.
  if (isInPowerGame) ShowCount(kTreasureMap, room::Me().GetPropNum(m_PropID[kTreasureMap]));
  if (!allowed) return;
  for (int slot = kBronzeWarhead; slot <= kPotion; ++slot) {
    ShowCount(slot, room::Me().GetPropNum(m_PropID[slot]));
    // These have a count but no price here; the nuke, which can show one, is left to RefreshNuke.
    m_PropPriceSprs[slot]->SetVisible(false);
  }
  RefreshNuke();
}

void ZQ_OperationPanel::RefreshNuke() {
  const bool unlocked = room::Me().m_iVipLev >= ZQ_GameGlobalParam::g_iNBombNeedVipLev;
  const int count = room::Me().GetPropNum(m_PropID[kNuke]);
  if (unlocked) ShowCount(kNuke, count);
  m_BombLockSpr->SetVisible(!unlocked);
  m_PropNumLabs[kNuke]->SetVisible(unlocked && count > 0);
  // Offered for gems just when it is unlocked, none is held and no mask covers the button.
  m_PropPriceSprs[kNuke]->SetVisible(unlocked && count <= 0 && !m_PropMaskSprs[kNuke]->gameObject->ActiveSelf());
}

void ZQ_OperationPanel::HandleNuclearPartExtend(bool bIsShow) {
  REPLACEABLE(this, bIsShow);
  // An open fold-out closes whatever was asked, so the same call with true works as a toggle. With
  // false a closed one stays closed without a sound.
  if (m_NuclearButtonPart->ActiveSelf()) {
    PlaySound("bullet_hide");
    return HideNuclearPart();
  }
  if (!bIsShow) return;
  std::string content;
  // Asks with 0 in place of a prop, as no warhead has been chosen yet.
  room::Me().JudgeUseSupportBullet(0, content) == 0 ? OpenFoldOut() : ShowRoomTip(content);
}

void ZQ_OperationPanel::OpenFoldOut() {
  CheckNBomberShow();
  // Cancels a hiding still scheduled, which would otherwise close the part soon after it opens,
  // and restores the alphas.
  HideNuclearPart();
  SetAnimated(*m_NuclearButtonPart, false);
  m_NuclearButtonPart->SetActive(true);
  m_arrowSprTween->Replay();
  m_nulcearBgTween->Replay();
  PlaySound("bullet_show");
  // Has to come after HideNuclearPart, which clears it.
  m_bIsShowNuclearPartExtend = true;
}

void ZQ_OperationPanel::HideNuclearPart() {
  REPLACEABLE(this);
  CancelLater(&ZQ_OperationPanel::HideNuclearPart);
  m_NuclearButtonPart->SetActive(false);
  m_bIsShowNuclearPartExtend = false;
  arrow_spr->SetAlpha(1);
  nuclear_bg_spr->SetAlpha(1);
}

void ZQ_OperationPanel::HandleUseSupportBullet(int iPropID) {
  REPLACEABLE(this, iPropID);
  if (RefusesArtifact(iPropID) || RefusesInRoomTask()) return;
  std::string content;
  if (room::Me().JudgeUseSupportBullet(iPropID, content) != 0) {
    HandleNuclearPartExtend(false);
    return ShowRoomTip(content);
  }
  // Set before the panel opens, so the choice is in place when ShowPanel runs.
  room::Me().m_iLastSupportID = iPropID;
  ZQ_UIMediator::Instance()->BulletSelectPanel()->ShowPanel(true);
  HandleNuclearPartExtend(false);
  PlayButtonSound();
}

// It is asked before every shot, so the cheap questions come first.
bool ZQ_OperationPanel::NeedsWarheadHint() const {
  const ZQ_GamePlayerNode& me = room::Me();
  if (!bShowGuide || isInPowerGame || m_NuclearButtonPart->ActiveSelf() || me.getMoney() > kMostGoldForHint)
    return false;
  if (me.m_iCurMaxBetValue_Sever < kLeastBetForHint || me.m_iCurMaxBetValue_Sever > kMostBetForHint) return false;
  // The nuke isn't counted: a player with nothing but nukes gets no hint.
  int held = 0;
  for (int slot = kBronzeWarhead; slot <= kPotion; ++slot) held += me.GetPropNum(m_PropID[slot]);
  // A stored 1 silences the hint for good on this device.
  return held > 0 && Preferences::GetInt(guidePlayerPrefs) != 1;
}

void ZQ_OperationPanel::ShowDanTouGuide() {
  REPLACEABLE(this);
  if (!NeedsWarheadHint()) return;
  dantou_guild->SetVisible(true);
  Reschedule(&ZQ_OperationPanel::HideGuide, kHintSeconds);
  // Stays false until UpdateTime raises it after 180 seconds, long after the hint itself has gone.
  bShowGuide = false;
  UpdateDantouGuideTime();
}

void ZQ_OperationPanel::UpdateDantouGuideTime() {
  REPLACEABLE(this);
  Reschedule(&ZQ_OperationPanel::UpdateTime, kSecondsBetweenHints);
}

void ZQ_OperationPanel::UpdateTime() {
  REPLACEABLE(this);
  bShowGuide = true;
}

void ZQ_OperationPanel::HideGuide() {
  REPLACEABLE(this);
  dantou_guild->SetVisible(false);
}

// Invites a newcomer back for tomorrow. It is tried once in a run, and done once on a device.
void ZQ_OperationPanel::pushNewer() {
  REPLACEABLE(this);
  if (Global::dropState != 0) return;
  // Set whatever the checks below decide, so a second call in the same run ends at once.
  Global::dropState = -1;
  if (Preferences::GetInt(kNotifiedKey, -1) != -1 || Global::needPushLocalNewer != 1) return;
  // Counts whole hours to the given hour of the next day: at 15 o'clock with 20 as the hour it is
  // 29 hours, or 104400 seconds. Minutes aren't subtracted, so 15:40 leads to 20:40.
  const int seconds = (24 + Global::secondPushTime - Clock::LocalNow().hour) * 3600;
  // Saved before the notification is handed over, so a run that ends in between can't lead to a
  // second one later.
  Preferences::SetInt(kNotifiedKey, 0);
  Preferences::Save();
  ZQ_InfullManager::GetInstance().pushLocal(seconds, Global::pushTitle, Global::pushContent);
}

void ZQ_OperationPanel::delayShowNewer() {
  REPLACEABLE(this);
  Later(&ZQ_OperationPanel::pushNewer, kNotificationDelay);
}
