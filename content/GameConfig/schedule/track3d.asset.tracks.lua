-- The tracks of the usual rooms. They are flat, in spite of the name.

local function straight(id, fromX, toX, z, frames)
  local points = {}
  for i = 0, frames - 1 do
    points[i + 1] = { x = fromX + (toX - fromX) * i / (frames - 1), z = z, angle = toX > fromX and 90 or 270 }
  end
  return { id = id, points = points }
end

return {
  small = { straight(1, -11, 11, 1.5, 440), straight(2, 11, -11, -1.5, 440) },
}
