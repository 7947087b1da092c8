/*
 * Fills a row that starts with a single slot, first with three props and then with one, and checks
 * texts, pictures and places.
 */
#include "ui/kit/PropSlots.h"

#include "data/global/ZQ_GlobalData.h"
#include "engine/content/Content.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "testing/UiTest.h"
#include "ui/framework/PanelRecipe.h"

TEST_F(UiTest, ARowOfPropsGrowsAndShrinksAboutItsMiddle) {
  Content::Add("Row_prefab", R"({"name": "Row", "components": [{"type": "UIGrid", "cellWidth": 100, "pivot": "Center"}],
    "children": [{"name": "slot", "children": [{"name": "icon", "components": [{"type": "UISprite"}]},
                                               {"name": "count", "components": [{"type": "UILabel"}]}]}]})");
  const Ref<GameObject> row = PanelRecipe{"Row"}.CreateObject(anchor);
  ZQ_GlobalData::CLIENT_BET = 100;

  // The fourth id has no count and gets no slot.
  ShowProps(*row, {0, 602, 310, 309}, {5, 2, 7});
  ASSERT_EQ(row->ChildCount(), 3);
  // Prop 0 is multiplied by CLIENT_BET: 5 * 100 = 500.
  EXPECT_EQ(row->Child(0)->Find<UILabel>("count")->Text(), "500");
  EXPECT_EQ(row->Child(1)->Find<UISprite>("icon")->SpriteName(), "prop_602_2");
  EXPECT_TRUE(row->Child(1)->Find<UISprite>("icon")->GetAtlasSprite());
  // Three cells of 100 about the middle stand at -100, 0 and 100; a single one stands at 0.
  EXPECT_EQ(row->Child(2)->LocalPosition().x, 100);

  ShowProps(*row, {1}, {9});
  EXPECT_EQ(row->Child(0)->LocalPosition().x, 0);
  EXPECT_FALSE(row->Child(1)->ActiveSelf());
}
