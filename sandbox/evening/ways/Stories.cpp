// What he is told and asked: talk, operators' orders, quests, dungeons that he wins, books that he fills.
#include "core/Player.h"
#include "core/PlayerState.h"
#include "core/Quests.h"
#include "data/quests/TextData_QuestInfo.h"
#include "engine/draw/Input.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "features/chat/UICon_Chat.h"
#include "net/packets/Quests.h"
#include "net/packets/Social.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Rows.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::Way;

void write(Evening& his, const char* field, std::string text) {
  tap(his, {field});
  Input::feed({.kind = InputKind::Text, .text = std::move(text)});
  his.rest(0.1);
}

// He is one himself.
void orders(Evening& his) {
  static const std::vector<std::string> words = [] {
    std::vector<std::string> all = chat::operatorCommands();
    std::erase_if(all, [](const std::string& one) {  // developers' windows, and what needs more than numbers
      return one == "디버그" || one == "관측창" || one == "시간" || one == "레벨" || one == "이동" || one == "워프" ||
             one.starts_with("촬영");
    });
    return all;
  }();
  static constexpr const char* whole[] = {"공지 곧 점검이 있습니다.", "시간 1일 30시 150분", "공성세팅 2027/3/14/20/30",
                                          "이동 1001 60 62"};
  open(his, enum_UICon::UICon_Chat, {});
  for (int left = 12; left > 0; --left) {
    std::string line = his.happens(10) ? his.oneOf(whole) : his.oneOf(words);
    for (int numbers = 3; numbers > 0; --numbers) line += fmt::format(" {}", 1 + his.below(5));
    his.did("orders " + line);
    write(his, "Chatting_InputField", "/GM " + line);
    tap(his, {"SendChat"});
  }
}

// Everybody hears who has got what, and what others show in the chat can be tapped.
void rumours(Evening& his) {
  GameServer& all = his.device.game();
  open(his, enum_UICon::UICon_Chat, {});
  for (int type = 1; type <= 17; ++type) {
    constexpr int bossAppears = 7;
    const int what = 1 + his.below(9);
    all.send(SP_Chat_System{.iSystemType = type,
                            .uIndex = type == bossAppears ? 1000 + what : what,
                            .uVar1 = uint32_t(type == bossAppears ? 1002 : his.below(10)),
                            .name = "갑돌이"});
  }
  const FieldId speaker(900u);
  for (int times = 8; times > 0; --times) {
    if (his.happens(50))
      all.send(SP_Chat{.uDetail = 1,
                       .uFieldUnique = speaker,
                       ._ui32Position = 40u << 16 | 40,
                       ._ui32MapIndex = 1002,
                       .Name = "갑돌이",
                       .Msg = "이리 오시오!"});
    else
      all.send(SP_CHAT_ITEM{.uDetail = 1,
                            .uFieldUnique = speaker,
                            .Name = "갑돌이",
                            .Msg = "이것 보시오!",
                            .stLinkedItem = {.iIndex = 101}});
    his.rest(0.5);
    std::vector<ListItem_Chat*> lines = Scenes::all<ListItem_Chat>(false);
    if (lines.empty()) return;
    const auto height = [](ListItem_Chat* one) { return one->object().screenRect().y; };
    his.press((*std::ranges::min_element(lines, {}, height))->Text_Chat.control());
    his.rest(0.5);
    if (his.happens(70)) his.tapSomething();
  }
}

// What the operator lets him do at once.
void helped(Evening& his, const char* what, void (*done)(sandbox::Player& him)) {
  his.did(std::string("--- ") + what);
  ways::arrange(his, [done](sandbox::Player& him) {
    if (him.body()) done(him);
  });
}

// --- dungeons

void fellAll(sandbox::Player& him) {
  for (sandbox::Beast* const one : him.field->all<sandbox::Beast>())
    if (one->kind.isBeast() && one->hp > 0) wound(*one, *him.body(), one->hp), die(*one, *him.body(), 0);
}
void win(Evening& his) {
  his.rest(6);
  for (int waves = 4; waves > 0 && !isOpenCountry(GameMain::MyMapIndex); --waves) {
    if (his.happens(10)) his.order("사망");
    helped(his, "he fells all that fight him", fellAll);
    his.rest(4);
    his.act();
  }
}
void victory(Evening& his) {
  constexpr const char* chooses = "ClickGO ClickGo ClickStart OnClickDungeon ClickDifficulty ClickFloor OnClickFloor";
  constexpr const char* goes = "ClickGO ClickGo ClickStart OnClickDungeon StartPartyDungeon RightBtn";
  his.order("레벨 100");
  his.order("아이템 5002 20");  // tickets
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab", "ClickListItem", chooses, goes, "StartPartyDungeon RightBtn"});
  win(his);
}
void sharedVictory(Evening& his) {
  his.order("레벨 100");
  his.order("아이템 5002 20");
  for (const char* deed : {"founds a party", "invites him"}) his.others().let(deed), his.rest(0.5);
  tap(his, {"ClickConfirm"});
  his.rest(1);
  his.others().let("gets the party ready for a dungeon");
  tap(his, {"Accept"});
  his.others().let("goes into the dungeon");
  win(his);
}

// Up the tower, as long as he likes; what he has climbed is swept without a fight.
void tower(Evening& his) {
  his.order("레벨 100");
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab:3"});
  if (his.happens(50)) tap(his, {"ClickTab:1"});
  tap(his, {"ClickGo ClickSubdue"});
  his.rest(0.5);
  if (his.happens(60) && his.finger.free("CheckBox")) tap(his, {"CheckBox"});
  tap(his, {"RightBtn ConfirmButton Button_Confirm"});
  win(his);
  his.goHome();
  open(his, enum_UICon::UICon_Dungeon,
       {"ClickMainTab:3", "ListItem_InfinityTower0", "ClickSubdue", "ClickPlus", "ConfirmButton"});
}
// Some are open to him once a day.
void dungeonOfDay(Evening& his) {
  his.order("레벨 100"), his.order("돈 10000");
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab:10", "ClickListItem", "OnClickFloor", "OnClickDungeon"});
  win(his);
}
void cave(Evening& his) {
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab:11", "ChallengeButtonClick"});
  win(his);
  tap(his, {"RetryButtonClick NextButtonClick", "RightBtn"});
  win(his);
  tap(his, {"OutButtonClick", "RightBtn"});
}

// --- quests and books

void workAllDay(sandbox::Player& him) {
  constexpr int enough = 100;
  for (const auto& [beast, row] : sandbox::rows("NPCInfo")) did(him, GoalType::Kill, beast, enough);
  for (const auto& [item, row] : sandbox::rows("ItemInfo"))
    for (const GoalType deed : {GoalType::Get, GoalType::Use, GoalType::Buy}) did(him, deed, item, enough);
}
void deeds(Evening& his) {
  his.order("레벨 100");
  const bool ofRegions = his.happens(50);
  open(his, enum_UICon::UICon_Quest,
       {ofRegions ? "ClickMainTab:2" : "ClickMainTab", "ClickListItem", "ClickFuntionButton ClickConfirm",
        "RightBtn Click_Confirm Click_RightBtn"});
  his.rest(1);
  helped(his, "he works all day", workAllDay);
  his.order("퀘스트완료");
  his.rest(3);
  his.goHome();
  if (ofRegions)
    open(his, enum_UICon::UICon_Quest, {"ClickMainTab:2", "Click_RewardAll"});
  else if (his.happens(50))
    open(his, enum_UICon::UICon_Mission, {"ClickMainTab", "Click_Reward", "OnClick_All_Reward"});
  else
    open(his, enum_UICon::UICon_Quest,
         {"ClickMainTab", "ClickListItem", "ClickFuntionButton ClickConfirm Click_RewardAll"});
}
// The server gives several rewards at once; then the day is over, or the week or month with it.
void newDay(Evening& his) {
  if (his.happens(50)) open(his, enum_UICon::UICon_Mission, {"ClickMainTab"});
  helped(his, "he works all day", workAllDay);
  his.rest(2);
  SP_ACHIEVE_REWARD rewards;
  size_t place = 0;
  for (const auto& [mission, its] : GameMain::dicQuest_Achieve)
    if (its.IsClear && !its.bReward && place < rewards.iIdx.size()) rewards.iIdx[place++] = mission;
  ways::arrange(his, [&](sandbox::Player& him) { him.send(rewards); });
  his.rest(2);
  ways::arrange(his, [&](sandbox::Player& him) { him.send(SP_Quest_Init{.m_byInterval = uint8_t(1 + his.below(3))}); });
  his.rest(2);
}

// People in the village ask for help, too; what he can't do he gives up.
void help(Evening& his) {
  struct Asks {
    int who, x, y;
  };
  static constexpr Asks all[] = {{2, 61, 67}, {32, 61, 63}, {37, 67, 68}};
  for (const char* const words : {"레벨 100", "메인퀘스트 15"}) his.order(words);
  for (const Asks& one : all) {
    his.order(fmt::format("이동 1001 {} {}", one.x, one.y - 1));
    his.rest(5);
    ways::turnTo(his, one.who);
    for (int words = 8; words > 0; --words, his.rest(1))
      for (const char* const answer : {"SelectFuntion", "ClickSkip", "Click_Confirm"})
        if (!ways::called(answer).empty()) {
          tap(his, {answer});
          break;
        }
    his.goHome();
  }
  if (his.happens(70)) helped(his, "he works all day", workAllDay);
  open(his, enum_UICon::UICon_Quest, {"ClickMainTab:1", "ListItem_Quest0", "ClickFuntionButton"});
  his.rest(5);
  his.goHome();
  open(his, enum_UICon::UICon_Quest, {"ClickMainTab:1", "ListItem_Quest0", "ClickCancleButton"});
}
void trophies(Evening& his) {
  his.order("가방초기화");
  for (const SampleRow& entry : sandbox::rowsOf("MonsterDogamList"))
    his.order(fmt::format("아이템 {} {}", entry.number("countItem"), entry.number("needed")));
  open(his, enum_UICon::UICon_Book_NPC, {"ButtonClickSubTab"});
  for (int entries = 5; entries > 0; --entries)
    tap(his, {"ClickMonster", "ClickCollectOrReceiveBtn", "ClickCollectOrReceiveBtn", "RightBtn OnClickBackGround"});
  tap(his, {"ClickReceiveGroupReward"});
}

// --- letters

void letter(Evening& his) {
  his.order("돈 100000");
  open(his, enum_UICon::UICon_Mail, {"ClickTab:2"});
  for (const char* field : {"InputContainer_Receiver", "InputContainer_Title", "InputContainer_Content"})
    write(his, field, "나리");
  tap(his, {"ClickSend", "Button_Confirm"});
  his.others().let("writes");
  tap(his, {"ClickTab:1", "NoteRead", "ClickDel ClickBack ClickReply ClickBlock"});
}
// Whoever talks too much has to be silent for a while.
void chatterbox(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {"DropDown_ChatType", "Item 0 Item 1 Item 2 Item 3 Item 4"});
  for (int lines = 2 + his.below(12); lines > 0; --lines) {
    if (his.happens(20)) tap(his, {"RegistHrfCurPosTP"});
    write(his, "Chatting_InputField", "나리");
    tap(his, {"SendChat"});
  }
}

const Way whereTo[] = {{"an operator's work", orders},
                       {"rumours", rumours},
                       {"a victory", victory, 2},
                       {"a shared victory", sharedVictory},
                       {"the tower", tower},
                       {"a dungeon of the day", dungeonOfDay},
                       {"the cave", cave},
                       {"deeds", deeds, 2},
                       {"people who need help", help},
                       {"a new day", newDay},
                       {"trophies", trophies},
                       {"a letter", letter},
                       {"idle talk", chatterbox}};
}  // namespace
