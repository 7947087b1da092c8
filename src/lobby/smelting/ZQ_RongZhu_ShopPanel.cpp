/*
 * Lists the wings that can be displayed, previews the chosen pair and exchanges crystal cores for
 * it. RefreshData filters the server's offers into rows, and each row remembers its place in the
 * unfiltered list, because that is what a purchase sends. AskToBuy checks the price and asks for
 * confirmation, SendExchangeCoreReq sends the order, and HandleCoreExchangeInfo takes the new
 * balance from the reply. Selection runs through a current and a last index, which UpdateView
 * turns into highlighting, button text and the large model.
 */
#include "lobby/smelting/ZQ_RongZhu_ShopPanel.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "engine/motion/clips/StateAnimator.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/smelting/SmeltingChannel.h"
#include "lobby/smelting/ZQ_RongZhuPanel.h"
#include "lobby/smelting/ZQ_RongZhu_AlertPanel.h"
#include "ui/effects/UIEffectController.h"
#include "ui/kit/PanelSounds.h"
#include "ui/transfers/ZQ_ModuleDownloadUtil.h"

namespace {

constexpr const char* kScriptModule = "luaupdate";
constexpr float kRowHeight = 169;
constexpr int kRowsOnAPage = 2;
constexpr float kPage = 350;
constexpr float kSmallModel = 0.5f;

std::string ModelOf(int wingId) { return fmt::format("gunBase_{}_lobby_prefab", wingId); }

// Wings that only a script can show wait for its module.
bool CanBeShown(const ShopConfig& offer) {
  // With the module present, every offer passes. Without it, wings that have no profile are left
  // out as well as those marked as script assets.
  if (ZQ_ModuleDownloadUtil::CheckIsModuleDownload(kScriptModule)) return true;
  const auto wings = ZQ_WingProfiles::GetWingAttri(offer.PropId);
  return wings && !wings->m_bIsLuaAsset;
}

// Two pairs of wings are too rich for a small model.
void Simplify(GameObject& model, int wingId) {
  if (const auto effects = wingId == 628 ? model.FindDeep("eff_tx_628") : nullptr) {
    // This strips only the row's own copy. ShowWings makes the large model separately, and that
    // one keeps its effects.
    for (const Ref<GameObject>& effect : effects->Children()) {
      if (effect->name != "eff_ct") effect->Destroy();
    }
  }
  if (wingId != 623) return;
  if (const auto motions = model.Find<StateAnimator>("gunBase_623/wing_623_motions")) motions->Play("idle");
  if (const auto effects = model.FindDeep("eff_chibang_623")) effects->SetActive(false);
}

}  // namespace

RongZhu_Shop_Item::RongZhu_Shop_Item(GameObject& row)
    : SmeltingRow(row),
      m_itemName(row.Find<UISprite>("spr_NameBg/spr_Name")),
      m_itemNum(row.Find<UILabel>("spr_NameBg/spr_Name/lab_Date")),
      m_propBg(row.Find("spr_Bg")) {}

void RongZhu_Shop_Item::Reset(const ShopConfig& config) {
  REPLACEABLE(this, config);
  // The flag is only ever raised here, so a change that hasn't been drawn yet survives a second
  // Reset with equal data. Price isn't compared because the row doesn't show it; the panel writes
  // it on the buy button.
  m_dirty = m_dirty || config.PropId != m_config.PropId || config.PropNum != m_config.PropNum;
  m_config = config;
}

void RongZhu_Shop_Item::UpdateView() {
  REPLACEABLE(this);
  // Rebuilding a model is costly compared with the rest, so a row does it only after its wings or
  // their number changed. The panel can therefore call this on every row at each redraw.
  if (!std::exchange(m_dirty, false)) return;
  ShowModel();
  m_itemNum->SetText(ZQ_PropManage::getItemNumText(GetPropID(), m_config.PropNum));
  m_itemName->SetSpriteName(fmt::format("wing_name_{}", GetPropID()));
  m_itemName->MakePixelPerfect();
}

void RongZhu_Shop_Item::ShowModel() {
  const std::string key = ModelOf(GetPropID());
  if (!AssetsUtil::ContainsKey(key)) return Log::Error("RongZhu_ShopPanel => wing prefab not found!{}", GetPropID());
  // The old model goes only once the new one is known to be loaded.
  if (m_wingPrefab) m_wingPrefab->Destroy();
  const Ref<GameObject> stage = m_propBg->Find("prefab");
  m_wingPrefab = AssetsUtil::Instantiate(key, stage);
  m_wingPrefab->SetLocalScale(Vec3(kSmallModel));
  Simplify(*m_wingPrefab, GetPropID());
  // The copy takes over the row's layer, children included.
  m_wingPrefab->SetLayerOfTree(m_itemObj->layer);
  // Runs last, when the new model is already under the stage.
  stage->Get<UIEffectController>()->Init();
}

Ref<ZQ_RongZhu_ShopPanel> ZQ_RongZhu_ShopPanel::GetInstance() {
  REPLACEABLE();
  return Provide(m_instance, "ZQ_RongZhu_ShopPanel");
}

void ZQ_RongZhu_ShopPanel::Start() {
  REPLACEABLE(this);
  if (mBaseStarted) return;
  BasePanelNew::Start();
  LoadItem("ZQ_Rongzhu_Item_Shop_prefab", "获取晶核商店面板Item失败！");
  m_wingView = gameObject->FindDeep("wingView");
  m_wingViewEffectCtrl = m_wingView->Get<UIEffectController>();
  // Taken before any scrolling, as RefreshData measures the last page from here.
  m_beginPos = ShopContent->gameObject->LocalPosition();
}

void ZQ_RongZhu_ShopPanel::OnEnable() {
  REPLACEABLE(this);
  smelting::Listen({this, &ZQ_RongZhu_ShopPanel::HandleCoreExchangeInfo});
  if (const auto lobby = ZQ_LbMainMediator::Instance())
    lobby->RefreshPropAndEquipmentResp.AddOnce({this, &ZQ_RongZhu_ShopPanel::TakeBalance});
}

void ZQ_RongZhu_ShopPanel::OnDisable() {
  REPLACEABLE(this);
  smelting::StopListening({this, &ZQ_RongZhu_ShopPanel::HandleCoreExchangeInfo});
  if (const auto lobby = ZQ_LbMainMediator::Instance())
    lobby->RefreshPropAndEquipmentResp.Remove({this, &ZQ_RongZhu_ShopPanel::TakeBalance});
}

void ZQ_RongZhu_ShopPanel::Show() {
  REPLACEABLE(this);
  BasePanelNew::Show();
  m_currentSelectedPropIndex = 0;
}

void ZQ_RongZhu_ShopPanel::Hide() {
  REPLACEABLE(this);
  // Show puts the current index back to 0, so the row selected now is remembered here for
  // UpdateView to unselect.
  m_lastSelectedPropIndex = m_currentSelectedPropIndex;
  SmeltingPanel::Hide();
}

void ZQ_RongZhu_ShopPanel::RefreshData(int coreNum, const std::vector<ShopConfig>& propConfigs) {
  REPLACEABLE(this, coreNum, propConfigs);
  m_coreNum = coreNum;
  // Holds positions in the server's list. If the second of four offers can't be shown, this
  // becomes 0, 2, 3, and row 1 stands for position 2.
  std::vector<int> shown;
  for (int i = 0; i < std::ssize(propConfigs); ++i) {
    if (CanBeShown(propConfigs[i])) shown.push_back(i);
  }
  FitRows(m_propItems, shown.size(), *ShopContent->gameObject,
          [this](RongZhu_Shop_Item& item) { AddClick(item.GetSprObj()); });
  for (size_t row = 0; row < shown.size(); ++row) {
    m_propItems[row]->Reset(propConfigs[shown[row]]);
    m_propItems[row]->m_position = shown[row];
  }
  m_endPos = m_beginPos;
  // Two rows fit on a page, so the last page begins that many rows before the end: 5 rows give 169
  // * 3 = 507 below the start.
  if (!m_propItems.empty()) m_endPos.y += kRowHeight * (std::ssize(m_propItems) - kRowsOnAPage);
  UpdateView();
}

void ZQ_RongZhu_ShopPanel::SelectPropItem(int index) {
  REPLACEABLE(this, index);
  if (!HasRow(m_propItems, index)) return;
  // Moves the old index into the last one and sets the new one in a single step. Both are equal
  // when the same row is pressed again.
  m_lastSelectedPropIndex = std::exchange(m_currentSelectedPropIndex, index);
  UpdateView();
}

void ZQ_RongZhu_ShopPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(btn_Close)) {
    PlayButtonSound();
    Hide();
  } else if (pressed.Is(btn_NextPage)) {
    TurnPage(*ShopContent, kPage, m_endPos);
  } else if (pressed.Is(btn_BuyItem)) {
    AskToBuy();
  } else {
    // A press that belongs to no row is dropped by the check in SelectPropItem.
    SelectPropItem(RowOf(m_propItems, pressed));
  }
}

void ZQ_RongZhu_ShopPanel::AskToBuy() {
  if (!HasRow(m_propItems, m_currentSelectedPropIndex)) return;
  const RongZhu_Shop_Item& item = *m_propItems[m_currentSelectedPropIndex];
  const int price = item.GetPropPrice();
  // Past this point the remainder shown in the question can't be negative.
  if (m_coreNum < price) return smelting::Tell("晶核不足无法兑换！");
  ZQ_RongZhu_AlertPanel::GetInstance()->ShowAlertPanel(
      fmt::format("是否消耗{}晶核进行兑换？", price),
      fmt::format("(当前：{}晶核，兑换后剩余：{}晶核)", m_coreNum, m_coreNum - price),
      {this,
       [this, position = item.m_position](GameObject&) {
         // The position was copied when the question was opened, so a refresh or another selection
         // meanwhile doesn't change which offer is sent.
         SendExchangeCoreReq(position);
         ZQ_RongZhu_AlertPanel::GetInstance()->CloseAlertPanel();
       }},
      {});
}

void ZQ_RongZhu_ShopPanel::SendExchangeCoreReq(int index) {
  REPLACEABLE(this, index);
  smelting::Send(kBuyWithCores, index);
}

void ZQ_RongZhu_ShopPanel::HandleCoreExchangeInfo(int msgType, const Bytes& data) {
  REPLACEABLE(this, msgType, data);
  const auto reply = smelting::ReplyOf(msgType, data);
  if (!reply) return;
  if (reply->iResult != 0) return Log::Error("熔铸——晶核商店面板请求失败！");
  if (reply->reqType != kBuyWithCores) return;
  const auto purchase = smelting::TextOf<ShopResp>(*reply);
  if (!purchase) return;
  // The reply holds the whole new balance, not the price paid, so it replaces the number.
  m_coreNum = purchase->Core;
  ZQ_RongZhuPanel::GetInstance()->SetCore(m_coreNum);
  smelting::AskForBelongings();
  smelting::ShowAward(purchase->PropID, purchase->PropNum);
  UpdateView();
}

// The lobby asks for the player's belongings also when the answer to a purchase has been lost.
void ZQ_RongZhu_ShopPanel::TakeBalance() {
  // Takes the count from the belongings themselves, whatever the panel believed before.
  m_coreNum = smelting::CountOf(kCrystalCore);
  ZQ_RongZhuPanel::GetInstance()->SetCore(m_coreNum);
  UpdateView();
}

void ZQ_RongZhu_ShopPanel::UpdateView() {
  lab_JinHeNum->SetText(m_coreNum);
  // Unselecting has to come before selecting, since both indexes may name the same row, which must
  // end up selected.
  if (HasRow(m_propItems, m_lastSelectedPropIndex)) m_propItems[m_lastSelectedPropIndex]->Unselect();
  for (const auto& item : m_propItems) item->UpdateView();
  if (HasRow(m_propItems, m_currentSelectedPropIndex)) {
    const RongZhu_Shop_Item& item = *m_propItems[m_currentSelectedPropIndex];
    m_propItems[m_currentSelectedPropIndex]->Select();
    lab_BtnContent->SetText(fmt::format("x{} 晶核兑换", item.GetPropPrice()));
    ShowWings(item.GetPropID());
  }
  ShopContent->gameObject->Get<UIGrid>()->RepositionLater();
}

// Every model is made once, and waits hidden for its next turn.
void ZQ_RongZhu_ShopPanel::ShowWings(int wingId) {
  // Looking up an unknown id adds an empty entry. If the model isn't loaded, the entry stays empty
  // and the next selection tries again.
  Ref<GameObject>& chosen = m_wingDic[wingId];
  const bool isNew = !chosen && AssetsUtil::ContainsKey(ModelOf(wingId));
  if (isNew) {
    chosen = AssetsUtil::Instantiate(ModelOf(wingId), m_wingView);
    chosen->SetLayerOfTree(gameObject->layer);
  }
  for (const auto& [id, model] : m_wingDic) {
    // Skips the empty entries left by models that couldn't be made.
    if (model) model->SetActive(id == wingId);
  }
  m_wingViewEffectCtrl->Init();
}
