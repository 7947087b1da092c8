#pragma once

// The type of an `AssetItem` that is money.
inline constexpr int kMoneyAsset = 1;
