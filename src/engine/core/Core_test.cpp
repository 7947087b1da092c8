/*
 * Exercises the core helpers with small cases: callbacks tied to an object's life, listener lists
 * that change while they run, typed values, strings counted by character, path confinement and
 * merge sort. Each test builds its own data, and the listener's counter shows which calls reached
 * it.
 */
#include <gmock/gmock.h>

#include "engine/core/Files.h"
#include "engine/core/ListenerList.h"
#include "engine/core/MergeSort.h"
#include "engine/core/Strings.h"
#include "engine/core/Value.h"

namespace {

struct Ear : Object {
  int heard = 0;
  void Hear() { ++heard; }
  void Ignore() {}
};

TEST(Callback, IsEqualByObjectAndMethodAndDiesWithItsObject) {
  auto ear = std::make_unique<Ear>();
  Ear other;
  const Action hear{ear.get(), &Ear::Hear};
  EXPECT_TRUE(hear == Action(ear.get(), &Ear::Hear));
  EXPECT_FALSE(hear == Action(ear.get(), &Ear::Ignore));
  EXPECT_FALSE(hear == Action(&other, &Ear::Hear));
  ear.reset();
  // The pool hands out the mark that was released last, so this object gets the old mark with a
  // new serial, and the old callback must not come alive through it.
  const Ear successor;  // takes over the mark
  EXPECT_FALSE(hear);
  hear();
}

TEST(ListenerList, MayBeChangedFromANestedCall) {
  Event<> event;
  Ear removed, kept, added;
  bool nested = false;
  event.Add([&] {
    if (std::exchange(nested, true)) return;
    event.Remove({&removed, &Ear::Hear});
    event();
    event.Add({&added, &Ear::Hear});
  });
  event.Add({&removed, &Ear::Hear});
  event.Add({&kept, &Ear::Hear});
  event();
  // The inner walk reaches only kept, since the first listener returns at once and removed is
  // blank. The outer walk then calls kept again and stops at the three places it began with,
  // before added.
  EXPECT_EQ(std::tuple(removed.heard, kept.heard, added.heard), std::tuple(0, 2, 0));
  EXPECT_EQ(event.Count(), 3);
}

TEST(Value, ConvertsBetweenNumbersAndRefusesTheRest) {
  struct Record {
    int seat;
  };
  auto ear = std::make_unique<Ear>();
  const Value list = Value::ListOf(uint8_t{200}, "text", Record{3}, ear.get());
  EXPECT_EQ(list[0].As<int64_t>(), 200);
  EXPECT_EQ(list[0].As<float>(), 200);
  EXPECT_THROW(list[1].As<int>(), std::runtime_error);
  EXPECT_EQ(list[2].As<Record>().seat, 3);
  EXPECT_EQ(list[3].As<Ref<Ear>>(), ear.get());
  ear.reset();
  EXPECT_TRUE(list[3].IsNothing());
  EXPECT_THROW(Value(1e30).As<int>(), std::range_error);
}

TEST(Strings, CountCharactersNotBytes) {
  const std::string text = "aé鱼🐟";
  EXPECT_EQ(str::Length(text), 4);
  EXPECT_EQ(str::Sub(text, 1, 2), "é鱼");
  EXPECT_EQ(str::Encode(str::Decode(text)), text);
  // These are the first two bytes of a three-byte character, and each becomes a replacement
  // character of its own.
  EXPECT_EQ(str::Decode("\xE9\xB1"), U"\uFFFD\uFFFD");
}

TEST(Files, NamesFromOutsideStayInTheirFolder) {
  EXPECT_EQ(files::Inside("/data", "a/../b"), "/data/b");
  for (const char* name : {"../b", "a/../../b", "/etc/b", ""}) EXPECT_FALSE(files::Inside("/data", name)) << name;
}

TEST(MergeSort, IsStableAndSurvivesABadComparer) {
  std::vector<int> items{21, 10, 20, 11, 5};
  // Only the tens are compared, so 21 stays before 20 and 10 before 11.
  MergeSort(items, [](int a, int b) { return a / 10 - b / 10; });
  EXPECT_THAT(items, testing::ElementsAre(5, 10, 11, 21, 20));
  MergeSort(items, [](int, int) { return 1; });
  EXPECT_THAT(items, testing::UnorderedElementsAre(5, 10, 11, 21, 20));
}

}  // namespace
