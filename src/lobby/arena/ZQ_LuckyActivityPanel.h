#pragma once

#include "ui/framework/BasePanel.h"

// Scripts give it all that it has.
class ZQ_LuckyActivityPanel : public BasePanel {};
