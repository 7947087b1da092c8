/*
 * Builds a cell with the child names that Init looks for, then gives the same item five props in
 * turn and compares picture, second picture and count text with a table.
 */
#include "room/hud/scripted/OnlineGiftRewardItem.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "testing/InLobby.h"

namespace {

TEST_F(InLobby, AnAwardsCellShowsGoldAndGemsLargerAndOtherPropsTwice) {
  GameObject& cell = *GameObject::Create("cell");
  for (const char* name : {"award_spr_0", "award_spr_1"}) GameObject::Create(name, &cell)->Add<UISprite>();
  GameObject::Create("count", &cell)->Add<UILabel>();
  OnlineGiftRewardItem& item = *cell.Add<OnlineGiftRewardItem>();
  item.Init();
  // A width of 0 stands for the plain sprite name, and the width then goes unchecked.
  const struct {
    int prop, width;
    bool second;
    int64_t factor;
  } cases[] = {{0, 260, false, ZQ_GlobalData::CLIENT_BET},
               {1, 161, false, 1},
               {2, 0, false, 1},
               {310, 0, true, 1},
               {364, 0, false, 1}};
  // As the item is reused, 310 also proves that the second picture comes back after three props
  // that hid it.
  for (const auto& one : cases) {
    item.SetPropData(one.prop, 5);
    const std::string name = ZQ_PropManage::GetSprLink(one.prop);
    EXPECT_EQ(item.propSprite_0->SpriteName(), one.width > 0 ? name + "_new" : name);
    if (one.width > 0) EXPECT_EQ(item.propSprite_0->Width(), one.width);
    EXPECT_EQ(item.propSprite_1->gameObject->ActiveSelf(), one.second) << one.prop;
    EXPECT_EQ(item.propNum->Text(), fmt::format("x{}", 5 * one.factor));
  }
}

}  // namespace
