local ddz = require "ddz"
local pen = require "ddz_pen"

local pictures = {}
for name, picture in pairs(ddz.pictures) do pictures[name] = pen.svg(picture) end
return pictures
