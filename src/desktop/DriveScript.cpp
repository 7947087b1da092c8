/*
 * Runs a Lua script that steers the game through the global table `drive`, whose functions are
 * native callbacks into this object. `Play` compiles the file, lets one frame pass and calls it;
 * from then on, frames run only when the script calls something that waits. Questions read the
 * present state and, apart from `await`, run no frame. Actions feed input and then run frames
 * until none is pending, so the script's next line meets a game that has taken it. Failures travel
 * as exceptions, through Lua, out of `Play`.
 */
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
#include "localserver/drive/Controls.h"

namespace fs = std::filesystem;

namespace {

using Arguments = Value::List;

constexpr double kUsualPatience = 10;
constexpr double kRounding = 1e-6;  // thirty frames of a thirtieth are a second

template <class T>
T Argument(const Arguments& arguments, size_t index) {
  // A nil counts as missing. The index starts at 0 and the message at 1, so index 0 reports
  // "argument 1 is missing".
  if (index >= arguments.size() || arguments[index].IsNothing()) {
    throw std::invalid_argument(fmt::format("argument {} is missing", index + 1));
  }
  return arguments[index].As<T>();
}

// The fallback also picks the type: 0.0 reads a double, false a bool.
template <class T>
T ArgumentOr(const Arguments& arguments, size_t index, T fallback) {
  return index < arguments.size() && !arguments[index].IsNothing() ? arguments[index].As<T>() : fallback;
}

std::string Name(const Arguments& arguments) { return Argument<std::string>(arguments, 0); }

// Scripts give points in the default screen size with y downwards, whatever the real size is. A y
// of 0 becomes the full screen height, and a y of `kDefaultHeight` becomes 0.
Vec2 FromTopLeft(float x, float y) {
  return Vec2(x / Screen::kDefaultWidth, 1 - y / Screen::kDefaultHeight) * Screen::Size();
}

// The name is looked up before anything is fed, so an unknown key leaves none held down.
void Strike(const std::string& name) {
  const std::optional<Key> key = KeyNamed(name);
  if (!key) throw std::invalid_argument("no key is called " + name);
  Input::FeedKey(*key, true);
  Input::FeedKey(*key, false);
}

}  // namespace

DriveScript::DriveScript(Action runFrame) : runFrame_(std::move(runFrame)) {
  const LuaTable drive = lua_.NewTable();
  DefineQuestions(drive);
  DefineActions(drive);
  lua_.Globals().Set("drive", drive);
}

// Keeps a pointer, which `Play` uses again after the script has returned, so the server must live
// until then.
void DriveScript::Control(localserver::LocalServer& server) {
  server_ = &server;
  lua_.Globals().Set("server", localserver::Controls::MakeTable(server, lua_));
}

void DriveScript::Play(const fs::path& file) {
  const std::optional<std::string> source = files::Read(file);
  if (!source) throw std::runtime_error("can't read " + file.string());
  const fs::path project = files::ProgramFolder() / "../..";
  // A bare file name has an empty parent path; only the absolute one names its folder.
  for (const fs::path& folder : {fs::absolute(file).parent_path(), project / "e2e", project / "e2e/lib"}) {
    FindModulesIn(folder);
  }
  const LuaFunction script = lua_.Compile(*source, file.string());
  RunFrame();
  script();
  // The checks from here on are reached only when the script has returned. Without a server there
  // is no stream to ask about.
  if (const std::string stream = server_ ? server_->chance.ForcedInVain() : ""; !stream.empty()) {
    throw LuaError("nothing draws from the forced stream " + stream);
  }
  // `takenErrors_` starts at 0, so errors logged before the script count too. With 5 logged and 3
  // taken, it fails over 2.
  if (const int errors = Log::ErrorCount() - takenErrors_; errors > 0) {
    throw LuaError(fmt::format("the game has logged {} errors that the script didn't take", errors));
  }
}

void DriveScript::DefineQuestions(const LuaTable& drive) {
  Define(drive, "text", [](const Arguments& given) -> Value { return UIDriver::TextOf(Name(given)); });
  Define(drive, "shows", [](const Arguments& given) -> Value { return UIDriver::Shows(Name(given)); });
  Define(drive, "find", [](const Arguments& given) -> Value { return UIDriver::Find(Name(given)); });
  Define(drive, "scene", [](const Arguments&) -> Value { return Scene::ActiveName(); });
  Define(drive, "errors", [](const Arguments&) -> Value { return Log::ErrorCount(); });
  Define(drive, "take_errors", [this](const Arguments&) -> Value {
    // Returns what is new since the last call: if 3 were taken and 5 are logged, it gives 2, and 0
    // when asked again.
    const int before = std::exchange(takenErrors_, Log::ErrorCount());
    return takenErrors_ - before;
  });
  Define(drive, "await", [this](const Arguments& given) {
    return Await(LuaFunction::From(Argument<Value>(given, 0)), ArgumentOr(given, 1, kUsualPatience));
  });
}

void DriveScript::DefineActions(const LuaTable& drive) {
  const auto action = [&](const std::string& name, Callback<void(const Arguments&)> act) {
    // `act` is captured by value, since the Lua function outlives this call. `DeliverInput` runs
    // only if `act` hasn't thrown.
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
  // Puts the function's name before the failure, as in "drive.press: argument 1 is missing".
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
    // `require "lib.login"` looks for `lib/login.lua` in the folder.
    const std::optional<fs::path> file = files::Inside(folder, str::Replace(module, ".", "/") + ".lua");
    return file ? files::Read(*file) : std::nullopt;
  });
}

// `inFrame_` is set while the game's frame runs, so a script function called from within it can't
// start another. Both checks throw before touching the flag, which leaves that of the outer frame
// as it was.
void DriveScript::RunFrame() {
  if (inFrame_) throw std::logic_error("a function that the game calls can't wait");
  if (Application::IsQuitting()) throw std::runtime_error("the game has quit");
  inFrame_ = true;
  Guarded("the frame", runFrame_);
  inFrame_ = false;
  lua_.Tick();
}

// At least one frame runs, even for 0 seconds. Thirty frames of a thirtieth may add up to slightly
// less than 1; the rounding ends the wait there instead of after a 31st.
void DriveScript::Wait(double seconds) {
  const double end = Clock::RealNow() + seconds - kRounding;
  do {
    RunFrame();
  } while (Clock::RealNow() < end);
}

Value DriveScript::Await(const LuaFunction& condition, double seconds) {
  if (!condition) throw std::invalid_argument("argument 1 must be a function");
  const double end = Clock::RealNow() + seconds - kRounding;
  // The condition is asked before the first frame and again after the last, so one that already
  // holds costs no frame, and a patience of 0 asks once.
  for (;; RunFrame()) {
    const Value answer = condition();
    // As in Lua, only nil and false mean no. A 0 or an empty string ends the wait, and the script
    // gets that value.
    if (!answer.IsNothing() && !(answer == Value(false))) return answer;
    if (!(Clock::RealNow() < end)) throw std::runtime_error(fmt::format("still not so after {} s", seconds));
  }
}

// Has no time limit of its own, but `RunFrame` throws once the game has quit. With nothing
// pending, no frame runs.
void DriveScript::DeliverInput() {
  while (Input::HasPending()) RunFrame();
}
