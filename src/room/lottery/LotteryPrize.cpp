/*
 * Draws a prize with the sprite for its amount, or the prop's plain picture if there is none.
 */
#include "room/lottery/LotteryPrize.h"

#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/UISprite.h"
#include "ui/kit/PropSlots.h"

constexpr int kMostWidth = 160;

void ShowLotteryPrize(UISprite& picture, int propId, int count) {
  const std::string heap = ZQ_PropManage::GetSpriteLevel(propId, count);
  ShowPropPicture(picture, heap.empty() ? ZQ_PropManage::GetSprLink(propId) : heap);
  picture.MakePixelPerfect();
  // Keeps the proportions: 300 by 150 becomes 160 by 80.
  if (picture.Width() > kMostWidth) picture.SetSize(kMostWidth, picture.Height() * kMostWidth / picture.Width());
}
