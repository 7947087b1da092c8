/*
 * Tests panels, a typewriter, button tints, the guide mask, the draggable map and the screen
 * adapters by running frames and reading back positions, colours, notes and logs. Canvases
 * registers one template with its Lua module, and Box makes bare widgets under the anchor.
 * DraggedMap adds an oversized map and feeds it fingers. The guide and the map controller work in
 * Update, so frames have to run between an input and most of the expectations about it.
 */
#include "app/util/UIEventSystemListener.h"
#include "engine/content/Template.h"
#include "engine/core/Clock.h"
#include "engine/draw/Material.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Screen.h"
#include "engine/draw/Texture.h"
#include "engine/input/BoxCollider.h"
#include "engine/motion/clips/ClipPlayer.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UIMaterial.h"
#include "engine/widgets/UITexture.h"
#include "testing/ScriptTest.h"
#include "ui/canvas/CanvasWidgets.h"
#include "ui/canvas/GuideController.h"
#include "ui/canvas/GuideStep.h"
#include "ui/canvas/UIScreenDragScaleController.h"
#include "ui/framework/UIManager.h"
#include "ui/kit/ScreenAdapters.h"

namespace {

using testing::ElementsAre;
using testing::IsEmpty;

class Canvases : public ScriptTest {
 protected:
  Canvases() {
    // The child canvas has an order of its own, 5, so a test can tell whether the panel's order is
    // added to it or replaces it.
    Content::Add("Sheet_prefab", R"({"name": "Sheet", "components": [{"type": "UICanvasGroup"}], "children": [
      {"name": "ok", "components": [{"type": "UIWidget"}, {"type": "BoxCollider"}]},
      {"name": "top", "components": [{"type": "UICanvas", "useSortingOrder": true, "sortingOrder": 5}]}]})");
    // m_compsDes asks for one child that the template has and for one, lost, that it has not,
    // which brings about the message on missing components.
    AddModule("Sheet", R"(local Sheet = {m_comps = {}, m_compsDes = "ok@UIWidget,lost@UILabel", steps = 0}
      function Sheet:OnClickGo(go) note("click", go.name) end
      function Sheet:LogicUpdate() self.steps = self.steps + 1 end
      return Sheet)");
  }

  static Ref<LuaUIPanel> MakeSheet() {
    const Ref<LuaUIPanel> panel = UIManager::GetInstance().GetLuaUIPanel({"Sheet_prefab", 3, 1});
    panel->BindingLua("Sheet");
    return panel;
  }

  template <class Widget = UIWidget>
  Ref<Widget> Box(const char* name, int width, int height) {
    const Ref<Widget> widget = GameObject::Create(name, anchor)->Add<Widget>();
    widget->SetSize(width, height);
    return widget;
  }
};

TEST_F(Canvases, APanelStartsHiddenSortedAndScaled) {
  const Ref<LuaUIPanel> panel = MakeSheet();
  EXPECT_FALSE(Shows("ok"));
  EXPECT_EQ(Find<UICanvas>("top")->sortingOrder, 305);
  EXPECT_NEAR(panel->gameObject->LocalScale().x, 720.f / 1080, 1e-4);
  EXPECT_TRUE(Logged("Sheet_prefab comp missing:lost"));
  EXPECT_THROW(UIManager::GetInstance().GetLuaUIPanel({"None_prefab", 0, 0}), std::runtime_error);
  TakeErrors();
}

TEST_F(Canvases, AGroupFadesLocksAndLetsThrough) {
  const Ref<LuaUIPanel> panel = MakeSheet();
  panel->Show();
  Press("ok");
  EXPECT_THAT(TakeNotes(), ElementsAre("click ok"));
  // The drag comes before the lock, so the empty notes below prove two things: a drag of 12 pixels
  // is no click, and a locked panel takes no press.
  Drag("ok", {12, 0});
  panel->SetInteractEnable(false);
  Press("ok");
  EXPECT_THAT(TakeNotes(), IsEmpty());
  panel->SetRaycastsEnable(false);
  EXPECT_FALSE(CanPress("ok"));
  UIManager::GetInstance().SetAllPanelInvisible();
  EXPECT_FALSE(Shows("ok"));
}

TEST_F(Canvases, LogicStepsComeTwentyTimesASecondWhateverTheWallClockSays) {
  const Ref<LuaUIPanel> panel = MakeSheet();
  RunSeconds(1);
  // The wall clock goes back an hour between two equal runs. Two seconds at 20 steps each make 40
  // only if the steps ignore it.
  Clock::SetWallMs(Clock::WallMs() - 3'600'000);
  RunSeconds(1);
  EXPECT_NEAR(panel->LuaTable().Get("steps").As<int>(), 40, 1);
}

TEST_F(Canvases, AnOldTransitionDoesNotEndTheNewOne) {
  const Ref<GameObject> object = Instantiate("Sheet_prefab", anchor);
  const Ref<ClipPlayer> player = object->Add<ClipPlayer>();
  // Each clip lasts 1 s, so a run of 0.6 s ends in the middle of a transition.
  for (const char* name : {"open", "close"}) player->AddClip(Clip::Decode(R"({"length": 1})"), name);
  const Ref<UIBasePanel> panel = object->Add<UIBasePanel>();
  panel->ShowInstant();
  panel->Hide();
  RunSeconds(0.6);
  panel->Show();
  EXPECT_EQ(panel->m_status, ClipPanel::ENTERING_SCREEN);
  panel->Hide();
  // This is 1.2 s after the first Hide, whose clip would have ended at 1 s, but only 0.6 s after
  // the second. The panel must still be leaving here.
  RunSeconds(0.6);
  EXPECT_EQ(panel->m_status, ClipPanel::LEAVEING_SCREEN);
  RunSeconds(0.6);
  EXPECT_FALSE(object->ActiveSelf());
}

TEST_F(Canvases, TheTypewriterSpeedsUpAndItsPlateFollows) {
  const Ref<UITexture> plate = Box<UITexture>("plate", 1, 1);
  const Ref<UILabel> label = GameObject::Create("text", plate->gameObject)->Add<UILabel>();
  plate->gameObject->Add<UIImageFitterText>();
  const auto typewriter = label->gameObject->Add<UITextTypewritingEffect>();
  int completions = 0;
  typewriter->Write("一二三四五六七八九十", [&] { ++completions; });
  RunSeconds(1.1);
  EXPECT_EQ(label->Text(), "一二三四五");
  typewriter->SpeedUp();
  // Five characters took about a second, so the other five fit into 0.3 s only at the higher
  // speed.
  RunSeconds(0.3);
  EXPECT_EQ(completions, 1);
  EXPECT_EQ(plate->Width(), RoundToInt(label->PrintedSize().x + 32));
}

TEST_F(Canvases, APressTintsAButtonAndTheGraphicsBelowIt) {
  const Ref<UITexture> plate = Box<UITexture>("plate", 100, 40);
  // The icon has neither a collider nor a button of its own, so its tint can come only from the
  // plate.
  const Ref<UITexture> icon = GameObject::Create("icon", plate->gameObject)->Add<UITexture>();
  plate->gameObject->Add<BoxCollider>();
  plate->gameObject->Add<UIButtonColor>();
  for (const bool down : {true, false}) {
    Input::FeedPointer({640, 360}, down);
    RunSeconds(0.2);
    for (const auto& graphic : {plate, icon}) EXPECT_EQ(graphic->GetColor().r, down ? 0.5f : 1) << graphic->Name();
  }
}

TEST_F(Canvases, TheGuideLeavesOnlyItsTargetLitAndPressable) {
  const Ref<UICanvas> canvas = anchor->Add<UICanvas>();
  Box<UITexture>("ground", 1280, 720)->SetMainTexture(Texture::White());
  const Ref<UIWidget> target = Box("target", 200, 100);
  target->gameObject->SetLocalPosition({300, 0, 0});
  target->gameObject->Add<BoxCollider>();
  Box("other", 100, 100)->gameObject->Add<BoxCollider>();
  Content::Add("Mask_prefab", R"({"name": "mask", "components": [
    {"type": "GuideMask", "stretch": "Fill", "color": [0, 0, 0, 0.7]}, {"type": "BoxCollider"}, {"type": "CircleGuide"},
    {"type": "RectGuide"}, {"type": "GuideController", "rectMat": {"shader": "Rect"}, "circleMat": {"shader": "Circle"}}]})");
  const auto guide = Instantiate("Mask_prefab", anchor)->Get<GuideController>();
  // No target is set yet, and without one the mask lets every press through.
  EXPECT_TRUE(CanPress("other"));

  // Half the diagonal of 200 by 100 is 111.8, and a scale of 2 starts the radius at 223.6. With a
  // move time of 0 the centre is in place on the first update.
  guide->Guide(*canvas, target, GuideType::Circle, 2, 1, TranslateType::Slow, 0);
  EXPECT_NEAR(guide->circleMat->GetFloat("_Slider"), 223.6, 0.1);
  RunSeconds(1.1);
  EXPECT_NEAR(guide->circleMat->GetFloat("_Slider"), 111.8, 0.1);
  EXPECT_NEAR(guide->Center().x, 300, 0.1);
  EXPECT_TRUE(CanPress("target"));
  EXPECT_FALSE(CanPress("other"));
  SavePicture("guide");

  guide->Guide(*canvas, target, GuideType::Rect, TranslateType::Direct, 0);
  const auto picture = TakePicture();
  // The target's centre is at pixel 640 + 300 = 940, 360. A point 40 away is within the half
  // height of 50 and shows the white ground. One 80 away is past the soft edge of 10, where an
  // alpha of 0.7 leaves 0.3.
  EXPECT_GT(picture->Pixel(940, 320).r, 0.95);
  EXPECT_NEAR(picture->Pixel(940, 280).r, 0.3, 0.02);

  const Ref<guide::Step> step = Box("step", 10, 10)->gameObject->Add<guide::Step>();
  step->SetVisible(false);
  step->target = Find<UIWidget>("other");
  step->targetPos = Box("hand", 10, 10);
  step->targetPos->gameObject->SetLocalPosition({70, 70, 0});
  // The event removes the step itself, so the empty reference at the end proves that the method
  // was found by name and called.
  step->EventName = "DestroyComponent";
  step->Excute(*guide, *canvas);
  EXPECT_TRUE(Shows("step"));
  RunFrames(2);
  EXPECT_TRUE(CanPress("other"));
  EXPECT_NEAR(Find("hand")->LocalPosition().x, 0, 0.1);
  EXPECT_FALSE(step);
}

class DraggedMap : public Canvases {
 protected:
  // Members are initialised before this body runs, so the map and its controller exist when Start
  // measures them.
  DraggedMap() { RunFrames(); }

  static void Touch(int finger, Vec2 place, bool down = true) {
    Input::FeedTouch(finger, place, down);
    RunFrames();
  }

  Ref<GameObject> map = Box("map", 3280, 2720)->gameObject;  // 1000 to spare on each side
  Ref<UIScreenDragScaleController> view = map->Add<UIScreenDragScaleController>();
};

TEST_F(DraggedMap, ItIsDampedInTheBandsAndSpringsOutOfThem) {
  map->SetLocalPosition({990, 990, 0});
  Touch(0, {100, 100});
  Touch(0, {110, 110});
  // The map is 10 short of its limit in a band 50 wide, which leaves a fifth of the movement: 2 of
  // 10 upwards, and half of that sideways.
  EXPECT_NEAR(map->LocalPosition().x, 991, 0.01);
  EXPECT_NEAR(map->LocalPosition().y, 992, 0.01);
  bool rested = false;
  // The finger is still down, so the callback has to wait for an update that finds the map at
  // rest.
  view->Stop([&] { rested = true; });
  EXPECT_FALSE(rested);
  RunSeconds(4);
  EXPECT_TRUE(rested);
  EXPECT_NEAR(map->LocalPosition().x, 950, 0.1);
}

TEST_F(DraggedMap, APinchOvershootsAndADoubleTapReturns) {
  Touch(0, {600, 360});
  Touch(1, {680, 360});
  Touch(1, {1200, 360});
  // The fingers go from 80 to 600 pixels apart, which would zoom further, but the scale is held at
  // its maximum of 2 plus 0.2.
  EXPECT_FLOAT_EQ(map->LocalScale().x, 2.2f);
  Touch(1, {1200, 360}, false);
  Touch(0, {600, 360}, false);
  // The wait also keeps the pinch's last release from counting as the first tap of the pair below.
  RunSeconds(2);
  EXPECT_EQ(map->LocalScale().x, 2);
  for (const bool down : {true, false, true, false}) Touch(0, {600, 360}, down);
  EXPECT_FALSE(view->TOUCH_ENABLE());
  RunSeconds(1);
  EXPECT_EQ(map->LocalScale().x, 1);
  EXPECT_TRUE(view->TOUCH_ENABLE());
}

TEST_F(DraggedMap, AnAutomaticMoveStopsShortOfTheBands) {
  int arrivals = 0;
  // The map moves against the point, so this asks for (-5000, 200), and x is cut to -950. The path
  // of about 971 units takes 0.97 s at this speed.
  view->AutoMoveBySpeed({5000, -200}, 1000, [&] { ++arrivals; });
  RunSeconds(1.2);
  EXPECT_EQ(arrivals, 1);
  EXPECT_NEAR(glm::distance(map->LocalPosition(), Vec3(-950, 200, 0)), 0, 0.1);
}

TEST_F(Canvases, AdaptersFitAWideScreen) {
  Screen::SetSize(2400, 1080);
  const auto cover = Box("cover", 1280, 720)->gameObject->Add<UIWidgetFullScreen>();
  const auto adaptor = GameObject::Create("posed", anchor)->Add<UIAdaptor>();
  adaptor->wideFitPos = {70, 0, 0};
  const auto background = GameObject::Create("background", anchor)->Add<LoadingBg>();
  background->OffsetPostion = {0, -100};
  const Ref<GameObject> stretched = GameObject::Create("stretched");
  stretched->SetLocalScale({2, 1, 1});
  const auto even = GameObject::Create("even", stretched)->Add<PanelAdapt>();
  RunSeconds(0.2);
  // 2400 / 1080 is 1.25 times 1280 / 720, and the height grows along with the width.
  EXPECT_NEAR(cover->gameObject->LocalScale().y, 1.25, 1e-4);
  EXPECT_EQ(adaptor->gameObject->LocalPosition().x, 70);
  EXPECT_NEAR(background->gameObject->LocalScale().x, 4 / 3., 1e-4);
  EXPECT_EQ(background->gameObject->LocalPosition().y, -100);
  EXPECT_EQ(even->gameObject->WorldScale(), Vec3(1));
}

}  // namespace
