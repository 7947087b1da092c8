#pragma once

class ZQ_GamePlayerNode;

namespace room {

// The own player. It throws outside a fishing room; where one may be elsewhere, ask `GDUtil::GamePlayerNode`.
ZQ_GamePlayerNode& Me();

}  // namespace room
