#pragma once

#include <optional>
#include <string>
#include <vector>

#include "net/records/lobby/SessionRecords.h"

// One of the operator's announcements, as the notice bar and the notice panel get them from the web server.
struct GameNotice {
  NoticeContent head;
  std::string body;

  static std::string ListUrl();
  // Nothing when the counts and lengths don't fit the bytes. An empty reply is an empty list.
  static std::optional<std::vector<GameNotice>> ParseList(const std::string& hexText);
  // Bodies are indented with spaces for a narrow page; this makes those indents fit the panel.
  static std::string Reformat(const std::string& body);
};
