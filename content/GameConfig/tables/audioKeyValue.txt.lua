-- The clips of the listed sounds, which are loaded when they are first played, from the modules of their features.
local rows = { "audioItemName\tcategoryIndex\titemIndex\tsubItemIndex\tsubItemClipName\n" }
for category, listed in ipairs(require "listed_sounds") do
  for item, sound in ipairs(listed.items or {}) do
    for subItem in ipairs(sound.subItems) do
      rows[#rows + 1] = ("%s\t%d\t%d\t%d\t%s\n"):format(sound.name, category - 1, item - 1, subItem - 1, sound.name)
    end
  end
end
return table.concat(rows)
