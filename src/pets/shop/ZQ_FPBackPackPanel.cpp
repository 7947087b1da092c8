/*
 * Shows what the player holds in a grid of cells, with the details of the chosen prop beside it.
 * ShowProps fills the cells from the player's props, and that clears the choice, so whoever calls
 * it selects a cell afterwards if one should be marked. Choosing goes through SelectFirst to
 * SelectProp, which remembers both the cell's index and the prop's id: the index to unmark the old
 * cell, the id to find the prop again after a refill. The exchange button closes the backpack and
 * calls for the exchange panel by message.
 */
#include "pets/shop/ZQ_FPBackPackPanel.h"

#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "engine/content/Template.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UISpring.h"
#include "engine/widgets/layout/UIGrid.h"
#include "net/InsideMsgUtil.h"
#include "pets/hud/PanelFrame.h"
#include "pets/hud/ZQ_FPOperationPanel.h"
#include "pets/kit/PetWidgets.h"
#include "pets/model/PetRules.h"
#include "pets/model/ZQ_FPPlayerNode.h"
#include "ui/framework/BindWidgets.h"
#include "ui/kit/PanelSounds.h"

namespace {

constexpr int kFixedCells = 12;
constexpr float kSpringStrength = 10;

// The places in a prop's list of operations.
enum Operation { kExchange, kSend };

}  // namespace

void FPProp::Init(GameObject& obj, bool bCanHide) {
  m_obj = &obj;
  m_bCanHide = bCanHide;
  BindWidgets(*this, obj);
}

// Without a prop, a fixed cell stays as an empty frame and one that can hide disappears. Either
// way the cell loses its mark, as it may now hold another prop.
void FPProp::SetPropInfo(std::optional<FishPetPropInfoDef> info) {
  propInfo = info;
  const bool filled = info.has_value();
  m_obj->SetActive(filled || !m_bCanHide);
  prop_spr->SetVisible(filled);
  prop_num_lab->SetVisible(filled);
  prop_bg_spr->SetVisible(filled);
  empty_spr->SetVisible(!filled);
  Select(false);
  if (!filled) return;
  prop_spr->SetSpriteName(pets::PropSprite(info->iPropId));
  prop_num_lab->SetText(info->iPropNum);
}

void FPProp::Select(bool bSelect) { choose_spr->SetVisible(bSelect); }

void ZQ_FPBackPackPanel::Start() {
  if (StartOnce(Grow{0.4f})) Hide();
}

void ZQ_FPBackPackPanel::Init() {
  while (m_lisProps.size() < kFixedCells) AddCell(false);
  prop->SetVisible(false);
  RefreshData();
}

void ZQ_FPBackPackPanel::AddCell(bool canHide) {
  const Ref<GameObject> cell = Clone(*prop->gameObject, prop->gameObject->Parent());
  // Named before the cell joins the list, so the numbers start at 0 and equal the index.
  cell->name = fmt::format("prop_cell_{}", m_lisProps.size());
  cell->ResetLocal();
  m_lisProps.emplace_back(std::make_shared<FPProp>())->Init(*cell, canHide);
  AddClick(cell);
}

void ZQ_FPBackPackPanel::RefreshData() {
  ShowProps();
  UISpring::Begin(*prop_panel->gameObject, Vec3(0), kSpringStrength);
}

// Chooses by id, because a newly gained prop can move the others to different cells. An id of 0
// means that nothing has been chosen yet, and then the first prop is taken.
void ZQ_FPBackPackPanel::CountProps() {
  ShowProps();
  SelectFirst([this](const FPProp& cell) { return m_iSelectPropID == 0 || cell.propInfo->iPropId == m_iSelectPropID; });
}

// Cells are added when needed but not removed. With 14 props there are 12 fixed cells and two
// more; when 10 remain, those two hide and the last two fixed ones show as empty.
void ZQ_FPBackPackPanel::ShowProps() {
  const std::vector<FishPetPropInfoDef> held = pets::Me().GetPropInBackPack();
  none_lab->SetVisible(held.empty());
  prop_info->SetVisible(!held.empty());
  prop_panel->SetVisible(!held.empty());
  while (m_lisProps.size() < held.size()) AddCell(true);
  for (size_t i = 0; i < m_lisProps.size(); ++i) {
    m_lisProps[i]->SetPropInfo(i < held.size() ? std::optional(held[i]) : std::nullopt);
  }
  // Comes after the cells have been shown or hidden, so that the grid is laid out for the present
  // ones.
  prop_grid->Reposition();
}

void ZQ_FPBackPackPanel::ShowPanel() {
  PlayPanelOpenSound();
  RefreshData();
  ChooseFisrtGoods();
  EnterScene();
}

// Opens with the moonstone chosen. If the player has none, no cell is marked.
void ZQ_FPBackPackPanel::ShowExchangeGuide() {
  RefreshData();
  SelectFirst([](const FPProp& cell) { return cell.propInfo->iPropId == pets::kMoonstone; });
  EnterScene();
}

void ZQ_FPBackPackPanel::HidePanel() {
  PlayPanelCloseSound();
  pets::HideAtOnce(*this);
}

void ZQ_FPBackPackPanel::ChooseFisrtGoods() {
  SelectFirst([](const FPProp&) { return true; });
}

// Tests for a prop before it calls `fits`, so the conditions passed in may read propInfo freely.
// If nothing fits, the choice isn't touched.
void ZQ_FPBackPackPanel::SelectFirst(const Callback<bool(const FPProp&)>& fits) {
  const auto cell = std::ranges::find_if(m_lisProps, [&](const auto& cell) { return cell->propInfo && fits(*cell); });
  if (cell != m_lisProps.end()) SelectProp(cell - m_lisProps.begin(), true);
}

void ZQ_FPBackPackPanel::SelectProp(int iSelectIndex, bool bAuto) {
  // Unmarks the old cell before marking the new one, so choosing the same cell again leaves it
  // marked.
  m_lisProps.at(std::exchange(m_iSelectIndex, iSelectIndex))->Select(false);
  FPProp& cell = *m_lisProps.at(iSelectIndex);
  cell.Select(true);
  m_iSelectPropID = cell.propInfo.value().iPropId;
  // The prop needs a row in the table: it is read without a test for null.
  const PetPropAttri& row = *ZQ_PetPropProfiles::GetPetPropAttri(m_iSelectPropID);
  select_prop_spr->SetSpriteName(pets::PropSprite(m_iSelectPropID));
  prop_name_lab->SetText(row.m_szName);
  prop_des_lab->SetText(row.m_szDes);
  prop_limit_lab->SetText(fmt::format("上限：{}", row.m_iMaxNum));
  SetBtnShow(m_iSelectPropID);
}

// A 1 at an operation's place in the list allows it. With {1, 0} the exchange button stands alone
// in the middle; with {1, 1} it goes left and the other right.
void ZQ_FPBackPackPanel::SetBtnShow(int iPropID) {
  const auto operations = FieldOr(ZQ_PetPropProfiles::GetPetPropAttri(iPropID), &PetPropAttri::m_listOperations);
  const bool exchanges = ItemAt(operations, kExchange) == 1;
  const bool sends = ItemAt(operations, kSend) == 1;
  const auto [left, middle, right] = m_vecBtnPos;
  exchange_btn->SetVisible(exchanges);
  exchange_btn->gameObject->SetLocalPosition(sends ? left : middle);
  send_btn->SetVisible(sends);
  send_btn->gameObject->SetLocalPosition(exchanges ? right : middle);
}

void ZQ_FPBackPackPanel::OnPress(GameObject& object, bool down) {
  // Chooses as soon as the pointer goes down. An object that isn't a filled cell matches nothing,
  // so other presses pass without effect.
  if (down) SelectFirst([&](const FPProp& cell) { return object.Is(cell.m_obj); });
}

void ZQ_FPBackPackPanel::OnClick(GameObject& pressed) {
  if (pressed.Is(closed_btn)) return HidePanel();
  if (!pressed.Is(exchange_btn)) return;
  PlayButtonSound();
  HidePanel();
  InsideMsgUtil::SendInsideMsg(ZQ_FPOperationPanel::FP_CALL_EXCHANGE_PANEL);
}
