#pragma once

class UISprite;

// A prize as both of the lottery's panels draw it: heaps of gold and gems, and any prop, at most that wide.
void ShowLotteryPrize(UISprite& picture, int propId, int count);
