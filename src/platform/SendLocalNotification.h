/*
 * Keeps calls for local notices compiling on this build: the three methods have empty bodies, so
 * nothing is planned, shown or cleared and no argument is read.
 */
#pragma once

#include <string>

#include "engine/core/Clock.h"
#include "engine/scene/Component.h"

// Does nothing on this build, where notices go through `ZQ_PlatformAPI_Android_Extra::SendLocalNotice`.
class SendLocalNotification : public Component {
 public:
  static inline Ref<SendLocalNotification> instance;

  // Chosen when the time is a plain hour; a `DateTime` picks the one below.
  static void NotificationMessage(int id, const std::string& message, const std::string& title, int hour,
                                  bool isRepeatDay) {}
  static void NotificationMessage(int id, const std::string& message, const std::string& title, DateTime newDate,
                                  bool isRepeatDay) {}
  static void CleanNotification() {}
};
