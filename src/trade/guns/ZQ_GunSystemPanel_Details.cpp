/*
 * Shows everything told of the chosen gun or wings: name, text, skills, time left, the effect
 * switch and the buttons. SetChoosedGun and SetChoosedWing lead through it: they move the mark to
 * the new entry, set up the stage, write the texts, work out the flags from what the player owns,
 * and last show the buttons and stars by those flags. ShowOwnership is where the flags come from,
 * so it must run before SetGunBtnShow, SetWingBtnShow or CheckStars. Guns and wings share
 * isForever and isOverdue, which ShowOwnership sets anew for whichever item it is given.
 */
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/rules/Guns.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/session/GDUtil.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "trade/shop/ShopHelpers.h"
#include "ui/effects/UIEffectController.h"
#include "ui/kit/ZQ_AtlasManager.h"

namespace {

constexpr int kSecondsAnHour = 3600;

// After this long the explanation of a skill hides by itself.
constexpr double kSkillInfoSeconds = 5;
// The tall frame has room for the lines of the stars, the low one for the description alone.
constexpr const char* kTallFrame = "frame_xq";
constexpr const char* kLowFrame = "frame_xq2";
constexpr int kLowFrameHeight = 130;

// The two captions stand this far to either side of the middle: when on, the current one is at -25
// and the other at 25.
constexpr float kSwitchOffset = 25;

// Decides whether an item the player lacks is captioned "购买" or "获取", and whether its terms are
// shown.
bool IsSold(bool isWing, int id) {
  return isWing ? ZQ_InfullProfiles::IsShopShowWing(id) : ZQ_InfullProfiles::IsShopShowGun(id);
}

void ShowName(UISprite& sprite, bool isWing, int id) {
  auto& atlases = ZQ_AtlasManager::GetInstance();
  const auto atlasOf = [&](int gear) {
    return isWing ? atlases.GetWingNameAtlas(gear) : atlases.GetGunNameAtlas(gear);
  };
  auto atlas = atlasOf(id);
  // With no atlas for the item, the first wings or first gun stand in. The id changes along with
  // the atlas, because the sprite name below is built from it and has to be found in that atlas.
  if (!atlas) {
    id = isWing ? kFirstWing : rules::kFirstGun;
    atlas = atlasOf(id);
  }
  sprite.SetAtlas(atlas);
  sprite.SetSpriteName(fmt::format("{}_name_{}", isWing ? "wing" : "gun", id));
  sprite.MakePixelPerfect();
}

// Wings count a day more than guns when the days are whole.
std::string TimeText(int seconds, bool isWing) {
  if (seconds <= 0) return "已过期";
  const int days = seconds / kSecondsADay;
  // Part of an hour counts as a whole one: 5000 seconds give 5000 / 3600 + 1, so "2小时".
  if (days < 1) return fmt::format("{}小时", seconds / kSecondsAnHour + 1);
  // The condition adds 0 or 1. A day and an hour read "2天" on both sides, while exactly one day
  // reads "1天" for a gun and "2天" for wings.
  return fmt::format("{}天", days + (isWing || seconds % kSecondsADay > 0));
}

// A line for each star that adds something; those up to `stars` shine.
std::string StarText(const std::vector<std::string>& lines, int stars) {
  constexpr std::string_view kNothing = "0";
  std::string text;
  for (int star = 0; star < std::ssize(lines); ++star) {
    // A line of "0" is left out but still takes up its star. For {"a", "0", "c"} and stars of 1,
    // "a" shines, the middle is skipped and "c" is grey; with -1 nothing shines.
    if (lines[star] == kNothing) continue;
    // The format is picked while running, so it can't be checked at compile time and needs
    // fmt::runtime.
    text += fmt::format(fmt::runtime(star <= stars ? "[62F9FF]{}(已解锁)[-]" : "[B0B0B0]{}[-]"), lines[star]);
    if (star + 1 < std::ssize(lines)) text += '\n';
  }
  return text;
}

}  // namespace

void ZQ_GunSystemPanel::Choose(const Side& side, const Ref<GearItem>& item) {
  // The old mark goes first, so that choosing the same entry again leaves it marked.
  if (side.chosen) side.chosen->CancelChoosed();
  side.chosen = item;
  item->SetChoosed();
}

void ZQ_GunSystemPanel::SetChoosedGun(Ref<GearItem> item, bool isFirst, bool isNeedCheckUpGradePanel) {
  REPLACEABLE(this, item, isFirst, isNeedCheckUpGradePanel);
  // An empty list has no chosen entry; what was shown before then stays.
  if (!item) return;
  Choose(Guns(), item);
  texGun->gameObject->Restart();
  ShowGunEff(item->GetItemID());
  GunDisplay(item->GetItemID(), isFirst);
  Describe(Guns());
  SetGunState();
  SetGunBtnShow();
  // Reads the flag that SetGunState has just set.
  if (isNeedCheckUpGradePanel) CheckStars(showUpgradeGun);
}

void ZQ_GunSystemPanel::SetChoosedWing(Ref<GearItem> item, bool isNeedCheckUpGradePanel) {
  REPLACEABLE(this, item, isNeedCheckUpGradePanel);
  if (!item) return;
  Choose(Wings(), item);
  ShowWingEff(item->GetItemID());
  wingEffectControl->Init();
  texGun->SetVisible(false);
  // Wings were only just put on, so this counts as a first showing, for which the gun waits.
  ShowWornGun(true);
  ShowGunAfterWing();
  Describe(Wings());
  SetWingState();
  SetWingBtnShow();
  if (isNeedCheckUpGradePanel) CheckStars(showUpgradeWing);
}

void ZQ_GunSystemPanel::CheckStars(bool has) { has ? ShowUpgradeContent() : HideUpgradeContent(); }

void ZQ_GunSystemPanel::Describe(const Side& side) {
  const int id = side.chosen->GetItemID();
  ShowName(*side.name, side.isWing, id);
  const std::optional<GearText> text = side.TextOf(id);
  // Without a text, the name is all that changes.
  if (!text) return;
  side.description->SetText(text->detail);
  // Kept on the item for RenewOrBuy, which shows it when the item can be neither renewed nor
  // bought.
  side.chosen->GetWay = text->getWay;
  DescribeSkills(side, *text);
}

void ZQ_GunSystemPanel::DescribeSkills(const Side& side, const GearText& text) {
  const bool hasSkill = text.skill != GearText::kNoSkill;
  // Titles and the detail label exclude each other. A skill with two titles shows the first two
  // labels and hides the third and the detail; a skill without titles shows its detail, and no
  // skill shows "无".
  const size_t titles = hasSkill ? text.skillTitles.size() : 0;
  for (size_t i = 0; i < side.skillTitles.size(); ++i) {
    UILabel& label = *side.skillTitles[i];
    label.SetVisible(i < titles);
    if (i < titles) label.SetText(fmt::format("[ffdf72ff][u]{}[/u][-]", text.skillTitles[i]));
  }
  side.skillDetail->SetVisible(titles == 0);
  if (titles == 0) side.skillDetail->SetText(hasSkill ? text.skillDetail : "无");
  side.effectSwitch->SetVisible(hasSkill && text.skill != GearText::kFixedSkill);
}

void ZQ_GunSystemPanel::SetGunState() {
  REPLACEABLE(this);
  ShowOwnership(Guns());
}

void ZQ_GunSystemPanel::SetWingState() {
  REPLACEABLE(this);
  ShowOwnership(Wings());
  // Worn wings swap the equip button for the one that takes them off. The id is the one WearWing
  // writes ahead of the answer.
  showUnEquipWing = nowChoosedWing->GetItemID() == GDUtil::myPlay()->m_iEquipGunSeatPropId;
  if (showUnEquipWing) showEquipWing = false;
}

void ZQ_GunSystemPanel::ShowOwnership(const Side& side) {
  const GearItem& item = *side.chosen;
  const int id = item.GetItemID();
  // Cleared first, because an item the player lacks sets none of these. The renewal flag is set on
  // both paths below.
  isForever = isOverdue = side.showsEquip = side.showsStars = false;
  const auto owned = item.m_bLocked ? std::nullopt : owned_gear::Find(item.m_iShowUUID, id);
  if (owned) {
    side.level = owned->level;
    // Wings are always offered here; SetWingState takes the offer back from those that are worn.
    side.showsEquip = side.isWing || !owned->isEquipped;
    // Only what is owned for good can show stars.
    side.showsStars = owned->isForEver && (side.isWing ? ZQ_WingProfiles::GetWingCanUpgrad(id)
                                                       : ZQ_SpecialGunProfiles::GetGunCanUpgrad(id));
    ShowTimeLeft(side, *owned);
  } else {
    side.timeLeft->SetText("未获得");
    // For an item that isn't owned, the renewal button serves to buy it or to tell how to get it.
    side.showsRenewal = true;
    side.renewCaption->SetText(IsSold(side.isWing, id) ? "购买" : "获取");
  }
  side.terms->SetText(side.showsRenewal && IsSold(side.isWing, id) ? shop::TermsOf(id, owned.has_value()) : "");
  ShowSwitch(side, owned && owned->effectIsOn);
  side.effectSwitch->gameObject->Get<UIButton>()->SetInteractable(owned && !isOverdue);
}

void ZQ_GunSystemPanel::ShowTimeLeft(const Side& side, const OwnedGear& owned) {
  isForever = owned.isForEver;
  isOverdue = owned.IsOverdue();
  // Overrules what ShowOwnership has set, so this must be called after it.
  if (isOverdue) side.showsEquip = false;
  side.timeLeft->SetText(isForever ? "永久" : TimeText(owned.SecondsLeft(), side.isWing));
  const auto text = side.TextOf(owned.id);
  side.showsRenewal = !isForever && text && text->canRenew;
  if (side.showsRenewal) side.renewCaption->SetText("续费");
}

void ZQ_GunSystemPanel::ShowSwitch(const Side& side, bool isOn) {
  // FlipSwitch reads this to know which way to turn.
  side.effectIsOff = !isOn;
  side.switchNow->SetText(isOn ? "开" : "关");
  side.switchOther->SetText(isOn ? "关" : "开");
  const float x = isOn ? -kSwitchOffset : kSwitchOffset;
  side.switchNow->gameObject->SetLocalPosition({x, 0, 0});
  side.switchOther->gameObject->SetLocalPosition({-x, 0, 0});
}

// This and the next three change only the switch on screen and its flag; the request is sent by
// FlipSwitch.
void ZQ_GunSystemPanel::SetGunFuncClose() {
  REPLACEABLE(this);
  ShowSwitch(Guns(), false);
}

void ZQ_GunSystemPanel::SetGunFunOpen() {
  REPLACEABLE(this);
  ShowSwitch(Guns(), true);
}

void ZQ_GunSystemPanel::SetWingFuncClose() {
  REPLACEABLE(this);
  ShowSwitch(Wings(), false);
}

void ZQ_GunSystemPanel::SetWingFuncOpen() {
  REPLACEABLE(this);
  ShowSwitch(Wings(), true);
}

void ZQ_GunSystemPanel::SetGunBtnShow() {
  REPLACEABLE(this);
  ShowButtons({{btnGunEquip, showEquipGun}, {btnGunRenew, showRenewGun}});
}

void ZQ_GunSystemPanel::SetWingBtnShow() {
  REPLACEABLE(this);
  ShowButtons({{btnWingEquip, showEquipWing}, {btnWingUnEquip, showUnEquipWing}, {btnWingRenew, showRenewWing}});
}

void ZQ_GunSystemPanel::ShowButtons(std::initializer_list<std::pair<Ref<UIButton>, bool>> buttons) {
  // Refilled in the order given, which is also the order from left to right.
  setPosBtns.clear();
  for (const auto& [button, shows] : buttons) {
    button->SetVisible(shows);
    if (shows) setPosBtns.push_back(button->gameObject);
  }
  SetBtnPos();
}

void ZQ_GunSystemPanel::SetBtnPos() {
  REPLACEABLE(this);
  const std::vector<Vec3> placesByCount[] = {
      {}, {centerPos}, {doubleLeftPos, doubleRightPos}, {tripleLeftPos, centerPos, tripleRightPos}};
  // The number of shown buttons picks the row, so there may be three at most. Two stand at x of
  // -106 and 100, and a single one in the centre.
  const std::vector<Vec3>& places = placesByCount[setPosBtns.size()];
  for (size_t i = 0; i < places.size(); ++i) setPosBtns[i]->SetLocalPosition(places[i]);
}

void ZQ_GunSystemPanel::ShowGunSkillDetail(int gunId, int index) {
  REPLACEABLE(this, gunId, index);
  ExplainSkill(Guns(), gunId, index);
}

void ZQ_GunSystemPanel::ShowWingSkillDetail(int wingId, int index) {
  REPLACEABLE(this, wingId, index);
  ExplainSkill(Wings(), wingId, index);
}

void ZQ_GunSystemPanel::ExplainSkill(const Side& side, int id, int index) {
  const std::optional<GearText> text = side.TextOf(id);
  if (!text) return;
  SkillInfo->SetActive(true);
  // The index must be that of an existing skill, since at() throws beyond the last.
  property_describe->SetText(text->skillTexts.at(index));
  const bool grows = text->skillGrows.at(index) == 1;
  upgrade_describe->SetVisible(grows);
  skill_info_bg->SetSpriteName(grows ? kTallFrame : kLowFrame);
  if (grows) {
    // Takes the size from the tall sprite, which also undoes the fixed height that a low frame has
    // left.
    skill_info_bg->MakePixelPerfect();
    // Stars of an item that is locked or has run out don't count, and -1 below leaves every line
    // grey.
    const bool counts = !side.chosen->m_bLocked && !isOverdue;
    std::vector<std::string> lines = text->starTexts.at(index);
    if (text->canRenew && !isForever && lines.size() > 1) lines.resize(1);  // what is rented earns no stars
    upgrade_describe->SetText(StarText(lines, counts ? side.level : -1));
  } else {
    skill_info_bg->SetHeight(kLowFrameHeight);
  }
  Reschedule(&ZQ_GunSystemPanel::HideSkillDetail, kSkillInfoSeconds);
}

void ZQ_GunSystemPanel::HideSkillDetail() {
  REPLACEABLE(this);
  // Closing by hand would otherwise leave the timed call waiting, and it could shut a later
  // explanation early.
  CancelLater(&ZQ_GunSystemPanel::HideSkillDetail);
  SkillInfo->SetActive(false);
}
