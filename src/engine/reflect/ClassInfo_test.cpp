/*
 * Checks the class information from outside: classes are looked up by name, methods are called by
 * name, and sample records go through boxes, JSON and copies. The fixture supplies a dealer, and
 * tests change it through names and text, then read the result through its ordinary C++ members.
 */
#include "engine/reflect/ClassInfo.h"

#include <nlohmann/json.hpp>

#include "engine/reflect/Json.h"
#include "engine/reflect/Samples_test.h"
#include "testing/EngineTest.h"

namespace {

using namespace samples;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::ThrowsMessage;

// GoogleTest builds the fixture anew for each test, so what one test writes into the dealer isn't
// seen by the next.
class ClassInformation : public EngineTest {
 protected:
  Ref<Dealer> dealer = Dealer::Make("dealer");
};

TEST_F(ClassInformation, AShortNameGoesToTheLeastNestedClass) {
  EXPECT_EQ(ClassInfo::Find("Dealer"), ClassInfo::Find(typeid(Dealer)));
  EXPECT_STREQ(ClassInfo::Find("samples::Awkward::Card")->name, "samples::Awkward::Card");
  EXPECT_NE(ClassInfo::Find("Card"), ClassInfo::Find(typeid(Awkward::Card)));
  EXPECT_EQ(ClassInfo::Find("Unfinished"), nullptr);
}

TEST_F(ClassInformation, MakesComponentsByName) {
  dealer->gameObject->Attach(CreateComponent("Croupier"));
  EXPECT_TRUE(dealer->gameObject->Get<Croupier>());
  // A plain record fails like an unknown name: both throw instead of giving null.
  EXPECT_ANY_THROW(CreateComponent("samples::Deal"));
  EXPECT_ANY_THROW(CreateComponent("Nothing"));
}

TEST_F(ClassInformation, CallsPrivateMethodsByNameAlsoOnAClassWithoutATable) {
  struct Apprentice : Dealer {};
  const Ref<Apprentice> apprentice = dealer->gameObject->Add<Apprentice>();
  const Instance object = Instance::Of(static_cast<Scorer&>(*apprentice));
  EXPECT_TRUE(CallMethod(object, "Hear", Value::List{"abc"}));
  Value score;
  EXPECT_TRUE(CallMethod(object, "Score", {}, &score));
  EXPECT_EQ(score, Value(3));
  // A missing argument or an unknown name gives false, while an exception thrown inside the method
  // comes through with its message.
  EXPECT_FALSE(CallMethod(object, "Hear"));
  EXPECT_FALSE(CallMethod(object, "Sing"));
  EXPECT_THAT([&] { CallMethod(object, "Fail"); }, ThrowsMessage<std::exception>("no cards left"));
}

TEST_F(ClassInformation, ABoxedRecordReadsAsItsBase) {
  const Value boxed = Card{{"ace"}};
  EXPECT_EQ(boxed.As<Named>().name, "ace");
  EXPECT_EQ(boxed.Peek<Seat>(), nullptr);
}

TEST_F(ClassInformation, RecordsComeBackFromJsonAsTheyWent) {
  const auto source = nlohmann::json::parse(R"({
    "best": {"name": "ace", "suit": 4, "rank": 14}, "hand": [{"name": "", "suit": -1, "rank": 2}],
    "titles": {"3": "third"}, "odds": {"pair": 0.5}, "seen": [1, 2], "turns": [{"first": 1, "second": true}],
    "flags": [true, false], "limit": 9, "trump": {"name": "", "suit": 1, "rank": 0},
    "place": {"x": 1.0, "y": 2.0, "z": 3.0}, "color": {"r": 0.0, "g": 0.5, "b": 1.0, "a": 1.0}, "loose": [1, "a"]})");
  // The whole document is compared below, so a field of Deal that ToJson adds or leaves out breaks
  // the equality. A new public data field therefore needs its member in source.
  const auto deal = ParseJson<Deal>(source.dump());
  EXPECT_EQ(deal.best.suit, Suit::Spades);
  EXPECT_EQ(deal.titles.at(3), "third");
  EXPECT_EQ(nlohmann::json::parse(ToJsonText(deal)), source);
  // ParseJson isn't strict, so Best and RANK find their fields regardless of case.
  EXPECT_EQ(ParseJson<Deal>(R"({"Best": {"RANK": 7}})").best.rank, 7);
  EXPECT_THROW(ParseJson<Card>("[1]"), std::exception) << "no reply's success";
}

TEST_F(ClassInformation, JsonFillsAComponentInTheShortFormsOfTemplates) {
  // findObject answers with the dealer for whatever path it gets, so the rival named by the empty
  // string is the dealer itself, and its score of 5 shows the secret just filled.
  const JsonRules rules{.strict = true,
                        .findObject = [&](const std::string& path, const ClassInfo&) -> Object* { return dealer; }};
  const auto fill = [&](const char* text) { FromJson(nlohmann::json::parse(text), Instance::Of(*dealer), rules); };
  fill(R"({"secret": 5, "rivals": [""], "deal": {"best": {"suit": "Hearts"}, "place": [1, 2], "color": "#ff000000"},
           "seat": {"nick": "abcdef", "gold": 5000000000, "table": -2, "grid": [[1, 2], [3]]}})");
  EXPECT_EQ(dealer->rivals.at(0)->Score(), 5);
  EXPECT_EQ(dealer->deal.best.suit, Suit::Hearts);
  EXPECT_EQ(dealer->deal.place, Vec3(1, 2, 0));
  // Of the eight digits ff000000 the first six give red 1, green 0 and blue 0, and the last two
  // give alpha 0.
  EXPECT_EQ(dealer->deal.color, (Color{1, 0, 0, 0}));
  EXPECT_EQ(dealer->seat.nick.View(), "abcd");
  EXPECT_EQ(dealer->seat.gold.Get(), 5'000'000'000);
  EXPECT_EQ(dealer->seat.table.Get(), -2);
  EXPECT_EQ(dealer->seat.grid[1][0], 3);

  // Names pile up from the outside in, so a bad suit inside a hand inside a deal reads "deal:
  // hand: suit:", without an index.
  for (const auto& [text, complaint] : {std::pair{R"({"secrets": 1})", "no field secrets"},
                                        {R"({"cloth": ""})", "cloth: GameObject expected"},
                                        {R"({"deal": {"hand": [{"suit": "Cups"}]}})", "deal: hand: suit:"},
                                        {R"({"deal": {"color": "#12345"}})", "no colour"},
                                        {R"({"seat": {"key": [1, 2, 3, 4]}})", "got 4 elements"}}) {
    EXPECT_THAT([&] { fill(text); }, ThrowsMessage<std::exception>(HasSubstr(complaint)));
  }
}

TEST_F(ClassInformation, CopiesDataWithItsReferencesRemapped) {
  const Ref<Dealer> copy = Dealer::Make("copy");
  dealer->rivals = {dealer, nullptr};
  dealer->deal.flags = {true, false};
  dealer->judge = [](int, const std::string&) { return 1; };
  for (const char* name : {"rivals", "deal", "judge"}) {
    const BoundField field = Instance::Of(*dealer).FindField(name);
    CopyData(*field.info->type, field.address, Instance::Of(*copy).FindField(name).address,
             [&](Object*) -> Object* { return copy; });
  }
  // The null rival stays null although remap would answer with the copy, since remap is asked
  // about real targets only.
  EXPECT_THAT(copy->rivals, ElementsAre(static_cast<Scorer*>(copy.Get()), nullptr));
  EXPECT_THAT(copy->deal.flags, ElementsAre(true, false));
  EXPECT_FALSE(copy->judge);
}

}  // namespace
