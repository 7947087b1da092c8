/*
 * Passes the engine's focus, pause and quit callbacks on through ApplicationEvents, and stores the
 * player preferences on a pause and at the end. Init brings up the log and sound singletons once.
 */
#include "app/ApplicationManager.h"

#include "app/log/LogManager.h"
#include "app/sound/SoundManager.h"
#include "data/global/GlobalHooks.h"
#include "data/prefs/PlayerPrefsUtil.h"
#include "engine/host/Application.h"
#include "engine/input/Input.h"
#include "events/EventTables.h"

void ApplicationManager::Init() {
  // A repeated call returns here, so the developer tools are started a single time.
  if (m_bInit) return;
  Application::SetSleepTimeout(Application::kNeverSleep);
  Framework::Manager::LogManager::GetInstance();
  SoundManager::GetInstance();
  global_hooks::startDeveloperTools();
  m_bInit = true;
}

void ApplicationManager::OnApplicationFocus(bool focused) {
  ApplicationEvents().TriggerEvent(EVENT_APPLICATION_FOCUS, focused);
}

void ApplicationManager::OnApplicationPause(bool paused) {
  ApplicationEvents().TriggerEvent(EVENT_APPLICATION_PAUSE, paused);
  if (paused) PlayerPrefsUtil::SaveAll();
}

void ApplicationManager::OnApplicationQuit() {
  ApplicationEvents().TriggerEvent(EVENT_APPLICATION_QUIT);
  PlayerPrefsUtil::SaveAll();
}

void ApplicationManager::Update() {
  // Both keys are polled as held, so the event fires again on every update while one of them stays
  // down.
  if (Input::KeyHeld(Key::Back) || Input::KeyHeld(Key::Home))
    ApplicationEvents().TriggerEvent(EVENT_APPLICATION_QUIT_KEYCODE);
}
