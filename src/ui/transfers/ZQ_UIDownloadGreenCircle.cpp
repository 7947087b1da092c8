#include "ui/transfers/ZQ_UIDownloadGreenCircle.h"

#include "engine/reflect/Replaceable.h"
#include "engine/scene/GameObject.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIProgressBar.h"

ZQ_UIDownloadGreenCircle::ZQ_UIDownloadGreenCircle(GameObject& obj, Callback<void(bool)> moduleLoadCallback)
    : _progress(obj.Find<UIProgressBar>("spr_progress")),
      _sizeNumber(obj.Find<UILabel>("lab_size")),
      _unitText(obj.Find<UILabel>("lab_text")) {
  _progress->SetValue(0);
  _moduleLoadCallback = moduleLoadCallback;
}

void ZQ_UIDownloadGreenCircle::OnModuleDownloadBegin(int totalDownloadCount, int64_t totalDownloadBytes) {
  REPLACEABLE(this, totalDownloadCount, totalDownloadBytes);
  ShowSize(ConvertByteToMaxUnit(totalDownloadBytes));
}

void ZQ_UIDownloadGreenCircle::OnModuleDownloadProgress(int totalCount, int currentCount, int64_t totalBytes,
                                                        int64_t currentBytes) {
  REPLACEABLE(this, totalCount, currentCount, totalBytes, currentBytes);
  ShowSize(ConvertByteToMaxUnit(totalBytes - currentBytes));
  ShowShare(Share(currentCount, totalCount));
}

void ZQ_UIDownloadGreenCircle::OnModuleDownloadOver(bool isSucceed) {
  REPLACEABLE(this, isSucceed);
  ShowSize({});
  _moduleLoadCallback(isSucceed);
  MarkDone();
  ShowShare(isSucceed ? 1 : 0);
}

void ZQ_UIDownloadGreenCircle::ShowSize(const std::pair<std::string, std::string>& size) {
  if (_sizeNumber) _sizeNumber->SetText(size.first);
  if (_unitText) _unitText->SetText(size.second);
}

void ZQ_UIDownloadGreenCircle::ShowShare(float share) {
  if (_progress) _progress->SetValue(share);
}
