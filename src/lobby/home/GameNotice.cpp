/*
 * Fetches and lays out the operator's notices. ListUrl builds the request, ParseList turns the
 * hexadecimal reply into heads and bodies, and Reformat adjusts a body line by line. Lines of 48
 * bytes or more are rebuilt, while shorter ones change only if indented by exactly six spaces.
 */
#include "lobby/home/GameNotice.h"

#include "app/CenterServerManage.h"
#include "data/global/ZQ_GlobalData.h"
#include "engine/core/Strings.h"
#include "models/lobby/ZQ_LbCommMethod.h"
#include "net/RecordReader.h"

namespace {

constexpr int kLongLineBytes = 48;
constexpr int kWrittenIndent = 6;
constexpr int kShownIndent = 4;

// A line of nothing but spaces yields npos, which the minimum turns into the line's length.
int LeadingSpaces(std::string_view line) { return std::min(line.find_first_not_of(' '), line.size()); }

std::string ReformatLongLine(const std::string& written) {
  // The explicit length is needed, since a plain "\0" would be taken as an empty string.
  const std::string line = str::Replace(written, std::string_view("\0", 1), "");
  const int spaces = LeadingSpaces(line);
  int indent = 0;
  if (spaces > kWrittenIndent) {
    // This is 48 less the bytes after the indent: 50 bytes with 20 leading spaces leave 30 of
    // text, so the indent is 18. With 60 bytes of text it would be -12, and 4 is used.
    const int fitting = spaces - std::ssize(line) + kLongLineBytes;
    indent = fitting >= 1 ? fitting : kShownIndent;
  } else if (spaces == kWrittenIndent) {
    indent = kShownIndent;
  }
  return std::string(indent, ' ') + str::Replace(line, " ", "");
}

std::string ReformatLine(const std::string& line) {
  if (line.size() >= kLongLineBytes) return ReformatLongLine(line);
  if (LeadingSpaces(line) != kWrittenIndent) return line;
  return str::Replace(line, std::string(kWrittenIndent, ' '), std::string(kShownIndent, ' '));
}

}  // namespace

std::string GameNotice::ListUrl() {
  return fmt::format("{}/data/getGameNotice.do?agentId={}&userId={}&versionNum={}", CenterServerManage::GetWebMainUrl(),
                     CenterServerManage::m_iAgentID, ZQ_GlobalData::m_iUserId, CenterServerManage::m_fClientVersion);
}

std::optional<std::vector<GameNotice>> GameNotice::ParseList(const std::string& hexText) {
  int discarded = 0;
  const Bytes bytes = ZQ_LbCommMethod::GetBytes(hexText, discarded);
  std::vector<GameNotice> notices;
  if (bytes.empty()) return notices;

  RecordReader reader = RecordReader::Quiet(bytes);
  const int count = reader.Read<NoticeInfo>().iNoticeNum;
  // Stopping at the first failed read keeps a count that is too large from running on past the
  // bytes.
  while (std::ssize(notices) < count && !reader.Failed()) {
    const auto head = reader.Read<NoticeContent>();
    notices.push_back({head, reader.ReadText(head.iContentLen)});
  }
  // A partly read list is dropped whole.
  if (count < 0 || reader.Failed()) return std::nullopt;
  return notices;
}

std::string GameNotice::Reformat(const std::string& body) {
  std::vector<std::string> lines = str::Split(body, '\n');
  for (std::string& line : lines) line = ReformatLine(line);
  return str::Join(lines, "\n");
}
