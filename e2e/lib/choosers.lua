-- The ways into the super, the energy and the match rooms, for the files of entrances/.
local steps = require "steps"

local choosers = {}

local PANELS = { "ZQ_LbChooseScenePanel", "ZQ_LbSuperScenePanel", "ZQ_LbChooseEnergyScenePanel" }

-- From the lobby, with any chooser open or none, to the mode tiles.
function choosers.close()
  for _, panel in ipairs(PANELS) do
    if drive.shows(panel) then
      drive.press(panel .. "/return_btn")
      drive.wait(1)
    end
  end
end

local function entrance(panel, modeTile, tile)
  return function()
    choosers.close()
    drive.press("ZQ_LbStartPanel_H5/" .. modeTile)
    drive.wait(1.2) -- the tiles slide in
    steps.picture(panel)
    drive.press(tile)
  end
end

function choosers.superRoom(roomType) return entrance("ZQ_LbSuperScenePanel", "room_2", "ShowView/Grid/room_" .. roomType) end
function choosers.energyRoom(roomType) return entrance("ZQ_LbChooseEnergyScenePanel", "room_4", "ZQ_LbChooseEnergyScenePanel/room_" .. roomType) end

-- Of the two matches, by the arena's poster.
function choosers.matchRoom(poster)
  return function()
    choosers.close()
    drive.press "ZQ_LbStartPanel_H5/room_3"
    drive.wait(1)
    steps.picture "arena"
    drive.press("stage/" .. poster)
  end
end

return choosers
