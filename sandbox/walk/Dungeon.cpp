// Where one goes with others: they gather strength, its boss comes, and falls.
#include "core/Dungeons.h"
#include "core/PlayerState.h"
#include "features/dungeons/DungeonMessages.h"
#include "features/dungeons/screen/UICon_Dungeon.h"
#include "sandbox/walk/Walk.h"
#include "ui/framework/UIManager.h"
#include "world/auto/AutoPlay.h"

void Walk::dungeon() {
  constexpr int beacon = 1013, town = 1001;
  Finger& f = finger_;
  step("the dungeons", [&] {
    openFromMenu(enum_UICon::UICon_Dungeon);
    f.rest(0.5);
    f.tap(fmt::format("ClickMainTab:{}", int(DungeonUITab::Cooperate)));
    f.tap(row<ListItem_CooperateDungeon>("the beacon", [](auto&) { return true; }).object());
    f.waitFor("Button_Go");
    f.rest(0.5);
  });
  f.tap("Button_Go");
  step("inside", [&] { arriveAt(beacon); });
  if (!AutoPlay::autoPlaytoggle) f.tap("ClickAuto");
  step("its boss falls", [&] {
    f.patience = 300;
    f.wait("the end of its boss", [] { return dungeons::cooperation._i32CurrentBossCount > 0; });
    f.patience = 60;
    f.rest(1);
  });
  if (AutoPlay::autoPlaytoggle) f.tap("ClickAuto");
  step("out again", [&] {
    f.waitFor("ClickTimeDungeonOut");
    f.tap("ClickTimeDungeonOut");
    answerYes();
    arriveAt(town);
    if (GameMain::bCurDungeon) throw Finger::Stuck("the dungeon holds him still");
  });
}
