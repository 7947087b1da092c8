/*
 * Drives panels from scripts and from C++, nearly all of them made from the one template
 * "NewDownLoadUI_prefab". The fixture supplies the script class of that name and a maker of panels
 * with clips. Frames and seconds pass only where a test runs them, so that each check falls at a
 * known point of a transition. Presses go through the widgets, and notes and logged errors carry
 * back what the scripts saw.
 */
#include "ui/framework/WidgetManager.h"

#include "engine/content/Template.h"
#include "engine/draw/Screen.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UIPanel.h"
#include "engine/widgets/UIRoot.h"
#include "engine/widgets/UIWidget.h"
#include "testing/ScriptTest.h"
#include "ui/framework/WidgetAdapters.h"
#include "ui/framework/WidgetManager_test.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

class WidgetPanels : public ScriptTest {
 protected:
  WidgetPanels() {
    // The second entry has spaces around its @, so the binding has to accept both spellings. The
    // cancel button hides the panel, which the first test relies on.
    AddModule("NewDownLoadUI", R"(local Panel = class("NewDownLoadUI", LuaPanel)
      Panel.m_compsDes = "downloadCancelBtn@UIButton, downloadProLab @ UILabel"
      function Panel:Init()
        self.m_comps.downloadProLab:SetText "ready"
        self:OnClick("downloadCancelBtn", self.Hide)
      end
      return Panel)");
  }

  // It opens in half a second, and closes in one.
  Ref<WidgetBasePanel> MakeAnimated(int order) {
    const Ref<GameObject> object = Instantiate("NewDownLoadUI_prefab", anchor);
    const Ref<ClipPlayer> player = object->Add<ClipPlayer>();
    // Both clips must be there before the panel is added, because its Awake reads them at once.
    player->AddClip(Clip::Decode(R"({"length": 0.5})"), "open");
    player->AddClip(Clip::Decode(R"({"length": 1})"), "close");
    const Ref<WidgetBasePanel> panel = object->Add<WidgetBasePanel>();
    panel->SORT_ORDER = order;
    panel->AddClick(*object->FindDeep("downloadCancelBtn"));
    return panel;
  }

  WidgetManager& manager_ = WidgetManager::GetInstance();
};

TEST_F(WidgetPanels, AScriptsPanelIsMadeOnceShownPressedAndMadeAnewWhenGone) {
  manager_.PreloadPanel("NewDownLoadUI");
  // Getting a panel does not show it, as the check after the frames proves.
  Run("panel = WidgetManager.GetPanel 'NewDownLoadUI'");
  RunFrames();
  EXPECT_FALSE(Shows("CenterAnchor/NewDownLoadUI"));
  // The class table works like its name and leads to the same panel.
  Run("WidgetManager.GetPanel(require 'NewDownLoadUI'):Show()");
  EXPECT_TRUE(Shows("CenterAnchor/NewDownLoadUI"));
  EXPECT_EQ(TextOf("downloadProLab"), "ready");
  Press("downloadCancelBtn");
  EXPECT_FALSE(Shows("CenterAnchor/NewDownLoadUI"));

  // A hidden panel is still the same one for GetPanel; only its destruction leads to a new one.
  Run(R"(note(panel == WidgetManager.GetPanel "NewDownLoadUI")
         panel:Destroy()
         note(panel == WidgetManager.GetPanel "NewDownLoadUI"))");
  EXPECT_THAT(TakeNotes(), ElementsAre("true", "false"));
}

TEST_F(WidgetPanels, FaultsOfAScriptsPanelAreNamed) {
  // The label is asked for as a button, and that makes the binding fail. The errors expected below
  // speak of the label alone, not of the empty entry after the last comma.
  Run("require('NewDownLoadUI').m_compsDes = 'downloadProLab@UIButton,downloadCancelBtn@UIButton,'");
  EXPECT_FALSE(manager_.LoadLuaPanel("NewDownLoadUI"));
  EXPECT_THAT(TakeErrors(), ElementsAre("LuaBinding m_compsDes Error:", HasSubstr("transform name = downloadProLab"),
                                        HasSubstr("downloadProLab")));
  EXPECT_FALSE(manager_.LoadLuaPanel("Missing"));
  EXPECT_EQ(TakeErrors().back(), "AssetError => Missing_prefab not found.");
}

TEST_F(WidgetPanels, ScriptsListenerNeedsTheColliderAndTakesTheTable) {
  Run(R"(local panel = WidgetManager.GetInstance():LoadLuaPanel "NewDownLoadUI"
         panel:Show()
         local listener = LuaUIEventListener.Get({ name = "mine" }, panel.gameObject:FindDeep "frame")
         listener.onPress = function(self, object, down) note(self.name, object.name, down) end)");
  // One press gives two notes, down and up, and self is the table that was passed to Get.
  Press("dialog/frame");
  EXPECT_THAT(TakeNotes(), ElementsAre("mine frame true", "mine frame false"));
  Find<BoxCollider>("dialog/frame")->SetEnabled(false);
  // Calling the receiver directly goes round the search for what was hit, so the silence shows
  // that the collider is checked on this path too.
  Find<UIEventReceiver>("dialog/frame")->OnPress(true);
  EXPECT_THAT(TakeNotes(), IsEmpty());
}

TEST_F(WidgetPanels, ClipsTimeTheTransitionsAndKeepClicksOut) {
  const Ref<WidgetBasePanel> panel = MakeAnimated(0);
  int clicks = 0;
  panel->registerMouseClick([&](GameObject&) { ++clicks; });
  panel->Show();
  // This click comes during the opening of 0.5 seconds and is dropped; the one after 0.6 seconds
  // counts.
  Press("downloadCancelBtn");
  RunSeconds(0.6);
  Press("downloadCancelBtn");
  EXPECT_EQ(clicks, 1);

  panel->HideInstant();
  panel->Show();
  // Hide breaks off the opening and starts the closing of one second, and the Show after it is
  // ignored because the panel is leaving. At 0.8 seconds the opening's timer would long have
  // fired, yet the panel is still leaving; at 1.1 it is gone.
  panel->Hide();
  panel->Show();
  RunSeconds(0.8);
  EXPECT_EQ(panel->m_status, ClipPanel::LEAVEING_SCREEN);
  RunSeconds(0.3);
  EXPECT_FALSE(panel->gameObject->ActiveSelf());
}

TEST_F(WidgetPanels, ShownListIsSortedAndForgetsTheDestroyed) {
  int shows = 0;
  Framework::EventSystem::EventManager::GetInstance().COMMON_HANDLER().AddEventListener(
      WidgetManager::EVENT_PANEL_SHOW, LooseCallback([&](Ref<WidgetBasePanel>) { ++shows; }));
  // They are made and shown from the highest order down, so the expected list can only come from
  // sorting.
  const Ref<WidgetBasePanel> high = MakeAnimated(300), lost = MakeAnimated(200), low = MakeAnimated(100);
  high->Show();
  // The panel is already entering, so this sends no event, and three panels make three shows.
  high->Show();
  lost->Show();
  lost->gameObject->Destroy();
  low->Show();
  RunSeconds(1);
  EXPECT_THAT(manager_.GetShowPanelList(), ElementsAre(low, high));
  EXPECT_EQ(shows, 3);
}

TEST_F(WidgetPanels, SingletonPanelBindsItsFieldsAndHandsItsOrderDown) {
  const Ref<SampleSinglePanel> panel = SampleSinglePanel::GetInstance();
  panel->Show();
  Press("Anchor/SampleSinglePanel/dialog/downloadCancelBtn");
  EXPECT_EQ(SampleSinglePanel::GetInstance()->cancels, 1);
  // The order 2 of kInfo, multiplied by kOrderStep, reaches the nested scroll view through
  // HandOrderToNestedPanels.
  EXPECT_EQ(Find<UIPanel>("scrollview")->sortingOrder, 200);
  SampleSinglePanel::ReleaseInstance();
  EXPECT_FALSE(SampleSinglePanel::CheckIsInstantiate());
  // The count is back at 0 because a new instance was made after the release.
  EXPECT_EQ(SampleSinglePanel::GetInstance()->cancels, 0);
}

// Without a kInfo it still compiles; asking for the instance logs an error and gives nothing.
struct Undeclared : WidgetSingletonPanel<Undeclared> {};
struct Placed : Common::Tools::WidgetSingletonPanel<Placed> {
  static inline const WidgetPanelInfo kInfo{"NewDownLoadUI_prefab"};
};
struct Lasting : UISingletonPrefab<Lasting> {
  static inline const UIPrefabInfo kInfo{"NewDownLoadUI_prefab"};
};
struct Row : UIPoolItem<Row> {
  // The pool's template comes from here, so Row needs no asset.
  static void StaticInit() { s_goPrefab = Template::Decode(R"({"name": "row"})"); }
};

TEST_F(WidgetPanels, OtherSingletonsAndThePool) {
  EXPECT_FALSE(Undeclared::GetInstance());
  EXPECT_THAT(TakeErrors(), ElementsAre("WidgetSingletonPanel WidgetPanelInfo NULL Error:Undeclared"));
  EXPECT_FALSE(Placed::GetInstance()->gameObject->Parent()) << "neither in the lobby nor in a room";
  EXPECT_EQ(Lasting::GetInstance()->Name(), "[NewDownLoadUI_prefab]");

  const Ref<Row> kept = Row::GetFreeItem(), lost = Row::GetFreeItem();
  Row::SetItemFree(kept);
  Row::SetItemFree(lost);
  // This row was already free when it was destroyed, so the pool has to pass over it and give the
  // other.
  lost->gameObject->Destroy();
  EXPECT_EQ(Row::GetFreeItem(), kept);
}

TEST_F(WidgetPanels, AdaptersFitAWideScreen) {
  // The size must be set first, since the adapters read it as they awake or start.
  Screen::SetSize(2340, 1080);
  const Ref<GameObject> stretched = GameObject::Create("stretched", anchor);
  const Ref<GameObject> upright = GameObject::Create("upright", stretched);
  stretched->Add<WidgetCameraAdapter>();
  upright->Add<WidgetAnchorAdapter>();
  uiRoot->Add<WidgetAdapter>();
  // The frames let each Start run and then the anchor adapter's first adjustment at the end of a
  // frame.
  RunFrames(2);
  EXPECT_FLOAT_EQ(stretched->LocalScale().x, 1.3f);
  EXPECT_FLOAT_EQ(upright->LocalScale().x, 1 / 1.3f);
  EXPECT_FLOAT_EQ(UIRoot::ViewSize().y, 864);

  const Ref<GameObject> picture = GameObject::Create("picture", anchor);
  picture->Add<UIWidget>()->SetSize(936, 864);
  picture->Add<WidgetFullScreen>();
  // The view is 864 * 2340 / 1080 = 1872 units wide, so the picture needs 2 in x but only 1 in y.
  // A uniform scale takes the larger for both.
  EXPECT_FLOAT_EQ(picture->LocalScale().y, 2);
}

}  // namespace
