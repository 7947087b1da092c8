/*
 * Gives this table its own single instance of the shared wait panel.
 */
#pragma once

#include "cards/MsgWaitPanel.h"
#include "cards/SingletonPanel.h"

class KXDDZ_GameMsgWaitPanel : public SingletonPanelOver<KXDDZ_GameMsgWaitPanel, MsgWaitPanel> {};
