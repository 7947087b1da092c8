/*
 * Gives the gem game its own single message wait panel.
 */
#pragma once

#include "cards/MsgWaitPanel.h"
#include "cards/SingletonPanel.h"

class LHDB_GameMsgWaitPanel : public SingletonPanelOver<LHDB_GameMsgWaitPanel, MsgWaitPanel> {};
