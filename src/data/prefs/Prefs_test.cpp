/*
 * Checks the mirrored preferences, the archive and the values in memory through their public
 * methods, against real files under the data folder. The fixture plays the host, which reports a
 * storage card or none. Most cases write values, wipe or reload one store and then read, to see
 * which store answers. The stores are static and built at first use, so each case arranges the
 * storage before its first call.
 */
#include "data/prefs/MirroredPreferences.h"
#include "data/prefs/MyPlayerPrefs.h"
#include "data/prefs/PlayerPrefsUtil.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/host/Host.h"
#include "engine/host/Preferences.h"
#include "testing/EngineTest.h"

namespace {

using testing::Each;
using testing::StartsWith;

class MirroredPrefs : public EngineTest {
 protected:
  MirroredPrefs() {
    // The lambda reads `hasStorage` when the host is asked, so a test may change it in its body,
    // before the first use of a store.
    Host::Provide("IsSDCardExist", [this](const Value::List&) { return Value(hasStorage); });
    Host::Provide("GetSDResPath", [this](const Value::List&) { return Value(hasStorage ? storage.string() : ""); });
  }

  bool hasStorage = true;
  const std::filesystem::path storage = files::DataFolder() / "card";
};

TEST_F(MirroredPrefs, AnyTextOutlastsAReinstall) {
  // Texts that could be taken for INI syntax, or lose blanks, line ends or backslashes. Each also
  // serves as its own key, the empty one included.
  const std::string texts[] = {"[a]b", "a\n[other]\nb=c", " padded\t", "", "\\hex:41", "#x=y", "鱼\r", "C:\\new"};
  for (const std::string& text : texts) ZQ_PlayerPrefs::SetString(text, text);
  ZQ_PlayerPrefs::SetInt("last", 7);
  ZQ_PlayerPrefs::Save();
  Preferences::DeleteAll();

  // A new object has to get the values from the file, whereas the static store still has them in
  // memory.
  const MirroredPreferences fresh("test", ZQ_PlayerPrefs::g_strPath());
  for (const std::string& text : texts) EXPECT_EQ(fresh.Get<std::string>(text, "lost"), text);
  EXPECT_EQ(fresh.Get("last", 0), 7);
}

TEST_F(MirroredPrefs, TheEngineStoreComesFirstAndTheMirrorKeepsWhatIsDeleted) {
  ASSERT_TRUE(files::Write(storage / "userinfo/marvic.ini", "[info]\n n = 1\nf=x\n"));
  // Goes to the engine's store only, so the mirror keeps the 1 from the file and answers once the
  // key is deleted.
  Preferences::SetInt("n", 2);
  EXPECT_EQ(MyPlayerPrefs::GetInt("n", 0), 2);
  MyPlayerPrefs::DeleteKey("n");
  EXPECT_EQ(MyPlayerPrefs::GetInt("n", 0), 1);
  // "x" is no number, so the default is given; the text itself survives the save below.
  EXPECT_EQ(MyPlayerPrefs::GetFloat("f", 3), 3);

  for (const auto& [key, value] : {std::pair("a", 0.f), {"b", -0.5f}, {"c", 20.f}, {"d", 1.234567f}}) {
    MyPlayerPrefs::SetFloat(key, value);
  }
  MyPlayerPrefs::Save();
  // The blanks around "n = 1" are gone, and 1.234567 is rounded to five decimals.
  EXPECT_EQ(files::Read(MyPlayerPrefs::g_strPath()), "[info]\nn=1\nf=x\na=0\nb=-.5\nc=20\nd=1.23457\n");
}

TEST_F(MirroredPrefs, AnUnwritableStorageCostsOnlyTheFile) {
  // A plain file in the folder's place makes every attempt to create the folder fail.
  ASSERT_TRUE(files::Write(storage, "a file where the folder should be"));
  MyPlayerPrefs::SetInt("n", 1);
  EXPECT_THAT(TakeErrors(), AllOf(testing::SizeIs(2), Each(StartsWith("KeySaver create dir failed: "))));
  MyPlayerPrefs::Save();
  EXPECT_THAT(TakeErrors(), AllOf(testing::SizeIs(2), Each(StartsWith("KeySaver save failed: "))));
  Preferences::Reload();
  // The value comes back after a reload, so the failed mirror didn't stop the engine's store from
  // being saved.
  EXPECT_EQ(Preferences::GetInt("n"), 1);
}

TEST_F(MirroredPrefs, TheArchiveIsSavedEvenAfterItsFileWasDeleted) {
  // Sends the archive to the data folder, where the check below looks for it.
  hasStorage = false;
  PlayerPrefsUtil::SetPersistentFloat("music_volume", 0);
  PlayerPrefsUtil::SetPersistentBool("on", true);
  PlayerPrefsUtil::SetPersistentString("name", "x");
  PlayerPrefsUtil::DeletePersistentKey("name");
  PlayerPrefsUtil::DeleteAll();
  EXPECT_FALSE(std::filesystem::exists(files::DataFolder() / "prefs/archive.ini"));
  PlayerPrefsUtil::SaveAll();
  PlayerPrefsUtil::SetPersistentInt("unsaved", 1);
  PlayerPrefsUtil::DeleteAllWithoutPersistentFile();
  PlayerPrefsUtil::ReloadConf();

  // The engine's store is empty by now, so these answers come from the reloaded archive: 0 wins
  // over the default 1, and "unsaved" is gone because it was set after `SaveAll`.
  EXPECT_EQ(PlayerPrefsUtil::GetPersistentFloat("music_volume", 1), 0);
  EXPECT_TRUE(PlayerPrefsUtil::GetPersistentBool("on", false));
  EXPECT_EQ(PlayerPrefsUtil::GetPersistentString("name", "default"), "");
  EXPECT_EQ(PlayerPrefsUtil::GetPersistentInt("unsaved", 5), 5);
}

TEST_F(MirroredPrefs, ValuesInMemoryParseAndExpire) {
  MyPlayerPrefs::SetTmpFloat("f", 1.5);
  // The text "1.5" doesn't parse as an integer, so the default is given.
  EXPECT_EQ(MyPlayerPrefs::GetTmpInt("f", 7), 7);
  PlayerPrefsUtil::SetTmpBool("b", false);
  EXPECT_FALSE(PlayerPrefsUtil::GetTmpBool("b", true));

  MyPlayerPrefs::SetMemCacheInt("n", 3, 10);
  // After 9 of 10 seconds the value still holds; one more reaches the deadline, which no longer
  // counts.
  Clock::Advance(9);
  EXPECT_EQ(MyPlayerPrefs::GetMemCacheInt("n", -1), 3);
  Clock::Advance(1);
  EXPECT_EQ(MyPlayerPrefs::GetMemCacheInt("n", -1), -1);
}

}  // namespace
