/*
 * Builds the rules page from a table of text keys, heights and styles, and keeps the labels for
 * later openings. Open only plays the opening motion and shows the panel, while SetContent fills
 * the page, so a caller needs both. DelaySitDown is separate from the page: it waits for the
 * connection and then requests a seat.
 */
#include "cards/holdem/panels/DZPK_GameRulePanel.h"

#include "assets/AssetsUtil.h"
#include "cards/holdem/DZPK_GameController.h"
#include "cards/holdem/sound/DZPK_SoundMgr.h"
#include "cards/holdem/support/DZPK_ConfGameData.h"
#include "engine/motion/Curve.h"
#include "engine/widgets/UIEventListener.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/controls/UIScrollView.h"

namespace {

struct Style {
  int fontSize;
  Color color;
};
constexpr Style kTitle{24, Color::Rgb(0xf0c252)};
constexpr Style kText{20, Color::Rgb(0xc7fcff)};

struct Block {
  const char* key;
  float y;
  Style style = kText;
};
// The heights are fixed and not measured from the texts, so a text that grows by a line needs the
// rows below it moved by hand. Placement depends on y alone, not on the order here.
constexpr Block kPage[] = {
    {"rule_title1", 461, kTitle}, {"rule_text11", 421},  {"rule_text12", 382},          {"rule_title2", 312, kTitle},
    {"rule_text21", 272},         {"rule_text211", 242}, {"rule_text212", 212},         {"rule_text213", 170},
    {"rule_text22", 100},         {"rule_text221", 70},  {"rule_text222", 40},          {"rule_text223", 10},
    {"rule_text224", -20},        {"rule_text225", -89}, {"rule_title3", -189, kTitle}, {"rule_text31", -229},
    {"rule_text32", -259},        {"rule_text33", -289},
};

// These two show the top of the page.
constexpr Vec3 kViewPlace = {0, -319, 0};
constexpr Vec2 kClipOffset = {0, 295};
constexpr Vec3 kNewItemPlace = {0, 0, -800};
constexpr int kLineSpacing = 5;

constexpr Vec3 kClosedScale = {0.1f, 0.1f, 1};
constexpr float kOpenSeconds = 0.42f;

}  // namespace

void DZPK_GameRulePanel::OnInit() {
  m_mask = gameObject->Find("Mask");
  m_scrollView = gameObject->Find<UIScrollView>("ScrollView");
  m_btnClose = gameObject->Find("BtnClose");
  UIEventListener::Get(*m_btnClose).onClick.Set({this, [this](GameObject&) { onBtnClose(); }});
}

void DZPK_GameRulePanel::Open() {
  gameObject->SetLocalScale(kClosedScale);
  // The tween gets only its target, so the small scale has to be set beforehand. The curve peaks
  // at 1.2 after 0.8 of the time: about 0.34 s in, the scale is 0.1 + 0.9 * 1.2 = 1.18, and it
  // then settles at 1.
  ScaleTween::Begin(*gameObject, kOpenSeconds, Vec3(1))->curve = Curve::Of({{0, 0, 1, 1}, {0.8f, 1.2f}, {1, 1, 1, 1}});
  SetVisible(true);
}

void DZPK_GameRulePanel::SetContent() {
  // On later calls the existing labels are only switched on; texts and scroll position are not set
  // again.
  for (const Ref<GameObject>& item : m_lstContent) item->SetActive(true);
  if (!m_lstContent.empty()) return;

  m_scrollView->ResetPosition();
  m_scrollView->gameObject->SetLocalPosition(kViewPlace);
  m_scrollView->Panel()->clipOffset = kClipOffset;
  for (const Block& block : kPage) {
    m_lstContent.push_back(CreateDescLabel(dzpk::TextOf(block.key), block.style.fontSize, block.style.color));
    m_lstContent.back()->SetLocalPosition({0, block.y, 0});
  }
}

Ref<GameObject> DZPK_GameRulePanel::CreateDescLabel(const std::string& szText, int fontSize, Color color) {
  const Ref<GameObject> item = AssetsUtil::Instantiate("RuleTextItem_prefab", m_scrollView->gameObject);
  // A provisional place; SetContent moves the item to its row right after.
  item->SetLocalPosition(kNewItemPlace);
  UILabel& label = *item->Find<UILabel>("Label");
  label.SetFontSize(fontSize);
  label.SetColor(color);
  label.SetText(szText);
  label.SetSpacingY(kLineSpacing);
  label.SetAlignment(UILabel::Alignment::Left);
  return item;
}

void DZPK_GameRulePanel::onBtnClose() {
  dzpk::PlayButtonSound();
  SetVisible(false);
}

Routine DZPK_GameRulePanel::DelaySitDown() {
  // Waits a second even if the link is already up, then keeps looking with no limit and sends a
  // single request.
  do {
    co_await Wait::Seconds(1);
  } while (!dzpk::Controller().m_bLinkServer);
  dzpk::Mediator().SendSitDownReq();
}
