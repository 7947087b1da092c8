/*
 * Moves cards between layers that `Init` builds anew. `GameInit` finds the widgets and the depth;
 * `Init` then makes the pile and the targets, and has to run before a touch or a confirmation,
 * since both go through `m_pPlayerCard`. The layers report touches back here, and a card goes from
 * the pile to the selected target, or from a target to the pile. Confirming sends a request only
 * once each target is full.
 */
#include "cards/holdem/panels/DZPK_PeiPaiPanel.h"

#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/model/DZPK_ComDef.h"
#include "cards/holdem/panels/DZPK_CommonDlgPanel.h"
#include "cards/holdem/panels/DZPK_PeiPaiCardLayer.h"
#include "cards/holdem/rules/DZPK_JudgeCardController.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "engine/content/Template.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"

namespace {

using Layer = Ref<DZPK_PeiPaiCardLayer>;

struct Target {
  Vec2 place;
  int width = 100;
  int cards = DZPK_ComDef::MAX_SELF_CARD;
};

// In the order of `m_pPlayerCard`, with the community last; `cards` is the number that fills a
// target.
constexpr std::array<Target, DZPK_PeiPaiPanel::kCommunityLayer + 1> kTargets{{
    {{-300, 250}},
    {{-180, 250}},
    {{-60, 250}},
    {{60, 250}},
    {{180, 250}},
    {{350, 250}},
    {{0, 120}, 200, DZPK_ComDef::MAX_PUBLIC_CARD},
}};
constexpr float kTargetScale = 0.75f;
constexpr int kTargetStep = 30;
constexpr int kPileStep = 50;
constexpr float kLayerZ = -1000;
constexpr int kValues = 13;

}  // namespace

void DZPK_PeiPaiPanel::GameInit() {
  OnInit();
  AddEventListener();
  m_depth = gameObject->Get<UIPanel>()->depth;
  m_pHandleCard = nullptr;
  m_pPlayerCard = {};
}

void DZPK_PeiPaiPanel::OnInit() {
  const GameObject& panel = *gameObject;
  m_maskObj = panel.Find("Mask");
  m_bgObj = panel.Find("Bg");
  m_scrollview = panel.Find<UIScrollView>("ScrollView");
  m_dragArea = panel.Find<UIWidget>("ScrollView/Container");
  m_btnConfirm = panel.Find<UIButton>("AskObj/BtnConfirm");
  m_btnCancel = panel.Find<UIButton>("AskObj/BtnCancel");
  m_btnClose = panel.Find<UIButton>("BtnClose");
}

void DZPK_PeiPaiPanel::AddEventListener() {
  m_btnConfirm->onClick.Set({this, &DZPK_PeiPaiPanel::OnBtnOk});
  m_btnCancel->onClick.Set({this, &DZPK_PeiPaiPanel::OnBtnCancle});
  m_btnClose->onClick.Set({this, &DZPK_PeiPaiPanel::OnBtnClose});
}

void DZPK_PeiPaiPanel::Init() {
  m_scrollview->ResetPosition();
  m_dragArea->gameObject->DestroyChildren();
  BuildPile();
  for (size_t i = 0; i < kTargets.size(); ++i) {
    m_pPlayerCard[i] = AddLayer(fmt::format("PeipaiItem{}", i), kTargets[i].place, kTargetScale);
    m_pPlayerCard[i]->InitData(DZPK_PeiPaiCardLayer::kTarget, this, kTargetStep, kTargets[i].width);
  }
  // The community takes the first cards. This also gives each new target a definite state,
  // selected or not.
  Select(m_pPlayerCard[kCommunityLayer]);
}

Layer DZPK_PeiPaiPanel::AddLayer(const std::string& name, Vec2 place, float scale) {
  const Ref<GameObject> layer = Clone(*dzpk::Mediator().m_peipaiCardItem, m_dragArea->gameObject);
  layer->name = name;
  layer->SetLocalPosition({place, kLayerZ});
  layer->SetLocalScale(Vec3(scale));
  layer->SetActive(true);
  return layer->Get<DZPK_PeiPaiCardLayer>();
}

void DZPK_PeiPaiPanel::BuildPile() {
  m_pHandleCard = AddLayer("PeipaiItem_AllCards", {0, 0}, 1);
  m_pHandleCard->InitData(DZPK_PeiPaiCardLayer::kPile, this, kPileStep, 0);
  for (size_t i = 0; i < m_cAllCards.size(); ++i) {
    // The suits come in blocks of thirteen: 0 gives suit 0 and value 1, 14 gives suit 1 and value
    // 2, 51 gives suit 3 and value 13.
    m_cAllCards[i] = DZPK_Card::MakeCardChar(static_cast<DZPK_Card::Suits>(i / kValues), i % kValues + 1);
    m_pHandleCard->AddCard(DZPK_JudgeCardController::MakeCharToCardNum(m_cAllCards[i]), false);
  }
  // One layout for the whole pile, as the cards were added without one.
  m_pHandleCard->ResetCardPos();
  m_pHandleCard->SetDepth(m_depth, false);
}

void DZPK_PeiPaiPanel::CallBackTouchCard(DZPK_PeiPaiCardLayer& layer, int iCardIndex) {
  const bool fromPile = layer.GetType() == DZPK_PeiPaiCardLayer::kPile;
  const Layer taker = fromPile ? FirstWithRoom(true) : m_pHandleCard;
  // The selected target is full, so the touch only moves the selection on, and the card stays in
  // the pile. When no target has room, `Select` gets null and clears the selection.
  if (!taker) return Select(FirstWithRoom(false));
  layer.RemoveCard(iCardIndex, true);
  taker->AddCard(iCardIndex, true);
  taker->SetDepth(m_depth, fromPile);
}

Layer DZPK_PeiPaiPanel::FirstWithRoom(bool selectedOnly) const {
  for (size_t i = 0; i < kTargets.size(); ++i) {
    const Layer layer = m_pPlayerCard[i];
    if (layer->GetCardCnt() < kTargets[i].cards && (layer->IsSel() || !selectedOnly)) return layer;
  }
  return nullptr;
}

void DZPK_PeiPaiPanel::Select(const DZPK_PeiPaiCardLayer* chosen) {
  for (const Layer& layer : m_pPlayerCard) layer->SetSel(layer.Get() == chosen);
}

void DZPK_PeiPaiPanel::OnBtnOk() {
  DZPK_GameController& controller = dzpk::Controller();
  // A target with room means an incomplete deal. Past this check each target holds the full number
  // of cards, which `copy_n` below relies on: with fewer it would read beyond the end.
  if (FirstWithRoom(false)) return controller.OpenDialog()->ShowMsg(dzpk::TextOf("peipai failure"), Action());

  KXDZPeiReqMsgDef request;
  std::vector<int8_t> cards;
  for (int i = 0; i <= kCommunityLayer; ++i) {
    m_pPlayerCard[i]->GetCards(cards);
    std::copy_n(cards.begin(), kTargets[i].cards,
                i == kCommunityLayer ? request.cBaseCard.data() : request.cPlayerCard[i].data());
  }
  controller.SendPeiPaiReq(request);
  controller.OpenDialog()->ShowMsg(dzpk::TextOf("peipai success"), Action(this, &DZPK_PeiPaiPanel::OnBtnClose));
}
