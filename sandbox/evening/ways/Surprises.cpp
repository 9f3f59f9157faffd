// What the server does to him and to those around him on the fields: they are thrown back, leap, change, are blessed.
#include "core/Player.h"
#include "features/guild/GuildMessages.h"
#include "net/packets/Beasts.h"
#include "net/packets/Combat.h"
#include "net/packets/Field.h"
#include "net/packets/Guild.h"
#include "net/packets/Player.h"
#include "net/packets/Rivals.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/draws/Cards.h"
#include "ui/framework/UIManager.h"

namespace {
using sandbox::Beast, sandbox::Person, sandbox::Thing;
using ways::arrange, ways::tap, ways::turnTo, ways::Way;

// --- somebody is moved

constexpr int pushed = 1, leaps = 3;
template <class News>
void move(sandbox::Player& him, Thing& one, News news) {
  const Cell to = him.field->free({one.at.x + 2, one.at.y + 1});
  if constexpr (requires { news._poition; })
    news._poition = news._TargetPoition = sandbox::packed(to);
  else
    news._position = sandbox::packed(to);
  him.field->move(one, to, [&](sandbox::Player& who) { who.send(news); });
  if (&one != him.body()) return;
  him.me().x = to.x, him.me().y = to.y;
  him.send(news);
  him.field->look(him);
}
void moveAll(sandbox::Player& him, int how) {
  if (!him.field) return;
  for (Beast* const one : him.field->all<Beast>())
    if (one->kind.isBeast() && him.sees.contains(one->unique))
      move(him, *one, SP_NPCMove{.dwFieldUnique = one->unique, ._NpcIndex = one->kind.index, ._i32Type = how});
  for (Person* const one : std::vector(him.field->people()))
    if (one->alive()) move(him, *one, SP_Move{.dwFieldUnique = one->unique, ._i32Type = how});
}

// Blows and lights are over in a moment.
void watch(Evening& his) {
  for (int looks = 0; looks < 4; ++looks) his.rest(0.1), his.look();
}

// --- what becomes of them

void strange(sandbox::Player& him, Beast& beast) {
  constexpr int another = 1003, hasty = 200;
  him.send(SP_AttackSpeed{.uFieldUnique = beast.unique, .iDetail = hasty});
  him.send(SP_REGIST_UI{._i32FieldUnique = beast.unique});
  him.send(SP_NPC_CHANGE{.dwFieldUnique = beast.unique, ._NpcIndex = another});
  him.send(SP_STIFFNESS{._dwFieldUnique = beast.unique, ._dwAttackerFieldUnique = him.character});
}
void known(sandbox::Player& him, Person& other) {
  him.send(SP_AttackSpeed{.uFieldUnique = other.unique, .iDetail = 150});
  him.send(SP_Self_Defence_Appear{._uin32FieldUnique = other.unique, ._uin32ResetSecond = 5000});
  him.send(SP_MUNPA_SYMBOL_APPEAR{._dwFieldUnique = other.unique, ._stSymbolInfo = {._i32SymbolIndex = 2}});
}

// He is promoted, and looks as before: this server knows no grades.
void rise(sandbox::Player& him) {
  const int body = him.me().model;
  him.tellAll(SP_CHARACTER_UPGRADE{._ui32Fieldunique = him.character, ._i32PcIndex = body, ._i32OriginPcIndex = body});
  him.send(SP_VILLAIN_DEBUFF_INFO{});
}

void surprises(Evening& his) {
  his.order("이동 1002 40 60");
  his.rest(4);
  his.order(fmt::format("레벨 {}", player::level() + 1));
  his.rest(0.1);
  watch(his);
  his.order(fmt::format("소환 {} 3", 1001 + his.below(7)));
  his.others().let("comes to him");
  his.rest(1);
  for (const int how : {pushed, leaps}) {
    arrange(his, [&](sandbox::Player& him) { moveAll(him, how); });
    his.rest(0.45);
    his.look();
    his.rest(3);
  }
  arrange(his, [&](sandbox::Player& him) {
    if (!him.field) return;
    for (Beast* const one : him.field->all<Beast>())
      if (him.sees.contains(one->unique)) strange(him, *one);
    for (Person* const one : him.field->people())
      if (him.sees.contains(one->unique)) known(him, *one);
    him.send(SP_STIFFNESS{._dwFieldUnique = him.character});
    him.send(SP_VILLAIN_DEBUFF_INFO{._i32VillainDeBuffIndex = 1});
  });
  watch(his);
  his.rest(6);
  arrange(his, rise);
  his.rest(2);
}

// Who has spoken with her is blessed for a while.
void blessing(Evening& his) {
  constexpr int shaman = 66;
  his.order("이동 1001 62 54");
  his.rest(4);
  turnTo(his, shaman);
  for (int taps = 0; taps < 6 && his.finger.free("_Button_Next_Talk_BackGround"); ++taps)
    tap(his, {"_Button_Next_Talk_BackGround"});
  his.rest(2);
}

// One after another walks beside him.
void beasts(Evening& his) {
  constexpr int calls = 1, kinds = 9;
  arrange(his, [](sandbox::Player& him) {
    for (int beast = 1; beast <= kinds; ++beast) addCopies(him, sandbox::Card::Beast, beast);
  });
  his.rest(0.5);
  for (int beast = 1; beast <= kinds && Evening::onMap(); ++beast) {
    arrange(his, [&](sandbox::Player& him) {
      const CP_SINSUSELECT call{.i32Type = calls, .i32SinsuIndex = beast};
      sandbox::OnRequest::find(call.protocolId)->answer(him, call);
    });
    his.rest(1.5);
    his.look();
  }
}

// His guild's flag flies behind him when he rides.
void flag(Evening& his) {
  if (!guild::mine()) ways::foundGuild(his);
  his.order("문파레벨 5");
  his.rest(0.5);
  ways::open(his, enum_UICon::UICon_Mapae, {"ClickMainTab:3", "ClickFlagVisible"});
  his.rest(0.5);
  his.goHome();
  tap(his, {"ClickHorseButton"});
  his.rest(3);
  his.look();
}

// To the valley behind the hills, where clouds and snow lie.
void valley(Evening& his) {
  his.order("이동 1002 60 212");
  his.rest(4);
  his.look();
  ways::tapAround(his, 4);
  his.look();
}

const Way whereTo[] = {{"surprises", surprises, 2},
                       {"a blessing", blessing},
                       {"his beasts", beasts},
                       {"his flag", flag},
                       {"the valley", valley}};
}  // namespace
