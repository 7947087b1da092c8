#pragma once

#include "cards/BulletinTip.h"
#include "cards/SingletonPanel.h"

class LHDB_BullTip : public SingletonPanel<LHDB_BullTip, BulletinTip> {};
