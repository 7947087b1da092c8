#pragma once

#include <optional>
#include <string>
#include <vector>

#include "net/Wire.h"

namespace Common::Util {

// Helpers of every game area: amounts as text, random shares of a win, whole files, the desktop window.
class GlobalMethod {
 public:
  // Digits in groups of four: "-1,2345,6789".
  static std::string GetGoldNumString(int64_t iGoldNum, const std::string& comma);
  static std::string SplitString(const std::string& tString, const std::string& comma);

  // In whole "万" from ten thousand on, and in "亿" from a hundred million on: 1.23456789亿, 1.23亿 and 1亿.
  static std::string GetNumText(int64_t num);
  static std::string GetNumTextTwoPoint(int64_t num);
  static std::string GetNumTextNoPoint(int64_t num);
  // Never in "亿": to seven digits, or whole with `comma` as the unit.
  static std::string GetNumTextLimintWan(int64_t num);
  static std::string GetNumTextLimintWan(int64_t num, const std::string& comma);

  static std::string OneBitNumberToChinese(const std::string& num);
  static std::string MaskWordName(const std::string& szContent);

  // Cuts M into N multiples of `numBet` between `minV` and `maxV`. Throws when `numBet` is 0.
  static std::vector<int> RandomSplit(int M, int N, int minV, int maxV, int numBet);
  static double NextExponentialRandom(double rate);

  // Of a text asset and of a file; nothing for an empty one. A missing asset is logged, a missing file throws.
  static std::optional<Bytes> GetFileContent(const std::string& strFilePath);
  static std::optional<Bytes> GetFileContentNoResource(const std::string& strFilePath);
  static bool IfResourcesLoad() { return true; }
  static std::string GetLoadFileFullPath(const std::string& sSamplePath) { return sSamplePath; }

  // On Windows, each takes a quality and a size that suits the desktop; elsewhere they do nothing.
  static void SetResolution();
  static void SetPCResolution();

  struct Extent {
    int width = 0;
    int height = 0;

    bool operator==(const Extent&) const = default;
  };
  static Extent WindowFor(Extent desktop);
  static Extent PCWindowFor(Extent desktop);
};

}  // namespace Common::Util

using Common::Util::GlobalMethod;
