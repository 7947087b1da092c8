/*
 * Offers the month card on a gold tab and the week card on a silver tab, with the days that are
 * left of each. Display fills the gold page at once from its argument and asks the server about
 * the silver one; the reply arrives in DisplaySilver(const Bytes&), which chooses between the
 * regular and the newcomer page. SelectTab keeps the two gold amounts in step with the tab and the
 * visible silver page. BuySuccessCallBack relies on that when it presents a purchase, and so
 * selects the tab of the bought item first.
 */
#include "trade/noble/ZQ_AristocraticGiftPanel.h"

#include "app/sound/PlaySound.h"
#include "app/util/TimeUtil.h"
#include "data/ServerDay.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/LoginSwitches.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/NobleGifts.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/RecordReader.h"
#include "net/records/lobby/InventoryKinds.h"
#include "net/records/lobby/NobleRecords.h"
#include "net/records/lobby/ShopRecords.h"
#include "net/records/lobby/ZQ_LbMsgType.h"
#include "net/session/GDUtil.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/shop/ShopHelpers.h"
#include "ui/dialogs/UINewGetAwardPanel.h"
#include "ui/framework/PanelRecipe.h"
#include "ui/kit/PropSlots.h"

using namespace shop;

namespace {

using Props = ZQ_PropManage;

constexpr int kDiscountCard = Props::m_sc_i2GoldAristocraticCardID;
constexpr int kOtherNobleItem = 11801;
constexpr const char* kFanfare = "gui_zu_libao";
constexpr double kClosingSeconds = 0.3;
// Has to match the items item0 to item4 that BindAwards looks up on both silver pages.
constexpr int kWeekAwards = 5;

constexpr Vec3 kButtonAlone{225, -222, 0};
constexpr Vec3 kButtonBesideDays{302, -222, 0};
// On the buy button.
constexpr Vec3 kCaptionAlone{0, 3, 0};
constexpr Vec3 kPriceAt{28, 3, 0};
constexpr Vec3 kIconAt{-32, 2, 0};
constexpr Vec3 kDiscountPriceAt{56, 3, 0};
constexpr Vec3 kDiscountIconAt{-42, 2, 0};

bool HoldsGoodCard(FactoryPlayerNode& player) {
  const PropInfoDef* card = player.GetPropIDInfo(kDiscountCard);
  // A card counts only while some are left and its end lies later than the server's present time,
  // so setting iLastTime to 0 makes it invalid.
  return card && card->iPropNum > 0 && card->iLastTime > TimeUtil::serverRealTimeStamp();
}

bool HoldsDiscountCard() {
  const Ref<ZQ_LbPlayerNode> lobby = GDUtil::KeptLobbyPlayer();
  // The card may be known to the kept lobby player or to the present one, and either is enough.
  // The lobby player can be null, hence the check before he is used.
  return (lobby && HoldsGoodCard(*lobby)) || HoldsGoodCard(*GDUtil::myPlay());
}

}  // namespace

Ref<ZQ_AristocraticGiftPanel> ZQ_AristocraticGiftPanel::GetInstance() {
  const bool isNew = !m_instance;
  PanelRecipe{"ZQ_AristocraticGiftPanel", -80}.Instance(m_instance);
  // Only the call that creates the panel fills it here. Later calls return it with what it already
  // shows.
  if (isNew && m_instance) m_instance->Init(iMonthCardRemainDays, iInfullNum);
  return m_instance;
}

bool ZQ_AristocraticGiftPanel::CheckIsActive() {
  REPLACEABLE();
  return m_instance && m_instance->gameObject->ActiveInHierarchy();
}

bool ZQ_AristocraticGiftPanel::isAristocraticBuyItemId(int itemId) {
  REPLACEABLE(itemId);
  return global_data::IsOneOf(
      itemId, {rules::kWeekCardItem, kOtherNobleItem, Props::g_iDiscountMonthCardPackage, Props::g_iMonthCardPackage});
}

void ZQ_AristocraticGiftPanel::Start() {
  REPLACEABLE(this);
  // The binding below must run once only: BindAwards appends to its lists, and a second run would
  // leave ten entries where five are expected.
  if (!StartOnce(Grow{}, Fade{.method = kLinear})) return;
  Hide();
  btnClose = gameObject->Find("root/btn_close");
  btnSelectGold = gameObject->Find("root/btn_select_gold");
  btnSelectSilver = gameObject->Find("root/btn_select_silver");
  labTipSilver = btnSelectSilver->Find<UILabel>("lab");
  // The page is bound before its button is used, since BindPage is what finds btnCrg and
  // goGoldPanel for the lines below.
  BindPage(GoldPage(), "root/gold");
  labCrg = btnCrg->Find<UILabel>("lab");
  labCrg_zk = btnCrg->Find<UILabel>("lab_zk");
  goNormalGoldTitle = goGoldPanel->Find("title");
  goDiscountGoldTitle = goGoldPanel->Find("title_zk");

  goSilverPanel = gameObject->Find("root/silver");
  BindPage(SilverNormalPage(), "root/silver/silver_normal");
  BindPage(SilverNewerPage(), "root/silver/silver_newer");
  labCrgSilverNormal = btnCrgSilverNormal->Find<UILabel>("lab");
  BindAwards({lisLabAwardSilverNormal, lisSprAwardSilverNormal, lisTransAwardSilverNormal}, *goSilverNormalPanel);
  BindAwards({lisLabAwardSilverNewer, lisSprAwardSilverNewer, lisTransAwardSilverNewer}, *goSilverNewerPanel);
  for (const auto& button : {btnClose, btnSelectGold, btnSelectSilver}) AddClick(button);
  // Neither silver page is shown until a reply has said which one applies to this player.
  goSilverNormalPanel->SetActive(false);
  goSilverNewerPanel->SetActive(false);
  // Comes after the binding because SelectTab switches both tab objects and looks at the newcomer
  // page.
  SelectTab(kSilver);
}

ZQ_AristocraticGiftPanel::Page ZQ_AristocraticGiftPanel::GoldPage() {
  return {goGoldPanel, btnCrg, sprQuibPointGold, goLeftDay, labLeftPart, labNumPart, labRightPart};
}

ZQ_AristocraticGiftPanel::Page ZQ_AristocraticGiftPanel::SilverNormalPage() {
  return {goSilverNormalPanel,     btnCrgSilverNormal,     sprQuibPointSilverNormal, goLeftDaySilverNormal,
          labLeftPartSilverNormal, labNumPartSilverNormal, labRightPartSilverNormal};
}

ZQ_AristocraticGiftPanel::Page ZQ_AristocraticGiftPanel::SilverNewerPage() {
  return {goSilverNewerPanel,     btnCrgSilverNewer,     sprQuibPointSilverNewer, goLeftDaySilverNewer,
          labLeftPartSilverNewer, labNumPartSilverNewer, labRightPartSilverNewer};
}

void ZQ_AristocraticGiftPanel::BindPage(Page page, std::string_view path) {
  // Page is handed over by value, but its fields stand for the panel's own members, so these
  // assignments set the members listed in GoldPage and its two siblings. All three pages must use
  // the same child names.
  page.object = gameObject->Find(path);
  page.buyButton = page.object->Find("btn_crg");
  page.pointIcon = page.buyButton->Find<UISprite>("spr2");
  page.daysRow = page.object->Find("lab_dayleft");
  page.beforeDays = page.daysRow->Find<UILabel>("lab_left");
  page.days = page.daysRow->Find<UILabel>("lab_num");
  page.afterDays = page.daysRow->Find<UILabel>("lab_right");
  AddClick(page.buyButton);
}

void ZQ_AristocraticGiftPanel::BindAwards(Awards awards, const GameObject& page) {
  // Slot i of each list belongs to item i of the template, which is how ShowWeekAward finds its
  // label and picture.
  for (int slot = 0; slot < kWeekAwards; ++slot) {
    const Ref<GameObject> item = page.Find(fmt::format("awards/item{}", slot));
    awards.counts.push_back(item->Find<UILabel>("lab_num"));
    awards.pictures.push_back(item->Find<UISprite>("Sprite"));
    awards.words.push_back(item->Find("lab_word"));
  }
}

void ZQ_AristocraticGiftPanel::Init(int iMonthCardRemainDays, int iInfullNum) {
  REPLACEABLE(this, iMonthCardRemainDays, iInfullNum);
  ShowGoldPage(iMonthCardRemainDays);
}

void ZQ_AristocraticGiftPanel::Display(int iMonthCardRemainDays, int iInfullNum, MessageCallBack closeFunc,
                                       bool IsSelectMonthCard) {
  REPLACEABLE(this, iMonthCardRemainDays, iInfullNum, closeFunc, IsSelectMonthCard);
  ShowGoldPage(iMonthCardRemainDays);
  // Remembers the present day, so that Update does not take time spent closed for a change of day
  // while the panel is open.
  day_ = ServerDay::End();
  m_isSelectMonthCard = IsSelectMonthCard;
  SelectTab(IsSelectMonthCard ? kGold : kSilver);
  EnterScene();
  PlayPanelOpenSound();
  // The flag is set on the first display, and later ones open without the fanfare.
  if (!std::exchange(m_bHasPlayUIGuide, true)) PlaySound(kFanfare);
  // An empty callback does not replace one that is still waiting.
  if (closeFunc) m_CloseFunc = closeFunc;
  // The reply comes later. Until then the silver tab shows what the previous reply left, or no
  // page at all.
  DisplaySilver();
}

// A purchase is presented by the tab and its gold, so they only ever change together with the page.
void ZQ_AristocraticGiftPanel::SelectTab(Tab tab) {
  m_curSelectType = tab;
  goGoldPanel->SetActive(tab == kGold);
  goSilverPanel->SetActive(tab == kSilver);
  // The visible page decides which card's gold applies, so a page has to be switched before this
  // method is called. DisplaySilver does so and then selects the same tab again.
  const rules::NobleGold& ofSilver =
      goSilverNewerPanel->ActiveSelf() ? rules::kGoldOfNewcomerCard : rules::kGoldOfWeekCard;
  const rules::NobleGold& coins = tab == kGold ? rules::kGoldOfMonthCard : ofSilver;
  m_iDayRewardCoinNum = coins.daily;
  m_iBuyGiftRewardBasicCoinNum = coins.atPurchase;
}

void ZQ_AristocraticGiftPanel::CheckHasDiscount() {
  REPLACEABLE(this);
  // Either the flag set for this opening or a valid discount card lowers the price.
  m_bHasDiscount = hasDiscount || HoldsDiscountCard();
  goDiscountGoldTitle->SetActive(m_bHasDiscount);
  goNormalGoldTitle->SetActive(!m_bHasDiscount);
  sprQuibPointGold->gameObject->SetLocalPosition(m_bHasDiscount ? kDiscountIconAt : kIconAt);
  labCrg_zk->SetVisible(m_bHasDiscount);
  // Without a discount the normal price is not written here. ShowGoldPage calls ShowOffer right
  // afterwards, which sets the caption and its place in both cases.
  if (!m_bHasDiscount) return;
  labCrg_zk->SetText("[s]28[/s]");
  labCrg->SetText("6");
  labCrg->gameObject->SetLocalPosition(kDiscountPriceAt);
}

// Each card has a day less.
void ZQ_AristocraticGiftPanel::Update() {
  // The end of the server day serves as the mark of the day: as long as it stays the same nothing
  // happens, and once it moves the pages are brought up to date.
  if (std::exchange(day_, ServerDay::End()) == ServerDay::End()) return;
  // The month card is counted down here and stops at 0, so a card on its last day goes from 1 to 0
  // and the page offers it for sale again. The week card's days are asked from the server instead.
  ShowGoldPage(std::max(daysOfMonthCard_ - 1, 0));
  ZQ_LbHttpMsgReq::AskQuietly(ZQ_LbMsgType::HANDLE_INFULL_WEEK_PACKAGE, WeekCardInfoReqDef{});
}

void ZQ_AristocraticGiftPanel::ShowGoldPage(int daysLeft) {
  daysOfMonthCard_ = daysLeft;
  // Must precede ShowOffer, whose price and position depend on m_bHasDiscount.
  CheckHasDiscount();
  ShowOffer(GoldPage(), *labCrg, daysLeft, m_bHasDiscount ? "6" : "28", m_bHasDiscount ? kDiscountPriceAt : kPriceAt);
  // CheckHasDiscount may have shown the crossed-out price, which has no place beside the renewal
  // caption.
  if (daysLeft >= 1) labCrg_zk->SetVisible(false);
}

// A card that is held is offered for renewal, without its price.
void ZQ_AristocraticGiftPanel::ShowOffer(Page page, UILabel& caption, int daysLeft, const std::string& price,
                                         Vec3 priceAt) {
  // With 5 days left the button moves to x = 302 to make room for the days row, loses its icon and
  // reads as a renewal. With 0 days it stands at x = 225 with icon and price, and the row is
  // hidden.
  const bool isHeld = daysLeft >= 1;
  page.buyButton->SetLocalPosition(isHeld ? kButtonBesideDays : kButtonAlone);
  page.pointIcon->SetVisible(!isHeld);
  caption.SetText(isHeld ? "立即续费" : price);
  caption.gameObject->SetLocalPosition(isHeld ? kCaptionAlone : priceAt);
  page.daysRow->SetActive(isHeld);
  ShowDays(page, daysLeft);
}

void ZQ_AristocraticGiftPanel::ShowDays(Page page, int daysLeft) {
  // The number is set before the row is laid out, because the layout measures the label's width.
  page.days->SetText(daysLeft);
  FormatLeftDay(*page.beforeDays, *page.days, *page.afterDays);
}

void ZQ_AristocraticGiftPanel::FormatLeftDay(UILabel& left, UILabel& mid, UILabel& right) {
  REPLACEABLE(this, left, mid, right);
  constexpr int kGap = 3;
  // Lays the three labels side by side around x = 0, taking a label's position as its left edge.
  // Widths of 60, 20 and 40 make 126 with the two gaps, so the labels start at -63, 0 and 23 and
  // the last one ends at 63.
  int x = -(left.Width() + mid.Width() + right.Width() + 2 * kGap) / 2;
  for (UILabel* label : {&left, &mid, &right}) {
    label->gameObject->SetLocalPosition({x, 0, 0});
    x += label->Width() + kGap;
  }
}

void ZQ_AristocraticGiftPanel::DisplaySilver() {
  REPLACEABLE(this);
  ZQ_LbHttpMsgReq::SendWeekCardInfoReq();
}

void ZQ_AristocraticGiftPanel::DisplaySilver(const Bytes& pMsg) {
  REPLACEABLE(this, pMsg);
  const auto reply = RecordReader(pMsg).ReadWhole<WeekCardInfoResDef>();
  // A reply that cannot be read whole changes nothing, and the page stays as it was.
  if (!reply) return;
  // ShowWeekAward appends to both lists, so they are emptied first; otherwise a second reply would
  // double the extra props.
  m_listExtraPropIds.clear();
  m_listExtraPropNums.clear();
  for (int i = 0; i < std::ssize(reply->iPropIds); ++i) ShowWeekAward(i, reply->iPropIds[i], reply->iPropNums[i]);
  // Marks the next week card as a renewal, for which BuySuccessCallBack adds no extra props.
  if (reply->iLeftDays >= 1) m_bIsHasLastDay = true;
  ShowSilverPanel(reply->iShowType, reply->iLeftDays);
  // The tab stays the same, but its gold has to be taken anew, now that ShowSilverPanel may have
  // switched between the newcomer and the regular page.
  SelectTab(m_curSelectType == kGold ? kGold : kSilver);
}

// The template has the pictures of gold and diamonds, and the gold of each edition.
void ZQ_AristocraticGiftPanel::ShowWeekAward(int slot, int propId, int count) {
  if (propId == Props::g_iVoskPoint) return;
  // Both pages are filled, since which of them will be seen is settled only afterwards by
  // ShowSilverPanel.
  for (const auto* counts : {&lisLabAwardSilverNormal, &lisLabAwardSilverNewer})
    counts->at(slot)->SetText("x" + Props::getItemNumText(propId, count));
  // Ids up to that of the red gem keep the template's picture and get only a new count. Higher ids
  // also get their picture and are remembered as extra props for the purchase.
  if (propId <= Props::g_iRedGemID) return;
  for (const auto* pictures : {&lisSprAwardSilverNormal, &lisSprAwardSilverNewer})
    ShowPropPicture(*pictures->at(slot), fmt::format("prop_{}", propId));
  m_listExtraPropIds.push_back(propId);
  m_listExtraPropNums.push_back(count);
}

void ZQ_AristocraticGiftPanel::ShowSilverPanel(int iShowType, int iLeftDays) {
  REPLACEABLE(this, iShowType, iLeftDays);
  using enum WeekCardInfoResDef::ShowType;
  // An unknown type leaves the tab's caption and both pages untouched.
  if (iShowType < kNewcomerOnSale || iShowType > kRegular) return;
  const bool isRegular = iShowType == kRegular;
  labTipSilver->SetText(isRegular ? "白银贵族" : "新手贵族");
  goSilverNormalPanel->SetActive(isRegular);
  goSilverNewerPanel->SetActive(!isRegular);
  if (isRegular) return ShowOffer(SilverNormalPage(), *labCrgSilverNormal, iLeftDays, "12", kPriceAt);
  // Unlike the regular card, a newcomer card that is held cannot be renewed here: the buy button
  // gives way to the days left.
  const bool isHeld = iShowType == kNewcomerHeld;
  btnCrgSilverNewer->SetActive(!isHeld);
  goLeftDaySilverNewer->SetActive(isHeld);
  ShowDays(SilverNewerPage(), isHeld ? iLeftDays : 0);
}

void ZQ_AristocraticGiftPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(btnCrg)) {
    // For a returning player the check itself opens the other offer, so all that is left to do
    // here is to close.
    CheckIsRegressionUser() ? Close() : BuyMonthCard();
  } else if (go.Is(btnCrgSilverNormal) || go.Is(btnCrgSilverNewer)) {
    Buy(rules::kWeekCardItem);
  } else if (go.Is(btnClose)) {
    Close();
  } else if (go.Is(btnSelectGold) || go.Is(btnSelectSilver)) {
    SelectTab(go.Is(btnSelectGold) ? kGold : kSilver);
  }
}

// The scripts have an offer of their own for a player who comes back after a long time.
bool ZQ_AristocraticGiftPanel::CheckIsRegressionUser() {
  REPLACEABLE(this);
  // The lobby is asked about first, so the kept lobby player is only used there. A player whose
  // month card is still running is not sent to the scripts' offer.
  if (!Global::IsInLobby() || !Global::ifLoginParams3[login_switches::kReturningPlayer] ||
      GDUtil::KeptLobbyPlayer()->m_iMonthCardRemainDays > 0)
    return false;
  RunLobbyScript("EventSystem.SendEvent('GO_TO_LUA_REGRESSION')");
  return true;
}

void ZQ_AristocraticGiftPanel::BuyMonthCard() {
  ZQ_InfullManager::GetInstance().lastInfullPanelType = ZQ_InfullManager::MONTHCARD_PANEL;
  // Registered before the purchase begins, so that its result cannot be missed. m_bHasDiscount is
  // used rather than hasDiscount because it also covers a discount card the player holds.
  if (m_bHasDiscount)
    ZQ_QuibPointManager::GetInstance().QuibPointCallBack.AddOnce({this, &ZQ_AristocraticGiftPanel::QuibPointCallBack});
  Buy(m_bHasDiscount ? Props::g_iDiscountMonthCardPackage : Props::g_iMonthCardPackage);
  // Cleared once the item has been chosen, whether or not the purchase is completed.
  hasDiscount = false;
}

void ZQ_AristocraticGiftPanel::Buy(int itemId) { InfullFun(itemId, {this, &ZQ_AristocraticGiftPanel::LeaveScene}, {}); }

void ZQ_AristocraticGiftPanel::Close() {
  hasDiscount = false;
  PlayPanelCloseSound();
  LeaveScene();
  // The close callback waits 0.3 seconds, which gives the panel time to leave.
  Reschedule(&ZQ_AristocraticGiftPanel::OnClose, kClosingSeconds);
  ZQ_InfullManager::AnnounceWindowClosed();
  StopSound(kFanfare);
}

void ZQ_AristocraticGiftPanel::OnClose() {
  REPLACEABLE(this);
  m_isSelectMonthCard = false;
  // Emptied before it is called, so that a callback which opens the panel again can leave a new
  // one behind.
  std::exchange(m_CloseFunc, {})();
}

void ZQ_AristocraticGiftPanel::BuySuccessCallBack(int64_t AddMoney, int iAddRedGem, bool isVipUp,
                                                  bool isNeedUpdateGoldData) {
  REPLACEABLE(this, AddMoney, iAddRedGem, isVipUp, isNeedUpdateGoldData);
  // Another tab may have been opened since.
  SelectTab(ZQ_QuibPointManager::GetInstance().lastItemId == rules::kWeekCardItem ? kSilver : kGold);
  const int coins = m_iBuyGiftRewardBasicCoinNum + m_iDayRewardCoinNum;
  std::vector<int> ids{Props::g_iVoskPoint, Props::g_iRedGemID};
  std::vector<int> counts{coins, iAddRedGem};
  if (m_curSelectType == kGold) {
    if (const Ref<ZQ_LbPlayerNode> player = GDUtil::KeptLobbyPlayer())
      player->m_iMonthCardRemainDays += rules::kMonthCardDays;
    // The days are kept in three places, the lobby player, this panel and the globals, and all of
    // them have to grow together.
    iMonthCardRemainDays += rules::kMonthCardDays;
    Global::g_iMonthCardRemainDays += rules::kMonthCardDays;
  } else if (!m_bIsHasLastDay) {
    // Ids and counts are paired by index, and the shorter list sets the limit. Only a first week
    // card gets here; a renewal brings just the gold and gems.
    for (size_t i = 0; i < std::min(m_listExtraPropIds.size(), m_listExtraPropNums.size()); ++i) {
      ids.push_back(m_listExtraPropIds[i]);
      counts.push_back(m_listExtraPropNums[i]);
      if (Global::IsInLobby()) GDUtil::myPlay()->AddProp(ids.back(), counts.back(), 0, 0);
    }
  }
  const Action countUp(&ZQ_QuibPointManager::GetInstance(), &ZQ_QuibPointManager::OnVipLevUp);
  UINewGetAwardPanel::GetInstance().MultiAddPercentDisplay(
      ids, counts, isVipUp ? countUp : Action(), {kBonusCoinPurchase, kBonusNobleGift},
      {m_iBuyGiftRewardBasicCoinNum, m_iDayRewardCoinNum}, coins, payments::AwardCount(AddMoney), iAddRedGem,
      isNeedUpdateGoldData);
}

// The discounted purchase may have been given up, and the next one be of something else.
void ZQ_AristocraticGiftPanel::QuibPointCallBack(int itemID, int beforeTotalInfull, int afterTotalInfull,
                                                 int64_t addMoney) {
  REPLACEABLE(this, itemID, beforeTotalInfull, afterTotalInfull, addMoney);
  // Removed whatever was bought, so that a callback left from an abandoned purchase does not
  // linger after the next one.
  ZQ_QuibPointManager::GetInstance().QuibPointCallBack.Remove({this, &ZQ_AristocraticGiftPanel::QuibPointCallBack});
  if (itemID != Props::g_iDiscountMonthCardPackage) return;
  // In the lobby the props are simply asked for again. Elsewhere the used card is invalidated by
  // hand in both places that HoldsDiscountCard looks at: its end is set to 0 for the lobby player,
  // and it is erased for the present one. The next CheckHasDiscount then no longer finds it.
  if (Global::IsInLobby()) return ZQ_LbHttpMsgReq::SendGetPropAndEquipmentReq(inventory::kProps);
  if (PropInfoDef* card = GDUtil::KeptLobbyPlayer() ? GDUtil::KeptLobbyPlayer()->GetPropIDInfo(kDiscountCard) : nullptr)
    card->iLastTime = 0;
  GDUtil::myPlay()->m_dicUserProp.erase(kDiscountCard);
}

void ZQ_AristocraticGiftPanel::Infull(int iInfullNum) { REPLACEABLE(this, iInfullNum); }

void ZQ_AristocraticGiftPanel::AddMsgDispatch() { REPLACEABLE(this); }
