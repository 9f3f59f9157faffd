// Ways to the castle, to those who fight for it and to the camps.
#include "core/HudHooks.h"
#include "core/Player.h"
#include "features/guild/GuildMessages.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/castle/Siege.h"
#include "ui/framework/UIManager.h"

namespace {
using sandbox::Castle, sandbox::SiegePhase;
using ways::arrange, ways::open, ways::tap, ways::turnTo, ways::Way;

// --- the castle

void leaveGuild(Evening& his) {
  bool isMaster = false;
  arrange(his, [&](sandbox::Player& me) {
    const sandbox::Guild* const its = guildOf(me);
    isMaster = its && its->members.at(me.character).rank == 1;
  });
  if (guild::mine()) NetworkMain::MunpaProcess(0, isMaster ? GuildAct::Dissolve : GuildAct::Leave), his.rest(0.5);
}
void leadGuild(Evening& his) {
  bool leads = false;
  arrange(his, [&](sandbox::Player& me) { leads = sandbox::leads(me); });
  if (leads) return;
  leaveGuild(his);
  ways::foundGuild(his);
}
// His guild holds it, or others do, and his wants it.
void bringToCastle(Evening& his, bool holds) {
  leadGuild(his);
  arrange(his, [&](sandbox::Player& me) {
    const sandbox::Guild* const mine = guildOf(me);
    Castle& castle = castleOf(*me.world);
    for (const sandbox::Guild* const one : guilds(*me.world))
      if (mine && (one == mine) == holds) {
        castle.owner = castle.holder = one->unique;
        break;
      }
  });
  his.order("문파엽전 100000000");
}

void hunt(Evening& his) {
  his.goHome();
  hud::ClickAuto(true);
  for (int looks = 3; looks > 0; --looks) his.rest(5), his.look();
}
void strangeBeasts(Evening& his) {
  static constexpr int kinds[] = {1002, 1003, 1004, 1005, 1007, 1010, 1013, 1101, 1102};
  for (int beasts = 0; beasts < 4; ++beasts) his.order(fmt::format("소환 {} 1", his.oneOf(kinds)));
  hunt(his);
}

// A part of its windows after another. In each he taps around.
struct Part {
  enum_UICon window;
  std::vector<const char*> taps;
};
void lookAt(Evening& his, const std::vector<Part>& parts) {
  for (const Part& one : parts) {
    his.goHome();
    open(his, one.window, one.taps);
    ways::tapAround(his, 10);
  }
}

void castle(Evening& his) {
  using enum enum_UICon;
  const auto begins = [&](SiegePhase phase) {
    bringToCastle(his, true);
    arrange(his, [&](sandbox::Player& me) { castleOf(*me.world).phase = phase, tellWar(*me.world); });
    his.rest(0.5);
  };
  const std::vector<const char*> rates = {"OnClickDeclaer", "OnClick_DefenceCastleTariff"};
  begins(SiegePhase::Taxes);
  lookAt(
      his,
      {{UICon_Siege, rates},
       {UICon_Siege, rates},  // too early
       {UICon_Siege, {"TabClick:3"}},
       {UICon_Munpa, {"ClickMainTab:6", "ClickSubTab:2", "ClickCastleTariff", "ChangeType"}},
       {UICon_Munpa,
        {"ClickMainTab:6", "ClickSubTab:2", "ClickCastleDistribution", "ClickCheckBox", "ClickConfirm", "RightBtn"}}});
  begins(SiegePhase::Declare);
  lookAt(his, {{UICon_Siege, {"OnClickDeclare_Siege", "OnClickGuild OnClickMaster OnClickGuildMember"}},
               {UICon_Siege,
                {"TabClick:1", "OnClickGuild", "OnClickAlliance", "OnClickSupportRequset OnClickSupportCancel"}}});
  begins(SiegePhase::Taxes);
  his.goHome();
  open(his, UICon_Siege, {"TabClick:3", "Request_Warp"});  // to the beasts of its court
  his.rest(4);
  hunt(his);
  arrange(his, [](sandbox::Player& me) { ways::fell(me); });
  lookAt(his, {{UICon_Siege, {"TabClick:3"}}});  // who has killed them
}
void declaration(Evening& his) {
  bringToCastle(his, false);
  arrange(his, [](sandbox::Player& me) { sandbox::hastenSiege(*me.world, 60); });
  his.rest(0.5);
  lookAt(his, {{enum_UICon::UICon_Siege, {"OnClickDeclaer", "SiegeDeclare_Start"}},
               {enum_UICon::UICon_Siege, {"OnClickDeclaer", "SiegeDeclare_Cancel"}},
               {enum_UICon::UICon_Castle, {"ClickProclamation"}}});
}

void fell(Evening& his, int kind) {
  arrange(his, [=](sandbox::Player& me) { ways::fell(me, kind); });
}
void battle(Evening& his) {
  constexpr double minutes = 2.5, ends = 101;  // and soon all are sent home
  constexpr int firstBeast = 994, keep = 1204;
  constexpr const char* panel = "CurCastleWar_State OnClickFindPath ClickCastleRanking";
  const bool defends = his.happens(50);
  bringToCastle(his, defends);
  arrange(his, [&](sandbox::Player& me) {
    sandbox::hastenSiege(*me.world, minutes);
    if (const sandbox::Guild* const mine = guildOf(me); mine && !defends)
      castleOf(*me.world).declared = {{mine->unique, 1'000'000}};
    endDeclarations(*me.world);
  });
  const double begins = his.time;
  his.rest(1);
  if (his.happens(50))
    open(his, enum_UICon::UICon_Siege, {"TabClick:2", "OnClickWarp_Request"});
  else
    open(his, his.happens(50) ? enum_UICon::UICon_Castle : enum_UICon::UICon_QuickCastle,
         {"ClickProclamation ClickAdmission"});
  his.rest(12);
  his.others().let("comes to him");
  arrange(his, [](sandbox::Player& me) {  // one of them is ahead of him
    const Castle& castle = castleOf(*me.world);
    for (sandbox::Player* const other : castle.field ? castle.field->players() : std::vector<sandbox::Player*>())
      if (other != &me) return ways::fell(*other, firstBeast);
  });
  const auto fights = [&] {
    his.goHome();
    hud::ClickAuto(true);
    his.rest(5);
    tap(his, {panel, panel});
    open(his, his.happens(50) ? enum_UICon::UICon_QuickCastle : enum_UICon::UICon_Siege,
         {"ClickTopWarp TabClick:2", "OnClickWarp", "OnClickWarp_Request"});
  };
  fights();
  his.order("사망");
  his.rest(2);
  tap(his, {"ClickResurrection", "OnClickWarp", "OnClickWarp_Request"});
  his.rest(3);
  fell(his, firstBeast + 1 + his.below(3));
  fights();
  if (!defends) fell(his, keep);
  fights();
  his.goHome();
  his.rest(begins + ends - his.time);
  tap(his, {"OnClickCastle_Escape", "RightBtn"});
}

// --- the camps

void camp(Evening& his) {
  if (player::camp() == PCPartisan_4725K::Neutrality) {
    leaveGuild(his);
    his.order("이동 1001 64 69");
    his.rest(4);
    turnTo(his, 61);
    for (int taps = 0; taps < 4 && his.finger.free("_Button_Next_Talk_BackGround"); ++taps)
      tap(his, {"_Button_Next_Talk_BackGround"});
    tap(his, {"ClickJeongPa ClickSaPa", "RightBtn"});
    his.rest(0.5);
  }
  lookAt(his, {{enum_UICon::UICon_Camp, {"ClickMainTab:1"}}, {enum_UICon::UICon_Camp, {}}});
}

const Way whereTo[] = {{"his castle", castle, 2},
                       {"a war", declaration},
                       {"a castle's battle", battle, 2},
                       {"his camp", camp},
                       {"strange beasts", strangeBeasts}};
}  // namespace
