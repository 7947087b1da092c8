/*
 * Drives the host services through their public calls and checks what a game would see of them.
 * Preferences and settings go through files in the data folder, and web requests through a test
 * server whose routes the fixture sets up. Requests and saving move on only when frames run, so
 * the tests run frames before they look at results. Time limits are tested by moving the clock by
 * hand instead of waiting.
 */
#include "engine/host/Host.h"

#include <future>

#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Hashes.h"
#include "engine/core/Regex.h"
#include "engine/host/Application.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "engine/host/WebRequest.h"
#include "engine/scene/Frame.h"
#include "testing/EngineTest.h"
#include "testing/TestWebServer.h"

namespace {

using HostLayer = EngineTest;

TEST_F(HostLayer, PreferencesOutlastARestartAndKeepTheirKinds) {
  // The tab and the line break would split the stored line, the literal %0A would come back as a
  // line break if the percent sign weren't escaped, and \xff isn't valid UTF-8.
  const std::string awkward = "a\tb\n%0A\xff 鱼";
  Preferences::SetString(awkward, awkward);
  Preferences::SetInt("level", -7);
  Preferences::SetFloat("volume", 0.1f);
  Preferences::SetInt("dropped", 1);
  Preferences::DeleteKey("dropped");
  // Runs the posted Save. Without it Reload would drop the changes, and the checks below would
  // read an old file.
  RunFrames();
  Preferences::Reload();

  EXPECT_EQ(Preferences::GetString(awkward), awkward);
  EXPECT_EQ(Preferences::GetInt("level"), -7);
  EXPECT_EQ(Preferences::GetFloat("volume"), 0.1f);
  // The key holds an int, so reading it as text gives the fallback.
  EXPECT_EQ(Preferences::GetString("level", "none"), "none");
  EXPECT_FALSE(Preferences::HasKey("dropped"));
}

TEST_F(HostLayer, SettingsAreOverriddenKeyByKey) {
  // Only the first equals sign divides key from value, so the version is 9=9, and trimming takes
  // off the \r. agent_id stands in a section, ap_name in none.
  ASSERT_TRUE(files::Write(files::DataFolder() / "settings/agent.txt",
                           "app_version = 9=9\r\nap_name = 8\n[run_type]\nagent_id=5"));
  EXPECT_EQ(Application::Version(), "9=9");
  EXPECT_EQ(Settings::Find("agent.txt", "run_type", "agent_id"), "5");
  // Comes from the program's own agent.txt: overriding agent_id leaves its neighbours in the
  // section alone.
  EXPECT_EQ(Settings::Find("agent.txt", "run_type", "mb_run_type"), "3");
  EXPECT_EQ(Settings::Find("net.cf", "run_type", "agent_id"), std::nullopt);
  Settings::Set("app_version", "2");
  EXPECT_EQ(Application::Version(), "2");
  // The key exists only inside [run_type], and the form without a section doesn't look there.
  EXPECT_ANY_THROW(Settings::Get("agent_id"));
  // agent_id isn't listed although it is overridden, because keys in sections are passed over.
  EXPECT_THAT(Settings::UnknownKeys(), testing::ElementsAre("ap_name"));
}

TEST_F(HostLayer, MethodsAreCalledByName) {
  EXPECT_ANY_THROW(Host::Call("Twice", 4));
  Host::Provide("Twice", [](const Value::List& arguments) { return Value(2 * arguments.at(0).As<int>()); });
  EXPECT_EQ(Host::Call("Twice", 4).As<int>(), 8);
}

TEST_F(HostLayer, AListenerMayRefuseTheClosingOfTheWindow) {
  bool agrees = false;
  // The listener holds `agrees` by reference, so the second request gets the other answer.
  Application::WantsToQuit().Add([&] { return agrees; });
  Application::RequestQuit();
  EXPECT_FALSE(Application::IsQuitting());
  agrees = true;
  Application::RequestQuit();
  EXPECT_TRUE(Application::IsQuitting());
}

TEST(Hashes, MatchThePublishedVectorsAndRefuseBadText) {
  EXPECT_EQ(hex::EncodeUpper(digest::Md5("abc")), "900150983CD24FB0D6963F7D28E17F72");
  EXPECT_THAT(hex::Encode(digest::Sha256("abc")), testing::StartsWith("ba7816bf8f01cfea"));
  // Both cases of digits are taken. The literal is in two parts because \xffA would be read as one
  // escape.
  EXPECT_EQ(hex::Decode("fF41"),
            "\xff"
            "A");
  // One byte over a multiple of three needs two padding signs, two bytes need one, and six bytes
  // need none.
  for (const auto& [bytes, text] : {std::pair{"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foobar", "Zm9vYmFy"}}) {
    EXPECT_EQ(base64::Encode(bytes), text);
    EXPECT_EQ(base64::Decode(text + std::string("\r\n")), bytes);
  }
  // An odd length, a letter that is no digit, and a sign that a number parser would take.
  for (const char* bad : {"f", "fg", "-1"}) EXPECT_EQ(hex::Decode(bad), std::nullopt) << bad;
  // Padding cut short, a single character that holds just 6 bits of a byte, data behind the
  // padding, and a sign outside the alphabet.
  for (const char* bad : {"Zg=", "Z===", "Zg==Zg==", "Z*g="}) EXPECT_EQ(base64::Decode(bad), std::nullopt) << bad;
}

TEST(Regex, WorksOnCharacters) {
  const Regex name("^[\\u4e00-\\u9fa5]{2}$");
  // The {2} counts characters, not their three bytes each, and $ also matches before a last line
  // break.
  EXPECT_TRUE(name.IsMatch("捕鱼\n"));
  EXPECT_FALSE(name.IsMatch("捕"));
  EXPECT_FALSE(name.IsMatch("捕\xff"));
  // $$ gives a dollar sign, the unmatched group 2 gives nothing, and $9 stays as written since
  // there is no such group. The 6 has no 元 behind it and is left alone.
  EXPECT_EQ(Regex("(\\d+)(x)?(?=元)").Replace("3元 45元 6", "$$$1$2$9"), "$3$9元 $45$9元 6");
  // The empty matches fall before, between and behind the two characters, never inside one.
  EXPECT_EQ(Regex("x*").Replace("捕鱼", "-"), "-捕-鱼-");
  // The match at the very end leaves an empty last piece.
  EXPECT_THAT(Regex("A", Regex::Case::Ignore).Split("1a2A"), testing::ElementsAre("1", "2", ""));
  EXPECT_ANY_THROW(Regex("("));
}

class WebRequests : public EngineTest {
 protected:
  WebRequests() {
    server_.Get("/text", [](const auto&, auto& response) {
      response.set_header("ETag", "v1");
      response.set_content("0123456789", "text/plain");
    });
    server_.Get("/moved", [](const auto&, auto& response) { response.set_redirect("/text"); });
    // The handler blocks until end_ is set. A shared future is used because the handler must be
    // copyable.
    server_.Get("/silent", [end = end_.get_future().share()](const auto&, auto&) { end.wait(); });
    server_.Post("/echo", [](const httplib::Request& request, auto& response) {
      const auto file = request.get_file_value("log");
      response.set_content(request.get_header_value("X-Mark") + request.body + file.filename + file.content,
                           "text/plain");
    });
    server_.Start();
  }
  // Lets a waiting /silent handler return before server_ is destroyed. Members go in reverse
  // order, so end_ itself would go too late to release it.
  ~WebRequests() override { end_.set_value(); }

  static std::shared_ptr<WebRequest> Await(std::shared_ptr<WebRequest> request) {
    if (request->GetState() == WebRequest::State::Initial) request->Send();
    // Even a request that must fail ends in a frame's poll, not inside Send.
    EXPECT_FALSE(request->IsDone());
    EXPECT_TRUE(RunUntil([&] { return request->IsDone(); }));
    return request;
  }

  std::promise<void> end_;
  TestWebServer server_;
};

TEST_F(WebRequests, GetFollowsRedirectsAndTakesRanges) {
  const auto request = WebRequest::Create(server_.Url("/moved"));
  // From offset 6 the ten characters leave 6789. The length is then that of the part, 4, and not
  // 10.
  request->rangeFrom = 6;
  EXPECT_EQ(Await(request)->Body(), "6789");
  EXPECT_EQ(request->Status(), 206);
  EXPECT_EQ(request->Header("etag"), "v1");
  EXPECT_EQ(request->TotalBytes(), 4);
}

TEST_F(WebRequests, PostSendsBodiesAndFormsAndNeedsNoHolder) {
  // The length is given because the zero byte would otherwise end the text after the a.
  const std::string bytes("a\0b", 3);
  std::string echo;
  // The returned pointer is dropped on purpose: the list of requests under way keeps this one
  // alive until it is done.
  WebRequest::Post(server_.Url("/echo"), bytes, [&](WebRequest& done) { echo = done.Body(); });
  RunFrames();
  EXPECT_EQ(echo, bytes);

  const auto upload = WebRequest::Create(server_.Url("/echo"));
  upload->headers = {{"X-Mark", "m"}};
  upload->form = {{"log", bytes, "f.txt"}};
  // The route joins mark, body, file name and content; the body is empty for a form, which gives
  // m, f.txt and the bytes.
  EXPECT_EQ(Await(upload)->Body(), "mf.txt" + bytes);
  EXPECT_EQ(upload->UploadProgress(), 1);
}

TEST_F(WebRequests, FailuresAreToldApart) {
  const auto missing = Await(WebRequest::Get(server_.Url("/missing")));
  // An HTTP error is still an answer, so the state is Finished and only Succeeded tells of it.
  EXPECT_EQ(missing->GetState(), WebRequest::State::Finished);
  EXPECT_FALSE(missing->Succeeded());
  // A port where nothing listens, a scheme that isn't the web's, and no URL.
  for (const char* url : {"http://127.0.0.1:1/", "file:///etc/passwd", ""}) {
    EXPECT_EQ(Await(WebRequest::Get(url))->GetState(), WebRequest::State::Error) << url;
  }
}

TEST_F(WebRequests, ASilentServerTimesOutByTheClockAndAnAbortTellsNobody) {
  const auto silent = WebRequest::Create(server_.Url("/silent"));
  silent->timeout = 5;
  silent->Send();
  WebRequest::Get(server_.Url("/text"), [](WebRequest&) { ADD_FAILURE(); })->Abort();
  // 4.9 s is just short of the timeout of 5 s, and the next step makes it 5.1 s.
  Clock::Advance(4.9);
  Frame::Run();
  EXPECT_FALSE(silent->IsDone());
  Clock::Advance(0.2);
  Frame::Run();
  EXPECT_EQ(silent->Error(), "Request timeout");
}

}  // namespace
