-- The first picture quality on graphics chips that we know, by the exact name that they report.
local EXTREME, HIGH, MIDDLE, LOW, EXTREMELY_LOW = 1, 2, 3, 4, 5

return require "binary_table" ("mobiledevice", "tbdeviceinfo", "DeviceInfo", {
  { GpuType = "Adreno (TM) 740", Performance = EXTREME, Level = 5 },
  { GpuType = "Adreno (TM) 650", Performance = HIGH, Level = 4 },
  { GpuType = "Mali-G78", Performance = HIGH, Level = 4 },
  { GpuType = "Mali-G52", Performance = MIDDLE, Level = 3 },
  { GpuType = "Adreno (TM) 506", Performance = LOW, Level = 2 },
  { GpuType = "PowerVR Rogue GE8320", Performance = EXTREMELY_LOW, Level = 1 },
  -- A desktop reports its driver, and "none" while it has drawn nothing.
  { GpuType = "opengl", Performance = HIGH, Level = 4 },
  { GpuType = "opengles2", Performance = HIGH, Level = 4 },
  { GpuType = "none", Performance = HIGH, Level = 4 },
  { GpuType = "software", Performance = LOW, Level = 2 },
})
