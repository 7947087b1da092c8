/*
 * Runs the dialog for buying an item with points or tickets, one page at a time: coupons, topping
 * up, or confirming. Display resets the choices, reads the balance and opens the coupon page if a
 * coupon may apply; otherwise DisplayCallBack compares price and balance to choose between the
 * other two. OnClick then hands the purchase to ZQ_QuibPointManager, or starts a recharge that has
 * ConfirmToBuy as its follow-up. The item, count and coupon stay in the panel's fields from
 * Display on, and each later step reads them there.
 */
#include "trade/payments/points/ZQ_QuibPointPanel.h"

#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/lua/LuaState.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "script/LuaManager.h"
#include "trade/TradeScene.h"
#include "trade/payments/PaymentHelpers.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/payments/waiting/ZQ_InfullCommonPanel.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PanelSounds.h"

using namespace payments;

namespace {

constexpr int kLastItemForPoints = 30000;
constexpr int kItemNeverForTickets = 12314;

void RunChunk(const char* chunk) {
  // Without a script environment the chunk is skipped, so callers needn't check.
  if (LuaManager::HasEnv()) LuaManager::GetInstance().LuaEnv()->DoString(chunk);
}

// The scripts keep the lottery tickets. Nothing when they have no such model.
std::optional<int> TicketsHeld() {
  if (!LuaManager::HasEnv()) return std::nullopt;
  const LuaManager& scripts = LuaManager::GetInstance();
  const LuaTable tickets = scripts.TryGetLuaTable("ZQ_SarvoCoinModel");
  if (!tickets) return std::nullopt;
  // The table is the key by which ModelManager finds the live model; that model is then passed as
  // self to the table's own function.
  const Value model = scripts.GetLuaTable("ModelManager").GetFunction("GetModel")(tickets);
  return tickets.GetFunction("GetSarvoCoinNum")(model).As<int>();
}

}  // namespace

Ref<ZQ_QuibPointPanel> ZQ_QuibPointPanel::GetInstance() {
  REPLACEABLE();
  return PanelRecipe{"ZQ_QuibPointPanel", -500}.Instance(m_instance);
}

void ZQ_QuibPointPanel::Start() {
  REPLACEABLE(this);
  // Later calls return here, so the pages are looked up and hidden just once.
  if (std::exchange(m_bStarted, true)) return;
  m_bIncludeInactive = true;
  BasePanel::Start();
  buynode = gameObject->Find("buynode");
  fillnode = gameObject->Find("fillnode");
  couponsnode = gameObject->Find("couponsnode");
  cou_item = couponsnode->Find("cou_item");
  useGriud = couponsnode->Find<UIGrid>("useScrollView/grid");
  useScrollView = couponsnode->Find<UIScrollView>("useScrollView");
  cou_item->SetActive(false);
  ShowPage(nullptr);
  Hide();
}

void ZQ_QuibPointPanel::OnDisable() {
  REPLACEABLE(this);
  // The event doesn't depend on the button that closed the panel: nothing here tells a purchase
  // given up from a confirmed one.
  RunChunk("EventSystem.SendEvent('CancelInfull')");
  m_isJustShowKelvoSarvoCoinGiftPanel = false;
}

void ZQ_QuibPointPanel::DisplaySelf(int itemId) {
  REPLACEABLE(itemId);
  GetInstance()->Display(itemId);
}

void ZQ_QuibPointPanel::Display(int itemId) {
  REPLACEABLE(this, itemId);
  Display(itemId, 1);
}

void ZQ_QuibPointPanel::Display(int itemId, int productNum) {
  REPLACEABLE(this, itemId, productNum);
  // Display drops the callbacks of the previous use, so whoever wants some has to set them after
  // it.
  confirmCallBack = cancelCallBack = nullptr;
  m_iProductCount = productNum;
  m_iCurSelectCouponId = m_iCurSelectDisCount = 0;
  // The balance has to be read before DisplayCallBack, which compares it with the price.
  SetCurQuibPoint();
  m_itemId = itemId;
  // Item 30000 still costs points, and 30001 is the first to cost tickets. Tickets don't go with
  // coupons, so such an item skips the coupon page.
  m_isBuyWithSarvoCoin = itemId > kLastItemForPoints;
  if (!m_isBuyWithSarvoCoin && ZQ_PropManage::HasCouponsProp(itemId, productNum)) {
    ShowPage(couponsnode);
    Show();  // before the list is laid out, which passes over what is inactive
    SetCurCouponsProp(itemId, productNum);
  } else {
    DisplayCallBack();
    Show();
  }
  PlayPanelOpenSound();
}

void ZQ_QuibPointPanel::DisplayWithCallBack(int itemId, MessageCallBack confirm, MessageCallBack cancel) {
  REPLACEABLE(this, itemId, confirm, cancel);
  DisplayProductNumWithCallBack(itemId, 1, confirm, cancel);
}

void ZQ_QuibPointPanel::DisplayProductNumWithCallBack(int itemId, int productNum, MessageCallBack confirm,
                                                      MessageCallBack cancel) {
  REPLACEABLE(this, itemId, productNum, confirm, cancel);
  // Comes before the two assignments, as it would clear them.
  Display(itemId, productNum);
  confirmCallBack = confirm;
  cancelCallBack = cancel;
}

void ZQ_QuibPointPanel::DisplayAgain() {
  REPLACEABLE(this);
  // Starts afresh with the last item and count, without the coupon or callbacks chosen before.
  // After RefreshItemId it does nothing.
  if (m_itemId != kNoItem) Display(m_itemId, m_iProductCount);
}

void ZQ_QuibPointPanel::RefreshItemId() {
  REPLACEABLE(this);
  m_itemId = kNoItem;
}

int ZQ_QuibPointPanel::GetProductNum() {
  REPLACEABLE(this);
  return m_iProductCount;
}

void ZQ_QuibPointPanel::SetCurQuibPoint() {
  REPLACEABLE(this);
  // With nobody to hold points the balance counts as 0, and any item with a price appears to need
  // more.
  m_curQuibPoint = PointsHolder() ? PointsHolder()->m_iQuibPoint() : 0;
}

void ZQ_QuibPointPanel::DisplayCallBack() {
  REPLACEABLE(this);
  if (PaysWithTickets()) {
    if (!ChooseTicketPage()) return;
  } else {
    m_bNeedMoreQuibPoint =
        _quibPointHelper.NeedMoreQuibPoint(m_itemId, m_curQuibPoint, m_iProductCount, m_iCurSelectDisCount);
    ShowPage(m_bNeedMoreQuibPoint ? fillnode : buynode);
    m_bNeedMoreQuibPoint ? SetGetQuibPointText() : SetConfirmBuyText();
    if (m_bNeedMoreQuibPoint) {
      // Points from an earlier payment may still arrive while the top-up page is open, and
      // CountLatePoints then works out the page again.
      TradeScene::Current().PaymentWindow().TakeLatePoints({this, &ZQ_QuibPointPanel::CountLatePoints});
    }
  }
  Show();
}

void ZQ_QuibPointPanel::CountLatePoints(bool haveCome) {
  // Looks at the whole hierarchy, so a page that is active inside a closed panel doesn't count as
  // open.
  if (!haveCome || !fillnode->ActiveInHierarchy()) return;
  SetCurQuibPoint();
  DisplayCallBack();
}

bool ZQ_QuibPointPanel::PaysWithTickets() const { return m_isBuyWithSarvoCoin && m_itemId != kItemNeverForTickets; }

int ZQ_QuibPointPanel::PriceInPoints() const {
  // Multiplies before it divides, to keep the tenths: two units at 25 tenths give 50 / 10 = 5
  // points, where dividing first would give 4.
  return ZQ_InfullProfiles::GetInfullNum(m_itemId) * m_iProductCount / kTenthsPerYuan;
}

int ZQ_QuibPointPanel::NeedMoreSarvoCoin(int curSarvoCoinNum, int itemPrice) {
  REPLACEABLE(this, curSarvoCoinNum, itemPrice);
  // The result is what would be left, so a negative one is the shortfall: at 10 tickets a point,
  // 50 held against a price of 7 points give -20.
  return curSarvoCoinNum - itemPrice * kTicketsAPoint;
}

// False when the dialog has no page to show.
bool ZQ_QuibPointPanel::ChooseTicketPage() {
  const std::optional<int> held = TicketsHeld();
  if (!held) {
    Log::Error("ZQ_SarvoCoinModel is null");
    return false;
  }
  m_curSarvoCoinNum = *held;
  const int left = NeedMoreSarvoCoin(m_curSarvoCoinNum, PriceInPoints());
  m_isJustShowKelvoSarvoCoinGiftPanel = left < 0;
  if (left < 0) {
    OfferTickets(-left);
    return false;
  }
  ShowPage(buynode);
  SetConfirmBuyText();
  return true;
}

void ZQ_QuibPointPanel::OfferTickets(int shortfall) {
  // With this cleared, a later DisplayCallBack for the same item would take the way of points.
  m_isBuyWithSarvoCoin = false;
  ShowPage(nullptr);
  // The chunk's `...` receives the two arguments of the call below.
  const LuaFunction offer = LuaManager::GetInstance().LuaEnv()->Compile(R"(
      local offer = require('ZQ_SarvoCoinGiftBuyPanel')
      offer.ShowWithNum(WidgetManager.GetPanel(offer), ...))");
  // A shortfall smaller than one point still offers 1, never 0.
  offer(std::max(shortfall / kTicketsAPoint, 1), m_iCurSelectDisCount);
}

void ZQ_QuibPointPanel::ShowPage(const Ref<GameObject>& page) {
  // With no page given, nothing matches and all three are hidden.
  for (const Ref<GameObject>& each : {buynode, fillnode, couponsnode}) each->SetActive(each == page);
  // Comes after the switch, because the answer is read from the pages' own state.
  gameObject->Find("mask")->SetActive(CheckIsNeedShowMask());
}

bool ZQ_QuibPointPanel::CheckIsNeedShowMask() {
  REPLACEABLE(this);
  // Asks for each page's own state, so the mask is right even when a page is chosen before the
  // panel is shown.
  return std::ranges::any_of(std::array{buynode, fillnode, couponsnode},
                             [](const Ref<GameObject>& page) { return page && page->ActiveSelf(); });
}

void ZQ_QuibPointPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  PlayButtonSound();
  // Nobody pays for points first, and then hears that he may not have the item.
  const bool topsUp = pressed.Is(recommendAmount_button) || pressed.Is(otherAmount_button);
  // On a refusal the panel closes without running either callback.
  if (topsUp && !ZQ_QuibPointManager::GetInstance().CheckBeforeGetOrder(m_itemId)) return Hide();
  if (pressed.Is(close_button) || pressed.Is(close_button2) || pressed.Is(cou_close_button)) {
    Hide();
    cancelCallBack();
  } else if (pressed.Is(confirm_button) || pressed.Is(recommendAmount_button)) {
    // The action goes first, while the panel's choices are still those on the screen; the caller's
    // callback and the closing follow.
    pressed.Is(confirm_button) ? ConfirmToBuy() : GetMoreQuibPoint();
    confirmCallBack();
    Hide();
  } else if (pressed.Is(otherAmount_button)) {
    OpenPointsTab();
    confirmCallBack();
    RunChunk("if ZQ_LbLuaInfullPanel then ZQ_LbLuaInfullPanel.gameInfullItem = 0 end");
    Hide();
  } else if (pressed.Is(cou_confirm_button)) {
    ContinueWithCoupon();
  } else {
    // Whatever is none of the fixed buttons is taken for an entry in the coupon list.
    PressCoupon(pressed);
  }
}

void ZQ_QuibPointPanel::OpenPointsTab() {
  const Ref<ZQ_LbPlayerNode> inLobby = GDUtil::LobbyPlayerNode();
  // In the lobby the total comes from the lobby's player, elsewhere from the player's own record.
  const int total = inLobby ? inLobby->m_iTotalInfullNum : GDUtil::myPlay()->m_iInfullCountWithPoint;
  ZQ_ShopPanel::GetInstance()->Display(total, ZQ_ShopPanel::ShopPanelItem::QuibPoint);
}

void ZQ_QuibPointPanel::ConfirmToBuy() {
  REPLACEABLE(this);
  ZQ_QuibPointManager& manager = ZQ_QuibPointManager::GetInstance();
  // Count and coupon must be in the manager before the purchase starts, since the order's address
  // is built from them.
  manager.productCount = m_iProductCount;
  manager.couponId = m_iCurSelectCouponId;
  manager.BuyItemWithQuibPoint(m_itemId, {});
}

void ZQ_QuibPointPanel::GetMoreQuibPoint() {
  REPLACEABLE(this);
  WaitingWindow& window = TradeScene::Current().PaymentWindow();
  // Set before the recharge starts. When it runs, ConfirmToBuy reads the item, count and coupon
  // that the panel holds at that time, not those at the press.
  window.m_delOnQuibPointInfullSuccess = {this, &ZQ_QuibPointPanel::ConfirmToBuy};
  window.OnInfull(_quibPointHelper.m_iQuibPointItemId);
}
