-- What can be bought in a room, for diamonds.
return require("ini").rows("sys_buy_", {
  { "goods_id", "buy_price", "buy_group_num" },
  { 309, 2, 1 },
  { 310, 2, 1 },
  { 364, 2, 1 },
  { 318, 20, 1 },
  { 319, 20, 1 },
  { 368, 200, 1 },
})
