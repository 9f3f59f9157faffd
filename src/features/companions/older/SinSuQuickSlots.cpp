#include "features/companions/older/SinSuQuickSlots.h"

#include "core/Player.h"
#include "engine/scene/Follow.h"
#include "features/companions/Companions.h"
#include "features/companions/older/SinSuUIContainer.h"
#include "features/mainscreen/older/PlayUIManager.h"
#include "ui/widgets/TrailHighlighting.h"

void ListItem_SinSuQuick::ClickIcon() { above<SinSuQuickSlots>(*this).tapped(Arr, SinSuIcon->piece); }
void ListItem_SinSuQuick::SetTrail(bool bOn) {
  if (!TrailObj && bOn) {
    TrailObj = SceneObject::create("TrailObj", &object());
    TrailHighlighting::around(*TrailObj, 150);
  }
  if (TrailObj) TrailObj->setActive(bOn);
}

void SinSuQuickSlots::onBuilt() {
  for (size_t i = 0; i < slots; ++i) ListItem_SinSuQuick[i].Arr = int(i);
  follow(*this, companions::changed, [this] { fill(); });
}
void SinSuQuickSlots::fill() {
  const std::vector<int>& quick = GameMain::listSinSu_QuickSlot;
  if (quick.size() != slots) return Close();
  for (size_t i = 0; i < slots; ++i) {
    ::ListItem_SinSuQuick& slot = ListItem_SinSuQuick[i];
    slot.SinSuIcon->SetIcon(quick[i]);
    slot.Image_SinSuBg.shown(quick[i] == 0);
    slot.Image_Selected.shown(placed() != 0);
    slot.SetTrail(placed() != 0 && quick[i] == placed());
  }
}

void SinSuQuickUIContainer::fill() {
  SinSuQuickSlots::fill();
  usable(Button_SummonOff, player::beast() != 0);
}
void SinSuQuickUIContainer::tapped(int, int beast) {
  if (beast != 0) SinSuUIContainer::hasCharm();
}
void SinSuQuickUIContainer::ClickManage() { PlayUIManager::Click("SinSuUIOpen"); }
void SinSuQuickUIContainer::ClickSummonOff() { NetworkMain::SinSu_Summon(companions::sendsAway, 0); }

int QuickRegistCon::placed() const { return above<SinSuUIContainer>(*this).iClickedSinSuID; }
void QuickRegistCon::fill() {
  if (!older::beasts().card(placed())) return Close();
  SinSuQuickSlots::fill();
  usable(Button_Init, std::ranges::any_of(GameMain::listSinSu_QuickSlot, [](int beast) { return beast != 0; }));
}
void QuickRegistCon::QuickRegist(int arr) {
  constexpr int putsThere = 1;
  NetworkMain::SinSu_QuickSlot(putsThere, arr, placed());
}
void QuickRegistCon::ClickInit() {
  constexpr int clears = 100;
  NetworkMain::SinSu_QuickSlot(clears, 0, 0);
}
