/*
 * Finds the account that a pay page's request speaks for, refusing without one, and reads whole
 * numbers from the request's parameters.
 */
#include "localserver/lobby/payments/PayPages.h"

#include "engine/core/Strings.h"

namespace localserver {

Account& AskerOf(LocalServer& server, const HttpRequest& request) {
  Account* account = OwnerOf(server, request);
  if (!account) Refuse("用户登录已失效，请重新登录");
  return *account;
}

std::optional<int> NumberIn(const HttpRequest& request, const std::string& name) {
  return str::TryParse<int>(request.Parameter(name));
}

}  // namespace localserver
