/*
 * Checks the text helpers of Stringutil against exact expected strings, with a table of made and
 * wanted texts for the plain conversions. The last test first loads a text into the reader that
 * Stringutil holds as a static member, then queries it. A wrong pair is reported without stopping
 * the rest of its table.
 */
#include "data/config/Stringutil.h"

#include "data/config/ConfFileReader.h"
#include "testing/EngineTest.h"

namespace {

using namespace std::string_literals;
using S = Stringutil;

class TextFormats : public EngineTest {
 protected:
  static void Expect(const std::vector<std::pair<std::string, std::string>>& madeAndWanted) {
    for (const auto& [made, wanted] : madeAndWanted) EXPECT_EQ(made, wanted);
  }
};

TEST_F(TextFormats, Amounts) {
  // Amounts are cut, not rounded: 99,999 is 9.9999万 and becomes "9.99万". GetNumTextSpec groups by
  // four digits instead of three.
  Expect({
      {S::Long2Str(100'000'001, false, true), "1.00000001亿"},
      {S::Long2Str(123'456'789, true, true), "1亿"},
      {S::Long2Str(10'500, false, true), "1.05万"},
      {S::Int2Str(123'450'000), "12345万"},
      {S::Int2Str(123'456'789), "123456789"},
      {S::Int2Str(-5), "0"},
      {S::GetNumText(99'999, true), "9.99万"},
      {S::GetNumText(100'500'000, true), "1亿"},
      {S::GetNumText(12'345'678'901'234, true), "12.34万亿"},
      {S::GetNumText(123'456'789, false), "1亿"},
      {S::GetNumText(-50'000, true), "-50000"},
      {S::GetNumTextSpec(99'999'999, true, ","), "9999,9999"},
      {S::GetNumTextSpec(100'001'000, true, "，"), "1，0000.1万"},
      {S::GetNumTextSpec(123'456'789, false, ","), "1,2345万"},
      {S::GetNumTextSpec(2'000'000'001'000, true, ","), "2,0000.0000亿"},
      {S::GetNumTextSpec(-1234, true, ","), "-1234"},
  });
}

TEST_F(TextFormats, TimesAndCuts) {
  // 鱼 takes three bytes in UTF-8, so "ab鱼" fits a limit of 5 but not of 4. The four-byte fish is
  // dropped even with room to spare.
  Expect({
      {S::getTimeStr(5, 5), "5:00-次日5:00"},
      {S::getTimeStr(9, 21), "9:00-21:00"},
      {S::secondToStr(360'125), "100:02:05"},
      {S::getSizeFullOfZero(-5, 3), "0-5"},
      {S::getCNNum(10), "十"},
      {S::getMatch(4), ""},
      {S::CutString("ab鱼", 4), "ab\0"s},
      {S::CutString("ab鱼", 5), "ab鱼\0"s},
      {S::CutString("a🐟", 9), "a\0"s},
      {S::CutString("a\xE9", 9), "a\0"s},
      {S::ReduceSurplus("a\0b\0"s), "ab"},
      {S::deleteDes("#a\r\nb\r\nc"), "b\r\nc\r\n"},
      {S::deleteDes("b\r#a\rc"), "b\r\nc\r\n"},
  });
  EXPECT_ANY_THROW(S::getCNNum(0));
}

TEST_F(TextFormats, ListsAndPassagesOfTheSharedReader) {
  // The doubled backslash puts a literal \n into the values: the list turns it into a line break,
  // the passage keeps it.
  S::m_pConfReader.LoadStr("[s]\nlist=a\\nb||{1}\nrule_0={x}\\n\nrule_1=y\nrule_3=z");
  EXPECT_THAT(S::ParesSectionStr("s", "list"), testing::ElementsAre("a\nb", "[1]"));
  std::string passage = "old";
  // With no rule_2, the numbered lines end at rule_1 and rule_3 is not reached.
  S::ParesSectionPassage(passage, "s", "rule");
  EXPECT_EQ(passage, "[x]\\n\ny");
}

}  // namespace
