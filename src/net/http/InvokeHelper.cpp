/*
 * Runs web requests as routines on one component, made on first use and kept across scenes, which
 * also polls the back key each frame for the exit dialog.
 */
#include "net/http/InvokeHelper.h"

#include "app/CenterServerManage.h"
#include "engine/core/Log.h"
#include "engine/host/WebRequest.h"
#include "engine/input/Input.h"
#include "engine/scene/GameObject.h"
#include "net/http/UrlUtil.h"
#include "platform/PlatformAPI.h"

Ref<InvokeHelper> InvokeHelper::inst() {
  if (!g_pSelf) {
    const Ref<GameObject> object = GameObject::Create("InvokeHelper");
    object->KeepAcrossScenes();
    g_pSelf = object->Add<InvokeHelper>();
  }
  return g_pSelf;
}

void InvokeHelper::Init() { Log::Info("escape key listening...."); }

// The parameters are taken by value because the coroutine still reads them after it has been
// suspended, when the caller's arguments may be gone.
Routine InvokeHelper::WWWRequestUrl(std::string url, Callback<void(const std::string&)> decode,
                                    Callback<void(bool)> report) {
  const std::string page = UrlUtil::WithoutQuery(url);
  Log::Info("{}", page);
  const auto request = WebRequest::Get(url);
  co_await request->Done();
  if (!request->Succeeded()) Log::Info("{}", request->Error());
  // `decode` runs only after a success, but `report` runs either way, so a failed request still
  // reaches the caller as false.
  report(request->Succeeded() && Guarded(page, [&] { decode(request->Body()); }));
}

void InvokeHelper::Update() {
  if (CenterServerManage::m_iIsUsingConvellSdk != 1 ||
      CenterServerManage::m_iAgentID != CenterServerManage::kAgentWithExitDialog)
    return;
  if (!Input::KeyDown(Key::Back)) return;
  Log::Info("show exit dialog...");
  PlatformAPI::ExitGame();
}
