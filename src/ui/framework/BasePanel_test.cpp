/*
 * Tests how panels bind their fields, start, play their tweens and pass on clicks. Each test
 * builds its panels from one sample prefab, whose children are laid out so that a wrong rule of
 * binding would show in a field. Time moves on through RunSeconds, so the checks between those
 * calls look at a panel in the middle of a transition. The panels themselves note what happened to
 * them in calls and starts.
 */
#include "ui/framework/BasePanel_test.h"

#include "engine/content/Content.h"
#include "engine/widgets/UIPanel.h"
#include "testing/UiTest.h"
#include "ui/framework/PanelRecipe.h"

namespace {

using namespace samples;
using testing::ElementsAre;

class BasePanels : public UiTest {
 protected:
  BasePanels() {
    // The two children named title differ in depth and text to show which one is taken. The child
    // called hidden is inactive, and twin carries a UILabel where the panel's field asks for a
    // UIWidget.
    Content::Add("Sample_prefab", R"({"name": "Sample", "position": [0, 40, 0], "components": [{"type": "UIPanel"}],
      "children": [
        {"name": "box", "children": [{"name": "title", "components": [{"type": "UILabel", "text": "first"}]}]},
        {"name": "title", "components": [{"type": "UILabel", "text": "second"}]},
        {"name": "hidden", "active": false, "components": [{"type": "UILabel"}]},
        {"name": "twin", "components": [{"type": "UILabel"}]},
        {"name": "ok", "components": [{"type": "UIWidget"}, {"type": "BoxCollider"}]}]})");
  }

  const PanelRecipe recipe{"Sample"};
};

TEST_F(BasePanels, BindTheFirstActiveChildOfTheExactClass) {
  const Ref<PlainPanel> panel = recipe.Create<PlainPanel>(anchor);
  // The nested title wins because its parent, box, stands before the other title in the prefab.
  EXPECT_EQ(panel->title->Text(), "first");
  EXPECT_FALSE(panel->hidden);
  EXPECT_FALSE(panel->twin);
  // The same inactive child is found here, since BasePanelNew turns on m_bIncludeInactive before
  // it binds.
  EXPECT_TRUE(recipe.Create<ThoroughPanel>(anchor)->hidden);

  const Ref<CardPanel> cards = recipe.Create<CardPanel>(anchor);
  // Creating a BasePanelU5 binds nothing; its fields stay empty until InitBase is called.
  EXPECT_FALSE(cards->title);
  cards->InitBase();
  EXPECT_TRUE(cards->title);
  EXPECT_FALSE(cards->hidden);
  EXPECT_EQ(cards->m_status, BasePanelU5::ALREADY_ENTER_SCREEN);
}

TEST_F(BasePanels, APopUpStartsOnceAndHasOnlyTheTweensThatItNames) {
  const Ref<samples::UsualPopUp> panel = recipe.Create<samples::UsualPopUp>(anchor);
  // The slide begins 500 below the prefab's own height of 40, thus at -460.
  EXPECT_EQ(panel->gameObject->LocalPosition().y, 40 - 500);
  EXPECT_EQ(panel->gameObject->LocalScale().x, 0.25f);
  EXPECT_FALSE(panel->m_tweenAlpha);
  panel->EnterScene();
  // At 0.35 seconds the growth, which takes 0.4, is still under way; the next step brings the time
  // to 0.45, past its end.
  RunSeconds(0.35);
  EXPECT_TRUE(panel->InPanelAction());
  RunSeconds(0.1);
  EXPECT_EQ(panel->m_status, BasePanel::ALREADY_ENTER_SCREEN);
  // Start is called by the recipe and again by the engine before the first frame, yet the work may
  // be done only once.
  EXPECT_EQ(panel->starts, 1);
}

TEST_F(BasePanels, AFieldThatIsSetAlreadyGetsNoRouting) {
  // The object is made without a panel, so that the test can fill ok between adding the component
  // and calling Start.
  const Ref<GameObject> object = recipe.CreateObject(anchor);
  const Ref<PlainPanel> panel = object->Add<PlainPanel>();
  panel->ok = object->Find<UIWidget>("ok");
  panel->Start();
  Press("ok");
  // The press leaves no entry, because binding passes over a field that is already set and so
  // doesn't route its clicks.
  EXPECT_THAT(panel->calls, ElementsAre());
}

TEST_F(BasePanels, WithoutTweensTheyEnterAndLeaveAtOnce) {
  const Ref<PlainPanel> panel = recipe.Create<PlainPanel>(anchor);
  EXPECT_EQ(panel->m_status, BasePanel::ALREADY_ENTER_SCREEN);
  panel->LeaveScene();
  EXPECT_FALSE(Shows("Sample"));
  panel->EnterScene();
  EXPECT_TRUE(Shows("Sample"));
  EXPECT_FALSE(panel->InPanelAction());
}

TEST_F(BasePanels, TweensPlayBothWaysAndGateTheClicks) {
  const Ref<MovingPanel> panel = recipe.CreateHidden<MovingPanel>(anchor);
  GameObject& object = *panel->gameObject;
  panel->registerMouseClick([&](GameObject&) { panel->calls.push_back("owner"); });
  // The tweens are already at their starting values before the panel enters: 40 - 500 = -460 for
  // the height.
  EXPECT_EQ(object.LocalPosition(), Vec3(0, -460, 0));
  EXPECT_EQ(object.LocalScale(), Vec3(0.5f, 0.5f, 0));
  EXPECT_FLOAT_EQ(object.Get<UIPanel>()->Alpha(), 0.2f);

  panel->EnterScene();
  RunSeconds(0.4);  // only the fade still runs
  // This press comes during the entrance and must be dropped, which is why the list below holds a
  // single click.
  Press("ok");
  panel->LeaveScene();
  // The call to leave has no effect while the panel is still entering.
  EXPECT_EQ(panel->m_status, BasePanel::ENTERING_SCREEN);
  RunSeconds(0.3);
  EXPECT_EQ(object.LocalPosition(), Vec3(0, 40, 0));
  EXPECT_EQ(object.GetAll<WidgetTween>().size(), 3u) << "the engine's own start builds none again";
  Press("ok");
  // The panel's own OnClick runs before the callback that its owner registered, and the activation
  // comes before both.
  EXPECT_THAT(panel->calls, ElementsAre("active", "click ok", "owner"));

  panel->LeaveScene();
  // Entering is refused while the panel leaves, so it still ends up hidden. After 0.5 seconds the
  // fade is playing back and the object is active; after 0.7 it is gone.
  panel->EnterScene();
  RunSeconds(0.5);
  EXPECT_TRUE(object.ActiveSelf());
  RunSeconds(0.2);
  EXPECT_FALSE(object.ActiveSelf());
  EXPECT_EQ(panel->m_status, BasePanel::ALREADY_LEAVE_SCREEN);
}

TEST_F(BasePanels, TheOneInstanceFindsItsAnchorLaterAndIsMadeAnewOnceGone) {
  const PanelRecipe single{"Sample", -60, {"Missing", "Late"}};
  Ref<PlainPanel> instance;
  const Ref<PlainPanel> first = single.Instance(instance);
  // Neither anchor exists yet, so the panel is made without a parent.
  EXPECT_FALSE(first->gameObject->Parent());

  const Ref<GameObject> late = GameObject::Create("Late", anchor);
  EXPECT_EQ(single.Instance(instance), first);
  EXPECT_EQ(first->gameObject->Parent(), late);
  // The z of the recipe replaces the whole position, so the prefab's height of 40 is lost.
  EXPECT_EQ(first->gameObject->LocalPosition(), Vec3(0, 0, -60));
  EXPECT_EQ(first->ok->gameObject->layer, kUILayer);

  first->gameObject->Destroy();
  // The reference no longer leads to a living panel after Destroy, so a new one is made, and it
  // has been started too.
  EXPECT_TRUE(single.Instance(instance)->mBaseStarted);
}

}  // namespace
