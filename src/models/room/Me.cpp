/*
 * Looks up the own player anew at each call.
 */
#include "models/room/Me.h"

#include "models/room/ZQ_GamePlayerNode.h"
#include "net/session/GDUtil.h"

ZQ_GamePlayerNode& room::Me() { return *GDUtil::GamePlayerNode(); }
uint8_t room::OwnSeat() { return Me().m_iTableNumExtra; }
