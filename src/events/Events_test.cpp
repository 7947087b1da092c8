/*
 * Exercises the buses, the signature-checked table and the object pool through one recording
 * object. Its methods append to a single text, so one comparison at the end of a test proves who
 * was called, with what and in which order. The tests lean on the awkward cases: duplicates,
 * values that don't fit, failures, and listeners that change the list while it is being walked.
 */
#include "data/DataFactory.h"
#include "events/EventHandler.h"
#include "events/EventTypes.h"
#include "events/EventUtils.h"
#include "events/GenericEventManager.h"
#include "events/WYVEventManager.h"
#include "testing/EngineTest.h"

using namespace EventTypes;
using testing::ElementsAre;
using testing::HasSubstr;

namespace {

// Each method leaves a different mark, which keeps the calls apart in the joined text.
struct Hearer : Object {
  std::string heard;
  void OnFish(const CreateFishEvent& event) { heard += std::to_string(event.FishID); }
  void OnEnd(const TimeLineFishPerformEndEvent& event) { heard += event.mainid; }
  void OnNothing() { heard += "n"; }
  void OnNumber(const int& number) { heard += std::to_string(number); }
  void OnTwo(const std::string& text, int number) { heard += fmt::format("({},{})", text, number); }
};

class EventsTest : public EngineTest {
 protected:
  // Members are destroyed in reverse order, so the bus goes before the object that its listeners
  // point to.
  Hearer hearer;
  WYVEventManager bus;
};

TEST_F(EventsTest, PayloadsReachTheListenersOfTheirRunTimeType) {
  // Adding the same method of the same object twice must leave one listener, hence the count of 1
  // and the single 7 below.
  for (int twice = 0; twice < 2; ++twice) EventUtils::AddListener<CreateFishEvent>({&hearer, &Hearer::OnFish});
  EventUtils::AddListener<TimeLineFishPerformEndEvent>({&hearer, &Hearer::OnEnd});
  EventUtils::Dispatch(CreateFishEvent{.FishID = 7});
  // Sent as a pointer to the base, yet heard by the listener of the derived type.
  EventUtils::Dispatch(std::shared_ptr<IGameEvent>(new TimeLineFishPerformEndEvent("1", "main", "3")));
  EXPECT_EQ(EventUtils::_evtMgr->GetListenerCount("CreateFishEvent"), 1);
  EventUtils::RemoveListener<CreateFishEvent>({&hearer, &Hearer::OnFish});
  EventUtils::Dispatch(CreateFishEvent{.FishID = 8});
  EXPECT_EQ(hearer.heard, "7main");
}

TEST_F(EventsTest, ValuesAreAdaptedAndAListenerThatCannotTakeThemIsDropped) {
  bus.AddListener("x", {&hearer, &Hearer::OnTwo});
  bus.AddListener("x", {&hearer, &Hearer::OnFish});
  bus.AddListener("x", {&hearer, &Hearer::OnNumber}, "tag");
  bus.AddListener("x", {&hearer, &Hearer::OnNothing});
  bus.Dispatch("x", "42");
  // The text "42" becomes a number or a text, but not a fish record, so that one listener fails
  // and the others still run.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("CreateFishEvent")));
  bus.RemoveListenerByTag("");
  bus.Dispatch("x");
  // Fewer parameters come first here, not earlier adding: "n", then "42", then "(42,0)" with 0 for
  // the missing number. The last 0 is the tagged listener, called without a value.
  EXPECT_EQ(hearer.heard, "n42(42,0)0");
}

TEST_F(EventsTest, ANestedDispatchSkipsNobodyAndKeepsItsRecord) {
  // Declared before it is assigned, because the lambda removes itself through this variable.
  LooseCallback first;
  first = [&] {
    bus.RemoveListener("x", first);
    bus.Dispatch("x");
    bus.RemoveListener("x", {&hearer, &Hearer::OnNumber});
    bus.AddListener("other", {&hearer, &Hearer::OnTwo});  // would take over a record that was given back
  };
  bus.AddListener("x", first);
  bus.AddListener("x", {&hearer, &Hearer::OnNothing});
  bus.AddListener("x", {&hearer, &Hearer::OnNumber});
  bus.Dispatch("x", 5);
  // The inner dispatch gives "n" and, having no value, "0". Back in the outer one "n" follows, and
  // the 5 goes unheard because its listener was removed before its turn.
  EXPECT_EQ(hearer.heard, "n0n");
  EXPECT_EQ(bus.GetListenerCount("x"), 1);
}

TEST_F(EventsTest, TheTypeKeyedBusRecoversFromAFailingListener) {
  const Callback<void(const int&)> count{&hearer, &Hearer::OnNumber};
  GenericEventManager::AddListener<int>([](int) { throw std::runtime_error("broken"); }, false, "bad");
  GenericEventManager::AddListener<int>(count, false, {});
  GenericEventManager::Dispatch(1);
  // The failing listener was added first and ended the dispatch, so the 1 never reached the
  // second.
  EXPECT_THAT(TakeErrors(), ElementsAre("broken"));
  GenericEventManager::RemoveByTag("bad");
  GenericEventManager::RemoveListener<int>(count);
  // Added anew as a one-time listener: it hears the 2 and is gone before the 3.
  GenericEventManager::AddListener<int>(count, true, {});
  GenericEventManager::Dispatch(2);
  GenericEventManager::Dispatch(3);
  EXPECT_EQ(hearer.heard, "2");
}

TEST_F(EventsTest, ATableChecksSignaturesAndWalksACopy) {
  EventHandler table;
  // Its int and the const int& of OnNumber count as one signature, as references and const are
  // stripped.
  table.AddEventListener("x", [&](int) { table.RemoveEventListener("x", {&hearer, &Hearer::OnNumber}); });
  table.AddEventListener("x", {&hearer, &Hearer::OnNumber});
  EXPECT_THROW(table.AddEventListener("x", {&hearer, &Hearer::OnNothing}), std::invalid_argument);
  // Unlike the loose bus, the table doesn't turn a flag into a number.
  EXPECT_THROW(table.TriggerEvent("x", true), std::invalid_argument);
  table.TriggerEvent("x", 1);
  // The 1 was still heard because the walk used a copy; by the 2 the removal counts.
  table.TriggerEvent("x", 2);
  EXPECT_EQ(hearer.heard, "1");
}

TEST(DataFactory, HandsOutTheOldestEmptiedAndTrimsToTheResidentCount) {
  std::vector<std::shared_ptr<std::string>> texts;
  for (int i = 0; i < 4; ++i) texts.push_back(DataFactory::Get<std::string>());
  *texts[2] = "used";
  for (const auto& text : texts) DataFactory::Release(text);
  DataFactory::SetResideCount<std::string>(2);
  DataFactory::Clear();
  // All four were released in order and two may stay, so the first two are dropped and the third
  // is now the oldest.
  EXPECT_EQ(DataFactory::Get<std::string>(), texts[2]);
  EXPECT_EQ(*texts[2], "");
  EXPECT_TRUE(DataFactory::GetByType(typeid(int)).IsNothing());
}

}  // namespace
