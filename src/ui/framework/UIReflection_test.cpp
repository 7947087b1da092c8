/*
 * Checks which panels get a component by their name, that a second run adds none, and what is
 * logged for a refused or unknown class.
 */
#include "ui/framework/UIReflection.h"

#include "engine/widgets/UIPanel.h"
#include "testing/EngineTest.h"
#include "ui/framework/BasePanel.h"

namespace {

// Inactive, so that no class that it is given looks for its widgets.
Ref<UIPanel> PanelNamed(const std::string& name) {
  const Ref<GameObject> object = GameObject::Create(name);
  object->SetActive(false);
  return object->Add<UIPanel>();
}

using PanelsByName = EngineTest;

TEST_F(PanelsByName, GetTheirClassOnceIfItDerivesDirectlyFromBasePanel) {
  // "list" names no class and UILabel has the wrong base, so only the middle panel gets a
  // component.
  const std::vector panels{PanelNamed("list"), PanelNamed("ZQ_FPSendingMsgPanel_prefab"), PanelNamed("UILabel_prefab")};
  const auto added = UIReflection::UIViewAddScript(panels, "Some.Where");
  ASSERT_EQ(added.size(), 1u);
  EXPECT_EQ(added[0].As<BasePanel>(), panels[1]->gameObject->Get<BasePanel>());
  EXPECT_TRUE(Logged("Some.Where.UILabel_prefabis not extends BasePanel"));
  EXPECT_EQ(UIReflection::UIViewAddScript(panels, "Some.Where"), added);

  // The class is given outright here, so the panel's own name "list" plays no part.
  EXPECT_TRUE(UIReflection::UIViewAddScript(*panels[0], "Some.ZQ_FPSendingMsgPanel"));
  EXPECT_FALSE(UIReflection::UIViewAddScript(*panels[0], "Some.Nothing"));
  EXPECT_TRUE(Logged("Some.Nothingis not exists"));
}

}  // namespace
