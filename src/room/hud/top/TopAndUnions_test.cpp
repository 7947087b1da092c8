#include "engine/widgets/UISprite.h"
#include "room/hud/top/ZQ_SmallBtnContainer.h"
#include "room/hud/top/ZQ_TopControlPanel.h"
#include "testing/UiTest.h"
#include "ui/framework/PanelRecipe.h"

namespace {

struct TopWidget : Component, TopControlInterface {
  // A widget is open when it asks for a place, which is what AddTop expects.
  bool open = true;
  void ShowThisTop() override { open = true; }
  void HideThisTop() override { open = false; }
};

using TopAndUnions = UiTest;

TEST_F(TopAndUnions, OneWidgetIsOpenAndTheButtonGoesThroughThemOnceASecond) {
  ZQ_TopControlPanel& top = *PanelRecipe{"ZQ_TopControlPanel"}.Create<ZQ_TopControlPanel>(anchor);
  std::vector<Ref<TopWidget>> widgets;
  const auto open = [&] {
    std::string marks;
    for (const auto& widget : widgets) marks += widget->open ? 'x' : '-';
    return marks;
  };
  for (int i = 0; i < 3; ++i) {
    top.AddTop(widgets.emplace_back(anchor->Add<TopWidget>()), false);
    EXPECT_EQ(Shows("changeBtn"), i > 0);
  }
  EXPECT_EQ(open(), "x--");
  // Removing the open widget opens its neighbour.
  top.RemoveTop(widgets[0]);
  widgets.erase(widgets.begin());
  EXPECT_EQ(open(), "x-");
  for (const char* expected : {"-x", "x-"}) {
    Press("changeBtn");
    // This second click falls in the same second and must be ignored; with two widgets it would
    // undo the first.
    top.OnClick(*top.changeBtn->gameObject);
    EXPECT_EQ(open(), expected);
    RunSeconds(1);
  }
  // The loop ended with the first widget open, so its removal opens the other, and one widget
  // needs no button.
  top.RemoveTop(widgets[0]);
  EXPECT_TRUE(widgets[1]->open);
  EXPECT_FALSE(Shows("changeBtn"));
}

TEST_F(TopAndUnions, AUnionsRowFitsItsActiveButtons) {
  const auto group = std::make_shared<ZQ_SmallBtnContainer::BtnUnionInfo>();
  group->m_unionContainer = GameObject::Create("row", GameObject::Create("union", anchor));
  group->m_unionBtnContainer = GameObject::Create("buttons", group->m_unionContainer);
  group->m_unionBtnBg = GameObject::Create("back", group->m_unionContainer)->Add<UISprite>();
  group->m_redDot = GameObject::Create("dot", anchor)->Add<UISprite>();
  ZQ_SmallBtnContainer unions;
  unions.m_dicUnionBtn[1] = group;
  // A refresh with an empty row hides the row's parent, and that is what the check below reads.
  unions.RefreshBtnSort(1);
  EXPECT_FALSE(unions.CheckHasSmallBtnUnion(1));
  EXPECT_FALSE(unions.AddSmallBtn(*GameObject::Create("stray"), 2));

  // The second button is inactive, so three count: the row is 3 * 78 + 10 = 244 wide and its
  // background 244 + 35 = 279. The row's centre is at 244 / 2 + 38 = 160, and the last button
  // stands at 78.
  for (int i = 0; i < 4; ++i) unions.AddSmallBtn(*GameObject::Create("button"), 1)->SetActive(i != 1);
  unions.RefreshBtnSort(1);
  EXPECT_TRUE(unions.CheckHasSmallBtnUnion(1));
  EXPECT_EQ(group->m_unionBtnBg->Width(), 279);
  EXPECT_EQ(group->m_unionContainer->LocalPosition().x, 160);
  EXPECT_EQ(group->m_unionBtnContainer->Child(3)->LocalPosition().x, 78);

  unions.UpdateBtnRedDot(1, 5, true);
  // Button 7 without news must not clear the dot that button 5 has set.
  unions.UpdateBtnRedDot(1, 7, false);
  EXPECT_TRUE(Shows("dot"));
  unions.UpdateBtnRedDot(1, 5, false);
  EXPECT_FALSE(Shows("dot"));
}

}  // namespace
