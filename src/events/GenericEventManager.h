#pragma once

#include <array>
#include <vector>

#include "app/Singleton.h"
#include "engine/core/Log.h"
#include "events/AbstractListenerData.h"

// Removes listeners by tag from every record that is registered with it.
class GenericListenerManager : public Singleton<GenericListenerManager> {
 public:
  void Register(IListenerData* data);
  void RemoveByTag(const ListenerTag& tag);

 private:
  std::vector<IListenerData*> _list;
};

template <class... Args>
class EventWrapper;

// A second bus, on which the types of the arguments are the event. It doesn't reach the scripts.
class GenericEventManager {
 public:
  static void Register(IListenerData* data) { _list.Register(data); }
  static void RemoveByTag(const ListenerTag& tag) { _list.RemoveByTag(tag); }

  template <class... Args>
  static void AddListener(typename EventWrapper<Args...>::Listener callback, bool once, ListenerTag tag) {
    EventWrapper<Args...>::AddListener(std::move(callback), once, std::move(tag));
  }
  template <class... Args>
  static void RemoveListener(const typename EventWrapper<Args...>::Listener& callback) {
    EventWrapper<Args...>::RemoveListener(callback);
  }
  template <class... Args>
  static void RemoveListenerByTag(const ListenerTag& tag) {
    EventWrapper<Args...>::RemoveByTag(tag);
  }
  template <class... Args>
  static void Dispatch(const Args&... messages) {
    EventWrapper<Args...>::Dispatch(messages...);
  }

 private:
  static inline GenericListenerManager _list;
};

// The event of one combination of argument types. A listener's failure ends the dispatch; with one argument it is
// logged, with more it reaches the caller.
template <class... Args>
class EventWrapper {
 public:
  using Listener = Callback<void(const Args&...)>;

  static AbstractListenerData& listenerData() {
    if (!_listenerData) GenericEventManager::Register(_listenerData = new AbstractListenerData);
    return *_listenerData;
  }

  static void AddListener(Listener callback, bool once, ListenerTag tag) {
    listenerData().AddListener(std::move(callback), once, std::move(tag));
  }
  static void RemoveListener(const Listener& callback) { listenerData().RemoveListener(callback); }
  static void RemoveByTag(const ListenerTag& tag) { listenerData().RemoveByTag(tag); }

  static void Dispatch(const Args&... messages) {
    try {
      listenerData().Invoke(std::array{Value(messages)...});
    } catch (const std::exception& failure) {
      if (sizeof...(Args) > 1) throw;
      Log::Error("{}", failure.what());
    }
  }

 private:
  static inline AbstractListenerData* _listenerData = nullptr;
};

template <class T>
using OneParamEventWrapper = EventWrapper<T>;
template <class T1, class T2>
using TwoParamEventWrapper = EventWrapper<T1, T2>;
template <class T1, class T2, class T3>
using ThreeParamEventWrapper = EventWrapper<T1, T2, T3>;
