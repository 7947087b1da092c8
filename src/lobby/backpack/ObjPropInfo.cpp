/*
 * Fills the squares of the backpack's grid with a picture, marks and a count. Squares are reused:
 * SetShowPropInfo clears one and draws the new prop, and Update then keeps the count and the
 * choice current until the prop is used up. InitPropInfo has to come first, since it binds the
 * widgets that everything else touches. Drawing also has lasting effects, as it records new
 * entries as seen and settles the home panel's box tip.
 */
#include "lobby/backpack/ObjPropInfo.h"

#include "data/global/GlobalHelpers.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "lobby/backpack/NewMarks.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "ui/framework/BindWidgets.h"
#include "ui/kit/PropSlots.h"

using global_data::UserKey;
using namespace lobby;

namespace {

using Props = ZQ_PropManage;

constexpr int kFirstSellableId = 10'000;  // below it, the gold mark would only repeat what everyone knows

}  // namespace

void PropCell::InitPropInfo(GameObject& go, int iIndex) {
  REPLACEABLE(this, go, iIndex);
  singleObjGoods = &go;
  m_iIndex = iIndex;
  go.name = std::to_string(iIndex);
  BindWidgets(*this, go);
  // Only possible after the binding, because it goes through the bound widgets.
  HidePropSomeInfo();
}

void PropCell::ResetPropInfo() {
  REPLACEABLE(this);
  HidePropSomeInfo();
  m_iShowGoodsID = 0;
}

void PropCell::RealeaseAllObjInfo() {
  REPLACEABLE(this);
  // The reference is dropped below, so a second call finds nothing to destroy.
  if (singleObjGoods) singleObjGoods->Destroy();
  singleObjGoods = nullptr;
}

void PropCell::MarkAsChosen(bool chosen) {
  // Update comes here again and again, so the widget is touched only when the choice has changed.
  if (chosen_spr->gameObject->ActiveSelf() != chosen) chosen_spr->SetVisible(chosen);
}

ObjPropInfo::ObjPropInfo(ZQ_LbBackPackPanel* backpack) : m_pBackPackCS(backpack) { REPLACEABLE(this, backpack); }

void ObjPropInfo::HidePropSomeInfo() {
  REPLACEABLE(this);
  for (const Ref<UISprite>& mark : {chosen_spr, goods_spr, eff_kuang, lock_spr, new_spr, star_bg, get_gold, hong_spr}) {
    mark->SetVisible(false);
  }
  goods_num_lab->SetVisible(false);
  special_num_lab->SetVisible(false);
}

void ObjPropInfo::ResetPropInfo() {
  REPLACEABLE(this);
  PropCell::ResetPropInfo();
  m_iShowUUID = 0;
}

bool ObjPropInfo::IsNoNee_2(int id) {
  REPLACEABLE(id);
  // Takes in both ends and every id between them.
  return id >= Props::m_sc_iLuckyPotionID && id <= Props::m_sc_iTreasureMapID;
}

bool ObjPropInfo::IsSupport(int id) {
  REPLACEABLE(id);
  return catalogue::IsWarhead(id);
}

void ObjPropInfo::SetShowPropInfo(int iGoodsID, uint32_t iUUID) {
  REPLACEABLE(this, iGoodsID, iUUID);
  // The square may have shown another prop, and the new mark is only ever turned on further down,
  // so the old marks have to go first.
  ResetPropInfo();
  ShowPicture(iGoodsID);
  ShowMarks(iGoodsID);
  ShowNewMark(iGoodsID, iUUID);
  m_iShowGoodsID = iGoodsID;
  m_iShowUUID = iUUID;
}

void ObjPropInfo::ShowPicture(int id) {
  // The first match wins, so a bound coupon gets the picture of its unbound twin, whose id is
  // lower by kBoundIdOffset, and not the common coupon picture. At the end, "_2" is added for
  // props with a special bag picture, except for warheads and the ids of IsNoNee_2.
  const auto picture = [&]() -> std::string {
    const auto entry = Props::GetPropDes(id);
    if (Props::isBook(id)) return Props::getBookBaseSprite(id);
    if (entry && entry->bBound) return fmt::format("prop_{}", id - catalogue::kBoundIdOffset);
    if (Props::IsCouponsProp(id)) return "coupon";
    if (Props::IsSeasonCouponsProp(id)) return "prop_488";
    const bool isPlain = !Props::IsHaveSpecialPicInBag(id) || IsNoNee_2(id) || IsSupport(id);
    return "prop_" + Props::getIcon(id) + (isPlain ? "" : "_2");
  };
  ShowPropPicture(*goods_spr, picture());
  // Follows the choice of picture, since the size is taken from it.
  goods_spr->MakePixelPerfect();
  goods_spr->SetVisible(true);
  // Set either way, because the square may have held a book before.
  skill_render_lab->SetVisible(Props::isBook(id));
  skill_render_lab->SetText(Props::getBookLevel(id));
}

void ObjPropInfo::ShowMarks(int id) {
  get_gold->SetVisible(id > kFirstSellableId && Props::IsPropCanExchangeGoldCoin(id));
  ZQ_LbPlayMainPanel& home = *Lobby().PlayMainPanel();
  const bool isFreshCoupon = Props::IsSeasonCouponsProp(id) && !Props::IsSeasonCouponsOutTime(id);
  // The dot stands on one card at all times, but on a season coupon only while it is valid and the
  // home panel still asks for it.
  hong_spr->SetVisible(id == Props::m_sc_i2GoldAristocraticCardID ||
                       (isFreshCoupon && home.IsNeedShowSeasonCouponsRedPoint()));
  // Seeing either box here settles the tip about it: its handle is stored, and the home panel is
  // told to check whether the tip can close.
  if (id != Props::m_sc_iCoinBoxID && id != Props::m_sc_iPropBox) return;
  Preferences::SetString("ShowCoinBox", home.m_strBoxTipHandle);
  home.CheckClosePropTip();
}

// Shown once on a device, at the first sight of the entry.
void ObjPropInfo::ShowNewMark(int id, uint32_t uuid) {
  // Props that are neither guns nor gun seats have no key and get no mark.
  const auto key = new_marks::KeyOf(uuid, id);
  if (!key || Preferences::GetInt(*key) == new_marks::kSeen) return;
  new_spr->SetVisible(true);
  // Written in the same step as the mark is shown, so filling the square again, even during the
  // same visit, shows it no more. That is why squares must not be filled while nobody sees them.
  Preferences::SetInt(*key, new_marks::kSeen);
  Preferences::Save();
}

void ObjPropInfo::Update() {
  REPLACEABLE(this);
  if (m_iShowGoodsID == 0) return;
  const int count = ZQ_LbBackPackPanel::CountOf(m_iShowGoodsID);
  // An entry with a uuid is a single piece rather than a counted prop, so a count of 0 doesn't
  // empty it.
  if (m_iShowUUID == 0 && count < 1) return ResetPropInfo();

  goods_num_lab->SetVisible(true);
  goods_num_lab->SetText(Props::getItemNumText(m_iShowGoodsID, count, false, true, true) +
                         Props::getItemNameStr(m_iShowGoodsID, false));
  const auto entry = Props::GetPropDes(m_iShowGoodsID);
  const bool isCoupon = Props::IsCouponsProp(m_iShowGoodsID);
  special_num_lab->SetVisible(isCoupon);
  // Relies on each coupon having a catalogue entry; for other props the entry isn't read.
  if (isCoupon) special_num_lab->SetText(fmt::format("{}点券", entry->iDiscount));
  MarkAsChosen(m_iShowGoodsID == m_pBackPackCS->GetSelectPropID());
}
