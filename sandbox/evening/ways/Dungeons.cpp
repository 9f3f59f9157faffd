// Dungeons that he wins, alone and with others.
#include "core/PlayerState.h"
#include "engine/ui/Control.h"
#include "features/guild/GuildMessages.h"
#include "net/packets/Dungeons.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Player.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::Way;

void fellAll(Evening& his) {
  his.did("--- he fells all that fight him");
  ways::arrange(his, [](sandbox::Player& him) { ways::fell(him); });
}
void win(Evening& his) {
  his.rest(6);
  for (int waves = 4; waves > 0 && !isOpenCountry(GameMain::MyMapIndex); --waves) {
    if (his.happens(10)) his.order("사망");
    fellAll(his);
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
// Against a boss who has to be found first, or lasts long.
void longFight(Evening& his) {
  his.order("레벨 100");
  open(his, enum_UICon::UICon_Dungeon,
       {"ClickMainTab:4 ClickMainTab:7", "ClickListItem", "ClickGO ClickGo ClickStart OnClickDungeon", "RightBtn"});
  win(his);
  his.rest(20);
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
  ways::arrange(his, [](sandbox::Player& him) { him.send(SP_PARTY_DUNGEON_CLEAR{}); });  // soon they are led on
  his.rest(6);
}

// Up the tower, as long as he likes; what he has climbed is swept without a fight.
void tower(Evening& his) {
  his.order("레벨 100");
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab:3"});
  if (his.happens(50)) tap(his, {"ClickTab:1"});
  tap(his, {"ClickGo ClickSubdue"});
  his.rest(0.5);
  if (his.happens(60) && his.finger.free("Check")) tap(his, {"Click_CheckBox"});  // on and on, by himself
  tap(his, {"RightBtn ConfirmButton Button_Confirm"});
  win(his);
  if (!ways::called("ClickQuit ClickAccept").empty())
    his.happens(50) ? tap(his, {"ClickNext ClickQuit ClickAccept"}) : his.rest(12);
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
// Its master opens it for all of them.
void dungeonOfGuild(Evening& his) {
  if (!guild::mine()) ways::foundGuild(his);
  his.order("문파레벨 5"), his.order("레벨 100");
  open(his, enum_UICon::UICon_Munpa, {"ClickMainTab:7", "ClickListItem", "ClickGO"});
  his.rest(2);
  if (!ways::called("ClickGO").empty()) tap(his, {"ClickGO"});
  win(his);
}
void cave(Evening& his) {
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab:11", "ChallengeButtonClick"});
  win(his);
  tap(his, {"RetryButtonClick NextButtonClick", "RightBtn"});
  win(his);
  tap(his, {"OutButtonClick", "RightBtn"});
}

const Way whereTo[] = {{"a victory", victory, 2},  {"a shared victory", sharedVictory},
                       {"the tower", tower},       {"a dungeon of the day", dungeonOfDay},
                       {"the cave", cave},         {"a dungeon of his guild", dungeonOfGuild},
                       {"a long fight", longFight}};
}  // namespace
