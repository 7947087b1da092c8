#pragma once

#include "engine/core/Callback.h"

// The callbacks that panels hand to each other.
using MessageCallBack = Action;
using MessageCallBackWithParam = Callback<void(int iInfullNum)>;
using MessageCallBackWithMultParam = Callback<void(int iItemID, int itemID, int itemNum, int gemNum, int goldNum)>;
using BoolDelegeteInt = Callback<bool(int iGunId)>;
