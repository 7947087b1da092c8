-- The QR code of the operator's social account. The local server's operator has none, so this one reads "满载而归".

local art = require "art"

local MODULES = {
  "#######..#..#.#######",
  "#.....#..##...#.....#",
  "#.###.#..#....#.###.#",
  "#.###.#..##.#.#.###.#",
  "#.###.#..####.#.###.#",
  "#.....#.#.#...#.....#",
  "#######.#.#.#.#######",
  ".........#...........",
  "#..#.##.##.###.#.....",
  "##.##..#.###.#.#.##.#",
  "#..#.###.#.#.##.##.#.",
  "#..##..#..#.##.#..##.",
  "..#.###..#.#..#....##",
  "........#.##.###.#..#",
  "#######..####..#..###",
  "#.....#.#####.#...##.",
  "#.###.#...#.##.##....",
  "#.###.#.#.##..#.#.###",
  "#.###.#......##...#.#",
  "#.....#...#...#.###..",
  "#######.###..###...#.",
}
local SCALE, MARGIN = 9, 4
local SIZE = (#MODULES + 2 * MARGIN) * SCALE

local dark = {}
for y, line in ipairs(MODULES) do
  for x in line:gmatch "()#" do dark[#dark + 1] = ("M%d %dh1v1h-1z"):format(x - 1 + MARGIN, y - 1 + MARGIN) end
end

return {
  social_code = art.svg(SIZE, SIZE, art.box(SIZE, SIZE, 0, 12, 'fill="#fff"')
    .. ('<path d="%s" fill="%s" transform="scale(%d)"/>'):format(table.concat(dark), art.palette.deep, SCALE)),
}
