/*
 * Keeps the state of the running program in the variables below and passes its events on to the
 * components. `Quit` merely notes the exit code, which `IsQuitting` then reports. `Shutdown` does
 * the ending, and its order matters: components hear of it while all objects still exist, and
 * preferences are saved last, with whatever was set on the way.
 */
#include "engine/host/Application.h"

#include <SDL.h>

#include "engine/core/Log.h"
#include "engine/host/Preferences.h"
#include "engine/host/Settings.h"
#include "engine/scene/Scene.h"

namespace {

std::optional<int> exitWith;
bool hasFocus = true;
int sleepTimeout = Application::kSystemSleep;
std::string ownClipboard;

bool HasWindow() { return SDL_WasInit(SDL_INIT_VIDEO) != 0; }

template <class... Args>
void TellComponents(void (Component::*handler)(Args...), Args... args) {
  for (const Ref<Component>& component : Scene::FindAll<Component>()) {
    // Tested just before its call, as an earlier handler may have destroyed it.
    if (Component* target = component) Guarded(TypeName(typeid(*target)), [&] { (target->*handler)(args...); });
  }
}

}  // namespace

std::string Application::Version() { return Settings::Get("app_version"); }

void Application::Quit(int exitCode) {
  // The first code stays: after `Quit(3)`, the call in `Shutdown` changes nothing.
  if (!exitWith) exitWith = exitCode;
}

void Application::RequestQuit() {
  bool agreed = true;
  // `&=` doesn't cut short, so each listener is asked even after one has refused.
  WantsToQuit().ForEach([&](const Callback<bool()>& ask) { Guarded("WantsToQuit", [&] { agreed &= ask(); }); });
  if (agreed) Quit();
}

ListenerList<Callback<bool()>>& Application::WantsToQuit() {
  static ListenerList<Callback<bool()>> listeners;
  return listeners;
}

bool Application::IsQuitting() { return exitWith.has_value(); }
int Application::ExitCode() { return exitWith.value_or(0); }

void Application::SetPaused(bool paused) { TellComponents(&Component::OnApplicationPause, paused); }

void Application::SetFocused(bool focused) {
  // Tells only of a change. The program starts as focused, so a first `true` is silent.
  if (std::exchange(hasFocus, focused) != focused) TellComponents(&Component::OnApplicationFocus, focused);
}

void Application::Shutdown() {
  Quit();
  TellComponents(&Component::OnApplicationQuit);
  Scene::DestroyAll();
  Preferences::Save();
}

int Application::SleepTimeout() { return sleepTimeout; }

void Application::SetSleepTimeout(int timeout) {
  sleepTimeout = timeout;
  // Any timeout but `kNeverSleep` lets the screen saver run.
  if (HasWindow()) timeout == kNeverSleep ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver();
}

std::string Application::Clipboard() {
  if (!HasWindow()) return ownClipboard;
  // SDL hands over a copy that must be freed with `SDL_free`.
  const std::unique_ptr<char, decltype(&SDL_free)> text(SDL_GetClipboardText(), SDL_free);
  return text ? text.get() : "";
}

void Application::SetClipboard(const std::string& text) {
  ownClipboard = text;
  if (HasWindow()) SDL_SetClipboardText(text.c_str());
}
