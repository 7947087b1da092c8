/*
 * Fills the shop's gun and wing cards from rows of the sale tables and turns a click on the buy
 * button into a purchase or a renewal. Init finds the widgets through SetUp, keeps the row and
 * paints it with ShowRow; Refresh looks the row up again by its id and repaints, or destroys the
 * card when the row is gone. A click runs from OnClicked through OnClickBuyButton to Offer, which
 * either kind of card answers in its own way. Init has to come first, since painting and offering
 * read the stored row and the widgets.
 */
#include "trade/shop/CommodityGear.h"

#include "assets/AssetsUtil.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "engine/draw/Texture.h"
#include "engine/input/BoxCollider.h"
#include "engine/widgets/UITexture.h"
#include "script/lobby/LobbyScripts.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/shop/ZQ_ShopPanel.h"
#include "ui/dialogs/ShowAlert.h"
#include "ui/effects/UIEffectController.h"
#include "ui/kit/Widgets.h"

using namespace shop;

namespace {

// The wing card sends this item to the lobby's scripts instead of BuyForPoints or RenewForPoints.
constexpr int kTicketGift = 12314;
// The first gun's description opens to the right, where the strip's edge doesn't cut it.
constexpr Vec3 kBubbleOfFirstGun{260, 0, 0};
constexpr Vec3 kBubbleOfOtherGuns{33, 0, 0};

// Gives guns their background and wings their picture: id 7 asks for kz_shop_show7_png.
std::shared_ptr<Texture> StageOf(int gearId) {
  return AssetsUtil::GetAsset<Texture>(fmt::format("kz_shop_show{0}_png", gearId));
}

// Called before a first purchase; the renewals leave the recorded panel type as it is.
void ComeBackToGuns() { ZQ_InfullManager::GetInstance().lastInfullPanelType = ZQ_InfullManager::SHOP_GUN_PANEL; }

void BuyTicketGift() {
  RunLobbyScript("ModelManager.GetModel(require('ZQ_SarvoCoinModel')):SetBuyGiftNum(1)");
  // The id stands here as a literal and has to stay equal to kTicketGift.
  RunLobbyScript("ZQ_LbLuaInfullPanel.OnInfullCall(12314, 1)");
}

}  // namespace

// The struct holds references to the fields of the derived card, so assigning through it fills
// ArtilleryName or BarbetteName and the rest, although the struct itself is const.
void CommodityGear::SetUp(const ShopGearAttribute& row, ZQ_ShopPanel* panel) {
  const Widgets own = OwnWidgets();
  BuyButton = gameObject->Find("Shop_Button_Artillery");
  FunctionalSprite = gameObject->Find("Functional_Sprite");
  own.name = gameObject->Find<UISprite>("Title/Title_Sprite");
  own.brief = gameObject->Find<UILabel>("Brief_Label");
  own.describeButton = gameObject->Find("Describe_Btn");
  own.bubble = gameObject->Find("Describe");
  own.bubbleBackground = gameObject->Find<UISprite>("Describe/Describe_Background");
  own.description = gameObject->Find<UILabel>("Describe/Describe_Background/Describe_Content");
  own.validity = gameObject->Find("ValidPeriod");
  own.validityLabel = gameObject->Find<UILabel>("ValidPeriod/ValidPeriod_Label");
  own.price = gameObject->Find<UILabel>("Shop_Button_Artillery/Button_Label");
  mPanel = panel;
  // Set here and not in ShowTerms, so a Refresh repaints the card without changing its weight.
  SortWeight = row.SortIndex;
  // The bubble starts closed. This has to follow the search above, as there is no bubble to close
  // before it.
  CloseDescribePanel();
}

// Paints what both kinds show. The gun card may then write a sale's price and text over it, so
// this has to run first.
void CommodityGear::ShowTerms(const ShopGearAttribute& row, const std::string& namePrefix) {
  const Widgets own = OwnWidgets();
  ShowPicture(*own.name, namePrefix + std::to_string(row.iGunId));
  own.description->SetText(row.szDesrcibe);
  own.brief->SetText(row.szBrief);
  // An empty brief hides the label together with the sprite that goes with it.
  own.brief->SetVisible(!row.szBrief.empty());
  FunctionalSprite->SetActive(!row.szBrief.empty());
  // What is owned for good can't be bought or renewed, so the Owned_Label takes the place of the
  // button and no period is shown.
  const bool isOwnedForGood = IsOwnedForGood(row.iGunId);
  BuyButton->SetActive(!isOwnedForGood);
  gameObject->Find("Owned_Label")->SetActive(isOwnedForGood);
  // A period shows from 1 day up to one day less than kLeastDaysForEver. With 0 or less, or from
  // that limit on, the label stays hidden, though its text is still set.
  own.validity->SetActive(!isOwnedForGood && row.iValidPeriod >= 1 && row.iValidPeriod < rules::kLeastDaysForEver);
  own.validityLabel->SetText(fmt::format("有效期 {} 天", row.iValidPeriod));
  // Whoever has the item sees the price of a renewal, others that of the first purchase. Offer
  // asks the same question, so the price fits what the button does.
  own.price->SetText((ZQ_ShopPanel::HaveGunFun(row.iGunId) ? row.iRenewVVPointNum : row.iVVPointNum) / kTenthsPerYuan);
}

std::vector<Ref<GameObject>> CommodityGear::AddClickAction() {
  REPLACEABLE(this);
  // A card whose Init got no row has no button, and so nothing to click.
  if (!BuyButton) return {};
  // The card itself is in the list so that a click beside its buttons also reaches OnClicked,
  // which closes the bubble.
  return {gameObject, BuyButton, OwnWidgets().describeButton};
}

void CommodityGear::OpenDescribePanel() {
  REPLACEABLE(this);
  OwnWidgets().bubble->SetActive(true);
}

void CommodityGear::CloseDescribePanel() {
  REPLACEABLE(this);
  // OnDisable leads here too, even on a card that was never set up and has no bubble yet.
  if (const Ref<GameObject> bubble = OwnWidgets().bubble) bubble->SetActive(false);
}

// In a game the click ends with the alert: nothing is offered and the panel stays open.
void CommodityGear::OnClickBuyButton() {
  REPLACEABLE(this);
  if (Global::IsInZQGame()) return ShowAlert("请返回大厅购买哦!");
  Offer();
  PlayButtonSound();
  // The panel goes away whether Offer bought at once or just asked about a renewal.
  mPanel->SetVisible(false);
}

// The order must be that of the fields in Widgets. Neighbours such as the button and the bubble
// have the same type, so a swap would compile and fill the wrong fields.
CommodityGear::Widgets Commodity_Artillery::OwnWidgets() {
  return {ArtilleryName,
          ArtilleryBrief,
          ArtilleryDescribeButton,
          ArtilleryDescribeObj,
          ArtilleryDescribeBackground,
          ArtilleryDescribe,
          ArtilleryValidPeriodObj,
          ArtilleryValidPeriod,
          ArtilleryPrice};
}

void Commodity_Artillery::Init(std::shared_ptr<ShopGunAttribute> row, ZQ_ShopPanel* panel) {
  REPLACEABLE(this, row, panel);
  // Without a row the card is left with no widgets and no mAttribute.
  if (!row) return Log::Error("传入的炮台属性为空！！！！");
  SetUp(*row, panel);
  ArtillerySprite = gameObject->Find<UITexture>("Artillery_Sprite");
  ArtilleryBGSprite = gameObject->Find<UITexture>("Artillery_BG_Sprite");
  EffArtillery = gameObject->Find("Artillery_Eff");
  mAttribute = row;
  // Needs mAttribute from the line above, and sets the GunID from which the effect's name is built
  // below.
  ShowRow();
  // Not every gun needs an effect: for gun 5 the key is eff_shop_gun_5_prefab, and without such an
  // asset nothing is added. As this is done in Init and not in ShowRow, a Refresh adds no second
  // copy.
  if (const std::string effect = fmt::format("eff_shop_gun_{0}_prefab", GunID); AssetsUtil::ContainsKey(effect)) {
    AssetsUtil::Instantiate(effect, EffArtillery)->ResetLocal();
    EffArtillery->GetOrAdd<UIEffectController>()->Init();
  }
}

void Commodity_Artillery::ShowRow() {
  GunID = mAttribute->iGunId;
  ShowTerms(*mAttribute, "artillery_");
  // Comes after ShowTerms, whose price and brief it replaces.
  if (IsInSale(*mAttribute)) ShowDiscount();
  ArtilleryBGSprite->SetMainTexture(StageOf(GunID));
  ArtillerySprite->SetMainTexture(AssetsUtil::GetAsset<Texture>(fmt::format("kz_gun_{0}_png", GunID)));
  // Repeated at each repaint, because a new description may change the size of the background.
  RecalculationBoxCollider();
}

void Commodity_Artillery::ShowDiscount() {
  const bool isOwned = ZQ_ShopPanel::HaveGunFun(GunID);
  const ShopGunAttribute& row = *mAttribute;
  ArtilleryPrice->SetText((isOwned ? row.iDiscountRenewPrice : row.iDiscountPrice) / kTenthsPerYuan);
  // The discount is counted in tenths of the price: a value of 8 reads 限时8折, which means eight
  // tenths. The price named after it is the full one, for a renewal or a first purchase as the
  // player's case is.
  ArtilleryBrief->SetText(fmt::format("限时{}折，原价{}点券", row.iDiscountValue,
                                      (isOwned ? row.iRenewVVPointNum : row.iVVPointNum) / kTenthsPerYuan));
}

void Commodity_Artillery::Refresh() {
  REPLACEABLE(this);
  const auto row = FindRecord(ZQ_InfullProfiles::m_lisShopGunSaleAttribute, &ShopGunAttribute::iGunId, GunID);
  // A gun that has left the sale table takes its card with it.
  if (!row) return gameObject->Destroy();
  mAttribute = row;
  ShowRow();
}

// Fits the collider to the bubble's background. A size of 200 by 100 gives the centre (-100, -50),
// so the box reaches from the origin 200 to the left and 100 down.
void Commodity_Artillery::RecalculationBoxCollider() {
  REPLACEABLE(this);
  BoxCollider& box = *ArtilleryDescribeBackground->gameObject->GetOrAdd<BoxCollider>();
  box.size = Vec3(ArtilleryDescribeBackground->Size(), 0);
  box.center = box.size / -2.f;
}

void Commodity_Artillery::OpenDescribePanel() {
  REPLACEABLE(this);
  // Placed at each opening, by the ItemIndex the card has at that moment.
  ArtilleryDescribeBackground->gameObject->SetLocalPosition(ItemIndex == 0 ? kBubbleOfFirstGun : kBubbleOfOtherGuns);
  CommodityGear::OpenDescribePanel();
}

void Commodity_Artillery::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  // The button works as a switch: with the bubble open this test fails, and the line below closes
  // it. That relies on OnPressCom leaving the bubble alone when this button is pressed.
  if (go.Is(ArtilleryDescribeButton) && !ArtilleryDescribeObj->ActiveSelf()) return OpenDescribePanel();
  CloseDescribePanel();
  if (go.Is(BuyButton)) OnClickBuyButton();
}

void Commodity_Artillery::OnPressCom(GameObject& go) {
  REPLACEABLE(this, go);
  // Closed by its button's press, it would be opened again by the click.
  if (!go.Is(ArtilleryDescribeBackground) && !go.Is(ArtilleryDescribeButton)) CloseDescribePanel();
}

// A gun the player lacks is bought without a question. For one they have, the panel's discounted
// renewal goes first, and the plain question is asked if that isn't taken up.
void Commodity_Artillery::Offer() {
  const ShopGunAttribute& row = *mAttribute;
  if (!ZQ_ShopPanel::HaveGunFun(GunID)) {
    ComeBackToGuns();
    return BuyArtillery();
  }
  // True means that the panel has taken over the renewal, so no second question may follow.
  if (mPanel->OfferDiscountedRenewal(GunID)) return;
  const std::string text = fmt::format("是否要续费炮台[ffff00]{}[ffffff]{}天", row.szItemName, row.iValidPeriod);
  const Action forPoints(this, &Commodity_Artillery::RenewArtillery);
  // Gold is offered as a second way to pay if the row allows it and the function for it is set.
  // GoldCoinRenewArtillery calls that function without testing it again.
  if (!row.bIfMoneyRenew || !ZQ_ShopPanel::MoneyRenewGunFun) return OfferRenewal(text, forPoints);
  OfferRenewal(text, row.iRenewVVPointNum, row.iMoneyRenew, forPoints,
               {this, &Commodity_Artillery::GoldCoinRenewArtillery});
}

void Commodity_Artillery::BuyArtillery() {
  REPLACEABLE(this);
  BuyGun(*mAttribute);
}

void Commodity_Artillery::RenewArtillery() {
  REPLACEABLE(this);
  // A sale has an item id of its own for renewals. The sale is checked again here, when the player
  // confirms, and not taken from what the card showed.
  RenewForPoints(IsInSale(*mAttribute) ? mAttribute->iDiscountRenewItemId : mAttribute->iRenewItemId);
}

void Commodity_Artillery::GoldCoinRenewArtillery() {
  REPLACEABLE(this);
  // Renewing for gold uses the ordinary renewal item, during a sale as well.
  ZQ_ShopPanel::MoneyRenewGunFun(mAttribute->iRenewItemId);
}

// Here too the order is that of the fields in Widgets.
CommodityGear::Widgets Commodity_Barbette::OwnWidgets() {
  return {
      BarbetteName,     BarbetteBrief,          BarbetteDescribeButton, BarbetteDescribeObj, BarbetteDescribeBackground,
      BarbetteDescribe, BarbetteValidPeriodObj, BarbetteValidPeriod,    BarbettePrice};
}

void Commodity_Barbette::Init(std::shared_ptr<ShopGunBaseAttribute> row, ZQ_ShopPanel* panel) {
  REPLACEABLE(this, row, panel);
  if (!row) return Log::Error("传入的炮座属性为空！！！！");
  SetUp(*row, panel);
  BarbetteSprite = gameObject->Find<UITexture>("Barbette_Sprite");
  gameObject->Find("TicketExtraZs")->SetActive(row->bIsShowExtraTicketZsIcon);
  mAttribute = row;
  // Refresh finds the row by this id, and the ticket gift is recognised by it. The gun id serves
  // for ownership, pictures and the name.
  itemID = row->iItemId;
  ShowRow();
}

void Commodity_Barbette::ShowRow() {
  ShowTerms(*mAttribute, "barbette_");
  BarbetteSprite->SetMainTexture(StageOf(mAttribute->iGunId));
}

void Commodity_Barbette::Refresh() {
  REPLACEABLE(this);
  const auto row = FindRecord(ZQ_InfullProfiles::m_lisShopGunBaseAttribute, &ShopGunBaseAttribute::iItemId, itemID);
  if (!row) return gameObject->Destroy();
  mAttribute = row;
  ShowRow();
}

// Unlike the gun's, this button doesn't switch: a click on it opens the bubble, and a click
// elsewhere on the card closes it.
void Commodity_Barbette::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(BarbetteDescribeButton)) return OpenDescribePanel();
  CloseDescribePanel();
  if (go.Is(BuyButton)) OnClickBuyButton();
}

void Commodity_Barbette::Offer() {
  const ShopGunBaseAttribute& row = *mAttribute;
  // Tested before ownership, so the gift is never met with a question about renewal. RenewBarbette
  // passes it on to BuyTicketGift.
  if (itemID == kTicketGift) return RenewBarbette();
  if (ZQ_ShopPanel::HaveGunFun(row.iGunId)) {
    return OfferRenewal(
        fmt::format("是否要续费翅膀[ffff00]{}[ffffff]{}天", ZQ_PropManage::getItemName(row.iGunId), row.iValidPeriod),
        {this, &Commodity_Barbette::RenewBarbette});
  }
  ComeBackToGuns();
  BuyBarbette();
}

void Commodity_Barbette::BuyBarbette() {
  REPLACEABLE(this);
  itemID == kTicketGift ? BuyTicketGift() : BuyForPoints(itemID);
}

// Makes the same test as BuyBarbette, so the gift reaches the scripts by either way. Other wings
// are renewed under iRenewItemId, which is a separate field from the id they are bought under.
void Commodity_Barbette::RenewBarbette() {
  REPLACEABLE(this);
  itemID == kTicketGift ? BuyTicketGift() : RenewForPoints(mAttribute->iRenewItemId);
}
