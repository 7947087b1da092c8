/*
 * Follows the notices from a failed fetch through a good one to the copy kept on the device, and
 * feeds SetContent files whose stated counts are wrong.
 */
#include "pets/hud/ZQ_FPNoticePanel.h"

#include "engine/core/Hashes.h"
#include "engine/host/Preferences.h"
#include "pets/scene/ZQ_FPMainMediator.h"
#include "testing/InAquarium.h"

namespace {

using Panel = ZQ_FPNoticePanel;

// Builds a file with one three-byte body, so FileOf(1, 3) is consistent, while FileOf(2, 3)
// promises a notice too many and FileOf(1, 4) a byte too many.
std::string FileOf(int count, int statedLength) {
  return hex::EncodeUpper(AsText(
      XConvert::ToByte(AquariumNoticeInfo{count}, AquariumNoticeContent{"旧闻", "", statedLength}, AsBytes("abc"))));
}

TEST_F(InAquarium, NoticesAreFetchedUntilTheyComeAndThenKept) {
  Panel& notices = *Panels().m_pFPNoticePanel;
  server.Stop();
  PressAndWait("notice_btn");
  EXPECT_FALSE(Shows("noticeTable"));
  EXPECT_FALSE(Preferences::HasKey(Panel::kTextKey));
  server.Start();
  PressAndWait("notice_btn");
  SavePicture("pets_notices");
  EXPECT_EQ(TextOf("noticeInfo_2/title_lab"), "常去好友家看看");
  EXPECT_EQ(Preferences::GetString(Panel::kTimeKey), pets::Me().m_szNoticeTime);
  PressAndWait("ZQ_FPNoticePanel_prefab/dialog/close_btn");
  EXPECT_TRUE(notices.SetContent(FileOf(1, 3)));  // as when they come after the player has closed it
  EXPECT_FALSE(Shows("noticeTable"));

  for (const std::string& bad : {FileOf(-1, 3), FileOf(2, 3), FileOf(1, 4), FileOf(1, -1), std::string()}) {
    EXPECT_FALSE(notices.SetContent(bad));
  }
  Preferences::SetString(Panel::kTextKey, FileOf(1, 3));
  // Makes the panel load as if for the first time; the kept time is still current, so the text
  // comes from Preferences.
  notices.bInit = false;
  PressAndWait("notice_btn");
  EXPECT_EQ(TextOf("noticeInfo_0/content_lab"), "abc");
  EXPECT_EQ(notices.m_listShowNoticeInfo.size(), 1);
}

}  // namespace
