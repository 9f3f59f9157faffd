// Corners where few look: what isn't open to him and says why, and what only a swipe shows.
#include "engine/ui/Canvas.h"
#include "sandbox/content/SamplePlaces.h"
#include "sandbox/evening/ways/Ways.h"
#include "ui/framework/UIManager.h"

namespace {
using ways::open, ways::tap, ways::Way;

void locked(Evening& his) {
  his.order("메인퀘스트 1");
  his.rest(0.5);
  for (const char* const window : {"UIOpen:146", "UIOpen:18"}) tap(his, {"Click_MainMenu", window}), his.goHome();
  his.order("메인퀘스트 20");
}

// Where he meets other servers he throws nothing away.
void abroad(Evening& his) {
  const auto looksIntoBag = [&] {
    his.rest(5);
    open(his, enum_UICon::UICon_Inven, {"Btn_Scrap", "Btn_Delete"});
    his.goHome();
  };
  for (const SamplePlace& place : samplePlaces())
    if (meetsOtherServers(place.index)) his.order(fmt::format("이동 {} 30 30", place.index));
  looksIntoBag();
  his.order("이동 1001 60 60");
  looksIntoBag();
}

void passiveSkills(Evening& his) {
  his.order("레벨 100"), his.order("모든무공 20");
  open(his, enum_UICon::UICon_Mugong_New, {"ClickMainTap:3", "ClickListItem", "Click_PassiveSkill"});
  his.goHome();
  for (int swipes = 3; swipes > 0; --swipes)
    if (const SceneObject* const panel = his.finger.find("QuickSlotUIContainer_PassiveSkill")) {
      const Vec2 place = panel->screenRect().center();
      his.finger.drag(place, place + Vec2{his.happens(70) ? -90.0f : 90.0f, 5}, 0.2);
      his.rest(1);
    }
}

const Way whereTo[] = {{"what isn't open yet", locked}, {"other servers", abroad}, {"passive skills", passiveSkills}};
}  // namespace
