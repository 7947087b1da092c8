local fx = require "fx"
local gear = require "gear"
local performer = require "performer"
local person = require "person"
local rig = require "rig"

local RISES = { armR = -70, forearmR = 26, heldR = 44, armL = -10, wingR = -16, wingL = -16, whole = { y = -44, grow = 0.06 } }
local SWOOPS = { armR = -30, forearmR = 30, heldR = 62, wingR = 26, wingL = 26, body = -10, whole = { y = 12, grow = 0.14 } }

return performer {
  id = 1514, name = "女武神", about = "负责接送英雄，从不迟到，也从不等人。", score = 240, rooms = { 27 }, light = "#bfe8ff", size = 0.82,
  figure = person { dress = "armour", lower = "skirt", skin = "#ffe0c8", cloth = "#f4f8ff", under = "#7a9aff", plate = "#dfe8f8", sash = "#4a6ae0", trim = "#ffd24a", accent = "#5ac8ff", right = gear.spear "#ffd24a", left = gear.shield "#4a6ae0",
    head = { eyes = "lovely", iris = "#2a8ae0", mouth = "lips", hair = "long", hairColour = "#ffd46a", hat = "winged", hatColour = "#dfe8f8" }, gear.wings("feathers", "#ffffff", "#bfdcff"),
    motions = { standby0 = { seconds = 2.4, rig.poses { { 0, {} }, { 0.3, RISES }, { 0.5, RISES }, { 0.62, SWOOPS }, { 0.8, SWOOPS }, { 1, {} } } } } },
  trick = { fx.sunburst("#cfe8ff", 440), fx.after(1.4, with(fx.slash("#ffffff", 560), { rotation = 15 })),
    fx.particles("feathers", "feather", { blend = "Alpha", startColor = "#ffffff", loop = true, rate = 12, spread = 360, speed = { 40, 150 }, gravity = { 0, -40 }, life = { 1, 1.6 }, size = { 22, 44 }, rotation = { 0, 360 }, spin = { -120, 120 }, alphaOverLife = { 0, 1, 0 } }) },
}
