/*
 * Turns prop ids and counts into sprites and labels. ShowProps fills a row slot by slot through
 * the ShowProp overloads, which take names and texts from ZQ_PropManage and the atlas from
 * ZQ_AtlasManager.
 */
#include "ui/kit/PropSlots.h"

#include "app/util/TimeUtil.h"
#include "data/profiles/PropCodes.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Limits.h"
#include "engine/content/Template.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/layout/UIGrid.h"
#include "ui/kit/ZQ_AtlasManager.h"

std::string BagPicture(int propId) {
  return fmt::format("prop_{}{}", propId, ZQ_PropManage::IsHaveSpecialPicInBag(propId) ? "_2" : "");
}

std::string DropPicture(int propId) {
  using Props = ZQ_PropManage;
  // Books come first, since their picture doesn't follow from the id.
  if (Props::isBook(propId)) return Props::getBookBaseSprite(propId);
  const auto entry = Props::GetPropDes(propId);
  // A bound prop shares the picture of its unbound twin, whose id is lower by the offset.
  if (entry && entry->bBound) return fmt::format("prop_{}", propId - catalogue::kBoundIdOffset);
  return Props::IsHaveSpecialPicInBag(propId) ? BagPicture(propId) : "prop_" + Props::getIcon(propId);
}

void ShowPropPicture(UISprite& icon, const std::string& spriteName) {
  // When no atlas holds the picture, the sprite keeps the atlas it had.
  if (const auto atlas = ZQ_AtlasManager::GetInstance().GetPropAtlas(spriteName)) icon.SetAtlas(atlas);
  icon.SetSpriteName(spriteName);
}

void ShowProp(UISprite& icon, UILabel& countLabel, int propId, int64_t count) {
  ShowPropPicture(icon, ZQ_PropManage::GetSprLink(propId));
  countLabel.SetText(ZQ_PropManage::getItemNumText(propId, count) + ZQ_PropManage::getItemNameStr(propId));
}

void ShowProp(GameObject& propSlot, int propId, int64_t count) {
  // The slot must have both an "icon" and a "count" below it, as neither is checked.
  ShowProp(*propSlot.Find<UISprite>("icon"), *propSlot.Find<UILabel>("count"), propId, count);
}

std::string ValidityText(int lastTime) {
  const int left = lastTime - TimeUtil::serverRealTimeStamp();
  const int days = left / kSecondsADay;
  if (left <= 0) return "有效期:已过期";
  if (days >= rules::kLeastDaysForEver) return "有效期:永久";
  // With 90061 seconds left this reads 1天1小时1分钟; under a day the days are left out.
  return fmt::format("有效期:{}{}小时{}分钟", days > 0 ? fmt::format("{}天", days) : "", left / 3600 % 24,
                     left / 60 % 60);
}

void ShowProps(GameObject& propRow, const std::vector<int>& propIds, const std::vector<int>& counts) {
  // Ids without a count, or counts without an id, are ignored. The row needs at least one child to
  // copy from.
  const int shown = std::min(propIds.size(), counts.size());
  while (propRow.ChildCount() < shown) Clone(*propRow.Child(0), &propRow);
  for (int i = 0; i < propRow.ChildCount(); ++i) {
    propRow.Child(i)->SetActive(i < shown);
    if (i < shown) ShowProp(*propRow.Child(i), propIds[i], counts[i]);
  }
  // Comes last, so that the grid lays out the slots as they are now shown or hidden.
  if (const Ref<UIGrid> grid = propRow.Get<UIGrid>()) grid->Reposition();
}
