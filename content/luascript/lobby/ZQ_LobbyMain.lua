-- Bound to the lobby's main script. It loads what the lobby's statements expect to find as globals.
require "LL_TopFuncBtns"
require "AccountServices"
require "GunSale"

return {}
