/*
 * Keeps a rolling strip of cleared groups and a count of them. `AddRecord` clones the hidden model
 * row, fills it, puts it at the front of `m_listShow` and calls `StartRoll`, which drops the
 * oldest row when there are too many and slides the rest to their places. `Clean` empties the
 * strip and sets the count back to zero.
 */
#include "cards/gems/view/LHDB_WdtWinRecord.h"

#include "assets/AssetsUtil.h"
#include "cards/gems/LHDB_Define.h"
#include "cards/gems/actions/ActManager.h"
#include "engine/content/Template.h"
#include "engine/core/Random.h"
#include "engine/motion/WidgetTween.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

namespace {

constexpr float kRowPitch = 40;
constexpr float kRollSeconds = 0.5f;
constexpr float kThrowSeconds = 1.5f;
constexpr Vec3 kGravity{0, -3000, 0};

void CopyStyle(const UILabel& from, UILabel& to) {
  to.SetFontSize(from.FontSize());
  to.SetGradientTop(from.GradientTop());
  to.SetGradientBottom(from.GradientBottom());
  to.SetEffectColor(from.EffectColor());
}

void ThrowAway(LHDB_RecordIterm& record) {
  const Vec3 speed{Random::Range(-200, 200), Random::Range(500, 1500), 0};
  record.m_actManager->Run(ActParabolaMove(kThrowSeconds, kGravity, speed, true));
  // The same time as the throw, so the row goes just as its arc ends.
  record.gameObject->DestroyAfter(kThrowSeconds);
}

}  // namespace

void LHDB_RecordIterm::Awake() { m_actManager = gameObject->GetOrAdd<ActManager>(); }

void LHDB_RecordIterm::SetRecordInfo(int iCurLv, int iStoneType, int iLineNum, int iWinTimes, int64_t iWinMoney,
                                     Kind cType, const UILabel* font) {
  m_iStoneType = iStoneType;
  m_iLineNum = iLineNum;
  m_iWinTimes = iWinTimes;
  m_iWinMoney = iWinMoney;
  m_cType = cType;
  m_spriStone->SetSpriteName(LHDB_Define::StonePicture(iCurLv, iStoneType));
  m_lbNumLine->SetText(fmt::format("x{}", iLineNum));
  // A flying stone has no text and sits at the record's origin, so the record's position is also
  // the stone's.
  if (cType == kFlying) {
    m_lbNumLine->SetVisible(false);
    m_spriStone->gameObject->SetLocalPosition(Vec3(0));
  } else if (font && iWinTimes >= LHDB_Define::WIN_TIME_LV2) {
    CopyStyle(*font, *m_lbNumLine);
  }
}

void LHDB_RecordIterm::ResetDepth(int iDepth) {
  gameObject->Get<UIWidget>()->SetDepth(iDepth);
  m_lbNumLine->SetDepth(iDepth);
  m_spriStone->SetDepth(iDepth);
}

void LHDB_WdtWinRecord::Start() {
  m_objRecordIterm->SetActive(false);
  m_pCaromNum = m_objCaromNum->Find<UILabel>("num");
  m_fontNum12 = AssetsUtil::Instantiate("lhdb_num_12_prefab", gameObject)->Get<UILabel>();
  SetCaromNum(0);
}

Ref<LHDB_RecordIterm> LHDB_WdtWinRecord::NewRecord(GameObject& parent) const {
  const Ref<GameObject> copy = Clone(*m_objRecordIterm, &parent);
  copy->SetActive(true);
  return copy->Get<LHDB_RecordIterm>();
}

void LHDB_WdtWinRecord::AddRecord(int iCurLv, int iStoneType, int iLineNum, int64_t iWinMoney, int iWinTimes) {
  const Ref<LHDB_RecordIterm> record = NewRecord(*gameObject);
  record->SetRecordInfo(iCurLv, iStoneType, iLineNum, iWinTimes, iWinMoney, LHDB_RecordIterm::kInStrip, m_fontNum12);
  // Starts one pitch above the top place: with the model at 100, the row appears at 140 and rolls
  // down to 100.
  record->gameObject->SetLocalPosition(m_objRecordIterm->LocalPosition() + kUp * kRowPitch);
  m_listShow.insert(m_listShow.begin(), record);
  StartRoll();
  // Dropped rows stay counted: after eight groups the strip shows five and the number is 8.
  SetCaromNum(++m_iCaromCnt);
}

void LHDB_WdtWinRecord::StartRoll() {
  // The new row is already in the list. With five shown it makes six, so the oldest goes and five
  // remain.
  if (std::ssize(m_listShow) >= MAX_SHOW_ITERM) {
    m_listShow.back()->gameObject->Destroy();
    m_listShow.pop_back();
  }
  const float top = m_objRecordIterm->LocalPosition().y;
  for (size_t row = 0; row < m_listShow.size(); ++row) {
    PositionTween::Begin(*m_listShow[row]->gameObject, kRollSeconds, {0, top - kRowPitch * row, 0});
  }
}

void LHDB_WdtWinRecord::Clean(bool bAnim) {
  // `std::exchange` empties the list first, so a row added while the old ones fall starts a new
  // strip.
  for (const Ref<LHDB_RecordIterm>& record : std::exchange(m_listShow, {})) {
    bAnim ? ThrowAway(*record) : record->gameObject->Destroy();
  }
  m_iCaromCnt = 0;
  SetCaromNum(0);
}

void LHDB_WdtWinRecord::SetCaromNum(int iNum) {
  // Zero hides the counter. `m_iCaromCnt` is not touched here, so callers must keep the two in
  // step.
  m_objCaromNum->SetActive(iNum != 0);
  if (iNum != 0) m_pCaromNum->SetText(iNum);
}
