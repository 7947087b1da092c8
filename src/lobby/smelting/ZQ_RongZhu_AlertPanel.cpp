/*
 * Shows a text with a confirm button and runs the callers' actions when it is pressed. The three
 * `ShowAlertPanel` overloads share `Open`, which adds the action to `confirmed_`;
 * `CloseAlertPanel` empties that list. A question with a tip key can be silenced: `RememberAnswer`
 * stores the state of the tick, and the next call with that key runs its action without opening
 * the dialog.
 */
#include "lobby/smelting/ZQ_RongZhu_AlertPanel.h"

#include "data/global/ZQ_GlobalData.h"
#include "data/prefs/ZQ_PlayerPrefs.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"
#include "engine/widgets/controls/UIButton.h"
#include "lobby/smelting/SmeltingPanel.h"
#include "ui/kit/PanelSounds.h"

namespace {

// Separate for each user and each question: user 7 with tip key 1 gets ZQ_RongZhu7_1.
std::string AnswerKey(int tipKey) { return fmt::format("ZQ_RongZhu{}_{}", ZQ_GlobalData::m_iUserId, tipKey); }

}  // namespace

Ref<ZQ_RongZhu_AlertPanel> ZQ_RongZhu_AlertPanel::GetInstance() {
  REPLACEABLE();
  return SmeltingPanel::Provide(m_instance, "ZQ_RongZhu_AlertPanel");
}

void ZQ_RongZhu_AlertPanel::Awake() {
  REPLACEABLE(this);
  content_0 = gameObject->Find("tex_Bg/content_0");
  content_1 = gameObject->Find("tex_Bg/content_1");
}

void ZQ_RongZhu_AlertPanel::ShowAlertPanel(const std::string& des, ClickCallBack okCallBack,
                                           ClickCallBack cancelCallBack) {
  REPLACEABLE(this, des, okCallBack, cancelCallBack);
  Open(false, false, okCallBack);
  lab_Describe_0->SetText(des);
}

void ZQ_RongZhu_AlertPanel::ShowAlertPanel(const std::string& des, int tipKey, ClickCallBack okCallBack,
                                           ClickCallBack cancelCallBack) {
  REPLACEABLE(this, des, tipKey, okCallBack, cancelCallBack);
  // The action expects a pressed object, so it is given the confirm button although nobody pressed
  // it.
  if (ZQ_PlayerPrefs::GetInt(AnswerKey(tipKey)) == 1) return okCallBack(*btn_confirm->gameObject);
  m_tipKey = tipKey;
  noTipAgain_click_spr->SetVisible(false);
  // Registered before `Open` adds the action, so the answer is stored first. The action may ask
  // another question and thereby change `m_tipKey`.
  confirmed_.AddOnce({this, &ZQ_RongZhu_AlertPanel::RememberAnswer});
  Open(false, true, okCallBack);
  lab_Describe_0->SetText(des);
}

void ZQ_RongZhu_AlertPanel::ShowAlertPanel(const std::string& des0, const std::string& des1, ClickCallBack okCallBack,
                                           ClickCallBack cancelCallBack) {
  REPLACEABLE(this, des0, des1, okCallBack, cancelCallBack);
  Open(true, false, okCallBack);
  lab_Describe_1->SetText(des0);
  lab_Describe_2->SetText(des1);
}

// Adds the action to those already waiting instead of replacing them. The texts are left to the
// overloads, since `content_0` holds one label and `content_1` two.
void ZQ_RongZhu_AlertPanel::Open(bool twoLines, bool withBox, const ClickCallBack& okCallBack) {
  Show();
  noTipAgain_box_spr->SetVisible(withBox);
  content_0->SetActive(!twoLines);
  content_1->SetActive(twoLines);
  confirmed_.Add(okCallBack);
}

void ZQ_RongZhu_AlertPanel::RememberAnswer(GameObject&) {
  // The tick's active state is stored as 1 or 0, and only 1 silences the question. Without a tip
  // key nothing is stored.
  if (m_tipKey > kNoTipKey) ZQ_PlayerPrefs::SetInt(AnswerKey(m_tipKey), noTipAgain_click_spr->gameObject->ActiveSelf());
  m_tipKey = kNoTipKey;
  confirmed_.Remove({this, &ZQ_RongZhu_AlertPanel::RememberAnswer});
}

void ZQ_RongZhu_AlertPanel::CloseAlertPanel() {
  REPLACEABLE(this);
  // Actions left in the list would run at the next confirmation, which belongs to another text.
  confirmed_.Clear();
  Hide();
}

void ZQ_RongZhu_AlertPanel::OnClick(GameObject& pressed) {
  REPLACEABLE(this, pressed);
  if (pressed.Is(noTipAgain_box_spr)) {
    // The tick itself holds the choice; nothing is saved until the confirm button is pressed.
    noTipAgain_click_spr->SetVisible(!noTipAgain_click_spr->gameObject->ActiveSelf());
  } else if (pressed.Is(btn_confirm)) {
    // A copy, since the first action closes the dialog and so forgets the others.
    for (const ClickCallBack& action : confirmed_.Copy()) action(pressed);
  } else if (pressed.Is(btn_Close)) {
    // Closing is no answer, so the key is dropped and even a ticked box is not stored.
    m_tipKey = kNoTipKey;
    PlayButtonSound();
    CloseAlertPanel();
  }
}
