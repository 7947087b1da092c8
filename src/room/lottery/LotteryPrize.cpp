#include "room/lottery/LotteryPrize.h"

#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/UISprite.h"
#include "ui/kit/PropSlots.h"

constexpr int kMostWidth = 160;

void ShowLotteryPrize(UISprite& picture, int propId, int count) {
  using Props = ZQ_PropManage;
  std::string name = Props::GetSpriteLevel(propId, count);
  if (name.empty()) {
    name = Props::IsHaveSpecialPicInBag(propId) ? fmt::format("prop_{}_2", propId) : "prop_" + Props::getIcon(propId);
  }
  ShowPropPicture(picture, name);
  picture.MakePixelPerfect();
  if (picture.Width() > kMostWidth) picture.SetSize(kMostWidth, picture.Height() * kMostWidth / picture.Width());
}
