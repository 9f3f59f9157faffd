#include "core/Filming.h"
#include "core/Skills.h"
#include "features/chat/UICon_Chat.h"
#include "net/packets/Social.h"
#include "support/Field.h"
#include "ui/hud/HudPanel.h"
#include "world/characters/PC.h"

namespace {
struct Operators : Field {
  Operators() { open<UICon_Chat>(); }
  std::string order(const std::string& line) {  // the last message, and how many there were
    forgetSent();
    write("Chatting_InputField", line);
    shown<UICon_Chat>()->SendChat();
    EXPECT_EQ(control("Chatting_InputField")->text, "");
    const int count = sentCount<CP_GM_Msg>();
    if (count == 0) return "nothing";
    const auto last = sent<CP_GM_Msg>();
    return fmt::format("{} {} {} {}{}", last.iType, last.iIndex, last.iCnt, last.iCnt2,
                       count > 1 ? fmt::format(" of {}", count) : "");
  }
};

TEST_F(Operators, TheirLinesBecomeOrders) {
  GameMain::holdSkill[1] = {.iSkillIndex = 1, .iSkillLevel = 1};
  const std::pair<const char*, const char*> cases[] = {
      {"/GM 힘 10", "3 10 0 -1"},
      {"/gm 힘 10 5", "3 10 1 -1"},
      {"/운영자 힘 10 열", "3 10 0 -1"},
      {"/GM 힘", "nothing"},
      {"/GM 레벨 0", "12 1 -1 -1"},
      {"/GM level 12000", "12 9999 -1 -1"},
      {"/GM 나이 5", "21 18 -1 -1"},
      {"/GM 돈 3000000000", "nothing"},
      {"/GM 돈 2100000000", "10 2000000000 -1 -1"},
      {"/GM 마패 하나", "87 0 -1 -1"},
      {"/GM 쟁탈리젠시간", "66 60 -1 -1"},
      {"/GM 수련장주인", "54 -1 -1 -1"},
      {"/GM 수련장등급 3", "55 3 -1 -1"},
      {"/GM 점령전워프", "nothing"},
      {"/GM 점령전워프 x", "205 0 -1 -1"},
      {"/GM 점령전진행 x", "215 0 -1 -1"},
      {"/GM 세율변경 15 3 9", "64 10 3 5"},
      {"/GM 세율변경 15 3", "nothing"},
      {"/GM 던전시간 1 2 셋", "95 0 0 0"},
      {"/GM 문파엽전 x", "25 -1 0 0"},
      {"/GM 공성", "-1 -1 -1 -1 of 2"},
      {"/GM 그런건없다 1", "-1 -1 -1 -1"},
      {"/GM  힘 10", "-1 -1 -1 -1"},
      {"/GM 아이템 작은_생명_물약", "1 301 1 0"},
      {"/GM 아이템 301 50", "1 301 50 -1"},
      {"/GM 아이템 101 1 1", "1 101 1 1"},
      {"/GM 아이템 없는_것", "nothing"},
      {"/GM 다중아이템 101 3", "1 101 1 -1 of 3"},
      {"/GM 다중아이템 101 2000000000", "1 101 1 -1 of 100"},
      {"/GM 다중아이템 101 0", "nothing"},
      {"/GM 워프 1001 1024 0", "2 1001 1024 0"},
      {"/GM 워프 1001 1025 0", "nothing"},
      {"/GM 워프 77 10 10", "nothing"},
      {"/GM 스킬레벨 일섬 2", "18 1 2 -1"},
      {"/GM 스킬레벨 일섬 99", "nothing"},
      {"/GM 스킬경험치 1 250", "19 1 100 -1"},
      {"/GM 스킬경험치 2 50", "nothing"},
      {"/GM 변신 0", "nothing"},
      {"/GM 변신 99", "nothing"},
      {"/GM 시간 3일 50시", "23 4 26 0"},
      {"/운영자 시간 150분", "23 0 1 90"},
      {"/GM 시간 -150분", "23 0 -1 -90"},
      {"/GM 시간 0일", "nothing"},
      {"/GM 공성세팅 2027/3/14/20/30", "222 2027314 2030 -1"},
      {"/GM 찾기 1", "-1 -1 1 -1"},
  };
  for (const auto& [line, sent] : cases) EXPECT_EQ(order(line), sent) << line;
  EXPECT_TRUE(order("/GM 굿스터프").starts_with("-1 -1 -1 -1 of ")) << "many at once";
}

TEST_F(Operators, FilmTheWorldAlone) {
  const auto seesHimself = [&] { return me()._ModelSocket->_Model->isDrawn(); };
  const auto seesScreens = [] { return UIManager::UIParent[0]->placement.position.x == 0; };
  BaseScreenUI::build();
  chat::operatorCommand("/GM 촬영4");
  EXPECT_EQ(sentCount<CP_GM_Msg>(), 0) << "he has yet to show that he is one";
  receive(SP_GM_Msg{.iType = 28});
  chat::operatorCommand("/GM 촬영3");
  EXPECT_FALSE(seesHimself());
  EXPECT_TRUE(seesScreens());
  chat::operatorCommand("/GM 촬영4");
  frames(2);
  EXPECT_FALSE(seesHimself() || seesScreens() || shown<UICon_Chat>());
  Scenes::find("Button_MainUIOn")->control->click();
  frames(2);
  EXPECT_TRUE(seesHimself() && seesScreens());
  chat::operatorCommand("/GM 촬영1");
  BaseScreenUI::remove();
  frames(1);
  EXPECT_FALSE(GameMain::films(Film::NoWords)) << "the next character hears everybody";
}
}  // namespace
