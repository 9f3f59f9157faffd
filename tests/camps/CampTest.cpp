// What a camp's lord may do, and what news of camps change.
#include "core/Castles.h"
#include "core/PlayerState.h"
#include "features/camps/CampRulesCheck.h"
#include "features/camps/UIcon_Camp.h"
#include "net/packets/Field.h"
#include "support/Field.h"
#include "world/characters/PC.h"

namespace {
TEST_F(Field, OnlyTheLordWritesForHisCamp) {
  me().setPartisan(PCPartisan_4725K::Jeongpa);
  open<UIcon_Camp>();
  receive(SP_CAMP_LAST_INFO{._stCampInfo = {.iMyGrade = 1}});
  EXPECT_FALSE(shows("Button_CampNotice"));
  receive(SP_CAMP_LAST_INFO{._stCampInfo = {.iMyGrade = int(PCCampGrade_4725K::Lord)}});
  write("input_CampNotice", "산길을 지킵시다.");
  receive(SP_CAMP_LAST_INFO{._stCampInfo = {.iMyGrade = int(PCCampGrade_4725K::Lord), .iMyContribution = 5}});
  click("CampNotice");
  EXPECT_EQ(std::string(sent<CP_CAMP>().strNotice), "산길을 지킵시다.");
  known<UIcon_Camp>()->Close();
  open<UIcon_Camp>();
  EXPECT_EQ(text("input_CampNotice"), "") << "it reads as it stands";
}

TEST_F(Field, ACampTellsItsGradesAndThePlayersOwn) {
  me().setPartisan(PCPartisan_4725K::Jeongpa);
  open<UIcon_Camp>();
  receive(SP_CAMP_LAST_INFO{._stCampInfo = {.iMyGrade = int(PCCampGrade_4725K::Elder)}});
  click("GetCampGradeBoon");
  frames(4);
  EXPECT_EQ(text("CampGrade_Text", row(0, in<CampGradeBoon>())), tr("SYSTEM.BASIC.BANGPA.GRADE.10"));
  EXPECT_EQ(known<UIcon_Camp>()->InnerCon_CampInfo->InnerCon_CampGradeBoon->list_Grades.chosen(), 8);
}

TEST_F(Field, ACampsRankingIsAskedForUntilItHasCome) {
  me().setPartisan(PCPartisan_4725K::Jeongpa);
  open<UIcon_Camp>();
  for (const bool hasCome : {false, true}) {
    click<UIcon_Camp>("ClickMainTab", 1);
    receive(SP_CAMP_LAST_INFO{});
    EXPECT_TRUE(PlayerControl::IsUILocked()) << "the week isn't what he waits for";
    EXPECT_FALSE(shows("Obj_NoPlaces")) << "nobody knows yet";
    if (hasCome) receive(SP_CAMP_INFO{});
  }
  EXPECT_TRUE(shows("Obj_NoPlaces"));
  click<UIcon_Camp>("ClickMainTab", 1);
  EXPECT_EQ(sentCount<CP_CAMP_IFNO>(), 2) << "for some minutes it stands";
  receive(SP_DISPOSITION_CHANGE{._i32Disposition = 2});
  click<UIcon_Camp>("ClickMainTab", 1);
  EXPECT_EQ(sentCount<CP_CAMP_IFNO>(), 3) << "unless he has changed sides";
}

TEST_F(Field, WhoeverChangesHisCampShowsIt) {
  receive(SP_DISPOSITION_APPEAR{._ui32Fieldunique = me().unique, ._i32Disposition = 2});
  EXPECT_EQ(me().partisan_4725K, PCPartisan_4725K::Sapa);
  receive(SP_DISPOSITION_CHANGE{._i32Result = 1, ._i32Disposition = 1});
  EXPECT_EQ(me().partisan_4725K, PCPartisan_4725K::Sapa) << "a refusal changes nothing";
  NetworkMain::ReQuest_Select_Partisan(7, PCPartisan_4725K::Sapa);
  EXPECT_EQ(sentCount<CP_DISPOSITION_CHANGE>(), 0) << "he is there already";
}

TEST_F(Field, CampsHaveRules) {
  using enum PCPartisan_4725K;
  PC& other = player(8, "임꺽정", {12, 10});
  other.partisan_4725K = Jeongpa;
  const auto allowed = [&](CampRules rule, PCPartisan_4725K camp, DisputeZoneType type = DisputeZoneType::Pk) {
    return CampRulesCheck::RulesCheck(rule, type, camp, &other);
  };
  EXPECT_TRUE(allowed(CampRules::DisputeZone, Jeongpa)) << "the ground is nobody's";
  GameMain::CurMapInfo_Zone = enum_PVP::DisputeGround;
  EXPECT_FALSE(allowed(CampRules::DisputeZone, Jeongpa));
  EXPECT_TRUE(allowed(CampRules::DisputeZone, Sapa));
  EXPECT_TRUE(allowed(CampRules::DisputeZone, Jeongpa, DisputeZoneType::Party));
  EXPECT_FALSE(CampRulesCheck::DisputeZoneCampParty(Sapa, &other));
  GameMain::bCampTimeRemain = true;
  EXPECT_FALSE(allowed(CampRules::CampJoinAndChange, Neutrality));
  GameMain::CurMapInfo_Zone = enum_PVP::NormalGround;
  EXPECT_TRUE(allowed(CampRules::CampJoinAndChange, Neutrality));
  EXPECT_FALSE(allowed(CampRules::Calculate, Neutrality));
  EXPECT_FALSE(allowed(CampRules(5), Neutrality));
}
}  // namespace
