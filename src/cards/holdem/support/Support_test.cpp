/*
 * Checks the small helpers of Hold'em: the texts and their copy on disk, the camera on a narrow
 * screen, and the conversion between records and bytes.
 */
#include "cards/holdem/DZPK_Msg.h"
#include "cards/holdem/support/DZPK_AdjustCamera.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "cards/holdem/support/DZPK_Util.h"
#include "engine/content/Content.h"
#include "engine/core/Files.h"
#include "engine/draw/Camera.h"
#include "engine/draw/Screen.h"
#include "engine/scene/GameObject.h"
#include "testing/EngineTest.h"

namespace {

using HoldemSupport = EngineTest;

TEST_F(HoldemSupport, TextsAreReadFromTheAssetAndCopiedOnce) {
  // The note has no tab and the third line no key, so two entries remain. Both are "limit", and
  // the lookup must give the later one.
  const std::string text = "# a note\nlimit\tfirst\n\tno key\r\nlimit\t{0} gold\n";
  Content::Add("DZPK_Test_xml", text);
  DZPK_ConfGameData::Init();
  EXPECT_EQ(DZPK_ConfGameData::m_lisTestConfData.size(), 2);
  EXPECT_EQ(dzpk::TextOf("limit", 1000), "1000 gold");
  std::string missing;
  EXPECT_FALSE(DZPK_ConfGameData::GetConfVal("nothing", missing));

  const auto copy = files::DataFolder() / "DZPK/Config/DZPK_Test.xml";
  EXPECT_EQ(files::Read(copy), text);
  std::filesystem::remove(copy);
  // The stored mark, not the file, decides whether to copy, so the removed copy must stay away.
  DZPK_ConfGameData::Init();
  EXPECT_FALSE(std::filesystem::exists(copy));
}

TEST_F(HoldemSupport, OnlyANarrowScreenWidensTheCamera) {
  // 2400 / 1080 is 2.22, wider than the designed 1.78, so the size stays 1. For 1024 / 768 it
  // becomes 1.778 / 1.333.
  for (const auto& [width, height, size] : {std::tuple(2400, 1080, 1.f), {1024, 768, 1.333f}}) {
    Screen::SetSize(width, height);
    const Ref<Camera> camera = GameObject::Create("Camera")->Add<Camera>();
    camera->orthographicSize = 1;
    camera->gameObject->Add<DZPK_AdjustCamera>();
    RunFrames();
    EXPECT_NEAR(camera->orthographicSize, size, 0.001);
  }
}

TEST_F(HoldemSupport, TheByteHelpersRefuseWhatDoesNotFit) {
  // The record is padded to 24 bytes, and reading it back ignores the padding. The sit-down record
  // needs more than 24, so both ways of reading it must refuse.
  const Bytes bytes = DZPK_Util::StructToBytes(KXDZBetOneReqDef{.iBetValue = 500}, 24);
  EXPECT_EQ(DZPK_Util::BytesToStruct<KXDZBetOneReqDef>(bytes)->iBetValue, 500);
  EXPECT_FALSE(DZPK_Util::BytesToStruct<KXDZSitDownReqDef>(bytes));
  EXPECT_THROW(DZPK_Util::MarshalCopy<KXDZSitDownReqDef>(bytes), std::length_error);
  EXPECT_THROW(DZPK_Util::StructToBytes(KXDZBetOneReqDef{}, 8), std::length_error);

  Bytes five(5, 9), three(3, 9);
  EXPECT_TRUE(DZPK_Util::ConvertIntToByteArray(0x0102, five));
  EXPECT_FALSE(DZPK_Util::ConvertIntToByteArray(0x0102, three));
  // 0x0102 is written lowest byte first as 2, 1, 0, 0. The fifth byte keeps its 9, and the array
  // that is too short isn't touched at all.
  EXPECT_EQ(five, (Bytes{2, 1, 0, 0, 9}));
  EXPECT_EQ(three, Bytes(3, 9));
}

}  // namespace
