// What a smith does for one piece at a time, and what becomes of a horse's tablet at a station.
#include "core/Items.h"
#include "engine/scene/Scenes.h"
#include "engine/ui/Control.h"
#include "features/itemdetail/OtherRooms.h"
#include "features/upgrade/rows/ListItem_Upgrade.h"
#include "sandbox/evening/ways/Ways.h"
#include "sandbox/game/Goods.h"
#include "sandbox/game/Rows.h"
#include "sandbox/game/draws/Cards.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::Way, ways::yes;

constexpr int weapon = 101;

void brings(Evening& his, const std::vector<const char*>& items) {
  for (const char* const words : {"레벨 100", "돈 5000000", "다이아 100000", "가방초기화"}) his.order(words);
  for (const char* const item : items) his.order(std::string("아이템 ") + item);
  his.rest(0.5);
}
// One that was bettered before.
void bringsBettered(Evening& his, int item, int level) {
  ways::arrange(his, [=](sandbox::Player& him) {
    sandbox::Item& its = *owned(him.me().bag, stow(*him.world, him.me(), item, 1).back().unique);
    its.reinforcement = level;
    tellItem(him, its);
  });
  his.rest(0.5);
}
// From the window that shows the item.
void betters(Evening& his, UIManager::UpgradeTab tab, int item, int stone, int tries) {
  UIManager::upgradeOn(tab, GameMain::GetItemUnique(item));
  his.rest(1);
  for (; tries > 0; --tries) {
    for (const ListItem_Upgrade* const row : Scenes::all<ListItem_Upgrade>(false))
      if (row->ItemIcon->index == stone && Finger::free(row->object())) {
        his.press(*row->object().control);
        break;
      }
    tap(his, {"ClickFuntionButton"});
    his.rest(3);
  }
}
void engraving(Evening& his) {
  brings(his, {"216", "511 20"});
  betters(his, UIManager::UpgradeTab::Ring_Enchant, 216, 511, 1 + his.below(3));
}
void reforging(Evening& his) {
  brings(his, {"506 20"});
  bringsBettered(his, weapon, 5);
  betters(his, UIManager::UpgradeTab::Reforge, weapon, 506, 1 + his.below(3));
}
// A charm keeps what fails.
void protection(Evening& his) {
  brings(his, {"501 30", "503 10"});
  bringsBettered(his, weapon, 3 + his.below(3));
  UIManager::upgradeOn(UIManager::UpgradeTab::First, GameMain::GetItemUnique(weapon));
  his.rest(1);
  tap(his, {"ClickProtectedCheck", yes});
  for (int times = 3; times > 0; --times) {
    tap(his, {"ClickFuntionButton"});
    his.rest(4);
    if (his.finger.free("Button_Confirm")) tap(his, {"Button_Confirm"});
  }
}

void singlePieces(Evening& his) {
  for (void (*const work)(Evening&) : {engraving, reforging, protection}) work(his), his.goHome();
}

// His books take what he can spare.
void books(Evening& his) {
  brings(his, {});
  bringsBettered(his, weapon, 0);
  for (const SampleRow& place : sandbox::rowsOf("SuJibInfo_Item")) {
    const int item = sandbox::numbers(place, "items")[0], needed = sandbox::numbers(place, "levels")[0];
    if (sandbox::itemKind(item)->use == 0)
      bringsBettered(his, item, needed);
    else
      his.order(fmt::format("아이템 {} {}", item, needed));
  }
  const auto gives = [&](const std::vector<const char*>& taps) {
    open(his, enum_UICon::UICon_New_ItemBook, taps);
    tap(his, {"ListItem_MiniInven0 Click:1"});
    if (his.finger.free("_Button_Confirm")) tap(his, {"ClickSelectItem", "Click:1"});
    his.rest(1);
    if (his.finger.free("RightBtn")) tap(his, {"RightBtn"});
    his.rest(1);
    his.goHome();
  };
  gives({"ListItem_ItemType0", "Click_DogamRegist"});
  gives({"ClickInnerCon:1", "ClickListItem"});
  open(his, enum_UICon::UICon_New_ItemBook, {"ClickInnerCon", "ClickAllRegist", yes});
}

// What he doesn't need becomes pieces, and these raise what he keeps.
void horses(Evening& his) {
  constexpr int mostTablets = 60;
  brings(his, {});
  ways::arrange(his, [](sandbox::Player& him) {
    for (int tablet = 1; tablet < mostTablets; ++tablet)
      if (gradeOf(sandbox::Card::Tablet, tablet) > 0) addCopies(him, sandbox::Card::Tablet, tablet, 9);
  });
  const auto openAgain = [&](const std::vector<const char*>& taps) {
    his.goHome();
    open(his, enum_UICon::UICon_Mapae, taps);
  };
  openAgain({"ClickMapaeIcon", "ClickScrap_Each", yes});
  openAgain({"ClickMapaeIcon", "ClickScrapLock", "ClickMapaeIcon", "ClickMapaeSlot"});
  openAgain({"ClickScrap_Auto", "ClickScrap_Confirm"});
  openAgain({"ClickMainTab:1", "ClickSubTab:1 ClickSubTab:2 ClickSubTab:3", "ClickMapaeIcon"});
  for (int times = 2; times > 0; --times) tap(his, {"ClickUpgrade", "ClickUpgrade"}), his.rest(3);
  tap(his, {"ClickResetMapae", yes});
}

const Way whereTo[] = {{"single pieces", singlePieces}, {"his books", books}, {"better horses", horses}};
}  // namespace
