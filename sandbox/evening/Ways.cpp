// Ways that he takes on purpose, as tapping at random seldom leads there.
#include "core/Party.h"
#include "core/Player.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "features/guild/GuildMessages.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/evening/Evening.h"
#include "ui/framework/UIManager.h"

namespace {
// The free controls whose tap calls one of these operations, with whatever value, or that bear such a name.
std::vector<Control*> called(const std::string& names) {
  const auto isMeant = [&](const std::string& one) { return (" " + names + " ").find(" " + one + " ") != names.npos; };
  const auto calls = [&](const auto& click) {
    return isMeant(click.operation) || isMeant(click.operation.substr(0, click.operation.find(':')));
  };
  std::vector<Control*> all;
  for (Control* one : Scenes::all<Control>(false))
    if ((isMeant(one->object().name) || std::ranges::any_of(one->clicks.fixed, calls)) && Finger::free(one->object()))
      all.push_back(one);
  return all;
}
// One after another, as far as he comes.
void tap(Evening& his, const std::vector<const char*>& names) {
  constexpr double patience = 6;
  for (const char* name : names) {
    std::vector<Control*> all;
    for (const double end = his.time + patience; his.time < end && (all = called(name)).empty();) his.rest(0.1);
    if (all.empty()) return his.did(fmt::format("doesn't find {}", name));
    his.press(*his.oneOf(all));
    his.rest(his.between(0.3f, 1.5f));
  }
}
void open(Evening& his, enum_UICon window, const std::vector<const char*>& taps) {
  UIManager::UIOpen(window);
  his.rest(0.5);
  tap(his, taps);
}

// --- the ways
void dungeon(Evening& his) {
  constexpr const char* goes = "ClickGO ClickGo ChallengeButtonClick ClearRelayFloor ClickSubdue ClickStart RightBtn";
  open(his, enum_UICon::UICon_Dungeon, {"ClickMainTab", "ClickListItem ClickFloor", goes, "RightBtn"});
}
void boss(Evening& his) {
  open(his, enum_UICon::UICon_BossArea_Develop,
       {"OnClickDungeon ClickListItem", "OnClickFloor", "ClickEnter RightBtn"});
}
void guild(Evening& his) {
  if (::guild::mine()) return open(his, enum_UICon::UICon_Munpa, {"ClickMainTab"});
  if (his.happens(50)) return open(his, enum_UICon::UICon_Munpa, {"ClickMunpaBtn", "RightBtn"});
  his.order("레벨 100");
  his.order("돈 1000000");
  his.rest(0.5);
  NetworkMain::MunpaFoundation("새벽문", "누구든 오세요.", {}, his.below(2), 0);
}
void growGuild(Evening& his) { his.order("문파레벨 5"), his.order("문파엽전 1000000"); }
void raid(Evening& his) {
  if (!::guild::mine()) return guild(his);
  growGuild(his);
  open(his, enum_UICon::UICon_Munpa,
       {"ClickMainTab:5 ClickMainTab:7", "ClickListItem", "ClickEnterOrSummon ClickGO RightBtn"});
}
void war(Evening& his) {
  if (!::guild::mine()) guild(his), his.rest(1);
  growGuild(his);
  his.order("공성");
  open(his, enum_UICon::UICon_Castle, {"ClickProclamation", "Buff_Buy_Try", "RightBtn"});
}
void battle(Evening& his) {  // for the castle, among others
  constexpr double begins = 80;
  war(his);
  for (const double end = his.time + begins; his.time < end;) his.act();
  his.order("이동 1004 48 50");
}
void journey(Evening& his) {
  const SamplePlace& place = his.oneOf(samplePlaces());
  if (isOpenCountry(place.index) || meetsOtherServers(place.index))
    his.order(fmt::format("이동 {} {} {}", place.index, 16 + his.below(30), 16 + his.below(30)));
}
void fillBag(Evening& his) {
  for (int kinds = 0; kinds < 130; ++kinds) his.order(fmt::format("아이템 {}", 1 + kinds % 9));
}
void spendAll(Evening& his) { his.order("돈 -2000000000"), his.order("다이아 -2000000000"); }

// With whom he is asked to be, he is.
void company(Evening& his) {
  if (GameMain::dicPartyMember.empty()) tap(his, {"Click_QuestPartyCon:1", "ClickCreateOrInvite", "ClickConfirm"});
  his.rest(5);
  if (!called("ClickConfirm").empty()) tap(his, {"ClickConfirm"});
}

// His account has several.
void otherCharacter(Evening& his) {
  tap(his, {"Click_MainMenu", "ClickCharacters", "RightBtn", "SelectChar", "GameStart"});
}
void otherServer(Evening& his) {
  tap(his, {"Click_MainMenu", "ClickCharacters", "RightBtn", "GoBackServerSelect", "Panel_ServerSelect_Open",
            "ClickServerType:1", "ClickListItem", "Connect"});
}

struct Way {
  const char* name;
  void (*go)(Evening& his);
};
constexpr Way ways[] = {{"a dungeon", dungeon},
                        {"a dungeon", dungeon},
                        {"a boss", boss},
                        {"his guild", guild},
                        {"his guild", guild},
                        {"a raid", raid},
                        {"a war", war},
                        {"company", company},
                        {"company", company},
                        {"a castle's battle", battle},
                        {"another place", journey},
                        {"a full bag", fillBag},
                        {"poverty", spendAll},
                        {"another character", otherCharacter},
                        {"another server", otherServer}};
}  // namespace

void Evening::goSomewhere() {
  const Way& way = oneOf(ways);
  did(fmt::format("--- is on his way to {}", way.name));
  way.go(*this);
}
