// What makes him stronger by itself, from all sides, and where he reads of it.
#include "features/books/Books.h"
#include "features/guild/GuildMessages.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/draws/Cards.h"
#include "sandbox/game/guild/Guild.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::Way;

void strength(Evening& his) {
  if (!guild::mine()) ways::foundGuild(his);
  for (const char* const words : {"레벨 100", "돈 100000000", "다이아 100000", "아이템 201", "아이템 202"})
    his.order(words);
  ways::arrange(his, [](sandbox::Player& him) {
    for (const int form : {1, 2}) addCopies(him, sandbox::Card::Form, form);
    countCompanions(him, sandbox::Card::Form);
    if (sandbox::Guild* const its = guildOf(him)) its->buffs[1].level = 1, tellBuffs(him);
  });
  his.rest(1);
  constexpr int wholeCollection = 1, ofSwords = 2;
  NetworkMain::SuJibRegist(wholeCollection, ofSwords, 0);
  his.rest(1);
  open(his, enum_UICon::UICon_Fortune, {"FortuneInsert", "RightBtn", "FortuneConfirmed", "RightBtn"});
  his.goHome();
  open(his, enum_UICon::UICon_Transform, {"ListItem_Companion0", "ClickUse"});
  his.goHome();
  open(his, enum_UICon::UICon_Buff, {});
  for (const char* const tab : {"ClickMainTab:0", "ClickMainTab:1", "ClickMainTab:1"}) {
    tap(his, {tab});
    his.rest(0.5);
    for (Control* const one : ways::called("ClickListItem"))
      if (Finger::free(one->object())) his.press(*one), his.rest(0.5);
    if (const SceneObject* const list = his.finger.find("List_Buff")) {
      const Vec2 place = list->screenRect().center();
      his.finger.drag(place, place + Vec2{0, 400}, 0.3);
    }
  }
}

const Way whereTo[] = {{"his strength", strength}};
}  // namespace
