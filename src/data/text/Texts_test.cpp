/*
 * Checks the texts that players see and the helpers behind them: broadcasts and their delays,
 * digests, encryption, word search and masking. Several tests first set static data such as
 * CLIENT_BET, needMaskNickName or AESUtil::key, because the functions under test read it when they
 * are called.
 */
#include "data/global/ZQ_GlobalData.h"
#include "data/text/AESUtil.h"
#include "data/text/SensitiveWordsUtil.h"
#include "data/text/ZQ_GlobalMethod.h"
#include "testing/EngineTest.h"

namespace {

using Texts = EngineTest;

std::string Shown(const std::string& broadcast) {
  float delay = 0;
  return ZQ_GlobalMethod::ReplaceBull(broadcast, delay);
}

TEST_F(Texts, BroadcastsAreColouredAndShowTheirAmounts) {
  // Amounts are multiplied by this, so (5) is shown as 500 and (12) as 1200. The "x" isn't a
  // number and is shown as 0, and the name "$2" has to survive as plain text instead of being
  // taken for a group.
  ZQ_GlobalData::CLIENT_BET = 100;
  const std::pair<const char*, const char*> cases[] = {
      {"恭喜:(阿海)用(5)倍捕获金鲨，获得(12)金币!",
       "恭喜:[7ce5ff](阿海)[-]用[8aff7c]500倍[-]捕获[fdc368]金鲨[-]，获得1200金币!"},
      {"恭喜:(阿海)用(5)倍捕获金鲨,获得(12)金币!",
       "恭喜:[7ce5ff](阿海)[-]用[8aff7c]500倍[-]捕获[fdc368]金鲨[-]，获得1200金币!"},
      {"恭喜:(阿海)用(5)倍捕获金鲨，获得(12)能量!",
       "恭喜:[7ce5ff](阿海)[-]用[8aff7c]500倍[-]捕获[fdc368]金鲨[-]，获得1200能量!"},
      {"恭喜:($2)用鱼雷击杀金鲨，获得(x)金币!",
       "恭喜:[7ce5ff]($2)[-]用[8aff7c]鱼雷[-]击败[fdc368]金鲨[-]，获得(0)金币!"},
      {"阿海在斗地主64倍获胜赢30金币，快来", "阿海在斗地主64倍获胜赢3000金币，快来"},
      {"今晚维护", "今晚维护"},
  };
  for (const auto& [sent, shown] : cases) EXPECT_EQ(Shown(sent), shown);
}

TEST_F(Texts, MaskedBroadcastsKeepTheEndsOfTheName) {
  ZQ_GlobalData::needMaskNickName = true;
  // Three asterisks stand for the middle of the name, whatever its length.
  EXPECT_EQ(Shown("恭喜深海船长在德州中赢得90金币"), "恭喜深***长在德州中赢得90金币");
  EXPECT_EQ(Shown("恭喜深海船长在 熔岩战纪 中打出8连击,获得70玉石"), "恭喜深***长在 熔岩战纪 中打出8连击,获得70玉石");
}

TEST_F(Texts, WheelsAndSpecialFishSetTheirOwnDelay) {
  const std::pair<const char*, float> cases[] = {
      {"今晚维护", 3},
      {"恭喜:(阿海)转到了大奖，获得了(8)金币，真是太厉害了", 13},
      {"恭喜:(阿海)转到了神龙转盘，获得了(8)金币，真是太厉害了", 25},
      {"雷霆之神来了", 25},
  };
  for (const auto& [sent, wanted] : cases) {
    // The first case matches nothing and has to keep this 3. The third is a wheel broadcast that
    // also names a special one, so 25 wins over 13.
    float delay = 3;
    ZQ_GlobalMethod::ReplaceBull(sent, delay);
    EXPECT_EQ(delay, wanted) << sent;
  }
}

TEST_F(Texts, DigestTakesOtherCharactersAsQuestionMarks) {
  EXPECT_EQ(ZQ_GlobalMethod::GetMD5String("abc"), "900150983cd24fb0d6963f7d28e17f72");
  // The fish character takes three bytes in UTF-8 but has to become a single question mark.
  EXPECT_EQ(ZQ_GlobalMethod::GetMD5String("a鱼"), ZQ_GlobalMethod::GetMD5String("a?"));
}

TEST_F(Texts, AesAgreesWithOtherToolsAndRefusesGarbage) {
  // Runs before the key is assigned, so that the key from the settings is used as well.
  EXPECT_EQ(AESUtil::DecryptAES(AESUtil::EncryptAES("")), "");
  AESUtil::key = "0123456789abcdef";
  EXPECT_EQ(AESUtil::EncryptAES("捕鱼"), "gWA/7aaAeJ5BkHurw/K84A==");
  EXPECT_EQ(AESUtil::DecryptAES("gWA/7aaAeJ5BkHurw/K84A=="), "捕鱼");
  EXPECT_ANY_THROW(AESUtil::DecryptAES("not base64!"));
  // This is well-formed Base64 for one whole block, so the refusal has to come from the padding
  // check.
  EXPECT_ANY_THROW(AESUtil::DecryptAES("AAAAAAAAAAAAAAAAAAAAAA=="));
}

TEST_F(Texts, TheWordSearchMakesOnePass) {
  Trie trie;
  for (const char16_t* word : {u"ab", u"abcd", u"bc"}) trie.Insert(word);
  // In "abc" the "b" is used up on the way to "abcd", so "bc" isn't found. In "aab" the second "a"
  // breaks off the first try and starts a new one.
  const std::pair<const char16_t*, const char*> cases[] = {
      {u"xaby", "1-2 "}, {u"abc", "0-1 "}, {u"abcd", "0-1 0-3 "}, {u"aab", "1-2 "}, {u"", ""}};
  for (const auto& [text, wanted] : cases) {
    std::vector<Trie::MatchResult> matches;
    trie.Match(text, matches);
    std::string found;
    for (const Trie::MatchResult& match : matches) found += fmt::format("{}-{} ", match.startIndex, match.endIndex);
    EXPECT_EQ(found, wanted);
  }
}

TEST_F(Texts, NicknamesLoseTheShippedWords) {
  // The emoji takes two 16-bit units, so this also checks that the asterisks land on the right
  // characters.
  EXPECT_EQ(ZQ_GlobalData::MaskWork("🐟卖 外&挂的"), "🐟卖**的");
  EXPECT_EQ(ZQ_GlobalData::MaskWork("深海船长"), "深海船长");
  EXPECT_EQ(ZQ_GlobalData::MaskWork("qp_ 12 3"), "qp_123");

  // The dots use up 998 steps and the first word steps 999 and 1000. The search then gives up,
  // which leaves the second word readable and logs one error.
  const std::string filler(998, '.');
  EXPECT_EQ(ZQ_GlobalData::Filter(filler + "外挂外挂"), filler + "**外挂");
  EXPECT_THAT(TakeErrors(), testing::ElementsAre(testing::HasSubstr("Infinite Loop")));
}

TEST_F(Texts, AScriptsWordListIgnoresCaseAndTourists) {
  // The same word is let through until the list below names it.
  EXPECT_FALSE(ZQ_GlobalData::IsContainsStr("Admin"));
  ZQ_GlobalData::m_szMaskWord = {"", "ADMIN", "123"};
  EXPECT_TRUE(ZQ_GlobalData::IsContainsStr("the ad min"));
  EXPECT_FALSE(ZQ_GlobalData::IsContainsStr("qp_123"));
}

}  // namespace
