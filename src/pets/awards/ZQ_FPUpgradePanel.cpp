/*
 * Fills the pop-up for a new aquarium level and walks the player through it. Display() reads the
 * level, works out the capacity gained, then opens on the page of unlocked pets, or on the
 * expansion page when the level brings none. From the pet page the confirm button goes on to the
 * expansion only if there is capacity to gain. The expand button closes the pop-up and has the
 * aquarium info panel opened at its expansion tab.
 */
#include "pets/awards/ZQ_FPUpgradePanel.h"

#include "app/effects/ParticleControls.h"
#include "app/sound/PlaySound.h"
#include "app/util/Delay.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/GuideMessage.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

constexpr int kMostShown = 3;
constexpr float kPetY = -46;

void AppearAfter(GameObject& object, float seconds) {
  object.GetOrAdd<Framework::Components::Delay>()->delayTime = seconds;
}

// Counts only the step from the level below, so capacities of 5 and 7 give 2. If either level has
// no profile, the gain is 0.
int CapacityGainedAt(int level) {
  const auto before = ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(level - 1);
  const auto after = ZQ_AquariumInfoProfiles::GetAquariumInfoAttriByLevel(level);
  return before && after ? after->iCapacity - before->iCapacity : 0;
}

}  // namespace

void ZQ_FPUpgradePanel::Start() {
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  expandGo = gameObject->Find("expand");
  unlockGo = gameObject->Find("unlock");
  fish0 = unlockGo->Find("fish0");
  fish1 = unlockGo->Find("fish1");
  fish2 = unlockGo->Find("fish2");
  eff_FPup = pets::AddEffect("eff_FPup_prefab", *gameObject);
  eff_FPup->Add<ParticleChange>();
  eff_FPup->SetActive(true);
  AppearAfter(*gameObject->Find("level_up"), 0.3f);
  AppearAfter(*gameObject->Find("JL"), 0.4f);
  // The first picture gets no delay here; the other two follow in steps of 0.15 seconds.
  AppearAfter(*fish1_spr->gameObject, 0.15f);
  AppearAfter(*fish2_spr->gameObject, 0.3f);
  Hide();
}

void ZQ_FPUpgradePanel::Display() {
  PlaySound("zq_com_lvup");
  const int level = Me().m_iAquariumLevel;
  before_level_lab->SetText(level - 1);
  after_level_lab->SetText(level);
  // Must be set before ShwoExpand(), which prints it, and before OnClick(), which decides by it.
  m_iAddCapacity = CapacityGainedAt(level);
  if (!ShowUnlockFish()) ShwoExpand();
  EnterScene();
}

bool ZQ_FPUpgradePanel::ShowUnlockFish() {
  expandGo->SetActive(false);
  unlockGo->SetActive(true);
  const std::vector<int> kinds = ZQ_FishPetProfiles::GetFishsByLevel(Me().m_iAquariumLevel);
  const int count = kinds.size();
  if (count == 0 || count > kMostShown) return count > 0;

  const std::array holders{fish0, fish1, fish2};
  const std::array pictures{fish0_spr, fish1_spr, fish2_spr};
  const std::array names{fish0_name_lab, fish1_name_lab, fish2_name_lab};
  for (int i = 0; i < kMostShown; ++i) {
    holders[i]->SetActive(i < count);
    names[i]->SetText(i < count ? pets::PetName(kinds[i]) : "");
    // With two kinds, the third holder is hidden and its name blanked, and this skips it before
    // kinds[2] is read out of range.
    if (i >= count) continue;
    holders[i]->SetLocalPosition({pets::PlaceInRow(i, count), kPetY, 0});
    pictures[i]->SetSpriteName(pets::PetSprite(kinds[i]));
  }
  return true;
}

void ZQ_FPUpgradePanel::ShwoExpand() {
  expandGo->SetActive(true);
  unlockGo->SetActive(false);
  add_capacity_lab->SetText(fmt::format("+{}", m_iAddCapacity));
}

void ZQ_FPUpgradePanel::OnClick(GameObject& pressed) {
  if (pressed.Is(confirm_btn)) {
    PlayButtonSound();
    m_iAddCapacity < 1 ? LeaveScene() : ShwoExpand();
  } else if (pressed.Is(expand_btn)) {
    LeaveScene();
    InsideMsgUtil::SendInsideMsg(ZQ_FPAquariumPanel::CALL_AQUARIUM_INFO_PANEL, int{ZQ_FPAquariumInfoPanel::kExpandTab});
    if (Me().m_iAquariumLevel == pets::kGuidedLevel) pets::SendGuideMessage(pets::GuideMessage::ExpandGuide);
  }
}
