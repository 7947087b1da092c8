/*
 * Fills one row of the mailbox from a system letter or a ranking award, and words its title, gold
 * and award for the player. InitObj finds the widgets and must come before either filling method.
 * Each filling sets type, which later decides whose data makes up the claim address, and leaves
 * awardIds and awardNums equally long, so that the panel can credit them pair by pair.
 */
#include "lobby/mail/LetterItem.h"

#include "app/CenterServerManage.h"
#include "data/config/Stringutil.h"
#include "data/global/GlobalHelpers.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/rules/Money.h"
#include "engine/core/Regex.h"
#include "engine/core/Strings.h"
#include "engine/host/WebRequest.h"
#include "engine/reflect/Replaceable.h"
#include "engine/widgets/UILabel.h"
#include "engine/widgets/UISprite.h"

namespace {

// A ranking's letter ends in its gold, in hundredths of the server's unit, which the player is to see as anywhere else.
// One that says more than the usual words stays as it is.
std::string WithShownGold(const std::string& content) {
  // The last group is lazy and matches nothing, so the match ends right behind "金币*" and the rest
  // of the text must be a whole number. "500000枚" fails that.
  static const Regex kRankingText(R"(恭喜您在(.*?)活动中排行第(.*?)名, 获得奖励: 金币\*(.*?))");
  static const Regex kLastDigits(R"(\d+$)");
  const std::optional<Regex::Match> match = kRankingText.Find(content);
  if (!match || match->offset > 0) return content;
  const std::optional<int64_t> gold = str::TryParse<int64_t>(content.substr(match->groups[0].size()));
  // Keeps the product below within 64 bits.
  if (!gold || *gold < 0 || *gold > INT64_MAX / global_data::BetDivisor()) return content;
  // With CLIENT_BET at 10, 500000 * 10 / 100 = 50000, shown as 5万. Multiplying first keeps what an
  // early division would cut off: 250 gives 25, not 20. The pattern is tied to the end, so digits
  // earlier in the text stay.
  return kLastDigits.Replace(content,
                             Stringutil::GetNumText(*gold * ZQ_GlobalData::CLIENT_BET / rules::kHundredths, true));
}

std::vector<int> NumbersOf(const std::string& list) {
  std::vector<int> numbers;
  // An unreadable entry becomes 0 instead of being dropped, so later ids still line up with their
  // amounts: "605,x,1" gives 605, 0, 1.
  for (const std::string& text : str::Split(list, ',')) numbers.push_back(str::TryParse<int>(text).value_or(0));
  return numbers;
}

const char* TitleOf(int ranking) {
  switch (ranking) {
    case AwardDataItem::kPrizeMatch:
      return "全民竞技 大奖赛奖励";
    case AwardDataItem::kFreeMatch:
      return "全民竞技 免费赛奖励";
    case AwardDataItem::kWeeklyChampion:
      return "大奖赛周冠军奖励";
    case AwardDataItem::kWorldBoss:
      return "世界boss积分排行奖励";
    default:
      return "奖励";
  }
}

std::string NameOf(int awardId) {
  if (awardId == ZQ_PropManage::g_iVoskPoint) return "金币";
  if (awardId == AwardDataItem::kFunCoins) return "趣金币";
  if (awardId == AwardDataItem::kGiftCard) return "京东卡";
  const auto prop = ZQ_PropManage::GetPropDes(awardId);
  // An unknown id leaves the name empty, and the row then reads ":2000".
  return prop ? prop->GetPropName() : "";
}

std::string AmountOf(const AwardDataItem& letter) {
  // Gold alone is scaled, here without hundredths: with CLIENT_BET at 10, 2000 is shown as 2万,
  // while 2000 of a prop stays 2000.
  if (letter.awardId != ZQ_PropManage::g_iVoskPoint) return std::to_string(letter.awardNum);
  return Stringutil::GetNumText(ZQ_GlobalData::CLIENT_BET * letter.awardNum, true);
}

}  // namespace

void LetterItem::InitObj(GameObject& row) {
  REPLACEABLE(this, row);
  mObj = &row;
  content_lab = row.Find<UILabel>("content_lab");
  time_lab = row.Find<UILabel>("time_lab");
  title_lab = row.Find<UILabel>("title_lab");
  receive_spr = row.Find<UISprite>("receive_spr");
  receive_text_spr = row.Find<UISprite>("receive_spr/receive_text_spr");
}

void LetterItem::InitSystemData(const SystemDataItem& data) {
  REPLACEABLE(this, data);
  systemData = data;
  type = kSystemLetter;
  title_lab->SetText("系统邮件");
  time_lab->SetText(data.logDate);
  receive_spr->SetVisible(data.awardStatus != SystemDataItem::kNoAward);
  SetCanGetAward(data.awardStatus == SystemDataItem::kClaimable);
  systemData.content = WithShownGold(data.content);
  content_lab->SetText(systemData.content);
  awardIds = NumbersOf(data.awardId);
  awardNums = NumbersOf(data.awardNum);
  // Missing amounts become 0 and surplus ones are dropped: three ids with the amounts "3" give 3,
  // 0, 0.
  awardNums.resize(awardIds.size());
}

void LetterItem::InitAwardData(const AwardDataItem& data) {
  REPLACEABLE(this, data);
  awardData = data;
  type = kAwardLetter;
  title_lab->SetText(TitleOf(data.ifFree));
  time_lab->SetText(data.rankDate);
  receive_spr->SetVisible(data.awardIsGet != AwardDataItem::kNoAward);
  SetCanGetAward(data.awardIsGet == AwardDataItem::kClaimable);
  content_lab->SetText(fmt::format("夺得排名: 第{}名，获得{}:{}", data.rankNum, NameOf(data.awardId), AmountOf(data)));
  awardIds = {data.awardId};
  awardNums = {data.awardNum};
}

// Changes the look only. The button can still be pressed afterwards, and the server then refuses
// the claim.
void LetterItem::SetCanGetAward(bool canGet) {
  REPLACEABLE(this, canGet);
  receive_spr->SetSpriteName(canGet ? "mail_btn_lq" : "mail_btn_ylq");
  receive_text_spr->SetSpriteName(canGet ? "mail_font_lq" : "mail_font_ylq");
  // Gives the caption the size of its new image, which would otherwise be stretched to the old
  // one's.
  receive_text_spr->MakePixelPerfect();
}

// The panel also knows a letter again by this address, to stop a double claim and to find the row
// to mark as received. It must therefore stay the same for the same letter.
std::string LetterItem::GetAwardString() const {
  REPLACEABLE(this);
  const std::string web = CenterServerManage::GetWebMainUrl();
  const std::string token = WebRequest::Escape(ZQ_GlobalData::m_szUserToken);
  if (type == kSystemLetter) {
    return fmt::format("{}/h5/getSystemAward.do?userId={}&rankId={}&userToken={}", web, ZQ_GlobalData::m_iUserId,
                       systemData.id, token);
  }
  // The date holds a space and could hold an "&", which would cut the parameter short if it
  // weren't escaped.
  return fmt::format("{}/h5/getMatchAward.do?userId={}&userToken={}&rankDate={}&rankNum={}&rankType={}", web,
                     ZQ_GlobalData::m_iUserId, token, WebRequest::Escape(awardData.rankDate), awardData.rankNum,
                     awardData.ifFree);
}

void LetterItem::Show() {
  REPLACEABLE(this);
  mObj->SetActive(true);
}

void LetterItem::Hide() {
  REPLACEABLE(this);
  mObj->SetActive(false);
}
