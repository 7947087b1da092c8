// Reports of the player's progress, whose answers the client doesn't read.

#include "engine/core/Strings.h"
#include "localserver/drive/Controls.h"
#include "localserver/pages/Web.h"

namespace localserver {

namespace {

HttpAnswer NoteRecord(LocalServer& server, const HttpRequest& request) {
  const auto userId = str::TryParse<int>(request.Parameter("userId"));
  const auto recordId = str::TryParse<int>(request.Parameter("recordId"));
  // Pages::Answer turns this into a 400. Both numbers are checked before the list is touched, so a
  // bad report leaves no entry behind.
  if (!userId || !recordId) throw BadMessage("a record needs a user and a number");
  server.Get<ReportedRecords>().byUser[*userId].push_back(*recordId);
  return {};
}

// The records of the user whom the call names, in the order of their arrival. A user who has
// reported nothing gets an empty list.
Value Records(ControlCall& call) { return call.server.Get<ReportedRecords>().byUser[call.Who().id]; }

const Controls kControls = {{"records", Records}};
const Pages kPages = {{"/data/pcGameRecord.do", NoteRecord}};

}  // namespace

}  // namespace localserver
