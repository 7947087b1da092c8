/*
 * Fills one reward cell with a prop's picture and its count. Init finds the widgets among the
 * cell's children and has to run before SetPropData. The cell can then be filled again and again,
 * as either kind of picture sets sprite, size, position and the second picture's visibility
 * afresh.
 */
#include "room/hud/scripted/OnlineGiftRewardItem.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

void OnlineGiftRewardItem::Init() {
  REPLACEABLE(this);
  propSprite_0 = gameObject->Find<UISprite>("award_spr_0");
  propSprite_1 = gameObject->Find<UISprite>("award_spr_1");
  propNum = gameObject->GetBelow<UILabel>();
}

void OnlineGiftRewardItem::SetPropData(int propId, int propCount) {
  REPLACEABLE(this, propId, propCount);
  const std::string name = ZQ_PropManage::GetSprLink(propId);
  // Widened before the multiplication below, so that the product with CLIENT_BET isn't computed in
  // an int.
  int64_t count = propCount;
  if (propId == ZQ_PropManage::g_iVoskPoint) {
    ShowLargePicture(name, 260, 178, 10);
    count *= ZQ_GlobalData::CLIENT_BET;
  } else if (propId == ZQ_PropManage::g_iRedGemID) {
    ShowLargePicture(name, 161, 109, -12);
  } else {
    for (const Ref<UISprite>& sprite : {propSprite_0, propSprite_1}) {
      sprite->SetSpriteName(name);
      sprite->MakePixelPerfect();
    }
    // A cell used before may still have a large picture's offset, such as -12 after a red gem.
    propSprite_0->gameObject->SetLocalPosition(Vec3(0));
    propSprite_1->SetVisible(propId != ZQ_PropManage::g_iEnergyID && propId != ZQ_PropManage::m_sc_iGourdID);
  }
  propNum->SetText(fmt::format("x{}", count));
}

void OnlineGiftRewardItem::ShowLargePicture(const std::string& name, int width, int height, float y) {
  propSprite_0->SetSpriteName(name + "_new");
  propSprite_0->SetSize(width, height);
  propSprite_0->gameObject->SetLocalPosition({0, y, 0});
  propSprite_1->SetVisible(false);
}
