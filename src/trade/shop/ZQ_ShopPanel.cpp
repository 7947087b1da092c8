/*
 * Runs the shop window with its five tabs of goods and its VIP strip. The `Display` calls build
 * the widgets once, update the strip and the gun sales, then make the window visible and refresh
 * the tabs. Clicks are offered to the tabs, and a tab that gets chosen reports back through
 * `OnItemShow`, which moves the marker and scrolls its goods to the start. Hiding is a routine
 * that plays a clip first, so a display can arrive while the window is still closing.
 */
#include "trade/shop/ZQ_ShopPanel.h"

#include "app/CenterServerManage.h"
#include "app/sound/MusicManage.h"
#include "app/sound/PlaySound.h"
#include "data/ServerDay.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/controls/UIButton.h"
#include "engine/widgets/controls/UIProgressBar.h"
#include "engine/widgets/controls/UIScrollView.h"
#include "engine/widgets/controls/UISpring.h"
#include "trade/TradeScene.h"
#include "trade/payments/ZQ_InfullManager.h"
#include "trade/payments/waiting/WaitingWindow.h"
#include "trade/shop/CommodityGear.h"
#include "trade/shop/ShopHelpers.h"
#include "trade/shop/ShopItemBase.h"
#include "trade/vip/ZQ_VipPanel.h"
#include "ui/framework/PanelRecipe.h"

using namespace shop;

namespace {

using Vip = ZQ_VipProfiles;

constexpr const char* kOpeningSound = "shang_chen";
constexpr const char* kOpeningClip = "eff_ui_cx";
constexpr const char* kClosingClip = "eff_ui_xs";
constexpr Vec3 kBesideCelebrity{-78, 27, 0};

}  // namespace

Ref<ZQ_ShopPanel> ZQ_ShopPanel::GetInstance() { return PanelRecipe{"ZQ_ShopPanel", -80}.Instance(m_instance); }

bool ZQ_ShopPanel::CheckIsActive() {
  REPLACEABLE();
  return m_instance && m_instance->gameObject->ActiveInHierarchy();
}

void ZQ_ShopPanel::Start() {
  REPLACEABLE(this);
  if (std::exchange(m_bStart, true)) return;
  BasePanel::Start();
  CheckCelebrity();
  gameObject->SetActive(false);
}

void ZQ_ShopPanel::CheckCelebrity() {
  REPLACEABLE(this);
  const bool shows =
      Global::IfShowCelebrity && PACKAGE_TYPE{CenterServerManage::m_iPackageType} == PACKAGE_TYPE::DASKER;
  gameObject->Find("root")->SetLocalPosition(shows ? kBesideCelebrity : Vec3(0));
  gameObject->Find("root/celebrity")->SetActive(shows);
}

void ZQ_ShopPanel::FindWidgets() {
  const GameObject& root = *gameObject->Find("root");
  Close_Btn = root.Find<UIButton>("Close_Btn");
  Choose_Obj = root.Find("Choose_Obj");
  Choose_Label = root.Find<UILabel>("Choose_Obj/Choose_Label");
  PayTip_Label = root.Find<UILabel>("PayTip_Label");
  ShopKindList = root.Find("ShopKindList");
  ShopContent = root.Find("Shop_Content/ShopItem/ShopItem_Content");

  const GameObject& strip = *root.Find("Shop_Content/vip_part");
  Vip_Btn = strip.Find<UIButton>("Vip_Btn");
  Vip_Slider = strip.Find<UIProgressBar>("Vip_Info_Widget/Vip_Slider");
  CurrentLevel_Spr = strip.Find<UISprite>("Vip_Info_Widget/CurrentLevel_Spr");
  Vip_Tips = strip.Find<UILabel>("Vip_Info_Widget/Vip_Tips");
  Vip_Detail_Info = strip.Find("Vip_Detail_Info");
  CurrentLevel_Count_Label = strip.Find<UILabel>("Vip_Detail_Info/CurrentLevel_Count_Label");
  NextLevel_Count_Label = strip.Find<UILabel>("Vip_Detail_Info/NextLevel_Count_Label");
}

void ZQ_ShopPanel::InitPanel() {
  REPLACEABLE(this);
  if (std::exchange(m_bInitPanel, true)) return;
  FindWidgets();
  // The order matters: `DisplayInner` uses a `ShopPanelItem` as an index into this list, so a tab
  // moved here would be opened under another's value.
  shopItems = {ShopKindList->Find("Item_GoldCoin")->Add<Item_GoldCoin>(),
               ShopKindList->Find("Item_Diamond")->Add<Item_Diamond>(),
               ShopKindList->Find("Item_QuibPoint")->Add<Item_QuibPoint>(),
               ShopKindList->Find("Item_Artillery")->Add<Item_Artillery>(),
               ShopKindList->Find("Item_Barbette")->Add<Item_Barbette>()};
  AddClick(Close_Btn->gameObject);
  for (const Ref<ShopItemBase>& tab : shopItems) {
    tab->Init(this, *ShopContent);
    AddClick(tab->AddClickAction());
    tab->OnItemShow.Add({this, &ZQ_ShopPanel::OnClickItem});
  }
  gameObject->SetLayerOfTree(gameObject->layer);
  // Must be set before the click below, because choosing a tab ends in `SpringTo`, which uses it.
  springPanel = ShopContent->GetOrAdd<UISpring>();
  // The first tab is chosen by the same path as a player's click, so the marker and label are set
  // as well.
  OnClick(*shopItems.front()->gameObject);
}

void ZQ_ShopPanel::Display(bool needCheckRes) {
  REPLACEABLE(this, needCheckRes);
  GetVipInfo();
  Display(false, m_iPTotalInfullNumPoint, false);
}

void ZQ_ShopPanel::Display(bool bShowMonthCard, int iTotalInfullNumPoint, bool bIfGem) {
  REPLACEABLE(this, bShowMonthCard, iTotalInfullNumPoint, bIfGem);
  // Comes first because `ShowVip` writes to widgets that are found there.
  InitPanel();
  m_iPTotalInfullNumPoint = iTotalInfullNumPoint;
  ShowVip(iTotalInfullNumPoint);
  // Done before `DisplayInner`, which has the tabs refresh themselves, so that they do so after
  // the sales have changed.
  ZQ_InfullProfiles::RefreshShopGunSale(!BuyFun);
  DisplayInner();
}

void ZQ_ShopPanel::Display(int iTotalInfullNumPoint, ShopPanelItem item) {
  REPLACEABLE(this, iTotalInfullNumPoint, item);
  Display(false, iTotalInfullNumPoint, false);
  // The window is already open by now, so the opening clip isn't replayed; this call refreshes
  // again and chooses the tab.
  DisplayInner(item);
}

void ZQ_ShopPanel::Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBackWithParam closeFunc, bool bIfGem) {
  REPLACEABLE(this, bShowMonthCard, iTotalInfullNum, closeFunc, bIfGem);
  Display(bShowMonthCard, iTotalInfullNum, bIfGem);
  // `CloseFuncWithParam` is called as soon as a button closes the shop, whereas `CloseFun` in the
  // next overload waits for the closing clip to end.
  CloseFuncWithParam = closeFunc;
}

void ZQ_ShopPanel::Display(bool bShowMonthCard, int iTotalInfullNum, MessageCallBack closeFunc, bool bIfGem) {
  REPLACEABLE(this, bShowMonthCard, iTotalInfullNum, closeFunc, bIfGem);
  Display(bShowMonthCard, iTotalInfullNum, bIfGem);
  CloseFun = closeFunc;
}

void ZQ_ShopPanel::DisplayChooseGun(int iGunId) {
  REPLACEABLE(this, iGunId);
  GetVipInfo();
  InitPanel();
  ShowVip(m_iPTotalInfullNumPoint);
  // Id 0 means no particular gun: the shop opens as usual.
  if (iGunId == 0) return Display(false);
  ZQ_InfullProfiles::RefreshShopGunSale(!BuyFun);
  // A gun that isn't on show leaves the shop unopened.
  if (!ZQ_InfullProfiles::IsShopShowGun(iGunId)) return;

  Ref<Item_Artillery> gunTab;
  for (const Ref<ShopItemBase>& tab : shopItems) {
    if (const auto guns = tab.As<Item_Artillery>()) gunTab = guns;
  }
  if (!gunTab) return Log::Error("未找到Item_Artillery");
  Display(false);
  OnClick(*gunTab->gameObject);
  // Has to follow the click, since choosing the tab springs the list to 0. A gun at x = 600 gives
  // the target -600, which brings it to where the list begins.
  if (const auto gun = gunTab->CommodityOf(iGunId)) SpringTo(-gun->gameObject->LocalPosition().x);
}

void ZQ_ShopPanel::DisplayInner() {
  REPLACEABLE(this);
  InitPanel();
  SetVisible(true);
  FlashPanel();
}

void ZQ_ShopPanel::DisplayInner(ShopPanelItem item) {
  REPLACEABLE(this, item);
  DisplayInner();
  OnClick(*shopItems.at(static_cast<size_t>(item))->gameObject);
}

void ZQ_ShopPanel::SetVisible(bool bVisible) {
  REPLACEABLE(this, bVisible);
  // Stops a close that is under way, so that it can't hide a shop that has just been shown again.
  // A repeated hide starts the clip over.
  StopRoutine(&ZQ_ShopPanel::Close);
  autoOpen = false;
  if (!bVisible) {
    // A window that is already hidden has nothing to play, so `CloseFun` isn't called for it.
    if (gameObject->ActiveInHierarchy()) StartRoutine(&ZQ_ShopPanel::Close);
    return;
  }
  // A closing clip that ran on would leave the shop active, but faded out.
  const bool wasClosing = std::exchange(isClosing_, false);
  // A shop that is fully open is left as it is, without a replay or a jump in scrolling. One
  // caught while closing has `isOpen` still set, but goes on to replay the opening clip.
  if (std::exchange(isOpen, true) && !wasClosing) return;
  TradeScene::Current().PaymentWindow().TakeLatePoints();
  ShopContent->Get<UIScrollView>()->ReturnToOrigin();
  gameObject->SetLocalScale(Vec3(1));
  gameObject->SetActive(true);
  gameObject->Get<ClipPlayer>()->Replay(kOpeningClip);
  if (std::exchange(isFirstTime, false)) PlaySound(kOpeningSound);
}

Routine ZQ_ShopPanel::Close() {
  // Tells `SetVisible` that it has interrupted a close. It is cleared below, or there if the shop
  // is shown again first.
  isClosing_ = true;
  StopSound(kOpeningSound);
  MusicManage::StopAudioSource("UI_Guide");
  const Ref<ClipPlayer> clips = gameObject->Get<ClipPlayer>();
  clips->Play(kClosingClip);
  co_await Wait::Until([clips] { return !clips->IsPlaying(kClosingClip); });
  CloseFun();
  isOpen = isClosing_ = false;
  ZQ_InfullManager::AnnounceWindowClosed();  // a card game waits for it
  // Comes last, because a hidden object can't run the routine.
  gameObject->SetActive(false);
}

void ZQ_ShopPanel::Update() {
  // Compared on every update, but the refresh runs only when the server's day has changed, which
  // renews the daily limit in a shop left open.
  if (ServerDay::End() == day_) return;
  day_ = ServerDay::End();
  FlashPanel();
}

void ZQ_ShopPanel::FlashPanel() {
  REPLACEABLE(this);
  if (!m_bInitPanel) return;  // its first display will do this
  for (const Ref<ShopItemBase>& tab : shopItems) tab->Refresh();
  PayTip_Label->SetText(DailyLimitText());
  const int points = GetPlayerTotalInfullNumPoint();
  const int level = Vip::GetVipLevel(points);
  // The next threshold is looked up only below the top level. With 320 points at level 2 and a
  // threshold of 500 for level 3, the text asks for 180 more and names VIP3.
  Vip_Tips->SetText(Vip::GetIsMaxVipLev(level)
                        ? "您的VIP已达到满级"
                        : fmt::format("再消耗{0}点券即可升级VIP{1}", Vip::GetCrgeNum(level + 1) - points, level + 1));
}

void ZQ_ShopPanel::ShowVip(int iTotalInfullNumPoint) {
  REPLACEABLE(this, iTotalInfullNumPoint);
  // Whole division drops the fraction: 12345 becomes 123 points, so a level isn't shown before it
  // is fully reached.
  const int points = iTotalInfullNumPoint / kHundredths;
  const int level = Vip::GetVipLevel(points);
  CurrentLevel_Spr->SetSpriteName(VipBadgeOf(level));
  Vip_Detail_Info->SetActive(!Vip::GetIsMaxVipLev(level));
  // At the top there is no next threshold, so the bar gets its own treatment and the hidden counts
  // aren't filled.
  if (Vip::GetIsMaxVipLev(level)) return ShowVipProgressAtTop(*Vip_Slider);
  const int next = Vip::GetCrgeNum(level + 1);
  CurrentLevel_Count_Label->SetText(points);
  NextLevel_Count_Label->SetText(next);
  ShowVipProgress(*Vip_Slider, points, next);
}

int ZQ_ShopPanel::GetPlayerTotalInfullNumPoint() {
  REPLACEABLE(this);
  return RechargeTotal() / kHundredths;
}

void ZQ_ShopPanel::GetVipInfo() {
  REPLACEABLE(this);
  // Stays in hundredths, unlike the result of `GetPlayerTotalInfullNumPoint`; `ShowVip` and the
  // VIP button divide it themselves.
  m_iPTotalInfullNumPoint = RechargeTotal();
}

void ZQ_ShopPanel::OnClick(GameObject& go) {
  REPLACEABLE(this, go);
  if (go.Is(Close_Btn)) {
    PlayPanelCloseSound();
    SetVisible(false);
    // Runs while the closing clip is still playing, since `SetVisible` only starts the routine.
    CloseFuncWithParam(kLeft);
  } else if (go.Is(Vip_Btn)) {
    PlaySound("charge_show_vip");
    SetVisible(false);
    ZQ_VipPanel::GetInstance()->Display(m_iPTotalInfullNumPoint / kHundredths, {});
    CloseFuncWithParam(kLeft);
  } else {
    // Every tab is offered the click and has to tell for itself whether the object is one of its
    // own.
    for (const Ref<ShopItemBase>& tab : shopItems) tab->OnClicked(go);
  }
}

void ZQ_ShopPanel::OnPress(GameObject& go, bool state) {
  REPLACEABLE(this, go, state);
  for (const Ref<ShopItemBase>& tab : shopItems) tab->OnPressItem(go);
}

void ZQ_ShopPanel::OnClickItem(ShopItemBase& item) {
  REPLACEABLE(this, item);
  Vec3 marker = Choose_Obj->Position();
  // Only the height is taken from the tab, so the marker keeps its column. World positions are
  // used because the two needn't share a parent.
  marker.y = item.gameObject->Position().y;
  Choose_Obj->SetPosition(marker);
  Choose_Label->SetText(item.CommodityName());
  SpringTo(0);
}

void ZQ_ShopPanel::SpringTo(float x) {
  // The target is set before the spring is enabled, so that it doesn't set off towards the
  // previous one.
  springPanel->target = {x, 0, 0};
  springPanel->SetEnabled(true);
}
