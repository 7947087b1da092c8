#pragma once

#include <limits>
#include <memory>
#include <span>
#include <typeinfo>
#include <utility>

#include "engine/core/Callback.h"
#include "engine/core/Value.h"

// How a script subscribes: its function takes as many of the three values as it likes.
using ScriptListener = Callback<void(const Value&, const Value&, const Value&)>;

// A callback of any signature that is called with loose values, so that one table can hold listeners of every kind.
// It is made as a callback is: `{this, &Panel::OnFishDead}`, a function, or a lambda.
class LooseCallback {
 public:
  LooseCallback() = default;
  template <class... Args>
  LooseCallback(Callback<void(Args...)> callback)
      : callback_(std::make_shared<Callback<void(Args...)>>(std::move(callback))),
        signature_(&typeid(void(std::remove_cvref_t<Args>...))),
        parameterCount_(sizeof...(Args)),
        call_([](const CallbackBase& held, std::span<const Value> values) {
          [&]<size_t... I>(std::index_sequence<I...>) {
            static_cast<const Callback<void(Args...)>&>(held)(Adapt<std::remove_cvref_t<Args>>(At(values, I))...);
          }(std::index_sequence_for<Args...>());
        }) {}
  template <class T, class C, class R, class... Args>
  LooseCallback(T* object, R (C::*method)(Args...)) : LooseCallback(Callback<void(Args...)>(object, method)) {}
  template <class... Args>
  LooseCallback(void (*function)(Args...)) : LooseCallback(Callback<void(Args...)>(function)) {}
  template <class F>
    requires(!std::is_base_of_v<CallbackBase, F>) && requires { &F::operator(); }
  LooseCallback(F lambda) : LooseCallback(CallbackLike(&F::operator(), std::move(lambda))) {}

  explicit operator bool() const { return callback_ && *callback_; }
  bool operator==(const LooseCallback& other) const {
    return callback_ && other.callback_ && *callback_ == *other.callback_;
  }

  // As `void(T1, T2)`, without references and `const`.
  const std::type_info& Signature() const { return *signature_; }
  int ParameterCount() const { return parameterCount_; }

  // Missing values are nothing, spare ones are dropped. Throws when a value doesn't fit its parameter.
  void Call(std::span<const Value> values) const {
    if (callback_) call_(*callback_, values);
  }

 private:
  template <class C, class R, class... Args, class F>
  static Callback<void(Args...)> CallbackLike(R (C::*)(Args...) const, F lambda) {
    return lambda;
  }

  static const Value& At(std::span<const Value> values, size_t index);
  static bool AsBool(const Value& value);
  static int64_t AsInteger(const Value& value, int64_t least, int64_t most);
  static double AsNumber(const Value& value);
  [[noreturn]] static void ThrowMisfit(const Value& value, const std::type_info& parameter);

  // Numbers, flags and texts convert into each other; a record must be what the parameter asks for.
  template <class T>
  static decltype(auto) Adapt(const Value& value) {
    if constexpr (std::is_same_v<T, bool>) {
      return AsBool(value);
    } else if constexpr (std::is_integral_v<T>) {
      constexpr int64_t kMost = sizeof(T) < sizeof(int64_t) ? std::numeric_limits<T>::max() : INT64_MAX;
      return static_cast<T>(AsInteger(value, std::numeric_limits<T>::min(), kMost));
    } else if constexpr (std::is_floating_point_v<T>) {
      return static_cast<T>(AsNumber(value));
    } else if constexpr (std::is_same_v<T, std::string>) {
      return value.ToString();
    } else if constexpr (std::is_pointer_v<T>) {
      return value.As<Ref<std::remove_pointer_t<T>>>().Get();
    } else if constexpr (std::is_same_v<T, Value> || std::is_enum_v<T> || type_is::a<T, Ref> ||
                         type_is::a<T, std::shared_ptr> || type_is::a<T, std::vector>) {
      return value.As<T>();
    } else {
      T* record = value.Peek<T>();
      if (!record) ThrowMisfit(value, typeid(T));
      return *record;
    }
  }

  std::shared_ptr<CallbackBase> callback_;
  const std::type_info* signature_ = &typeid(void);
  int parameterCount_ = 0;
  void (*call_)(const CallbackBase&, std::span<const Value>) = nullptr;
};
