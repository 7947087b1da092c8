#pragma once

#include "cards/MsgWaitPanel.h"
#include "cards/SingletonPanel.h"

class LHDB_GameMsgWaitPanel : public SingletonPanel<LHDB_GameMsgWaitPanel, MsgWaitPanel> {};
