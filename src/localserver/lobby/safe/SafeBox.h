/*
 * Declares the query that tells how much gold an account keeps in its safe.
 */
#pragma once

#include "localserver/Account.h"

namespace localserver {

int64_t GoldInSafe(const Account& account);

}  // namespace localserver
