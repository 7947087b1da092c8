/*
 * Checks the profile classes, which turn configuration texts into records and answer lookups on
 * them. One case loads the real content and compares its tables with each other; the others feed
 * short texts through `Load` and then ask the static methods. Many texts hold a gap, a duplicate
 * or an unreadable value on purpose, and `TakeErrors` then shows which of them are reported.
 * `Column` and `Answers` turn records and lookups into integer lists, so that one line can check a
 * whole table.
 */
#include "data/ZQ_SonPanelInfo.h"
#include "data/config/ZQ_GameExtraConfig.h"
#include "data/global/ZQ_GlobalData.h"
#include "data/profiles/ZQ_AbDependencesProfiles.h"
#include "data/profiles/ZQ_CustomServiceProfiles.h"
#include "data/profiles/ZQ_GameLevelProfiles.h"
#include "data/profiles/ZQ_GlobalInfoProfiles.h"
#include "data/profiles/ZQ_InfullProfiles.h"
#include "data/profiles/ZQ_LoadTipsProfiles.h"
#include "data/profiles/ZQ_OperationProfiles.h"
#include "data/profiles/ZQ_PropManage.h"
#include "data/profiles/ZQ_RoomProfiles.h"
#include "data/profiles/ZQ_ShopProfiles.h"
#include "data/profiles/ZQ_SkillProfiles.h"
#include "data/profiles/ZQ_SpecialGunProfiles.h"
#include "data/profiles/ZQ_VipProfiles.h"
#include "data/profiles/ZQ_WingProfiles.h"
#include "data/profiles/collecting/ZQ_ArtifactProfiles.h"
#include "data/profiles/collecting/ZQ_CollectProfiles.h"
#include "data/profiles/collecting/ZQ_MergeProfiles.h"
#include "data/profiles/matches/ZQ_FreeMatchProfile.h"
#include "data/profiles/matches/ZQ_MatchProfiles.h"
#include "data/profiles/matches/ZQ_SpeedMatchProfile.h"
#include "data/profiles/pets/ZQ_AquariumInfoProfiles.h"
#include "data/profiles/pets/ZQ_FishPetProfiles.h"
#include "data/profiles/pets/ZQ_PetPropProfiles.h"
#include "data/profiles/prizes/ZQ_FairyDragonProfiles.h"
#include "data/profiles/prizes/ZQ_GrabAwardProfiles.h"
#include "data/profiles/prizes/ZQ_LottProfiles.h"
#include "data/profiles/prizes/ZQ_MusselPathProfiles.h"
#include "data/profiles/prizes/ZQ_NewerTaskProfiles.h"
#include "data/profiles/prizes/ZQ_OpenRewardProfiles.h"
#include "engine/content/Content.h"
#include "engine/core/Hashes.h"
#include "engine/core/Strings.h"
#include "engine/host/Settings.h"
#include "engine/widgets/UIAtlas.h"
#include "models/lobby/ZQ_LbPlayerNode.h"
#include "net/session/GDUtil.h"
#include "testing/ProfileTest.h"

namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using Props = ZQ_PropManage;
using Infull = ZQ_InfullProfiles;

// `Base` is deduced apart from `T`, because the address of an inherited field, such as a gun's
// `iVVPointNum`, has the type of the base struct's member.
template <class T, class Base>
std::vector<int> Column(const Records<T>& records, int Base::*field) {
  std::vector<int> values;
  for (const auto& record : records) values.push_back((*record).*field);
  return values;
}

// What `lookup` answers for each argument.
template <class Lookup>
std::vector<int> Answers(Lookup lookup, std::initializer_list<int> arguments) {
  std::vector<int> answers;
  // The answers are stored as integers: a flag becomes 1 or 0, and a price loses its fraction.
  for (const int argument : arguments) answers.push_back(lookup(argument));
  return answers;
}

class Profiles : public ProfileTest {
 protected:
  // In `text` a blank ends a line, and "~" stands for a blank.
  void Load(const std::string& name, const std::string& text, bool (*takeOver)(ZQ_ConfGameData&)) {
    // The order matters: blanks become line ends first, and only then does "~" become a blank, or
    // "2026/6/1~08:00" would be torn in two.
    Stringutil::parseStr(name + "_xml", str::Replace(str::Replace(text, " ", "\n"), "~", " "));
    takeOver(data);
  }

  // The first of June 2026 is a Monday.
  static void SetJune(int day, int hour, int minute = 0, int second = 0) {
    Clock::SetWallMs(DateTime{2026, 6, day, hour, minute, second}.LocalToUnixMs());
  }
};

// A row missing from one table often shows only when another table refers to it, so this case
// follows such references through the shipped content.
TEST_F(Profiles, OurContentHasWhatTheRoomsAskFor) {
  manager.LoadConfig();
  const auto& bets = ZQ_GlobalInfoProfiles::m_listAllBets;
  // The bets exist twice, in the configuration and in code, and must agree in number and order.
  EXPECT_TRUE(std::ranges::equal(bets, ZQ_GlobalData::m_allBet));
  EXPECT_TRUE(std::ranges::equal(ZQ_GlobalInfoProfiles::m_listDeprecatedBets, ZQ_GlobalData::m_DeprecatedBet));
  EXPECT_EQ(ZQ_GlobalData::GetMaxNearBet(12), 10u);
  // A room whose entry bet isn't in the list of bets would ask for one that doesn't exist.
  for (const int type : ZQ_RoomProfiles::GetRoomTypes())
    EXPECT_TRUE(Holds(bets, ZQ_RoomProfiles::GetEnterMinGunBet(type)));
  // These goods need both a row with a price and a waiting time other than 0.
  for (const int goods : {309, 310, 364})
    EXPECT_TRUE(ZQ_ShopProfiles::GetSysBuyAttri(goods) && Props::GetPropUseCDTime(goods));
  for (const int kind : {15, 104, 105, 106, 107, 112, 113}) {
    const auto skill = ZQ_SkillProfiles::GetActiveSkillAttri(kind);
    EXPECT_TRUE(skill && !skill->m_lisPrice.empty() && !skill->m_lisCdTime.empty()) << kind;
  }
  // Each VIP level names a gun by id, and that id has to lead to a name in the gun table.
  for (const auto& vip : ZQ_VipProfiles::m_lisVipAttribute)
    EXPECT_NE(ZQ_SpecialGunProfiles::GetEquipmentName(vip->iGunID), "");
  // Guns, and wings below, are named both in their own tables and among the props; the two names
  // must match.
  for (const auto& [id, gun] : ZQ_SpecialGunProfiles::m_dicSpecialGunAttri) {
    const bool isLent = id == Props::g_iOneYuanPackage;  // the power rooms' gun, which is never among the props
    if (!isLent) EXPECT_EQ(Props::getItemName(id), gun->m_szName);
  }
  for (const auto& [id, wing] : ZQ_WingProfiles::m_dicWingAttri) EXPECT_EQ(Props::getItemName(id), wing->m_szName);
  EXPECT_NE(ZQ_LoadTipsProfiles::GetRandomTips(), "");

  const auto atlas = LoadAsset<UIAtlas>("Atlas_ZQ_A_PropIcons_atlas");
  ASSERT_TRUE(atlas);
  // Every prop needs two pictures in the atlas, the normal one and the small one.
  for (const int id : KeysOf(Props::m_dicPropDes)) {
    for (const std::string& sprite : {Props::GetSprLink(id), fmt::format("prop_{}_small", id)}) {
      EXPECT_TRUE(atlas->GetSprite(sprite)) << sprite;
    }
  }
}

TEST_F(Profiles, TheCatalogueKeepsTheFirstOfAnIdAndAllThatCanBeRead) {
  Content::Add("PropConfig_asset", R"({"PropConfigList": [
    {"iPropID": 5, "iUseCDTime": 10, "iTimeGain": 25, "iInPack": 1, "lisOperations": [0, 0, 0, 2, 1, 0, 0, 0, 0]},
    {"iPropID": 5}, {"iPropID": 6, "iMaxNum": "many", "iUseCDTime": 7}, {"iPropID": 312, "iInPack": 1},
    {"iPropID": 613, "iInPack": 1}]})");
  Props::ParseConfig();
  // The bad field of prop 6 is reported before the second prop 5, though that stands earlier in
  // the list, so ids are compared only after the reading.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("the prop 6"), "有重复ID的道具，ID为5"));
  // 10 with a gain of 25 per cent is 12.5, which is expected as 12.
  EXPECT_EQ(Props::GetPropUseCDTime(5, true), 12);
  // One unreadable field doesn't cost the prop its others: 6 keeps its 7.
  EXPECT_EQ(Props::GetPropUseCDTime(6), 7);
  // 312 and 613 are refused in spite of their `iInPack`, while 30000 is accepted without being in
  // the catalogue.
  EXPECT_THAT(Answers(Props::CheckPropIfInPack, {5, 6, 312, 613, 30000}), ElementsAre(1, 0, 0, 0, 1));
  EXPECT_THAT(Answers(Props::IsPropCanExchangeGoldCoin, {5, 6}), ElementsAre(1, 0));
  EXPECT_FALSE(Props::IsPropCanExchangeRongZhuCoin(5));
}

TEST_F(Profiles, PropTextsAndPictures) {
  Load("WingInfo", "[WING_1] WING_ID=616", ZQ_WingProfiles::ParseConfig);
  // Amounts of prop 0 are multiplied by this bet unless the call asks for the bare number.
  ZQ_GlobalData::CLIENT_BET = 100;
  ZQ_GlobalData::ifOpenExchangeTelFare = 1;
  ZQ_GameExtraConfig::Instance()->SeasonCouponConfigs.configs.Add(900, 1);
  // Prop 0 is scaled by 100, so 300 gives 30000, written as 3 with the sign for ten thousand. Wing
  // 616 counts days, and from 5000 on it is permanent. 312 is counted in tenths, so 55 reads 5.5.
  // The product 2147483700 is above the largest 32-bit integer, and a float couldn't hold 21474837
  // exactly. 0.29f lies a little under 0.29, so cutting the exact product would give 28 and not
  // 29. Season coupon 900 has no picture of its own number.
  const std::pair<std::string, const char*> cases[] = {
      {Props::getItemNumText(0, 5, false, false, false), "500"},
      {Props::getItemNumText(0, 5, true, false, false), "5"},
      {Props::getItemNumText(616, 4999), "4999天"},
      {Props::getItemNumText(616, 5000), "永久"},
      {Props::getItemNum(616, 30), "30"},
      {Props::getItemNum(312, 55), "5.5"},
      {Props::getItemNum(0, 300), "3万"},
      {Props::getItemNumNew(0, 21'474'837, false), "2147483700"},
      {Props::getItemNumNew(0, 0.29f, false), "29"},
      {Props::getItemNumNew(7, 0.1f), "0.1"},
      {Props::GetSpriteLevel(1, 499), "Diamond_2"},
      {Props::GetSpriteLevel(0, 1'000'000), "gold_3"},
      {Props::GetSprLink(368), "prop_368_3"},
      {Props::GetSprLink(603), "prop_603_2"},
      {Props::GetSprLink(312), "prop_312_2"},
      {Props::GetSprLink(900), "prop_488"},
  };
  for (const auto& [text, expected] : cases) EXPECT_EQ(text, expected);

  // The coupon was added with 1. It can't be sold until the season index has moved to 2 and the
  // last one is 1.
  EXPECT_FALSE(Props::IsSeasonCouponsCanSell(900));
  Props::SeasonSupplyIndex(2);
  Props::LastSeasonSupplyIndex(1);
  EXPECT_TRUE(Props::IsSeasonCouponsOutTime(900) && Props::IsSeasonCouponsCanSell(900));
}

TEST_F(Profiles, CouponsComeFromTheLobbyPlayersBag) {
  Content::Add("PropConfig_asset", R"({"PropConfigList": [
    {"iPropID": 1, "bIsCoupons": 1, "iDiscount": 9, "iLimit": 19}, {"iPropID": 2, "bIsCoupons": 1, "iDiscount": 3, "iLimit": 30},
    {"iPropID": 3, "bIsCoupons": 1}]})");
  Props::ParseConfig();
  Load("infullInfo", "[exchange_money_1] rmb_num=65 item_id=7", Infull::ParseConf);
  ZQ_GameExtraConfig::Instance()->SeasonCouponConfigs.configs.Add(4, 0);
  // Nobody is in the lobby yet, which gives an empty list and no failure.
  EXPECT_THAT(Props::GetCouponsProp(), IsEmpty());

  // The bag is looked up through the player registered under this name.
  const auto player = GDUtil::myPlayAll()["ZQ_Lobby"] = std::make_shared<ZQ_LbPlayerNode>();
  const int now = Clock::WallMs() / 1000;
  // The fields are the prop, the count and the end in seconds. Coupon 3 ends at this very second
  // and no longer counts; coupon 4 has 0 for its end.
  for (const PropInfoDef held : {PropInfoDef{1, 2, now + 60}, {2, 1, now + 60}, {3, 1, now}, {4, 5, 0}}) {
    player->m_dicUserProp[held.iPropID] = held;
  }
  // One entry for each coupon held, so the two of prop 1 appear twice. Season coupon 4 isn't among
  // them.
  EXPECT_THAT(Props::GetCouponsProp(), ElementsAre(2, 1, 1));
  // Coupon 2 has the limit 30 and stays out at 19. Season coupon 4 is listed once although five
  // are held, and for 11502 but not for 11504.
  EXPECT_THAT(Props::GetLimitCouponsProp(19, 11502), ElementsAre(1, 1, 4));
  EXPECT_THAT(Props::GetLimitCouponsProp(19, 11504), ElementsAre(1, 1));
  EXPECT_FALSE(Props::HasCouponsProp(7, 3));
  EXPECT_TRUE(Props::HasCouponsProp(7, 4));
}

TEST_F(Profiles, GlobalInfoAndModules) {
  Load("globalInfo",
       "[all_bet] bets=1|2|3|5 deprecated_bets=0|1 [sitdown_error] err_txt_31=a err_txt_32=b err_txt_34=c",
       ZQ_GlobalInfoProfiles::ParseConfig);
  // The two given marks are filled up with zeros to the number of bets.
  EXPECT_THAT(ZQ_GlobalInfoProfiles::m_listDeprecatedBets, ElementsAre(0, 1, 0, 0));
  EXPECT_EQ(ZQ_GlobalInfoProfiles::GetNotExpectedSitDownError(32), "b");
  // The numbered texts end at the gap after 32, so 34 isn't read and gets the general message with
  // its number.
  EXPECT_EQ(ZQ_GlobalInfoProfiles::GetNotExpectedSitDownError(34), "入座时发生了错误【34】");
  // Nothing in the loaded text sets this, so 750 is the value it has by itself.
  EXPECT_EQ(ZQ_GlobalInfoProfiles::m_iMySelfInsuranceTime, 750);

  Load("abDependence", "[ab_1] module=abc dependence_1=x description=a|b [ab_2] module=ABC",
       ZQ_AbDependencesProfiles::ParseConfig);
  // "abc" and "ABC" count as the same module, and the first one is kept.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("abc twice")));
  EXPECT_THAT(ZQ_AbDependencesProfiles::GetDependencesAb("abc"), ElementsAre("x"));
  // Looking up dependences does heed case: an unknown name answers with itself. The description
  // below is found in spite of the case.
  EXPECT_THAT(ZQ_AbDependencesProfiles::GetDependencesAb("Abc"), ElementsAre("Abc"));
  EXPECT_EQ(ZQ_AbDependencesProfiles::GetDescriptionFor("Abc"), "a\nb\n");
  // The name is the part after the last slash, or the whole path when there is none.
  EXPECT_EQ(ZQ_SonPanelInfo("r", "a", "x/y/z").m_name + ZQ_SonPanelInfo("r", "a", "w").m_name, "zw");
}

TEST_F(Profiles, ServiceHours) {
  Load("customServiceInfo",
       "[workday_time] start_time=10:00 end_time=02:00 [vip_custom] start_time=9:00 end_time=18:00 "
       "[holiday_list] holiday_list_1=2026/06/02 [workday_list] workday_list_1=2026/06/06",
       ZQ_CustomServiceProfiles::ParseConfig);
  // Ordinary service runs past midnight, so 1:00 is open and 5:00 closed, and it is open on the
  // holiday and on Sunday too. VIP service pauses at 12:30 although the text gives no break. It is
  // closed on Tuesday the 2nd, a listed holiday, and on Sunday the 7th, but open on Saturday the
  // 6th, a listed workday.
  const std::array<int, 5> cases[] = {{1, 5, 0, 0, 0},   {1, 1, 0, 1, 0},   {1, 9, 30, 0, 1},
                                      {1, 12, 30, 1, 0}, {1, 13, 30, 1, 1}, {1, 23, 0, 1, 0},
                                      {2, 15, 0, 1, 0},  {6, 15, 0, 1, 1},  {7, 15, 0, 1, 0}};
  for (const auto [day, hour, minute, open, vipOpen] : cases) {
    SetJune(day, hour, minute);
    EXPECT_EQ(ZQ_CustomServiceProfiles::IsWorkTime(), open) << day << " " << hour;
    EXPECT_EQ(ZQ_CustomServiceProfiles::IsVipWorkTime(), vipOpen) << day << " " << hour;
  }
}

TEST_F(Profiles, GunsAndWings) {
  Load("specialGunInfo",
       "[GUN_TYPE_SPE_2] GUN_TYPE_ID=30 GUN_SKILL_TYPE=7 [GUN_TYPE_3] GUN_TYPE_ID=1403 [GUN_TYPE_5] GUN_TYPE_ID=20 "
       "GUN_SKILL_TYPE=3|7 GUN_SKILL_1_VALUES=5|10|15 GUN_SKILL_2_VALUES=2 GUN_SKILL_UPGRADE=0|1 GUN_STATUS_1=1 "
       "GUN_STATUS_42=0 GUN_STATUS_43=1",
       ZQ_SpecialGunProfiles::ParseConfig);
  // Gun 1403 is in the text but not in the table. Gaps in the section numbers don't stop the
  // reading, as 5 follows 3.
  EXPECT_THAT(KeysOf(ZQ_SpecialGunProfiles::m_dicSpecialGunAttri), ElementsAre(20, 30));
  EXPECT_EQ(ZQ_SpecialGunProfiles::GetListBySkillType(7)->size(), 2u);
  // Gun 20 has a positive upgrade mark, 30 has no marks, and 40 is unknown.
  EXPECT_THAT(Answers(ZQ_SpecialGunProfiles::GetGunCanUpgrad, {20, 30, 40}), ElementsAre(1, 0, 0));
  const SpecialGunAttribute& gun = *ZQ_SpecialGunProfiles::GetEquipmentBaseAtt(20);
  // Of the three states in the text only the one with 0 is kept.
  EXPECT_THAT(KeysOf(gun.m_dicSpeGunStatus), ElementsAre("GUN_STATUS_42"));
  const auto value = [&](int kind) { return ZQ_SpecialGunProfiles::GetGunSkillValue(gun, kind, 2); };
  // Levels count from 0, so level 2 of 5|10|15 is 15. Kind 7 has a single value and kind 9 is
  // missing; both give 0 but are logged with different texts.
  EXPECT_THAT(Answers(value, {3, 7, 9}), ElementsAre(15, 0, 0));
  EXPECT_THAT(TakeErrors(), ElementsAre("20未找到7功能2数值", "20未找到9功能"));

  Load("WingInfo",
       "[WING_1] WING_ID=1 WING_SKILL_TYPE=15 WING_SKILL_1_VALUES=9 [WING_2] WING_ID=2 [WING_4] WING_ID=4 "
       "WING_SKILL_TYPE=15 WING_SKILL_1_VALUES=9",
       ZQ_WingProfiles::ParseConfig);
  // Wing sections, unlike those of guns, end at the first missing number: wing 4 has the same
  // skill as wing 1 but is never read. Wing 2 has no skill.
  EXPECT_THAT(Answers(ZQ_WingProfiles::GetWingActiveSkillEngergyBet, {1, 2, 4}), ElementsAre(9, 0, 0));
}

TEST_F(Profiles, LevelsSkillsAndGoods) {
  Load("levelInfo", "[uplevel_experience] up_experience_1=100 up_experience_2=300 up_experience_3=0 up_experience_4=5",
       ZQ_GameLevelProfiles::ParseConfig);
  // The 0 at level 3 ends the table, so 3 is the highest level and the 5 after it is ignored.
  EXPECT_EQ(ZQ_GameLevelProfiles::GetMaxGameLevel(), 3);
  // Level 0 doesn't exist and the highest level has no next one; both give -1.
  EXPECT_THAT(Answers(ZQ_GameLevelProfiles::GetUpExperience, {0, 2, 3}), ElementsAre(-1, 300, -1));

  Load("skillInfo", "[active_skill_1] skill_type=100 price=10|20 price_3d=30 cd_time=15|30",
       ZQ_SkillProfiles::ParseConfig);
  ActiveSkillAttribute& skill = *ZQ_SkillProfiles::GetActiveSkillAttri(100);
  // The "3d" list replaces the ordinary one as a whole. Waiting times are given in seconds and
  // kept in milliseconds.
  EXPECT_THAT(skill.m_lisPrice, ElementsAre(30));
  EXPECT_THAT(skill.m_lisCdTime, ElementsAre(15000, 30000));
  skill.m_books = {7, 8};
  // The answer is the kind of the skill and the book's place, counted from 1.
  EXPECT_THAT(ZQ_SkillProfiles::GetLearnFishSkillByBookId(8), ElementsAre(100, 2));

  Load("shopInfo", "[sys_buy_1] goods_id=1 buy_price=5 buy_price_3d=0 [sys_buy_2] goods_id=2 buy_price_3d=7",
       ZQ_ShopProfiles::ParseConfig);
  // A "3d" price of 0 leaves the ordinary 5 in force, while 7 stands without any ordinary price.
  EXPECT_THAT(Column(ZQ_ShopProfiles::m_listSysBuyAttri, &SysBuyAttribute::m_iBuyPrice), ElementsAre(5, 7));
  EXPECT_FALSE(ZQ_ShopProfiles::GetSysBuyAttri(3));
  EXPECT_THAT(TakeErrors(), ElementsAre("GetSysBuyAttri Error: 3"));

  // With an empty text the built-in thresholds apply: level 1 begins at exactly 10, and a huge
  // amount stops at level 8.
  Load("vipInfo", "", ZQ_VipProfiles::ParseConfig);
  EXPECT_THAT(Answers(ZQ_VipProfiles::GetVipLevel, {9, 10, 199, 1'000'000}), ElementsAre(0, 1, 1, 8));
  EXPECT_THAT(Answers(ZQ_VipProfiles::GetVipGunID, {0, 6, 99}), ElementsAre(1000, 1201, -1));

  Load("operationInfo",
       "[first_package] prop_id=x [month_card] prop_id=1|2|3 prop_num_3d=4|5 [relief] relief_time=60|120|300",
       ZQ_OperationProfiles::ParseConfig);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("first_package")));
  // Three props but two amounts make two prizes; the prop without an amount is dropped.
  EXPECT_THAT(Column(ZQ_OperationProfiles::m_lisMonthCardAttri, &PackageAttribute::iPropNum), ElementsAre(4, 5));
  // Places count from 1 and are held within the list, so -4 gives the first time and 7 the last.
  EXPECT_THAT(Answers(ZQ_OperationProfiles::GetReliefTimeIndex, {-4, 1, 2, 7}), ElementsAre(60, 60, 120, 300));
}

TEST_F(Profiles, PricesAndProducts) {
  Load("infullInfo",
       "[exchange_money_1] rmb_num=65 item_id=1 money_num=50 money_num_bigger=100 restriction_num=1 "
       "[exchange_gem_1] rmb_num=30 item_id=2 money_num=50 money_num_bigger=100 "
       "[shop_gun_1] vv_point_num=500 gun_id=1404 item_id=3 discount_item_id=13001 discount_price=480 "
       "[shop_gun_base_1] vv_point_num=70 gun_base_id=616 item_id=4 [shop_gun_base_2] vv_point_num=80 gun_base_id=617 "
       "item_id=5 "
       "[quib_point_item_1] itemId=12201 price=6 [vip_daily_gift_1] vip_level=1 prop_id=309|0|1 prop_num=3|4 "
       "[shop_buy_item_3d_1] goods_id=9 special_sale_begin=2026/6/1~08:00 special_sale_end=soon [global~info] "
       "gun_base_id=x|616",
       Infull::ParseConf);
  // Only the unreadable end of the sale is reported. The start is still read, and the "x" among
  // the wing ids passes without an error.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("special_sale_end")));
  EXPECT_EQ(Infull::GetShopBuyItemAttribute(9)->startDateBargainPrice.hour, 8);
  // The answers are in tenths of a yuan, so the 6 whole yuan of 12201 become 60. A gun's discount
  // item has its own price, and item 5 gives 0 because wing 617 isn't in the list of wings for
  // sale.
  EXPECT_THAT(Answers(Infull::GetInfullNum, {1, 2, 3, 13001, 4, 5, 12201}), ElementsAre(65, 30, 500, 480, 70, 0, 60));
  const auto yuan = [](int item) { return Infull::GetProductInfoByItemID(item).f_Price; };
  // Here the prices are in whole yuan, so 480 tenths are 48; an unknown item costs 0. `Answers`
  // hides what becomes of the half yuan in 65 tenths.
  EXPECT_THAT(Answers(yuan, {1, 13001, 4, 12201, 99}), ElementsAre(6, 48, 7, 6, 0));
  EXPECT_EQ(Infull::GetProductInfoByItemID(1).m_szDesrcibe, "附赠100金币");
  EXPECT_EQ(Infull::m_lisInfullGemAttribute.at(0)->iMoneyNum, 50);
  EXPECT_FALSE(Infull::GetShopGunAttri(13001));
  EXPECT_EQ(Infull::GetInfullPropID(4, 500), 3);
  // 600 finds the package of 6 yuan, so this lookup takes hundredths of a yuan.
  EXPECT_EQ(Infull::GetQuibPointItemId(600), 12201);
  const VipDailyGiftAttribute& gift = *Infull::m_lisVipDailyGiftAttributes.at(0);
  // Props and amounts pair up by place: 309 gives 3 freezes, 0 gives 4 gold, and 1 has no amount
  // and leaves the diamonds at 0.
  EXPECT_EQ(std::tuple(gift.awardFreeze, gift.awardMoney, gift.awardGem, gift.giftName), std::tuple(3, 4, 0, "至"));

  // A reference, so the checks below see the count change in the record itself.
  const int& left = Infull::m_lisInfullAttribute.at(0)->iRestriction;
  // The package gives 50 gold and a bonus of 100. A purchase of 250 matches nothing and uses up no
  // right to buy; 150 does.
  Infull::InfullSuccess(250);
  EXPECT_EQ(left, 1);
  Infull::InfullSuccess(150);
  EXPECT_EQ(left, 0);
  // With no purchases left the count stays at 0 and doesn't become negative.
  Infull::InfullMoneySuccess(1);
  EXPECT_EQ(left, 0);
}

TEST_F(Profiles, GunsOnSale) {
  Load("infullInfo",
       "[shop_gun_1] vv_point_num=9 gun_id=1403 is_shop_show=1 [shop_gun_2] vv_point_num=5 gun_id=1 is_shop_show=1 "
       "is_discount=1 "
       "[shop_gun_3] vv_point_num=7 gun_id=2 is_shop_show=1 [shop_gun_4] vv_point_num=7 gun_id=3 "
       "[shop_gun_other_1] vv_point_num=8 gun_id=1403 is_shop_show=1 [global~info] shop_gun_id=2|3|1|1403 "
       "game_shop_gun_id=1",
       Infull::ParseConf);
  const auto prices = [] { return Column(Infull::m_lisShopGunSaleAttribute, &ShopGunAttribute::iVVPointNum); };
  // The order is that of `shop_gun_id`: gun 2 for 7, gun 1 for 5, gun 1403 for 8. Gun 3 isn't
  // marked to be shown, and for 1403 the "other" row takes the place of the one with 9.
  EXPECT_THAT(prices(), ElementsAre(7, 5, 8));
  Infull::SortForShopDiscountDisplay();
  // The discounted gun moves to the front, although it is the cheapest; of the others, 8 comes
  // before 7.
  EXPECT_THAT(prices(), ElementsAre(5, 8, 7));
  EXPECT_EQ(Infull::getSaleGunLis(true).size(), 1u);
}

TEST_F(Profiles, MatchPrizesGoByAgentAndRank) {
  const std::string text =
      "[match_award_0] award_type=0 last_rank=50 [match_award_1] award_type=1 last_rank=3 agent_id=5 "
      "[match_award_2] award_type=2 last_rank=10 [match_award_spe_1] award_type=3 last_rank=10 agent_id=5 "
      "[week_award_1] rank=1 award_type=1 [week_award_2] rank=1 award_type=2 agent_id=5 "
      "[match_rule] match_rule_0={red}a match_rule_1=b";
  Load("matchInfo", text, ZQ_MatchProfiles::ParseConf);
  // Loading alone fills no prize list for the current agent; `reflashConfig` does that.
  EXPECT_EQ(ZQ_MatchProfiles::getLastRank(), 0);
  ZQ_MatchProfiles::reflashConfig();
  // Without the rows of agent 5 two ranges remain, up to 10 and up to 50. Their ends are included,
  // and rank 0 and rank 51 win nothing.
  EXPECT_THAT(Answers(ZQ_MatchProfiles::GetRankLev, {0, 10, 11, 51}), ElementsAre(-1, 0, 1, -1));
  EXPECT_THAT(ZQ_MatchProfiles::getWeekAward()->awardIds, ElementsAre(1));
  // Braces in the text stand for square brackets, which mark sections in this format. This class
  // gives only the first rule; the free match below joins both.
  EXPECT_EQ(ZQ_MatchProfiles::GetMatchRule()->m_szMatchRule, "[red]a");
  EXPECT_EQ(ZQ_MatchProfiles::GetMinBet(), -1);

  Load("freeMatchInfo", text, ZQ_FreeMatchProfile::ParseConf);
  ZQ_GlobalData::g_freeMatchAgentType = 5;
  ZQ_FreeMatchProfile::reflashLocalData();
  // Two prizes share the order 2, a general one and the one of agent 5. Order 0, with the greatest
  // `last_rank`, stands at the end.
  EXPECT_THAT(Column(ZQ_FreeMatchProfile::GetAllFreeMatchAttri(), &MatchAttribute::m_iOrder), ElementsAre(1, 2, 2, 0));
  const auto prize = [](int order) {
    return FieldOr(ZQ_FreeMatchProfile::GetFreeMatchAttrByOrder(order), &MatchAttribute::m_iAwardType, -1);
  };
  // For order 2 the agent's own prize, of type 3, comes before the general one of type 2.
  EXPECT_THAT(Answers(prize, {-1, 0, 2, 3, 4}), ElementsAre(-1, 0, 3, -1, -1));
  EXPECT_EQ(ZQ_FreeMatchProfile::GetFreeMatchRule()->m_szMatchRule, "[red]a\nb");
}

TEST_F(Profiles, MatchWindowsExcludeTheirEnds) {
  Load("speedMatchInfo",
       "[speed_match_award_0] room_type=5 gun_min_bet_bigger=70 [speed_match_time_1] start_time=12:00 end_time=14:00 "
       "[speed_match_time_2] start_time=23:00 end_time=01:00 [speed_match_time_3] start_time=15:00",
       ZQ_SpeedMatchProfile::ParseConfig);
  // Both ends are outside: 12:00:00 and 14:00:00 are closed, while the second after the start and
  // the one before the end are open. The window from 23:00 to 01:00 doesn't match at 23:30, though
  // the displayed times below include it.
  const std::array<int, 4> cases[] = {{12, 0, 0, 0}, {12, 0, 1, 1}, {13, 59, 59, 1},
                                      {14, 0, 0, 0}, {16, 0, 0, 0}, {23, 30, 0, 0}};
  for (const auto [hour, minute, second, open] : cases) {
    SetJune(1, hour, minute, second);
    EXPECT_EQ(ZQ_SpeedMatchProfile::IsSmallSpeedMatchTime(), open) << hour << ":" << minute << ":" << second;
  }
  // The third window has no end, so it is reported once and left out of the displayed times.
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("time of day")));
  EXPECT_EQ(ZQ_SpeedMatchProfile::GetSpeedMatchOpenTime(), "12:00-14:00\n和23:00-01:00");
  // The speed match's text also sets the entry bet of its room, which is read through the room
  // profiles.
  EXPECT_EQ(ZQ_RoomProfiles::GetEnterMinGunBet(5), 70);
}

TEST_F(Profiles, LotteryLevels) {
  Load("lottInfo",
       "[lott_levl_3d_1] lott_levl=0 need_gold_num=100 props_id=312|1|312 props_num=55|10 props_name=a|b|c "
       "[lott_levl_3d_2] lott_levl=1 need_gold_num=500 is_special=1 [lott_levl_3d_3] lott_levl=2 need_gold_num=2000 "
       "[lott_levl_3d_4] lott_levl=9",
       ZQ_LottProfiles::ParseConf);
  const auto level = [](int gold) { return ZQ_LottProfiles::GetCurLottLev(gold, false, false); };
  // The highest level whose gold is reached wins. At 1999 the special level 1 is passed over, and
  // level 9, which states no gold, isn't chosen even at 10000.
  EXPECT_THAT(Answers(level, {99, 100, 1999, 10000}), ElementsAre(-1, 0, 0, 2));
  // The last argument admits special levels, so 1999 now reaches the one for 500.
  EXPECT_EQ(ZQ_LottProfiles::GetCurLottLev(1999, false, true), 1);
  ZQ_GlobalData::ifOpenExchangeTelFare = 1;
  ZQ_LottProfiles::reflashData();
  // The name of prop 312 is built from its amount, 55 tenths. The third prize is a 312 too, but
  // has no amount and keeps the name "c".
  EXPECT_THAT(ZQ_LottProfiles::GetLottAttri(0, false)->m_listPropsName, ElementsAre("话费*5.5元", "b", "c"));
}

TEST_F(Profiles, SmallPrizeTables) {
  // Asked before anything is loaded: an empty table gives 0.
  EXPECT_EQ(ZQ_GrabAwardProfiles::GetMaxScore(), 0);
  Load("grabAwardInfo", "[1] award_id=1 max_gold=999 [2] award_id=2 min_gold=1000 max_gold=4999",
       ZQ_GrabAwardProfiles::ParseConf);
  // Both ends of a range belong to it. 5000 lies above the last range and gives 0, the same answer
  // as the first range.
  EXPECT_THAT(Answers(ZQ_GrabAwardProfiles::GetAwardIndex, {999, 1000, 4999, 5000}), ElementsAre(0, 1, 1, 0));

  Load("newerTaskInfo", "[NEW_PLAYER_TASK] NEW_TASK1_AWARD_NUM=x NEW_TASK2_UNLOCK_GUN_NUM=5",
       ZQ_NewerTaskProfiles::ParseConfig);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("NEW_TASK1")));
  // There are always three tasks; a number that is missing or unreadable leaves -1.
  EXPECT_THAT(Column(ZQ_NewerTaskProfiles::m_lisNewerTaskAttribute, &NewerTaskAttribute::m_iTaskNeedNum),
              ElementsAre(-1, 5, -1));

  Settings::Set("prize_page_salt", "salt");
  ZQ_OpenRewardProfiles::PrizeUrl1("p?");
  // The digest is made from the raw token, while the address carries the token percent-encoded.
  EXPECT_EQ(ZQ_OpenRewardProfiles::GetUrl(7, "a&b", "#"),
            "p?userId=7&token=a%26b&gameId=77&encrypt=" + hex::Encode(digest::Md5("7_a&b_salt")) + "&deviceMac=%23");
}

TEST_F(Profiles, WheelsAlwaysAnswer) {
  Load("fairyDragonScoreInfo", "[scores] scores_0=1|2 [score_100] scores=1||2 [score_200] scores=1|2_3|4",
       ZQ_FairyDragonProfiles::ParseConf);
  std::set<std::vector<int>> drawn;
  // The lists for 200 are separated by "_" and one is drawn at random. If both are equally likely,
  // 64 draws miss one of them with a chance of 1 in 2^63.
  for (int i = 0; i < 64; ++i) drawn.insert(ZQ_FairyDragonProfiles::GetGoldList(200));
  EXPECT_EQ(drawn.size(), 2u);
  // The empty item makes the entry for 100 unreadable, so it is dropped and `scores_0` answers in
  // its place. The thor list has no such fallback and stays empty.
  EXPECT_THAT(ZQ_FairyDragonProfiles::GetGoldList(100), ElementsAre(1, 2));
  EXPECT_THAT(ZQ_FairyDragonProfiles::GetThorGoldList(50), IsEmpty());
  EXPECT_THAT(ZQ_FairyDragonProfiles::GetList(-1), ElementsAre(1, 2));
  EXPECT_THAT(TakeErrors(),
              ElementsAre(HasSubstr("score_100"), "当前分值不存在：100", "当前分值不存在：50", "获取转盘分值错误：-1"));
}

TEST_F(Profiles, MusselPathsGoByTheFirstPearlCounts) {
  ZQ_MusselPointProfiles().LoadContent("points", "id\ttype\tindex\tspeedX\tspeedY\n7\t0\t0\t1.5\t0\n");
  ZQ_MusselPathProfiles().LoadContent(
      "paths", "id\tlaunchIndex\tshellIndex\tpearlBigNum\tpathIds\n1\t1\t2\t1|2\t7|8\n2\t1\t2\t1\t7\n");
  // The record's counts 1|2 have to match only the beginning of the question's 1, 2, 3. Path 7 has
  // points; path 8 has none and gives a null in its place, so places still match the path ids.
  EXPECT_THAT(ZQ_MusselPathProfiles::GetPathPointInfoList(1, 2, {1, 2, 3}).value(),
              ElementsAre(testing::NotNull(), nullptr));
  // A single count is too short for the first record, so the second one, with one path, answers.
  EXPECT_EQ(ZQ_MusselPathProfiles::GetPathPointInfoList(1, 2, {1}).value().size(), 1u);
  EXPECT_FALSE(ZQ_MusselPathProfiles::GetPathPointInfoList(1, 2, {2}));
  EXPECT_FALSE(ZQ_MusselPathProfiles::GetPathPointInfoList(1, 1, {1}));
}

TEST_F(Profiles, Collecting) {
  Load("artifactInfo",
       "[artifact_level_1] gold_num=100 [1] card_id=10 card_color=2 artifact_types=4 "
       "[2] card_id=30 card_color=1 artifact_types=4 [3] card_id=20 card_color=1 artifact_types=4|5",
       ZQ_ArtifactProfiles::ParseConf);
  // Sorted by colour and then by card id, not in the order of the text.
  EXPECT_THAT(Column(ZQ_ArtifactProfiles::AllTypeIllustratedAttrDic.at(4), &IllustratedCardAttribute::cardId),
              ElementsAre(20, 30, 10));
  EXPECT_THAT(Answers(ZQ_ArtifactProfiles::GetActiveGold, {0, 1, 2}), ElementsAre(0, 100, 0));

  Load("mergeInfo", "[merge_info_1] target_item=1 need_item=7|8|7 [merge_info_2] target_item=2 need_item=7",
       ZQ_MergeProfiles::ParseConf);
  // Merge 1 needs item 7 twice but is listed once under it.
  EXPECT_THAT(Column(ZQ_MergeProfiles::getListByBookId(7).value(), &MergeAttribute::targetItemId), ElementsAre(1, 2));
  EXPECT_FALSE(ZQ_MergeProfiles::getListByBookId(9));

  ZQ_CollectProfiles::AddMunitionAttri(std::make_shared<MunitionAttribute>(MunitionAttribute{.m_iRewardType = 3}));
  // The argument is a place from 0; anything outside the list gives -1.
  EXPECT_THAT(Answers(ZQ_CollectProfiles::GetMunitionRewardType, {-1, 0, 1}), ElementsAre(-1, 3, -1));
}

TEST_F(Profiles, PetsAndTheirAquarium) {
  Load("fishPetInfo",
       "[fish_pet_1] fish_id=152 source_type=1 unlock_level=2 quality=1 output_prop_num=0|1 "
       "[fish_pet_2] fish_id=153 unlock_level=2 quality=2 output_prop_num=0|9 [fish_pet_3] fish_id=152 "
       "[fish_pet_4] fish_id=151 source_type=1 unlock_level=2 quality=1 [fish_pet_5] fish_id=154 source_type=1 "
       "quality=6",
       ZQ_FishPetProfiles::ParseConfig);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("152 twice")));
  const auto shown = [] { return Column(ZQ_FishPetProfiles::m_listFishPetAttri, &FishPetAttri::m_iFishId); };
  // Pets of source type 1 come first, the higher quality before the lower and then by id. 153 has
  // no source type and comes last; the second 152 is dropped.
  EXPECT_THAT(shown(), ElementsAre(154, 151, 152, 153));
  // 153 unlocks at level 2 as well, but is left out.
  EXPECT_THAT(ZQ_FishPetProfiles::GetFishsByLevel(2), ElementsAre(151, 152));
  // Only the fourth mark is 1. Pet 153, fourth in the list so far, moves to the front and the
  // others keep their order.
  ZQ_FishPetProfiles::SortFishPet("0001");
  EXPECT_THAT(shown(), ElementsAre(153, 154, 151, 152));
  // The places follow the new order: 151 and 152, the pets of quality 1, now stand at 2 and 3,
  // counted from 0.
  EXPECT_THAT(ZQ_FishPetProfiles::m_dicPetQualityIndex.at(1), ElementsAre(2, 3));

  Load("petPropInfo", "[fish_food_1] prop_id=386 buy_price=9 [fish_food_2] prop_id=387 buy_price=5 des={a}\\nb",
       ZQ_PetPropProfiles::ParseConfig);
  // The cheaper food comes first, though it is second in the text. The text holds a backslash and
  // an "n", which become a line end.
  EXPECT_EQ(ZQ_PetPropProfiles::m_listShopFishFoodAttri.at(0)->m_szDes, "[a]\nb");

  Load("aquariumInfo", "[level_1] need_exp=0 capacity=6 [level_2] need_exp=5 capacity=8",
       ZQ_AquariumInfoProfiles::ParseConfig);
  // The answer is the first level whose capacity is greater than the argument: 6 for 5, 8 for 7.
  // At 8 there is no such level, which gives 0.
  EXPECT_THAT(Answers(ZQ_AquariumInfoProfiles::GetNextUnlockLevelByCapacity, {5, 7, 8}), ElementsAre(1, 2, 0));

  Load("aquariumDebuffInfo", "[debuff_1] pet_num=5 [debuff_2] pet_num=8", ZQ_AquariumDebuffProfiles::ParseConfig);
  const auto step = [](int pets) {
    return FieldOr(ZQ_AquariumDebuffProfiles::GetAquariumDebuffAttri(pets), &AquariumDebuffAttri::m_iLevel);
  };
  // A step holds from its own pet count up to the next one, and the last has no upper end. Below 5
  // there is no record, so the field reads 0.
  EXPECT_THAT(Answers(step, {4, 5, 7, 20}), ElementsAre(0, 1, 1, 2));

  Load("aquariumFriendInfo", "[day_2] prop_id=x [day_3] prop_id=4", ZQ_AquariumFriendProfiles::ParseConfig);
  EXPECT_THAT(TakeErrors(), ElementsAre(HasSubstr("day_2")));
  // Day 3 is found at place 2, so a day that is missing or can't be read still takes up its place.
  EXPECT_THAT(ZQ_AquariumFriendProfiles::m_listAquariumFriendlyLottAttri.at(2)->listPropID, ElementsAre(4));
}

}  // namespace
