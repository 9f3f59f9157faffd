// What the game and its operators say in the chat.
#include "core/Buffs.h"
#include "core/Growth.h"
#include "features/chat/Lines.h"
#include "net/packets/Social.h"
#include "support/Field.h"
#include "ui/Toasts.h"
#include "ui/services/NoticeAlarmManager.h"
#include "ui/services/SimpleAlarmManager.h"

namespace {
struct News : Field {
  News() { UIManager::dic_ChatData.clear(); }
  std::vector<std::string> heard() {
    std::vector<std::string> all;
    for (const auto& [key, line] : std::exchange(UIManager::dic_ChatData, {})) all.push_back(line.strChat);
    return all;
  }
  using Lines = std::vector<std::string>;
};

TEST_F(News, WhatOthersAchieveIsToldToAll) {
  struct Case {
    int type, index;
    uint32_t value;
    const char *who, *line;  // none: nothing is said
  };
  for (const Case& one : {Case{4, 301, 0, "황진이", "황진이 님이 <color=#FFFFFF>"}, Case{4, 301, 0, "", "익명 님이 "},
                          Case{14, 301, 3, "황진이", " 3 단계"}, Case{4, 999999, 0, "황진이", nullptr},
                          Case{8, 301, 0, "황진이", nullptr}, Case{99, 301, 0, "황진이", nullptr}}) {
    receive(SP_Chat_System{.iSystemType = one.type, .uIndex = one.index, .uVar1 = one.value, .name = one.who});
    const Lines lines = heard();
    ASSERT_EQ(lines.size(), one.line ? 1u : 0u) << one.type;
    EXPECT_TRUE(!one.line || lines[0].find(one.line) != std::string::npos) << one.type;
    for (const std::string& line : lines) {
      EXPECT_EQ(line.find("<color=") == std::string::npos, line.find("</color>") == std::string::npos) << line;
      EXPECT_EQ(line.find("을(를)"), std::string::npos) << line;
    }
  }
}

TEST_F(News, ABossIsToldWithItsMapAndArea) {
  constexpr int appears = 7, chief = 1005, field = 1002, tile = 20 << 16 | 20;
  receive(SP_Chat_System{.iSystemType = appears, .uIndex = chief, .uVar1 = field, .uVar2 = tile});
  EXPECT_EQ(NoticeAlarmManager::get()->Text_Notice->text, "북한산 산기슭에 도깨비 대장이 나타났습니다!");
}

TEST_F(News, OperatorsReadWhatTheirOrdersHaveDone) {
  const auto answers = [&](SP_GM_Msg reply) {
    receive(reply);
    return heard();
  };
  EXPECT_EQ(answers({.iType = 28}), Lines{"퀘스트 모드 켜짐"});
  EXPECT_EQ(answers({.iType = 33, .iData = 7}), Lines{"테스터_강화 수정 : 7"});
  EXPECT_EQ(answers({.iType = 35, .iData = 99999}), Lines{"세트아이템 획득 : 99999"});
  EXPECT_EQ(answers({.iType = 1, .iData = 999999}), Lines{});
  EXPECT_EQ(answers({.iType = 1, .iFailType = 3}), Lines{"GM 메세지 실패.  - Fail Type : 3 -무게초과"});
  GameMain::dic_GyeongMaek = {{0, {.iGyeongMaek_ReinCount = 2, .iGyeongMaek_OpenCount = 5}}};
  int told = 0;
  const int listener = PlayData::buffsChanged.add([&] { ++told; });
  EXPECT_EQ(answers({.iType = 37, .iData = 3}), Lines{"테스터_경맥단계 수정 : 3"});
  EXPECT_EQ(GameMain::dic_GyeongMaek.at(0).iGyeongMaek_OpenCount, 3);
  EXPECT_FALSE(GameMain::listGyeongMaekAttain.empty());
  EXPECT_EQ(answers({.iType = 27}), Lines{});
  EXPECT_EQ(GameMain::dic_GyeongMaek.at(0).iGyeongMaek_OpenCount, 0);
  EXPECT_TRUE(GameMain::listGyeongMaekAttain.empty());
  EXPECT_EQ(told, 2);
  PlayData::buffsChanged.stop(listener);
  receive(SP_Chat_Notice{.Msg = "곧 점검합니다."});
  EXPECT_EQ(heard(), Lines{"곧 점검합니다."});
  toastGood("저장했습니다.");
  EXPECT_EQ(SimpleAlarmManager_Notice_Management::get()->alarmObj->child("Text")->control->text, "곧 점검합니다.");
  EXPECT_TRUE(SimpleAlarmManager_Notice_Management::get()->alarmObj->activeSelf());
}

TEST_F(News, WhoIsBannedReadsWhyAndHowLong) {
  receive(SP_Chat_Lock{.iChatLockType = 2, ._strChatLockComment = "욕설"});
  frames(4);
  const std::string told = text("Text_Content2");
  EXPECT_NE(told.find("욕설"), std::string::npos) << told;
  EXPECT_NE(told.find("영구 제한"), std::string::npos) << told;
}
}  // namespace
