/*
 * Paints the cards for gold, diamonds, points and the two gifts, and starts what their buttons
 * promise. Init finds the widgets and paints them. A click on a package's button starts the
 * purchase and then hides the panel, while the gifts send a request or open another panel. Refresh
 * repaints diamonds and points from their tables and destroys a card whose row is gone. The gold
 * card paints from its own copy of the model, which it replaces once a first purchase has been
 * reported.
 */
#include "trade/shop/CommodityPackages.h"

#include "app/util/GlobalMethod.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/UIAtlas.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/records/lobby/TaskRecords.h"
#include "net/session/GDUtil.h"
#include "platform/PlatformAPI.h"
#include "requests/ZQ_LbHttpMsgReq.h"
#include "trade/noble/ZQ_AristocraticGiftPanel.h"
#include "trade/payments/points/ZQ_QuibPointManager.h"
#include "trade/shop/HeartwarmingGift.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/kit/Widgets.h"

using namespace shop;

namespace {

// The gifts have no row with a SortIndex, so their weights are fixed, this one a step above the
// other.
constexpr float kWeightOfWarmHeart = 100;
constexpr float kWeightOfVipGift = 99;

// Hides the panel, then tells whoever opened it that a package was chosen. Diamonds and points
// leave this way; gold just hides the panel.
void LeaveWithChoice(ZQ_ShopPanel& panel) {
  panel.SetVisible(false);
  ZQ_ShopPanel::CloseFuncWithParam(ZQ_ShopPanel::kPackageChosen);
}

}  // namespace

void Commodity_GoldCoin::Init(const ShopPanel_Model::GoldCoin& row, const std::string& spriteName,
                              ZQ_ShopPanel* panel) {
  REPLACEABLE(this, row, spriteName, panel);
  BuyButton = gameObject->Find("Shop_Button");
  GoldCoin_Label = gameObject->Find<UILabel>("Title/GoldCoinCount_Label");
  GoldCoinDiscountsObj = gameObject->Find("Discounts");
  GoldCoinDiscountsLabel = gameObject->Find<UILabel>("Discounts/DiscountsCount_Label");
  GoldCoinRestrictionObj = gameObject->Find("Discounts/Restriction");
  GoldCoinPresentPercentObj = gameObject->Find("Discounts/PresentPercent");
  GoldCoinPresentPercentRateLabel = gameObject->Find<UILabel>("Discounts/PresentPercent/PresentPercentRate_Label");
  GoldCoinPrice = gameObject->Find<UILabel>("Shop_Button/Button_Label");
  GoldCoinSprite = gameObject->Find<UISprite>("GoldCoin_Sprite");
  ShowPicture(*GoldCoinSprite, spriteName);
  myPanel = panel;
  // Refresh paints from this copy and not from the row, so it has to be set first.
  goldCoinModel = row;
  Refresh();
}

// Turns a table row into the model that the other Init takes. The row holds the gold without its
// bonus and the bonus as a fraction; the model wants the gold with it and whole percents. 10000
// gold at 0.25 become 12500 and 25.
void Commodity_GoldCoin::Init(const InfullAttribute& row, const std::string& spriteName, ZQ_ShopPanel* panel) {
  REPLACEABLE(this, row, spriteName, panel);
  const int bonus = row.fPresentPercent * 100;
  // Multiplied in 64 bits: 20 million times 125 wouldn't fit into 32.
  const int64_t withBonus = int64_t{row.iMoneyNum} * (100 + bonus) / 100;
  Init(ShopPanel_Model::GoldCoin(row.iItemId, row.iPrice / kTenthsPerYuan, withBonus, row.iRestriction, 0, bonus,
                                 row.SortIndex),
       spriteName, panel);
}

void Commodity_GoldCoin::Refresh() {
  REPLACEABLE(this);
  // A negative bonus counts as none, which keeps the divisor below at 100 or more.
  const int bonus = std::max(goldCoinModel.GoldCoinGiveaways, 0);
  // Undoes the sum that includes the bonus: 12500 with 25 percent gives 12500 * 100 / 125 = 10000.
  // The title shows this plain amount, and the badge shows what comes on top.
  const int64_t gold = int64_t{goldCoinModel.GoldCoinNum} * 100 / (int64_t{bonus} + 100);  // without it
  GoldCoinPrice->SetText(goldCoinModel.GoldCoinPrice);
  GoldCoinSprite->MakePixelPerfect();
  itemID = goldCoinModel.GoldCoinItemID;
  SortWeight = goldCoinModel.SortIndex;
  GoldCoin_Label->SetText(ZQ_PropManage::getItemNumText(ZQ_PropManage::g_iVoskPoint, gold));
  // Both kinds of badge are cleared first, since the new model may call for the other kind or for
  // none.
  CloseDiscounts();
  // The first purchase outranks the percentage, so a card never shows both.
  if (goldCoinModel.GoldCoinIsFirstCharge) {
    SetGoldCoinRestriction(gold * Global::CLIENT_BET);
  } else if (bonus >= 1) {
    SetGoldCoinPresentPercent(gold * Global::CLIENT_BET, bonus);
  }
}

void Commodity_GoldCoin::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(BuyButton)) return;
  BuyForPoints(itemID);
  // The purchase is reported later, when the panel is already hidden. The callback takes itself
  // off the list once it has run.
  ZQ_QuibPointManager::GetInstance().QuibPointCallBack.Add({this, &Commodity_GoldCoin::QuibPointCallBack});
  myPanel->SetVisible(false);
}

// Called with the item that was bought, which needn't be this card's. The parameter hides the
// field of the same name, hence this->itemID.
void Commodity_GoldCoin::QuibPointCallBack(int itemID, int beforeTotalInfull, int afterTotalInfull, int64_t addMoney) {
  REPLACEABLE(this, itemID, beforeTotalInfull, afterTotalInfull, addMoney);
  if (itemID == this->itemID && goldCoinModel.GoldCoinIsFirstCharge) {
    // The shared model is changed before the row is read back, so the row that comes back no
    // longer promises the first purchase.
    ShopPanel_Model::SetGoldCoinState(itemID, false);
    // A row without a positive item id isn't used; the card then keeps what it shows.
    if (const auto row = ShopPanel_Model::GetCommodityGoldCoin(itemID); row.GoldCoinItemID > 0) {
      goldCoinModel = row;
      Refresh();
    }
  }
  PlatformAPI::ReportGameData();
  ZQ_QuibPointManager::GetInstance().QuibPointCallBack.Remove({this, &Commodity_GoldCoin::QuibPointCallBack});
}

// The badge for a first purchase names the whole amount once more. The count arrives without the
// bonus and already multiplied by CLIENT_BET.
void Commodity_GoldCoin::SetGoldCoinRestriction(int64_t count) {
  REPLACEABLE(this, count);
  OpenDiscounts();
  GoldCoinRestrictionObj->SetActive(true);
  GoldCoinDiscountsLabel->SetText(GlobalMethod::GetGoldNumString(count, ","));
}

void Commodity_GoldCoin::SetGoldCoinPresentPercent(int64_t count, int rate) {
  REPLACEABLE(this, count, rate);
  OpenDiscounts();
  GoldCoinPresentPercentObj->SetActive(true);
  GoldCoinPresentPercentRateLabel->SetText(fmt::format("+{0}%", rate));
  // Of 10000 at a rate of 25 the badge names 2500; the division drops any fraction.
  GoldCoinDiscountsLabel->SetText(GlobalMethod::GetGoldNumString(count * rate / 100, ","));
}

// Shows the common frame alone. The caller must switch on the part it wants inside it.
void Commodity_GoldCoin::OpenDiscounts() {
  REPLACEABLE(this);
  GoldCoinDiscountsObj->SetActive(true);
}

// Switches off the parts as well as the frame, or an old part would reappear the next time the
// frame opens.
void Commodity_GoldCoin::CloseDiscounts() {
  REPLACEABLE(this);
  CloseGoldCoinRestriction();
  CloseGoldCoinPresentPercent();
  GoldCoinDiscountsObj->SetActive(false);
}

void Commodity_GoldCoin::CloseGoldCoinRestriction() {
  REPLACEABLE(this);
  GoldCoinRestrictionObj->SetActive(false);
}

void Commodity_GoldCoin::CloseGoldCoinPresentPercent() {
  REPLACEABLE(this);
  GoldCoinPresentPercentObj->SetActive(false);
}

void Commodity_HeartwarmingGift::Init() {
  REPLACEABLE(this);
  // Found first, because the sprite and the label are searched for beneath it.
  GetButton = gameObject->Find("Shop_Button_NoPointCount");
  GetButtonSprite = GetButton->Find<UISprite>("Button_Front");
  GetButtonLabel = GetButton->Find<UILabel>("Button_Label");
  CheckHeartwarmingGiftState();
  SortWeight = kWeightOfWarmHeart;
}

// Changes the words and the tint by whether the gift is due today; the button itself stays in
// place.
void Commodity_HeartwarmingGift::CheckHeartwarmingGiftState() {
  REPLACEABLE(this);
  const bool isDue = heartwarming_gift::IsDue();
  GetButtonLabel->SetText(isDue ? "领取" : "已领取");
  GetButtonSprite->SetColor(Color::Rgb(isDue ? 0xffffff : 0xa97d9b));
}

void Commodity_HeartwarmingGift::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  // The label doesn't change here, but at the next CheckHeartwarmingGiftState.
  if (go.Is(GetButton)) ZQ_LbHttpMsgReq::GetAwardFuLiCenterReq(WelfareCenterReqDef::kWarmHeartGift);
}

void Commodity_VipGift::Init(ZQ_ShopPanel* panel) {
  REPLACEABLE(this, panel);
  BuyButton = gameObject->Find("Shop_Button");
  SortWeight = kWeightOfVipGift;
  // The parameter has the same name as the field.
  this->panel = panel;
}

void Commodity_VipGift::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(BuyButton)) return;
  panel->SetVisible(false);
  const Ref<ZQ_LbPlayerNode> player = GDUtil::KeptLobbyPlayer();
  // The noble gifts are opened with the days left on the player's card, so without a kept player
  // there is nothing to open them with.
  if (!player) return;
  ZQ_AristocraticGiftPanel::GetInstance()->Display(player->m_iMonthCardRemainDays, 0, {}, false);
  PlayButtonSound();
}

void Commodity_Diamond::Init(const InfullAttribute& row, const std::string& spriteName, ZQ_ShopPanel* panel) {
  REPLACEABLE(this, row, spriteName, panel);
  BuyButton = gameObject->Find("Shop_Button");
  DiamondName = gameObject->Find<UILabel>("Title/DiamondCount_Label");
  DiamondDiscountsObj = gameObject->Find("Discounts");
  DiamondDiscountsLabel = gameObject->Find<UILabel>("Discounts/DiscountsCount_Label");
  DiamondPresentPercentObj = gameObject->Find("Discounts/PresentPercent");
  DiamondPresentPercentRateLabel = gameObject->Find<UILabel>("Discounts/PresentPercent/PresentPercentRate_Label");
  DiamondPrice = gameObject->Find<UILabel>("Shop_Button/Button_Label");
  DiamondSprite = gameObject->Find<UISprite>("Diamond_Sprite");
  ShowPicture(*DiamondSprite, spriteName);
  myPanel = panel;
  ShowRow(row);
}

// Shared by Init and Refresh, so a changed row brings its new price, bonus and weight along.
void Commodity_Diamond::ShowRow(const InfullAttribute& row) {
  DiamondPrice->SetText(row.iPrice / kTenthsPerYuan);
  DiamondName->SetText(fmt::format("{}钻石", row.iMoneyNum));
  // The badge is closed explicitly, since the row shown before may have had a bonus.
  row.fPresentPercent > 0 ? SetDiamondPresentPercent(row.iMoneyNum, row.fPresentPercent) : CloseDiscounts();
  itemID = row.iItemId;
  SortWeight = row.SortIndex;
}

void Commodity_Diamond::Refresh() {
  REPLACEABLE(this);
  const auto row = FindRecord(ZQ_InfullProfiles::m_lisInfullGemAttribute, &InfullAttribute::iItemId, itemID);
  // A package that has left the table takes its card with it.
  row ? ShowRow(*row) : gameObject->Destroy();
}

void Commodity_Diamond::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(BuyButton)) return;
  BuyForPoints(itemID);
  LeaveWithChoice(*myPanel);
}

// Takes the rate as a fraction, unlike the gold card: 300 diamonds at 0.25 read +25% and ＋75.
void Commodity_Diamond::SetDiamondPresentPercent(float count, float rate) {
  REPLACEABLE(this, count, rate);
  OpenDiscounts();
  DiamondPresentPercentObj->SetActive(true);
  // Seven digits are all that a float has: with more, 0.15 would read 15.000001.
  DiamondPresentPercentRateLabel->SetText(fmt::format("+{:.7g}%", rate * 100));
  // Cut off before formatting, which would round: 51 at 0.25 is 12.75 and shows 12, not 13.
  DiamondDiscountsLabel->SetText(fmt::format("＋{:.0f}", std::trunc(count * rate)));
}

void Commodity_Diamond::OpenDiscounts() {
  REPLACEABLE(this);
  DiamondDiscountsObj->SetActive(true);
}

// Clears the part before the frame, as the gold card does.
void Commodity_Diamond::CloseDiscounts() {
  REPLACEABLE(this);
  CloseDiamondPresentPercent();
  DiamondDiscountsObj->SetActive(false);
}

void Commodity_Diamond::CloseDiamondPresentPercent() {
  REPLACEABLE(this);
  DiamondPresentPercentObj->SetActive(false);
}

void Commodity_QuibPoint::Init(const QuibPointItemAttribute& row, ZQ_ShopPanel* panel) {
  REPLACEABLE(this, row, panel);
  BuyButton = gameObject->Find("Shop_Button");
  QuibPointName = gameObject->Find<UILabel>("Title/QuibPointCount_Label");
  QuibPointPrice = gameObject->Find<UILabel>("Shop_Button/Button_Label");
  QuibPointSprite = gameObject->Find<UISprite>("QuibPoint_Sprite");
  QuibPointSprite->MakePixelPerfect();
  myPanel = panel;
  SortWeight = row.SortIndex;
  ShowRow(row);
}

void Commodity_QuibPoint::ShowRow(const QuibPointItemAttribute& row) {
  // The price is shown as the row has it, without the division that gold and diamonds need.
  QuibPointPrice->SetText(fmt::format("{}元", row.price));
  QuibPointName->SetText(row.name);
  itemID = row.itemId;
  // Just stored here; the picture itself is set through ChangeSprite.
  SpriteIndex = row.spriteIndex;
}

void Commodity_QuibPoint::Refresh() {
  REPLACEABLE(this);
  const auto row = ZQ_InfullProfiles::GetQuibPointItemAttribute(itemID);
  row ? ShowRow(*row) : gameObject->Destroy();
}

void Commodity_QuibPoint::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  if (!go.Is(BuyButton)) return;
  // Points are paid for with money, so this goes through the panel's InfullFun and not through
  // BuyForPoints.
  ZQ_ShopPanel::InfullFun(itemID);
  LeaveWithChoice(*myPanel);
}

// Looks the name up in the atlas first, so an unknown one is logged and the old picture stays.
// Before Init there is no sprite, which ends in the same log line.
void Commodity_QuibPoint::ChangeSprite(const std::string& spriteName) {
  REPLACEABLE(this, spriteName);
  const auto atlas = QuibPointSprite ? QuibPointSprite->Atlas() : nullptr;
  if (!atlas || !atlas->GetSprite(spriteName)) return Log::Error("设置图片失败！！{}", spriteName);
  QuibPointSprite->SetSpriteName(spriteName);
}
