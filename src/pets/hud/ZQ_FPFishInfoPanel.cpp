/*
 * Keeps an icon and a speech bubble over each pet and sorts out what a tap on the water means. A
 * timer calls RefreshData, which drops the signs of pets that have left, adds those of new ones,
 * and moves and redraws the rest. Update handles taps that hit no widget and looks for a pet under
 * them, while presses on icons and bubbles arrive through OnClick. The two sign maps share their
 * keys, the pets' ids: entries are added and erased in pairs, and the lookups rely on it.
 */
#include "pets/hud/ZQ_FPFishInfoPanel.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "engine/draw/Camera.h"
#include "engine/input/BoxCollider.h"
#include "engine/input/Input.h"
#include "engine/widgets/UIEventRouter.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/bowl/ZQ_FPAquariumInfoPanel.h"
#include "pets/hud/HarvestItem.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/SpeakInfo.h"
#include "pets/hud/StatusInfo.h"
#include "pets/hud/ZQ_FPAquariumPanel.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "pets/tank/ZQ_FishPetContain.h"
#include "pets/tank/ZQ_PetBase.h"
#include "ui/dialogs/ZQ_AlertPanel.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

constexpr int kYieldSlots = 3;
constexpr double kFirstRefresh = 0.1;
// The signs move only when they are refreshed, so the pause is short enough for them to keep up
// with swimming pets.
constexpr double kBetweenRefreshes = 0.01;
constexpr int kChancesToSpeak = 30;  // out of 99 taps; the others make the pet play
constexpr int kWarningSeconds = 30;

ZQ_FishPetContain& Water() { return *ZQ_FishPetContain::Instance(); }

// From the middle of a box, in its own widths.
float DistanceFrom(const BoxCollider& box, const Ray& ray) {
  // The length of this cross product is the distance from the ray to the box's middle, given a
  // direction of length 1. A ray that passes 0.6 from the middle of a box 2 wide at scale 1.5
  // gives 0.6 / 3 = 0.2. Dividing by the width lets small and large pets compete evenly.
  const float distance = glm::length(glm::cross(ray.direction, box.WorldCenter() - ray.origin));
  return distance / (box.size.x * box.gameObject->WorldScale().x);
}

// Of those that overlap there, the one whose middle is nearest. A box turns with its pet, while the picture doesn't, so
// the box that is met first may be another's.
Ref<ZQ_PetBase> PetAt(Vec2 pixel) {
  const Ray ray = Camera::Main()->ScreenPointToRay(pixel);
  // The mask leaves out the interface's layer, so that widgets in front of the water don't count
  // as hits.
  const std::vector<RayHit> hits = RaycastAll(ray, kEndlessRay, ~(1 << kUILayer));
  const auto nearest =
      std::ranges::min_element(hits, {}, [&](const RayHit& hit) { return DistanceFrom(*hit.collider, ray); });
  for (const auto& [id, pet] : Water().GetAllCurPet()) {
    // With no hits, nearest is the end of the list and must not be read. A collider that is no
    // pet's centre point gives null as well.
    if (nearest != hits.end() && pet->GetCenterPoint()->Is(nearest->collider)) return pet.get();
  }
  return nullptr;
}

// On a visit, no sign calls whoever can't help. Crowding is reckoned for the player's own bowl, and says nothing there.
int StatusOf(const ZQ_PetBase& pet) {
  const int status = pet.GetCurPetStatus();
  if (Me().IsVisiting()) return Me().MayHelp() ? status : NORMAL_STATUS;
  // Crowding replaces only PRODUCE_STATUS, so a pet that is hungry or ripe keeps that sign.
  return status == PRODUCE_STATUS && Me().m_petDebuff.contains(pet.m_iPetType) ? StatusInfo::kCrowded : status;
}

void WarnOfCrowding(int fishId) {
  const std::vector<int>* crowd = Me().m_petDebuff.Find(fishId);
  const auto step = crowd ? ZQ_AquariumDebuffProfiles::GetAquariumDebuffAttri(crowd->size()) : nullptr;
  // No warning if the pet's kind isn't crowded, or if its number reaches no step of the profile.
  if (!step) return;
  const std::string text =
      fmt::format("恶性竞争LV{0}\n鱼缸中{1}数量达到{2}条。所有{1}收获鱼币、经验下降{3}%", step->m_iLevel,
                  ZQ_FishPetProfiles::GetFishPetAttri(fishId)->m_szFishName, crowd->size(), step->m_iCoinDebuffPercent);
  const Action openBowl = [] {
    InsideMsgUtil::SendInsideMsg(ZQ_FPAquariumPanel::CALL_AQUARIUM_INFO_PANEL, ZQ_FPAquariumInfoPanel::kBowlTab);
  };
  ZQ_AlertPanel::GetInstance()->Display(text, "快调整", openBowl, true, {}, kWarningSeconds, {}, true, false);
}

}  // namespace

void ZQ_FPFishInfoPanel::Start() {
  if (mBaseStarted) return;
  BasePanel::Start();
  pet_info = gameObject->FindDeep("pet_info");
  for (int slot = 0; slot < kYieldSlots; ++slot) {
    harvest_spr.push_back(pet_info->FindDeep(fmt::format("harvest_spr_{}", slot))->Get<UISprite>());
    harvest_num_lab.push_back(pet_info->FindDeep(fmt::format("harvest_num_lab_{}", slot))->Get<UILabel>());
  }
  m_petInfoTween = pet_info->Get<PositionTween>();
  m_petInfoTween->SetEnabled(false);
  m_petInfoTween->ResetToBeginning();
  m_tipAlphaTween = tip_spr->gameObject->Get<AlphaTween>();
  // The tip is hidden by the end of its own fade; DisplayTips only has to start it.
  m_tipAlphaTween->finished.Add({this, &ZQ_FPFishInfoPanel::TipsFinal});

  speak_obj = gameObject->Find("pet_speak_contain/speak_obj");
  harvest_obj = gameObject->Find("harvest_contain/harvest_obj");
  // The originals stay hidden and serve only to be copied. A copied bubble is switched on by its
  // first SetSpeak.
  speak_obj->SetActive(false);
  harvest_obj->SetActive(false);
  pet_status_btn->SetVisible(false);
  tip_spr->SetVisible(false);
  Hide();
}

void ZQ_FPFishInfoPanel::Init() {
  Show();
  SetInfoShow(true);
}

void ZQ_FPFishInfoPanel::SetInfoShow(bool show) {
  // Cancelled in both cases, so that showing twice doesn't leave two timers.
  CancelLater(&ZQ_FPFishInfoPanel::RefreshData);
  if (show) return Repeat(&ZQ_FPFishInfoPanel::RefreshData, kFirstRefresh, kBetweenRefreshes);
  for (const auto& [id, icon] : m_dicPetStatus) icon->Hide();
  // Switched off at once: SpeakInfo::Hide would only start the closing clip, and with the timer
  // stopped no second call would come to finish it.
  for (const auto& [id, bubble] : m_dicTips) bubble->m_obj->SetActive(false);
}

void ZQ_FPFishInfoPanel::RefreshData() {
  ForgetPetsThatLeft();
  for (const auto& [id, pet] : Water().GetAllCurPet()) {
    if (!m_dicPetStatus.contains(id)) AddSigns(id);
    RefreshSigns(*pet);
  }
  if (m_bPetInfoInShow) {
    // On a visit, or once the pet has gone, there is nothing to show and the card closes.
    const Ref<ZQ_PetBase> shown = Me().IsVisiting() ? nullptr : Water().GetPetBySeqId(m_iPetInfoSeqId);
    shown ? mature_time_lab->SetText(shown->GetMatureLeftTime()) : HidePetInfo();
  }
  RefreshHarvestItems();
}

void ZQ_FPFishInfoPanel::ForgetPetsThatLeft() {
  // Walks the ids and not the map itself, since entries are erased on the way.
  for (const int id : KeysOf(m_dicPetStatus)) {
    if (Water().GetAllCurPet().contains(id)) continue;
    m_dicPetStatus.at(id)->Destroy();
    m_dicTips.at(id)->Destroy();
    m_dicPetStatus.erase(id);
    m_dicTips.erase(id);
  }
}

void ZQ_FPFishInfoPanel::AddSigns(int petId) {
  // Also enters the id in the map, which is how RefreshData knows that this pet has its signs.
  const auto icon = m_dicPetStatus[petId] = std::make_shared<StatusInfo>();
  icon->Init(*Clone(*pet_status_btn->gameObject, pet_status_btn->gameObject->Parent()), petId);
  AddClick(icon->m_obj);
  const auto bubble = m_dicTips[petId] = std::make_shared<SpeakInfo>();
  bubble->Init(*Clone(*speak_obj, speak_obj->Parent()), petId);
  AddClick(bubble->button->gameObject);
}

// The bubble takes the place of the icon, and that of a ripe pet is pressed in its stead.
void ZQ_FPFishInfoPanel::RefreshSigns(const ZQ_PetBase& pet) {
  const Vec3 centre = pet.GetCenterPoint()->Position();
  const bool speaks = pet.GetCurSpeakType() != FishPetSpeakType::NONE;
  // For a pet that speaks, PRODUCE_STATUS stands for "no icon": SetStatus still moves the icon,
  // but hides it.
  m_dicPetStatus.at(pet.m_iPetSeqID)->SetStatus(centre, speaks ? PRODUCE_STATUS : StatusOf(pet));
  SpeakInfo& bubble = *m_dicTips.at(pet.m_iPetSeqID);
  // Hide is repeated at each refresh while the pet is silent, which the bubble needs to finish
  // closing.
  speaks ? bubble.SetSpeak(centre, pet.GetSpeakContent()) : bubble.Hide();
  // StatusOf is asked, not the pet, so a visitor who may not help can't press the bubble either.
  bubble.button->SetInteractable(speaks && StatusOf(pet) == HARVEST_STATUS);
}

void ZQ_FPFishInfoPanel::DisplayTips(const std::string& content) {
  tip_lab->SetText(content);
  tip_spr->SetWidth(pets::TipWidth(content));
  tip_spr->SetVisible(true);
  m_tipAlphaTween->Replay();
}

void ZQ_FPFishInfoPanel::TipsFinal() { tip_spr->SetVisible(false); }

void ZQ_FPFishInfoPanel::Update() {
  if (!Input::PointerDown() || UIEventRouter::IsHasty()) return;  // a double click closes an award, and means no pet
  // A widget takes the tap before any pet behind it. Besides its own action, the press closes the
  // card and clears the bond, except on the two buttons that work with these.
  if (const Ref<GameObject> widget = UIEventRouter::HitAt(Input::PointerPosition())) {
    if (!widget->Is(fetters_btn)) HidePetInfo();  // or the card would slide from under the press
    if (!widget->Is(ZQ_FPMainMediator::Instance()->m_pFPAquariumPanel->buff_btn)) ClearBond();
    return;
  }
  PlayButtonSound();
  if (const Ref<ZQ_PetBase> pet = PetAt(Input::PointerPosition())) return TapPet(*pet);
  ClearBond();
  HidePetInfo();
}

void ZQ_FPFishInfoPanel::TapPet(ZQ_PetBase& pet) {
  // With the menus hidden, a tap neither harvests nor opens the card; the pet still answers with
  // words or play.
  if (!Me().m_bHideMenu) OnClickPet(pet.m_iPetSeqID);
  Random::Range(1, 100) <= kChancesToSpeak ? pet.HandleSpeak(true) : pet.ChangeToPlaying();
}

void ZQ_FPFishInfoPanel::OnClick(GameObject& pressed) {
  if (Me().m_bHideMenu) return;
  if (pressed.Is(fetters_btn)) {
    HidePetInfo();
    HarvestAll();
    // Looked up by id after the harvest; if the pet is no longer in the water, no panel is called.
    const Ref<ZQ_PetBase> pet = Water().GetPetBySeqId(m_iPetInfoSeqId);
    if (pet) InsideMsgUtil::SendInsideMsg(FP_CALL_FETTERS_PANEL, pet->m_iPetType);
    return;
  }
  for (const auto& [id, icon] : m_dicPetStatus) {
    // Icon and bubble lead to the same handler, since the bubble covers for the icon while the pet
    // speaks.
    if (pressed.Is(icon->m_obj) || pressed.Is(m_dicTips.at(id)->button)) return OnClickStatus(*icon);
  }
}

void ZQ_FPFishInfoPanel::OnClickStatus(const StatusInfo& icon) {
  const Ref<ZQ_PetBase> pet = Water().GetPetBySeqId(icon.m_iPetSeqId);
  if (!pet) return;
  // The status is read anew at the press, as it may have changed since the icon was drawn.
  // Ripeness goes before the crowding that the icon may still show.
  if (pet->GetCurPetStatus() == HARVEST_STATUS) return ShowHarvest(*pet);
  if (icon.buff_spr->gameObject->ActiveSelf()) WarnOfCrowding(pet->m_iPetType);
}

void ZQ_FPFishInfoPanel::OnHover(GameObject& object, bool over) {
  for (const auto& item : m_listHarvestItems) {
    // The first item that answers for the object ends the search.
    if (item->OnHover(object)) return;
  }
}
