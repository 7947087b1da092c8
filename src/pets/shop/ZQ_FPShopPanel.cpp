/*
 * Shows the pets on sale in pages of nine cards, greys out those above the aquarium's level, and
 * passes a purchase on as an inside message. The panel hands clicks to PetShopManage, and each
 * card checks and sends its own. RefreshData reads the player's money and level and draws the
 * cards again through ShowCard. Drawing a card hides its arrow, so ShowPet must come after a
 * redraw.
 */
#include "pets/shop/ZQ_FPShopPanel.h"

#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "net/InsideMsgUtil.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/kit/PanelSounds.h"

using pets::Me;

namespace {

constexpr Color kLockedBowl{0.5f, 0.5f, 0.5f, 1};

const Records<FishPetAttri>& OnSale() { return ZQ_FishPetProfiles::m_listShopFishPetAttri; }

// Empty when the player may buy one.
std::string ObstacleTo(const FishPetAttri& kind) {
  // The first check that fails is the one reported: level, then money, then room. Having exactly
  // the price is enough, but a number of pets equal to the capacity is already full.
  const ZQ_FPPlayerNode& me = Me();
  if (me.m_iAquariumLevel < kind.m_iUnlockLevel) return fmt::format("需要到达{}级才能购买！", kind.m_iUnlockLevel);
  if (me.m_iFishMoney < kind.m_iBuyPrice) return fmt::format("需要{}渔币才能购买！", kind.m_iBuyPrice);
  return me.GetAllFishPetNum() < me.GetTotalCapacity() ? "" : "仓库已满，不能购买！";
}

}  // namespace

void PetShopItem::Init(GameObject& obj, int iIndex) {
  Bind(obj);
  m_iIndex = iIndex;
  PositionTween& pointing = *arrow_spr->gameObject->Get<PositionTween>();
  pointing.from = {-130, 28, 0};
  pointing.to = {-110, 28, 0};
}

void PetShopItem::SetPetInfo(std::shared_ptr<FishPetAttri> fishPetAttri, int iLevel) {
  m_fishPetAttri = std::move(fishPetAttri);
  SetEnable(m_fishPetAttri != nullptr);
  if (!m_fishPetAttri) return;
  fish_spr->SetSpriteName(pets::PetSprite(m_fishPetAttri->m_iFishId));
  buy_lab->SetText(m_fishPetAttri->m_iBuyPrice);
  arrow_spr->SetVisible(false);

  // Reaching the unlock level is enough: for 6, level 5 is locked and level 6 isn't.
  const bool locked = iLevel < m_fishPetAttri->m_iUnlockLevel;
  const Color tint = locked ? colorGray : Color();
  fish_spr->SetColor(tint);
  buy_lab->SetColor(tint);
  coin_spr->SetColor(tint);
  fish_bowl_spr->SetColor(locked ? kLockedBowl : Color());
  buy_btn->SetInteractable(!locked);
  lock_lab->SetText(locked ? fmt::format("{}级解锁", m_fishPetAttri->m_iUnlockLevel) : "");
  lock_spr->SetVisible(locked);
}

bool PetShopItem::CheckBuy() const {
  const std::string obstacle = ObstacleTo(*m_fishPetAttri);
  if (!obstacle.empty()) ShowBriefAlert(obstacle);
  return obstacle.empty();
}

PanelPiece::Clickables PetShopItem::GetColiderObj() const { return {buy_btn->gameObject}; }

bool PetShopItem::CheckClick(GameObject& go) {
  if (!go.Is(buy_btn)) return false;
  PlayButtonSound();
  if (CheckBuy()) InsideMsgUtil::SendInsideMsg(ZQ_FPShopPanel::FP_CALL_BUY_FISH_PANEL, m_fishPetAttri);
  // True even when the purchase was refused: the click was this card's, and the panel then hides
  // the arrows.
  return true;
}

void PetShopManage::Init(GameObject& obj) {
  Bind(obj);
  for (int i = 0; i < SHOP_ITEM_NUM; ++i) {
    m_lisPetItems[i].Init(*obj.Find(fmt::format("pet_item_contain/pet_item_{}", i)), i);
    // These point into m_lisPetItems, so this object must stay where it is after Init.
    pieces_.push_back(&m_lisPetItems[i]);
  }
  SetEnable(false);
}

void PetShopManage::RefreshData() {
  ShowMoney();
  ShowPetItem();
}

void PetShopManage::ShowMoney() { own_money_lab->SetText(Me().m_iFishMoney); }

int PetShopManage::EntryCount() const { return OnSale().size(); }

void PetShopManage::ShowCard(int card, int entry) {
  m_lisPetItems[card].SetPetInfo(ItemAt(OnSale(), entry), Me().m_iAquariumLevel);
}

void PetShopManage::ShowPet(int iPetId) {
  const auto kind = std::ranges::find(OnSale(), iPetId, &FishPetAttri::m_iFishId);
  // TurnTo gives the card that shows the entry once the page has turned, so the arrow can only be
  // lit afterwards. An id that isn't on sale changes nothing.
  if (kind != OnSale().end()) m_lisPetItems[TurnTo(kind - OnSale().begin())].arrow_spr->SetVisible(true);
}

void PetShopManage::HideArrow() {
  for (const PetShopItem& item : m_lisPetItems) item.arrow_spr->SetVisible(false);
}

void ZQ_FPShopPanel::Start() {
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  m_petShopManage.Init(*gameObject->Find("fish_pet_part"));
  // Init must have bound the cards by now, as each offers its buy button to be clicked.
  AddClick(m_petShopManage.GetColiderObj());
  Hide();
}

void ZQ_FPShopPanel::ShowPetShop(int iPetId) {
  m_petShopManage.RefreshData();
  EnterScene();
  m_petShopManage.SetEnable(true);
  m_petShopManage.ShowPet(iPetId);
  PlayPanelOpenSound();
}

void ZQ_FPShopPanel::HidePanel() {
  PlayPanelCloseSound();
  LeaveScene();
}

void ZQ_FPShopPanel::OnClick(GameObject& pressed) {
  if (pressed.Is(close_btn)) return HidePanel();
  if (m_petShopManage.CheckClick(pressed)) m_petShopManage.HideArrow();
}
