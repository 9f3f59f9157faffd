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
    for (const int form : {1, 2})
      cardsOf(him).held[sandbox::Card::Form][form] += 1, tellCopies(him, sandbox::Card::Form, form);
    countCompanions(him, sandbox::Card::Form);
    if (sandbox::Guild* const its = guildOf(him)) its->buffs[1].level = 1, tellBuffs(him);
  });
  his.rest(1);
  constexpr int wholeCollection = 1, ofSwords = 2;
  NetworkMain::SuJibRegist(wholeCollection, ofSwords, 0);
  his.rest(1);
  open(his, enum_UICon::UICon_Fortune, {"FortuneInsert", "RightBtn", "FortuneConfirmed", "RightBtn"});
  his.goHome();
  open(his, enum_UICon::UICon_Buff, {"ClickMainTab:1"});
  for (int pages = 0; pages < 2; ++pages) {
    for (Control* const one : ways::called("ClickListItem"))
      if (Finger::free(one->object())) his.press(*one), his.rest(0.5);
    tap(his, {"ClickMainTab:1"});
    if (const SceneObject* const list = his.finger.find("List_Buff"))
      his.finger.drag(list->screenRect().center(), list->screenRect().center() + Vec2{0, 400}, 0.3), his.rest(1);
  }
}

const Way whereTo[] = {{"his strength", strength}};
}  // namespace
