#include <httplib.h>

#include <random>

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Files.h"
#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "engine/host/Host.h"
#include "engine/host/Settings.h"
#include "engine/lua/LuaState.h"
#include "net/Samples_test.h"
#include "net/XConvert.h"
#include "net/http/CHttpRequest.h"
#include "net/http/CSimpleHttp.h"
#include "net/http/HexUtil.h"
#include "net/http/HttpDispatcher.h"
#include "net/http/HttpReply.h"
#include "net/http/HttpStages.h"
#include "net/http/HttpUtil.h"
#include "net/http/InvokeHelper.h"
#include "net/http/ZQ_SendGameLogic.h"
#include "testing/EngineTest.h"
#include "testing/ScriptedServer.h"

namespace {

using testing::AllOf;
using testing::ElementsAre;
using testing::EndsWith;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;
using testing::StartsWith;

std::string Ok(std::string_view body) { return ScriptedServer::Reply(body); }
std::string Status(int status) { return ScriptedServer::Reply("no", status); }

class Web : public EngineTest {
 protected:
  Web() {
    CenterServerManage::ServerUrl = server.Url();
    CenterServerManage::m_iAgentID = 22;
    CenterServerManage::m_fClientVersion = "3.5";
    ZQ_GlobalData::m_iUserId = 7;
    ZQ_GlobalData::m_szUserToken = "t";
    Clock::SetWallMs(DateTime{1970, 1, 2, 8, 0, 10}.LocalToUnixMs());
    Settings::Set("signing_salt", "salt");
    Host::Provide("GetMacAddr", [](const Value::List&) { return Value(""); });
    channel.Init("lobby", std::make_shared<ZQ_HttpAesDecMd5>(), std::make_shared<HttpImpl::HttpDataPackDefault>(),
                 std::make_shared<HttpImpl::HttpLogicDataPackDefault>(99, "dropped"), nullptr);
  }

  // The server gives these in turn, and the last one from then on.
  void Answer(std::vector<std::optional<std::string>> inTurn) {
    const std::lock_guard lock(mutex);
    replies.assign(inTurn.begin(), inTurn.end());
  }
  std::optional<std::string> NextReply() {
    const std::lock_guard lock(mutex);
    const auto reply = replies.front();
    if (replies.size() > 1) replies.pop_front();
    return reply;
  }

  std::vector<std::string> Arrived() {
    std::vector<std::string> all;
    while (const auto message = channel.GetMsg()) {
      all.push_back(fmt::format("{} {}", message->iMsgType, hex::Encode(AsText(message->pMsg))));
    }
    while (const auto status = channel.GetSocketStatus()) {
      std::string text = status->m_strMsgType;
      if (const auto* error = status->m_content.Peek<BaseErrorInfo>()) {
        text += fmt::format(" {} {}", error->reqType, hex::Encode(AsText(error->data)));
      } else if (const auto* detail = status->m_content.Peek<SocketDetailInfo>()) {
        text += fmt::format(" {} {}|{}", detail->reqType, detail->errorContent, detail->reqHttpStatus);
      }
      all.push_back(text);
    }
    return all;
  }

  std::vector<std::string> Walk(const std::string& url, const std::string& backup = "", int repeats = 0) {
    channel.m_readyHttpReq.push_back(std::make_shared<CHttpRequest>(
        url + "/a?", backup, "hex=secret", channel.GetNextRequestId(), 5, "&more", 3, repeats, "127.0.0.1"));
    std::vector<std::string> arrived;
    EXPECT_TRUE(RunUntil([&] { return channel.ListenerRequest(), !(arrived = Arrived()).empty(); }));
    return arrived;
  }

  std::string LastQuery() { return base64::Decode(str::Split(server.Requests().back(), "\r\nreq=").back()).value(); }

  HttpUtil::Handler Note() {
    return [this](int result, const std::string& text) { noted.push_back(fmt::format("{} {}", result, text)); };
  }

  std::mutex mutex;
  std::deque<std::optional<std::string>> replies{Status(404)};
  ScriptedServer server{[this](const std::string&) { return NextReply(); }};
  HttpDispatcher channel;
  std::vector<std::string> noted;
};

TEST_F(Web, ARequestIsSignedWithTheSessionAndPostedAsHex) {
  const Bytes content = XConvert::ToByte(FromHex("E9030000 8A510100"), Bytes(40), FromHex("00000000 16000000 332E35"),
                                         Bytes(13), FromHex("07000000 74"), Bytes(31), FromHex("2A000000"));
  const std::string signature = hex::Encode(digest::Md5(std::string(AsText(content)) + "salt"));
  const Bytes signedBytes = XConvert::ToByte(AsBytes(signature), content);
  const Bytes record = XConvert::ToByte(LBMsgHeadDef(), int32_t{42});

  channel.Connect("http://192.168.0.1", "");
  EXPECT_THAT(Arrived(), ElementsAre("socketLinkSuccess"));
  Answer({Ok("0001")});
  EXPECT_EQ(channel.SendMsg(record, 1001), 144);
  RunFrames();
  EXPECT_THAT(Arrived(), ElementsAre("1001 0001"));
  EXPECT_THAT(server.Requests(), ElementsAre(AllOf(StartsWith("POST /data/handleMsg.do"),
                                                   EndsWith("\r\nhex=" + hex::EncodeUpper(AsText(signedBytes))))));

  EXPECT_EQ(SignedRequest::Open(signedBytes)->Record(), XConvert::ToByte(LBMsgHeadDef{1001, 7, "t"}, int32_t{42}));
  EXPECT_FALSE(SignedRequest::Open(XConvert::ToByte(signedBytes, uint8_t{0})));
  EXPECT_FALSE(SignedRequest::Open(ByteView(signedBytes).first(20)));
}

TEST_F(Web, PagesGetTheSameSignedTextOnceTheStagesAreSet) {
  using Common::Util::HexUtil;
  const Bytes record(40);
  EXPECT_THROW(HexUtil::GetHexString(record, 3), std::logic_error);
  HexUtil::m_logicDataPack = std::make_shared<HttpLogicDataPackDefault>(0, "");
  HexUtil::m_aesDec = std::make_shared<HttpAesDecMD5>();
  HexUtil::m_httpDataPack = std::make_shared<HttpDataPackDefault>();
  const auto request = SignedRequest::Open(FromHex(HexUtil::GetHexString(record, 3))).value();
  EXPECT_EQ(fmt::format("{} {} {}", request.client.msgType, request.client.szMac.View(), request.session.iUserID),
            "3 TestMac 0");
  EXPECT_THAT(ZQ_HttpAesDecMd5::Encrypt(ResetPwdReqDef{9}), AllOf(SizeIs(200), HasSubstr("ED0300008A51010009000000")));

  EXPECT_EQ(HexUtil::DecodeHex("c3A9"), "é");
  EXPECT_EQ(HexUtil::DecodeHex("486"), "");
  EXPECT_THAT(TakeErrors(), ElementsAre("decode hex: 486"));
}

TEST_F(Web, OnlyRepliesAndErrorBlocksArrive) {
  channel.m_bUseDPlus = false;
  channel.Connect("", "");
  Arrived();
  Answer({Ok("FF0102"), Ok(""), Ok("<html>"), Status(500)});
  for (int type = 1; type <= 4; ++type, RunFrames()) channel.SendMsg(Bytes(40), type);
  EXPECT_EQ(channel.SendMsg(std::vector{Bytes(40), Bytes(4)}, 5), 0);
  EXPECT_THAT(Arrived(), ElementsAre("baseErrorInfo 1 ff0102"));
  EXPECT_THAT(TakeErrors(), ElementsAre("httpFailed -> " + server.Url() + "/data/handleMsg.do?4"));
}

TEST_F(Web, TheNameLookupAlwaysEndsInOneLinkEvent) {
  const std::string key = Settings::Get("resolver_des_key");
  const std::vector<std::pair<std::string, std::string>> cases = {
      {Ok(HttpDispatcher::DesEcbPKCS7Encrypt(key, "10.1.2.3;123.45.67.89;x")), "123.45.67.89"},
      {Ok("no cipher text"), "127.0.0.1"},
      {Status(404), "127.0.0.1"},
  };
  for (const auto& [reply, address] : cases) {
    Answer({reply});
    channel.Connect("", "");
    RunSeconds(3);
    EXPECT_THAT(Arrived(), ElementsAre("socketLinkSuccess"));
    EXPECT_EQ(channel.GetDplusIp(), address);
  }
  EXPECT_THAT(server.Requests()[0], StartsWith("GET /d?dn=" + HttpDispatcher::DesEcbPKCS7Encrypt(key, "127.0.0.1")));

  channel.Connect("", "");
  channel.CheckDPlusLink();
  RunSeconds(3);
  EXPECT_THAT(Arrived(), ElementsAre("socketLinkSuccess")) << "the late answer raises nothing";
}

TEST_F(Web, CiphersAreThoseOfTheirStandards) {
  const auto raw = [](std::string_view digits) { return std::string(AsText(FromHex(digits))); };
  // FIPS 81, table B1.
  EXPECT_THAT(HttpDispatcher::DesEcbPKCS7Encrypt(raw("0123456789abcdef"), "Now is t"), StartsWith("3fa40e8a984d4815"));
  EXPECT_EQ(HttpDispatcher::DesEcbPKCS7Encrypt("short", "x"), "");
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  // NIST SP 800-38A, F.2.1, and a block of padding.
  Settings::Set("game_logic_aes_key", raw("2b7e151628aed2a6abf7158809cf4f3c"));
  Settings::Set("game_logic_aes_iv", raw("000102030405060708090a0b0c0d0e0f"));
  const std::string sealed = raw("7649abac8119b246cee98e9b12e9197d 8964e0b149c10b7b682e6e39aaeb731c");
  EXPECT_EQ(ZQ_SendGameLogic::CryptoUtil::Decrypt(base64::Encode(sealed)), raw("6bc1bee22e409f96e93d7e117393172a"));
  EXPECT_THROW(ZQ_SendGameLogic::CryptoUtil::Decrypt(base64::Encode(sealed.substr(0, 16))), std::runtime_error);
}

TEST_F(Web, GameLogicRequestsAreSortedSignedAndWrapped) {
  Answer({Ok(base64::Encode("done"))});
  const auto sender = ZQ_SendGameLogic::Instance();
  sender->SendReq({{"Zone", "a b&"}, {"count", 2}}, {{"Zone", "a b&"}}, "buy", Note(), false);
  RunFrames();
  const std::string sign =
      hex::Encode(digest::Sha256("220621357120100000000"
                                 "7t3.5a b&salt"));
  const std::string query = "agentId=22&count=2&mac=&platform=0&sign=" + sign +
                            "&timeStamp=621357120100000000&userId=7&userToken=t&version=3.5&Zone=a%20b%26";
  EXPECT_THAT(server.Requests(),
              ElementsAre(AllOf(StartsWith("POST /gameLogic/buy "), EndsWith("\r\nreq=" + base64::Encode(query)))));
  EXPECT_THAT(noted, ElementsAre("0 done"));
  EXPECT_THROW(sender->SendReq({{"userId", 8}}, {}, "buy", Note(), false), std::invalid_argument);
}

TEST_F(Web, ARecordsFieldsBecomeParameters) {
  const net_samples::Order order{"a b", {4, 5}, 6};
  EXPECT_EQ(UrlUtil::GetRequestString("http://shop/", order), "http://shop/?remark=a b&id=4&count=5&price=6");

  ZQ_SendGameLogic::Instance()->SendReq(order, "buy", Note(), false);
  RunFrames();
  EXPECT_THAT(TakeErrors(), ElementsAre("httpFailed -> buy"));
  EXPECT_THAT(noted, IsEmpty());
  const std::string sign = hex::Encode(digest::Sha256("22066213571201000000007t3.5salt"));
  EXPECT_THAT(LastQuery(), AllOf(HasSubstr("&note=a%20b&"), HasSubstr("&sign=" + sign)));
}

TEST_F(Web, AScriptSignsTheParametersThatItNames) {
  Answer({Ok(base64::Encode("done"))});
  const LuaState lua;
  lua.DoString(R"(ZQ_SendGameLogic.Instance():LuaSendReq({a = 1, b = "x", c = 2, signCheck = "b_a_gone", "no name"},
                                                         "buy", function(code, text) reply = text end, false))");
  RunFrames();
  const std::string sign = hex::Encode(digest::Sha256("122x06213571201000000007t3.5salt"));
  EXPECT_THAT(LastQuery(), StartsWith("a=1&agentId=22&b=x&c=2&mac=&platform=0&sign=" + sign + "&signCheck=b_a_gone&"));
  EXPECT_EQ(lua.Globals().Get("reply").ToString(), "done");
}

TEST_F(Web, AJsonReplyFillsARecordOrIsReportedAsAFailure) {
  Answer({Ok(R"({"price": 3})"), Ok("{"), Status(404)});
  for (int i = 0; i < 3; ++i, RunFrames(2)) {
    InvokeHelper::inst()->SendHttpRequest<net_samples::Order>(
        server.Url() + "/?secret",
        [&](bool fine, const net_samples::Order& order) { noted.push_back(fmt::format("{} {}", fine, order.price)); });
  }
  EXPECT_THAT(noted, ElementsAre("true 3", "false 0", "false 0"));
  EXPECT_THAT(TakeErrors(), SizeIs(1));
  EXPECT_FALSE(Logged("secret"));
}

TEST_F(Web, AGetIsTriedThreeTimesAndAPostOnce) {
  Answer({"", Status(500), Ok("third"), Status(500)});
  for (int i = 0; i < 2; ++i, RunFrames(3)) HttpUtil::Get(server.Url() + "/", Note());
  EXPECT_THAT(server.Requests(), SizeIs(6));
  Answer({""});
  HttpUtil::Post(server.Url() + "/", "log.gz", {'z'}, Note());
  RunFrames(3);
  EXPECT_THAT(noted, ElementsAre("0 third", "-1 connect error, code:500", StartsWith("-1 system error:")));
  ASSERT_THAT(server.Requests(), SizeIs(7));
  EXPECT_THAT(server.Requests()[6],
              HasSubstr("name=\"log_file\"; filename=\"log.gz\"\r\nContent-Type: application/x-gzip\r\n\r\nz"));
}

TEST_F(Web, AChainWaitsForItsRequestsAndStopsAtOneThatFails) {
  const auto note = [&](const char* text) {
    return std::make_shared<SimpleMethod>([=, this] { noted.push_back(text); });
  };
  const auto get = [&] {
    return std::make_shared<HttpMethod>([&] { return server.Url() + "/a?hex=secret"; },
                                        [&](const std::string& text) { noted.push_back(text); });
  };
  Answer({Ok("reply"), Status(404)});
  TaskChain().StartWith(note("first")).FollowWith(get()).FollowWith(get()).FollowWith(note("never")).Run();
  EXPECT_THAT(noted, ElementsAre("first"));
  RunFrames(10);
  EXPECT_THAT(noted, ElementsAre("first", "reply"));
  EXPECT_THAT(TakeErrors(), ElementsAre("httpMethod failed....." + server.Url() + "/a"));
}

TEST_F(Web, AScriptLinksTasksAndVisitsAPage) {
  Answer({Ok("reply")});
  const LuaState lua;
  lua.Globals().Set("url", server.Url() + "/a");
  lua.DoString(R"(
    noted, visit = "", CSimpleHttp()
    local function note(text) return SimpleMethod(function() noted = noted .. text end) end
    local get = HttpMethod(function() return url end, function(text) noted = noted .. text end)
    TaskChain():StartWith(note "first "):FollowWith(get):FollowWith(note " last"):Run()
    visit:AsyncVisit(url))");
  RunFrames(10);
  EXPECT_EQ(lua.Globals().Get("noted").ToString(), "first reply last");
  EXPECT_EQ(lua.Globals().Get("visit").As<std::shared_ptr<CSimpleHttp>>()->text(), "reply");
}

TEST_F(Web, AQueuedRequestIsRepeatedAndThenGoesToTheBackupsOwnAddress) {
  const std::string primary = fmt::format("http://primary.invalid:{}", server.Port());
  EXPECT_THAT(Walk(primary, "", 2),
              ElementsAre("socketNotLink 5 连接失败 |Exception: Error StatusCode 404url:" + primary + "/a"));
  EXPECT_THAT(server.Requests(), AllOf(SizeIs(3), testing::Each(StartsWith("GET /a?hex=secret&more "))));
  EXPECT_FALSE(Logged("secret"));

  Answer({Status(500), Ok("0A")});
  EXPECT_THAT(Walk(primary, server.Url() + "/b?"), ElementsAre("5 0a"));
  EXPECT_THAT(server.Requests().back(),
              AllOf(StartsWith("GET /b?hex=secret "), HasSubstr("Host: primary.invalid\r\n")));
}

TEST_F(Web, AQueuedRequestReportsEveryKindOfBadReply) {
  const std::string loop = "HTTP/1.1 302 -\r\nLocation: " + server.Url() + "/again\r\n\r\n";
  const std::vector<std::pair<std::string, std::string>> cases = {
      {Ok(""), "socketError 5 数据为空 |0"},
      {Ok("x"), "socketError 5 数据非法 |0"},
      {"", "socketNotLink 5 连接失败 |Exception: there was no reply"},
      {"HTTP/1.1 200 -\r\nContent-Length: 9\r\n\r\n00", "socketNotLink 5 连接失败 |Exception: the reply is cut short"},
      {loop, "socketNotLink 5 连接失败 |Exception: too many redirects"},
  };
  for (const auto& [reply, event] : cases) {
    Answer({reply});
    EXPECT_THAT(Walk(server.Url()), ElementsAre(event));
  }

  Answer({std::nullopt});
  channel.m_readyHttpReq.push_back(std::make_shared<CHttpRequest>(server.Url(), "", "/", 1, 5, "", 3, 0, ""));
  channel.ListenerRequest();
  Clock::Advance(4);
  channel.ListenerRequest();
  EXPECT_THAT(Arrived(), ElementsAre("socketNotLink 5 连接超时|0"));
}

TEST_F(Web, TlsCarriesAPostOnlyToATrustedServerOfTheRightName) {
  const std::string key = files::DataFolder() / "key.pem", certificate = files::DataFolder() / "certificate.pem";
  const std::string make =
      fmt::format("openssl req -x509 -newkey ed25519 -nodes -subj /CN=fish.invalid -keyout {} -out {} 2>/dev/null", key,
                  certificate);
  ASSERT_EQ(std::system(make.c_str()), 0);
  httplib::SSLServer secure(certificate.c_str(), key.c_str());
  secure.Post("/", [](const httplib::Request& request, httplib::Response& reply) { reply.body = request.body; });
  const int port = secure.bind_to_any_port("127.0.0.1");
  std::thread serving([&] { secure.listen_after_bind(); });

  const auto post = [&](const char* host) {
    CSimpleHttp http;
    http.Connection = CSimpleHttp::ConnectionType::POST;
    http.PostData = "a=1";
    http.DplusIP = "127.0.0.1";
    return http.SyncVisit(fmt::format("https://{}:{}/", host, port)) ? http.text() : "refused";
  };
  EXPECT_EQ(post("fish.invalid"), "refused");
  setenv("SSL_CERT_FILE", certificate.c_str(), 1);
  EXPECT_EQ(post("fish.invalid"), "a=1");
  EXPECT_EQ(post("other.invalid"), "refused");
  secure.stop();
  serving.join();
}

TEST(Urls, AreTakenApart) {
  std::string host, path;
  int port = 0;
  UrlUtil::ParseUrl("https://a.b:8443/p?q=1", host, port, path);
  EXPECT_EQ(fmt::format("{} {} {}", host, port, path), "a.b 8443 /p?q=1");
  UrlUtil::ParseUrl("https://a.b/", host, port, path);
  EXPECT_EQ(port, 443);
  for (const char* bad : {"http://a.b", "http://a.b:70000/", ""}) EXPECT_ANY_THROW(UrlUtil::HostOf(bad)) << bad;
  EXPECT_EQ(UrlUtil::GetQueryString({{"a", "x y"}, {"b", {}}}, true), "a=x%20y&b=");
}

TEST(HttpReplies, AreCutByChunkSizeAndSurviveFuzzing) {
  const std::string whole =
      "HTTP/1.1 200 OK\r\nodd line\r\ntransfer-encoding: Chunked\r\n\r\n4\r\nWiki\r\nA;x\r\npe\r\n0\r\ndia\r\n0\r\n";
  EXPECT_EQ(HttpReply::Parse(whole).body, "Wikipe\r\n0\r\ndia");
  for (size_t cut = 0; cut < whole.size(); ++cut) EXPECT_ANY_THROW(HttpReply::Parse(whole.substr(0, cut))) << cut;

  std::mt19937 chance(1);
  for (int round = 0; round < 5000; ++round) {
    std::string damaged = round % 2 ? whole : Ok("twelve bytes");
    for (int i = 0; i < 3; ++i) {
      damaged.replace(chance() % damaged.size(), chance() % 3, 1 + chance() % 9, "\r\n:- 09F\xFF"[chance() % 10]);
    }
    const Bytes exact = CopyOf(AsBytes(damaged));
    try {
      ASSERT_LT(HttpReply::Parse(AsText(exact)).body.size(), exact.size());
    } catch (const std::exception&) {
      // Refusing it is fine too.
    }
  }
}

}  // namespace
