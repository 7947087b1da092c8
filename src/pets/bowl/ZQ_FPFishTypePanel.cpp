/*
 * Lays out the kinds of pet as spreads of eight cards, filtered by a bookmark. OpenTab sets the
 * filter, goes back to the first spread and calls ShowSpread, which picks the kinds for m_iCurTab
 * and m_iCurPage and refills the same eight cards. The count of collected kinds is separate:
 * Display doesn't update it, so RefreshData has to be called as well.
 */
#include "pets/bowl/ZQ_FPFishTypePanel.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/draw/Texture.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/UITexture.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/kit/PagedPart.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "ui/framework/BindWidgets.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

constexpr int kTabs = 5;
constexpr int kAllKinds = 0;
constexpr float kChosenTabX = -504;
constexpr float kOtherTabX = -510;
constexpr Color kSilhouette = Color::Rgb(0x9c5b4f);
constexpr Color kGrey{0.5f, 0.5f, 0.5f, 1};

// OnClick moves the page without checking its range, so turning the button off at either end is
// what holds m_iCurPage between 1 and the last spread.
void Offer(UIButton& button, UISprite& picture, bool leadsSomewhere) {
  button.SetInteractable(leadsSomewhere);
  picture.SetColor(leadsSomewhere ? Color() : kGrey);
}

}  // namespace

void FishTypeInfo::Init(GameObject& pObjFishInfo, GameObject& pObjFish, int iIndex) {
  m_objFishInfo = &pObjFishInfo;
  m_iIndex = iIndex;
  BindWidgets(*this, pObjFishInfo);
  pet.Init(pObjFish, {"fishtype_fishTrans_", "fishtype_pet_"});
}

// The pet is an object apart from its card, so both have to be switched.
void FishTypeInfo::SetVisible(bool visible) {
  m_objFishInfo->SetActive(visible);
  pet.m_objFish->SetActive(visible);
}

// The same card shows another kind after each turn of the page, so the question mark and the
// collider are set both for kinds owned and for kinds not owned.
void FishTypeInfo::SetFishTypeInfo(const FishPetAttri& fishPetInfo, bool bHave) {
  pet.Show(fishPetInfo.m_iFishId);
  if (bHave) {
    pet.DrawBeside(fishname_lab, 1);
  } else {
    pet.Mask(kSilhouette);
    pet.DrawBeside(wenhao_spr, -1);
  }
  m_objFishInfo->Get<BoxCollider>()->SetEnabled(bHave);
  // An owned kind of quality 3 gets fp_fishtype_tex3_png; one not owned gets number 0, which
  // doesn't give its quality away.
  const std::string card = fmt::format("fp_fishtype_tex{}_png", bHave ? fishPetInfo.m_iQuality : 0);
  card_tex->SetMainTexture(AssetsUtil::GetAsset<Texture>(card));
  wenhao_spr->SetVisible(!bHave);
  fishname_lab->SetText(fishPetInfo.m_szFishName);
  if (fishPetInfo.m_iSourceType == pets::kSoldInShop) source_lab->SetText("市集购买");
  if (fishPetInfo.m_iSourceType == pets::kExchangedFor) source_lab->SetText("兑换");
}

void ZQ_FPFishTypePanel::Start() {
  if (!StartOnce(Grow{0.2f, kLinear, 0.01f}, Fade{0.2f})) return;
  for (int i = 0; i < iOnePageShowNum; ++i) {
    const Ref<GameObject> card = gameObject->Find(fmt::format("fish_info{}", i));
    m_listFishTypeInfo[i].Init(*card, *gameObject->Find(fmt::format("FishObj{}", i)), i);
    AddClick(card);
  }
  for (int i = 0; i < kTabs; ++i) {
    const Ref<GameObject> tab = gameObject->Find(fmt::format("marks_btn_{}", i));
    m_listMarkBtn.push_back(tab->Get<UIButton>());
    m_listLightSpr.push_back(tab->Find<UISprite>(fmt::format("marks{}_1_spr", i)));
    AddClick(tab);
  }
  Hide();
}

void ZQ_FPFishTypePanel::Display() {
  PlayPanelOpenSound();
  EnterScene();
  OpenTab(kAllKinds);
}

void ZQ_FPFishTypePanel::HidePanel() {
  PlayPanelCloseSound();
  LeaveScene();
}

void ZQ_FPFishTypePanel::RefreshData() {
  // Each '1' in the progress counts as a collected kind: "1011" gives 3, set against the number of
  // rows in the profiles.
  const int collected = std::ranges::count(Me().m_cCollectProgress, '1');
  const int all = ZQ_FishPetProfiles::m_listFishPetAttri.size();
  collect_lab->SetText(pets::OutOf(collected, all));
  collect_spr->SetFillAmount(pets::Share(collected, all));
}

void ZQ_FPFishTypePanel::OpenTab(int tab) {
  // A tab above the number of qualities shows all kinds: with 3 qualities, tab 4 becomes tab 0.
  m_iCurTab = tab > std::ssize(ZQ_FishPetProfiles::m_dicPetQualityIndex) ? kAllKinds : tab;
  // The new tab may have fewer spreads, so the old page can't be kept.
  m_iCurPage = 1;
  for (int i = 0; i < kTabs; ++i) {
    GameObject& mark = *m_listMarkBtn[i]->gameObject;
    Vec3 place = mark.LocalPosition();
    place.x = i == m_iCurTab ? kChosenTabX : kOtherTabX;
    mark.SetLocalPosition(place);
    m_listLightSpr[i]->SetVisible(i == m_iCurTab);
  }
  ShowSpread();
}

Records<FishPetAttri> ZQ_FPFishTypePanel::KindsOfTab() const {
  const Records<FishPetAttri>& all = ZQ_FishPetProfiles::m_listFishPetAttri;
  if (m_iCurTab == kAllKinds) return all;
  Records<FishPetAttri> kinds;
  // The index holds places in the full list. A quality without an entry leaves the tab empty.
  if (const std::vector<int>* places = ZQ_FishPetProfiles::m_dicPetQualityIndex.Find(m_iCurTab)) {
    for (const int place : *places) kinds.push_back(all.at(place));
  }
  return kinds;
}

void ZQ_FPFishTypePanel::ShowSpread() {
  const Records<FishPetAttri> kinds = KindsOfTab();
  // An empty tab still counts as one spread. A spread is two pages: 16 kinds make 2 spreads, and
  // the second shows pages 3 and 4 of 4.
  const int spreads = std::max(pets::PageCount(kinds.size(), iOnePageShowNum), 1);
  left_page_lab->SetText(pets::OutOf(2 * m_iCurPage - 1, 2 * spreads));
  right_page_lab->SetText(pets::OutOf(2 * m_iCurPage, 2 * spreads));
  Offer(*prev_btn, *prev_spr, m_iCurPage > 1);
  Offer(*next_btn, *next_spr, m_iCurPage < spreads);
  for (FishTypeInfo& card : m_listFishTypeInfo) {
    // Card 3 on spread 2 takes kind (2 - 1) * 8 + 3 = 11. Past the end there is none, and the card
    // is hidden.
    const auto kind = ItemAt(kinds, (m_iCurPage - 1) * iOnePageShowNum + card.m_iIndex);
    card.SetVisible(kind != nullptr);
    if (kind) card.SetFishTypeInfo(*kind, Me().CheckLightFish(kind->m_iFishId));
  }
}

void ZQ_FPFishTypePanel::OnClick(GameObject& pressed) {
  if (pressed.Is(close_btn)) {
    HidePanel();
  } else if (pressed.Is(prev_btn) || pressed.Is(next_btn)) {
    PlayButtonSound();
    m_iCurPage += pressed.Is(prev_btn) ? -1 : 1;
    ShowSpread();
  } else if (const auto tab = pets::PlaceAmong(m_listMarkBtn, pressed); tab && *tab != m_iCurTab) {
    // A press on the tab that is already open does nothing, so the player stays on the same
    // spread.
    PlayButtonSound();
    OpenTab(*tab);
  }
}

// The pointer may leave a card that has become a silhouette under it.
void ZQ_FPFishTypePanel::OnHover(GameObject& object, bool over) {
  for (FishTypeInfo& card : m_listFishTypeInfo) {
    if (object.Is(card.m_objFishInfo) && !card.wenhao_spr->gameObject->ActiveSelf()) card.PlaySwimAni(over);
  }
}
