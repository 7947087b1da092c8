/*
 * Shows the chosen prop and the buttons that apply to it. SelectProp is the way in: it stores the
 * selection, clears what the previous one left, fills in text and picture for a prop without a
 * UUID, and lets SetBtnShow place the buttons. The operations in the catalogue entry decide both
 * the text and the buttons, so a season coupon's entry is brought up to date before either reads
 * it. Props that can expire also start a repeating timer, which runs until the next selection
 * cancels it.
 */
#include "app/TimerManager.h"
#include "app/sound/MusicManage.h"
#include "app/util/TimeUtil.h"
#include "data/config/Stringutil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/Ticks.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/host/Preferences.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/backpack/ObjPropInfo.h"
#include "lobby/backpack/ZQ_LbBackPackPanel.h"
#include "lobby/boxes/ZQ_LbPropBox.h"
#include "lobby/home/ZQ_LbPlayMainPanel.h"
#include "lobby/mediator/ZQ_LbMainMediator.h"
#include "lobby/scene/Lobby.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "ui/kit/PropSlots.h"

using global_data::UserKey;
using namespace lobby;
using namespace catalogue;

namespace {

using Props = ZQ_PropManage;

constexpr int kIconWidth = 166;
constexpr int kWarheadWidth = 230;
constexpr int kSecondDescription = 2;

bool IsCrystal(int id) { return id >= Props::m_sc_iBlueCrystal && id <= Props::m_sc_iPurpleCrystal; }

// The order of the tests decides the picture: a book wins over everything, and a coupon with a
// time limit still gets the shared coupon picture.
std::string LargePicture(const PropDescription& prop) {
  const int id = prop.iPropID;
  if (Props::isBook(id)) return Props::getBookBaseSprite(id);
  // A bound prop has no picture of its own; taking off the offset gives the id whose picture it
  // shares.
  if (prop.bBound) return fmt::format("prop_{}", id - kBoundIdOffset);
  if (ObjPropInfo::IsSupport(id)) return fmt::format("prop_{}_big", id);
  if (Props::IsHaveSpecialPicInBag(id)) return fmt::format("prop_{}_2", id);
  if (Props::IsCouponsProp(id)) return "coupon";
  if (prop.bHasLimitPeriod) return fmt::format("prop_{}", id);
  return "prop_" + Props::getIcon(id);
}

}  // namespace

// Leaves the picture, the selection and the expiry timer alone. A timer still running would write
// into the emptied time label at its next tick, which is why SelectProp cancels it first.
void ZQ_LbBackPackPanel::HideChoosePropShowInfo() {
  REPLACEABLE(this);
  skill_level_lab->SetVisible(false);
  for (const Ref<UIButton>& button :
       {BtnUse, BtnSell, BtnDecompose, BtnPresent, BtnExchange, BtnLearn, BtnMerge, BtnMail, BtnEffective}) {
    button->SetVisible(false);
  }
  for (const Ref<UILabel>& text : {goods_name_lab, goods_des_lab, goods_time_lab}) text->SetText("");
}

void ZQ_LbBackPackPanel::SelectProp(int iPropID, uint32_t iUUID, bool bAuto) {
  REPLACEABLE(this, iPropID, iUUID, bAuto);
  // The stored id is zeroed as it is cancelled, so a selection that starts no timer does not leave
  // an old id to be cancelled again.
  TimerManager::GetInstance().CancelEvent(std::exchange(m_iTimeEvent, 0));
  m_iSelectPropID = iPropID;
  m_iSelectUUID = iUUID;
  HideChoosePropShowInfo();
  // A prop that has run out cannot stay selected, so the first one is chosen instead. Items with a
  // UUID are not counted.
  if (iUUID == 0 && CountOf(iPropID) < 1) return ChooseFisrtGoods();
  // With a UUID this method sets only the buttons; the name, description and time stay empty after
  // the clearing above.
  if (iUUID == 0) {
    MusicManage::Stop2DEffMusicLoop();
    const auto prop = Props::GetPropDes(iPropID);
    select_prop_spr->SetVisible(prop != nullptr);
    if (!prop) return;
    seasonCoupsProcess(iPropID);
    ShowText(*prop);
    ShowIcon(*prop);
  }
  SetBtnShow(iPropID, iUUID);

  if (!Props::IsSeasonCouponsProp(iPropID) || Props::IsSeasonCouponsOutTime(iPropID)) return;
  // Looking at a coupon of the running season counts as having seen it. The cell is found through
  // m_iSelectIndex, which must already point at this prop, and an index outside the list makes
  // at() throw.
  m_listObjPropInfo.at(m_iSelectIndex)->hong_spr->SetVisible(false);
  Preferences::SetInt(UserKey("SeasonCouponsCheckedYear_"), Clock::LocalNow().year);
  Preferences::SetInt(UserKey("SeasonCouponsCheckedDayOfYear_"), ticks::Today());
  // Asked for last, once the check has been saved under this user's keys.
  Lobby().PlayMainPanel()->UpdateBackPackRedPointStatus();
}

void ZQ_LbBackPackPanel::ShowText(const PropDescription& prop) {
  goods_name_lab->SetText(Props::isPropBox(prop.iPropID) ? ZQ_LbPropBox::GetInstance().Name() : prop.GetPropName());
  const bool canDecompose = prop.lisOperations[kDecompose] == kForCoins;
  const bool canSell = prop.lisOperations[kSell] == kForCoins;
  std::string text = prop.strPropDepict[IsCrystal(prop.iPropID) ? kSecondDescription : 1];
  // The line break is added only when there is a description to separate from the coin text.
  if (!text.empty() && (canDecompose || canSell)) text += "\n";
  if (canDecompose) text += fmt::format("可以分解获得{}个铸币", prop.iExchangeRatio);
  if (canSell) {
    // The sale price is the exchange ratio times CLIENT_BET, whereas the decompose amount above is
    // the bare ratio.
    text += fmt::format("可以出售获得{}个金币",
                        Stringutil::GetNumText(prop.iExchangeRatio * ZQ_GlobalData::CLIENT_BET, true));
  }
  goods_des_lab->SetText(text);
}

void ZQ_LbBackPackPanel::ShowIcon(const PropDescription& prop) {
  select_prop_spr->SetKeepAspect(false);
  ShowPropPicture(*select_prop_spr, LargePicture(prop));
  // Read after the picture is set, since the size belongs to the current picture. The width is
  // fixed and the height follows its proportions: a 200 by 100 picture at width 166 becomes 83
  // high. A picture without width is shown as a square.
  const Vec2 size = select_prop_spr->PictureSize();
  const int width = ObjPropInfo::IsSupport(prop.iPropID) ? kWarheadWidth : kIconWidth;
  select_prop_spr->SetSize(width, size.x > 0 ? RoundToInt(width * size.y / size.x) : width);

  skill_level_lab->SetVisible(Props::isBook(prop.iPropID));
  skill_level_lab->SetText(Props::getBookLevel(prop.iPropID));
  if (!Props::IsCouponsProp(prop.iPropID) && !prop.bHasLimitPeriod) return;
  // Written once directly, so the label is filled without relying on the timer's first tick.
  ShowExpiry();
  constexpr int kWithoutEnd = -1;
  m_iTimeEvent = TimerManager::GetInstance().AddEvent({this, &ZQ_LbBackPackPanel::ShowExpiry}, 1, kWithoutEnd, true);
}

// Reads the current selection rather than an argument, so one timer callback serves whichever prop
// is shown.
void ZQ_LbBackPackPanel::ShowExpiry() {
  goods_time_lab->SetText(GetTimeLabel(Props::GetPropLastTime(m_iSelectPropID)));
}

std::string ZQ_LbBackPackPanel::GetTimeLabel(int lastTime) {
  REPLACEABLE(this, lastTime);
  return ValidityText(lastTime);
}

bool ZQ_LbBackPackPanel::IsOverdue(int lastTime) {
  REPLACEABLE(this, lastTime);
  // The end itself counts as overdue: with a server time of 1000, a lastTime of 1000 is over and
  // 1001 is not.
  return lastTime <= TimeUtil::serverRealTimeStamp();
}

// What can be done with a season's coupon changes with the season, for every reader of the catalogue.
void ZQ_LbBackPackPanel::seasonCoupsProcess(int propId) {
  REPLACEABLE(this, propId);
  const auto prop = Props::GetPropDes(propId);
  if (!prop || !Props::IsSeasonCouponsProp(propId)) return;
  const bool isOver = Props::IsSeasonCouponsOutTime(propId);
  // While the season runs the coupon can be used and not sold. Afterwards it cannot be used, and
  // it gets a coin sale only if it may be sold; otherwise its sell entry stays as it was.
  // Repeating the call within the same season state changes nothing more.
  prop->lisOperations[kUse] = isOver ? 0 : 1;
  if (!isOver) prop->lisOperations[kSell] = 0;
  if (isOver && Props::IsSeasonCouponsCanSell(propId)) prop->lisOperations[kSell] = kForCoins;
}

std::vector<Ref<UIButton>> ZQ_LbBackPackPanel::ButtonsOf(const PropDescription& prop) const {
  const auto has = [&](Operation operation, int most) {
    const int value = prop.lisOperations[operation];
    return value >= 1 && value <= most;
  };
  // Inherited recharge does not count towards showing the present and mail buttons.
  const int recharged = Player().m_iTotalInfullNum - ZQ_GlobalData::iInheritVipInfullNum;
  const bool always = ZQ_GlobalData::bForceShowMailOrPresend;
  // The coupon already chosen shows BtnEffective in place of BtnUse, so the two never appear
  // together.
  const bool isChosenCoupon =
      prop.lisOperations[kUse] == kChooseCoupon && prop.iPropID == ZQ_GlobalData::m_iCurSelectCouponId;

  // The order here is the order on screen, from left to right.
  const std::pair<bool, Ref<UIButton>> buttons[] = {
      {has(kUse, kChooseCoupon) && !isChosenCoupon, BtnUse},
      {isChosenCoupon, BtnEffective},
      {has(kSell, 2), BtnSell},
      {has(kDecompose, 2), BtnDecompose},
      {has(kPresent, 1) && (always || recharged >= ZQ_GlobalData::g_iPresentMoney), BtnPresent},
      {has(kExchange, 1), BtnExchange},
      {has(kLearn, 1), BtnLearn},
      {has(kMerge, 1), BtnMerge},
      {has(kMail, 1) && (always || recharged >= ZQ_GlobalData::g_iMailMoney), BtnMail},
  };
  std::vector<Ref<UIButton>> shown;
  for (const auto& [isOffered, button] : buttons) {
    if (isOffered) shown.push_back(button);
  }
  return shown;
}

// Hides only the two use buttons itself. The others must have been hidden by
// HideChoosePropShowInfo, as SelectProp does, or buttons of the previous prop would remain.
void ZQ_LbBackPackPanel::SetBtnShow(int iPropID, uint32_t iUUID) {
  REPLACEABLE(this, iPropID, iUUID);
  seasonCoupsProcess(iPropID);
  btnUse_redPoint->SetActive(iPropID == Props::m_sc_i2GoldAristocraticCardID);
  BtnUse->SetVisible(false);
  BtnEffective->SetVisible(false);
  const auto prop = Props::GetPropDes(iPropID);
  if (!prop) return;

  const std::vector<Ref<UIButton>> buttons = ButtonsOf(*prop);
  // There are just three places, so a larger set is hidden completely with the texts instead of
  // indexing past the array.
  if (buttons.size() > m_vecBtnPos.size()) {
    HideChoosePropShowInfo();
    return Log::Warning("there are more than 3 button for one button!");
  }
  for (size_t i = 0; i < buttons.size(); ++i) {
    const bool isBetween = buttons.size() == 2;  // two stand in the gaps of the three places
    // One button takes the middle place at x -274. Two stand at -326 and -222, halfway between
    // neighbouring places, and three use the places as they are.
    const Vec3 place =
        isBetween ? (m_vecBtnPos[i] + m_vecBtnPos[i + 1]) / 2.f : m_vecBtnPos[buttons.size() == 1 ? 1 : i];
    buttons[i]->gameObject->SetLocalPosition(place);
    buttons[i]->SetVisible(true);
  }
}
