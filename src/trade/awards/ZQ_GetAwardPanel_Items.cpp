/*
 * Fills the items of the award list, keeps the pool they come from and answers the confirm button.
 * An item is taken from the pool, or cloned when the pool is empty, then filled by `SetAwardItem`,
 * and goes back to the pool when `HidePanel` empties the list. A press starts the flight at once
 * and `HidePanel` half a second later, so the listed items are still in place when the flight
 * begins.
 */
#include "app/sound/MusicManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Guns.h"
#include "engine/content/Template.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "trade/awards/AwardHelpers.h"
#include "trade/awards/ZQ_GetAwardPanel.h"
#include "ui/kit/PanelSounds.h"
#include "ui/kit/PropSlots.h"

using namespace awards;

namespace {

using Props = ZQ_PropManage;

constexpr int kIconSize = 95;
constexpr int kLargeIconSize = 120;
constexpr std::array kLargeIcons{468, 4681};
constexpr double kClosingSeconds = 0.5;

// The first match wins: the caller's own text, then the bonus, then the tip. With no text, 15
// percent and `kGoldMadeUp`, the notice speaks of the 15%. An empty result makes `UpdateShowText`
// hide the notice.
std::string NoticeOf(const std::string& text, int percent, int tipType) {
  if (!text.empty()) return text;
  if (percent > 0) return fmt::format("[FFB8FE]神兽、炮台或翅膀特权生效，金币奖励已增加[-][FF9600]{}%[-]", percent);
  if (tipType == kTurnedIntoFragments) return "[FFB8FE]炮台或翅膀已拥有永久道具，自动为您转化为对应碎片[-]";
  if (tipType != kGoldMadeUp) return "";
  return fmt::format("[FFB8FE]炮台或翅膀特权已生效，金币已补足至[-][FF9600]{}%[-]", ZQ_GlobalData::wingsComplement);
}

}  // namespace

// A pooled item comes back inactive and with its former picture and texts, so it must be filled
// and switched on again.
Ref<GameObject> ZQ_GetAwardPanel::GetAwardItem() {
  REPLACEABLE(this);
  if (m_awardObjsPool.empty()) return Clone(*m_awardItem, m_awardItem->Parent());
  const Ref<GameObject> item = m_awardObjsPool.front();
  m_awardObjsPool.erase(m_awardObjsPool.begin());
  return item;
}

void ZQ_GetAwardPanel::RecycleAwardItem(GameObject& item) {
  REPLACEABLE(this, item);
  item.SetParent(m_awardItem->Parent(), Keep::Local);
  item.SetActive(false);
  m_awardObjsPool.push_back(&item);
}

void ZQ_GetAwardPanel::SetAwardItem(GameObject& item, int awardId, int awardNum, bool ifExtra) {
  REPLACEABLE(this, item, awardId, awardNum, ifExtra);
  UISprite& icon = *item.Find<UISprite>("award_spr/award_spr");
  const int size = std::ranges::count(kLargeIcons, awardId) ? kLargeIconSize : kIconSize;
  icon.SetKeepAspect(false);
  ShowPropPicture(icon, GetSprLink(awardId));
  // Set for small icons too, because a pooled item may have held a large one.
  icon.SetSize(size, size);
  icon.gameObject->SetLocalScale(Vec3(1));

  item.Find("eff_award/eff_jl")->SetActive(awardId > rules::kFirstGun || Props::IsHaveSpecialPicInBag(awardId));
  item.Find<UILabel>("award_num_lab")
      ->SetText(Props::getItemNumText(awardId, awardNum) + Props::getItemNameStr(awardId, true));
  item.Find("spr_extra")->SetActive(ifExtra);
}

std::string ZQ_GetAwardPanel::GetSprLink(int awardId) {
  REPLACEABLE(awardId);
  // A special picture goes before the common one for coupons.
  const bool isCoupon = !Props::IsHaveSpecialPicInBag(awardId) && Props::IsCouponsProp(awardId);
  return isCoupon ? "coupon" : Props::GetSprLink(awardId);
}

void ZQ_GetAwardPanel::UpdateShowText(const std::string& showText, int percent, int tipType) {
  REPLACEABLE(this, showText, percent, tipType);
  const std::string notice = NoticeOf(showText, percent, tipType);
  lab_showText->SetText(notice);
  // The parameter hides the member of the same name, hence `this->`.
  this->showText->SetVisible(!notice.empty());
}

void ZQ_GetAwardPanel::PlayConversionSound() {
  REPLACEABLE(this);
  MusicManage::Play2DEffMusicAbsolute("LuaUpdate/LResource/Sound/SpecialGetAward/UI_Swoosh.ogg");
}

void ZQ_GetAwardPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  // A second press while it closes would let the awards fly, and in a room be added, twice.
  if (!pressed.Is(confirm_btn) || IsPending(&ZQ_GetAwardPanel::HidePanel)) return;
  PlayButtonSound();
  m_panelAnimation->Play("eff_UI_xiaoshi");
  ZQ_GlobalData::IsInLobby() ? FlyInLobby() : FlyInRoom();
  Later(&ZQ_GetAwardPanel::HidePanel, kClosingSeconds);
}

Vec3 ZQ_GetAwardPanel::PlaceOfItem(size_t index) const {
  // With three items listed, index 3 gives the origin instead of reading past the end.
  return index < m_currentAwardObjs.size() ? m_currentAwardObjs[index]->LocalPosition() : Vec3(0);
}

void ZQ_GetAwardPanel::HidePanel() {
  REPLACEABLE(this);
  // After a direct call, one still pending from a press would clear the next award's items.
  CancelLater(&ZQ_GetAwardPanel::HidePanel);
  // The list is emptied first, so a second call can't put an item into the pool twice.
  for (const Ref<GameObject>& item : std::exchange(m_currentAwardObjs, {})) RecycleAwardItem(*item);
}
