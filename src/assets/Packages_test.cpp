/*
 * Tests the content build and the package client end to end. ContentBuild writes small sources
 * into a work folder, runs the real content_maker on them and reads what it made. Packages builds
 * a set of modules, serves the result from a local web server that can be told to misbehave, and
 * plays the game's part: start, update, download, load. What passes from one start to the next
 * lies in the data folder, so a test can restart the client by calling Start again. A build must
 * come before an update that is to see it.
 */
#include <nlohmann/json.hpp>

#include "assets/AssetsUtil.h"
#include "assets/GameDecryptionServices.h"
#include "engine/content/Content.h"
#include "engine/content/Package.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "testing/EngineTest.h"
#include "testing/TestWebServer.h"

namespace {

namespace fs = std::filesystem;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;
using Mode = PackageSetup::Mode;

// Runs the real content build on a few sources of its own.
class ContentBuild : public EngineTest {
 protected:
  void Write(const std::string& source, const std::string& text) {
    ASSERT_TRUE(files::Write(work_ / "content" / source, text));
  }

  // What it has to complain of.
  std::string Build() {
    setenv("ASAN_OPTIONS", "detect_leaks=0", true);  // the program's libraries don't free all at its end
    setenv("WORK", work_.c_str(), true);
    setenv("PROGRAMS", files::ProgramFolder().c_str(), true);
    const int status = std::system(
        "cd \"$WORK\" && \"$PROGRAMS/content_maker\" --project \"$PROGRAMS/../..\" "
        "--content content --out out --key key.pem --cache cache 2>errors");
    const std::string errors = files::Read(work_ / "errors").value();
    // The exit code and the error text have to agree: zero goes with silence, anything else with a
    // complaint.
    EXPECT_EQ(status == 0, errors.empty());
    return errors;
  }

  // Outputs lie flat under their key, whatever folder the source was in. A missing one gives
  // nullopt, which is how a test sees that it was removed.
  std::optional<std::string> Built(const std::string& key) { return files::Read(work_ / "out/content/assets" / key); }

  const fs::path work_ = files::DataFolder() / "work";
};

TEST_F(ContentBuild, MakesEachKindOfSourceAndFollowsChanges) {
  const std::string svg = R"(<svg xmlns="http://www.w3.org/2000/svg" width="8" height="6" data-border="1 2 3 4"/>)";
  Write("a/ui.atlas/frame.svg", svg);
  Write("a/deep/icons.pictures.lua", "return { star = [[" + svg + "]] }");
  Write("a/beep.sox", "synth 0.1 sine 440");
  Write("a/tune.sound.lua", R"(return { length = 1, loop = true, notes = { { 0.9, "synth 0.3 sine 440", 0.5 } } })");
  Write("b/Main.lua", "return 1");
  // The second child has i = 2, which gives the name fin2 and the position 2, 0, 0 expected below.
  // The merge goes into the nested table: b stays 1 and only c turns from 2 to 3.
  Write("b/fish.family.lua", R"(return { ["fish_1.prefab"] = node { each(2, function(i)
    return node("fin" .. i) { at = { i, 0 }, component "X" (merge({ a = { b = 1, c = 2 } }, { a = { c = 3 } })) } end) } })");
  ASSERT_EQ(Build(), "");

  const auto frame = nlohmann::json::parse(Built("ui_atlas").value())["sprites"]["frame"];
  // The border comes from data-border in the same order, and the picture starts one pixel in from
  // the sheet's corner.
  EXPECT_EQ(frame.dump(), R"({"border":[1,2,3,4],"height":6,"width":8,"x":1,"y":1})");
  for (const char* key : {"ui_png", "star_png"}) EXPECT_THAT(Built(key).value(), testing::StartsWith("\x89PNG"));
  // A tenth of a second is 4410 samples of two bytes; the tolerance leaves room for the file's
  // header.
  EXPECT_NEAR(Built("beep_wav")->size(), 2 * 4410, 100);
  // The note starts at 0.9 and lasts 0.3, so it would end at 1.2, yet the file is one second long,
  // as `length` says.
  EXPECT_NEAR(Built("tune_wav")->size(), 2 * 44100, 100);
  EXPECT_THAT(Built("fish_1_prefab").value(),
              HasSubstr(R"([{"a":{"b":1,"c":3},"type":"X"}],"name":"fin2","position":[2,0,0]})"));

  // The second build works in the same output folder, so it has to replace what changed and also
  // remove the output of a source that is gone.
  Write("b/Main.lua", "return 2");
  fs::remove(work_ / "content/a/beep.sox");
  ASSERT_EQ(Build(), "");
  EXPECT_EQ(Built("Main_bytes"), "return 2");
  EXPECT_EQ(Built("beep_wav"), std::nullopt);
}

TEST_F(ContentBuild, RunsASourceAgainOnlyWhenSomethingThatItNeedsChanges) {
  Write("a/colour.kit.lua", "return 'red'");
  Write("a/shape.kit.lua", "return 'round'");
  // Each run of this script adds an x to `runs`, so the file's length counts the runs.
  Write("a/paint.txt.lua", "io.open('runs', 'a'):write('x'):close() return (require 'colour')");
  // Counts the fish sources, so its result depends on which files exist and not only on their
  // text.
  Write("a/count.txt.lua", "return #gather 'fish' .. ' fish'");
  ASSERT_EQ(Build(), "");

  // Nothing requires this kit, so paint must not run again. The new fish does concern count, whose
  // own source stays as it was.
  Write("a/shape.kit.lua", "return 'square'");
  Write("b/cod.fish.lua", "return { id = 1, name = 'cod', about = '', score = 2 }");
  ASSERT_EQ(Build(), "");
  EXPECT_EQ(files::Read(work_ / "runs"), "x");
  EXPECT_EQ(Built("count_txt"), "1 fish");

  // Paint requires this one, so now it has to run again and give the new colour.
  Write("a/colour.kit.lua", "return 'green'");
  ASSERT_EQ(Build(), "");
  EXPECT_EQ(Built("paint_txt"), "green");
}

TEST_F(ContentBuild, NamesEveryFaultySource) {
  // The two called twice.txt clash because keys leave out the folder. In the tables of rows,
  // 'five' stands where the row before has a number, and the row with only an id is too short.
  const std::pair<const char*, const char*> faulty[] = {
      {"a/twice.txt", ""},
      {"b/twice.txt", ""},
      {"a/cut.svg", "<svg"},
      {"a/Cut.lua", "return ("},
      {"a/noise.sox", "nonsense"},
      {"a/typo.prefab.lua", "return node { ta = {1, 2} }"},
      {"a/price.xml.lua", "return require('ini').rows('goods_', { { 'id', 'price' }, { 1, 5 }, { 2, 'five' } })"},
      {"a/short.xml.lua", "return require('ini').rows('goods_', { { 'id', 'price' }, { 1 } })"},
  };
  for (const auto& [source, text] : faulty) Write(source, text);
  const std::string errors = Build();
  // One build must name them all, so the first fault may not end the work on the others.
  for (const auto& [source, text] : faulty) EXPECT_THAT(errors, HasSubstr(source));
}

// Adds a web server and a client to the build. The constructor makes three modules, login, common
// and room, of which login names a text that lies in common, while room stands alone with one
// large text.
class Packages : public ContentBuild {
 protected:
  // Refuse answers 404, Cut breaks off after half the bytes, and Corrupt changes one bit and
  // leaves the length as it is.
  enum class Fault { None, Refuse, Cut, Corrupt };

  Packages() {
    Write("login/Start.lua", "return 'first'");
    Write("login/screen.asset.lua", "return { picture = 'shared_txt' }");
    Write("common/shared.txt", "shared");
    Write("room/big.txt", std::string(kBig, 'x'));
    BuildAndTrust();

    // The handler is in place before the server starts, and the packages it reads were built just
    // before.
    server_.Get("/(.*)", [this](const auto& request, auto& response) { Serve(request, response); });
    server_.Start();
  }

  void BuildAndTrust() {
    EXPECT_EQ(Build(), "");
    // The build writes its public key into a settings line, and the part after the last equals
    // sign is the key. This has to be repeated whenever the build gets another key, or the client
    // refuses the new signatures.
    const std::string keyLine = files::Read(work_ / "out/settings/content_key.cfg").value();
    Settings::Set("content_public_key", std::string(str::Trim(str::Split(keyLine, '=').back())));
  }

  void Serve(const httplib::Request& request, httplib::Response& response) {
    std::string bytes = files::Read(work_ / "out/packages" / request.matches[1].str()).value_or("");
    // Requests are handled off the test's thread, so the fault and the list of ranges are touched
    // under the lock only.
    const std::lock_guard lock(mutex_);
    // A request for the whole file has no Range header and is noted as an empty string, so the
    // list tells both how many requests came and where they began.
    if (request.path.ends_with(".bundle")) bundleRanges_.push_back(request.get_header_value("Range"));
    const Fault fault = request.path.ends_with(faultyEnding_) ? fault_ : Fault::None;
    // A file that isn't there was read as empty, so it gets the same 404 as a refused one.
    if (fault == Fault::Refuse || bytes.empty()) {
      response.status = 404;
      return;
    }
    // One flipped bit near the end keeps the size right, so only a look at the content can find
    // it.
    if (fault == Fault::Corrupt) bytes[bytes.size() - 3] ^= 1;
    // The provider is called after this method has returned and let go of the lock, so it takes
    // copies of the bytes and the fault.
    response.set_content_provider(bytes.size(), "application/octet-stream", [=](size_t from, size_t count, auto& sink) {
      sink.write(bytes.data() + from, fault == Fault::Cut ? count / 2 : count);
      // Returning false makes the server drop the connection, so the client gets fewer bytes than
      // it was promised.
      return fault != Fault::Cut;
    });
  }

  // Replaces the former fault, so one ending at a time is faulty. Both values change under one
  // lock, and no request can see the new ending with the old fault.
  void Break(std::string ending, Fault fault) {
    const std::lock_guard lock(mutex_);
    faultyEnding_ = std::move(ending);
    fault_ = fault;
  }

  std::vector<std::string> TakeBundleRequests() {
    const std::lock_guard lock(mutex_);
    // Empties the list as it hands it over, so the next call tells only of requests made since.
    return std::exchange(bundleRanges_, {});
  }

  static Package::Operation Await(Package::Operation operation) {
    // An operation may not be done at once: callers get it first and see it finish in a later
    // frame.
    EXPECT_FALSE(operation->done);
    EXPECT_TRUE(RunUntil([&] { return operation->done; }));
    return operation;
  }

  // Each of these gives its error. `Start` is a fresh start of the program.
  std::string Start(Mode mode = Mode::Host) {
    // A new package takes the place of the former one, so the versions and bundles it knows of
    // must come from disk.
    package_ = Package::Create("DefaultPackage");
    package_->MakeDefault();
    return Await(package_->Initialize({.mode = mode,
                                       .decryption = std::make_shared<GameDecryptionServices>(),
                                       .hostUrl = server_.Url(),
                                       .programFolder = work_ / "out"}))
        ->error;
  }
  std::string Update() {
    const auto version = Await(package_->RequestVersion());
    // The manifest is asked for only once the version is known; if that fails, its error is the
    // answer.
    return version->Succeeded() ? Await(package_->UpdateManifest(version->version))->error : version->error;
  }
  std::string Download(const std::string& tag, int retries = 0) {
    std::string error;
    const auto downloader = package_->CreateDownloader(package_->InfosOf({tag}), 2, retries);
    // Keeps the reason of the last file that failed. It stays empty when all went well, which the
    // check below compares with the downloader's own verdict.
    downloader->fileFailed.Add([&](const std::string&, const std::string& why) { error = why; });
    downloader->Begin();
    EXPECT_TRUE(RunUntil([&] { return downloader->IsDone(); }));
    EXPECT_EQ(downloader->Succeeded(), error.empty());
    return error;
  }

  // A failed ASSERT leaves only this helper, and the calling test goes on.
  void StartAndUpdate(Mode mode = Mode::Host) {
    ASSERT_EQ(Start(mode), "");
    ASSERT_EQ(Update(), "");
  }

  bool Lacks(const std::string& tag) const { return package_->NeedsDownload(package_->InfosOf({tag})); }
  static std::string Text(const std::string& key) {
    const auto asset = LoadAsset<TextAsset>(key);
    // An asset that can't be loaded reads as an empty text, so tests can compare without a null
    // check.
    return asset ? asset->text : "";
  }

  static constexpr size_t kBig = 100'000;
  std::shared_ptr<Package> package_;

 private:
  // Guards the three fields below, which the test and the server's handler both use.
  std::mutex mutex_;
  std::string faultyEnding_;
  Fault fault_ = Fault::None;
  std::vector<std::string> bundleRanges_;
  // Declared last, so it is destroyed first, while the lock and the fields that its handler uses
  // still exist.
  TestWebServer server_;
};

TEST_F(Packages, AModuleComesWithWhatItNamesAndOnlyOnce) {
  StartAndUpdate();
  const auto downloader = package_->CreateDownloader(package_->InfosOf({"login"}), 2, 0);
  std::vector<int> finished;
  int64_t bytes = 0;
  bool succeeded = false;
  downloader->progressed.Add([&](int, int files, int64_t, int64_t soFar) { finished.push_back(files), bytes = soFar; });
  downloader->over.Add([&](bool success) { succeeded = success; });
  downloader->Begin();
  ASSERT_TRUE(RunUntil([&] { return succeeded; }));
  // There are two reports: the first already counts two finished files, the second all three.
  EXPECT_THAT(finished, ElementsAre(2, 3));
  EXPECT_EQ(bytes, downloader->TotalBytes());
  EXPECT_FALSE(Lacks("common"));
  EXPECT_TRUE(Lacks("room"));

  // Forgets the requests of the first download, so the check at the end sees only what the
  // restarted client asks for, which must be nothing.
  TakeBundleRequests();
  StartAndUpdate();
  EXPECT_EQ(Download("login"), "");
  EXPECT_EQ(Text("Start_bytes"), "return 'first'");
  EXPECT_EQ(Text("shared_txt"), "shared");
  EXPECT_THAT(TakeBundleRequests(), ElementsAre());
}

TEST_F(Packages, ACutDownloadIsResumedAfterARestartUnlessItIsSmall) {
  StartAndUpdate();
  Break(".bundle", Fault::Cut);
  EXPECT_NE(Download("room"), "");
  // The half that has arrived is below this limit, so the next attempt asks for the whole bundle
  // again.
  Package::resumeFromSize = 2 * kBig;
  EXPECT_NE(Download("room"), "");
  Package::resumeFromSize = 0;
  Break("", Fault::None);
  // No update follows this start: the manifest from before the restart is enough to download by.
  ASSERT_EQ(Start(), "");
  EXPECT_EQ(Download("room"), "");
  // The first two requests are for the whole bundle. The third goes on after the 50016 bytes that
  // the cut left, half of a bundle slightly larger than its text of 100000.
  EXPECT_THAT(TakeBundleRequests(), ElementsAre("", "", "bytes=50016-"));
  EXPECT_EQ(Text("big_txt").size(), kBig);
}

TEST_F(Packages, AWrongBundleIsTriedAgainAndNeverLoaded) {
  StartAndUpdate();
  Break(".bundle", Fault::Corrupt);
  EXPECT_THAT(Download("room", 3), HasSubstr("hash"));
  // One attempt and three retries.
  EXPECT_EQ(TakeBundleRequests().size(), 4u);
  EXPECT_EQ(Text("big_txt"), "");
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("big_txt")));
}

TEST_F(Packages, ABundleThatIsDamagedInTheCacheIsDownloadedAgain) {
  StartAndUpdate();
  ASSERT_EQ(Download("room"), "");
  for (const auto& file : fs::directory_iterator(files::DataFolder() / "cache/DefaultPackage")) {
    // Overwrites the bundle behind the client's back, while the client still runs and has counted
    // it as present.
    if (file.path().extension() == ".bundle") std::ofstream(file.path()) << std::string(kBig, 'y');
  }
  EXPECT_EQ(Text("big_txt"), "");
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("big_txt")));
  // Asked after the failed load, which is when the damage has come to light; from then on the
  // bundle counts as lacking and can be fetched anew.
  EXPECT_TRUE(Lacks("room"));
  EXPECT_EQ(Download("room"), "");
  EXPECT_EQ(Text("big_txt").size(), kBig);
}

TEST_F(Packages, TheLastGoodVersionStaysUntilABetterOneHasCome) {
  StartAndUpdate();
  ASSERT_EQ(Download("login"), "");
  Write("login/Start.lua", "return 'second'");
  ASSERT_EQ(Build(), "");

  Break(".version", Fault::Refuse);
  EXPECT_THAT(Update(), HasSubstr("DefaultPackage.version"));
  // This lifts the fault on the version file, so the update now gets as far as the manifest and
  // fails on its signature.
  Break(".manifest", Fault::Corrupt);
  EXPECT_THAT(Update(), AllOf(HasSubstr(".manifest"), HasSubstr("signature")));
  // Neither failed update may have replaced what is on disk, so a restart still finds the first
  // version.
  ASSERT_EQ(Start(), "");
  EXPECT_EQ(Text("Start_bytes"), "return 'first'");

  Break("", Fault::None);
  TakeBundleRequests();
  ASSERT_EQ(Update(), "");
  ASSERT_EQ(Download("login"), "");
  EXPECT_EQ(Text("Start_bytes"), "return 'second'");
  // Only the bundle with the changed script is fetched; the others that login needs are the same
  // in both versions.
  EXPECT_EQ(TakeBundleRequests().size(), 1u);
}

TEST_F(Packages, AGameOnTheLastVersionCanStillDownloadIt) {
  const auto publish = [&](char letter) {
    Write("room/big.txt", std::string(kBig, letter));
    EXPECT_EQ(Build(), "");
    // The number of files in the published folder.
    return std::distance(fs::directory_iterator(work_ / "out/packages"), {});
  };
  // The client takes the manifest of the x version and then stays on it while newer ones are
  // published.
  StartAndUpdate();
  const auto files = publish('y');
  Write("a/unused.kit.lua", "");  // is built, and makes no new version
  ASSERT_EQ(Build(), "");
  EXPECT_EQ(Download("room"), "");
  // Two versions are kept: when z comes, the files of x go, so there are as many as with x and y.
  EXPECT_EQ(publish('z'), files);
}

TEST_F(Packages, DownloadsThatAnotherKeyHasSignedMakeRoomForTheNew) {
  const auto countBundles = [] {
    const fs::directory_iterator files(files::DataFolder() / "cache/DefaultPackage");
    return std::ranges::count_if(files, [](const auto& file) { return file.path().extension() == ".bundle"; });
  };
  StartAndUpdate();
  ASSERT_EQ(Download("room"), "");
  EXPECT_EQ(countBundles(), 1);
  // Without the file the build makes itself a new key, which BuildAndTrust then puts into the
  // settings.
  fs::remove(work_ / "key.pem");
  Write("room/big.txt", std::string(kBig, 'y'));
  BuildAndTrust();
  StartAndUpdate();
  // The new bundle hasn't been downloaded yet, so zero means that the old one was cleared away by
  // the start or the update.
  EXPECT_EQ(countBundles(), 0);
}

TEST_F(Packages, APausedDownloadWaitsAndACancelledOneTellsNobody) {
  StartAndUpdate();
  const auto paused = package_->CreateDownloader(package_->InfosOf({"room"}), 1, 0);
  const auto cancelled = package_->CreateDownloader(package_->InfosOf({"login"}), 1, 0);
  // Pauses at the first start only, since a file that starts again after Resume would otherwise
  // pause the download once more.
  paused->fileStarted.Add([&, once = true](const std::string&, int64_t) mutable {
    if (std::exchange(once, false)) paused->Pause();
  });
  cancelled->fileStarted.Add([&](const std::string&, int64_t) { cancelled->Cancel(); });
  // Cancelling must not raise `over`, not even with false.
  cancelled->over.Add([](bool) { ADD_FAILURE(); });
  paused->Begin();
  cancelled->Begin();
  // Long enough for either download to finish if the pause or the cancel had no effect.
  RunSeconds(1);
  EXPECT_TRUE(Lacks("room") && Lacks("login"));
  paused->Resume();
  EXPECT_TRUE(RunUntil([&] { return paused->Succeeded(); }));
}

TEST_F(Packages, AnAssetOfAMissingModuleIsFetchedOnDemand) {
  StartAndUpdate();
  const auto later = AssetsUtil::GetAssetAsync<TextAsset>("big_txt");
  // This module is missing too. The plain load gets it on the spot, while the other request is
  // still under way.
  EXPECT_EQ(Text("shared_txt"), "shared");
  ASSERT_TRUE(RunUntil([&] { return later->IsDone(); }));
  EXPECT_EQ(later->GetResult<TextAsset>()->text.size(), kBig);
  EXPECT_FALSE(Logged("big_txt is wanted before"));
}

TEST_F(Packages, TheOfflineModeReadsTheSignedBundlesInPlace) {
  // With the server refusing everything, whatever works below comes from the program folder.
  Break("", Fault::Refuse);
  StartAndUpdate(Mode::Offline);
  EXPECT_FALSE(Lacks("room"));
  EXPECT_EQ(Text("Start_bytes"), "return 'first'");
  EXPECT_THAT(Content::ReadResource("config/description_text"), testing::Optional(testing::Ne("")));

  // The same files under a different public key: the start itself has to fail.
  Settings::Set("content_public_key", std::string(64, '1'));
  EXPECT_THAT(Start(Mode::Offline), HasSubstr("signature"));
}

}  // namespace
