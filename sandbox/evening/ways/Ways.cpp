// Ways that he takes on purpose, as tapping at random seldom leads there.
#include "core/Party.h"
#include "core/Player.h"
#include "core/Quests.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "engine/world/Camera.h"
#include "features/exchange/UICon_Exchange.h"
#include "features/guild/GuildMessages.h"
#include "features/guild/marks/ReadyMarks.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/tutorial/TutorialEditor.h"
#include "net/packets/Social.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/evening/Fingers.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Beasts.h"
#include "sandbox/game/Player.h"
#include "sandbox/game/guild/Guild.h"
#include "ui/framework/ListItem.h"
#include "ui/framework/UIManager.h"
#include "world/characters/NpcKind.h"
#include "world/objects/FieldObjectManage.h"

std::vector<Control*> ways::called(const std::string& names) {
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
void ways::tap(Evening& his, const std::vector<const char*>& names) {
  constexpr double patience = 6;
  for (const char* name : names) {
    if (name != names[0]) his.rest(his.between(0.3f, 1.5f));
    std::vector<Control*> all;
    for (const double end = his.time + patience; his.time < end && (all = called(name)).empty();) his.rest(0.1);
    if (all.empty()) return his.did(fmt::format("doesn't find {}", name));
    his.press(*his.oneOf(all));
  }
}
void ways::open(Evening& his, enum_UICon window, const std::vector<const char*>& taps) {
  if (UIManager::ExitMessage && UIManager::ExitMessage->activeInScene()) his.finger.back();  // he stays
  UIManager::UIOpen(window);
  his.rest(0.5);
  tap(his, taps);
}
void ways::tapAround(Evening& his, int times) {
  while (times-- > 0) his.tapSomething(), his.rest(his.between(0.1f, 1));
}
void ways::foundGuild(Evening& his) {
  his.order("레벨 100");
  his.order("돈 1000000");
  arrange(his, [](sandbox::Player& me) { waitsNoMore(me.me()); });
  his.rest(0.5);
  NetworkMain::MunpaFoundation(fmt::format("새벽{}문", his.below(1000)), "누구든 오세요.", ReadyMarks::at(1),
                               his.below(2), 0);
  his.rest(0.5);
}
void ways::arrange(Evening& his, const std::function<void(sandbox::Player& him)>& how) {
  his.device.game().with([&, name = player::name()](sandbox::World& world) {
    const sandbox::Character* const me = world.named(name);
    sandbox::Player* const player = me ? world.playerOf(me->unique) : nullptr;
    if (player && player->inWorld) how(*player);
  });
}
void ways::fell(sandbox::Player& him, int kind) {
  using sandbox::Beast;
  std::vector<sandbox::Number> all;
  for (const Beast* const one : him.field ? him.field->all<Beast>() : std::vector<Beast*>())
    if (kind ? one->kind.index == kind : one->kind.isBeast()) all.push_back(one->unique);
  for (const sandbox::Number which : all)  // one may take others with it
    if (Beast* const one = him.field && him.body() ? him.field->find<Beast>(which) : nullptr; one && one->hp > 0)
      wound(*one, *him.body(), one->hp), die(*one, *him.body(), 0);
}
void ways::turnTo(Evening& his, int kind) {
  Ref<Clickable> who;
  FieldObjectManage::each([&](Clickable& one) {
    const auto* const its = dynamic_cast<const NpcKind*>(&one);
    if (its && its->Index() == kind) who = one;
  });
  const Camera* const camera = Camera::main();
  if (!who || !camera) return his.did("doesn't find whom he looks for");
  for (int taps = 0; taps < 2 && who && his.atHome(); ++taps) {  // the first one may only pick him
    his.press(camera->toViewport(who->GetObjChildEffect(SKILL_EFFECT_POS::CENTER).position()) * Screen::size());
    his.rest(0.5);
  }
}

namespace {
using ways::called, ways::foundGuild, ways::open, ways::tap, ways::Way;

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
  foundGuild(his);
}
void growGuild(Evening& his) { his.order("문파레벨 5"), his.order("문파엽전 1000000"); }
void raid(Evening& his) {
  if (!::guild::mine()) return guild(his);
  growGuild(his);
  open(his, enum_UICon::UICon_Munpa,
       {"ClickMainTab:5 ClickMainTab:7", "ClickListItem", "ClickEnterOrSummon ClickGO RightBtn"});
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

// Who taps a line means whoever said it, whatever is said meanwhile.
void chatter(Evening& his) {
  open(his, enum_UICon::UICon_Chat, {});
  const auto somebodySpeaks = [&] {
    static constexpr const char* names[] = {"갑돌이", "나리", "다래"};
    const int who = his.below(3);
    his.device.game().send(SP_Chat{.uDetail = 1,
                                   .uFieldUnique = FieldId(uint32_t(900 + who)),
                                   .Name = names[who],
                                   .Msg = his.happens(50) ? "사시오!" : "買賣! 😀"});
    his.finger.frame();
  };
  for (int lines = 10; lines > 0; --lines) somebodySpeaks();
  his.look();
  for (int taps = 2 + his.below(6); taps > 0; --taps) {
    std::vector<Control*> lines = called("ListItem_Chat");
    if (lines.empty()) return;
    const SceneObject& line = his.oneOf(lines)->object();
    const std::string said = line.descendant("Text_CharName")->control->text;
    {
      const fingers::Another finger(his, 1, line.screenRect().center());
      for (int lines = his.below(4); lines > 0; --lines) somebodySpeaks();
    }
    his.rest(0.3);
    const SceneObject* const opened = his.finger.find("Text_SeletedUser");
    if (opened && !said.ends_with(opened->control->text))
      his.fault("a tap on what somebody has said opens somebody else");
    tap(his, {"CloseButton"});
  }
}
// What he has asked for last is what the list shows, however late the answers come.
void market(Evening& his) {
  constexpr int sold = 101;  // on several pages
  UIManager::searchInExchange(sold);
  his.rest(3);
  UICon_Exchange* const open = exchange::market();
  if (!open) return;
  const UICon_Exchange::Shown kind = open->shown();
  open->go({UICon_Exchange::Shown::Listings, kind.category, kind.detailType, sold});
  const auto offers = [] {
    std::vector<int64_t> all;
    if (const UICon_Exchange* const its = exchange::market())
      for (const ListItem* one : its->object().allBelow<ListItem>(false)) all.push_back(one->DataKey);
    return all;
  };
  his.late = his.between(0.5f, 3);
  his.device.game().lag(his.late);
  for (int times = 2 + his.below(4); times > 0; --times) tap(his, {"ClickRemainTime ClickEachPrice ClickSumPrice"});
  his.rest(3 * his.late + 2);
  his.device.game().lag(0);
  his.late = 0;
  const std::vector<int64_t> first = offers();
  tap(his, {"ClickRefresh"});
  his.rest(3);
  if (!first.empty() && called("ClickRefresh").size() && offers() != first)
    his.fault("the market shows what he had asked for before");
}

// His account has several.
void otherCharacter(Evening& his) {
  tap(his, {"Click_MainMenu", "ClickCharacters", "RightBtn", "SelectChar", "GameStart"});
}
void otherServer(Evening& his) {
  tap(his, {"Click_MainMenu", "ClickCharacters", "RightBtn", "GoBackServerSelect", "Panel_ServerSelect_Open",
            "ClickServerType:1", "ClickListItem", "Connect"});
}

constexpr const char* answers[] = {"_Button_Next_Talk_BackGround", "RightBtn", "Button_Confirm"};

// A newcomer, often a poor one, does all that the guide shows him.
void guide(Evening& his) {
  constexpr int guided = 4;
  if (GameMain::mainQuest.iQuestIndex > guided) his.order(fmt::format("메인퀘스트 {}", 1 + his.below(guided)));
  if (his.happens(60)) spendAll(his);
  tap(his, {"Click_QuestPartyCon:0", "ListItem_QuestTapCon"});
  std::map<std::pair<int, int>, int> steps;
  std::pair<int, int> last;
  int idle = 0;  // seconds: the way to the trader is long
  for (int taps = 0; taps < 60 && ++idle < 30; ++taps) {
    his.rest(1);
    const auto* const its = shown<TutorialEditor>();
    const std::pair now(GameMain::mainQuest.iQuestIndex, int(GameMain::tutorialData.iTutorialSubIndex));
    if (its && its->Light->shines()) {
      if (std::exchange(last, now) != now && ++steps[now] > 3) return his.fault("the guide leads him round and round");
      his.did(fmt::format("taps where the guide points, at {} of quest {}", now.second, now.first));
      his.press(its->Light->target().place());
      idle = 0;
    } else if (const char* const* const goesOn =
                   std::ranges::find_if(answers, [&](const char* name) { return his.finger.free(name); });
               goesOn != std::end(answers)) {
      tap(his, {*goesOn});
      idle = 0;
    }
  }
}

const Way whereTo[] = {{"a dungeon", dungeon, 2},
                       {"a boss", boss},
                       {"his guild", guild, 2},
                       {"a raid", raid},
                       {"company", company, 2},
                       {"another place", journey},
                       {"a full bag", fillBag},
                       {"poverty", spendAll},
                       {"the device's store", fingers::payInStore},
                       {"the settings", fingers::scrollOverSliders},
                       {"a lively chat", chatter},
                       {"the market", market},
                       {"another character", otherCharacter},
                       {"another server", otherServer},
                       {"the guide", guide, 3}};

std::vector<const Way*>& known() {
  static std::vector<const Way*> all;
  return all;
}
}  // namespace

ways::Way::Way(const char* name, Go go, int often) : name(name), go(go) {
  known().insert(known().end(), size_t(often), this);
}
const std::vector<const Way*>& ways::Way::all() { return known(); }

void Evening::goSomewhere() {
  std::vector<const Way*> all = Way::all();
  std::erase_if(all, [this](const Way* one) { return !only_.empty() && one->name != only_; });
  if (all.empty()) throw std::runtime_error("there is no way to " + only_);
  const Way& way = *oneOf(all);
  did(fmt::format("--- is on his way to {}", way.name));
  for (const auto& eye : eyes_) eye->sees({});  // what is asked for now isn't by his last tap
  way.go(*this);
}
