/*
 * Fills one slot of the prop bar from the player's data. The constructor binds the widgets, and
 * `iPropId` must be set before the other methods run, as they look up the count, price, picture,
 * tip and shade by it.
 */
#include "cards/doudizhu/play/Prop.h"

#include "cards/doudizhu/Widgets.h"
#include "cards/doudizhu/model/KXDDZ_GamePlayerNode.h"
#include "cards/doudizhu/rules/KXDDZ_Define.h"
#include "ui/framework/BindWidgets.h"

namespace KXDDZ {

namespace {

struct Slot {
  int propId;
  const char* tip;
};
// The order has to match `kPeepSlot`, `kGoodCardSlot` and `kCardReaderSlot`.
constexpr Slot kSlots[] = {
    {KXDDZ_PROP_PEEPCARD, "查看底牌"}, {KXDDZ_PROP_GOODCARD, "重新发牌"}, {KXDDZ_PROP_CARDREADER, "打开记牌器"}};

}  // namespace

Prop::Prop(GameObject& slot) : tf(&slot) {
  BindWidgets(*this, slot);
  REPLACEABLE(this, slot);
}

int Prop::GetIPropIdByIndex(int index) {
  REPLACEABLE(index);
  return index >= 0 && index < std::ssize(kSlots) ? kSlots[index].propId : 0;
}

void Prop::SetPropLab() {
  REPLACEABLE(this);
  const int owned = Player().GetPropNum(iPropId);
  ruby_icon->SetVisible(owned < 1);
  // Two owned give x2, and none owned at a price of 30 gives x30 beside the ruby.
  prop_num_lab->SetText(fmt::format("x{}", owned < 1 ? Player().GetPropNeedRuby(iPropId) : owned));
}

void Prop::SetSpr() {
  REPLACEABLE(this);
  prop_spr->SetSpriteName(KXDDZ_Define::GetSpriteNameByIndex(iPropId));
}

void Prop::SetTipsLab() {
  REPLACEABLE(this);
  const Slot* slot = std::ranges::find(kSlots, iPropId, &Slot::propId);
  if (slot != std::end(kSlots)) prop_tips_lab->SetText(slot->tip);
  // An unknown id keeps the old text, but the tip is hidden either way.
  prop_tips_lab->SetVisible(false);
}

void Prop::SetShadow() {
  REPLACEABLE(this);
  prop_shadow->SetVisible(Player().GetPropCanUse(iPropId) < 1);
}

}  // namespace KXDDZ
