/*
 * Finds the page for an address and runs it as one change of the ledger. The Pages constants of
 * the features enter their handlers in one shared map while the program starts, and Answer looks
 * them up there after taking off the known prefixes. OwnerOf serves pages that need to know whose
 * account they are asked for.
 */
#include "engine/core/Strings.h"
#include "localserver/pages/Web.h"

namespace localserver {

namespace {

// The first stands before every address in run type 1, the second before the friends' pages in run type 3.
constexpr std::string_view kPrefixes[] = {"/ventil", "/data/ventil"};
constexpr int kBadRequest = 400;
constexpr int kNotFound = 404;

// Created at first use, because the constants that fill it are in several source files, whose
// order of initialization isn't fixed.
std::map<std::string, Pages::Page, std::less<>>& AllPages() {
  static std::map<std::string, Pages::Page, std::less<>> all;
  return all;
}

}  // namespace

Pages::Pages(std::initializer_list<std::pair<std::string, Page>> pages) {
  for (const auto& [path, page] : pages) {
    if (!AllPages().emplace(path, page).second) throw std::logic_error(path + " has two handlers");
  }
}

HttpAnswer Pages::Answer(LocalServer& server, const HttpRequest& request) {
  std::string_view path = request.path;
  for (const std::string_view prefix : kPrefixes) {
    // Both prefixes are tried in turn, so "/data/ventil/x" and "/ventil/data/ventil/x" both become
    // "/x".
    if (path.starts_with(prefix)) path.remove_prefix(prefix.size());
  }
  const auto found = AllPages().find(path);
  if (found == AllPages().end()) {
    LogUnhandled(fmt::format("the page {:?}", path));
    return {.status = kNotFound};
  }
  try {
    HttpAnswer answer;
    // A page that throws leaves the ledger as it was. Only a BadMessage becomes an answer here;
    // other exceptions go on to the caller.
    server.ledger.Atomically([&] { answer = found->second(server, request); });
    return answer;
  } catch (const BadMessage& bad) {
    return {bad.what(), kBadRequest};
  }
}

Account* OwnerOf(LocalServer& server, const HttpRequest& request) {
  // A missing or unreadable id is looked up as 0.
  Account* account = server.ledger.Find(str::TryParse<int>(request.Parameter("userId")).value_or(0));
  return account && server.ledger.IsToken(*account, request.Parameter("userToken")) ? account : nullptr;
}

}  // namespace localserver
