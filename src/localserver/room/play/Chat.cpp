// Switches the rooms' chat on. What is said is only relayed: see Seating.cpp.

#include "localserver/lobby/Arrival.h"

namespace localserver {

namespace {

constexpr int kCanChat = 29;

void AllowChat(Caller&, AuthenticationReply& reply) { reply.parameters.Set(kCanChat, 1); }

const ArrivalHooks kHooks({.authenticating = AllowChat});

}  // namespace

}  // namespace localserver
