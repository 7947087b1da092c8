-- Bound to the lobby's main script. It loads what the lobby's statements expect to find as globals, and then, when the
-- lobby's content is there, the features' own scripts.
require "LL_TopFuncBtns"
require "LeftColumn"
require "FeatureScripts"

local Main = {}

function Main:OnModuleDownloadOver(succeeded)
  if succeeded then FeatureScripts.Load "lobby" end
end

return Main
