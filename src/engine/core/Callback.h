#pragma once

#include <array>
#include <cstring>
#include <memory>
#include <type_traits>
#include <utility>

#include "engine/core/Object.h"

// Names a function or a method of any type, so that it can be stored and compared.
class FunctionId {
 public:
  FunctionId() = default;
  template <class F>
    requires std::is_member_function_pointer_v<F> || std::is_pointer_v<F>
  FunctionId(F function) {
    static_assert(sizeof function <= sizeof words_);
    std::memcpy(words_.data(), &function, sizeof function);
  }

  template <class F>
  F As() const {
    F function;
    std::memcpy(&function, words_.data(), sizeof function);
    return function;
  }

  bool operator==(const FunctionId&) const = default;

 private:
  std::array<uintptr_t, 2> words_{};
};

// What a callback holds when it is neither a function nor a method: a lambda, or a script's function.
class Closure {
 public:
  virtual ~Closure() = default;
  virtual bool Alive() const { return true; }
  virtual const void* Identity() const { return this; }
};

// The part of a callback that doesn't depend on its signature.
class CallbackBase {
 public:
  // False when it is empty, and when its object is gone.
  explicit operator bool() const { return invoke_ && (!watch_.Watching() || watch_.Alive()) && ClosureAlive(); }

  bool operator==(const CallbackBase& other) const {
    if (closure_ && other.closure_) return closure_->Identity() == other.closure_->Identity();
    return closure_ == other.closure_ && target_ == other.target_ && function_ == other.function_;
  }

  const std::shared_ptr<Closure>& GetClosure() const { return closure_; }

 protected:
  bool ClosureAlive() const { return !closure_ || closure_->Alive(); }

  void (*invoke_)() = nullptr;
  void* target_ = nullptr;
  FunctionId function_;
  LifeWatch watch_;
  std::shared_ptr<Closure> closure_;
};

template <class Signature>
class Callback;

// Something to call that can be compared, and that is dead once its object is. Calling an empty or dead one does
// nothing and gives the result's default.
//   {this, &Panel::Close}    equal to any other made of the same two; allocates nothing
//   &Function                equal to any other made of the same function
//   {this, [=, this] {...}}  equal to its copies; dies with `this`
//   [=] {...}                equal to its copies; never dies
template <class R, class... Args>
class Callback<R(Args...)> : public CallbackBase {
 public:
  Callback() = default;
  Callback(std::nullptr_t) {}

  Callback(R (*function)(Args...)) {
    if (!function) return;
    function_ = function;
    SetInvoker([](const Callback& self, Args... args) -> R {
      return self.function_.template As<R (*)(Args...)>()(std::forward<Args>(args)...);
    });
  }

  template <class T, class C, class M>
    requires std::is_function_v<M> && std::is_invocable_r_v<R, M C::*, T*, Args...>
  Callback(T* object, M C::*method) {
    if (!object) return;
    target_ = const_cast<C*>(static_cast<const C*>(object));
    function_ = method;
    watch_ = WatchOf(object);
    SetInvoker([](const Callback& self, Args... args) -> R {
      return static_cast<R>(
          (static_cast<C*>(self.target_)->*self.function_.template As<M C::*>())(std::forward<Args>(args)...));
    });
  }

  template <class F>
    requires std::is_class_v<F> && (!std::is_same_v<F, Callback>) && std::is_invocable_r_v<R, F&, Args...>
  Callback(F function) {
    if constexpr (std::is_base_of_v<Closure, F>) {
      Hold<F>(std::move(function));
    } else {
      struct Lambda : Closure {
        explicit Lambda(F&& function) : function(std::move(function)) {}
        R operator()(Args... args) { return static_cast<R>(function(std::forward<Args>(args)...)); }
        F function;
      };
      Hold<Lambda>(std::move(function));
    }
  }

  template <class F>
    requires std::is_class_v<F> && std::is_invocable_r_v<R, F&, Args...>
  Callback(const Object* owner, F function) : Callback(std::move(function)) {
    watch_ = WatchOf(owner);
  }

  template <class T, class F>
  Callback(const Ref<T>& object, F function)
      : Callback(object ? Callback(object.Get(), std::move(function)) : nullptr) {}

  R operator()(Args... args) const {
    if (!*this) return R();
    return reinterpret_cast<Invoker>(invoke_)(*this, std::forward<Args>(args)...);
  }

 private:
  using Invoker = R (*)(const Callback&, Args...);

  void SetInvoker(Invoker invoker) { invoke_ = reinterpret_cast<void (*)()>(invoker); }

  template <class Held, class F>
  void Hold(F&& function) {
    closure_ = std::make_shared<Held>(std::forward<F>(function));
    SetInvoker([](const Callback& self, Args... args) -> R {
      const auto keep = self.closure_;  // the call may overwrite the callback that it runs from
      return static_cast<Held&>(*keep)(std::forward<Args>(args)...);
    });
  }
};

using Action = Callback<void()>;
