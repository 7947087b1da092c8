return panel { depth = 25,
  texture "video_rt" { size = { 1560, 720 } },
}
