// What he has seen he sees again, as long as nothing has happened.
#include <regex>

#include "core/Player.h"
#include "core/PlayerState.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/ScrollView.h"
#include "sandbox/evening/Eyes.h"
#include "sandbox/evening/Page.h"
#include "sandbox/game/World.h"
#include "ui/badges/SocialBadges.h"
#include "ui/dialogs/OlderDialog.h"
#include "ui/framework/Hooks.h"
#include "ui/framework/UIManager.h"
#include "ui/hud/HudPanel.h"
#include "ui/hud/MayAct.h"
#include "ui/services/SmallServices.h"

namespace {
using Texts = std::set<std::string>;  // with their places

// Without what runs down, heals or is given to him meanwhile.
Texts texts() {
  static const std::regex time("[0-9,]+ ?(일|시간|분|초)|[0-9]+:[0-9:]+|[0-9,]+ ?/ ?[0-9,]+");
  Texts all;
  for (const Page::Line& one : Page::read(Page::Of::Windows).lines)
    if (const std::string text = std::regex_replace(one.text, time, "-"); text != "-")  // which moves what it centres
      all.insert(text == one.text ? fmt::format("{} at {:.0f}, {:.0f}", text, one.letters.x, one.letters.y) : text);
  return all;
}

// What the main screen calls him to, and what counts down there. Whatever is new to him stays so until he has seen it,
// but others talk to him, give him something and want to be his friends or no longer.
Texts calls() {
  static const std::set<std::string> byOthers{"_obj_Badge_Chat", "_obj_Badge_Inven", "_obj_Badge_Friend"};
  static const std::regex figures("[0-9,.: ]+");
  Texts all;
  for (const Control* one : BaseScreenUI::screen->allBelow<Control>(false)) {
    const std::string& name = one->object().name;
    const bool isMark = name.find("Badge") != name.npos && !byOthers.contains(name);
    if (isMark || name.find("Remain") != name.npos)
      all.insert(name + " " + std::regex_replace(one->text, figures, "-"));
  }
  return all;
}

// A clock that soon stands still has gone when he is back.
bool clockEnds() {
  return std::ranges::any_of(BaseScreenUI::screen->allBelow<Control>(false), [](const Control* one) {
    return one->object().name.find("Remain") != std::string::npos &&
           (one->text.starts_with("00:") || one->text.starts_with("01:"));
  });
}

class Again : public Eye {
 public:
  using Eye::Eye;
  void rests() override {
    if (evening.happens(30)) isCalledAgain();
    if (!evening.happens(30)) return;
    who_ = who();
    evening.did("looks at everything");
    seen_.clear();
    lookAtAll("");
    const int what = evening.below(3);
    if (what == 1) evening.breakLine();
    if (what == 2) evening.did("signs out and in"), UIManager::GoCharSelect_ConfirmRecive(true);
    if (what > 0) evening.rest(3), evening.goHome(), evening.rest(3);
    static const char* const when[] = {"on the next visit", "on a new line", "after signing in anew"};
    if (who() == who_) lookAtAll(when[what]);
  }

 private:
  // He grows, what walks with him leaves, and who has got money can pay for more.
  using Who = std::tuple<std::string, int, int, int, int64_t>;
  Who who() const {
    return evening.device.game().with([name = player::name()](sandbox::World& world) {
      const sandbox::Character* const him = world.named(name);
      return him ? Who{name, him->level, him->beast.piece, him->form.piece, him->money} : Who{};
    });
  }
  // All of it is for him and for now: when the game has just been started, it is the same.
  void isCalledAgain() {
    if (!evening.atHome() || clockEnds()) return;  // somebody has begun to talk to him
    const std::string name = player::name();
    const int map = GameMain::MyMapIndex;
    hud::ConditionUIOff();                     // what he has opened there
    BadgeManager_New::Dic_SkillBadge.clear();  // what he has learnt is new to him until the game ends
    BadgeManager_New::updateSkillIcon();
    const Texts before = calls();
    evening.did("ends the game and starts it again");
    evening.startGameAgain();
    evening.rest(3), evening.goHome(), evening.rest(3);
    if (player::name() != name || GameMain::MyMapIndex != map || !evening.atHome()) return;
    compare("he is called to something else when the game has been started again", before, calls());
  }
  void lookAtAll(const std::string& when) {
    // These follow what passes by itself, where he stands or was last, chance, in which order he got things, or what he
    // has hidden until he signs out.
    using enum enum_UICon;
    static const std::set<enum_UICon> restless{
        UICon_Charinfo, UICon_Clone,   UICon_QuickClone,  UICon_SoulFire, UICon_Mail,       UICon_Event,
        UICon_Castle,   UICon_Ranking, UICon_Munpa,       UICon_WorldMap, UICon_Awakening,  UICon_Quest,
        UICon_Mission,  UICon_PVPBook, UICon_ZodiacStone, UICon_Alchemy,  UICon_SeasonPass, UICon_Book_NPC,
        UICon_Exchange, UICon_Make,    UICon_New_ItemBook};
    for (const enum_UICon key : Evening::windows()) {
      if (restless.contains(key)) continue;
      if (!evening.atHome()) evening.goHome();
      UIManager::UIOpen(key);
      evening.rest(1);
      const auto isHeldUp = [] {
        return hud::elsewhere() & (hud::Waits | hud::Watches) || Page::hasNews() || frontDialog() ||
               UIManager::CheckUIActive(UICon_Confirm_PartyDungeon_ResultCount);  // over all, until he takes it
      };
      for (int tries = 0; tries < 10 && isHeldUp(); ++tries) evening.rest(1);
      for (ScrollView* list : Scenes::all<ScrollView>(false)) list->setOffset({});  // they stay where he left them
      evening.rest(0.2);
      const Texts first = texts();
      evening.rest(1.3);
      const Texts second = texts();  // what changes by itself is another matter
      Texts now;
      std::ranges::set_intersection(first, second, std::inserter(now, now.end()));
      const auto& open = UIManager::list_EscapeUICon;  // others ask him something meanwhile
      if (!isHeldUp() && !open.empty() && open.back() && open.back()->_enum_UICon == key) {
        if (const auto known = seen_.find(key); known != seen_.end() && who() == who_)
          compare(nameOf(key) + " shows something else " + when, known->second, now);
        seen_[key] = now;
      }
      UIManager::AllUIClose(false);
      evening.rest(0.2);
    }
  }
  void compare(const std::string& what, const Texts& before, const Texts& now) {
    std::string differs;
    const auto isMark = [](const std::string& one) { return one.starts_with("N at "); };  // others may give him more
    const auto tell = [&](const char* when, const Texts& all, const Texts& others) {
      for (const std::string& one : all)
        if (!others.contains(one) && !isMark(one)) differs += fmt::format("\n      {}: {}", when, one);
    };
    tell("before", before, now);
    tell("now", now, before);
    if (!differs.empty()) evening.did(what + differs), evening.fault(what);
  }
  std::map<enum_UICon, Texts> seen_;
  Who who_;
};
}  // namespace

std::unique_ptr<Eye> eyes::again(Evening& evening) { return std::make_unique<Again>(evening); }
