/*
 * Gives the gem game its own bulletin tip, reached through GetInstance().
 */
#pragma once

#include "cards/BulletinTip.h"
#include "cards/SingletonPanel.h"

class LHDB_BullTip : public SingletonPanelOver<LHDB_BullTip, BulletinTip> {};
