#pragma once

#include <optional>

#include "engine/reflect/Json.h"
#include "engine/scene/Component.h"

// A component that outlives every scene, for routines that must outlive whoever starts them.
class InvokeHelper : public Component {
 public:
  // Whether the request succeeded and its JSON could be read, and the record: an empty one if not.
  template <class T>
  using UrlRequestCallback = Callback<void(bool, const T&)>;

  static Ref<InvokeHelper> inst();
  void Init();

  template <class T>
  void SendHttpRequest(const std::string& url, UrlRequestCallback<T> func) {
    const auto record = std::make_shared<T>();
    const auto decode = [record](const std::string& text) { *record = ParseJson<T>(text); };
    StartRoutine(WWWRequestUrl(url, decode, [record, func](bool fine) { func(fine, *record); }));
  }

 private:
  Routine WWWRequestUrl(std::string url, Callback<void(const std::string&)> decode, Callback<void(bool)> report);
  void Update() override;

  static inline Ref<InvokeHelper> g_pSelf;
};
