/*
 * Runs a counter of three tabs, each a paged list of offers shown three at a time. Start binds the
 * widgets and Init loads the offers and page counts, which drawing relies on. Each way of opening
 * it picks a tab, sometimes a page too, and then goes through Open, which draws by ShowTab and
 * ShowItem. Clicks change the page or tab and draw again, or reach Exchange, which closes the
 * panel once the slot reports that it has sent.
 */
#include "pets/shop/ZQ_FPExchangePanel.h"

#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/draw/Camera.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "pets/kit/PagedPart.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "ui/effects/BlurEffect.h"
#include "ui/kit/PanelSounds.h"

namespace {

// Both count from 0, so on page 1 the guide's offer is at place (1 - 1) * 3 + 2 = 2, the third of
// its level.
constexpr int kGuidedTab = 2;
constexpr int kGuidedSlot = 2;

constexpr Vec2 kFirstTip{-313, -100};
constexpr int kBetweenSlots = 243;
constexpr int kBetweenMaterials = 70;

// Of the gems, from the moonstone on.
const std::vector<std::string> kGemSources = {"普通鱼随机产出\n", "稀有鱼随机产出\n", "史诗鱼随机产出\n",
                                              "神话鱼随机产出\n"};

std::string MaterialTip(int propId) {
  const std::string text = pets::SourcesText(propId);
  // A prop that some pet produces needs no more than its listed sources. For others the distance
  // from kMoonstone picks a line, so kMoonstone + 1 takes the second, and a prop outside the four
  // gets the delivery boat.
  if (!ZQ_FishPetProfiles::GetFishsByOutputPropId(propId).empty()) return text;
  const std::string gemSource = ItemAt(kGemSources, propId - pets::kMoonstone);
  return text + (gemSource.empty() ? "送货小船\n" : gemSource);
}

}  // namespace

void ZQ_FPExchangePanel::Start() {
  if (!StartOnce(Grow{0.1f})) return;
  for (int level = 0; level < kLevels; ++level) {
    const Ref<GameObject> tab = gameObject->Find(fmt::format("exchange_btn_{}", level));
    m_lisExchangeTabBtn.push_back(tab->Get<UIButton>());
    m_lisExchangeCommonSpr.push_back(tab->Find<UISprite>("spr_0"));
    m_lisExchangeLightSpr.push_back(tab->Find<UISprite>("spr_1"));
    AddClick(tab);
  }
  for (int slot = 0; slot < SHOW_ITEM_NUM; ++slot) {
    ExchangeItem& item = m_lisExchangeItem[slot];
    item.Init(*gameObject->Find(fmt::format("exchange_part/exchange_item_{}", slot)));
    AddClick(m_lisExchangeBtn.emplace_back(item.m_obj->Find<UIButton>("exchange_btn"))->gameObject);
    // OnClick does nothing for a material; OnHover is what looks these up, to show the tip.
    for (const Ref<UISprite>& material : item.lisMaterialSpr) AddClick(material->gameObject);
  }
  fish_tip_lab->SetVisible(false);
  BlurEffect::blurTexture = bg_tex;
  Camera::ForLayer(kUILayer)->gameObject->GetOrAdd<BlurEffect>();
  Hide();
}

Records<AquariumExchangeInfo>& ZQ_FPExchangePanel::OffersOf(int level) {
  // The array holds pointers to the members, so the returned reference outlives it. `at` throws
  // for a level outside 0 to 2.
  return *std::array{&m_lisExchagneLev0, &m_lisExchagneLev1, &m_lisExchagneLev2}.at(level);
}

void ZQ_FPExchangePanel::Init() {
  for (int level = 0; level < kLevels; ++level) {
    OffersOf(level) = ZQ_AquariumExchangeProfiles::getExchangeInfosByLevel(level);
    m_lisPageCount[level] = pets::PageCount(OffersOf(level).size(), SHOW_ITEM_NUM);
  }
}

void ZQ_FPExchangePanel::Open(int tab) {
  PlayPanelOpenSound();
  fish_tip_lab->SetVisible(false);
  ShowTab(tab);
  EnterScene();
}

void ZQ_FPExchangePanel::ShowPanel() { Open(0); }

void ZQ_FPExchangePanel::ShowPanelByGainId(int iGainId) {
  const auto offer = ZQ_AquariumExchangeProfiles::getExchangeInfoByGainId(iGainId);
  if (!offer) return;
  const Records<AquariumExchangeInfo>& offers = OffersOf(offer->iExchangeLevel);
  const int place = std::ranges::find(offers, offer) - offers.begin();
  // Pages count from 1 and slots from 0: place 7 is on page 7 / 3 + 1 = 3, in slot 7 % 3 = 1. This
  // must be set before Open, which draws that page.
  m_lisCurPage[offer->iExchangeLevel] = place / SHOW_ITEM_NUM + 1;
  Open(offer->iExchangeLevel);
  m_lisExchangeItem[place % SHOW_ITEM_NUM].arrow_spr->SetVisible(true);
}

// On any other page the guide would point at, and then take, another offer.
void ZQ_FPExchangePanel::ShowExchangeGuide() {
  m_lisCurPage[kGuidedTab] = 1;
  Open(kGuidedTab);
}

void ZQ_FPExchangePanel::OnExchangeGuide() { Exchange(kGuidedSlot); }

void ZQ_FPExchangePanel::HidePanel() {
  PlayPanelCloseSound();
  LeaveScene();
}

void ZQ_FPExchangePanel::ShowTab(int iTab) {
  m_iCurTab = iTab;
  pets::LightTab(iTab, m_lisExchangeCommonSpr, m_lisExchangeLightSpr);
  ShowItem();
}

void ZQ_FPExchangePanel::ShowItem() {
  int& page = m_lisCurPage.at(m_iCurTab);
  // A tab's page starts at 0, and OnClick steps it without checking the ends, so it has to pass
  // through here before the loop turns it into places.
  pets::SettlePage(page, m_lisPageCount[m_iCurTab], *left_btn, *right_btn);
  for (int slot = 0; slot < SHOW_ITEM_NUM; ++slot) {
    m_lisExchangeItem[slot].SetExchangeInfo(ItemAt(OffersOf(m_iCurTab), (page - 1) * SHOW_ITEM_NUM + slot));
  }
}

void ZQ_FPExchangePanel::CountMaterials() {
  for (ExchangeItem& item : m_lisExchangeItem) {
    // A last page may leave slots without an offer, and those have nothing to count.
    if (item.m_exchangeInfo) item.CheckCanExchange();
  }
}

void ZQ_FPExchangePanel::Exchange(int slot) {
  PlayButtonSound();
  const bool sent = m_lisExchangeItem[slot].OnTryExchange();
  // The arrows go out whether or not anything was sent. LeaveScene is called directly below, so
  // the close sound of HidePanel doesn't follow the button's.
  for (const ExchangeItem& item : m_lisExchangeItem) item.arrow_spr->SetVisible(false);
  if (sent) LeaveScene();
}

void ZQ_FPExchangePanel::OnClick(GameObject& pressed) {
  if (pressed.Is(close_btn)) {
    HidePanel();
  } else if (pressed.Is(left_btn) || pressed.Is(right_btn)) {
    m_lisCurPage[m_iCurTab] += pressed.Is(left_btn) ? -1 : 1;
    ShowItem();
  } else if (const auto tab = pets::PlaceAmong(m_lisExchangeTabBtn, pressed)) {
    PlayButtonSound();
    ShowTab(*tab);
  } else if (const auto slot = pets::PlaceAmong(m_lisExchangeBtn, pressed)) {
    Exchange(*slot);
  }
}

void ZQ_FPExchangePanel::OnPress(GameObject& object, bool down) { OnHover(object, pets::HoversAfter(object, down)); }

void ZQ_FPExchangePanel::OnHover(GameObject& object, bool over) {
  if (!over) return fish_tip_lab->SetVisible(false);
  for (int slot = 0; slot < SHOW_ITEM_NUM; ++slot) {
    const ExchangeItem& item = m_lisExchangeItem[slot];
    const auto material = pets::PlaceAmong(item.lisMaterialSpr, object);
    if (!material) continue;
    // Slot 1, material 2 gives x = -313 + 243 * 1 + 70 * 2 = 70, while y stays at -100.
    const Vec2 place = kFirstTip + Vec2(kBetweenSlots * slot + kBetweenMaterials * *material, 0);
    pets::ShowBoxedTip(*fish_tip_lab, *tips_bg_spr, MaterialTip(item.m_exchangeInfo->listCostPropId.at(*material)),
                       place);
  }
}
