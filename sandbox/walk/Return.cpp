// Company, travels, and the next day.
#include "core/Items.h"
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "core/Skills.h"
#include "core/Wallet.h"
#include "features/chat/Lines.h"
#include "login/scene/LoginUIMnanger.h"
#include "net/NetworkMain.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/UIManager.h"

namespace {
std::string allThatIsHis() {
  std::string all = fmt::format("{} of level {} on {}, quest {}, {} coins, {} gold;", player::name(), player::level(),
                                int(GameMain::MyMapIndex), GameMain::mainQuest.iQuestIndex, int64_t(GameMain::money),
                                int(GameMain::rubies));
  for (const auto& [unique, item] : GameMain::inventoryItems_New)
    all += fmt::format(" {}x{}{}", item.index, item.qtx, GameMain::IsEquiped(unique, false) ? " worn" : "");
  std::map<int, int> skills;  // in whatever order he learnt them
  for (const auto& [index, skill] : GameMain::holdSkill) skills[index] = skill.iSkillLevel;
  for (const auto& [index, level] : skills) all += fmt::format(" skill {}:{}", index, level);
  return all;
}
}  // namespace

void Walk::company() {
  constexpr int town = 1001, charm = 401;
  Finger& f = finger_;
  step("a word to all", [&] {
    const std::string words = "다들 안녕하세요?";
    say(words);
    f.wait("what was said", [&] {
      const auto& lines = UIManager::dic_ChatData;
      return std::any_of(lines.begin(), lines.end(), [&](auto& line) { return line.second.strChat == words; });
    });
    f.rest(1);
  });
  f.back();
  step("back to town", [&] {
    useFromBag(charm);
    arriveAt(town);
  });
  step("on horseback", [&] {
    f.tap("ClickHorseButton");
    f.wait("the horse", [] { return player::rides(); });
    f.rest(1);
    walkOn();
  });
  step("on foot again", [&] {
    f.rest(3);  // horses take their time
    f.tap("ClickHorseButton");
    f.wait("the ground", [] { return !player::rides(); });
    f.rest(0.5);
  });
}

void Walk::comeBack() {
  Finger& f = finger_;
  const std::string before = allThatIsHis();
  step("signed out", [&] {
    f.tap("Click_MainMenu");
    f.waitFor("ClickCharacters");
    f.tap("ClickCharacters");
    answerYes();
    f.wait("the characters", [&] { return GameMain::LoginUIMnanger && f.free("Button_Type1_Connect"); });
    f.rest(2);
    f.text("Text_CharName");
  });
  step("back again", [&] {
    f.tap("Button_Type1_Connect");
    f.wait("the way into the world", [] { return NetworkMain::currentOrder == ProcessOrder::mapLoad; });
    arriveAt(1001);
    const std::string now = allThatIsHis();
    if (now != before) throw Finger::Stuck("not all is as it was. Before: " + before + " Now: " + now);
  });
}
