#pragma once

namespace localserver {

class Database;

// Makes the ledger's tables, or brings those of an earlier version up to date. Throws, with nothing changed, when the
// file is of a later version. Features need no step here: what they keep is in `Storage`.
void UpdateSchema(Database& database);

}  // namespace localserver
