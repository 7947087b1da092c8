/*
 * Checks templates, clones and scenes through small authored trees, in which probes record what
 * they saw while waking. The cases cover the order of filling and waking, references inside and
 * outside a tree, layers, and errors in bad content. The last test goes over the built content
 * itself.
 */
#include "engine/content/Template.h"

#include "engine/content/BuiltContent.h"
#include "engine/content/Content.h"
#include "engine/content/Probe_test.h"
#include "engine/widgets/UISprite.h"
#include "testing/EngineTest.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;

class Templates : public EngineTest {
 protected:
  Templates() {
    Content::Add("notes_txt", "hello");
    // The partner path leads down from the boat, and the mast's three paths lead to itself, its
    // parent and the root. The boat and the mast name no layer, so that inheritance shows.
    Content::Add("boat_prefab", R"({"name": "boat", "position": [1, 2, 3],
      "components": [{"type": "TemplateProbe", "count": 1, "partner": "deck/mast", "notes": "notes_txt"}],
      "children": [{"name": "deck", "layer": 9, "active": false, "children": [{"name": "mast", "scale": [2, 2, 2],
        "components": [{"type": "TemplateProbe", "enabled": false, "count": 2, "objects": ["", "..", "/"]}]}]}]})");
  }
};

TEST_F(Templates, TheWholeTreeIsFilledBeforeAnythingWakes) {
  const Ref<GameObject> harbour = GameObject::Create("harbour");
  harbour->layer = 4;
  // A first instance stands beside the tested one, so references that led to the wrong copy would
  // be noticed.
  Instantiate("boat_prefab", harbour);
  const Ref<GameObject> boat = Instantiate("boat_prefab", harbour);
  const Ref<GameObject> mast = boat->Find("deck/mast");

  EXPECT_EQ(boat->Path(), "harbour/boat(Clone)");
  EXPECT_EQ(boat->LocalPosition(), Vec3(1, 2, 3));
  // The boat takes 4 from the harbour, while the mast takes 9 from the deck, its nearest ancestor
  // with a layer.
  EXPECT_EQ(boat->layer, 4);
  EXPECT_EQ(mast->layer, 9);
  EXPECT_EQ(boat->Get<TemplateProbe>()->countAtAwake, 1);
  // The boat sees the mast's 2 although the mast itself hasn't woken.
  EXPECT_EQ(boat->Get<TemplateProbe>()->partnersCountAtAwake, 2);
  EXPECT_EQ(boat->Get<TemplateProbe>()->notes->text, "hello");
  // Still 0, not 2: the mast is disabled and lies under an inactive deck, so its Awake didn't run.
  EXPECT_EQ(mast->Get<TemplateProbe>()->countAtAwake, 0);
  EXPECT_FALSE(mast->Get<TemplateProbe>()->Enabled());
  EXPECT_THAT(mast->Get<TemplateProbe>()->objects, ElementsAre(mast, mast->Parent(), boat));
}

TEST_F(Templates, ABadOneGivesOneErrorThatNamesItAndLeavesNothingBehind) {
  const std::pair<const char*, const char*> cases[] = {
      {R"({"name": "x", "children": [)", "parse error"},
      {R"({"name": "x", "position": [1]})", "out of range"},
      {R"({"name": "x", "components": [{"type": "Nonsense"}]})", "Nonsense"},
      {R"({"name": "x", "children": [{"name": "y", "components": [{"type": "TemplateProbe", "cuont": 1}]}]})",
       "x: y: TemplateProbe.cuont"},
  };
  for (const auto& [text, reason] : cases) {
    Content::Add("bad_prefab", text);
    EXPECT_FALSE(Instantiate("bad_prefab"));
    // Matches the whole list, so a second error for the same template would fail the test.
    EXPECT_THAT(TakeErrors(), ElementsAre(AllOf(HasSubstr("bad_prefab"), HasSubstr(reason))));
  }
  EXPECT_FALSE(Instantiate("absent_prefab"));
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("absent_prefab")));
  EXPECT_THAT(Scene::Roots(), testing::IsEmpty());
}

TEST_F(Templates, APathThatLeadsNowhereLeavesItsFieldEmpty) {
  // The first ".." already leaves the root, so the rest of the path is not followed.
  Content::Add("lost_prefab", R"({"name": "lost", "components": [{"type": "TemplateProbe", "partner": "../../a"}]})");
  EXPECT_FALSE(Instantiate("lost_prefab")->Get<TemplateProbe>()->partner);
  EXPECT_THAT(TakeErrors(), ElementsAre(AllOf(HasSubstr("lost"), HasSubstr("../../a"))));
}

TEST_F(Templates, ACloneRefersToItsOwnTreeAndToWhatLiesOutside) {
  const Ref<GameObject> outside = GameObject::Create("outside");
  const Ref<GameObject> boat = Instantiate("boat_prefab");
  boat->name = "ship";
  // One reference leads out of the tree and one to its root: the first must stay, the second must
  // lead to the copy.
  boat->Get<TemplateProbe>()->objects = {outside, boat};
  boat->Get<TemplateProbe>()->onPress = [] {};
  // Set back to 0, so that the 1 expected on the copy comes from its own waking.
  boat->Get<TemplateProbe>()->countAtAwake = 0;

  // The copy goes under its own original, which must not make it copy itself. The single child
  // expected below is the deck.
  const Ref<GameObject> copy = Clone(*boat, boat);
  const Ref<TemplateProbe> probe = copy->Get<TemplateProbe>();
  EXPECT_EQ(copy->Path(), "ship/ship(Clone)");
  EXPECT_EQ(copy->ChildCount(), 1);
  EXPECT_FALSE(copy->Find("deck")->ActiveSelf());
  EXPECT_EQ(probe->countAtAwake, 1);
  EXPECT_EQ(probe->partner, copy->Find<TemplateProbe>("deck/mast"));
  EXPECT_FALSE(probe->partner->Enabled());
  EXPECT_THAT(probe->objects, ElementsAre(outside, copy));
  // A template can't fill an action, so the clone doesn't take it over.
  EXPECT_FALSE(probe->onPress);
}

TEST_F(Templates, TheRootsOfASceneFindEachOtherAsTheyWake) {
  // Main comes before the object it seeks, so it finds UIRoot only if all roots are created before
  // anything wakes. Sea has no components, so its two children become the roots.
  Content::Add("Sea_scene", R"({"name": "Sea", "children": [
    {"name": "Main", "components": [{"type": "TemplateProbe", "sought": "UIRoot"}]}, {"name": "UIRoot"}]})");
  Scene::Load("Sea");
  RunFrames();
  ASSERT_EQ(Scene::Roots().size(), 2u);
  EXPECT_TRUE(Scene::Find("Main")->Get<TemplateProbe>()->foundAtAwake);
}

// Unknown classes, fields and keys, and paths that lead nowhere, all log errors. A misspelt sprite only does when it is
// drawn.
TEST_F(Templates, AllOfTheContentCanBeInstantiated) {
  const Ref<GameObject> asleep = GameObject::Create("asleep");
  // Under an inactive parent the instances are built and filled, but their components don't wake.
  asleep->SetActive(false);
  for (const auto& [key, entry] : BuiltContent::All()) {
    if (!key.ends_with("_prefab") && !key.ends_with("_scene")) continue;
    const Ref<GameObject> instance = Instantiate(key, asleep);
    ASSERT_TRUE(instance) << key;
    for (const Ref<UISprite>& picture : instance->GetAllBelow<UISprite>(Search::All)) {
      if (!picture->Atlas() || picture->SpriteName().empty()) continue;
      EXPECT_TRUE(picture->GetAtlasSprite()) << picture->gameObject->Path() << " shows " << picture->SpriteName();
    }
  }
}

}  // namespace
