#include "desktop/DriveScript.h"

#include "engine/core/Clock.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Strings.h"
#include "engine/draw/Picture.h"
#include "engine/draw/Screen.h"
#include "engine/host/Application.h"
#include "engine/input/Input.h"
#include "engine/scene/Scene.h"
#include "engine/widgets/UIDriver.h"
#include "localserver/Secrets.h"
#include "localserver/pages/Web.h"
#include "localserver/room/play/StandIn.h"

namespace fs = std::filesystem;

namespace {

using Arguments = Value::List;

constexpr double kUsualPatience = 10;
constexpr double kRounding = 1e-6;  // thirty frames of a thirtieth are a second

template <class T>
T Argument(const Arguments& arguments, size_t index) {
  if (index >= arguments.size() || arguments[index].IsNothing()) {
    throw std::invalid_argument(fmt::format("argument {} is missing", index + 1));
  }
  return arguments[index].As<T>();
}

template <class T>
T ArgumentOr(const Arguments& arguments, size_t index, T fallback) {
  return index < arguments.size() && !arguments[index].IsNothing() ? arguments[index].As<T>() : fallback;
}

std::string Name(const Arguments& arguments) { return Argument<std::string>(arguments, 0); }

Vec2 FromTopLeft(float x, float y) {
  return Vec2(x / Screen::kDefaultWidth, 1 - y / Screen::kDefaultHeight) * Screen::Size();
}

void Strike(const std::string& name) {
  const std::optional<Key> key = KeyNamed(name);
  if (!key) throw std::invalid_argument("no key is called " + name);
  Input::FeedKey(*key, true);
  Input::FeedKey(*key, false);
}

// By name or by user id.
localserver::Account& AccountOf(localserver::LocalServer& server, const Arguments& arguments) {
  const Value who = Argument<Value>(arguments, 0);
  localserver::Account* account =
      who.GetKind() == Value::Kind::Text ? server.ledger.FindByName(who.ToString()) : server.ledger.Find(who.As<int>());
  if (!account) throw std::invalid_argument("there is no account " + who.ToString());
  return *account;
}

localserver::Player& PlayerOf(localserver::LocalServer& server, const Arguments& given) {
  localserver::Player* player = server.FindPlayer(AccountOf(server, given).id);
  if (!player) throw std::invalid_argument("that account is in no room");
  return *player;
}

void SeatStandIn(localserver::LocalServer& server, const std::string& name, int roomType) {
  localserver::Room* room = server.FindRoom(roomType);
  if (!room) throw std::invalid_argument("there is no such room");
  localserver::Account* account = server.ledger.FindByName(name);
  if (!account) account = server.ledger.Register(name, localserver::secrets::NewToken());
  if (server.FindPlayer(account->id)) throw std::invalid_argument(name + " is in a room already");
  localserver::StandIn::Seat(*room, *account);
}

LuaTable Describe(const localserver::Account& account, const LuaState& lua) {
  const LuaTable props = lua.NewTable();
  for (const auto& [id, prop] : account.props) props.Set(id, prop.count);
  const LuaTable table = lua.NewTable();
  table.Set("id", account.id);
  table.Set("nickname", account.nickName);
  table.Set("gold", account.gold);
  table.Set("gems", account.gems);
  table.Set("level", account.level);
  table.Set("gun_bet", account.gunBet);
  table.Set("props", props);
  return table;
}

}  // namespace

DriveScript::DriveScript(Action runFrame) : runFrame_(std::move(runFrame)) {
  const LuaTable drive = lua_.NewTable();
  DefineQuestions(drive);
  DefineActions(drive);
  lua_.Globals().Set("drive", drive);
}

void DriveScript::Control(localserver::LocalServer& server) {
  const LuaTable table = lua_.NewTable();
  lua_.Globals().Set("server", table);
  table.Set("ledger", lua_.NewFunction([this, &server](const Arguments& given) -> Value {
    return Describe(AccountOf(server, given), lua_);
  }));
  table.Set("records", lua_.NewFunction([&server](const Arguments& given) -> Value {
    return server.Get<localserver::ReportedRecords>().byUser[AccountOf(server, given).id];
  }));

  const auto action = [&](const std::string& name, Callback<void(const Arguments&)> act) {
    table.Set(name, lua_.NewFunction([act](const Arguments& given) {
      act(given);
      return Value();
    }));
  };
  action("set_gold", [&](const Arguments& given) { AccountOf(server, given).gold = Argument<int64_t>(given, 1); });
  action("set_prop", [&](const Arguments& given) {
    AccountOf(server, given).props[Argument<int>(given, 1)].count = Argument<int>(given, 2);
  });
  action("seat", [&](const Arguments& given) { SeatStandIn(server, Name(given), Argument<int>(given, 1)); });
  action("let_play", [&](const Arguments& given) {
    PlayerOf(server, given).Get<localserver::StandIn>().plays = Argument<bool>(given, 1);
  });
  action("unseat", [&](const Arguments& given) { PlayerOf(server, given).Leave(); });
  action("set_gems", [&](const Arguments& given) { AccountOf(server, given).gems = Argument<int>(given, 1); });
  action("seed", [&](const Arguments& given) { server.chance.Seed(Argument<int64_t>(given, 0)); });
  action("announce", [&](const Arguments& given) { server.Announce(Name(given), ArgumentOr(given, 1, 0)); });
  action("delay", [&](const Arguments& given) { server.DelayAnswers(Argument<double>(given, 0)); });
  action("cut", [&](const Arguments&) { server.CutLinks(); });
  action("stop", [&](const Arguments&) { server.Stop(); });
  action("start", [&](const Arguments&) { server.Start(); });
}

void DriveScript::Play(const fs::path& file) {
  const std::optional<std::string> source = files::Read(file);
  if (!source) throw std::runtime_error("can't read " + file.string());
  const fs::path project = files::ProgramFolder() / "../..";
  for (const fs::path& folder : {fs::absolute(file).parent_path(), project / "e2e", project / "e2e/lib"}) {
    FindModulesIn(folder);
  }
  const LuaFunction script = lua_.Compile(*source, file.string());
  RunFrame();
  script();
}

void DriveScript::DefineQuestions(const LuaTable& drive) {
  Define(drive, "text", [](const Arguments& given) -> Value { return UIDriver::TextOf(Name(given)); });
  Define(drive, "shows", [](const Arguments& given) -> Value { return UIDriver::Shows(Name(given)); });
  Define(drive, "find", [](const Arguments& given) -> Value { return UIDriver::Find(Name(given)); });
  Define(drive, "scene", [](const Arguments&) -> Value { return Scene::ActiveName(); });
  Define(drive, "errors", [](const Arguments&) -> Value { return Log::ErrorCount(); });
  Define(drive, "await", [this](const Arguments& given) {
    return Await(LuaFunction::From(Argument<Value>(given, 0)), ArgumentOr(given, 1, kUsualPatience));
  });
}

void DriveScript::DefineActions(const LuaTable& drive) {
  const auto action = [&](const std::string& name, Callback<void(const Arguments&)> act) {
    Define(drive, name, [this, act](const Arguments& given) {
      act(given);
      DeliverInput();
      return Value();
    });
  };
  action("wait", [this](const Arguments& given) { Wait(ArgumentOr(given, 0, 0.0)); });
  action("press", [](const Arguments& given) { UIDriver::Press(Name(given)); });
  action("type", [](const Arguments& given) { UIDriver::Type(Name(given), Argument<Value>(given, 1).ToString()); });
  action("key", [](const Arguments& given) { Strike(Name(given)); });
  action("picture", [](const Arguments& given) { SavePicture(Name(given)); });
  action("pointer", [](const Arguments& given) {
    Input::FeedPointer(FromTopLeft(Argument<float>(given, 0), Argument<float>(given, 1)), ArgumentOr(given, 2, false));
  });
}

void DriveScript::Define(const LuaTable& drive, const std::string& name, LuaState::NativeFunction function) {
  drive.Set(name, lua_.NewFunction([name, function](const Arguments& given) {
    try {
      return function(given);
    } catch (const std::exception& failure) {
      throw std::runtime_error(fmt::format("drive.{}: {}", name, failure.what()));
    }
  }));
}

void DriveScript::FindModulesIn(const fs::path& folder) {
  lua_.AddLoader([folder](const std::string& module) -> std::optional<std::string> {
    const std::optional<fs::path> file = files::Inside(folder, str::Replace(module, ".", "/") + ".lua");
    return file ? files::Read(*file) : std::nullopt;
  });
}

void DriveScript::RunFrame() {
  if (inFrame_) throw std::logic_error("a function that the game calls can't wait");
  if (Application::IsQuitting()) throw std::runtime_error("the game has quit");
  inFrame_ = true;
  Guarded("the frame", runFrame_);
  inFrame_ = false;
  lua_.Tick();
}

void DriveScript::Wait(double seconds) {
  const double end = Clock::RealNow() + seconds - kRounding;
  do {
    RunFrame();
  } while (Clock::RealNow() < end);
}

Value DriveScript::Await(const LuaFunction& condition, double seconds) {
  if (!condition) throw std::invalid_argument("argument 1 must be a function");
  const double end = Clock::RealNow() + seconds - kRounding;
  for (;; RunFrame()) {
    const Value answer = condition();
    if (!answer.IsNothing() && !(answer == Value(false))) return answer;
    if (!(Clock::RealNow() < end)) throw std::runtime_error(fmt::format("still not so after {} s", seconds));
  }
}

void DriveScript::DeliverInput() {
  while (Input::HasPending()) RunFrame();
}
