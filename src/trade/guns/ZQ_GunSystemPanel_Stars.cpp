/*
 * Shows the stars of the chosen gun or wing and what the next one costs in fragments.
 * RefreshPropData reads the level of the open tab, lights the stars, and fills in price, bar and
 * button only while another star can be had. When an upgrade has succeeded, ShowUpGradeSuccess
 * starts the effects and two timed calls; the level rises only in EndUpgradeSuccess, which
 * refreshes the display and clears `upgrading`.
 */
#include "app/sound/MusicManage.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/rules/Guns.h"
#include "engine/motion/Tweens.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "trade/guns/ZQ_GunSystemPanel.h"
#include "ui/effects/SpriteEffects.h"
#include "ui/kit/PropSlots.h"

namespace {

// All three times count from the start of the show: the sound at 1.3, the new star at 2.5, the end
// of its effect at 3 seconds.
constexpr double kStarSoundDelay = 1.3;
constexpr double kStarDelay = 2.5;
constexpr float kStarEffectSeconds = 3;

// In a room too, fragments are in the lobby's bag.
int FragmentsOf(int fragmentId) {
  const Ref<ZQ_LbPlayerNode> player = GDUtil::KeptLobbyPlayer();
  return player ? player->GetPropNum(fragmentId) : 0;
}

std::string FragmentName(int fragmentId, bool isWing) {
  if (const auto prop = ZQ_PropManage::GetPropDes(fragmentId)) return prop->GetPropName();
  Log::Error("未配置碎片名字：{}", fragmentId);
  // Undoes the sum of GetUsePropId, so the gun's or wing's own name can serve.
  const int id = fragmentId - rules::kFragmentOffset;
  return (isWing ? ZQ_PropManage::getItemName(id) : ZQ_SpecialGunProfiles::GetEquipmentName(id)) + "碎片";
}

}  // namespace

// Gives 0 when nothing is chosen.
int ZQ_GunSystemPanel::GetUpgradeId() {
  REPLACEABLE(this);
  const auto side = CurrentSide();
  return side && side->chosen ? side->chosen->GetItemID() : 0;
}

int ZQ_GunSystemPanel::GetUsePropId() {
  REPLACEABLE(this);
  return GetUpgradeId() + rules::kFragmentOffset;
}

uint32_t ZQ_GunSystemPanel::GetUpgradeUuid() {
  REPLACEABLE(this);
  const auto side = CurrentSide();
  return side && side->chosen ? side->chosen->m_iShowUUID : 0;
}

int ZQ_GunSystemPanel::GetLevel() {
  REPLACEABLE(this);
  return nowSelectTab == btnGunSelect ? gunLevel : wingLevel;
}

void ZQ_GunSystemPanel::ShowUpgradeContent() {
  REPLACEABLE(this);
  upgradeContent->SetActive(true);
  effUpgradeSuccess->SetActive(false);
  effUpgradeStar->SetActive(false);
  RefreshPropData();
}

void ZQ_GunSystemPanel::HideUpgradeContent() {
  REPLACEABLE(this);
  upgradeContent->SetActive(false);
}

void ZQ_GunSystemPanel::ShowLevel(int level) {
  REPLACEABLE(this, level);
  for (int i = 0; i < kStars; ++i) levelSpr[i]->SetVisible(i < level);
}

void ZQ_GunSystemPanel::RefreshPropData() {
  REPLACEABLE(this);
  const auto side = CurrentSide();
  if (!side) return;
  const int level = GetLevel();
  ShowLevel(level);
  const bool canRise = level < maxLevel && isForever;
  upgrade_bg->SetVisible(canRise);
  // Has to come before the price is read, as at() throws for a level beyond the list.
  if (!canRise) return;

  const int fragment = GetUsePropId();
  const int need = ZQ_GlobalInfoProfiles::m_listUpgradeStarNum.at(level);
  const int have = FragmentsOf(fragment);
  upgrade_prop_now_lab->SetText(have);
  upgrade_prop_need_lab->SetText(fmt::format("/{}", need));
  upgrade_prop_name->SetText(FragmentName(fragment, side->isWing));
  ShowPropPicture(*upgrade_prop_spr, fmt::format("prop_{}", fragment));
  const int width = upgrade_slider_bg->Width();
  // Widened to 64 bits, since count times width may exceed an int. The division runs only for have
  // < need, so need isn't 0 with a count of 0 or more. With 5 of 20 and a width of 200 the bar is
  // 50 wide.
  upgrade_slider_spr->SetWidth(have >= need ? width : int64_t{have} * width / need);
  btnUpgrade->SetEnabled(have >= need);
}

void ZQ_GunSystemPanel::ShowUpGradeSuccess() {
  REPLACEABLE(this);
  upgrade_.Arrived();
  upgrading = true;
  MusicManage::Play2DEffMusicAbsolute("upgrade_start");
  // The level hasn't risen yet, so it is also the index of the star to come: at level 1 that is
  // the second.
  const int star = std::clamp(GetLevel(), 0, kStars - 1);
  effUpgradeSuccess->Restart();
  effUpgradeStar->SetLocalPosition(levelSpr[star]->gameObject->Parent()->LocalPosition());
  effUpgradeStar->Restart();
  Later(&ZQ_GunSystemPanel::PlayStarSound, kStarSoundDelay);
  Later(&ZQ_GunSystemPanel::EndUpgradeSuccess, kStarDelay);
  // The show ends half a second before its effect does, so a new show can begin in between; the
  // old timer would then hide the new star.
  Tweens::Kill(this);
  Tweens::Delay(kStarEffectSeconds, {this, [this] { effUpgradeStar->SetActive(false); }}).SetUnscaled().SetTarget(this);
}

void ZQ_GunSystemPanel::PlayStarSound() {
  REPLACEABLE(this);
  MusicManage::Play2DEffMusicAbsolute("upgrade_star");
}

void ZQ_GunSystemPanel::EndUpgradeSuccess() {
  REPLACEABLE(this);
  ++(nowSelectTab == btnGunSelect ? gunLevel : wingLevel);
  EndUpgrade();
}

void ZQ_GunSystemPanel::EndUpgrade() {
  REPLACEABLE(this);
  upgrading = false;
  RefreshPropData();
}
