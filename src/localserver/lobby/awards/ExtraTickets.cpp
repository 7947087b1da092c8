#include "localserver/pages/Web.h"

namespace localserver {

namespace {

// The client asks this before it shows any award. An activity could answer "ok_<prop>|<count>" to add a ticket; this
// server runs none, so it says the same to everybody and needn't know who asks.
HttpAnswer GrantNoTicket(LocalServer&, const HttpRequest&) { return {"ok_"}; }

const Pages kPages = {{"/data/getExtraActivityTicket.do", GrantNoTicket}};

}  // namespace

}  // namespace localserver
