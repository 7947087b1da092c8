#include "data/config/ConfFile.h"
#include "data/config/ConfFileReader.h"
#include "data/config/RC4Util.h"
#include "engine/content/Content.h"
#include "testing/EngineTest.h"

namespace {

using testing::ElementsAre;

class IniText : public EngineTest {};

TEST_F(IniText, ReadsLinesByItsDialect) {
  const std::array<const char*, 3> cases[] = {
      // the text, then what the readers with and without escapes make of it
      {"a = 1 = 2\r#b=1\r\n #c=", "[]\na=1 = 2\n#c=\n", "[]\na=1 = 2\n#c=\n"},
      {"[ s ]x=1\na=1\n[empty]\n[s]\na=2\nb=3", "[s]\na=1\nb=3\n", "[s]\na=1\nb=3\n"},
      {"l=[1,2]\na=1", "[1,2]\na=1\n", "[1,2]\na=1\n"},
      {"l=[[1]]x[[2]][[\na=1", "[]\nl=[1]x[2][[\na=1\n", "[[1]\na=1\n"},
      {"a=]1[\nno pair", "[]\na=]1[\n", ""},
      {"\xEF\xBB\xBFx=1", "[]\nx=1\n", "[]\nx=1\n"},
  };
  ConfFileReader withEscapes;
  Utilities::ConfFileReader plain;
  for (const auto& [text, first, second] : cases) {
    withEscapes.Load(text);
    plain.Load(text);
    EXPECT_EQ(withEscapes.GetSerialString(), first);
    EXPECT_EQ(plain.GetSerialString(), second);
  }
  EXPECT_TRUE(Logged("conf in bad format: no pair"));
}

TEST_F(IniText, WhatIsNoNumberGivesTheDefault) {
  ConfFileReader reader;
  reader.LoadStr("a=12abc\nbig=+3000000000\nlist=1,,x,3\nbars=1||x|2\nf=1.5e1\nyes=TRUE");
  EXPECT_EQ(reader.GetInt("", "a", 7), 7);
  EXPECT_EQ(reader.GetInt("", "big", 7), 7);
  EXPECT_EQ(reader.GetLong("", "big", 7), 3'000'000'000);
  EXPECT_EQ(reader.GetFloat("", "f", 0), 15);
  EXPECT_TRUE(reader.GetBool("", "yes", false));
  EXPECT_TRUE(reader.GetBool("", "a", true));
  EXPECT_THAT(reader.GetIntList("", "list", ','), ElementsAre(1, 3));

  std::vector<int> list;
  EXPECT_ANY_THROW(reader.ParesSection(list, "", "bars"));
  EXPECT_THAT(list, ElementsAre(1));
  reader.SetInt("", "a", 2.f);
  EXPECT_EQ(reader.GetString("", "a", ""), "2.000");
}

TEST_F(IniText, ScriptsGetDecipheredFilesAndRowsByName) {
  std::string bytes = "[shop]\nid=3";
  RC4Util::Encrypt(bytes);
  Content::Add("secret_txt", bytes);
  const auto file = ConfFile::GetConf("secret_txt", true);
  EXPECT_EQ(file->GetInt("shop", "id", 0), 3);
  EXPECT_EQ(ConfFile::GetConf("secret_txt", false), file);
  EXPECT_EQ(ConfUtil::GetConf("secret_txt")->GetInt("shop", "id", 0), 0);

  Content::Add("sheet_txt", "#head\r\na\t\tb\r\n");
  ExcelFile sheet;
  sheet.ParseFile("sheet_txt");
  EXPECT_THAT(sheet.m_lineList, ElementsAre(ElementsAre("a", "", "b")));
}

TEST_F(IniText, TheCipherKeepsItsKeystream) {
  std::string bytes = "Plaintext";
  RC4Util::Encrypt("Key", bytes);
  EXPECT_EQ(bytes, "\xAF\x1E\x23\x29\x9C\x70\x7D\xE8\xE4");
}

}  // namespace
