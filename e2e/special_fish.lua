-- The special fish that live among the others in their rooms pay what their rows say, and their deaths end.
local hunt = require "hunt"

hunt({ { 17, { 1204, 1205, 1254, 1270, 1283, 1230 } }, { 14, { 704, 705, 708, 730, 731, 769, 770, 783 } }, { 13, { 670, 622, 619, 642, 663 } },
  { 26, { 504, 505, 519, 520, 522, 554, 556, 570 } }, { 18, { 1501, 1502, 1503, 1504 } }, { 25, { 1571, 1572, 1573, 1574 } }, { 27, { 1512, 1513, 1514, 15171 } } }, 2000)
