/*
 * Builds and runs the tabs of the shop, with a strip of commodity cards for each. A derived `Init`
 * loads its templates and only then calls the base one, which makes the grid, has
 * `CreateCommodity` fill it through `Append`, sorts the cards and hides the strip until its tab is
 * clicked. A click makes a tab show or hide itself, or is handed on to its cards. `CommodityList`
 * runs through all these steps and may hold cards that have destroyed themselves, so the base
 * class loops over `Living` instead.
 */
#include "trade/shop/ShopItemBase.h"

#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "assets/AssetsUtil.h"
#include "data/global/GlobalHelpers.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Guns.h"
#include "engine/content/Template.h"
#include "engine/host/Preferences.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/layout/UIGrid.h"
#include "script/LuaManager.h"
#include "trade/TradeScene.h"
#include "trade/shop/CommodityGear.h"
#include "trade/shop/CommodityPackages.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/shop/ZQ_ShopPanel.h"

using namespace shop;

namespace {

using Tables = ZQ_InfullProfiles;

// Holds 1 once the user has opened the gun tab during a sale; 0 lets the red dot show.
constexpr const char* kDiscountSeenKey = "Have_Shown_Discount_Red_Dot_";
constexpr float kWidthOfWings = 310;
constexpr float kShiftOfPackages = -10;

bool HasUnseenDiscount() {
  return Global::IsInLobby() && !Global::GetShopDiscountLeftTime().empty() &&
         Preferences::GetInt(global_data::UserKey(kDiscountSeenKey)) == 0;
}

}  // namespace

// Kind `GoldCoin` gives the key `Shop_Commodity_GoldCoin_prefab`. A missing one leaves `into`
// empty and returns false, which keeps the caller from the base `Init`.
bool ShopItemBase::LoadTemplate(std::shared_ptr<Template>& into, std::string_view goods, std::string_view kind) {
  const std::string key = fmt::format("Shop_Commodity_{}_prefab", kind);
  into = AssetsUtil::ContainsKey(key) ? AssetsUtil::GetAsset<Template>(key) : nullptr;
  if (!into) Log::Error("找{}预制体(Shop_Commodity_{})没有找到！", goods, kind);
  return into != nullptr;
}

bool ShopItemBase::TakePanel() {
  byShopPanel = MyPanel;
  if (!MyPanel) Log::Error("GoldCoinItem中传入的Panel必须为ZQ_ShopPanel.");
  return bool(MyPanel);
}

// Cards enter `CommodityList` in order of creation, which settles ties in the later sort. The
// returned reference is to the component and not to the list's element, so growth of the list
// doesn't affect it. The caller still has to `Init` the card.
template <class Commodity>
Commodity& ShopItemBase::Append(const Template& prefab, GameObject& grid) {
  const Ref<GameObject> object = prefab.Instantiate(&grid);
  object->ResetLocal();
  const Ref<Commodity> commodity = object->Add<Commodity>();
  CommodityList.push_back(commodity);
  return *commodity;
}

// A copy, so a callback that changes `CommodityList` doesn't upset the loop of the caller.
std::vector<Ref<Commodity_Base>> ShopItemBase::Living() const {
  std::vector<Ref<Commodity_Base>> living = CommodityList;
  std::erase_if(living, [](const Ref<Commodity_Base>& commodity) { return !commodity; });
  return living;
}

void ShopItemBase::Init(ZQ_ShopPanel* panel, GameObject& content) {
  REPLACEABLE(this, panel, content);
  MyPanel = panel;
  RedDot = gameObject->Find("red_point");
  const Ref<GameObject> grid = GameObject::Create("Grid", &content);
  // Puts the grid's origin half a card inside the left edge of a centred view: a card of 270 in a
  // view of 1080 gives (270 - 1080) / 2 = -405, with the edge at -540.
  grid->SetLocalPosition({(CommodityWidth - content.Get<UIPanel>()->ViewSize().x) / 2, 0, 0});
  ItemGrid = grid->Add<UIGrid>();
  ItemGrid->cellWidth = CommodityWidth;
  ItemGrid->cellHeight = CommodityHeight;
  CommodityList.clear();
  // Needs `MyPanel` and `ItemGrid` from above, since the cards are hung on the grid's object and
  // given the panel.
  CreateCommodity();
  RedDot->SetActive(CheckRedDotState());
  IsAscendingOrder(false);
  HideItem();
  content.Get<UIScrollView>()->SpringCallBack.Add({this, &ShopItemBase::SpringCallBack});
  ItemGrid->onReposition.Add({this, &ShopItemBase::RePosition});
  ItemGrid->RepositionLater();
}

void ShopItemBase::ShowItem() {
  REPLACEABLE(this);
  if (!ItemGrid) return;
  ItemGrid->SetVisible(true);
  OnItemShow(*this);
  RedDot->SetActive(CheckRedDotState());
}

void ShopItemBase::HideItem() {
  REPLACEABLE(this);
  if (ItemGrid) ItemGrid->SetVisible(false);
}

Vec3 ShopItemBase::SpringCallBack(Vec3 target) {
  REPLACEABLE(this, target);
  return target;
}

void ShopItemBase::RePosition() {
  REPLACEABLE(this);
  for (const auto& commodity : Living()) {
    // Moves each card from where it stands, so this has to run once for each layout: two runs on
    // the same one would shift the cards by 20.
    commodity->gameObject->SetLocalPosition(commodity->gameObject->LocalPosition() + Vec3(kShiftOfPackages, 0, 0));
  }
}

void ShopItemBase::Refresh() {
  REPLACEABLE(this);
  for (const auto& commodity : Living()) commodity->Refresh();
  // Taken after the cards' own refresh but before the purge, so it still counts those that have
  // just destroyed themselves. A shorter list afterwards means a gap to close.
  const size_t before = CommodityList.size();
  CommodityList = Living();
  if (CommodityList.size() < before) ItemGrid->Reposition();  // at once, for who scrolls to one of them
  RedDot->SetActive(CheckRedDotState());
}

bool ShopItemBase::CheckRedDotState() {
  REPLACEABLE(this);
  return false;
}

void ShopItemBase::IsAscendingOrder(bool ascending) {
  isAscendingOrder = ascending;
  if (!ItemGrid) return;
  // Purged first, because the sort reads `SortWeight` through each entry.
  CommodityList = Living();
  SortCommodity(CommodityList, ascending);
  ItemGrid->Reposition();
}

void ShopItemBase::SortCommodity(std::vector<Ref<Commodity_Base>>& list, bool ascending) {
  REPLACEABLE(this, list, ascending);
  // The weight is negated instead of the result being reversed, so cards of equal weight keep
  // their order either way: 1, 5, 5 becomes the first 5, the second 5, then 1.
  std::ranges::stable_sort(
      list, {}, [=](const auto& commodity) { return ascending ? commodity->SortWeight : -commodity->SortWeight; });
  SortCommodityLayer();
}

void ShopItemBase::SortCommodityLayer() {
  REPLACEABLE(this);
  int index = 0;
  // Moving each card to the end in turn leaves the siblings in list order. This reads
  // `CommodityList` and not the `list` given to `SortCommodity`, so the former must be sorted by
  // now.
  for (const auto& commodity : Living()) {
    commodity->gameObject->SetAsLastSibling();
    commodity->ItemIndex = index++;
  }
  if (ItemGrid) ItemGrid->RepositionLater();
}

std::vector<Ref<GameObject>> ShopItemBase::AddClickAction() {
  REPLACEABLE(this);
  std::vector<Ref<GameObject>> objects;
  for (const auto& commodity : Living()) std::ranges::copy(commodity->AddClickAction(), std::back_inserter(objects));
  // The tab's own object goes in too, since `OnClicked` opens the strip on a click on it.
  objects.push_back(gameObject);
  return objects;
}

// A tab hides itself when it hears of a click on another tab's object. Switching therefore needs
// the tabs to be told of each other's clicks; they hold no links to one another.
void ShopItemBase::OnClicked(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(this)) {
    PlaySound("change_tab");
    MusicManage::Stop2DEffMusicLoop();
    ShowItem();
  } else if (go.Get<ShopItemBase>()) {
    HideItem();
  } else {
    for (const auto& commodity : Living()) commodity->OnClicked(go);
  }
}

void ShopItemBase::OnPressItem(GameObject& go) {
  REPLACEABLE(this, go);
  for (const auto& commodity : Living()) commodity->OnPressCom(go);
}

void Item_GoldCoin::Init(ZQ_ShopPanel* panel, GameObject& content) {
  REPLACEABLE(this, panel, content);
  // Stops at the first missing template, so at most one error is logged, and the strip isn't made
  // unless all three are there.
  if (LoadTemplate(CommodityPrefab, "金币商品", "GoldCoin") &&
      LoadTemplate(HeartwarmingGiftPrefab, "暖心礼包", "HeartwarmingGift") &&
      LoadTemplate(VipGiftPrefab, "Vip礼包", "VipGift")) {
    ShopItemBase::Init(panel, content);
  }
}

void Item_GoldCoin::CreateCommodity() {
  REPLACEABLE(this);
  GameObject& grid = *ItemGrid->gameObject;
  const bool offersGifts = TradeScene::Current().OffersGifts();
  if (offersGifts && Global::ifOpenNuanxinBag) CreateHeartwarmingGift(grid);
  if (offersGifts) CreatVipGift(grid, MyPanel);
  std::vector<ShopPanel_Model::GoldCoin> rows;
  // Without rows from the server the strip keeps just the gifts made above.
  if (!ShopPanel_Model::GetCommodityGoldCoinFromServer(rows)) return;
  for (int i = 0; i < std::ssize(rows); ++i) CreateCommodityGoldCoin(rows[i], i, MyPanel, grid);
}

void Item_GoldCoin::CreateHeartwarmingGift(GameObject& grid) {
  REPLACEABLE(this, grid);
  Append<Commodity_HeartwarmingGift>(*HeartwarmingGiftPrefab, grid).Init();
}

void Item_GoldCoin::CreatVipGift(GameObject& grid, ZQ_ShopPanel* panel) {
  REPLACEABLE(this, grid, panel);
  Append<Commodity_VipGift>(*VipGiftPrefab, grid).Init(panel);
}

void Item_GoldCoin::CreateCommodityGoldCoin(const ShopPanel_Model::GoldCoin& row, int index, ZQ_ShopPanel* panel,
                                            GameObject& grid) {
  REPLACEABLE(this, row, index, panel, grid);
  Append<Commodity_GoldCoin>(*CommodityPrefab, grid).Init(row, fmt::format("gold_{}", index), panel);
}

void Item_GoldCoin::CreateCommodityGoldCoin(const InfullAttribute& row, int index, ZQ_ShopPanel* panel,
                                            GameObject& grid) {
  REPLACEABLE(this, row, index, panel, grid);
  Append<Commodity_GoldCoin>(*CommodityPrefab, grid).Init(row, fmt::format("gold_{}", index), panel);
}

void Item_Diamond::Init(ZQ_ShopPanel* panel, GameObject& content) {
  REPLACEABLE(this, panel, content);
  if (LoadTemplate(CommodityPrefab, "钻石商品", "Diamond") && LoadTemplate(VipGiftPrefab, "Vip礼包", "VipGift")) {
    ShopItemBase::Init(panel, content);
  }
}

void Item_Diamond::CreateCommodity() {
  REPLACEABLE(this);
  if (!TakePanel()) return;
  if (TradeScene::Current().OffersGifts()) CreatVipGift(*ItemGrid->gameObject, MyPanel);
  // The index counts table rows and not cards: if row 0 is skipped, the first card is `Diamond_1`.
  for (int i = 0; i < std::ssize(Tables::m_lisInfullGemAttribute); ++i) {
    const InfullAttribute& row = *Tables::m_lisInfullGemAttribute[i];
    if (Global::ifCloseSixYuanGemCrge && row.iItemId == ZQ_PropManage::g_i60RedGemPackage) continue;
    CreateCommodityDiamond(row, i, MyPanel, *ItemGrid->gameObject);
  }
}

void Item_Diamond::CreatVipGift(GameObject& grid, ZQ_ShopPanel* panel) {
  REPLACEABLE(this, grid, panel);
  Append<Commodity_VipGift>(*VipGiftPrefab, grid).Init(panel);
}

void Item_Diamond::CreateCommodityDiamond(const InfullAttribute& row, int index, ZQ_ShopPanel* panel,
                                          GameObject& grid) {
  REPLACEABLE(this, row, index, panel, grid);
  Append<Commodity_Diamond>(*CommodityPrefab, grid).Init(row, fmt::format("Diamond_{}", index), panel);
}

void Item_QuibPoint::Init(ZQ_ShopPanel* panel, GameObject& content) {
  REPLACEABLE(this, panel, content);
  if (LoadTemplate(CommodityPrefab, "点券商品", "QuibPoint")) ShopItemBase::Init(panel, content);
}

void Item_QuibPoint::CreateCommodity() {
  REPLACEABLE(this);
  if (!TakePanel()) return;
  for (const auto& row : Tables::m_lisQuibPointAttributes)
    CreateCommodityQuibPoint(*row, MyPanel, *ItemGrid->gameObject);
}

void Item_QuibPoint::CreateCommodityQuibPoint(const QuibPointItemAttribute& row, ZQ_ShopPanel* panel,
                                              GameObject& grid) {
  REPLACEABLE(this, row, panel, grid);
  Append<Commodity_QuibPoint>(*CommodityPrefab, grid).Init(row, panel);
}

// A package without a picture of its own takes that of the next one that has one.
void Item_QuibPoint::SortCommodityLayer() {
  REPLACEABLE(this);
  ShopItemBase::SortCommodityLayer();
  // Used for cards at the end with no picture behind them. Indexes -1, 3, -1 from left to right
  // end up as pictures 3, 3, 0.
  int picture = 0;
  for (auto commodity = CommodityList.rbegin(); commodity != CommodityList.rend(); ++commodity) {
    const auto package = commodity->As<Commodity_QuibPoint>();
    if (!package) continue;
    if (package->SpriteIndex >= 0) picture = package->SpriteIndex;
    package->ChangeSprite(Commodity_QuibPoint::SPRITE_PREFIX + std::to_string(picture));
  }
}

void Item_Artillery::Init(ZQ_ShopPanel* panel, GameObject& content) {
  REPLACEABLE(this, panel, content);
  if (LoadTemplate(CommodityPrefab, "炮台商品", "Artillery")) ShopItemBase::Init(panel, content);
}

void Item_Artillery::ShowItem() {
  REPLACEABLE(this);
  // Has to come before the base `ShowItem`, which asks `CheckRedDotState` again: with the key
  // stored by then, the dot goes out on this very visit.
  if (HasUnseenDiscount()) {
    TradeScene::Current().MarkSale(false);
    global_data::StoreForUser(kDiscountSeenKey, 1);
  }
  ShopItemBase::ShowItem();
  // Imitates a press on the describe button of the doubling gun, if the strip has that gun.
  if (const auto gun = CommodityOf(rules::kDoublingGun)) OnClicked(*gun->ArtilleryDescribeButton);
}

// More than a query: it also marks the sale in the trade scene while there is an unseen one.
// `Init`, `ShowItem` and `Refresh` all come through here.
bool Item_Artillery::CheckRedDotState() {
  REPLACEABLE(this);
  if (!HasUnseenDiscount()) return false;
  TradeScene::Current().MarkSale(true);
  return true;
}

void Item_Artillery::CreateCommodity() {
  REPLACEABLE(this);
  if (!TakePanel()) return;
  for (const auto& row : Tables::m_lisShopGunSaleAttribute)
    CreateCommodityArtillery(row, MyPanel, *ItemGrid->gameObject);
}

void Item_Artillery::CreateCommodityArtillery(std::shared_ptr<ShopGunAttribute> row, ZQ_ShopPanel* panel,
                                              GameObject& grid) {
  REPLACEABLE(this, row, panel, grid);
  Append<Commodity_Artillery>(*CommodityPrefab, grid).Init(row, panel);
}

Ref<Commodity_Artillery> Item_Artillery::CommodityOf(int gunId) const {
  for (const auto& commodity : CommodityList) {
    if (const auto gun = commodity.As<Commodity_Artillery>(); gun && gun->GunID == gunId) return gun;
  }
  return nullptr;
}

void Item_Barbette::Init(ZQ_ShopPanel* panel, GameObject& content) {
  REPLACEABLE(this, panel, content);
  // Set before the base `Init`, which takes the cell width and the start of the grid from it.
  CommodityWidth = kWidthOfWings;
  if (LoadTemplate(CommodityPrefab, "炮座商品", "Barbette")) ShopItemBase::Init(panel, content);
}

void Item_Barbette::CreateCommodity() {
  REPLACEABLE(this);
  if (!TakePanel()) return;
  for (const auto& row : Tables::m_lisShopGunBaseAttribute) {
    // A row not shown in the shop still gets a card if it has the ticket flag and the script
    // agrees; the script is asked for such rows alone.
    const bool isSold = row->bIsShopShow || (row->bIsShowExtraTicketZsIcon && IsRimuTolkAgentId());
    if (isSold) CreateCommodityArtillery(row, MyPanel, *ItemGrid->gameObject);
  }
}

void Item_Barbette::CreateCommodityArtillery(std::shared_ptr<ShopGunBaseAttribute> row, ZQ_ShopPanel* panel,
                                             GameObject& grid) {
  REPLACEABLE(this, row, panel, grid);
  Append<Commodity_Barbette>(*CommodityPrefab, grid).Init(row, panel);
}

bool Item_Barbette::IsRimuTolkAgentId() {
  REPLACEABLE(this);
  const LuaTable helpers = LuaManager::GetInstance().GetLuaTable("PublicFunc");
  // Hands the table to its own function as the first argument, as a colon call in Lua does.
  return helpers.GetFunction("IsRimuTolkAgentSdk")(helpers) == Value(true);
}
